import { Platform } from 'react-native';
import type { DayAverage, Health, HealthKind, Span } from './health.types';

/** One of the systems that keep a phone's health data. */
export interface HealthStore {
  connect(kinds: HealthKind[]): Promise<boolean>;
  read(kind: HealthKind, from: Date, to: Date): Promise<Span[]>;
  averages(kind: HealthKind, from: Date, to: Date): Promise<DayAverage[] | null>;
}

/** Only who reads health data needs the part that does: an app without it starts all the same. */
const healthStore = async (): Promise<HealthStore> =>
  Platform.OS === 'ios'
    ? (await import('./healthOfIphone')).healthOfIphone
    : (await onAndroid()).healthOfAndroid;

/** The parts of Android that can only be asked there. */
const onAndroid = () => import('./healthOfAndroid');

const byTime = (one: Span, other: Span) => one.from.getTime() - other.from.getTime();

export const health: Health = {
  store: Platform.OS === 'ios' ? 'apple' : 'google',

  async connect(kinds) {
    try {
      return await (await healthStore()).connect(kinds);
    } catch {
      return false;
    }
  },

  async read(kind, from, to) {
    const found = await (await healthStore()).read(kind, from, to);
    return found.filter((reading) => reading.to >= from && reading.to <= to).sort(byTime) as never;
  },

  averages: async (kind, from, to) => (await healthStore()).averages(kind, from, to),
  isMissing: async () => Platform.OS === 'android' && (await onAndroid()).isMissing().catch(() => false),
  openSettings: Platform.OS === 'android' ? async () => (await onAndroid()).openSettings() : null,
};
