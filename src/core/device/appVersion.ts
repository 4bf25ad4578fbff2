import {version} from '../../../package.json';

/** The app's own version, which `app.config.ts` gives to the build too. */
export const appVersion: string = version;
