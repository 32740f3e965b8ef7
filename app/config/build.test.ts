import { execFileSync } from 'node:child_process';
import path from 'node:path';

const root = path.join(__dirname, '..', '..');
const settings = {
  EXPO_PUBLIC_BASE_API_URL: 'https://journal.example.com/',
  EXPO_PUBLIC_LINK_DOMAIN: 'go.example.com',
  EXPO_PUBLIC_BUNDLE_ID: 'com.example.journal',
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '7.apps.googleusercontent.com',
  EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID: '8.apps.googleusercontent.com',
  EXPO_PUBLIC_FACEBOOK_APP_ID: '9',
};

/** What a build with these settings is made from: the phones' own files, as the steps of the build write them. */
function buildFiles(): { android: any; ios: any } {
  const command = path.join(root, 'node_modules', '.bin', 'expo');
  const options = { cwd: root, env: { ...process.env, ...settings, EXPO_NO_TELEMETRY: '1' }, maxBuffer: 1e8 };
  const output = execFileSync(command, ['config', '--type', 'introspect', '--json'], options).toString();
  const { mods, _internal } = JSON.parse(output.slice(output.indexOf('{')));
  return _internal?.modResults ?? mods;
}

const valuesOf = (rows: any[], key: string): string[] => rows.map(({ $ }) => $[`android:${key}`]);

test('a build knows the addresses that the code comes back to, and asks for what it uses', () => {
  const { android, ios } = buildFiles();
  const { manifest } = android.manifest;
  const [application] = manifest.application;
  const kinds = application.activity[0]['intent-filter'].flatMap(({ data = [] }) => valuesOf(data, 'scheme'));
  const comesBackTo = ['com.googleusercontent.apps.7', 'com.googleusercontent.apps.8', 'fb9'];
  expect(kinds).toEqual(expect.arrayContaining(['tovalune', 'widget-deeplink', 'https', ...comesBackTo]));
  expect([manifest.$.package, application.$['android:allowBackup']]).toEqual([
    'com.example.journal',
    'false',
  ]);
  expect(valuesOf(manifest['uses-permission'], 'name')).toEqual(
    expect.arrayContaining(
      ['SCHEDULE_EXACT_ALARM', 'USE_BIOMETRIC'].map((name) => `android.permission.${name}`),
    ),
  );

  const { infoPlist, entitlements } = ios;
  expect(infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes).toEqual(expect.arrayContaining(comesBackTo));
  expect(infoPlist.UIBackgroundModes).toEqual(expect.arrayContaining(['remote-notification', 'processing']));
  for (const use of [
    'NSFaceIDUsageDescription',
    'NSCameraUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ])
    expect(infoPlist[use]).toMatch(/journal/);
  expect(entitlements['com.apple.developer.usernotifications.time-sensitive']).toBe(true);
  expect(entitlements['com.apple.developer.associated-domains']).toEqual(['applinks:go.example.com']);
});
