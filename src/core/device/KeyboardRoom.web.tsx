import type {ReactNode} from 'react';

/** A browser makes room by itself. */
export const KeyboardRoom = ({children}: {children: ReactNode}) => children;
