import type {ExpoConfig} from 'expo/config';
import {AndroidConfig, withAndroidManifest, withAndroidStyles} from 'expo/config-plugins';
import {version} from './package.json';

/** Pages of the web shop that the app opens in the browser's place; the home screens know where each leads. */
const shopPages = ['/product', '/productdetails', '/sectioned', '/shophome', '/pending'];
const {hostname: host} = new URL(process.env.EXPO_PUBLIC_WEB ?? 'http://localhost:4100');

const config: ExpoConfig = {
  name: 'Kivo',
  slug: 'kivo',
  scheme: 'kivo',
  version,
  icon: './assets/icon.png',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  android: {
    package: 'com.kivo.app',
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // Another phone that got the stored sign-in would spend this one's tokens.
    allowBackup: false,
    // The app only adds pictures to the album and reads the phone book, and draws over no other app.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'WRITE_CONTACTS', 'READ_MEDIA_VISUAL_USER_SELECTED', 'READ_MEDIA_IMAGES'].map(
      name => `android.permission.${name}`,
    ),
    intentFilters: [
      {action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data: shopPages.map(path => ({scheme: 'https', host, path}))},
    ],
    adaptiveIcon: {
      foregroundImage: './assets/icon-front.png',
      monochromeImage: './assets/icon-front.png',
      backgroundImage: './assets/icon-back.png',
    },
  },
  web: {bundler: 'metro', output: 'single', favicon: './assets/logo.png'},
  plugins: [
    ['expo-splash-screen', {image: './assets/icon.png', imageWidth: 100, backgroundColor: '#FFFFFF'}],
    ['expo-notifications', {icon: './assets/notification.png', color: '#F4511E', defaultChannel: 'default'}],
    ['expo-location', {locationWhenInUsePermission: 'Kivo shows you the outlets, dealers and agents near you.'}],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Kivo takes the photos that you add to forms and posts, and scans QR codes.',
        photosPermission: 'Kivo adds the photos that you choose to forms and posts.',
        microphonePermission: false,
      },
    ],
    ['expo-media-library', {savePhotosPermission: 'Kivo saves slips and pictures into your album.', granularPermissions: []}],
    ['expo-contacts', {contactsPermission: 'Kivo takes the number that you want to top up from your phone book.'}],
    ['expo-camera', {microphonePermission: false, recordAudioAndroid: false}],
    './plugins/android',
  ],
};

/** Android would lay a pale band over the app's own colour behind its three buttons. */
const plainBar = withAndroidStyles(config, styles => {
  styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
    add: true,
    parent: AndroidConfig.Styles.getAppThemeGroup(),
    name: 'android:enforceNavigationBarContrast',
    value: 'false',
    targetApi: '29',
  });
  return styles;
});

/** The second API server speaks plain HTTP, which Android refuses unless the app says so. */
export default withAndroidManifest(plainBar, manifest => {
  AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$['android:usesCleartextTraffic'] = 'true';
  return manifest;
});
