const preset = require('jest-expo/android/jest-preset');

module.exports = {
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['./test/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/'],
  modulePathIgnorePatterns: ['<rootDir>/build/'],
  // The first opening of a screen also loads its code, which takes its time on a busy machine.
  testTimeout: 120_000,
  transform: {...preset.transform, '\\.mjs$': preset.transform['\\.[jt]sx?$']},
  // These come as modules that Node.js alone can't load here.
  transformIgnorePatterns: preset.transformIgnorePatterns.map(pattern => pattern.replace('(?!', '(?!@noble/|hono|@?firebase/|')),
};
