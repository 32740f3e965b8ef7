import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { monitoring, type Trace } from '@/platform/monitoring';

/** How long nothing may come of a request, in milliseconds. */
const timeout = 15_000;
/** What a poor connection carries in a millisecond, in bytes. */
const slowest = 8;

/** What the app needs of an HTTP client; tests hand in a service that misbehaves. */
export interface HttpClient {
  get(address: string): Promise<{ data: any; status: number }>;
  post(
    address: string,
    body: unknown,
    headers?: Record<string, string>,
  ): Promise<{ data: any; status: number }>;
}

/** The address on the wire: a path joins the service's address with exactly one slash. */
function fullAddress(address: string): string {
  return /^[a-z][a-z0-9+.-]*:\/\//i.test(address)
    ? address
    : buildConstants.BASE_API_URL + address.replace(/^\/+/, '');
}

/** Addresses that end in what a person searched for. */
const searches = [apiEndpoints.GET_ALL_MEDICINE, 'csearch/', apiEndpoints.GET_SUPPLEMENT_PAGE];

/** As much of an address as monitoring may know: neither its query nor what was searched for. */
export const plainAddress = (address: string): string =>
  searches.find((path) => address.includes(path)) ?? address.split('?')[0];

type Timed = InternalAxiosRequestConfig & { metadata?: { httpMetric: Trace } };

function stopMetric(request: Timed | undefined, status: number): void {
  request?.metadata?.httpMetric.metric('status', status);
  request?.metadata?.httpMetric.stop();
}

/** A hotel's network or a gateway in trouble answers in the service's place, whatever status it gives. */
const isPage = (data: unknown): boolean => typeof data === 'string' && data.trimStart().startsWith('<');

const noAnswer = () => new Error('A page in place of an answer');

/**
 * What is sent has the time that it needs on a poor connection. Its progress tells nothing: half a megabyte counts as sent
 * at once, and is under way for a minute.
 */
function allowTime(this: InternalAxiosRequestConfig, body: unknown): unknown {
  if (typeof body === 'string') this.timeout = timeout + Math.round(body.length / slowest);
  return body;
}

function connect(): AxiosInstance {
  const client = axios.create({
    timeout,
    transformRequest: [axios.defaults.transformRequest ?? [], allowTime].flat(),
    withCredentials: true,
    headers: { 'Content-Type': 'application/json' },
  });
  client.interceptors.request.use((request: Timed) => {
    const name = `http ${request.method} ${plainAddress(request.url ?? '')}`;
    request.metadata = { httpMetric: monitoring.trace(name) };
    return request;
  });
  client.interceptors.response.use(
    (answer) => {
      stopMetric(answer.config, answer.status);
      if (isPage(answer.data)) throw noAnswer();
      return answer;
    },
    (error) => {
      stopMetric(error?.config, error?.response?.status ?? 0);
      if (isPage(error?.response?.data)) throw noAnswer();
      throw error;
    },
  );
  return client;
}

let connected: AxiosInstance | undefined;
/** Made for the first request: the first screen comes without one. */
const client = () => (connected ??= connect());

/** Only silence ends the wait for an answer, however long it takes in all. */
async function getWhileItComes(address: string): Promise<{ data: any; status: number }> {
  const silence = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const waitOn = () => {
    clearTimeout(timer);
    timer = setTimeout(() => silence.abort(), timeout);
  };
  waitOn();
  try {
    return await client().get(address, { timeout: 0, signal: silence.signal, onDownloadProgress: waitOn });
  } catch (error) {
    throw silence.signal.aborted ? new Error(`timeout of ${timeout}ms exceeded`) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** Who wants to know whether a request got through to the service. */
export const hearing = { tell: (_isAnswered: boolean): void => undefined };

async function heard<T>(request: Promise<T>): Promise<T> {
  try {
    const answer = await request;
    hearing.tell(true);
    return answer;
  } catch (error) {
    hearing.tell(isAnswer(error));
    throw error;
  }
}

/**
 * The one way to the web service. The login cookies that the service sets lie in the platform's cookie store and
 * go with every request. Failures are told apart by their messages, see `failureOf`.
 */
export const httpClient: HttpClient = {
  get: (address) => heard(getWhileItComes(fullAddress(address))),
  post: (address, body, headers = {}) => {
    const isForm = typeof FormData !== 'undefined' && body instanceof FormData;
    const form = isForm ? { 'Content-Type': 'multipart/form-data' } : {};
    return heard(client().post(fullAddress(address), body, { headers: { ...form, ...headers } }));
  },
};

/** For services outside ours: never carries the person's cookies. */
export const outsideClient: Pick<AxiosInstance, 'get' | 'post'> = {
  get: (address, options) => axios.get(address, { timeout, withCredentials: false, ...options }),
  post: (address, body, options) =>
    axios.post(address, body, { timeout, withCredentials: false, ...options }),
};

export type Failure = 'offline' | 'late' | 'expired' | 'unclear' | number;

/**
 * What went wrong with a request: no connection, no answer in time, no valid login (401), another status, or an answer
 * that could not be understood.
 */
export function failureOf(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  if (message === 'Network Error') return 'offline';
  if (message.startsWith('timeout of')) return 'late';
  const status = Number(/status code (\d+)$/.exec(message)?.[1]);
  if (status === 401) return 'expired';
  return status || 'unclear';
}

/** The service itself said no. Else nobody was found, or a network's own page. */
export function isAnswer(error: unknown): boolean {
  const failure = failureOf(error);
  return failure === 'expired' || typeof failure === 'number';
}

/** A refusal that says nothing about the request: the service was busy or away. */
export const isPassing = (status: number): boolean => [408, 425, 429, 502, 503, 504].includes(status);

/** A plain no to the request itself. Everything else may be better another time. */
export const isRefusal = (failure: Failure): boolean =>
  typeof failure === 'number' && failure >= 400 && failure < 500 && !isPassing(failure);
