import './step';

jest.mock('@react-native-async-storage/async-storage', () => require('@react-native-async-storage/async-storage/jest/async-storage-mock'));
jest.mock('../src/core/device/notifications', () => ({
  isPhone: false,
  presentWhileOpen: jest.fn(),
  onTap: jest.fn(() => () => {}),
  onArrival: jest.fn(() => () => {}),
  mayNotify: jest.fn(async () => true),
  relayToken: jest.fn(async () => 'relay-token'),
  deviceToken: jest.fn(async () => 'device-token'),
  setChannel: jest.fn(async () => {}),
}));
jest.mock('../src/core/device/location', () => ({
  mayLocate: jest.fn(async () => true),
  locate: jest.fn(async () => ({latitude: 23.78, longitude: 90.41})),
}));
jest.mock('../src/core/device/network', () => ({followNetwork: jest.fn(() => () => {})}));
jest.mock('../src/core/device/saveFile', () => ({FileDownload: jest.fn()}));
jest.mock('../src/core/device/places', () => require('../src/core/device/places.web'));
jest.mock('../src/core/device/contacts', () => require('../src/core/device/contacts.web'));
jest.mock('react-native-webview', () => {
  const {createElement, useEffect} = require('react') as typeof import('react');
  // A phone tells the end of loading, however it went.
  const WebView = (props: {onLoadEnd?: () => void}) => {
    useEffect(() => props.onLoadEnd?.());
    return createElement('WebView', props);
  };
  return {WebView};
});
// On a busy machine a toast that hides by itself would be gone before the test has looked. Faked clocks wait for nobody.
jest.mock('react-native-toast-message', () => {
  const library = jest.requireActual('react-native-toast-message') as typeof import('react-native-toast-message');
  const {show} = library.default;
  library.default.show = params => show({...params, autoHide: params.autoHide && 'clock' in setTimeout});
  return library;
});
// The player is native; tests drive it through what the app hands to it.
jest.mock('expo-video', () => {
  const {createElement, useState} = require('react') as typeof import('react');
  const useVideoPlayer = (source: unknown, setUp?: (player: object) => void) => {
    const [player] = useState(() => {
      const made = {
        source,
        playing: false,
        currentTime: 0,
        duration: 0,
        play: jest.fn(),
        pause: jest.fn(),
        release: jest.fn(),
        addListener: jest.fn(() => ({remove: jest.fn()})),
      };
      setUp?.(made);
      return made;
    });
    return player;
  };
  return {useVideoPlayer, VideoView: (props: object) => createElement('VideoView', props)};
});
jest.mock('expo-screen-capture', () => {
  const {useEffect} = require('react') as typeof import('react');
  const [preventScreenCaptureAsync, allowScreenCaptureAsync] = [jest.fn(async () => {}), jest.fn(async () => {})];
  const usePreventScreenCapture = () =>
    useEffect(() => {
      void preventScreenCaptureAsync();
      return () => void allowScreenCaptureAsync();
    }, []);
  return {preventScreenCaptureAsync, allowScreenCaptureAsync, usePreventScreenCapture};
});
jest.mock('expo-crypto', () => {
  const {randomBytes, randomUUID} = require('node:crypto') as typeof import('node:crypto');
  return {getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)), randomUUID};
});
jest.mock('react-native-view-shot', () => ({captureRef: jest.fn(async () => 'file:///captured.png')}));
jest.mock('@react-native-community/datetimepicker', () => ({DateTimePickerAndroid: {open: jest.fn()}}));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

// Without time between the frames an animation would keep a faked clock from ever moving on.
globalThis.requestAnimationFrame = frame => setTimeout(() => frame(Date.now()), 16) as unknown as number;

// A component that outlives a test's fake timers clears their ids; Node.js then never runs another setImmediate.
const clearReal = globalThis.clearImmediate;
globalThis.clearImmediate = immediate => {
  if (immediate?.constructor.name === 'Immediate') clearReal(immediate as NodeJS.Immediate);
};
