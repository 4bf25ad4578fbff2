const {getDefaultConfig} = require('expo/metro-config');

// React Native's own fetch tells when an answer breaks off, and sends photos without reading them into memory.
// Expo's takes half an answer for a whole one.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();

module.exports = {
  ...getDefaultConfig(__dirname),
  // A build holds its settings. Without this, one with others would take code from the cache that holds the former.
  cacheVersion: JSON.stringify(settings),
};
