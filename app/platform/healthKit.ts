import {
  CategoryValueSleepAnalysis as Asleep,
  isHealthDataAvailable,
  queryCategorySamples,
  queryCorrelationSamples,
  queryQuantitySamples,
  queryStatisticsCollectionForQuantity,
  queryWorkoutSamples,
  requestAuthorization,
  WorkoutActivityType,
  type ObjectTypeIdentifier,
  type QuantityTypeIdentifier,
  type StatisticsOptions,
  type UnitForIdentifier,
} from '@kingstinct/react-native-healthkit';
import type { HealthStore } from './health';
import type { AmountKind, DayAverage, HealthKind, SleepStage, Span } from './health.types';
import { utcOffsetAt } from './utcOffset';

interface Quantity {
  type: QuantityTypeIdentifier;
  unit: UnitForIdentifier;
  /** Reads daily totals instead of single readings. */
  isTotal?: boolean;
  /** HealthKit returns a fraction of 1. The app uses percent. */
  isShare?: boolean;
}

const quantities: Partial<Record<AmountKind, Quantity>> = {
  steps: { type: 'HKQuantityTypeIdentifierStepCount', unit: 'count', isTotal: true },
  swimming: { type: 'HKQuantityTypeIdentifierDistanceSwimming', unit: 'm', isTotal: true },
  cycling: { type: 'HKQuantityTypeIdentifierDistanceCycling', unit: 'm', isTotal: true },
  standing: { type: 'HKQuantityTypeIdentifierAppleStandTime', unit: 'min', isTotal: true },
  water: { type: 'HKQuantityTypeIdentifierDietaryWater', unit: 'mL' },
  weight: { type: 'HKQuantityTypeIdentifierBodyMass', unit: 'kg' },
  height: { type: 'HKQuantityTypeIdentifierHeight', unit: 'cm' },
  bodyFat: { type: 'HKQuantityTypeIdentifierBodyFatPercentage', unit: '%', isShare: true },
  temperature: { type: 'HKQuantityTypeIdentifierBodyTemperature', unit: 'degC' },
  heartRate: { type: 'HKQuantityTypeIdentifierHeartRate', unit: 'count/min' },
  restingHeartRate: { type: 'HKQuantityTypeIdentifierRestingHeartRate', unit: 'count/min' },
  heartRateVariability: { type: 'HKQuantityTypeIdentifierHeartRateVariabilitySDNN', unit: 'ms' },
  oxygen: { type: 'HKQuantityTypeIdentifierOxygenSaturation', unit: '%', isShare: true },
  breathing: { type: 'HKQuantityTypeIdentifierRespiratoryRate', unit: 'count/min' },
};

const pressures = {
  systolic: 'HKQuantityTypeIdentifierBloodPressureSystolic',
  diastolic: 'HKQuantityTypeIdentifierBloodPressureDiastolic',
} as const;

/** Returns the HealthKit types that a kind of health data needs. */
const typesOf = (kind: HealthKind): ObjectTypeIdentifier[] => {
  if (kind === 'sleep') return ['HKCategoryTypeIdentifierSleepAnalysis'];
  if (kind === 'mindfulness') return ['HKCategoryTypeIdentifierMindfulSession'];
  if (kind === 'bloodPressure') return Object.values(pressures);
  if (kind === 'workouts') return ['HKWorkoutTypeIdentifier'];
  const quantity = quantities[kind];
  return quantity ? [quantity.type] : [];
};

/** Returns a query for all samples between two times. */
const samplesBetween = (startDate: Date, endDate: Date) => ({
  limit: 0,
  filter: { date: { startDate, endDate } },
});

interface Sample {
  startDate: Date;
  endDate: Date;
  metadata?: object;
}

function spanOf({ startDate, endDate, metadata }: Sample): Span {
  const { HKTimeZone: place } = (metadata ?? {}) as { HKTimeZone?: unknown };
  const span = { from: startDate, to: endDate };
  return typeof place === 'string' ? { ...span, zone: utcOffsetAt(endDate, place) } : span;
}

const stages: Partial<Record<Asleep, SleepStage>> = {
  [Asleep.asleep]: 'asleep',
  [Asleep.inBed]: 'inBed',
  [Asleep.asleepDeep]: 'deep',
  [Asleep.asleepCore]: 'core',
  [Asleep.asleepREM]: 'rem',
};

/** Returns the stages of sleep. Parts with another value, such as being awake, are left out. */
async function readSleep(from: Date, to: Date) {
  const found = await queryCategorySamples('HKCategoryTypeIdentifierSleepAnalysis', samplesBetween(from, to));
  return found.flatMap((piece) => {
    const stage = stages[piece.value];
    return stage ? [{ ...spanOf(piece), stage }] : [];
  });
}

async function readMindfulness(from: Date, to: Date) {
  const found = await queryCategorySamples(
    'HKCategoryTypeIdentifierMindfulSession',
    samplesBetween(from, to),
  );
  const minutes = ({ startDate, endDate }: (typeof found)[number]) =>
    (endDate.getTime() - startDate.getTime()) / 60_000;
  return found.map((session) => ({ ...spanOf(session), value: minutes(session) }));
}

/**
 * Reads blood pressures in mmHg. A reading has its two values in the user's preferred unit, so both are also
 * queried separately. Readings with only one readable value are left out.
 */
async function readBloodPressure(from: Date, to: Date) {
  const [found, ...parts] = await Promise.all([
    queryCorrelationSamples('HKCorrelationTypeIdentifierBloodPressure', samplesBetween(from, to)),
    ...Object.values(pressures).map((type) =>
      queryQuantitySamples(type, { ...samplesBetween(from, to), unit: 'mmHg' }),
    ),
  ]);
  const quantities = new Map(parts.flat().map(({ uuid, quantity }) => [uuid, quantity]));
  return found.flatMap((reading) => {
    const findPressure = (type: string) => {
      const part = reading.objects.find((object) => 'quantityType' in object && object.quantityType === type);
      return part && quantities.get(part.uuid);
    };
    const [systolic, diastolic] = [findPressure(pressures.systolic), findPressure(pressures.diastolic)];
    return systolic && diastolic ? [{ ...spanOf(reading), systolic, diastolic }] : [];
  });
}

/** Turns "crossTraining" into "Cross Training". */
const splitWords = (name: string): string =>
  (name.charAt(0).toUpperCase() + name.slice(1)).replace(/(?<=[a-z])(?=[A-Z])/g, ' ');

/**
 * HealthKit activities that have another name in the app's exercise list, which is translated. Vague ones,
 * such as "Water Sports", become "Exercise".
 */
const exerciseListNames: Partial<Record<keyof typeof WorkoutActivityType, string>> = {
  americanFootball: 'Football',
  australianFootball: 'Exercise',
  barre: 'Barre workout',
  cardioDance: 'Dancing',
  cooldown: 'Stretching',
  crossCountrySkiing: 'Cross-country skiing',
  cycling: 'Bicycling',
  dance: 'Dancing',
  danceInspiredTraining: 'Dancing',
  discSports: 'Frisbee',
  elliptical: 'Elliptical trainer',
  equestrianSports: 'Horseback riding',
  fitnessGaming: 'Exergaming',
  flexibility: 'Flexibility training',
  functionalStrengthTraining: 'Strength training',
  group: 'Exercise',
  handCycling: 'Handcycling',
  highIntensityIntervalTraining: 'High-intensity interval training (HIIT)',
  hunting: 'Exercise',
  mindAndBody: 'Exercise',
  mixedCardio: 'Exercise',
  mixedMetabolicCardioTraining: 'Exercise',
  other: 'Exercise',
  paddleSports: 'Exercise',
  play: 'Exercise',
  preparationAndRecovery: 'Exercise',
  rest: 'Exercise',
  skatingSports: 'Exercise',
  snowSports: 'Exercise',
  socialDance: 'Dancing',
  stairs: 'Stair climbing',
  stepTraining: 'Step aerobics',
  surfingSports: 'Surfing',
  swimBikeRun: 'Triathlon',
  trackAndField: 'Athletics',
  traditionalStrengthTraining: 'Strength training',
  transition: 'Exercise',
  underwaterDiving: 'Scuba diving',
  waterFitness: 'Aqua aerobics',
  waterSports: 'Exercise',
  wheelchairRunPace: 'Wheelchair exercise',
  wheelchairWalkPace: 'Wheelchair exercise',
};

/** Returns the name of a workout in the app's exercise list, such as "Bicycling" for `cycling`. */
export function workoutName(type: WorkoutActivityType): string {
  const name = (WorkoutActivityType[type] ?? 'other') as keyof typeof WorkoutActivityType;
  return exerciseListNames[name] ?? splitWords(name);
}

async function readWorkouts(from: Date, to: Date) {
  const found = await queryWorkoutSamples(samplesBetween(from, to));
  return found.map((workout) => ({
    ...spanOf(workout),
    name: workoutName(workout.workoutActivityType),
    distance: workout.totalDistance?.quantity ?? 0,
    calories: workout.totalEnergyBurned?.quantity ?? 0,
  }));
}

/** Returns HealthKit's statistics for each day between two times. */
function queryDailyStatistics({ type, unit }: Quantity, what: StatisticsOptions[], from: Date, to: Date) {
  const firstDay = new Date(from.getFullYear(), from.getMonth(), from.getDate());
  const { filter } = samplesBetween(from, to);
  return queryStatisticsCollectionForQuantity(type, what, firstDay, { day: 1 }, { unit, filter });
}

/** Reads a quantity's total of each day. */
async function readTotals(quantity: Quantity, from: Date, to: Date) {
  const days = await queryDailyStatistics(quantity, ['cumulativeSum'], from, to);
  return days.flatMap(({ startDate, endDate, sumQuantity }) =>
    startDate && endDate && sumQuantity
      ? [{ from: startDate, to: endDate < to ? endDate : to, value: sumQuantity.quantity }]
      : [],
  );
}

/**
 * Returns the average of each day. Its `known` is the time of the last reading, in seconds since midnight.
 */
async function readAverages(quantity: Quantity, from: Date, to: Date): Promise<DayAverage[]> {
  const days = await queryDailyStatistics(quantity, ['discreteAverage', 'mostRecent'], from, to);
  return days.flatMap(({ startDate, endDate, averageQuantity, mostRecentQuantityDateInterval: last }) => {
    if (!startDate || !endDate || !averageQuantity) return [];
    const known = Math.round(((last?.to ?? endDate).getTime() - startDate.getTime()) / 1000);
    const value = averageQuantity.quantity * (quantity.isShare ? 100 : 1);
    return [{ from: startDate, to: endDate, value, known }];
  });
}

/** Reads single readings. Returns shares in percent. */
async function readQuantities({ type, unit, isShare }: Quantity, from: Date, to: Date) {
  const found = await queryQuantitySamples(type, { ...samplesBetween(from, to), unit });
  return found.map((reading) => ({
    ...spanOf(reading),
    value: isShare ? reading.quantity * 100 : reading.quantity,
  }));
}

/** Reads from HealthKit. It doesn't tell which kinds the user refused: these have no readings. */
export const healthKit: HealthStore = {
  connect: async (kinds) =>
    isHealthDataAvailable() && (await requestAuthorization({ toRead: kinds.flatMap(typesOf) })),

  async read(kind, from, to) {
    if (kind === 'sleep') return readSleep(from, to);
    if (kind === 'mindfulness') return readMindfulness(from, to);
    if (kind === 'bloodPressure') return readBloodPressure(from, to);
    if (kind === 'workouts') return readWorkouts(from, to);
    const quantity = quantities[kind];
    if (!quantity) return [];
    return quantity.isTotal ? readTotals(quantity, from, to) : readQuantities(quantity, from, to);
  },

  /** Returns no averages for kinds that aren't a single number, such as sleep. */
  async averages(kind, from, to) {
    const quantity = quantities[kind as AmountKind];
    return quantity ? readAverages(quantity, from, to) : [];
  },
};
