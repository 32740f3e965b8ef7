/*
 * Describes, in one table, how readings from Apple, Google and Fitbit become log entries. Each row
 * joins the number used in the ids of readings, the entry to log, how much one entry covers, and
 * the settings that must be on for each source. The keys of the table are the source of the
 * `HealthKind` type and of the exported list of names, so a new kind needs only a new row with an
 * unused number. Nothing here runs beyond building these constants.
 */
import type { HealthSource } from '../records/importedKinds';
import type { SettingKey } from '../records/settings';

/** The entry as which a reading is logged. Names are English, as in records. */
type LogTarget =
  | { kind: 'activity' | 'therapy'; name: string; unit?: string }
  | {
      kind: 'measurement';
      /**
       * Several names are possible for one reading: a temperature has one measurement in Celsius
       * and one in Fahrenheit. `unit` belongs to the reading, so it is °C there even though the
       * second name is in Fahrenheit.
       */
      names: readonly string[];
      /** The unit of the readings, if the measurement can have several. */
      unit?: string;
      /** The decimals of the logged value. If missing, it is a whole number. */
      decimals?: number;
    }
  | { kind: 'pressure' | 'fluid' | 'sleep' | 'workout' };

/** Kinds that the user switches on together. */
export type HealthGroup =
  'workouts' | 'activity' | 'fluid' | 'mindfulness' | 'body' | 'measurements' | 'sleep';

/**
 * `number` and `clockNumber` share one range and must not overlap, or readings of two kinds could
 * get the same id. The rows use 0 to 19 for `number` and 20 to 23 for `clockNumber`, so 24 is the
 * next free one. The compiler doesn't notice a duplicate. The rows with a `clockNumber` are those
 * that Fitbit has and that log single readings: sleep, weight, body fat and temperature.
 */
interface HealthKindRow {
  /** Part of the id of every reading of this kind. Never change or reuse it. */
  number: number;
  /** As `number`, for readings that have only the wall time, as those of Fitbit. */
  clockNumber?: number;
  /**
   * Where a source lists two settings, the first is shared by the group and the second belongs to
   * the kind: `healthBody` is in every Apple row of "body", followed by `healthWeight` or
   * `healthHeight`. A kind with a single setting, such as sleep, depends on that one alone.
   */
  group: HealthGroup;
  /** What a log entry of this kind contains. */
  perLog: 'total of the day' | 'average of the day' | 'reading';
  /**
   * The target has to suit `perLog`. In the rows, totals go to activities and fluids, and averages
   * go to measurements. Single readings go to sleep, workouts, therapies, blood pressure and the
   * measurements of the body.
   */
  log: LogTarget;
  /**
   * The settings that must be on to read this kind from a source; the kind's own is the last. Sources that
   * don't have the kind are missing.
   */
  switches: { readonly [Source in HealthSource]?: readonly [...SettingKey[], SettingKey] };
}

/**
 * As a `const`, this keeps its literal type. Declared with `let`, it would be a plain string, and
 * the rows would no longer satisfy `perLog`.
 */
const total = 'total of the day';
/**
 * Used by the whole group "measurements" and by no other, since values such as a heart rate can't
 * be added up over a day.
 */
const average = 'average of the day';

/** All kinds of readings from phones and wearables. */
const rows = {
  sleep: {
    number: 0,
    clockNumber: 20,
    group: 'sleep',
    perLog: 'reading',
    log: { kind: 'sleep' },
    switches: { apple: ['healthSleep'], google: ['googleSleep'], fitbit: ['fitbitSleep'] },
  },
  steps: {
    number: 1,
    group: 'activity',
    perLog: total,
    log: { kind: 'activity', name: 'Walking', unit: 'steps' },
    switches: {
      apple: ['healthActivity', 'healthWalking'],
      google: ['googleActivity'],
      fitbit: ['fitbitActivity', 'fitbitWalking'],
    },
  },
  swimming: {
    number: 2,
    group: 'activity',
    perLog: total,
    log: { kind: 'activity', name: 'Swimming', unit: 'm' },
    switches: { apple: ['healthActivity', 'healthSwimming'] },
  },
  cycling: {
    number: 3,
    group: 'activity',
    perLog: total,
    log: { kind: 'activity', name: 'Bicycling', unit: 'm' },
    switches: { apple: ['healthActivity', 'healthCycling'] },
  },
  standing: {
    number: 4,
    group: 'activity',
    perLog: total,
    log: { kind: 'activity', name: 'Standing Time', unit: 'min' },
    switches: { apple: ['healthActivity', 'healthStandTime'] },
  },
  activeMinutes: {
    number: 5,
    group: 'activity',
    perLog: total,
    log: { kind: 'activity', name: 'Active Zone Minutes', unit: 'min' },
    switches: { fitbit: ['fitbitActivity', 'fitbitActiveZone'] },
  },
  workouts: {
    number: 6,
    group: 'workouts',
    perLog: 'reading',
    log: { kind: 'workout' },
    switches: { apple: ['healthWorkouts'] },
  },
  mindfulness: {
    number: 7,
    group: 'mindfulness',
    perLog: 'reading',
    log: { kind: 'therapy', name: 'Mindfulness' },
    switches: { apple: ['healthTherapy'] },
  },
  water: {
    number: 8,
    group: 'fluid',
    perLog: total,
    log: { kind: 'fluid' },
    switches: { apple: ['healthFluid'], google: ['googleFluid'], fitbit: ['fitbitFluid'] },
  },
  weight: {
    number: 9,
    clockNumber: 21,
    group: 'body',
    perLog: 'reading',
    log: { kind: 'measurement', names: ['backend_weight'], unit: 'kg', decimals: 1 },
    switches: {
      apple: ['healthBody', 'healthWeight'],
      google: ['googleBody', 'googleWeight'],
      fitbit: ['fitbitBody', 'fitbitWeight'],
    },
  },
  height: {
    number: 10,
    group: 'body',
    perLog: 'reading',
    log: { kind: 'measurement', names: ['Height'], unit: 'cm' },
    switches: { apple: ['healthBody', 'healthHeight'], google: ['googleBody', 'googleHeight'] },
  },
  bodyFat: {
    number: 11,
    clockNumber: 22,
    group: 'body',
    perLog: 'reading',
    log: { kind: 'measurement', names: ['Body Fat'] },
    switches: { apple: ['healthBody', 'healthBodyFat'], fitbit: ['fitbitBody', 'fitbitBodyFat'] },
  },
  temperature: {
    number: 12,
    clockNumber: 23,
    group: 'body',
    perLog: 'reading',
    log: {
      kind: 'measurement',
      names: ['Body Temperature', 'Body Temperature (Fahrenheit)'],
      unit: '°C',
      decimals: 1,
    },
    switches: {
      apple: ['healthBody', 'healthBodyTemperature'],
      fitbit: ['fitbitBody', 'fitbitTemperature'],
    },
  },
  bloodPressure: {
    number: 13,
    group: 'body',
    perLog: 'reading',
    log: { kind: 'pressure' },
    switches: {
      apple: ['healthBody', 'healthBloodPressure'],
      google: ['googleBody', 'googleBloodPressure'],
    },
  },
  heartRate: {
    number: 14,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['Heart Rate'] },
    switches: {
      apple: ['healthMeasurements', 'healthHeartRate'],
      google: ['googleMeasurement', 'googleHeartRate'],
      fitbit: ['fitbitMeasurement', 'fitbitHeartRate'],
    },
  },
  restingHeartRate: {
    number: 15,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['Resting Heart Rate'] },
    switches: { apple: ['healthMeasurements', 'healthRestingHeartRate'] },
  },
  heartRateVariability: {
    number: 16,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['Heart Rate Variability'] },
    switches: {
      apple: ['healthMeasurements', 'heartRateVariability'],
      fitbit: ['fitbitMeasurement', 'fitbitHeartRateVariability'],
    },
  },
  oxygen: {
    number: 17,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['Oxygen Saturation'] },
    switches: {
      apple: ['healthMeasurements', 'healthOxygenSaturation'],
      fitbit: ['fitbitMeasurement', 'fitbitOxygenSaturation'],
    },
  },
  breathing: {
    number: 18,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['Respiratory Rate'] },
    switches: {
      apple: ['healthMeasurements', 'healthRespiratoryRate'],
      fitbit: ['fitbitMeasurement', 'fitbitRespiratoryRate'],
    },
  },
  oxygenUptake: {
    number: 19,
    group: 'measurements',
    perLog: average,
    log: { kind: 'measurement', names: ['VO2 Max'], unit: 'mL/kg/min' },
    switches: { fitbit: ['fitbitMeasurement', 'fitbitVO2'] },
  },
} satisfies Record<string, HealthKindRow>;

/**
 * The exact keys survive because `rows` is checked with `satisfies`. With a type annotation of
 * `Record<string, HealthKindRow>`, this would be just `string`, and misspelt kinds would compile.
 */
export type HealthKind = keyof typeof rows;

/**
 * The same object under the wider row type. Through it, optional fields such as `clockNumber`, and
 * sources that a kind lacks, can be read for any kind and are undefined where missing. On `rows`
 * itself, `rows.steps.clockNumber` would not compile.
 */
export const healthKinds: Readonly<Record<HealthKind, HealthKindRow>> = rows;
/**
 * `Object.keys` is typed as returning strings, so the cast is needed. It holds because the table
 * is a literal with just these keys. The order is that of the rows, from sleep to oxygen uptake,
 * so moving a row changes it.
 */
export const healthKindNames = Object.keys(rows) as HealthKind[];
