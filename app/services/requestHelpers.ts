import { apiEndpoints } from '@/config/apiEndpoints';
import { CacheManager } from './CacheManager';
import { above, journal, session, sync } from './data';
import { failureOf, httpClient, isRefusal, plainAddress } from './httpClient';
import { newIdempotencyKey } from './journal/WriteQueue';
import { hasRetries, repeatReads, retryLater } from './retryStack';

type OnFailure = (error: unknown) => void;
const ignore: OnFailure = () => undefined;

/** Answers that are too large, too short-lived or not the person's own to keep. */
const notKept = [
  apiEndpoints.GET_ALL_SYNCED_DATA,
  apiEndpoints.GET_ALL_MEDICINE,
  apiEndpoints.GET_LOG_DATA,
  'api/caregivers/user_log_data',
  'csearch/',
];

function keepAnswer(address: string, data: unknown): void {
  if (data === undefined || notKept.some((path) => address.includes(path))) return;
  const key = address.includes('api/caregivers') ? apiEndpoints.GET_CAREGIVERS_ENDPOINT : address;
  const stored = journal.change('server', (changes) => {
    changes.reapplyWaitingWritesAfter(() => changes.set(key, changes.keepPhotos(data)));
  });
  void stored.catch(() => undefined);
}

function crashLine(tag: string, error: unknown, address: string): void {
  above.crashLine(tag, `${error instanceof Error ? error.message : 'failed'} ${plainAddress(address)}`);
}

/** What became of a request whose answer the person waits for. */
export type Asked =
  | { outcome: 'answered'; data: any }
  /** `message`: the service's own word for why. */
  | { outcome: 'refused'; status: number; message?: string }
  /** Only the person can sign in again. */
  | { outcome: 'expired' }
  /** No connection, or no answer in time. */
  | { outcome: 'offline' }
  | { outcome: 'failed' };

/** Sends a request, and once more when the login had run out. */
export async function attempt(send: () => Promise<any>, mayRenew = true): Promise<Asked> {
  try {
    return { outcome: 'answered', data: await send() };
  } catch (error) {
    const failure = failureOf(error);
    if (failure === 'expired') {
      if (mayRenew && (await session.renew())) return attempt(send, false);
      return { outcome: session.renewal === 'unreachable' ? 'offline' : 'expired' };
    }
    if (failure === 'offline' || failure === 'late') return { outcome: 'offline' };
    if (typeof failure !== 'number' || !isRefusal(failure)) return { outcome: 'failed' };
    const { response } = error as { response?: { data?: { message?: string } } };
    return { outcome: 'refused', status: failure, message: response?.data?.message };
  }
}

/** The body of a request that the service takes as a form. */
export function formOf(fields: Record<string, unknown>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  return form;
}

const openKeys = new Map<string, string>();

/**
 * The keys of requests that make something. Until it is known what came of one, another press sends the same: the service
 * does it once.
 */
export const askedKeys = {
  of(address: string, body: unknown): string {
    const name = askedName(address, body);
    const key = openKeys.get(name) ?? newIdempotencyKey(String(Date.now()));
    openKeys.set(name, key);
    return key;
  },
  settle: (address: string, body: unknown) => void openKeys.delete(askedName(address, body)),
};

const askedName = (address: string, body: unknown): string =>
  `${journal.timesCleared} ${address} ${JSON.stringify(body)}`;

/** Reads and writes that go to the web service at once. What must not be lost goes through `offlineWrite`. */
export const requestHelpers = {
  /**
   * Reads an address. When that fails the cached copy comes back, with `isNetworkError`; with `useCache` off the
   * failure is raised, and a read that found no connection is repeated later.
   */
  async get(address: string, body?: unknown, useCache = true, onFailure: OnFailure = ignore): Promise<any> {
    const { timesCleared } = journal;
    const { revision: settled } = sync.sender;
    try {
      const answer = await httpClient.get(address);
      // One that comes after a sign-out is no part of the next person's journal, and one that was asked for before a
      // write left the queue would undo it.
      const isCurrent = timesCleared === journal.timesCleared && settled === sync.sender.revision;
      if (isCurrent) keepAnswer(address, answer.data);
      return answer;
    } catch (error) {
      onFailure(error);
      if (address.includes(apiEndpoints.GET_ALL_SYNCED_DATA)) {
        crashLine('get_all_sync_issue', error, address);
        return false;
      }
      crashLine('get_api_issue', error, address);
      if (useCache) return { data: CacheManager.getFromCache(address), isNetworkError: true };
      if (failureOf(error) === 'offline') retryLater({ type: 'get', endpoint: address, body });
      throw error;
    }
  },

  /** Writes to an address and then fetches what changed. No answer means that it failed; `onFailure` knows why. */
  async post(
    address: string,
    body?: unknown,
    _unused?: unknown,
    onFailure: OnFailure = ignore,
  ): Promise<any> {
    const answer = await send(address, body, 'post_api_issue', onFailure);
    if (answer) await fetchChanges();
    return answer;
  },

  /**
   * For what works with a connection only: renews the login when it has run out, and says how it went. With `changes`
   * it has come back when what it changed is in the records. What `makes` something is done once, however often it is
   * asked for before an answer comes.
   */
  async ask(address: string, body?: unknown, { changes = false, makes = false } = {}): Promise<Asked> {
    const headers = makes ? { 'Idempotency-Key': askedKeys.of(address, body) } : undefined;
    const asked = await askWith(() => post(address, body, 'ask_api_issue', headers));
    if (['answered', 'refused'].includes(asked.outcome)) askedKeys.settle(address, body);
    if (asked.outcome === 'answered' && changes) await fetchChanges();
    return asked;
  },

  /** Reads in the same way what is not the person's own: nothing of it is kept. */
  look: (address: string): Promise<Asked> => askWith(() => httpClient.get(address)),

  /** The same for what is there for everybody, and is kept to be read without a connection: no write changes it. */
  async lookAndKeep(address: string): Promise<Asked> {
    const { timesCleared } = journal;
    const asked = await requestHelpers.look(address);
    if (asked.outcome === 'answered' && timesCleared === journal.timesCleared)
      keepAnswer(address, asked.data);
    return asked;
  },

  postWithoutUpdatedData: (
    address: string,
    body?: unknown,
    _unused?: unknown,
    onFailure: OnFailure = ignore,
  ): Promise<any> => send(address, body, 'post_updated_api_issue', onFailure),
};

/** To be called when the connection is back. The login may have run out meanwhile. */
export async function repeatKeptReads(): Promise<void> {
  if (hasRetries() && (await session.renew())) {
    await repeatReads((endpoint) => requestHelpers.get(endpoint, undefined, false));
  }
}

function fetchChanges(): Promise<unknown> {
  // A refresh that is under way was asked for too early.
  sync.sender.revision++;
  return sync.refresh();
}

async function askWith(send: () => Promise<{ data: any }>): Promise<Asked> {
  const asked = await attempt(async () => (await send()).data);
  if (asked.outcome === 'expired') above.loginEnded();
  return asked;
}

async function post(
  address: string,
  body: unknown,
  tag: string,
  headers?: Record<string, string>,
): Promise<any> {
  const { timesCleared } = journal;
  try {
    const answer = await httpClient.post(address, body, headers);
    // It was the person's who has signed out since.
    if (timesCleared !== journal.timesCleared) throw new Error('Signed out meanwhile');
    return answer;
  } catch (error) {
    crashLine(tag, error, address);
    throw error;
  }
}

async function send(address: string, body: unknown, tag: string, onFailure: OnFailure): Promise<any> {
  try {
    return await post(address, body, tag);
  } catch (error) {
    onFailure(error);
    return undefined;
  }
}
