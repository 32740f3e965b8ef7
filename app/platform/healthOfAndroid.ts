/*
 * Reads health data from Health Connect and turns it into spans of time with values and, where a
 * record tells, a zone in minutes. `connect` asks for read access to the record types behind the
 * wanted kinds. `read` and `averages` check that access again before they query, and throw a
 * `HealthRefusal` without it. The `sources` table decides how a kind is read: most go through all
 * pages of single records, while steps and average heart rates are aggregated day by day.
 */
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
import { HealthRefusal } from './healthRefusal';

/**
 * `toISOString` writes UTC, so a local midnight at +01:00 goes out as 23:00Z of the day before.
 * `as const` keeps the operator a literal type instead of a plain string.
 */
const between = (from: Date, to: Date) =>
  ({ operator: 'between', startTime: from.toISOString(), endTime: to.toISOString() }) as const;

async function allRecords<Type extends RecordType>(
  type: Type,
  from: Date,
  to: Date,
): Promise<RecordResult<Type>[]> {
  const records: RecordResult<Type>[] = [];
  let pageToken: string | undefined;
  do {
    // The first request has no token. Later ones repeat the same filter with the token of the page
    // before.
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

/** Records that hold something, and what each of them says. */
const source = <Type extends RecordType>(
  record: Type,
  readingsOf: (record: RecordResult<Type>) => Span[],
): Source => ({
  record,
  // `flatMap` lets one record give several spans or none: a heart rate record with three samples
  // becomes three.
  read: async (from, to) => (await allRecords(record, from, to)).flatMap(readingsOf),
});

interface Offset {
  totalSeconds: number;
}

/** The package's types lack the offsets of some records, which come all the same. */
interface Timed {
  zoneOffset?: Offset | null;
  startZoneOffset?: Offset | null;
  endZoneOffset?: Offset | null;
}

/** Where the clocks were then, if whatever recorded it has told. */
function zoneOf(record: object): Pick<Span, 'zone'> {
  const { zoneOffset, startZoneOffset, endZoneOffset } = record as Timed;
  // Records of one moment have `zoneOffset`. For the others the end wins over the start, so a
  // night that began at +3600 and ended at 0 gets zone 0.
  const offset = zoneOffset ?? endZoneOffset ?? startZoneOffset;
  // Seconds become minutes: -18000 gives -300. An offset of zero seconds is still an object and
  // gives `zone: 0`; without an offset the key is left out.
  return offset ? { zone: offset.totalSeconds / 60 } : {};
}

const moment = (record: { time: string }): Span => ({
  from: new Date(record.time),
  to: new Date(record.time),
  ...zoneOf(record),
});
const span = (record: { startTime: string; endTime: string }): Span => ({
  from: new Date(record.startTime),
  to: new Date(record.endTime),
  ...zoneOf(record),
});

/** What the phone works out for each day of this time, midnight to midnight. */
async function byDay<Result>(
  from: Date,
  to: Date,
  ofDay: (filter: ReturnType<typeof between>) => Promise<Result>,
) {
  const days: (Span & { result: Result })[] = [];
  // Gives no days if `from` isn't before `to`. From 23:00 to 07:00 it gives two: 23:00 to midnight
  // and midnight to 07:00.
  for (let start = from; start < to;) {
    // The constructor carries day 32 over into the next month and finds local midnight even when
    // the clocks change. Adding 24 hours wouldn't.
    const midnight = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1);
    const end = midnight < to ? midnight : to;
    days.push({ from: start, to: end, result: await ofDay(between(start, end)) });
    start = end;
  }
  return days;
}

/** It adds up a day without counting the steps of phone and watch twice. */
async function readSteps(from: Date, to: Date) {
  const days = await byDay(from, to, (timeRangeFilter) =>
    aggregateRecord({ recordType: 'Steps', timeRangeFilter }),
  );
  // Days without steps are left out, not reported as 0.
  return days.flatMap(({ result, ...day }) =>
    result.COUNT_TOTAL > 0 ? [{ ...day, value: result.COUNT_TOTAL }] : [],
  );
}

async function averageHeartRates(from: Date, to: Date): Promise<DayAverage[]> {
  const days = await byDay(from, to, (timeRangeFilter) =>
    aggregateRecord({ recordType: 'HeartRate', timeRangeFilter }),
  );
  // Without measurements there is no average to report, so `known`, their number, decides whether
  // the day counts.
  return days.flatMap(({ result: { BPM_AVG: value, MEASUREMENTS_COUNT: known }, ...day }) =>
    known > 0 ? [{ ...day, value, known }] : [],
  );
}

/**
 * A kind that isn't listed here is skipped by `connect` and read as empty.
 */
const sources: Partial<Record<HealthKind, Source>> = {
  steps: { record: 'Steps', read: readSteps },
  sleep: source('SleepSession', (session) => [{ ...span(session), stage: null }]),
  water: source('Hydration', (drink) => [{ ...span(drink), value: drink.volume.inMilliliters }]),
  weight: source('Weight', (one) => [{ ...moment(one), value: one.weight.inKilograms }]),
  height: source('Height', (one) => [{ ...moment(one), value: one.height.inMeters * 100 }]),
  heartRate: source('HeartRate', ({ samples, ...record }) =>
    samples.map(({ time, beatsPerMinute }) => ({
      from: new Date(time),
      to: new Date(time),
      value: beatsPerMinute,
      ...zoneOf(record),
    })),
  ),
  bloodPressure: source('BloodPressure', (one) => [
    {
      ...moment(one),
      systolic: one.systolic.inMillimetersOfMercury,
      diastolic: one.diastolic.inMillimetersOfMercury,
    },
  ]),
};

const isOf = (record: RecordType) => (one: { recordType?: string; accessType?: string }) =>
  one.recordType === record && one.accessType === 'read';

/** What an Android phone knows. */
export const healthOfAndroid: HealthStore = {
  async connect(kinds) {
    // `flatMap` drops the empty arrays of kinds without a source.
    const wanted = kinds.flatMap((kind) => sources[kind]?.record ?? []);
    if (wanted.length === 0 || !(await initialize())) return false;
    const granted = await requestPermission(
      wanted.map((recordType) => ({ accessType: 'read', recordType }) as const),
    );
    // One granted record type is enough for true. `expectAccess` later checks each kind by itself.
    return wanted.some((record) => granted.some(isOf(record)));
  },

  async read(kind, from, to) {
    const source = sources[kind];
    if (!source) return [];
    await expectAccess(source);
    return source.read(from, to);
  },

  async averages(kind, from, to) {
    // Null means that this store has no averages for the kind; an empty array means that no day
    // had measurements.
    if (kind !== 'heartRate') return null;
    await expectAccess(sources.heartRate!);
    return averageHeartRates(from, to);
  },
};

/** A yes can be taken back in the phone's settings at any time, for each kind by itself. */
async function expectAccess({ record }: Source): Promise<void> {
  // The package must be initialized before other calls, and a read may come without `connect` in
  // this run.
  await initialize();
  if (!(await getGrantedPermissions()).some(isOf(record))) throw new HealthRefusal(record);
}

/** Older phones have no Health Connect until the person gets it, or an outdated one. */
export const isMissing = async (): Promise<boolean> =>
  (await getSdkStatus()) === SdkAvailabilityStatus.SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED;

const shopPage = 'market://details?id=com.google.android.apps.healthdata';

export async function openSettings(): Promise<void> {
  // If nothing on the phone can open the store link, the rejection is swallowed and nothing
  // happens.
  if (await isMissing()) await Linking.openURL(shopPage).catch(() => undefined);
  else openHealthConnectSettings();
}
