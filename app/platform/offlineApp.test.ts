// Tests the service worker `public/offline.js`.
import { readFileSync } from 'node:fs';

const script = readFileSync('public/offline.js', 'utf8');

const here = 'http://localhost';
const page = { url: `${here}/today`, method: 'GET', mode: 'navigate', destination: 'document' };
const file = { url: `${here}/_expo/Reports.js`, method: 'GET', mode: 'cors', destination: 'script' };

const never = new Promise<never>(() => undefined);
const after = <T>(time: number, value: T) => new Promise<T>((resolve) => setTimeout(resolve, time, value));
const fails = async () => Promise.reject(new Error('Away'));

/** Behaviours of the browser's cache and of the network. */
const stores = {
  full: async () => 'kept',
  slow: () => after(10_000, 'kept'),
  empty: async () => undefined,
  silent: () => never,
  broken: fails,
};
const lines = {
  quick: async () => ({ status: 200 }),
  slow: () => after(30_000, { status: 200 }),
  silent: () => never,
  away: fails,
};

/**
 * Runs the script in an imitated worker, sends it one fetch event and returns what it answered.
 * Each call evaluates the script anew, so no state of the script carries over from one case to the
 * next.
 */
async function answerTo(request: object, store: keyof typeof stores, line: keyof typeof lines) {
  const handlers: Record<string, (event: object) => void> = {};
  const worker = {
    location: new URL(here),
    addEventListener: (name: string, run: any) => (handlers[name] = run),
  };
  // Only the tested request reaches the network. Anything else that the script fetches stays
  // pending and can't supply an answer.
  const fetchIt = (what: unknown) => (what === request ? lines[line]() : never);
  // Opening a cache never finishes, so the script can find a stored answer only through `match`.
  const inStore = { match: stores[store], open: () => never };
  const answers = { error: () => 'refused' };
  // The parameters hide the globals of the same names: the script runs as a function body and sees
  // these objects instead.
  new Function('self', 'caches', 'fetch', 'Response', script)(worker, inStore, fetchIt, answers);
  let answer: unknown = 'none';
  const respondWith = (given: Promise<unknown>) => void given.then((it) => (answer = it));
  handlers.fetch({ request, respondWith, waitUntil: () => undefined });
  // A minute outlasts the slowest reply, which takes 30 seconds. The async variant also runs
  // promise callbacks between timers.
  await jest.advanceTimersByTimeAsync(60_000);
  // The network's reply is an object, while 'kept' and 'refused' are texts. 'none' remains if no
  // answer came in time.
  return typeof answer === 'object' ? 'fetched' : answer;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// A browser's cache once never answered, and the app showed an empty page.
test.each([
  ['full', 'quick', 'fetched', 'kept'],
  ['full', 'silent', 'kept', 'kept'],
  ['full', 'away', 'kept', 'kept'],
  ['slow', 'away', 'kept', 'kept'],
  ['empty', 'slow', 'fetched', 'fetched'],
  ['empty', 'away', 'refused', 'refused'],
  ['silent', 'quick', 'fetched', 'fetched'],
  ['silent', 'slow', 'fetched', 'fetched'],
  ['broken', 'slow', 'fetched', 'fetched'],
] as const)('with a %s cache and a %s network, the page is %s and a file %s', async (...given) => {
  const [store, line, ofPage, ofFile] = given;
  expect([await answerTo(page, store, line), await answerTo(file, store, line)]).toEqual([ofPage, ofFile]);
});
