import type {ExpoConfig} from 'expo/config';
import {version} from './package.json';

const config: ExpoConfig = {
  name: 'Kivo',
  slug: 'kivo',
  scheme: 'kivo',
  version,
  icon: './assets/logo.png',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  android: {package: 'com.kivo.app'},
  web: {bundler: 'metro', output: 'single'},
};

export default config;
