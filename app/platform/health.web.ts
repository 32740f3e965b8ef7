import { outsideServices } from '@/config/outsideServices';
import type { Health, HealthKind, HealthReadings } from './health.types';

/** A reading in JSON, with its times as texts. */
type Sent<Reading> = Omit<Reading, 'from' | 'to'> & { from: string; to: string };

/**
 * Browsers have no health data. In development, our own service returns sample readings. Releases have no
 * address for it and show none.
 */
export const health: Health = {
  get store() {
    return outsideServices.healthData.address ? 'apple' : null;
  },

  /** True if the simulated phone allows access to any of these kinds, or if the browser is offline. */
  async connect(kinds) {
    const { address } = outsideServices.healthData;
    if (!address) return false;
    try {
      const answer = await fetch(`${address}/access/${kinds.join()}`, { credentials: 'omit' });
      return ((await answer.json()) as HealthKind[]).length > 0;
    } catch {
      // Offline: a real phone would grant access all the same.
      return true;
    }
  },

  /** Returns sample readings in development, and none in releases. */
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
  needsInstallation: async () => false,
  openSettings: null,
};
