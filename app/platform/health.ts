import { Platform } from 'react-native';
import type { DayAverage, Health, HealthKind, Span } from './health.types';

/** The interface to HealthKit (iOS) or Health Connect (Android). */
export interface HealthStore {
  /** Asks for access. Resolves to false if the user refuses all kinds, as far as the system tells. */
  connect(kinds: HealthKind[]): Promise<boolean>;
  read(kind: HealthKind, from: Date, to: Date): Promise<Span[]>;
  averages(kind: HealthKind, from: Date, to: Date): Promise<DayAverage[] | null>;
}

/** Loaded on first use: builds without the native health module still start. */
const loadHealthStore = async (): Promise<HealthStore> =>
  Platform.OS === 'ios' ? (await import('./healthKit')).healthKit : (await loadHealthConnect()).healthConnect;

const loadHealthConnect = () => import('./healthConnect');

const byTime = (a: Span, b: Span) => a.from.getTime() - b.from.getTime();

export const health: Health = {
  store: Platform.OS === 'ios' ? 'apple' : 'google',

  /** Asks for access. False if the user refuses all kinds, or if asking fails. */
  async connect(kinds) {
    try {
      return await (await loadHealthStore()).connect(kinds);
    } catch {
      return false;
    }
  },

  /** Leaves out readings that end outside this time, which the systems also return. */
  async read(kind, from, to) {
    const found = await (await loadHealthStore()).read(kind, from, to);
    return found.filter((reading) => reading.to >= from && reading.to <= to).sort(byTime) as never;
  },

  averages: async (kind, from, to) => (await loadHealthStore()).averages(kind, from, to),
  needsInstallation: async () =>
    Platform.OS === 'android' && (await loadHealthConnect()).needsInstallation().catch(() => false),
  openSettings: Platform.OS === 'android' ? async () => (await loadHealthConnect()).openSettings() : null,
};
