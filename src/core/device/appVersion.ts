import Constants from 'expo-constants';

/** The app's own version, as configured for the build. */
export const appVersion = Constants.expoConfig?.version ?? '';
