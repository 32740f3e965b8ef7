const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

// The floors of the house, from the top to the ground. A file may import from its own floor or a lower one.
const floors = [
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
const zones = floors.slice(1).map((floor, index) => ({
  target: `./app/${floor}`,
  from: floors.slice(0, index + 1).map((higher) => `./app/${higher}`),
  message: `app/${floor} must not know the floors above it: take a callback or return a result.`,
}));

// The rooms of the two largest floors, from the top. A file may import from its own folder or from one further down.
const rooms = {
  domain:
    'changes waysIn today insights charts logHistory checkIn reminders writeRules logs logKinds plans planItems account catalogues records basics',
  components:
    'checkIn planItem records schedule charts choices times pages pictures sheets fields lists buttons look',
};
const roomZones = Object.entries(rooms).flatMap(([floor, names]) => {
  const folders = names.split(' ');
  return folders.slice(1).map((folder, index) => ({
    target: `./app/${floor}/${folder}`,
    from: folders.slice(0, index + 1).map((higher) => `./app/${floor}/${higher}`),
    message: `${floor}/${folder} must not know the folders above it.`,
  }));
});
const domainIsPure = {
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
      'import/no-restricted-paths': ['error', { zones: [...zones, ...roomZones, domainIsPure] }],
      // The compiler doesn't look for misspelt fields there.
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
  // A rule is also tried on the real journal.
  { files: ['**/*.test.{ts,tsx}'], rules: { 'import/no-restricted-paths': 'off' } },
  // Fonts are files, as sounds and pictures are. TypeScript can't check the sources of `expo`.
  {
    files: ['app/platform/{fonts,lazyCode}.web.ts'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      // The compiler finds what isn't exported. This rule reads each imported file anew for it, packages too.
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
    // A lost `await` loses what went wrong, and what comes next begins too early. Whoever means it writes `void`.
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      // Nor does `forEach` wait for what an `async` function does.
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
