import { Linking } from 'react-native';
import {
  aggregateRecord,
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  openHealthConnectSettings,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
  type RecordResult,
  type RecordType,
} from 'react-native-health-connect';
import type { HealthStore } from './health';
import type { DayAverage, HealthKind, Span } from './health.types';
import { HealthAccessDenied } from './HealthAccessDenied';

const between = (from: Date, to: Date) =>
  ({ operator: 'between', startTime: from.toISOString(), endTime: to.toISOString() }) as const;

/** Reads all pages of records of a type. */
async function allRecords<Type extends RecordType>(
  type: Type,
  from: Date,
  to: Date,
): Promise<RecordResult<Type>[]> {
  const records: RecordResult<Type>[] = [];
  let pageToken: string | undefined;
  do {
    const page = await readRecords(type, { timeRangeFilter: between(from, to), pageToken });
    records.push(...page.records);
    pageToken = page.pageToken || undefined;
  } while (pageToken);
  return records;
}

interface Source {
  record: RecordType;
  read(from: Date, to: Date): Promise<Span[]>;
}

/** Returns a source that reads all records of a type and converts each of them. */
const source = <Type extends RecordType>(
  record: Type,
  readingsOf: (record: RecordResult<Type>) => Span[],
): Source => ({
  record,
  read: async (from, to) => (await allRecords(record, from, to)).flatMap(readingsOf),
});

interface Offset {
  totalSeconds: number;
}

/** The package's types lack the time zone offsets of some records. */
interface Timed {
  zoneOffset?: Offset | null;
  startZoneOffset?: Offset | null;
  endZoneOffset?: Offset | null;
}

/** Returns the UTC offset of a record, if the recording device stored it. */
function zoneOf(record: object): Pick<Span, 'zone'> {
  const { zoneOffset, startZoneOffset, endZoneOffset } = record as Timed;
  const offset = zoneOffset ?? endZoneOffset ?? startZoneOffset;
  return offset ? { zone: offset.totalSeconds / 60 } : {};
}

/** Returns the span of a record with a single time. */
const spanOfMoment = (record: { time: string }): Span => ({
  from: new Date(record.time),
  to: new Date(record.time),
  ...zoneOf(record),
});
/** Returns the span of a record with a start and an end. */
const spanOf = (record: { startTime: string; endTime: string }): Span => ({
  from: new Date(record.startTime),
  to: new Date(record.endTime),
  ...zoneOf(record),
});

/**
 * Calls `ofDay` for each day between two times and returns the results with their days. Days start at
 * midnight, so the first and the last one may be parts of a day.
 */
async function aggregateByDay<Result>(
  from: Date,
  to: Date,
  ofDay: (filter: ReturnType<typeof between>) => Promise<Result>,
) {
  const days: (Span & { result: Result })[] = [];
  for (let start = from; start < to;) {
    const midnight = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1);
    const end = midnight < to ? midnight : to;
    days.push({ from: start, to: end, result: await ofDay(between(start, end)) });
    start = end;
  }
  return days;
}

/** Aggregates by day, because single records would count the steps of phone and watch twice. */
async function readSteps(from: Date, to: Date) {
  const days = await aggregateByDay(from, to, (timeRangeFilter) =>
    aggregateRecord({ recordType: 'Steps', timeRangeFilter }),
  );
  return days.flatMap(({ result, ...day }) =>
    result.COUNT_TOTAL > 0 ? [{ ...day, value: result.COUNT_TOTAL }] : [],
  );
}

async function averageHeartRates(from: Date, to: Date): Promise<DayAverage[]> {
  const days = await aggregateByDay(from, to, (timeRangeFilter) =>
    aggregateRecord({ recordType: 'HeartRate', timeRangeFilter }),
  );
  return days.flatMap(({ result: { BPM_AVG: value, MEASUREMENTS_COUNT: known }, ...day }) =>
    known > 0 ? [{ ...day, value, known }] : [],
  );
}

const sources: Partial<Record<HealthKind, Source>> = {
  steps: { record: 'Steps', read: readSteps },
  sleep: source('SleepSession', (session) => [{ ...spanOf(session), stage: null }]),
  water: source('Hydration', (drink) => [{ ...spanOf(drink), value: drink.volume.inMilliliters }]),
  weight: source('Weight', (weight) => [{ ...spanOfMoment(weight), value: weight.weight.inKilograms }]),
  height: source('Height', (height) => [{ ...spanOfMoment(height), value: height.height.inMeters * 100 }]),
  heartRate: source('HeartRate', ({ samples, ...record }) =>
    samples.map(({ time, beatsPerMinute }) => ({
      from: new Date(time),
      to: new Date(time),
      value: beatsPerMinute,
      ...zoneOf(record),
    })),
  ),
  bloodPressure: source('BloodPressure', (pressure) => [
    {
      ...spanOfMoment(pressure),
      systolic: pressure.systolic.inMillimetersOfMercury,
      diastolic: pressure.diastolic.inMillimetersOfMercury,
    },
  ]),
};

const isReadPermissionFor =
  (record: RecordType) => (permission: { recordType?: string; accessType?: string }) =>
    permission.recordType === record && permission.accessType === 'read';

/** Reads from Health Connect. */
export const healthConnect: HealthStore = {
  /** Asks for access. True if the user allows at least one of the kinds. */
  async connect(kinds) {
    const wanted = kinds.flatMap((kind) => sources[kind]?.record ?? []);
    if (wanted.length === 0 || !(await initialize())) return false;
    const granted = await requestPermission(
      wanted.map((recordType) => ({ accessType: 'read', recordType }) as const),
    );
    return wanted.some((record) => granted.some(isReadPermissionFor(record)));
  },

  async read(kind, from, to) {
    const source = sources[kind];
    if (!source) return [];
    await requireAccess(source);
    return source.read(from, to);
  },

  /** Returns null except for heart rates: the caller has to compute other averages. */
  async averages(kind, from, to) {
    if (kind !== 'heartRate') return null;
    await requireAccess(sources.heartRate!);
    return averageHeartRates(from, to);
  },
};

/** Throws `HealthAccessDenied` if the user has revoked the access to this data in the phone's settings. */
async function requireAccess({ record }: Source): Promise<void> {
  await initialize();
  if (!(await getGrantedPermissions()).some(isReadPermissionFor(record)))
    throw new HealthAccessDenied(record);
}

/**
 * True if Health Connect isn't installed or is outdated, on phones before Android 14. It has no version for Android 8,
 * where the store says so, and opening its settings would crash the app.
 */
export const needsInstallation = async (): Promise<boolean> =>
  (await getSdkStatus()) !== SdkAvailabilityStatus.SDK_AVAILABLE;

const storePage = 'market://details?id=com.google.android.apps.healthdata';

/** Opens the settings of Health Connect or, if it has to be installed first, its page in the store. */
export async function openSettings(): Promise<void> {
  if (await needsInstallation()) await Linking.openURL(storePage).catch(() => undefined);
  else openHealthConnectSettings();
}
