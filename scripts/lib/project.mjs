// What the scripts share. Nothing here needs an installed package.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readFileSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism, setPriority } from 'node:os';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
const inRoot = (...parts) => path.join(root, ...parts);

export const say = (text) => console.log(text);

/** Runs a command of the project and resolves with its exit code and output, and whether it took too long and was ended. */
export function run(
  command,
  args,
  { quiet = false, canWait = false, env = {}, timeout, folder = root } = {},
) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: folder,
      env: { ...process.env, ...env },
      stdio: ['ignore', quiet ? 'pipe' : 'inherit', quiet ? 'pipe' : 'inherit'],
      timeout,
    });
    // Others get the processor first.
    if (canWait) child.on('spawn', () => setPriority(child.pid, 5));
    let output = '';
    child.stdout?.on('data', (data) => (output += data));
    child.stderr?.on('data', (data) => (output += data));
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output, isEnded: child.killed }));
  });
}

export const bin = (name) => inRoot('node_modules', '.bin', name);

/** Installs the packages when they are missing or the list of them has changed. */
export async function install() {
  const lock = inRoot('package-lock.json');
  const stamp = inRoot('node_modules', '.installed-from');
  const wanted = createHash('sha1').update(readFileSync(lock)).digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  say('Installing packages (about a minute, only this once) …');
  const { code, output } = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    quiet: true,
  });
  if (code !== 0) throw new Error(`The packages could not be installed.\n${output}`);
  writeFileSync(stamp, wanted);
}

// prettier-ignore
const sources = [
  'index.ts', 'app.json', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json',
  'app', 'assets', 'public',
];

/** Changes whenever a file that the app is built from does. */
function sourceStamp() {
  const hash = createHash('sha1');
  const add = (file) => {
    if (!existsSync(file)) return;
    const stat = statSync(file);
    if (stat.isDirectory()) for (const name of readdirSync(file).sort()) add(path.join(file, name));
    else if (!/\.test\.tsx?$/.test(file)) hash.update(path.relative(root, file)).update(readFileSync(file));
  };
  for (const source of sources) add(inRoot(source));
  return hash.digest('hex');
}

/** Which files are a language's own (`metro.config.js`). */
const languageFiles = inRoot('.cache', 'language-files.json');

/** Builds the browser form into dist/, unless it is there already. */
export async function build() {
  const stamp = inRoot('.cache', 'built-from');
  const wanted = sourceStamp();
  if (existsSync(inRoot('dist', 'index.html')) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted)
    return;
  say('Building the app for the browser …');
  mkdirSync(inRoot('.cache'), { recursive: true });
  await exportForBrowser(root, inRoot('dist'), { LANGUAGE_FILES: languageFiles });
  partSharedCode(inRoot('dist'));
  listFiles(inRoot('dist'));
  await packCode(inRoot('dist'));
  writeFileSync(stamp, wanted);
}

/** Without live bindings, a module's default import runs when it is first used, too (`metro.config.js`). */
export async function exportForBrowser(folder, target, settings = {}) {
  const workers = ['--max-workers', String(availableParallelism())];
  const args = ['export', '--platform', 'web', '--output-dir', target, ...workers];
  const { code, output } = await run(bin('expo'), args, {
    quiet: true,
    folder,
    env: {
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_UNSTABLE_LIVE_BINDINGS: '0',
      FOR_BROWSER: '1',
      ...settings,
    },
  });
  if (code !== 0) throw new Error(`The app could not be built.\n${output}`);
}

/**
 * What several screens share comes with the first that needs it, as `app/platform/lazyCode` has it. By itself the
 * page would fetch it before the first screen of all, which does without.
 */
function partSharedCode(folder) {
  const file = path.join(folder, 'index.html');
  const page = readFileSync(file, 'utf8');
  const [script, address] = page.match(/<script src="([^"]*\/__common-[^"]+)" defer><\/script>/) ?? [];
  if (!script) throw new Error('The page names no code that screens share.');
  const name = `<meta name="shared-code" content="${address}" />`;
  writeFileSync(file, page.replace(script, '').replace('<script>', `${name}\n    <script>`));
}

/** Packs the app's code for poor connections, as small as can be: that takes too long while somebody waits. */
async function packCode(folder) {
  const files = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.js'));
  const pack = async (file) =>
    writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file)));
  await Promise.all(files.map((name) => pack(path.join(folder, name))));
}

/** The files that a browser keeps to open the app without a connection: those for all, and those of each language. */
function listFiles(folder) {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => '/' + path.relative(folder, path.join(entry.parentPath ?? entry.path, entry.name)))
    .filter((file) => /\.(js|css|ttf|woff2?|png|jpe?g|svg|ico|mp3)$/.test(file) && file !== '/offline.js');
  const languages = JSON.parse(readFileSync(languageFiles, 'utf8'));
  const ofLanguages = new Set(Object.values(languages).flat());
  const forAll = files.filter((file) => !ofLanguages.has(file));
  writeFileSync(path.join(folder, 'files.json'), JSON.stringify({ forAll, languages }));
}

/** The shell comes first: without windows to draw, journeys take a quarter less of the processor. */
const browserNames = [
  ...['chromium-headless-shell', 'chromium', 'chromium-browser'],
  ...['google-chrome', 'google-chrome-stable', 'chrome'],
];

function browserOnPath() {
  for (const name of browserNames) {
    for (const folder of (process.env.PATH ?? '').split(path.delimiter)) {
      if (existsSync(path.join(folder, name))) return path.join(folder, name);
    }
  }
  return undefined;
}

/** Not every system has the shell as a package. */
async function installBrowser() {
  await run('apt-get', ['update', '-qq'], { quiet: true });
  for (const name of ['chromium-headless-shell', 'chromium']) {
    const packages = [name, 'fonts-noto-color-emoji', 'fonts-liberation'];
    const { code } = await run('apt-get', ['install', '-y', '-qq', ...packages], {
      quiet: true,
      env: { DEBIAN_FRONTEND: 'noninteractive' },
    });
    if (code === 0) return;
  }
}

/** A bare machine has no letters for these. Phones bring their own: the app has none of them. */
const scripts = ['devanagari', 'jp', 'kr', 'sc'];
const weights = ['400Regular', '700Bold'];

/** Has every browser that is started from here find letters for all languages. */
function addFonts() {
  const home = inRoot('.cache', 'browser');
  for (const script of scripts) {
    for (const weight of weights) {
      const target = path.join(home, 'fonts', script, weight);
      const source = inRoot('node_modules', '@expo-google-fonts', `noto-sans-${script}`, weight);
      if (!existsSync(target) && existsSync(source)) cpSync(source, target, { recursive: true });
    }
  }
  process.env.XDG_DATA_HOME = home;
}

const starts = (browser) => spawnSync(browser, ['--version']).status === 0;

/** Playwright brings a browser of its own, also to a Mac, and to whoever may not install packages. */
async function fetchBrowser() {
  const { chromium } = await import('playwright-core');
  const browser = chromium.executablePath();
  if (starts(browser)) return browser;
  say('Fetching Chromium for the browser tests …');
  const fetching = [inRoot('node_modules', 'playwright-core', 'cli.js'), 'install', '--no-shell', 'chromium'];
  await run(process.execPath, fetching, { quiet: true });
  return starts(browser) ? browser : undefined;
}

/** A Chromium for the journeys: the one named by CHROMIUM, one on PATH, the system's package, or Playwright's own. */
export async function findBrowser() {
  addFonts();
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const found = browserOnPath();
  if (found) return found;
  const mayInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (mayInstall) {
    say('Installing Chromium for the browser tests …');
    await installBrowser();
  }
  const browser = browserOnPath() ?? (await fetchBrowser());
  if (!browser)
    throw new Error('The browser tests need Chromium: install it, or name it in the setting CHROMIUM.');
  return browser;
}
