import type { HttpClient } from '@/services/httpClient';
import type { Phone } from '../testPhone';

/** The phone that the user is using. The app's code has one journal; here it is that of this phone. */
export const phoneInUse: { phone: Phone; allowsRequests: boolean } = {
  phone: null as unknown as Phone,
  allowsRequests: false,
};

/**
 * Returns the client of the phone in use. Throws, as if it was offline, unless the current step allows
 * requests.
 */
const getClient = (): HttpClient => {
  if (!phoneInUse.allowsRequests) throw new Error('Network Error');
  return phoneInUse.phone.client;
};

/**
 * Replaces `httpClient`, which only a few actions use, such as those of the store. All others work
 * offline.
 */
export const httpClientInUse: HttpClient = {
  get: async (...request) => getClient().get(...request),
  post: async (...request) => getClient().post(...request),
};

const knownHooks = { units: () => ({ isCelsius: true, weight: 'kg' }) };

/** Replaces `services/data`, where the app has its journal. */
export const dataInUse = {
  get journal() {
    return phoneInUse.phone.journal;
  },
  get session() {
    return phoneInUse.phone.session;
  },
  get sync() {
    return phoneInUse.phone.sync;
  },
  appHooks: new Proxy(knownHooks, { get: (hooks, name) => Reflect.get(hooks, name) ?? (() => undefined) }),
};
