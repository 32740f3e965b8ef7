import dayjs from 'dayjs';
import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { fitbitLogin, type FitbitToken } from './FitbitLogin';

interface Request<Kind extends HealthKind> {
  scope: string;
  version?: string;
  path: string;
  /** The answer's field with the list. Without it, the answer itself is the list. */
  list?: string;
  /** The language that determines the units. */
  language?: string;
  reading(entry: any): HealthReadings[Kind];
}

/** Gives pounds and °F. */
const unitsPoundsFahrenheit = 'en_US';
/** Gives millilitres. */
const unitsMillilitres = 'de_DE';
/** Fitbit refuses longer ranges, in days. */
const maxDays = 30;

/** Parses a time. Fitbit sends local times without a zone. */
const time = (text: string): Date => dayjs(text).toDate();
/** Creates a reading of a single moment. */
const readingAt = (text: string, value: unknown) => ({
  from: time(text),
  to: time(text),
  value: Number(value),
});

/** Fitbit's time for a weight that was entered without one. */
const missingTime = '23:59:59';
/**
 * Creates a reading from a date and a time of day. Marks it (`isOfDay`) if Fitbit has no real time for
 * it, see `missingTime`.
 */
const readingOnDate = (date: string, clock: string, value: unknown) => ({
  ...readingAt(`${date} ${clock}`, value),
  ...(clock === missingTime && { isOfDay: true }),
});

const kilogramsInPound = 0.45359237;

const requests: { [Kind in HealthKind]?: Request<Kind> } = {
  sleep: {
    scope: 'SLEEP',
    version: '1.2',
    path: 'sleep',
    list: 'sleep',
    reading: ({ startTime, endTime }) => ({ from: time(startTime), to: time(endTime), stage: null }),
  },
  water: {
    scope: 'NUTRITION',
    path: 'foods/log/water',
    list: 'foods-log-water',
    language: unitsMillilitres,
    reading: ({ dateTime, value }) => readingAt(dateTime, value),
  },
  weight: {
    scope: 'WEIGHT',
    path: 'body/log/weight',
    list: 'weight',
    reading: ({ date, time, weight }) => readingOnDate(date, time, weight * kilogramsInPound),
  },
  bodyFat: {
    scope: 'WEIGHT',
    path: 'body/log/fat',
    list: 'fat',
    reading: ({ date, time, fat }) => readingOnDate(date, time, fat),
  },
  temperature: {
    scope: 'TEMPERATURE',
    path: 'temp/core',
    list: 'tempCore',
    reading: ({ dateTime, value }) => readingAt(dateTime, (value - 32) / 1.8),
  },
  steps: {
    scope: 'ACTIVITY',
    path: 'activities/steps',
    list: 'activities-steps',
    reading: ({ dateTime, value }) => readingAt(dateTime, value),
  },
  activeMinutes: {
    scope: 'ACTIVITY',
    path: 'activities/active-zone-minutes',
    list: 'activities-active-zone-minutes',
    reading: ({ dateTime, value }) => readingAt(dateTime, value?.activeZoneMinutes),
  },
  heartRate: {
    scope: 'HEARTRATE',
    path: 'activities/heart',
    list: 'activities-heart',
    reading: ({ dateTime, value }) => readingAt(dateTime, value?.restingHeartRate),
  },
  heartRateVariability: {
    scope: 'HEARTRATE',
    path: 'hrv',
    list: 'hrv',
    reading: ({ dateTime, value }) => readingAt(dateTime, value?.dailyRmssd),
  },
  breathing: {
    scope: 'RESPIRATORY_RATE',
    path: 'br',
    list: 'br',
    reading: ({ dateTime, value }) => readingAt(dateTime, value?.breathingRate),
  },
  oxygen: {
    scope: 'OXYGEN_SATURATION',
    path: 'spo2',
    reading: ({ dateTime, value }) => readingAt(dateTime, value?.avg),
  },
  oxygenUptake: {
    scope: 'CARDIO_FITNESS',
    path: 'cardioscore',
    list: 'cardioScore',
    // Some values are a range, such as "42-46": use its start.
    reading: ({ dateTime, value }) => readingAt(dateTime, parseFloat(value?.vo2Max)),
  },
};

/** Returns whether the user's sign-in allows to read a kind, or 'never' if Fitbit doesn't have it. */
export function fitbitAccess(kind: HealthKind, token: FitbitToken | null): 'yes' | 'no' | 'never' {
  const request = requests[kind];
  if (!request) return 'never';
  return token?.scope.includes(request.scope) ? 'yes' : 'no';
}

/** False for a day without a value, which Fitbit sends as 0 or leaves out. */
const hasValue = (reading: object): boolean => !('value' in reading) || Number(reading.value) > 0;

/** Splits a range of days into parts that Fitbit accepts, such as "2024-01-01/2024-01-30". */
function splitRange(from: Date, to: Date): string[] {
  const parts: string[] = [];
  for (let start = dayjs(from).startOf('day'); !start.isAfter(to); start = start.add(maxDays, 'day')) {
    const last = start.add(maxDays - 1, 'day');
    parts.push([start, last.isAfter(to) ? dayjs(to) : last].map((day) => day.format('YYYY-MM-DD')).join('/'));
  }
  return parts;
}

/**
 * Reads a kind from Fitbit, oldest first, without days that have no value. Returns nothing for a kind
 * that Fitbit doesn't have, and rejects if the request fails.
 */
export async function readFitbit<Kind extends HealthKind>(
  kind: Kind,
  from: Date,
  to: Date,
): Promise<HealthReadings[Kind][]> {
  const request = requests[kind];
  const userId = encodeURIComponent(fitbitLogin.token?.user_id || '-');
  if (!request) return [];
  const { version = '1', scope, path, list, language = unitsPoundsFahrenheit, reading } = request;
  const entries: unknown[] = [];
  for (const days of splitRange(from, to)) {
    const answer = await fitbitLogin.get({
      path: `${version}/user/${userId}/${path}/date/${days}.json`,
      language,
      scope,
    });
    const found = list ? answer?.[list] : answer;
    if (Array.isArray(found)) entries.push(...found);
  }
  return entries
    .map(reading)
    .filter(hasValue)
    .sort((a, b) => a.from.getTime() - b.from.getTime());
}
