import axios, { type InternalAxiosRequestConfig } from 'axios';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { monitoring, type Trace } from '@/platform/monitoring';

const timeout = 15_000;

/** What the app needs of an HTTP client; tests hand in a service that misbehaves. */
export interface HttpClient {
  get(address: string): Promise<{ data: any; status: number }>;
  post(address: string, body: unknown): Promise<{ data: any; status: number }>;
}

/** The address on the wire: a path joins the service's address with exactly one slash. */
export function fullAddress(address: string): string {
  return /^[a-z][a-z0-9+.-]*:\/\//i.test(address)
    ? address
    : buildConstants.BASE_API_URL + address.replace(/^\/+/, '');
}

/** Addresses that end in what a person searched for. */
const searches = [apiEndpoints.GET_ALL_MEDICINE, 'csearch/'];

/** As much of an address as monitoring may know: neither its query nor what was searched for. */
export const plainAddress = (address: string): string =>
  searches.find((path) => address.includes(path)) ?? address.split('?')[0];

const client = axios.create({
  timeout,
  withCredentials: true,
  headers: { 'Content-Type': 'application/json' },
});

type Timed = InternalAxiosRequestConfig & { metadata?: { httpMetric: Trace } };

client.interceptors.request.use((request: Timed) => {
  const name = `http ${request.method} ${plainAddress(request.url ?? '')}`;
  request.metadata = { httpMetric: monitoring.trace(name) };
  return request;
});

function stopMetric(request: Timed | undefined, status: number): void {
  request?.metadata?.httpMetric.metric('status', status);
  request?.metadata?.httpMetric.stop();
}

/** A hotel's network or a gateway in trouble answers in the service's place, and says that all is well. */
const isPage = (data: unknown): boolean => typeof data === 'string' && data.trimStart().startsWith('<');

client.interceptors.response.use(
  (answer) => {
    stopMetric(answer.config, answer.status);
    if (isPage(answer.data)) throw new Error('A page in place of an answer');
    return answer;
  },
  (error) => {
    stopMetric(error?.config, error?.response?.status ?? 0);
    throw error;
  },
);

/**
 * The one way to the web service. The login cookies that the service sets lie in the platform's cookie store and
 * go with every request. Failures are told apart by their messages, see `failureOf`.
 */
export const httpClient: HttpClient = {
  get: (address) => client.get(fullAddress(address)),
  post: (address, body) => {
    const isForm = typeof FormData !== 'undefined' && body instanceof FormData;
    return client.post(
      fullAddress(address),
      body,
      isForm ? { headers: { 'Content-Type': 'multipart/form-data' } } : {},
    );
  },
};

/** For services outside ours: never carries the person's cookies. */
export const outsideClient = axios.create({ timeout, withCredentials: false });

export type Failure = 'offline' | 'late' | 'expired' | 'refused' | number;

/**
 * What went wrong with a request: no connection, no answer in time, no valid login (401), a refusal that another
 * try will not change (a status), or an answer that could not be handled.
 */
export function failureOf(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  if (message === 'Network Error') return 'offline';
  if (message.startsWith('timeout of')) return 'late';
  const status = Number(/status code (\d+)$/.exec(message)?.[1]);
  if (status === 401) return 'expired';
  return status || 'refused';
}

/** A refusal that says nothing about the request: the service was busy or away. */
export const isPassing = (status: number): boolean => [408, 425, 429, 502, 503, 504].includes(status);
