import dayjs from 'dayjs';
import { outsideServices } from '@/config/outsideServices';
import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { outsideClient } from './httpClient';

/** Who asks, as the person's sign-in at Fitbit left it. */
export interface FitbitAccess {
  fitbit_user_id: string | null;
  fitbit_token: string | null;
  /** What the token allows, in capitals. */
  fitbit_scopes: string | null;
}

interface Request<Kind extends HealthKind> {
  /** Without one, every token will do. */
  scope?: string;
  version?: string;
  path: string;
  /** Where the answer has its list. Without it, the answer is the list. */
  list?: string;
  reading(entry: any): HealthReadings[Kind];
}

/** Times come without a zone: they are the person's own. */
const time = (text: string): Date => dayjs(text).toDate();
const at = (text: string, value: unknown) => ({ from: time(text), to: time(text), value: Number(value) });

const kilogramsInPound = 0.45359237;

const requests: { [Kind in HealthKind]?: Request<Kind> } = {
  sleep: {
    version: '1.2',
    path: 'sleep',
    list: 'sleep',
    reading: ({ startTime, endTime }) => ({ from: time(startTime), to: time(endTime), stage: null }),
  },
  weight: {
    scope: 'WEIGHT',
    path: 'body/log/weight',
    list: 'weight',
    reading: ({ date, time, weight }) => at(`${date} ${time}`, weight * kilogramsInPound),
  },
  bodyFat: {
    scope: 'WEIGHT',
    path: 'body/log/fat',
    list: 'fat',
    reading: ({ date, time, fat }) => at(`${date} ${time}`, fat),
  },
  temperature: {
    scope: 'TEMPERATURE',
    path: 'temp/core',
    list: 'tempCore',
    reading: ({ dateTime, value }) => at(dateTime, (value - 32) / 1.8),
  },
  steps: {
    scope: 'ACTIVITY',
    path: 'activities/steps',
    list: 'activities-steps',
    reading: ({ dateTime, value }) => at(dateTime, value),
  },
  activeMinutes: {
    scope: 'ACTIVITY',
    path: 'activities/active-zone-minutes',
    list: 'activities-active-zone-minutes',
    reading: ({ dateTime, value }) => at(dateTime, value?.activeZoneMinutes),
  },
  heartRate: {
    scope: 'HEARTRATE',
    path: 'activities/heart',
    list: 'activities-heart',
    reading: ({ dateTime, value }) => at(dateTime, value?.restingHeartRate),
  },
  heartRateVariability: {
    scope: 'HEARTRATE',
    path: 'hrv',
    list: 'hrv',
    reading: ({ dateTime, value }) => at(dateTime, value?.dailyRmssd),
  },
  breathing: {
    scope: 'RESPIRATORY_RATE',
    path: 'br',
    list: 'br',
    reading: ({ dateTime, value }) => at(dateTime, value?.breathingRate),
  },
  oxygen: {
    scope: 'OXYGEN_SATURATION',
    path: 'spo2',
    reading: ({ dateTime, value }) => at(dateTime, value?.avg),
  },
  oxygenUptake: {
    scope: 'CARDIO_FITNESS',
    path: 'cardioscore',
    list: 'cardioScore',
    // Some are a range: "42-46".
    reading: ({ dateTime, value }) => at(dateTime, parseFloat(value?.vo2Max)),
  },
};

/** Whether the person's sign-in lets us read this kind, and Fitbit has it at all. */
export function fitbitGives(
  kind: HealthKind,
  { fitbit_scopes: scopes }: FitbitAccess,
): 'yes' | 'no' | 'never' {
  const request = requests[kind];
  if (!request) return 'never';
  return !request.scope || scopes?.includes(request.scope) ? 'yes' : 'no';
}

const isWhole = (reading: object): boolean => !('value' in reading) || Number.isFinite(reading.value);

/** The readings of all days from one to the other. An answer without any, also a refusal, is an empty list. */
export async function readFitbit<Kind extends HealthKind>(
  kind: Kind,
  from: Date,
  to: Date,
  { fitbit_user_id: person, fitbit_token: token }: FitbitAccess,
): Promise<HealthReadings[Kind][]> {
  const request = requests[kind];
  const { address } = outsideServices.fitbit;
  if (!request || !address || !person || !token) return [];
  const { version = '1', path, list, reading } = request;
  const days = [from, to].map((day) => dayjs(day).format('YYYY-MM-DD')).join('/');
  const { data } = await outsideClient.get(
    `${address.replace(/\/+$/, '')}/${version}/user/${encodeURIComponent(person)}/${path}/date/${days}.json`,
    // Weights and temperatures come in the units of this language: pounds and °F.
    { headers: { Authorization: `Bearer ${token}`, 'Accept-Language': 'en_US' }, validateStatus: () => true },
  );
  const entries = list ? data?.[list] : data;
  if (!Array.isArray(entries)) return [];
  return entries
    .map(reading)
    .filter(isWhole)
    .sort((one, other) => one.from.getTime() - other.from.getTime());
}
