/** A reading's time. One taken in a moment begins and ends with it. */
export interface Span {
  from: Date;
  to: Date;
  /** How far the clocks were ahead of UTC there, in minutes, where the source tells. */
  zone?: number;
  /** Nobody has told the time: it is only some time of the right day. */
  isOfDay?: boolean;
}

export type SleepStage = 'asleep' | 'inBed' | 'deep' | 'core' | 'rem';

/** What is read as one number, and the unit it always has. */
export interface HealthUnits {
  // A day's total: what phone and watch have both counted is in it once.
  steps: 'steps';
  swimming: 'm';
  cycling: 'm';
  standing: 'min';
  activeMinutes: 'min';
  // Each reading as it was taken.
  mindfulness: 'min';
  water: 'ml';
  weight: 'kg';
  height: 'cm';
  bodyFat: '%';
  temperature: '°C';
  heartRate: '/min';
  restingHeartRate: '/min';
  heartRateVariability: 'ms';
  oxygen: '%';
  breathing: '/min';
  oxygenUptake: 'ml/kg/min';
}

export type AmountKind = keyof HealthUnits;

type Amounts = Record<AmountKind, Span & { value: number }>;

export interface HealthReadings extends Amounts {
  /** Pieces of a night. Without a stage, where the source tells none. */
  sleep: Span & { stage: SleepStage | null };
  /** In mmHg. */
  bloodPressure: Span & { systolic: number; diastolic: number };
  /** In metres and kilocalories, 0 where nothing was measured. The name is English: "Mixed Cardio". */
  workouts: Span & { name: string; distance: number; calories: number };
}

export type HealthKind = keyof HealthReadings;

/** What the readings of a day come to. It begins with the day. */
export interface DayAverage extends Span {
  value: number;
  /** Grows with what the phone knows of the day: a later average holds over an earlier one. */
  known: number;
}

/** The health data that a phone keeps for all its apps. It is only read, never written. */
export interface Health {
  /** Whose switches say what may be read here. Null where there is no such data. */
  store: 'apple' | 'google' | null;
  /**
   * Asks the person for access; again only for what they have not been asked before. False when they refuse, as far
   * as the phone tells: some keep it to themselves, and then there is nothing to read. So it is with the kinds that are
   * refused while others are allowed.
   */
  connect(kinds: HealthKind[]): Promise<boolean>;
  /**
   * The readings that end in this time, oldest first. Fails when they can't be had, with a `HealthRefusal` where the phone
   * tells that the person doesn't let us.
   */
  read<Kind extends HealthKind>(kind: Kind, from: Date, to: Date): Promise<HealthReadings[Kind][]>;
  /**
   * The averages of the days from `from` on. A watch measures by the thousand: phones work this out themselves. Null
   * where it has to be made of the readings.
   */
  averages(kind: HealthKind, from: Date, to: Date): Promise<DayAverage[] | null>;
  /** Whether the phone could keep health data, if the person got the app for it. */
  isMissing(): Promise<boolean>;
  /** Leads to where the person gets that app, or allows us what they had refused. Null where only they can find it. */
  openSettings: (() => Promise<void>) | null;
}
