/* global jest */
// Stands in for what a phone's shell brings along. All that is written in JavaScript is the real thing.
jest.mock('expo-modules-core', () => {
  const { EventEmitter, NativeModule, SharedObject, SharedRef } = globalThis.expo;
  const { required, optional } = jest.requireActual('./shell');
  return {
    ...jest.requireActual('expo-modules-core'),
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    requireNativeModule: required,
    requireOptionalNativeModule: optional,
    requireNativeViewManager: (name) => name,
  };
});
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

const { NativeModules } = require('react-native');
const edges = {
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
  frame: { x: 0, y: 0, width: 390, height: 844 },
};
Object.defineProperty(NativeModules, 'RNCSafeAreaContext', {
  value: { getConstants: () => ({ initialWindowMetrics: edges }) },
});
