/** Jest can't load modules later, so `import()` becomes a synchronous `require` in a promise. */
const replaceDynamicImports = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const MODULE = parentPath.node.arguments[0];
      parentPath.replaceWith(
        template.expression('Promise.resolve().then(() => require(MODULE))')({ MODULE }),
      );
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [replaceDynamicImports] } } };
};
