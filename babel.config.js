/** Jest loads modules by require alone. */
const requireForImport = ({template}) => ({
  visitor: {
    // import('./x') becomes a require inside then, so a module that fails to load still rejects
    // the promise.
    Import({parentPath}) {
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${parentPath.node.arguments[0]}))`);
    },
  },
});

module.exports = api => {
  api.cache(true);
  return {presets: ['babel-preset-expo'], env: {test: {plugins: [requireForImport]}}};
};
