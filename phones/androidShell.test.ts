import { execFileSync } from 'node:child_process';

/** Of the shell that Expo makes for the app. */
const path = 'package/android/app/src/main/java/com/helloworld/MainActivity.kt';
const activity = execFileSync('tar', ['-xzOf', require.resolve('expo/template.tgz'), path]).toString();

test('before anything reads it, an activity that comes back has lost its old link, and it keeps a new one', async () => {
  const config = jest.requireActual('../scripts/androidStart')({ name: 'app', slug: 'app' });
  const modRequest = { nextMod: async (build: unknown) => build };
  const build = await config.mods.android.mainActivity({ modRequest, modResults: { contents: activity } });
  const code: string = build.modResults.contents;
  const order = ['setIntent(intent)', 'fun onCreate(savedInstanceState', 'savedInstanceState != null', 'intent.data = null', 'super.onCreate(']; // prettier-ignore
  const places = order.map((part) => code.indexOf(part));
  expect(places).not.toContain(-1);
  expect(places).toEqual([...places].sort((a, b) => a - b));
});
