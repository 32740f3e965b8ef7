/* global jest */
// Replaces the native modules. All JavaScript code is the real one.
jest.mock('expo-modules-core', () => {
  const { EventEmitter, NativeModule, SharedObject, SharedRef } = globalThis.expo;
  // The shell creates a required module on demand, whereas an optional one that it doesn't know
  // yet is null.
  const { requireModule, findModule } = jest.requireActual('./shell');
  return {
    ...jest.requireActual('expo-modules-core'),
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    requireNativeModule: requireModule,
    requireOptionalNativeModule: findModule,
    // React renders a string as a host element, so a native view needs no implementation.
    requireNativeViewManager: (name) => name,
  };
});
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

const { NativeModules } = require('react-native');
const safeArea = {
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
  frame: { x: 0, y: 0, width: 390, height: 844 },
};
// Gives the safe area its metrics from the start. Between the insets, 844 - 47 - 34 = 763 points
// of height remain.
Object.defineProperty(NativeModules, 'RNCSafeAreaContext', {
  value: { getConstants: () => ({ initialWindowMetrics: safeArea }) },
});
