/* global __filename */
// A Jest transformer that uses esbuild. On a fresh clone, it is four times as fast as Babel. Babel still
// transforms components, for which it resolves `react-native` to the browser's version, and test files,
// where it hoists mocks.
const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { transformSync, version } = require('esbuild');

const transformerCode = readFileSync(__filename, 'utf8');

module.exports = {
  getCacheKey: (text, file) =>
    createHash('sha1').update([version, transformerCode, file, text].join('\0')).digest('hex'),
  process(text, file) {
    const { code, map } = transformSync(text, {
      sourcefile: file,
      loader: 'ts',
      format: 'cjs',
      target: 'node20',
      // Tests can't load modules later, so `import()` becomes a synchronous `require` in a promise.
      supported: { 'dynamic-import': false },
      sourcemap: true,
    });
    // Make exports configurable, so that `jest.spyOn` can replace them.
    const define = '(object, name, it) => Object.defineProperty(object, name, { ...it, configurable: true })';
    return { code: code.replace('__defProp = Object.defineProperty', `__defProp = ${define}`), map };
  },
};
