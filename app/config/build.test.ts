/*
 * Checks what a build makes of its environment variables. Two tests run command-line tools in
 * child processes: one reads the native configuration that Expo computes, the other expects a
 * release build to fail. The remaining two compare the variable names in the code with the
 * documentation, and load the configuration modules again with other variables. The first and the
 * last test share the same settings.
 */
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { permissionTexts } from '@/i18n/permissions';
import { flavourConstants } from './flavourConstants';

const root = path.join(__dirname, '..', '..');
const settings = {
  EXPO_PUBLIC_BASE_API_URL: 'https://journal.example.com/',
  EXPO_PUBLIC_LINK_DOMAIN: 'go.example.com',
  EXPO_PUBLIC_BUNDLE_ID: 'com.example.journal',
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '7.apps.googleusercontent.com',
  EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID: '8.apps.googleusercontent.com',
  EXPO_PUBLIC_FACEBOOK_APP_ID: '9',
  BUILD_NUMBER: '12',
};

/**
 * Returns the configuration files of a phone build with these settings, the app's id, and the permission texts
 * in all languages.
 */
function buildFiles(): { android: any; ios: any; appId: string; locales: Record<string, { ios: object }> } {
  const args = ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'];
  // The settings come after `process.env`, so they win over variables of the machine. Output
  // beyond `maxBuffer` makes `execFileSync` throw, and Node's default is only 1 MiB.
  const options = { cwd: root, env: { ...process.env, ...settings, EXPO_NO_TELEMETRY: '1' }, maxBuffer: 1e8 };
  const output = execFileSync(process.execPath, args, options).toString();
  // Skips what the command prints before the JSON. Such text must not contain an opening brace.
  const { mods, _internal, locales, android } = JSON.parse(output.slice(output.indexOf('{')));
  return { ...(_internal?.modResults ?? mods), locales, appId: android.package };
}

/**
 * The parsed XML keeps an element's attributes under `$`, with their prefix.
 */
const valuesOf = (rows: any[], key: string): string[] => rows.map(({ $ }) => $[`android:${key}`]);

test('registers return addresses and permissions in phone builds', () => {
  const { android, ios, appId, locales } = buildFiles();
  const { manifest } = android.manifest;
  const [application] = manifest.application;
  const kinds = application.activity[0]['intent-filter'].flatMap(({ data = [] }) => valuesOf(data, 'scheme'));
  // A Google client id is reversed to form a scheme: 7.apps.googleusercontent.com becomes
  // com.googleusercontent.apps.7. Facebook's scheme is "fb" and the app id, here 9.
  const comesBackTo = ['com.googleusercontent.apps.7', 'com.googleusercontent.apps.8', 'fb9'];
  expect(kinds).toEqual(expect.arrayContaining(['tovalune', 'widget-deeplink', 'https', ...comesBackTo]));
  expect([appId, application.$['android:allowBackup']]).toEqual(['com.example.journal', 'false']);
  // Without it, the service's push messages use a channel that the user doesn't know.
  expect(valuesOf(application['meta-data'], 'value')).toContain(flavourConstants.CHANNEL_ID);
  expect(valuesOf(manifest['uses-permission'], 'name')).toEqual(
    expect.arrayContaining(
      ['SCHEDULE_EXACT_ALARM', 'USE_BIOMETRIC'].map((name) => `android.permission.${name}`),
    ),
  );

  const { infoPlist, entitlements } = ios;
  expect(infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes).toEqual(expect.arrayContaining(comesBackTo));
  expect(infoPlist.UIBackgroundModes).toEqual(expect.arrayContaining(['remote-notification', 'processing']));
  const uses = Object.keys(infoPlist).filter((key) => key.endsWith('UsageDescription'));
  // Without the second one, "Save Image" in the share sheet ends the app.
  expect(uses).toEqual(
    expect.arrayContaining(['NSPhotoLibraryUsageDescription', 'NSPhotoLibraryAddUsageDescription']),
  );
  // Unlike the checks with `arrayContaining`, this one is exact: a usage text that is missing from
  // `permissionTexts.en` fails here.
  expect(Object.fromEntries(uses.map((use) => [use, infoPlist[use]]))).toEqual(permissionTexts.en);
  const inEachLanguage = Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }]);
  expect(locales).toEqual(Object.fromEntries(inEachLanguage));
  expect(Object.keys(locales)).toEqual(expect.arrayContaining(['en', 'de']));
  expect(infoPlist.CFBundleVersion).toBe('12');
  expect(entitlements['com.apple.developer.usernotifications.time-sensitive']).toBe(true);
  expect(entitlements['com.apple.developer.associated-domains']).toEqual(['applinks:go.example.com']);
});

test('builds no release without the address of its web service', () => {
  const env = { ...process.env, NODE_ENV: 'production' as const, EXPO_PUBLIC_BASE_API_URL: '' };
  const build = () =>
    execFileSync(process.execPath, ['metro.config.js', 'export:embed'], { cwd: root, env, stdio: 'pipe' });
  // With piped output, the error of `execFileSync` includes what the command wrote to stderr, so
  // its text can be matched.
  expect(build).toThrow('Set EXPO_PUBLIC_BASE_API_URL');
});

test('documents each setting of the build', () => {
  const read = (...file: string[]) => readFileSync(path.join(root, ...file), 'utf8');
  // Names that appear only in tests don't count as settings of the build.
  const files = readdirSync(__dirname).filter((name) => !name.includes('.test.'));
  const code = [read('app.config.ts'), ...files.map((name) => read('app', 'config', name))].join('\n');
  const used = [...new Set(code.match(/EXPO_PUBLIC_\w+/g))];
  const documented = read('docs', 'release.md').match(/EXPO_PUBLIC_\w+/g);
  // Without this, a search that finds no names would let the next check pass.
  expect(used.length).toBeGreaterThan(40);
  // Whole names are compared, so a longer documented name doesn't cover a shorter one that it
  // begins with.
  expect(used.filter((name) => !documented?.includes(name))).toEqual([]);
});

test("uses the release's own service for public plans and pictures of food", () => {
  // The configuration modules read `process.env` while they load. Without the reset, copies loaded
  // earlier would keep their old addresses.
  jest.resetModules();
  const before = process.env;
  process.env = { ...before, ...settings };
  const { outsideServices } = jest.requireActual('./outsideServices');
  const { foodPictureAddress } = jest.requireActual('@/domain/basics/webAddress');
  // The base address was fixed when the modules loaded, so restoring the variables doesn't change
  // it.
  process.env = before;
  expect([outsideServices.pages.plans, foodPictureAddress('apple.jpg')]).toEqual([
    'https://journal.example.com/plan/',
    'https://journal.example.com/assets/img/nutrition/apple.jpg',
  ]);
});
