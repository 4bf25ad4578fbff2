import {shared} from '../core/ui/shared';

/** The member whom new videos keep from the home, though the tabs are open, and how that ends. */
export const newVideos = shared<{uid: number; over: () => void} | null>(null);
