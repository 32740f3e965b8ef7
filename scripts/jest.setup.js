/* global jest */
// What a browser has and jsdom lacks.
if (typeof window !== 'undefined') {
  window.matchMedia ??= (query) => ({
    matches: false,
    media: query,
    addListener() {},
    removeListener() {},
    addEventListener() {},
    removeEventListener() {},
  });
  globalThis.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
  globalThis.IntersectionObserver ??= globalThis.ResizeObserver;
  Element.prototype.scrollIntoView ??= () => undefined;
  globalThis.structuredClone ??= (value) => JSON.parse(JSON.stringify(value));
  require('./quickStyles');
}
jest.mock('expo-font', () => ({
  ...jest.requireActual('expo-font'),
  isLoaded: () => true,
  useFonts: () => [true, null],
}));
// In development, a page asks its server for each change of the code: here, whoever answers at this machine's port 80.
jest.mock('expo/src/async-require/setup', () => ({}));
// Tests keep what they store in memory.
jest.mock('@/platform/storage', () => ({
  storage: jest.requireActual('@/platform/memoryStorage').createMemoryStorage(),
  preloadRows: () => undefined,
}));
