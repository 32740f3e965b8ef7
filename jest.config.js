/* global __dirname */
// Rules, services and screens run in jsdom, as the browser form of the app. `phones` draws its phone forms.
// Where clocks show the world's time, nobody sees that a moment is an offset off.
process.env.TZ ??= 'Europe/Berlin';

const transformed = [
  ...['(jest-)?react-native', '@react-native', 'expo', '@expo', 'react-navigation', '@react-navigation'],
  ...['mobx', '@shopify/flash-list'],
];
/** What draws nothing, tests apart. */
const plain = `^${__dirname}/(app/(config|domain|i18n|services)|service)/.*(?<!\\.test)\\.ts$`;
const shared = {
  rootDir: __dirname,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/app/$1',
    // Their main files are ES modules.
    '^(d3-\\w+(-\\w+)?)$': '<rootDir>/node_modules/$1/dist/$1.js',
    '^internmap$': '<rootDir>/node_modules/internmap/dist/internmap.js',
  },
  transform: { [plain]: '<rootDir>/scripts/jestPlain.js' },
  transformIgnorePatterns: [`node_modules/(?!(${transformed.join('|')}))`],
};
const phone = (platform) => ({
  ...shared,
  preset: `jest-expo/${platform}`,
  roots: ['<rootDir>/phones'],
  setupFiles: ['<rootDir>/phones/nativeModules.js'],
  setupFilesAfterEnv: ['<rootDir>/phones/end.js'],
});

module.exports = {
  // Random tests take their time on a busy machine.
  testTimeout: 120_000,
  projects: [
    {
      ...shared,
      preset: 'jest-expo/web',
      roots: ['<rootDir>/app', '<rootDir>/service', '<rootDir>/scripts'],
      setupFiles: ['<rootDir>/scripts/jest.setup.js'],
    },
    phone('android'),
    phone('ios'),
  ],
};
