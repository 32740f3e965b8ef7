// Runs for each `import()` in builds for browsers (`metro.config.js`).
const importModule = require('expo/internal/async-require-module');

/** Loads the code that several screens share, as `lazyCode` does before the first lazy screen. */
const loadSharedCode = () =>
  globalThis.__loadBundleAsync(document.querySelector('meta[name=shared-code]').content);

/** Imports a module. Expo's function throws if the module is part of the shared code, and that hasn't loaded yet. */
function importWhenLoaded(...target) {
  try {
    return importModule(...target);
  } catch {
    return loadSharedCode().then(() => importModule(...target));
  }
}

module.exports = Object.assign(importWhenLoaded, importModule);
