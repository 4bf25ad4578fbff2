const preset = require('jest-expo/android/jest-preset');

module.exports = {
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['./test/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/'],
  // These come as modules that Node.js alone can't load here.
  transformIgnorePatterns: preset.transformIgnorePatterns.map(pattern => pattern.replace('(?!', '(?!@noble/|hono|')),
};
