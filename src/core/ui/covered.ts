import {createContext} from 'react';

/** Whether the splash screen still lies over the app, which gets ready below it. Whatever turns to the user waits for its end. */
export const Covered = createContext(false);
