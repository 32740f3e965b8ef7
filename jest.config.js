// Rules, services and screens run in jsdom, as the browser form of the app.
const transformed = ['(jest-)?react-native', '@react-native', 'expo', '@expo', 'react-navigation', '@react-navigation', 'mobx', '@shopify/flash-list', 'idb-keyval', 'html-entities'];
module.exports = {
  preset: 'jest-expo/web',
  // Random tests take their time on a busy machine.
  testTimeout: 30_000,
  roots: ['<rootDir>/app', '<rootDir>/service'],
  setupFiles: ['<rootDir>/scripts/jest.setup.js'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
  transformIgnorePatterns: [`node_modules/(?!(${transformed.join('|')}))`],
};
