/* global __filename */
// Tests get rules, texts and services from esbuild: on a fresh clone, Babel takes four times as long for them. Screens
// stay with Babel, which finds the browser's form of what comes from `react-native`, and so do tests: it brings their
// mocks to the top.
const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { transformSync, version } = require('esbuild');

const ownText = readFileSync(__filename, 'utf8');

module.exports = {
  getCacheKey: (text, file) =>
    createHash('sha1').update([version, ownText, file, text].join('\0')).digest('hex'),
  process(text, file) {
    const { code, map } = transformSync(text, {
      sourcefile: file,
      loader: 'ts',
      format: 'cjs',
      target: 'node20',
      // No module can be fetched later there: `import()` loads it at once, in a turn of its own.
      supported: { 'dynamic-import': false },
      sourcemap: true,
    });
    // A spy takes the place of what a module exports.
    const define = '(object, name, it) => Object.defineProperty(object, name, { ...it, configurable: true })';
    return { code: code.replace('__defProp = Object.defineProperty', `__defProp = ${define}`), map };
  },
};
