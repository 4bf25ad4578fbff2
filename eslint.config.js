const {readdirSync} = require('node:fs');
const {defineConfig} = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/** The core imports nobody, an area only the core; areas meet by route name. */
const zone = folder => ({target: `./src/${folder}`, from: './src', except: [...new Set([`./${folder}`, './core', './settings.ts'])]});
const zones = readdirSync('src', {withFileTypes: true})
  .filter(entry => entry.isDirectory() && entry.name !== 'shell')
  .map(({name}) => zone(name));

module.exports = defineConfig([
  {ignores: ['build/', 'dist/', 'android/', 'ios/', '.expo/']},
  expo,
  {
    rules: {
      // Screens are loaded when they're opened.
      '@typescript-eslint/no-require-imports': 'off',
      'react-hooks/static-components': 'off',
      // A record that another one follows is cleared at once.
      'react-hooks/set-state-in-effect': 'off',
      // The compiler sees to these.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-restricted-paths': ['error', {zones}],
    },
  },
  {files: ['src/**'], rules: {'import/no-cycle': ['error', {ignoreExternal: true, disableScc: true}]}},
]);
