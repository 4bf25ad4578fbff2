const {readdirSync} = require('node:fs');
const {defineConfig} = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const folders = path =>
  readdirSync(path, {withFileTypes: true})
    .filter(entry => entry.isDirectory())
    .map(({name}) => name);

/** What the rooms of the core stand on: these know no subject. */
const ground = ['device', 'routes', 'servers', 'ui'];

/** An area uses the core alone, and the core no area; areas meet by route name. The core's ground uses none of its subjects. */
const zones = [
  ...folders('src')
    .filter(name => name !== 'shell')
    .map(name => ({target: `./src/${name}`, from: './src', except: [...new Set([`./${name}`, './core', './settings.ts'])]})),
  ...ground.map(name => ({target: `./src/core/${name}/!(*.test).ts*`, from: './src/core', except: ground.map(other => `./${other}`)})),
];

const message = "The phone's engine lacks it, though the tests and browsers have it.";

/** What gives an iterator, as `Object` alone doesn't. On a phone it can be gone through, and has no methods of its own. */
const iterator = 'CallExpression[callee.property.name=/^(values|keys|entries|matchAll)$/]:not([callee.object.name="Object"])';

const phoneRules = {
  'no-restricted-globals': ['error', ...['crypto', 'FinalizationRegistry', 'Iterator'].map(name => ({name, message}))],
  'no-restricted-properties': [
    'error',
    ...Object.entries({
      Object: 'groupBy',
      Map: 'groupBy',
      Array: 'fromAsync',
      Response: 'json',
      AbortSignal: 'abort',
      globalThis: 'crypto',
    }).map(([object, property]) => ({object, property, message})),
    {property: 'toSorted', message},
  ],
  'no-restricted-syntax': [
    'error',
    {
      selector: `MemberExpression[property.name=/^(map|filter|flatMap|take|drop|some|every|find|reduce|forEach|toArray)$/] > ${iterator}.object`,
      message,
    },
    {
      selector: 'MemberExpression[object.name="Intl"][property.name!=/^(Collator|DateTimeFormat|NumberFormat|getCanonicalLocales)$/]',
      message,
    },
    {
      selector: 'JSXOpeningElement[name.name="Switch"] > JSXAttribute[name.name="aria-label"]',
      message: 'On a phone a switch has its name from `accessibilityLabel` alone.',
    },
  ],
};

/** Pictures that others have put up are drawn by the kit alone, which knows how large they may get. */
const imageOfTheKit = {
  name: 'react-native',
  importNames: ['Image'],
  message: 'Take the one of core/ui/Image: a huge picture would end the app.',
};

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
  {files: ['src/**'], ignores: ['**/*.test.*', '**/*.web.*'], rules: phoneRules},
  {files: ['src/**'], ignores: ['src/core/ui/Image.tsx'], rules: {'no-restricted-imports': ['error', {paths: [imageOfTheKit]}]}},
  {files: ['src/**'], rules: {'import/no-cycle': ['error', {ignoreExternal: true, disableScc: true}]}},
]);
