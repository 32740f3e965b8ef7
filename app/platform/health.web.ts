import { outsideServices } from '@/config/outsideServices';
import type { Health, HealthKind, HealthReadings } from './health.types';

/** As readings travel: with their times as texts. */
type Sent<Reading> = Omit<Reading, 'from' | 'to'> & { from: string; to: string };

/**
 * A browser has no health data. In development our own service plays a phone's, so that what reads them can be tried;
 * a released app has no address to ask, and shows nobody an invented reading.
 */
export const health: Health = {
  get store() {
    return outsideServices.healthData.address ? 'apple' : null;
  },

  async connect(kinds) {
    const { address } = outsideServices.healthData;
    if (!address) return false;
    try {
      const answer = await fetch(`${address}/access/${kinds.join()}`, { credentials: 'omit' });
      return ((await answer.json()) as HealthKind[]).length > 0;
    } catch {
      // A phone answers without a connection.
      return true;
    }
  },

  async read(kind, from, to) {
    const { address } = outsideServices.healthData;
    if (!address) return [];
    const time = new URLSearchParams({ from: from.toISOString(), to: to.toISOString() });
    const answer = await fetch(`${address}/${kind}?${time}`, { credentials: 'omit' });
    if (!answer.ok) throw new Error(`No health data: ${answer.status}`);
    const found = (await answer.json()) as Sent<HealthReadings[typeof kind]>[];
    return found.map((reading) => ({
      ...reading,
      from: new Date(reading.from),
      to: new Date(reading.to),
    })) as never;
  },

  averages: async () => null,
  isMissing: async () => false,
  openSettings: null,
};
