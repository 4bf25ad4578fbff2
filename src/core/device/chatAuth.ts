import AsyncStorage from '@react-native-async-storage/async-storage';
import type {FirebaseApp} from 'firebase/app';
// @ts-expect-error: only the library's build for phones has the storage, and its types are the browser's.
import {getReactNativePersistence, initializeAuth} from 'firebase/auth';

/** The hosted chat's sign-in; the phone's storage keeps it over a restart. */
export const connectAuth = (app: FirebaseApp) => initializeAuth(app, {persistence: getReactNativePersistence(AsyncStorage)});
