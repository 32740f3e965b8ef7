/* global __dirname */
// Tests in `app`, `service` and `scripts` run in jsdom, as in the browser. Those in `phones` run as on
// Android and as on iPhones.
// Some tests expect this time zone, so they use it everywhere. In UTC, wrong time zones would go unnoticed:
// their offset is zero.
process.env.TZ = 'Europe/Berlin';

const babelPackages = [
  ...['(jest-)?react-native', '@react-native', 'expo', '@expo', 'react-navigation', '@react-navigation'],
  ...['mobx', '@shopify/flash-list'],
];
/** Files without components. Test files are not among them. */
const filesWithoutJsx = `^${__dirname}/(app/(config|domain|i18n|services)|service)/.*(?<!\\.test)\\.ts$`;
const sharedOptions = {
  rootDir: __dirname,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/app/$1',
    // The main files of these packages are ES modules.
    '^(d3-\\w+(-\\w+)?)$': '<rootDir>/node_modules/$1/dist/$1.js',
    '^internmap$': '<rootDir>/node_modules/internmap/dist/internmap.js',
  },
  transform: { [filesWithoutJsx]: '<rootDir>/scripts/jestPlain.js' },
  transformIgnorePatterns: [`node_modules/(?!(${babelPackages.join('|')}))`],
};
const createPhoneProject = (platform) => ({
  ...sharedOptions,
  preset: `jest-expo/${platform}`,
  roots: ['<rootDir>/phones'],
  setupFiles: ['<rootDir>/phones/nativeModules.js'],
  setupFilesAfterEnv: ['<rootDir>/phones/end.js'],
});

module.exports = {
  // Tests with random data are slow on a busy machine.
  testTimeout: 120_000,
  projects: [
    {
      ...sharedOptions,
      preset: 'jest-expo/web',
      roots: ['<rootDir>/app', '<rootDir>/service', '<rootDir>/scripts'],
      setupFiles: ['<rootDir>/scripts/jest.setup.js'],
    },
    createPhoneProject('android'),
    createPhoneProject('ios'),
  ],
};
