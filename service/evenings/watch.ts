// What the person wears and carries on these evenings: a plain list of what it has told, and the import that brings it.
import { addDays, dayOf, dayText, parseTime, timeText } from '@/domain/basics/dates';
import { healthKinds } from '@/domain/catalogues/healthKinds';
import { stepAccessOf } from '@/domain/logKinds/stepAccess';
import type { ImportedKinds } from '@/domain/records/importedKinds';
import { readSettings } from '@/domain/records/settings';
import type { CarePlanSummary, LogEntry, MeasurementValue } from '@/domain/records/records';
import { HealthImport } from '@/services/healthImport';
import { averagesOf } from '@/services/healthReadings';
import { initialTimeZone } from '../testTimeZone';
import type { Phone } from '../testPhone';

const kinds = ['steps', 'weight', 'sleep', 'heartRate', 'water', 'workouts', 'cycling'] as const;
type Kind = (typeof kinds)[number];
/** What comes in; a correction puts something right that was told before. */
const news = ['steps', 'weight', 'sleep', 'heartRate', 'nap', 'run', 'water', 'correction', 'ride', 'way'] as const; // prettier-ignore

const newsOf = (pick: number) => news[Math.floor(pick / 4) % news.length];
const dayAt = (pick: number, today = dayText()): string => addDays(today, -(pick % 4));

/** Where the person flies, and comes back from. */
const abroad = ['Asia/Tokyo', 'America/New_York'];
/** How far the clocks are ahead of UTC there in May, in minutes. */
const ahead: Record<string, number> = {
  [initialTimeZone]: -new Date(2024, 4, 20).getTimezoneOffset(),
  'Asia/Tokyo': 540,
  'America/New_York': -240,
};

/** When people nap who are ill. */
const napTimes = ['10:30', '15:00'];
const runLength = 5000;
const rideLength = 3000;

/** All that it measures goes into the first plan of the evening. */
const itsPlan = 'plan 1';
/** The first day of which anything is wanted. */
const firstDay = '2024-05-15';

const sources = ['apple', 'fitbit'] as const;
const agreed = (): ImportedKinds =>
  Object.fromEntries(
    sources.flatMap((source) => kinds.map((kind) => [`${source} ${kind}`, { firstDay }] as const)),
  );
/** A sign-in that lets the app read everything. */
const fitbit_token = {
  access_token: 'a',
  refresh_token: 'b',
  user_id: 'c',
  scope: 'ACTIVITY WEIGHT SLEEP HEARTRATE NUTRITION',
};

/** What a phone knows of the person's yes, and how far it has read. */
export interface Agreed {
  here: ImportedKinds;
}
export const newlyAgreed = (): Agreed => ({ here: agreed() });

/** A reading as a person sees it: "steps 2024-05-20 count". */
export interface ShownReading {
  thing: string;
  about: string;
  kind: 'activity' | 'measurement' | 'sleep' | 'fluid';
  value: string;
  log: LogEntry;
}

const aboutOf = {
  steps: 'count',
  weight: 'value',
  night: 'minutes',
  nap: 'minutes',
  pulse: 'value',
  run: 'metres',
  water: 'millilitres',
  ride: 'metres',
  way: 'metres',
};
const shownAs = (word: keyof typeof aboutOf, moment: string) => ({
  thing: `${word} ${moment}`,
  about: `${word} ${moment} ${aboutOf[word]}`,
});

export const napsOf = (day: string): string[] =>
  napTimes.map((time) => shownAs('nap', `${day}T${time}`).about);

/** What came from a watch into this log. */
export function readingsIn(log: LogEntry): ShownReading[] {
  const day = dayOf(log.date_time);
  const steps = log.exercise_data.filter(({ exercise }) => exercise === 'Walking');
  const measured: MeasurementValue[] = stepAccessOf('measurement').read(log);
  const of = (wanted: string) => measured.filter(({ name }) => name === wanted);
  const night = log.sleep_data;
  const runs = log.exercise_data.filter(({ exercise }) => exercise === 'Running');
  // What the bicycle went besides, the day's total says.
  const ridden = log.exercise_data.filter(({ exercise }) => exercise === 'Bicycling');
  const water = log.fluids_data.filter(({ name }) => name === 'backend_water');
  const isNap = napTimes.includes(night?.start_time.slice(11, 16));
  const slept = isNap ? shownAs('nap', `${day}T${night.start_time.slice(11, 16)}`) : shownAs('night', day);
  return [
    ...runs.map(({ quantity }) => ({
      ...shownAs('run', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...ridden.map(({ quantity, source_total }) => ({
      ...shownAs(source_total === undefined ? 'ride' : 'way', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...water.map(({ dose_quant }) => ({
      ...shownAs('water', day),
      kind: 'fluid' as const,
      value: String(Number(dose_quant)),
      log,
    })),
    ...steps.map(({ quantity }) => ({
      ...shownAs('steps', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...of('backend_weight').map(({ value, start_time }) => ({
      ...shownAs('weight', start_time.slice(0, 16).replace(' ', 'T')),
      kind: 'measurement' as const,
      value: String(Number(value)),
      log,
    })),
    ...of('Heart Rate').map(({ value }) => ({
      ...shownAs('pulse', day),
      kind: 'measurement' as const,
      value: String(Number(value)),
      log,
    })),
    ...(night?.value > 0 ? [{ ...slept, kind: 'sleep' as const, value: String(night.value), log }] : []),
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
  /** For how many minutes, by their beginning. */
  private readonly naps = new Map<string, number>();
  /** How many devices have told of the day's run by now. */
  private readonly runs = new Map<string, number>();
  private readonly water = new Map<string, number>();
  private readonly rides = new Set<string>();
  /** How far the bicycle went besides. */
  private readonly ways = new Map<string, number>();
  /** Days whose water was put right, while some phone may still have told of more. */
  private readonly lowered = new Set<string>();
  /** What of a day's total was late in the evening, by its words: elsewhere, that may be another day. */
  private readonly late = new Map<string, number>();
  private isForgotten = false;
  /** Since when the person is where. No flight is so fast that a clock there shows less than at home. */
  private readonly places = [{ since: '', place: initialTimeZone }];
  private readonly moments = new Map<string, { at: Date; zone: number }>();
  /** The day of the last flight. Phones leave totals of earlier days as they were read. */
  private flown = '';
  /** What a person has corrected or deleted, or nobody can say: the paper knows what holds there. */
  private readonly said = new Set<string>();
  private readonly overruled = new Set<string>();
  /** Where the app reads each kind: Fitbit has all that the phone has. */
  private readonly atFitbit = new Set<Kind>();

  get isWorn(): boolean {
    const { steps, weights, nights, pulses, naps, runs, water, rides, ways } = this;
    return [steps, weights, nights, pulses, naps, runs, water, rides, ways].some(({ size }) => size > 0);
  }

  /** Nobody can say on which day somebody slept on a plane. */
  isOfFlight(pick: number): boolean {
    const landings = this.places.slice(1).map(({ since }) => dayOf(since));
    const isThen = landings.some((day) => [day, addDays(day, 1)].includes(dayAt(pick)));
    return isThen && ['sleep', 'nap'].includes(newsOf(pick));
  }

  /** Whether another device is about to tell of a run that is known. */
  isSecondRun = (pick: number): boolean => newsOf(pick) === 'run' && this.runs.get(dayAt(pick)) === 1;

  /** It measures something, or hands in what it had measured days ago. Gives what that is about. */
  measure(pick: number, number: number, today: string): { words: string; about: string } {
    const day = dayAt(pick, today);
    if (day < this.flown) for (const word of ['steps', 'water', 'way', 'pulse']) this.say(`${word} ${day}`);
    const kind = newsOf(pick);
    const tell = (words: string, word: keyof typeof aboutOf, moment = day) => ({
      words,
      about: shownAs(word, moment).about,
    });
    const addTo = (word: 'steps' | 'water' | 'way', sums: Map<string, number>, amount: number) => {
      add(sums, day, amount);
      // Nothing is told ahead, and what comes after a flight for the days before it is of their morning.
      if (day < today && day > this.flown) add(this.late, `${word} ${day}`, amount);
    };
    if (kind === 'steps') {
      addTo('steps', this.steps, 100 + number);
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
    if (kind === 'nap') {
      const start = `${day}T${napTimes[number % 2]}`;
      add(this.naps, start, 20, 60);
      // Whoever naps soon after waking hasn't slept twice.
      return tell(`20 minutes more of a nap at ${start}`, 'night');
    }
    if (kind === 'run') {
      add(this.runs, day, 1, 2);
      return tell(`a run on ${day}`, 'run');
    }
    if (kind === 'ride') {
      this.rides.add(day);
      return tell(`a ride on ${day}`, 'ride');
    }
    if (kind === 'way') {
      addTo('way', this.ways, 500);
      return tell(`another 500 m by bicycle on ${day}`, 'way');
    }
    if (kind === 'water') {
      addTo('water', this.water, 250);
      return tell(`another 250 ml of water on ${day}`, 'water');
    }
    if (kind === 'correction') return this.putRight(pick, number, day, tell);
    this.pulses.set(day, [...(this.pulses.get(day) ?? []), 50 + (number % 60)]);
    return tell(`another heart rate on ${day}`, 'pulse');
  }

  /** The weight that is put right where it was typed; else it is the day's water. */
  private wrongWeight = (pick: number, number: number): string | undefined =>
    number % 2 ? [...this.weights.keys()][pick % Math.max(1, this.weights.size)] : undefined;

  /** Whether something is about to be put right that the person has put right or deleted in the app as well. */
  isPutRightTwice(pick: number, number: number): boolean {
    const minute = this.wrongWeight(pick, number);
    const thing = minute ? `weight ${minute}` : `water ${dayAt(pick)}`;
    return newsOf(pick) === 'correction' && this.overruled.has(thing);
  }

  /** Somebody has typed too much, and corrects it where it was typed. */
  private putRight(
    pick: number,
    number: number,
    day: string,
    tell: (words: string, word: keyof typeof aboutOf, moment?: string) => { words: string; about: string },
  ): { words: string; about: string } {
    const minute = this.wrongWeight(pick, number);
    if (minute) {
      const value = 80 + (number % 20);
      this.weights.set(minute, value);
      return tell(`a weight of ${value} in place of another one at ${minute}`, 'weight', minute);
    }
    if (this.water.has(day)) {
      this.water.set(day, 100);
      this.late.delete(`water ${day}`);
      this.lowered.add(day);
      if (this.isForgotten) this.say(`water ${day}`);
    }
    return tell(`100 ml of water at the most on ${day}`, 'water');
  }

  /** A phone no longer knows how much water it has told of. What it had counted may be what another phone has. */
  forgetTotals(): void {
    this.isForgotten = true;
    for (const day of this.lowered) this.say(`water ${day}`);
  }

  /** All phones have read everything. */
  settle(): void {
    this.isForgotten = false;
    this.lowered.clear();
  }

  get hasFlown(): boolean {
    return this.places.length > 1;
  }

  /** Where the next flight goes. An evening has one other place: hours of three would belong to several days. */
  nextPlace(pick: number): string {
    const [, first] = this.places;
    return this.places.at(-1)!.place === initialTimeZone
      ? (first?.place ?? abroad[pick % abroad.length])
      : initialTimeZone;
  }

  land(place: string, flown: string): void {
    this.places.push({ since: timeText(), place });
    this.flown = flown;
  }

  /** Which moment it was when the clock showed this time, and how far ahead that clock was. What was told once stays so. */
  private momentOf(time: string): { at: Date; zone: number } {
    const known = this.moments.get(time);
    if (known) return known;
    const zone = ahead[this.places.findLast(({ since }) => dayOf(since) <= dayOf(time))!.place];
    const moment = { at: new Date(Date.parse(`${time.replace(' ', 'T')}Z`) - zone * 60_000), zone };
    this.moments.set(time, moment);
    return moment;
  }

  /** Another source takes a kind over. */
  handOver(pick: number): string {
    const takenOver = kinds.filter((one) => {
      const { switches, perLog } = healthKinds[one];
      // Who hasn't read a total before a flight cuts its days by the clocks of here.
      return switches.fitbit && !(this.hasFlown && perLog !== 'reading');
    });
    const kind = takenOver[pick % takenOver.length];
    if (kind === 'water') this.forgetTotals();
    if (!this.atFitbit.delete(kind)) this.atFitbit.add(kind);
    return `reads ${kind} ${this.atFitbit.has(kind) ? 'at Fitbit' : 'on the phone'} from now on`;
  }

  overrule(thing: string): void {
    this.overruled.add(thing);
    this.say(thing);
  }

  private say(thing: string): void {
    this.said.add(thing);
    // What is left of a day's sleep, nobody can say then.
    if (thing.startsWith('nap ')) this.said.add(`night ${thing.slice(4, 14)}`);
  }

  /** All sleep of the day: a nap soon after the night belongs to it. */
  private sleptOn(day: string): number {
    const naps = napTimes.map((time) => this.naps.get(`${day}T${time}`) ?? 0);
    return naps.reduce((sum, minutes) => sum + minutes, 60 * (this.nights.get(day) ?? 0));
  }

  /** The plain list, in the words of the screen. */
  private list(): Map<string, string> {
    const mean = (values: number[]) => Math.round(values.reduce((sum, one) => sum + one, 0) / values.length);
    return new Map([
      ...[...this.steps].map(([day, count]) => [shownAs('steps', day).about, String(count)] as const),
      ...[...this.weights].map(([minute, kg]) => [shownAs('weight', minute).about, String(kg)] as const),
      ...[...this.runs.keys()].map((day) => [shownAs('run', day).about, String(runLength)] as const),
      ...[...this.rides].map((day) => [shownAs('ride', day).about, String(rideLength)] as const),
      // A ride that somebody has deleted must not come back as a way.
      ...[...new Set([...this.rides, ...this.ways.keys()])].map(
        (day) => [shownAs('way', day).about, String(this.ways.get(day) ?? 0)] as const,
      ),
      ...[...this.water].map(([day, count]) => [shownAs('water', day).about, String(count)] as const),
      ...[...this.pulses].map(([day, all]) => [shownAs('pulse', day).about, String(mean(all))] as const),
    ]);
  }

  /** What is wrong with a phone that has read everything, in words. */
  compare(shown: ReadonlyMap<string, string>): string[] {
    if (!shown.has(`${itsPlan} name`)) return [];
    const days = new Set([
      ...this.nights.keys(),
      ...[...this.naps.keys()].map((start) => start.slice(0, 10)),
    ]);
    const sleep = [...days].map((day) => [shownAs('night', day).about, String(this.sleptOn(day))] as const);
    const sleptAsShown = (day: string): string => {
      const abouts = [shownAs('night', day).about, ...napsOf(day)];
      return String(abouts.reduce((sum, about) => sum + Number(shown.get(about) ?? 0), 0));
    };
    const told = (about: string) =>
      about.startsWith('night ')
        ? sleptAsShown(about.split(' ')[1])
        : (shown.get(about) ?? (about.startsWith('way ') ? '0' : undefined));
    return [...this.list(), ...sleep]
      .filter(([about, value]) => told(about) !== value)
      .filter(([about]) => !this.said.has(about.split(' ').slice(0, 2).join(' ')))
      .map(([about, value]) => `${about}: shows ${told(about) ?? 'nothing'}, the watch told ${value}`);
  }

  /** Fitbit tells the time on the clock, phones the moment; of what they add up by the day, they don't say where it was. */
  private readings(kind: Kind): { from: Date; to: Date; [field: string]: unknown }[] {
    const isByClock = this.atFitbit.has(kind);
    const spanFrom = (start: string, minutes: number, fields: object) => {
      const { at, zone } = isByClock ? { at: parseTime(start) } : this.momentOf(start);
      return { from: at, to: new Date(at.getTime() + minutes * 60_000), zone, ...fields };
    };
    const without = { zone: undefined };
    const ofDay = (word: string, day: string, value: number) => {
      const late = this.late.get(`${word} ${day}`) ?? 0;
      const landed = this.places.find(({ since }) => dayOf(since) === day)?.since;
      return [
        spanFrom(landed ?? `${day} 00:30:00`, 0, { ...without, value: value - late }),
        spanFrom(`${day} 23:30:00`, 0, { ...without, value: late }),
      ].filter((one) => (one as unknown as { value: number }).value > 0);
    };
    if (kind === 'steps') return [...this.steps].flatMap(([day, value]) => ofDay('steps', day, value));
    if (kind === 'weight')
      return [...this.weights].map(([minute, value]) =>
        spanFrom(`${minute.replace('T', ' ')}:00`, 0, { value }),
      );
    if (kind === 'heartRate')
      return [...this.pulses].flatMap(([day, all]) =>
        all.map((value) => spanFrom(`${day} 12:00:00`, 0, { ...without, value })),
      );
    if (kind === 'water') return [...this.water].flatMap(([day, value]) => ofDay('water', day, value));
    const run = { name: 'Running', distance: runLength, calories: 0 };
    const ride = { name: 'Bicycling', distance: rideLength, calories: 0 };
    if (kind === 'workouts')
      return [
        ...[...this.runs].flatMap(([day, devices]) =>
          [1, 0].slice(0, devices).map((minute) => spanFrom(`${day} 18:0${minute}:00`, 40, run)),
        ),
        ...[...this.rides].map((day) => spanFrom(`${day} 16:00:00`, 20, ride)),
      ];
    if (kind === 'cycling') {
      const ridden = (day: string) => (this.ways.get(day) ?? 0) + (this.rides.has(day) ? rideLength : 0);
      const days = [...new Set([...this.rides, ...this.ways.keys()])];
      return days.flatMap((day) => ofDay('way', day, ridden(day)));
    }
    // The watch has noticed the sleep, and the phone that nobody touched it.
    const both = (start: string, minutes: number) => [
      spanFrom(start, minutes, { stage: 'core' }),
      spanFrom(start, Math.ceil(minutes / 2), { stage: 'asleep' }),
    ];
    return [
      ...[...this.nights].flatMap(([day, hours]) => both(`${addDays(day, -1)} 23:00:00`, hours * 60)),
      ...[...this.naps].flatMap(([start, minutes]) => both(`${start.replace('T', ' ')}:00`, minutes)),
    ];
  }

  /** The import as the app on this phone makes it. It ends with the app. */
  importOn(phone: Phone, plans: readonly CarePlanSummary[], agreed: Agreed): Promise<boolean> {
    const { journal } = phone;
    const switches = kinds.flatMap(
      (kind) => healthKinds[kind].switches[this.atFitbit.has(kind) ? 'fitbit' : 'apple'] ?? [],
    );
    const on = [...switches, 'isAppleHealthActive', 'isFitbitActive'].map((key) => [key, 1] as const);
    const found = (kind: Kind, from: Date, to: Date) =>
      this.readings(kind)
        .filter((one) => one.to >= from && one.to <= to)
        .sort((one, other) => one.from.getTime() - other.from.getTime());
    return new HealthImport({
      state: () => ({
        health: {
          ...readSettings(Object.fromEntries(on)),
          fitbit_token,
          isConnected: true,
          healthHere: agreed.here,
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
