import { apiEndpoints } from '@/config/apiEndpoints';
import { measured } from './analytics';
import { CacheManager } from './CacheManager';
import { appHooks, journal, session, sync } from './data';
import { failureOf, httpClient, isRefusal, addressForMonitoring } from './httpClient';
import { newIdempotencyKey } from './journal/WriteQueue';
import { hasRetries, retryReads, retryLater } from './retryStack';

type OnFailure = (error: unknown) => void;
const ignore: OnFailure = () => undefined;

/** Answers that aren't cached: they are too large, short-lived, or another user's data. */
const uncachedPaths = [
  apiEndpoints.GET_ALL_SYNCED_DATA,
  apiEndpoints.GET_ALL_MEDICINE,
  apiEndpoints.GET_LOG_DATA,
  'api/caregivers/user_log_data',
  'csearch/',
];

/**
 * Caches an answer under its address, and applies the queued writes to it again. Ignores
 * `uncachedPaths`. All answers about caregivers replace the care team's record.
 */
function cacheAnswer(address: string, data: unknown): void {
  if (data === undefined || uncachedPaths.some((path) => address.includes(path))) return;
  const key = address.includes('api/caregivers') ? apiEndpoints.GET_CAREGIVERS_ENDPOINT : address;
  const stored = journal.change('server', (tx) => {
    tx.reapplyWaitingWritesAfter(() => tx.set(key, tx.keepPhotos(data)));
  });
  void stored.catch(() => undefined);
}

/** Adds a failed request to the crash reports, without its data. */
function logFailure(tag: string, error: unknown, address: string): void {
  appHooks.logForCrashReport(
    tag,
    `${error instanceof Error ? error.message : 'failed'} ${addressForMonitoring(address)}`,
  );
}

/** Performance traces of requests that the user waits for, by address and requested type. */
const traces: Record<string, string | undefined> = {
  'api/logs/search_nutrition': 'checkin_tracker_nutri_api',
  [apiEndpoints.CREATE_CAREGIVER_ENDPOINT]: 'add_caregiver_add',
  'api/caregivers/nudge_user': 'add_caregiver_add',
  'api/caregivers/force_sync_dependent': 'add_caregiver_add',
  'api/caregivers/get_dependent_log_data': 'caregiver_reports',
  'api/caregivers/user_log_data': 'caregiver_careplans',
  'api/caregivers/get_dependent_careplan_trackers': 'caregiver_plan_details',
  'api/caregivers/get_dependent_conditions': 'caregiver_conditions',
  'api/caregivers/get_dependent_bookmarks 1': 'caregiver_bookmark',
  'api/caregivers/get_dependent_bookmarks 2': 'caregiver_bookmarks',
  'api/caregivers/get_dependent_appointments': 'caregiver_appointment',
};

/** Returns the name of the request's performance trace; undefined if nobody measures it. */
const traceNameOf = (address: string, { type }: { type?: unknown } = {}): string | undefined =>
  traces[[addressForMonitoring(address), type].filter(Boolean).join(' ')];

/** The result of a request whose answer the user waits for. */
export type RequestResult =
  | { outcome: 'answered'; data: any }
  /** `message` is the service's reason. */
  | { outcome: 'refused'; status: number; message?: string }
  /** The user has to sign in again. */
  | { outcome: 'expired' }
  /** No connection, or no answer in time. */
  | { outcome: 'offline' }
  | { outcome: 'failed' };

/**
 * Sends a request, and retries it once after renewing an expired login. Never rejects: the outcome says
 * why it failed.
 */
export async function attempt(send: () => Promise<any>, mayRenew = true): Promise<RequestResult> {
  try {
    return { outcome: 'answered', data: await send() };
  } catch (error) {
    const failure = failureOf(error);
    if (failure === 'expired') {
      if (mayRenew && (await session.renew())) return attempt(send, false);
      return { outcome: session.lastRenewal === 'unreachable' ? 'offline' : 'expired' };
    }
    if (failure === 'offline' || failure === 'late') return { outcome: 'offline' };
    if (typeof failure !== 'number' || !isRefusal(failure)) return { outcome: 'failed' };
    const { response } = error as { response?: { data?: { message?: string } } };
    return { outcome: 'refused', status: failure, message: response?.data?.message };
  }
}

/** Returns the fields as form data, which some paths of the service expect. */
export function formOf(fields: Record<string, unknown>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  return form;
}

const openKeys = new Map<string, string>();

/**
 * Idempotency keys of requests that create something. If the user presses again before an answer came, the
 * request has the same key, and the service creates the thing once.
 */
export const idempotencyKeys = {
  /** Returns the key of a request, which stays the same until `settle`. */
  of(address: string, body: unknown): string {
    const name = requestName(address, body);
    const key = openKeys.get(name) ?? newIdempotencyKey(String(Date.now()));
    openKeys.set(name, key);
    return key;
  },
  /** Call it when the service has answered: the same request then counts as a new one. */
  settle: (address: string, body: unknown) => void openKeys.delete(requestName(address, body)),
};

const requestName = (address: string, body: unknown): string =>
  `${journal.timesCleared} ${address} ${JSON.stringify(body)}`;

/** Requests that need a connection. Use `offlineWrite` for a write that must not be lost. */
export const requestHelpers = {
  /**
   * Reads an address, and caches the answer. If that fails, returns the cached answer with
   * `isNetworkError`, or false for GET_ALL_SYNCED_DATA. If `useCache` is false, throws instead, and
   * retries later if the phone is offline.
   */
  async get(address: string, body?: unknown, useCache = true, onFailure: OnFailure = ignore): Promise<any> {
    const { timesCleared } = journal;
    const { revision } = sync.sender;
    try {
      const answer = await httpClient.get(address);
      // Don't cache an answer after a sign-out, or one that would undo a write which was delivered meanwhile.
      const isCurrent = timesCleared === journal.timesCleared && revision === sync.sender.revision;
      if (isCurrent) cacheAnswer(address, answer.data);
      return answer;
    } catch (error) {
      onFailure(error);
      if (address.includes(apiEndpoints.GET_ALL_SYNCED_DATA)) {
        logFailure('get_all_sync_issue', error, address);
        return false;
      }
      logFailure('get_api_issue', error, address);
      if (useCache) return { data: CacheManager.getFromCache(address), isNetworkError: true };
      if (failureOf(error) === 'offline') retryLater({ type: 'get', endpoint: address, body });
      throw error;
    }
  },

  /** Posts to an address, then fetches changes. Returns undefined if it fails: `onFailure` gets the error. */
  async post(
    address: string,
    body?: unknown,
    _unused?: unknown,
    onFailure: OnFailure = ignore,
  ): Promise<any> {
    const answer = await tryPost(address, body, 'post_api_issue', onFailure);
    if (answer) await fetchChanges();
    return answer;
  },

  /**
   * Posts a request that works only online, and returns its result for the screen to show. Renews an expired
   * login. Set `changes` to wait until the records have what the request changed. Set `makes` if it creates
   * something: repeated presses then share an idempotency key.
   */
  async ask(
    address: string,
    body?: unknown,
    { changes = false, makes = false } = {},
  ): Promise<RequestResult> {
    const headers = makes ? { 'Idempotency-Key': idempotencyKeys.of(address, body) } : undefined;
    const asked = await sendWithTrace(
      () => post(address, body, 'ask_api_issue', headers),
      traceNameOf(address, body ?? {}),
    );
    if (['answered', 'refused'].includes(asked.outcome)) idempotencyKeys.settle(address, body);
    if (asked.outcome === 'answered' && changes) await fetchChanges();
    return asked;
  },

  /** Reads an address without caching its answer, as for another user's data. */
  look: (address: string): Promise<RequestResult> =>
    sendWithTrace(() => httpClient.get(address), traceNameOf(address)),

  /**
   * Same as `look`, but caches the answer: for public content. If the request fails, the caller has to
   * read the cached answer itself.
   */
  async lookAndKeep(address: string): Promise<RequestResult> {
    const { timesCleared } = journal;
    const asked = await requestHelpers.look(address);
    if (asked.outcome === 'answered' && timesCleared === journal.timesCleared)
      cacheAnswer(address, asked.data);
    return asked;
  },

  /**
   * Posts to an address, without fetching changes afterwards. Returns undefined if it fails: `onFailure`
   * gets the error.
   */
  postWithoutUpdatedData: (
    address: string,
    body?: unknown,
    _unused?: unknown,
    onFailure: OnFailure = ignore,
  ): Promise<any> => tryPost(address, body, 'post_updated_api_issue', onFailure),
};

/** Retries the reads that failed offline. Call it when the connection is back. */
export async function retryFailedReads(): Promise<void> {
  if (hasRetries() && (await session.renew())) {
    await retryReads((endpoint) => requestHelpers.get(endpoint, undefined, false));
  }
}

/** Fetches changes, including those that the last request has caused. */
function fetchChanges(): Promise<unknown> {
  // A refresh that is already running lacks this change: increasing the revision makes it fetch again.
  sync.sender.revision++;
  return sync.refresh();
}

/**
 * Sends a request like `attempt`, and measures its time if a trace is named. Asks the user to sign in if
 * the login has expired and can't be renewed.
 */
async function sendWithTrace(send: () => Promise<{ data: any }>, trace?: string): Promise<RequestResult> {
  const ask = () => attempt(async () => (await send()).data);
  const asked = await (trace ? measured(trace, ask) : ask());
  if (asked.outcome === 'expired') appHooks.signInRequired();
  return asked;
}

/**
 * Posts to an address. Throws if that fails or if the user has signed out meanwhile. Crash reports name
 * the failure by `tag`.
 */
async function post(
  address: string,
  body: unknown,
  tag: string,
  headers?: Record<string, string>,
): Promise<any> {
  const { timesCleared } = journal;
  try {
    const answer = await httpClient.post(address, body, headers);
    // The answer belongs to a user who has signed out.
    if (timesCleared !== journal.timesCleared) throw new Error('Signed out meanwhile');
    return answer;
  } catch (error) {
    logFailure(tag, error, address);
    throw error;
  }
}

/**
 * Posts to an address. Returns undefined if that fails: `onFailure` gets the error, and crash reports
 * name it by `tag`.
 */
async function tryPost(address: string, body: unknown, tag: string, onFailure: OnFailure): Promise<any> {
  try {
    return await post(address, body, tag);
  } catch (error) {
    onFailure(error);
    return undefined;
  }
}
