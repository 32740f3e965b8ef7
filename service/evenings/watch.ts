// The watch that the person wears on these evenings: a plain list of what it has told, and the import that brings it.
import { addDays, dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { healthKinds } from '@/domain/catalogues/healthKinds';
import { inLogOf } from '@/domain/logKinds/inLog';
import type { HealthHere } from '@/domain/records/healthHere';
import { settingsFrom } from '@/domain/records/settings';
import type { CarePlanSummary, LogEntry, MeasurementValue } from '@/domain/records/records';
import { HealthImport } from '@/services/healthImport';
import { averagesOf } from '@/services/healthReadings';
import type { Phone } from '../testPhone';

const kinds = ['steps', 'weight', 'sleep', 'heartRate'] as const;
type Kind = (typeof kinds)[number];

/** All that it measures goes into the first plan of the evening. */
const itsPlan = 'plan 1';
/** The first day of which anything is wanted. */
const firstDay = '2024-05-15';

const sources = ['apple', 'fitbit'] as const;
const agreed = (): HealthHere =>
  Object.fromEntries(
    sources.flatMap((source) => kinds.map((kind) => [`${source} ${kind}`, { firstDay }] as const)),
  );
/** A sign-in that lets the app read everything. */
const fitbit_token = {
  ...{ access_token: 'a', refresh_token: 'b', user_id: 'c' },
  scope: 'ACTIVITY WEIGHT SLEEP HEARTRATE',
};

/** What a phone knows of the person's yes, and how far it has read. */
export interface Agreed {
  here: HealthHere;
}
export const newlyAgreed = (): Agreed => ({ here: agreed() });

/** A reading as a person sees it: "steps 2024-05-20 count". */
export interface ShownReading {
  thing: string;
  about: string;
  kind: 'activity' | 'measurement' | 'sleep';
  value: string;
  log: LogEntry;
}

const aboutOf = { steps: 'count', weight: 'value', night: 'minutes', pulse: 'value' };
const shownAs = (word: keyof typeof aboutOf, moment: string) => ({
  thing: `${word} ${moment}`,
  about: `${word} ${moment} ${aboutOf[word]}`,
});

/** What came from a watch into this log. */
export function readingsIn(log: LogEntry): ShownReading[] {
  const day = dayOf(log.date_time);
  const steps = log.exercise_data.filter(({ exercise }) => exercise === 'Walking');
  const measured: MeasurementValue[] = inLogOf('measurement').read(log);
  const of = (wanted: string) => measured.filter(({ name }) => name === wanted);
  const night = log.sleep_data;
  return [
    ...steps.map(({ quantity }) => ({
      ...{ ...shownAs('steps', day), kind: 'activity' as const, value: String(Number(quantity)), log },
    })),
    ...of('backend_weight').map(({ value, start_time }) => ({
      ...shownAs('weight', start_time.slice(0, 16).replace(' ', 'T')),
      ...{ kind: 'measurement' as const, value: String(Number(value)), log },
    })),
    ...of('Heart Rate').map(({ value }) => ({
      ...{ ...shownAs('pulse', day), kind: 'measurement' as const, value: String(Number(value)), log },
    })),
    ...(night?.value > 0
      ? [{ ...shownAs('night', day), kind: 'sleep' as const, value: String(night.value), log }]
      : []),
  ];
}

const add = (sums: Map<string, number>, key: string, amount: number, most = Infinity) =>
  sums.set(key, Math.min(most, (sums.get(key) ?? 0) + amount));

export class Watch {
  private readonly steps = new Map<string, number>();
  /** By the minute. */
  private readonly weights = new Map<string, number>();
  /** For how many hours the person had slept, from eleven on. */
  private readonly nights = new Map<string, number>();
  private readonly pulses = new Map<string, number[]>();
  /** What a person has corrected or deleted: the paper knows what holds there. */
  private readonly said = new Set<string>();
  /** Where the app reads each kind: Fitbit has all that the phone has. */
  private readonly atFitbit = new Set<Kind>();

  get isWorn(): boolean {
    return [this.steps, this.weights, this.nights, this.pulses].some(({ size }) => size > 0);
  }

  /** It measures something, or hands in what it had measured days ago. Gives what that is about. */
  measure(pick: number, number: number): { words: string; about: string } {
    const day = addDays(dayText(), -(pick % 4));
    const kind = kinds[Math.floor(pick / 4) % kinds.length];
    const tell = (words: string, word: keyof typeof aboutOf, moment = day) => ({
      words,
      about: shownAs(word, moment).about,
    });
    if (kind === 'steps') {
      add(this.steps, day, 100 + number);
      return tell(`${100 + number} more steps on ${day}`, 'steps');
    }
    if (kind === 'weight') {
      const minute = `${day}T06:${String(number % 60).padStart(2, '0')}`;
      this.weights.set(minute, 60 + (pick % 3));
      return tell(`a weight of ${60 + (pick % 3)} at ${minute}`, 'weight', minute);
    }
    if (kind === 'sleep') {
      add(this.nights, day, 1, 10);
      return tell(`an hour more of sleep before ${day}`, 'night');
    }
    this.pulses.set(day, [...(this.pulses.get(day) ?? []), 50 + (number % 60)]);
    return tell(`another heart rate on ${day}`, 'pulse');
  }

  /** Another source takes a kind over. */
  handOver(pick: number): string {
    const kind = kinds[pick % kinds.length];
    if (!this.atFitbit.delete(kind)) this.atFitbit.add(kind);
    return `reads ${kind} ${this.atFitbit.has(kind) ? 'at Fitbit' : 'on the phone'} from now on`;
  }

  say(thing: string): void {
    this.said.add(thing);
  }

  /** The plain list, in the words of the screen. */
  private list(): Map<string, string> {
    const mean = (values: number[]) => Math.round(values.reduce((sum, one) => sum + one, 0) / values.length);
    return new Map([
      ...[...this.steps].map(([day, count]) => [shownAs('steps', day).about, String(count)] as const),
      ...[...this.weights].map(([minute, kg]) => [shownAs('weight', minute).about, String(kg)] as const),
      ...[...this.nights].map(([day, hours]) => [shownAs('night', day).about, String(hours * 60)] as const),
      ...[...this.pulses].map(([day, all]) => [shownAs('pulse', day).about, String(mean(all))] as const),
    ]);
  }

  /** What is wrong with a phone that has read everything, in words. */
  compare(shown: ReadonlyMap<string, string>): string[] {
    if (!shown.has(`${itsPlan} name`)) return [];
    return [...this.list()]
      .filter(([about, value]) => shown.get(about) !== value)
      .filter(([about]) => !this.said.has(about.split(' ').slice(0, 2).join(' ')))
      .map(([about, value]) => `${about}: shows ${shown.get(about) ?? 'nothing'}, the watch told ${value}`);
  }

  private readings(kind: Kind): { from: Date; to: Date; value?: number; stage?: 'core' }[] {
    const at = (time: string, value: number) => ({ from: timeOf(time), to: timeOf(time), value });
    if (kind === 'steps') return [...this.steps].map(([day, value]) => at(`${day} 00:00:00`, value));
    if (kind === 'weight')
      return [...this.weights].map(([minute, value]) => at(`${minute.replace('T', ' ')}:00`, value));
    if (kind === 'heartRate')
      return [...this.pulses].flatMap(([day, all]) => all.map((value) => at(`${day} 05:00:00`, value)));
    return [...this.nights].map(([day, hours]) => {
      const from = timeOf(`${addDays(day, -1)} 23:00:00`);
      return { from, to: new Date(from.getTime() + hours * 3_600_000), stage: 'core' as const };
    });
  }

  /** The import as the app on this phone makes it. It ends with the app. */
  importOn(phone: Phone, plans: readonly CarePlanSummary[], agreed: Agreed): Promise<boolean> {
    const { journal } = phone;
    const switches = kinds.flatMap(
      (kind) => healthKinds[kind].switches[this.atFitbit.has(kind) ? 'fitbit' : 'apple']!,
    );
    const on = [...switches, 'isAppleHealthActive', 'isFitbitActive'].map((key) => [key, 1] as const);
    const found = (kind: Kind, from: Date, to: Date) =>
      this.readings(kind).filter((one) => one.to >= from && one.to <= to);
    return new HealthImport({
      state: () => ({
        health: {
          ...settingsFrom(Object.fromEntries(on)),
          ...{ fitbit_token, isConnected: true, healthHere: agreed.here },
        },
        planId: plans.find(({ desc }) => desc === itsPlan)?.id,
        userId: journal === phone.journal ? 7 : '',
        weightUnit: 'kg',
        isCelsius: true,
      }),
      records: journal,
      read: async (_, kind, from, to) => found(kind as Kind, from, to) as never,
      averages: async (source, kind, from, to) => {
        const days = averagesOf(found(kind as Kind, from, to) as never);
        const sinceThen = (day: Date) => Math.round((Date.now() - day.getTime()) / 1000);
        return source === 'fitbit' ? days.map((day) => ({ ...day, known: sinceThen(day.from) })) : days;
      },
      change: (recipe) => journal.change('local', recipe),
      note: async (source, kind, here) => {
        if (journal === phone.journal) agreed.here = { ...agreed.here, [`${source} ${kind}`]: here };
      },
    }).start();
  }
}
