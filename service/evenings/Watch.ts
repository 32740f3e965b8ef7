// A simulated watch and phone sensors: what they have measured, the readings that the import gets from them,
// and the values that the screens should show.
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
/** What can be measured. A correction changes an earlier value at its source. */
const measurementTypes = ['steps', 'weight', 'sleep', 'heartRate', 'nap', 'run', 'water', 'correction', 'ride', 'way'] as const; // prettier-ignore

/** Selects what is measured by a random number. */
const pickMeasurementType = (pick: number) =>
  measurementTypes[Math.floor(pick / 4) % measurementTypes.length];
/** Selects today or one of the three days before by a random number. */
const pickRecentDay = (pick: number, today = dayText()): string => addDays(today, -(pick % 4));

/** Time zones of the flights' destinations. */
const abroad = ['Asia/Tokyo', 'America/New_York'];
/** Minutes ahead of UTC in May. */
const utcOffsets: Record<string, number> = {
  [initialTimeZone]: -new Date(2024, 4, 20).getTimezoneOffset(),
  'Asia/Tokyo': 540,
  'America/New_York': -240,
};

/** Times at which naps begin. */
const napTimes = ['10:30', '15:00'];
const runLength = 5000;
const rideLength = 3000;

/** Readings are imported into the first plan of the evening. */
const importPlan = 'plan 1';
/** The first day to import. */
const firstDay = '2024-05-15';

const sources = ['apple', 'fitbit'] as const;
/** Creates the import state of a phone that imports all kinds from both sources. */
const createImportedKinds = (): ImportedKinds =>
  Object.fromEntries(
    sources.flatMap((source) => kinds.map((kind) => [`${source} ${kind}`, { firstDay }] as const)),
  );
/** An access token for all kinds of data. */
const fitbit_token = {
  access_token: 'a',
  refresh_token: 'b',
  user_id: 'c',
  scope: 'ACTIVITY WEIGHT SLEEP HEARTRATE NUTRITION',
};

/** Which kinds of data a phone imports, and how far it has read each. */
export interface ImportState {
  importedKinds: ImportedKinds;
}
export const newImportState = (): ImportState => ({ importedKinds: createImportedKinds() });

/** A reading on the screen, such as "steps 2024-05-20 count". */
export interface ShownReading {
  subject: string;
  label: string;
  kind: 'activity' | 'measurement' | 'sleep' | 'fluid';
  value: string;
  log: LogEntry;
}

const unitNames = {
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
/** Creates the subject and the label of a reading: "steps 2024-05-20", and "steps 2024-05-20 count". */
const createLabels = (word: keyof typeof unitNames, moment: string) => ({
  subject: `${word} ${moment}`,
  label: `${word} ${moment} ${unitNames[word]}`,
});

/** Returns the labels of all naps that a day can have. */
export const napLabels = (day: string): string[] =>
  napTimes.map((time) => createLabels('nap', `${day}T${time}`).label);

/** Finds the imported readings of a log. */
export function readingsIn(log: LogEntry): ShownReading[] {
  const day = dayOf(log.date_time);
  const steps = log.exercise_data.filter(({ exercise }) => exercise === 'Walking');
  const measured: MeasurementValue[] = stepAccessOf('measurement').read(log);
  const measuredAs = (wantedName: string) => measured.filter(({ name }) => name === wantedName);
  const night = log.sleep_data;
  const runs = log.exercise_data.filter(({ exercise }) => exercise === 'Running');
  // Entries with `source_total` are the day's distance without the recorded rides.
  const totalDistanceOn = log.exercise_data.filter(({ exercise }) => exercise === 'Bicycling');
  const water = log.fluids_data.filter(({ name }) => name === 'backend_water');
  const isNap = napTimes.includes(night?.start_time.slice(11, 16));
  const slept = isNap
    ? createLabels('nap', `${day}T${night.start_time.slice(11, 16)}`)
    : createLabels('night', day);
  return [
    ...runs.map(({ quantity }) => ({
      ...createLabels('run', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...totalDistanceOn.map(({ quantity, source_total }) => ({
      ...createLabels(source_total === undefined ? 'ride' : 'way', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...water.map(({ dose_quant }) => ({
      ...createLabels('water', day),
      kind: 'fluid' as const,
      value: String(Number(dose_quant)),
      log,
    })),
    ...steps.map(({ quantity }) => ({
      ...createLabels('steps', day),
      kind: 'activity' as const,
      value: String(Number(quantity)),
      log,
    })),
    ...measuredAs('backend_weight').map(({ value, start_time }) => ({
      ...createLabels('weight', start_time.slice(0, 16).replace(' ', 'T')),
      kind: 'measurement' as const,
      value: String(Number(value)),
      log,
    })),
    ...measuredAs('Heart Rate').map(({ value }) => ({
      ...createLabels('pulse', day),
      kind: 'measurement' as const,
      value: String(Number(value)),
      log,
    })),
    ...(night?.value > 0 ? [{ ...slept, kind: 'sleep' as const, value: String(night.value), log }] : []),
  ];
}

const addToSum = (sums: Map<string, number>, key: string, amount: number, maxSum = Infinity) =>
  sums.set(key, Math.min(maxSum, (sums.get(key) ?? 0) + amount));

export class Watch {
  private readonly steps = new Map<string, number>();
  /** By the minute of the measurement. */
  private readonly weights = new Map<string, number>();
  /** Hours of sleep by day, from 11 PM the evening before. */
  private readonly nights = new Map<string, number>();
  private readonly pulses = new Map<string, number[]>();
  /** Minutes by the beginning of the nap. */
  private readonly naps = new Map<string, number>();
  /** How many devices have reported the run of a day. */
  private readonly runs = new Map<string, number>();
  private readonly water = new Map<string, number>();
  private readonly rides = new Set<string>();
  /** Metres by bicycle without the recorded rides, by day. */
  private readonly cyclingDistances = new Map<string, number>();
  /** Days whose water was corrected to less, while some phone may have imported more. */
  private readonly correctedWaterDays = new Set<string>();
  /** The part of a day's total from the late evening, which belongs to another day in other time zones. */
  private readonly lateAmounts = new Map<string, number>();
  private areTotalsForgotten = false;
  /** The time zones in which the user was, and since when. Local time never goes back on a flight. */
  private readonly places = [{ since: '', place: initialTimeZone }];
  private readonly moments = new Map<string, { at: Date; zone: number }>();
  /** The day of the last flight. Phones do not read the totals of earlier days again. */
  private lastFlightDay = '';
  /** Subjects that were corrected, deleted or are unpredictable. `ExpectedValues` checks them. */
  private readonly userDecided = new Set<string>();
  private readonly correctedReadings = new Set<string>();
  /** Kinds that are read from Fitbit, which has the same data as the phone. */
  private readonly atFitbit = new Set<Kind>();

  /** True if the watch has measured anything yet. */
  get isWorn(): boolean {
    const { steps, weights, nights, pulses, naps, runs, water, rides, cyclingDistances } = this;
    return [steps, weights, nights, pulses, naps, runs, water, rides, cyclingDistances].some(
      ({ size }) => size > 0,
    );
  }

  /** True if `measure` would add sleep on the day of a flight or on the next one, whose day is ambiguous. */
  isSleepDuringFlight(pick: number): boolean {
    const landings = this.places.slice(1).map(({ since }) => dayOf(since));
    const isThen = landings.some((day) => [day, addDays(day, 1)].includes(pickRecentDay(pick)));
    return isThen && ['sleep', 'nap'].includes(pickMeasurementType(pick));
  }

  /** True if this is the second report of a run. */
  isSecondRun = (pick: number): boolean =>
    pickMeasurementType(pick) === 'run' && this.runs.get(pickRecentDay(pick)) === 1;

  /** Measures something today or up to three days ago. Returns its description and label. */
  measure(pick: number, number: number, today: string): { description: string; label: string } {
    const day = pickRecentDay(pick, today);
    if (day < this.lastFlightDay)
      for (const word of ['steps', 'water', 'way', 'pulse']) this.markUserDecided(`${word} ${day}`);
    const kind = pickMeasurementType(pick);
    const withLabel = (description: string, word: keyof typeof unitNames, moment = day) => ({
      description,
      label: createLabels(word, moment).label,
    });
    /**
     * Adds an amount to the day's total. On past days, it counts for the late evening, unless a flight
     * came after them.
     */
    const addToTotal = (word: 'steps' | 'water' | 'way', sums: Map<string, number>, amount: number) => {
      addToSum(sums, day, amount);
      // Data of past days that come after a flight count for the morning of their day.
      if (day < today && day > this.lastFlightDay) addToSum(this.lateAmounts, `${word} ${day}`, amount);
    };
    if (kind === 'steps') {
      addToTotal('steps', this.steps, 100 + number);
      return withLabel(`${100 + number} more steps on ${day}`, 'steps');
    }
    if (kind === 'weight') {
      const minute = `${day}T06:${String(number % 60).padStart(2, '0')}`;
      this.weights.set(minute, 60 + (pick % 3));
      return withLabel(`a weight of ${60 + (pick % 3)} at ${minute}`, 'weight', minute);
    }
    if (kind === 'sleep') {
      addToSum(this.nights, day, 1, 10);
      return withLabel(`an hour more of sleep before ${day}`, 'night');
    }
    if (kind === 'nap') {
      const start = `${day}T${napTimes[number % 2]}`;
      addToSum(this.naps, start, 20, 60);
      // A nap soon after the night counts as part of it.
      return withLabel(`20 minutes more of a nap at ${start}`, 'night');
    }
    if (kind === 'run') {
      addToSum(this.runs, day, 1, 2);
      return withLabel(`a run on ${day}`, 'run');
    }
    if (kind === 'ride') {
      this.rides.add(day);
      return withLabel(`a ride on ${day}`, 'ride');
    }
    if (kind === 'way') {
      addToTotal('way', this.cyclingDistances, 500);
      return withLabel(`another 500 m by bicycle on ${day}`, 'way');
    }
    if (kind === 'water') {
      addToTotal('water', this.water, 250);
      return withLabel(`another 250 ml of water on ${day}`, 'water');
    }
    if (kind === 'correction') return this.correctAtSource(pick, number, day, withLabel);
    this.pulses.set(day, [...(this.pulses.get(day) ?? []), 50 + (number % 60)]);
    return withLabel(`another heart rate on ${day}`, 'pulse');
  }

  /** The weight that a correction changes. Undefined if it changes the day's water. */
  private findWeightToCorrect = (pick: number, number: number): string | undefined =>
    number % 2 ? [...this.weights.keys()][pick % Math.max(1, this.weights.size)] : undefined;

  /** True if `measure` would correct a value that the user has already corrected or deleted in the app. */
  isCorrectedTwice(pick: number, number: number): boolean {
    const minute = this.findWeightToCorrect(pick, number);
    const subject = minute ? `weight ${minute}` : `water ${pickRecentDay(pick)}`;
    return pickMeasurementType(pick) === 'correction' && this.correctedReadings.has(subject);
  }

  /** Corrects a weight or the day's water at its source. */
  private correctAtSource(
    pick: number,
    number: number,
    day: string,
    withLabel: (
      description: string,
      word: keyof typeof unitNames,
      moment?: string,
    ) => { description: string; label: string },
  ): { description: string; label: string } {
    const minute = this.findWeightToCorrect(pick, number);
    if (minute) {
      const value = 80 + (number % 20);
      this.weights.set(minute, value);
      return withLabel(`a weight of ${value} in place of another one at ${minute}`, 'weight', minute);
    }
    if (this.water.has(day)) {
      this.water.set(day, 100);
      this.lateAmounts.delete(`water ${day}`);
      this.correctedWaterDays.add(day);
      if (this.areTotalsForgotten) this.markUserDecided(`water ${day}`);
    }
    return withLabel(`100 ml of water at the most on ${day}`, 'water');
  }

  /** Notes that a phone has lost its import totals: corrected water is unpredictable then. */
  noteLostTotals(): void {
    this.areTotalsForgotten = true;
    for (const day of this.correctedWaterDays) this.markUserDecided(`water ${day}`);
  }

  /** Call this when all phones have imported everything: they know all corrections of the day's water. */
  acceptCorrections(): void {
    this.areTotalsForgotten = false;
    this.correctedWaterDays.clear();
  }

  get hasFlown(): boolean {
    return this.places.length > 1;
  }

  /**
   * The next time zone: home, or the evening's only other place. With three zones, days would be
   * ambiguous.
   */
  nextPlace(pick: number): string {
    const [, first] = this.places;
    return this.places.at(-1)!.place === initialTimeZone
      ? (first?.place ?? abroad[pick % abroad.length])
      : initialTimeZone;
  }

  /** Notes the end of a flight: the new time zone, and the day of departure. */
  noteLanding(place: string, departureDay: string): void {
    this.places.push({ since: timeText(), place });
    this.lastFlightDay = departureDay;
  }

  /**
   * Converts local time to a moment and its time zone. The result is kept, as readings don't change
   * after a flight.
   */
  private momentOf(time: string): { at: Date; zone: number } {
    const known = this.moments.get(time);
    if (known) return known;
    const zone = utcOffsets[this.places.findLast(({ since }) => dayOf(since) <= dayOf(time))!.place];
    const moment = { at: new Date(Date.parse(`${time.replace(' ', 'T')}Z`) - zone * 60_000), zone };
    this.moments.set(time, moment);
    return moment;
  }

  /**
   * Selects a kind of data by a random number, and reads it from the other source from now on. Returns a
   * description.
   */
  switchSource(pick: number): string {
    const takenOver = kinds.filter((otherKind) => {
      const { switches, perLog } = healthKinds[otherKind];
      // Daily totals of days before a flight would be cut by the new time zone.
      return switches.fitbit && !(this.hasFlown && perLog !== 'reading');
    });
    const kind = takenOver[pick % takenOver.length];
    if (kind === 'water') this.noteLostTotals();
    if (!this.atFitbit.delete(kind)) this.atFitbit.add(kind);
    return `reads ${kind} ${this.atFitbit.has(kind) ? 'at Fitbit' : 'on the phone'} from now on`;
  }

  /**
   * Notes that the user has corrected or deleted a reading in the app, so that the watch's value no
   * longer counts.
   */
  markCorrected(subject: string): void {
    this.correctedReadings.add(subject);
    this.markUserDecided(subject);
  }

  /** Excludes a subject from `compare`. */
  private markUserDecided(subject: string): void {
    this.userDecided.add(subject);
    // Without the nap, the day's sleep is unpredictable.
    if (subject.startsWith('nap ')) this.userDecided.add(`night ${subject.slice(4, 14)}`);
  }

  /** All minutes slept on a day, with naps. */
  private sleepMinutesOn(day: string): number {
    const naps = napTimes.map((time) => this.naps.get(`${day}T${time}`) ?? 0);
    return naps.reduce((sum, minutes) => sum + minutes, 60 * (this.nights.get(day) ?? 0));
  }

  /** The expected values by their labels, without sleep. */
  private expectedValues(): Map<string, string> {
    const roundedMean = (values: number[]) =>
      Math.round(values.reduce((sum, value) => sum + value, 0) / values.length);
    return new Map([
      ...[...this.steps].map(([day, count]) => [createLabels('steps', day).label, String(count)] as const),
      ...[...this.weights].map(([minute, kg]) => [createLabels('weight', minute).label, String(kg)] as const),
      ...[...this.runs.keys()].map((day) => [createLabels('run', day).label, String(runLength)] as const),
      ...[...this.rides].map((day) => [createLabels('ride', day).label, String(rideLength)] as const),
      // A deleted ride must not return as part of the day's distance.
      ...[...new Set([...this.rides, ...this.cyclingDistances.keys()])].map(
        (day) => [createLabels('way', day).label, String(this.cyclingDistances.get(day) ?? 0)] as const,
      ),
      ...[...this.water].map(([day, count]) => [createLabels('water', day).label, String(count)] as const),
      ...[...this.pulses].map(
        ([day, all]) => [createLabels('pulse', day).label, String(roundedMean(all))] as const,
      ),
    ]);
  }

  /** Returns the differences between a synced phone's screen and the measured values, as text. */
  compare(shown: ReadonlyMap<string, string>): string[] {
    if (!shown.has(`${importPlan} name`)) return [];
    const days = new Set([
      ...this.nights.keys(),
      ...[...this.naps.keys()].map((start) => start.slice(0, 10)),
    ]);
    const sleep = [...days].map(
      (day) => [createLabels('night', day).label, String(this.sleepMinutesOn(day))] as const,
    );
    /** Adds up the minutes of the day's night and naps that the screen shows. */
    const sumShownSleep = (day: string): string => {
      const labels = [createLabels('night', day).label, ...napLabels(day)];
      return String(labels.reduce((sum, label) => sum + Number(shown.get(label) ?? 0), 0));
    };
    /** Returns the shown value. That of a night includes its naps, and a missing distance is 0. */
    const shownValue = (label: string) =>
      label.startsWith('night ')
        ? sumShownSleep(label.split(' ')[1])
        : (shown.get(label) ?? (label.startsWith('way ') ? '0' : undefined));
    return [...this.expectedValues(), ...sleep]
      .filter(([label, value]) => shownValue(label) !== value)
      .filter(([label]) => !this.userDecided.has(label.split(' ').slice(0, 2).join(' ')))
      .map(([label, value]) => `${label}: shows ${shownValue(label) ?? 'nothing'}, the watch told ${value}`);
  }

  /**
   * The data that a source returns for a kind. Fitbit has local times, phones have moments. Daily totals
   * have no time zone.
   */
  private createReadings(kind: Kind): { from: Date; to: Date; [field: string]: unknown }[] {
    const usesLocalTime = this.atFitbit.has(kind);
    /** Creates a reading that lasts this many minutes from a local time on. */
    const createReading = (start: string, minutes: number, fields: object) => {
      const { at, zone } = usesLocalTime ? { at: parseTime(start) } : this.momentOf(start);
      return { from: at, to: new Date(at.getTime() + minutes * 60_000), zone, ...fields };
    };
    const without = { zone: undefined };
    /** Creates the readings of a day's total: one for the late evening, and one for the rest of the day. */
    const splitDailyTotal = (word: string, day: string, value: number) => {
      const late = this.lateAmounts.get(`${word} ${day}`) ?? 0;
      const landed = this.places.find(({ since }) => dayOf(since) === day)?.since;
      return [
        createReading(landed ?? `${day} 00:30:00`, 0, { ...without, value: value - late }),
        createReading(`${day} 23:30:00`, 0, { ...without, value: late }),
      ].filter((reading) => (reading as unknown as { value: number }).value > 0);
    };
    if (kind === 'steps')
      return [...this.steps].flatMap(([day, value]) => splitDailyTotal('steps', day, value));
    if (kind === 'weight')
      return [...this.weights].map(([minute, value]) =>
        createReading(`${minute.replace('T', ' ')}:00`, 0, { value }),
      );
    if (kind === 'heartRate')
      return [...this.pulses].flatMap(([day, all]) =>
        all.map((value) => createReading(`${day} 12:00:00`, 0, { ...without, value })),
      );
    if (kind === 'water')
      return [...this.water].flatMap(([day, value]) => splitDailyTotal('water', day, value));
    const run = { name: 'Running', distance: runLength, calories: 0 };
    const ride = { name: 'Bicycling', distance: rideLength, calories: 0 };
    if (kind === 'workouts')
      return [
        ...[...this.runs].flatMap(([day, devices]) =>
          [1, 0].slice(0, devices).map((minute) => createReading(`${day} 18:0${minute}:00`, 40, run)),
        ),
        ...[...this.rides].map((day) => createReading(`${day} 16:00:00`, 20, ride)),
      ];
    if (kind === 'cycling') {
      const metresCycledOn = (day: string) =>
        (this.cyclingDistances.get(day) ?? 0) + (this.rides.has(day) ? rideLength : 0);
      const days = [...new Set([...this.rides, ...this.cyclingDistances.keys()])];
      return days.flatMap((day) => splitDailyTotal('way', day, metresCycledOn(day)));
    }
    // Creates the sleep that the watch reports, and the overlapping sleep that the phone reports for the
    // time when it was not used.
    const withPhoneSleep = (start: string, minutes: number) => [
      createReading(start, minutes, { stage: 'core' }),
      createReading(start, Math.ceil(minutes / 2), { stage: 'asleep' }),
    ];
    return [
      ...[...this.nights].flatMap(([day, hours]) =>
        withPhoneSleep(`${addDays(day, -1)} 23:00:00`, hours * 60),
      ),
      ...[...this.naps].flatMap(([start, minutes]) =>
        withPhoneSleep(`${start.replace('T', ' ')}:00`, minutes),
      ),
    ];
  }

  /**
   * Runs the app's health import on a phone. Resolves to false if a kind couldn't be read, and never if
   * the app is killed.
   */
  importOn(phone: Phone, plans: readonly CarePlanSummary[], importState: ImportState): Promise<boolean> {
    const { journal } = phone;
    const switches = kinds.flatMap(
      (kind) => healthKinds[kind].switches[this.atFitbit.has(kind) ? 'fitbit' : 'apple'] ?? [],
    );
    const enabledSettings = [...switches, 'isAppleHealthActive', 'isFitbitActive'].map(
      (key) => [key, 1] as const,
    );
    const readingsWithin = (kind: Kind, from: Date, to: Date) =>
      this.createReadings(kind)
        .filter((reading) => reading.to >= from && reading.to <= to)
        .sort((reading, other) => reading.from.getTime() - other.from.getTime());
    return new HealthImport({
      state: () => ({
        health: {
          ...readSettings(Object.fromEntries(enabledSettings)),
          fitbit_token,
          isConnected: true,
          healthHere: importState.importedKinds,
        },
        planId: plans.find(({ desc }) => desc === importPlan)?.id,
        userId: journal === phone.journal ? 7 : '',
        weightUnit: 'kg',
        isCelsius: true,
      }),
      records: journal,
      read: async (_, kind, from, to) => readingsWithin(kind as Kind, from, to) as never,
      averages: async (source, kind, from, to) => {
        const days = averagesOf(readingsWithin(kind as Kind, from, to) as never);
        const sinceThen = (day: Date) => Math.round((Date.now() - day.getTime()) / 1000);
        return source === 'fitbit' ? days.map((day) => ({ ...day, known: sinceThen(day.from) })) : days;
      },
      change: (recipe) => journal.change('local', recipe),
      saveImportedKind: async (source, kind, here) => {
        if (journal === phone.journal)
          importState.importedKinds = { ...importState.importedKinds, [`${source} ${kind}`]: here };
      },
    }).start();
  }
}
