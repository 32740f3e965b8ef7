const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

// The layers of the app, from the top. A file may import from its own layer and from lower ones.
const layers = [
  'navigation',
  'screens',
  'components',
  'store',
  'services',
  'domain',
  'i18n',
  'platform',
  'config',
];
const layerZones = layers.slice(1).map((layer, index) => ({
  target: `./app/${layer}`,
  from: layers.slice(0, index + 1).map((higher) => `./app/${higher}`),
  message: `app/${layer} must not import from the layers above it: take a callback or return a result.`,
}));

// The folders of the two largest layers, from the top. A file may import from its own folder and from lower
// ones.
const foldersByLayer = {
  domain:
    'changes waysIn today insights charts logHistory checkIn reminders writeRules logs logKinds plans planItems account catalogues records basics',
  components:
    'checkIn planItem records schedule charts choices times pages pictures sheets fields lists buttons look',
};
const folderZones = Object.entries(foldersByLayer).flatMap(([layer, names]) => {
  const folders = names.split(' ');
  return folders.slice(1).map((folder, index) => ({
    target: `./app/${layer}/${folder}`,
    from: folders.slice(0, index + 1).map((higher) => `./app/${layer}/${higher}`),
    message: `${layer}/${folder} must not import from the folders above it.`,
  }));
});
const pureDomainZone = {
  target: './app/domain',
  from: './app/platform',
  message: 'Rules about records do no I/O.',
};

module.exports = defineConfig([
  { ignores: ['{dist,android,ios,coverage,node_modules,.cache}/**', '**/.expo/**'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx,mts,mjs}'],
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      'import/no-restricted-paths': ['error', { zones: [...layerZones, ...folderZones, pureDomainZone] }],
      // TypeScript doesn't find misspelled fields in such spreads.
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ObjectExpression > SpreadElement > ObjectExpression',
          message: 'Write the fields plainly.',
        },
      ],
      'import/first': 'off',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      'react/no-unescaped-entities': 'off',
      'no-restricted-imports': ['error', { patterns: [{ group: ['../../*'], message: "Use '@/…'." }] }],
    },
  },
  // Tests may import from any layer, such as the real journal.
  { files: ['**/*.test.{ts,tsx}'], rules: { 'import/no-restricted-paths': 'off' } },
  // Fonts have to be loaded by `require`, as sounds and pictures are. TypeScript can't check the source of
  // `expo`.
  {
    files: ['app/platform/{fonts,lazyCode}.web.ts'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      // TypeScript finds missing exports. This rule would read each imported file again.
      'import/namespace': 'off',
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
    },
  },
  {
    files: ['{app,service}/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    // A missing `await` hides errors, and lets the next step start too early. Write `void` if that is
    // intended.
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      // `forEach` doesn't wait for `async` functions, either.
      '@typescript-eslint/no-misused-promises': [
        'error',
        {
          checksConditionals: false,
          checksSpreads: false,
          checksVoidReturn: {
            arguments: true,
            attributes: false,
            inheritedMethods: false,
            properties: false,
            returns: false,
            variables: false,
          },
        },
      ],
    },
  },
]);
