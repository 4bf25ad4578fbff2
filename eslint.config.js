const {readdirSync} = require('node:fs');
const {defineConfig} = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const folders = path => readdirSync(path, {withFileTypes: true}).filter(entry => entry.isDirectory()).map(({name}) => name);

/** What the rooms of the core stand on: these know no subject. */
const ground = ['device', 'routes', 'servers', 'ui'];

/** An area uses the core alone, and the core no area; areas meet by route name. The core's ground uses none of its subjects. */
const zones = [
  ...folders('src')
    .filter(name => name !== 'shell')
    .map(name => ({target: `./src/${name}`, from: './src', except: [...new Set([`./${name}`, './core', './settings.ts'])]})),
  ...ground.map(name => ({target: `./src/core/${name}/!(*.test).ts*`, from: './src/core', except: ground.map(other => `./${other}`)})),
];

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
