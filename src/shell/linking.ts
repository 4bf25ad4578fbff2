import type {LinkingOptions} from '@react-navigation/native';

/** The phone's app opens no routes by address. */
export const linking: LinkingOptions<any> | undefined = undefined;
export const forgetOpened = () => {};
