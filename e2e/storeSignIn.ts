// Prepares a signed-in phone without using the sign-in form: runs the app's own sign-in code in the test,
// and writes the result into the browser.
import type { BrowserContext, Page } from 'playwright-core';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { createMemoryStorage } from '@/platform/memoryStorage';
import type { HttpClient } from '@/services/httpClient';
import { Journal } from '@/services/journal/Journal';
import { currentVersion } from '@/services/journal/migrations';
import { Session } from '@/services/session';
import { Sync } from '@/services/sync/Sync';

export type Credentials = readonly [email: string, password: string];

/** Sends requests through the browser context, so that cookies are set there. */
function createHttpClient({ request }: BrowserContext, address: string): HttpClient {
  /** Sends a request, and returns the answer's data. Throws if the service refuses it. */
  const send = async (method: string, path: string, data?: unknown, headers?: Record<string, string>) => {
    const answer = await request.fetch(`${address}/${path}`, { method, data, headers });
    if (!answer.ok()) throw new Error(`Request failed with status code ${answer.status()}`);
    return { data: await answer.json(), status: answer.status() };
  };
  return {
    get: (path) => send('GET', path),
    post: (path, body, headers) => send('POST', path, body, headers),
  };
}

/**
 * What the app stores after a sign-in, by name: plain rows, and secrets that are encrypted in the
 * browser.
 */
interface StoredSignIn {
  rows: [string, string][];
  secrets: [string, string][];
}

/** The setting that the user has read the explanation of the check-in. */
export const introductionRead = { info_pop_journal: false };

/** Signs in and fetches the journal as the sign-in form does. Returns what the app would store. */
async function createSignIn(
  client: HttpClient,
  [email, password]: Credentials,
  metric_unit: 1 | 2,
): Promise<StoredSignIn> {
  const storage = createMemoryStorage();
  const secrets = new Map<string, string>();
  const journal = new Journal(storage);
  const loginFacts = { fcm_token: '', platform_type: 'web', app_v: 16.2, u_city: '', u_geo: '' };
  const session = new Session({
    journal,
    client,
    secrets: {
      get: async (name) => secrets.get(name) ?? null,
      set: async (name, value) => void secrets.set(name, value),
      remove: async (name) => void secrets.delete(name),
    },
    loginFacts: () => ({ ...loginFacts, metric_unit, time_zone: process.env.TZ! }),
  });
  const sync = new Sync({ journal, client, isConnected: async () => true, renewSession: async () => false });
  await journal.loadRecent();
  const { outcome } = await session.signIn({ email, password });
  if (outcome !== 'signedIn' || !(await sync.fetchAll())) throw new Error(`Signing in: ${outcome}`);
  // The explanation would open while a test taps something, and the tap would be lost.
  if (Number(journal.get(apiEndpoints.GET_USER_SETTINGS)?.[0].info_pop_journal)) {
    await client.post('api/user/settings', introductionRead);
    await sync.fetchAll();
  }
  // `store/account` writes these after a sign-in.
  await journal.store({
    caregiverCount: '1',
    firstLogin: 'false',
    appVersion: buildConstants.APPVERSIONANDROID,
  });
  const version = currentVersion('secret');
  return {
    rows: [...storage.rows],
    secrets: [...secrets].map(([name, secret]) => [
      `secret/${name}`,
      JSON.stringify({ form: version, secret }),
    ]),
  };
}

/**
 * Runs in the browser. Writes the rows and the encrypted secrets where `platform/browserDatabase` and
 * `platform/secureStorage` read them.
 */
async function writeToBrowser({ rows, secrets }: StoredSignIn): Promise<void> {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const encrypted: [string, unknown][] = [['key', key]];
  for (const [name, text] of secrets) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
    encrypted.push([name, { iv, data }]);
  }
  await new Promise((resolve, reject) => {
    const opening = indexedDB.open('journal', 2);
    opening.onupgradeneeded = () => {
      for (const store of ['rows', 'secrets', 'files']) opening.result.createObjectStore(store);
    };
    opening.onsuccess = () => {
      const change = opening.result.transaction(['rows', 'secrets'], 'readwrite');
      for (const [name, text] of rows) change.objectStore('rows').put(text, name);
      for (const [name, secret] of encrypted) change.objectStore('secrets').put(secret, name);
      change.onabort = reject;
      change.oncomplete = resolve;
    };
  });
}

/** Makes a phone signed in, with the journal in its storage. Call it before the page opens the app. */
export async function storeSignIn(page: Page, address: string, person: Credentials): Promise<void> {
  const isAmerican = await page.evaluate(() => navigator.language === 'en-US');
  const signIn = await createSignIn(createHttpClient(page.context(), address), person, isAmerican ? 1 : 2);
  // Open a page without the app: the app would hold the database open.
  await page.goto(`${address}/health`);
  await page.evaluate(writeToBrowser, signIn);
  await page.evaluate(() => localStorage.setItem('ground', '#f7f9fc'));
}
