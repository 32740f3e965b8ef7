/* global jest */
// Features of browsers that jsdom lacks.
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
  // Browsers date events by this clock, which fake timers stop. jsdom uses the real time.
  Object.defineProperty(Event.prototype, 'timeStamp', { get: () => performance.now() });
  require('./quickStyles');
}
jest.mock('expo-font', () => ({
  ...jest.requireActual('expo-font'),
  isLoaded: () => true,
  useFonts: () => [true, null],
}));
// In development, this module connects to the server for live reload. In tests, it would reach any server on
// port 80.
jest.mock('expo/src/async-require/setup', () => ({}));
jest.mock('@/platform/storage', () => ({
  storage: jest.requireActual('@/platform/memoryStorage').createMemoryStorage(),
  preloadRows: () => undefined,
}));
