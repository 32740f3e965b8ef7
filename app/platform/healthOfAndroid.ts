import {
  aggregateRecord,
  initialize,
  readRecords,
  requestPermission,
  type RecordResult,
  type RecordType,
} from 'react-native-health-connect';
import type { HealthStore } from './health';
import type { HealthKind, Span } from './health.types';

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
  read: async (from, to) => (await allRecords(record, from, to)).flatMap(readingsOf),
});

const moment = (time: string): Span => ({ from: new Date(time), to: new Date(time) });
const span = ({ startTime, endTime }: { startTime: string; endTime: string }): Span => ({
  from: new Date(startTime),
  to: new Date(endTime),
});

/** The phone adds up a day without counting the steps of phone and watch twice. */
async function readSteps(from: Date, to: Date) {
  const totals = [];
  for (let start = from; start < to;) {
    const midnight = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1);
    const end = midnight < to ? midnight : to;
    const { COUNT_TOTAL } = await aggregateRecord({
      recordType: 'Steps',
      timeRangeFilter: between(start, end),
    });
    if (COUNT_TOTAL > 0) totals.push({ from: start, to: end, value: COUNT_TOTAL });
    start = end;
  }
  return totals;
}

const sources: Partial<Record<HealthKind, Source>> = {
  steps: { record: 'Steps', read: readSteps },
  sleep: source('SleepSession', (session) => [{ ...span(session), stage: null }]),
  water: source('Hydration', (drink) => [{ ...span(drink), value: drink.volume.inMilliliters }]),
  weight: source('Weight', ({ time, weight }) => [{ ...moment(time), value: weight.inKilograms }]),
  height: source('Height', ({ time, height }) => [{ ...moment(time), value: height.inMeters * 100 }]),
  heartRate: source('HeartRate', ({ samples }) =>
    samples.map(({ time, beatsPerMinute }) => ({ ...moment(time), value: beatsPerMinute })),
  ),
  bloodPressure: source('BloodPressure', ({ time, systolic, diastolic }) => [
    {
      ...moment(time),
      systolic: systolic.inMillimetersOfMercury,
      diastolic: diastolic.inMillimetersOfMercury,
    },
  ]),
};

/** What an Android phone knows. */
export const healthOfAndroid: HealthStore = {
  async connect(kinds) {
    const wanted = kinds.flatMap((kind) => sources[kind]?.record ?? []);
    if (wanted.length === 0 || !(await initialize())) return false;
    const granted = await requestPermission(
      wanted.map((recordType) => ({ accessType: 'read', recordType }) as const),
    );
    return wanted.every((record) => granted.some(({ recordType }) => recordType === record));
  },

  async read(kind, from, to) {
    await initialize();
    return sources[kind]?.read(from, to) ?? [];
  },
};
