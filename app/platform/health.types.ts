/** The time of a reading. `from` equals `to` for a single measurement. */
export interface Span {
  from: Date;
  to: Date;
  /** The offset from UTC at the place of the reading, in minutes. Missing if the source doesn't tell. */
  zone?: number;
  /** True if only the day is known. The time is then arbitrary. */
  isOfDay?: boolean;
}

export type SleepStage = 'asleep' | 'inBed' | 'deep' | 'core' | 'rem';

/** Readings that are a single number, with the unit in which they are returned. */
export interface HealthUnits {
  // Daily totals. Steps counted by both phone and watch are included once.
  steps: 'steps';
  swimming: 'm';
  cycling: 'm';
  standing: 'min';
  activeMinutes: 'min';
  // Single readings.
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
  /** Parts of a night. The stage is null if the source doesn't tell it. */
  sleep: Span & { stage: SleepStage | null };
  /** In mmHg. */
  bloodPressure: Span & { systolic: number; diastolic: number };
  /**
   * Distance in metres and energy in kilocalories, 0 if not measured. The name is English, such as "Rowing".
   */
  workouts: Span & { name: string; distance: number; calories: number };
}

export type HealthKind = keyof HealthReadings;

/** The average of a day's readings. `from` is the start of the day. */
export interface DayAverage extends Span {
  value: number;
  /**
   * Grows with the readings that the phone has for the day: the average with the higher value replaces the
   * other one.
   */
  known: number;
}

/** Read-only access to the health data that the phone collects from all its apps. */
export interface Health {
  /** The system whose settings control access. Null if there is no health data. */
  store: 'apple' | 'google' | null;
  /**
   * Asks for access to kinds that the user hasn't been asked about before. Resolves to false if the user
   * refuses all of them. iOS doesn't tell: refused kinds just have no readings.
   */
  connect(kinds: HealthKind[]): Promise<boolean>;
  /**
   * Returns the readings that end within this time, oldest first. Throws a `HealthAccessDenied` if Android
   * reports that access was denied, and other errors if reading fails.
   */
  read<Kind extends HealthKind>(kind: Kind, from: Date, to: Date): Promise<HealthReadings[Kind][]>;
  /**
   * Returns the daily averages since `from`, computed by the phone: a watch takes thousands of heart rate
   * readings. Null if the caller has to compute them from the readings.
   */
  averages(kind: HealthKind, from: Date, to: Date): Promise<DayAverage[] | null>;
  /** True if the phone needs an app from the store before it can collect health data. */
  needsInstallation(): Promise<boolean>;
  /** Opens the store page of that app, or the settings for access. Null if the app can't open them. */
  openSettings: (() => Promise<void>) | null;
}
