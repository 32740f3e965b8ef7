import type { Phone } from '../testPhone';

/** The phone in the person's hand: the app's actions change its journal. */
export const hand: { phone: Phone } = { phone: null as unknown as Phone };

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
  above: new Proxy({}, { get: () => () => undefined }),
};
