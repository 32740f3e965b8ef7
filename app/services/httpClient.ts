import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { monitoring, type Trace } from '@/platform/monitoring';

/** A request fails after this long without any data, in milliseconds. */
const timeout = 15_000;
/** The upload speed of a poor connection, in bytes per millisecond. */
const minUploadSpeed = 8;

/** The part of an HTTP client that the app uses. Tests replace it by a faulty one. */
export interface HttpClient {
  get(address: string): Promise<{ data: any; status: number }>;
  post(
    address: string,
    body: unknown,
    headers?: Record<string, string>,
  ): Promise<{ data: any; status: number }>;
}

/** Returns the full address of a path, with exactly one slash in between. A full address stays as it is. */
function fullAddress(address: string): string {
  return /^[a-z][a-z0-9+.-]*:\/\//i.test(address)
    ? address
    : buildConstants.BASE_API_URL + address.replace(/^\/+/, '');
}

/** Paths that end in the user's search text. */
const searchPaths = [apiEndpoints.GET_ALL_MEDICINE, 'csearch/', apiEndpoints.GET_SUPPLEMENT_PAGE];

/** Returns the address without its query and without search texts, which monitoring must not get. */
export const addressForMonitoring = (address: string): string =>
  searchPaths.find((path) => address.includes(path)) ?? address.split('?')[0];

type Timed = InternalAxiosRequestConfig & { metadata?: { httpMetric: Trace } };

/** Ends the measurement of a request, and adds its status. */
function stopMetric(request: Timed | undefined, status: number): void {
  request?.metadata?.httpMetric.metric('status', status);
  request?.metadata?.httpMetric.stop();
}

/**
 * True for an HTML page. It comes from a hotel's Wi-Fi or a failing gateway, not from the service, whatever
 * its status.
 */
const isPage = (data: unknown): boolean => typeof data === 'string' && data.trimStart().startsWith('<');

const pageError = () => new Error('A page in place of an answer');

/**
 * Extends the timeout by the time that the body needs on a poor connection. Upload progress can't be used for
 * this: half a megabyte is reported as sent at once, and takes a minute.
 */
function extendTimeout(this: InternalAxiosRequestConfig, body: unknown): unknown {
  if (typeof body === 'string') this.timeout = timeout + Math.round(body.length / minUploadSpeed);
  return body;
}

/** Creates the client. It measures all requests, and fails if an HTML page comes instead of an answer. */
function createClient(): AxiosInstance {
  const client = axios.create({
    timeout,
    transformRequest: [axios.defaults.transformRequest ?? [], extendTimeout].flat(),
    withCredentials: true,
    headers: { 'Content-Type': 'application/json' },
  });
  client.interceptors.request.use((request: Timed) => {
    const name = `http ${request.method} ${addressForMonitoring(request.url ?? '')}`;
    request.metadata = { httpMetric: monitoring.trace(name) };
    return request;
  });
  client.interceptors.response.use(
    (answer) => {
      stopMetric(answer.config, answer.status);
      if (isPage(answer.data)) throw pageError();
      return answer;
    },
    (error) => {
      stopMetric(error?.config, error?.response?.status ?? 0);
      if (isPage(error?.response?.data)) throw pageError();
      throw error;
    },
  );
  return client;
}

let createdClient: AxiosInstance | undefined;
/** Creates the client with the first request, to keep the start fast. */
const client = () => (createdClient ??= createClient());

/**
 * Sends a GET request that only times out when no more data arrives, however long the answer takes in all.
 */
async function getWithStallTimeout(address: string): Promise<{ data: any; status: number }> {
  const stalled = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(() => stalled.abort(), timeout);
  };
  restartTimer();
  try {
    return await client().get(address, {
      timeout: 0,
      signal: stalled.signal,
      onDownloadProgress: restartTimer,
    });
  } catch (error) {
    throw stalled.signal.aborted ? new Error(`timeout of ${timeout}ms exceeded`) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** Gets the result of each request, see `connection`. */
export const requestObserver = { onResult: (_isAnswered: boolean): void => undefined };

/** Tells the `requestObserver` whether the service has answered, and passes the result on. */
async function observed<T>(request: Promise<T>): Promise<T> {
  try {
    const answer = await request;
    requestObserver.onResult(true);
    return answer;
  } catch (error) {
    requestObserver.onResult(isAnswer(error));
    throw error;
  }
}

/**
 * The HTTP client for the web service. Sends the login cookies from the platform's cookie store. Use
 * `failureOf` to tell errors apart.
 */
export const httpClient: HttpClient = {
  get: (address) => observed(getWithStallTimeout(fullAddress(address))),
  post: (address, body, headers = {}) => {
    const isForm = typeof FormData !== 'undefined' && body instanceof FormData;
    const form = isForm ? { 'Content-Type': 'multipart/form-data' } : {};
    return observed(client().post(fullAddress(address), body, { headers: { ...form, ...headers } }));
  },
};

/** For other companies' services. Never sends the user's cookies. */
export const thirdPartyClient: Pick<AxiosInstance, 'get' | 'post'> = {
  get: (address, options) => axios.get(address, { timeout, withCredentials: false, ...options }),
  post: (address, body, options) =>
    axios.post(address, body, { timeout, withCredentials: false, ...options }),
};

export type Failure = 'offline' | 'late' | 'expired' | 'unclear' | number;

/**
 * Returns why a request failed: no connection, a timeout ("late"), an expired login (401), any other status
 * as a number, or "unclear" if the answer couldn't be understood.
 */
export function failureOf(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  if (message === 'Network Error') return 'offline';
  if (message.startsWith('timeout of')) return 'late';
  const status = Number(/status code (\d+)$/.exec(message)?.[1]);
  if (status === 401) return 'expired';
  return status || 'unclear';
}

/**
 * True if the service answered the failed request, with a refusal or another error status. False if it
 * couldn't be reached, or if a network answered with its own page.
 */
export function isAnswer(error: unknown): boolean {
  const failure = failureOf(error);
  return failure === 'expired' || typeof failure === 'number';
}

/** True for a status that says nothing about the request, such as that of a busy service. */
export const isTemporary = (status: number): boolean => [408, 425, 429, 502, 503, 504].includes(status);

/**
 * True if the service refused the request itself, so that a retry would fail, too. False for an expired
 * login.
 */
export const isRefusal = (failure: Failure): boolean =>
  typeof failure === 'number' && failure >= 400 && failure < 500 && !isTemporary(failure);
