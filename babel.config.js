/** Tests run where a module can't be fetched later: there, `import()` loads it at once, in a turn of its own. */
const importAtOnce = ({ template }) => ({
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
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importAtOnce] } } };
};
