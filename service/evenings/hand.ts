import type { HttpClient } from '@/services/httpClient';
import type { Phone } from '../testPhone';

/** The phone in the person's hand: the app's actions change its journal. */
export const hand: { phone: Phone; isAsking: boolean } = {
  phone: null as unknown as Phone,
  isAsking: false,
};

const client = (): HttpClient => {
  if (!hand.isAsking) throw new Error('Network Error');
  return hand.phone.client;
};

/** Takes the place of `httpClient`: only what needs a connection, such as the store, asks by it. */
export const clientInHand: HttpClient = {
  get: async (...request) => client().get(...request),
  post: async (...request) => client().post(...request),
};

const asked = { units: () => ({ isCelsius: true, weight: 'kg' }) };

/** Takes the place of `services/data`, where the app has its one journal. */
export const dataInHand = {
  get journal() {
    return hand.phone.journal;
  },
  get session() {
    return hand.phone.session;
  },
  get sync() {
    return hand.phone.sync;
  },
  appHooks: new Proxy(asked, { get: (known, name) => Reflect.get(known, name) ?? (() => undefined) }),
};
