import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { notifications } from '@/platform/notifications';
import { withRepeatIds } from '@/services/reminders/notificationIds';
import { scheduled } from './shell';

/** Reads a file of the native project that Expo creates for the app. */
const readTemplateFile = (path: string) =>
  execFileSync('tar', ['-xzOf', require.resolve('expo/template.tgz'), `package/${path}`]).toString();
const activity = readTemplateFile('android/app/src/main/java/com/helloworld/MainActivity.kt');
const appDelegate = readTemplateFile('ios/HelloWorld/AppDelegate.swift');

/** Applies a step of the native build to this file. */
async function applyBuildStep(step: string, mod: string, contents: string): Promise<string> {
  const config = jest.requireActual(`../scripts/${step}`)({ name: 'app', slug: 'app' });
  const modRequest = { nextMod: async (build: unknown) => build };
  const { android, ios } = config.mods;
  const build = await { ...android, ...ios }[mod]({ modRequest, modResults: { contents } });
  return build.modResults.contents;
}

test('removes the old link of a restored activity before the app reads it, and keeps a new link or quick action', async () => {
  const code = await applyBuildStep('androidStart', 'mainActivity', activity);
  const order = ['setIntent(linkToPrivacyPolicy(intent))', 'QuickActionsSingleton.launchAction =', 'super.onNewIntent(', 'fun onCreate(savedInstanceState', 'savedInstanceState != null', 'intent.data = null', '    linkToPrivacyPolicy(intent)\n', 'super.onCreate(']; // prettier-ignore
  const places = order.map((part) => code.indexOf(part));
  expect(places).not.toContain(-1);
  expect(places).toEqual([...places].sort((a, b) => a - b));
});

test.each([
  ['androidStart', 'mainActivity', activity],
  ['iphoneBackups', 'appDelegate', appDelegate],
  ['iphoneScenes', 'appDelegate', appDelegate],
])('adds its code once, and replaces that of an earlier version: %s', async (...step) => {
  const [name, mod, contents] = step;
  const first = await applyBuildStep(name, mod, contents);
  expect(first).not.toBe(contents);
  expect(await applyBuildStep(name, mod, first)).toBe(first);
  const earlierVersion = first.replace(/sync-\w+\n/g, 'sync-old\n    let old = 1\n');
  expect(await applyBuildStep(name, mod, earlierVersion)).toBe(first);
});

test.each([
  ['androidHeadphones', 'expo-audio', 'android/src/main/java/expo/modules/audio/AudioPlayer.kt'],
  ['iphoneHeadphones', 'expo-audio', 'ios/MediaController.swift'],
  ['iphoneCalendar', 'expo-calendar', 'ios/Next/CalendarNextModule.swift'],
  ['iphoneReminders', 'expo-notifications', 'ios/ExpoNotifications/Notifications/TriggerRecords.swift'],
  ['iphonePhotos', 'expo-image-picker', 'ios/MediaHandler.swift'],
  ['iphoneScenes', 'expo', 'ios/AppDelegates/ExpoAppSceneDelegate.swift'],
  ['iphoneQuickActions', 'expo-quick-actions', 'ios/AppDelegate.swift'],
])('finds the code that it patches in the installed package: %s', async (step, packageName, file) => {
  const projectRoot = mkdtempSync(path.join(tmpdir(), 'patch-'));
  const original = path.dirname(require.resolve(`${packageName}/package.json`));
  for (const name of ['package.json', file])
    cpSync(path.join(original, name), path.join(projectRoot, 'node_modules', packageName, name));
  const { mods } = jest.requireActual(`../scripts/${step}`)({ name: 'app', slug: 'app' });
  const modRequest = { projectRoot, nextMod: async (build: unknown) => build };
  // Throws if the package looks different now.
  await (mods.ios ?? mods.android).dangerous({ modRequest });
  rmSync(projectRoot, { recursive: true });
});

/** Finds a name in the Kotlin code that schedules missed notifications. */
const findName = (pattern: RegExp): string =>
  pattern.exec(readFileSync(require.resolve('../scripts/androidReminders'), 'utf8'))![1];

test('lets Kotlin read what the app stores with a notification', async () => {
  const rings = withRepeatIds('7_0');
  await notifications.schedule({ id: rings[0], title: '', body: '', data: {}, time: Date.now(), until: 5 });
  const stored = scheduled.get(rings[0]).content.data[findName(/optString\("(\w+)"/)];
  expect(JSON.parse(stored)[findName(/optLong\("(\w+)"/)]).toBe(5);
  const ending = new RegExp(findName(/Regex\("(.+?)"/));
  expect(rings.map((id) => id.replace(ending, ''))).toEqual(rings.map(() => '7'));
});

test('wakes the app by the names of the installed expo-background-task', () => {
  const folder = path.join(path.dirname(require.resolve('expo-background-task/package.json')), 'android');
  const files = ['build.gradle', 'src/main/java/expo/modules/backgroundtask/BackgroundTaskScheduler.kt'];
  const code = files.map((file) => readFileSync(path.join(folder, file), 'utf8')).join();
  const names = [/putString\(("\w+")/, /enqueueUniqueWork\(("\w+")/, /"implementation ('.+')"/].map(findName);
  expect(names.filter((name) => !code.includes(name))).toEqual([]);
});
