import { execFileSync } from 'node:child_process';

/** A file of the shell that Expo makes for the app. */
const templateFile = (path: string) =>
  execFileSync('tar', ['-xzOf', require.resolve('expo/template.tgz'), `package/${path}`]).toString();
const activity = templateFile('android/app/src/main/java/com/helloworld/MainActivity.kt');
const appDelegate = templateFile('ios/HelloWorld/AppDelegate.swift');

/** What a step of the build makes of the shell's code. */
async function built(step: string, mod: string, contents: string): Promise<string> {
  const config = jest.requireActual(`../scripts/${step}`)({ name: 'app', slug: 'app' });
  const modRequest = { nextMod: async (build: unknown) => build };
  const { android, ios } = config.mods;
  const build = await { ...android, ...ios }[mod]({ modRequest, modResults: { contents } });
  return build.modResults.contents;
}

test('before anything reads it, an activity that comes back has lost its old link, and it keeps a new one', async () => {
  const code = await built('androidStart', 'mainActivity', activity);
  const order = ['setIntent(answering(intent))', 'fun onCreate(savedInstanceState', 'savedInstanceState != null', 'intent.data = null', '    answering(intent)\n', 'super.onCreate(']; // prettier-ignore
  const places = order.map((part) => code.indexOf(part));
  expect(places).not.toContain(-1);
  expect(places).toEqual([...places].sort((a, b) => a - b));
});

test.each([
  ['androidStart', 'mainActivity', activity],
  ['iphoneBackups', 'appDelegate', appDelegate],
])(
  'a second prebuild changes nothing, and one after an update replaces the old lines: %s',
  async (...step) => {
    const [name, mod, contents] = step;
    const first = await built(name, mod, contents);
    expect(first).not.toBe(contents);
    expect(await built(name, mod, first)).toBe(first);
    const ofEarlierVersion = first.replace(/sync-\w+\n/g, 'sync-old\n    let old = 1\n');
    expect(await built(name, mod, ofEarlierVersion)).toBe(first);
  },
);
