// What a sign-in leaves on a phone, made by the app's own login and journal without its pages.
import type { BrowserContext, Page } from 'playwright-core';
import { buildConstants } from '@/config/buildConstants';
import { createMemoryStorage } from '@/platform/memoryStorage';
import type { HttpClient } from '@/services/httpClient';
import { Journal } from '@/services/journal/Journal';
import { currentVersion } from '@/services/journal/migrations';
import { Session } from '@/services/session';
import { Sync } from '@/services/sync/Sync';

export type Person = readonly [email: string, password: string];

/** By the browser's own way to the service: the cookies stay there. */
function clientOf({ request }: BrowserContext, address: string): HttpClient {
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

/** What a phone keeps by name: in the open, and sealed. */
interface Kept {
  rows: [string, string][];
  secrets: [string, string][];
}

/** Signs somebody in and fetches their journal, as the form does. */
async function signInBy(client: HttpClient, [email, password]: Person, metric_unit: 1 | 2): Promise<Kept> {
  const storage = createMemoryStorage();
  const secrets = new Map<string, string>();
  const journal = new Journal(storage);
  const facts = { fcm_token: '', platform_type: 'web', app_v: 16.2, u_city: '', u_geo: '' };
  const session = new Session({
    journal,
    client,
    secrets: {
      get: async (name) => secrets.get(name) ?? null,
      set: async (name, value) => void secrets.set(name, value),
      remove: async (name) => void secrets.delete(name),
    },
    loginFacts: () => ({ ...facts, metric_unit, time_zone: process.env.TZ! }),
  });
  const sync = new Sync({ journal, client, isConnected: async () => true, renewSession: async () => false });
  await journal.loadRecent();
  const { outcome } = await session.signIn({ email, password });
  if (outcome !== 'signedIn' || !(await sync.fetchAll())) throw new Error(`Signing in: ${outcome}`);
  // What `store/account` adds.
  await journal.store({
    caregiverCount: '1',
    firstLogin: 'false',
    appVersion: buildConstants.APPVERSIONANDROID,
  });
  const form = currentVersion('secret');
  return {
    rows: [...storage.rows],
    secrets: [...secrets].map(([name, secret]) => [`secret/${name}`, JSON.stringify({ form, secret })]),
  };
}

/** Runs in the browser: puts it where `platform/browserDatabase` and `platform/secureStorage` look for it. */
async function keep({ rows, secrets }: Kept): Promise<void> {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const sealed: [string, unknown][] = [['key', key]];
  for (const [name, text] of secrets) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
    sealed.push([name, { iv, data }]);
  }
  await new Promise((resolve, reject) => {
    const opening = indexedDB.open('journal', 2);
    opening.onupgradeneeded = () => {
      for (const store of ['rows', 'secrets', 'files']) opening.result.createObjectStore(store);
    };
    opening.onsuccess = () => {
      const change = opening.result.transaction(['rows', 'secrets'], 'readwrite');
      for (const [name, text] of rows) change.objectStore('rows').put(text, name);
      for (const [name, secret] of sealed) change.objectStore('secrets').put(secret, name);
      change.onabort = reject;
      change.oncomplete = resolve;
    };
  });
}

/** To be called before the phone shows the app. */
export async function keepSignIn(page: Page, address: string, person: Person): Promise<void> {
  const isAmerican = await page.evaluate(() => navigator.language === 'en-US');
  const kept = await signInBy(clientOf(page.context(), address), person, isAmerican ? 1 : 2);
  // A page of the service without the app: leaving it closes the database.
  await page.goto(`${address}/health`);
  await page.evaluate(keep, kept);
  await page.evaluate(() => localStorage.setItem('ground', '#f7f9fc'));
}
