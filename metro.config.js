const {getDefaultConfig} = require('expo/metro-config');

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')).sort();

module.exports = {
  ...getDefaultConfig(__dirname),
  // A build holds its settings. Without this, one with others would take code from the cache that holds the former.
  cacheVersion: JSON.stringify(settings),
};
