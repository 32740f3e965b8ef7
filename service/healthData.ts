import dayjs from 'dayjs';
import type { FastifyInstance } from 'fastify';

/*
 * Stands in for the health data of a phone: the same sleep, steps and measurements every day. Tests set other
 * readings.
 */

interface Reading {
  from: string;
  to: string;
  /** When the watch syncs the reading to the phone. Missing if that happens at once. */
  availableFrom?: string;
  [field: string]: unknown;
}

const timeAtMinute = (day: dayjs.Dayjs, minutes: number) => day.startOf('day').add(minutes, 'minute');
/** Creates a reading. Its times are minutes after the day's midnight, or before it if negative. */
const createReading = (day: dayjs.Dayjs, fromMinute: number, toMinute: number, fields: object): Reading => ({
  from: timeAtMinute(day, fromMinute).toISOString(),
  to: timeAtMinute(day, toMinute).toISOString(),
  ...fields,
});
/** Returns a function that lists the readings of a day: a single one, at this hour. */
const createAtHour = (hour: number, fields: object) => (day: dayjs.Dayjs) => [
  createReading(day, hour * 60, hour * 60, fields),
];
/** Returns a function that lists the readings of a day: a single one, with the day's total. */
const createDailyTotal = (value: number) => (day: dayjs.Dayjs) => [
  createReading(day, 0, 24 * 60 - 1, { value }),
];

/** The default readings of one day. Times are minutes after its midnight. */
const sampleReadings: Record<string, (day: dayjs.Dayjs) => Reading[]> = {
  // A watch syncs a night as a whole, after it has ended.
  sleep: (day) =>
    [
      createReading(day, -65, 425, { stage: 'inBed' }),
      createReading(day, -50, 60, { stage: 'core' }),
      createReading(day, 60, 130, { stage: 'deep' }),
      createReading(day, 130, 200, { stage: 'rem' }),
      createReading(day, 220, 420, { stage: 'core' }),
    ].map((part) => ({ ...part, availableFrom: timeAtMinute(day, 425).toISOString() })),
  steps: createDailyTotal(6240),
  swimming: createDailyTotal(800),
  cycling: createDailyTotal(5200),
  standing: createDailyTotal(95),
  activeMinutes: createDailyTotal(32),
  workouts: (day) => [createReading(day, 1080, 1125, { name: 'Running', distance: 6100, calories: 410 })],
  mindfulness: (day) => [createReading(day, 390, 400, { value: 10 })],
  water: createAtHour(9, { value: 250 }),
  weight: createAtHour(7, { value: 72.4 }),
  height: createAtHour(7, { value: 176 }),
  bodyFat: createAtHour(7, { value: 21.3 }),
  temperature: createAtHour(7, { value: 36.6 }),
  bloodPressure: createAtHour(7, { systolic: 121, diastolic: 79 }),
  heartRate: createAtHour(7, { value: 64 }),
  restingHeartRate: createAtHour(7, { value: 58 }),
  heartRateVariability: createAtHour(7, { value: 43 }),
  oxygen: createAtHour(7, { value: 97 }),
  breathing: createAtHour(7, { value: 14 }),
  oxygenUptake: createAtHour(7, { value: 42 }),
};

/** Returns the start of each day from `from` to `to`. */
export const listDays = (from: dayjs.Dayjs, to: dayjs.Dayjs): dayjs.Dayjs[] =>
  Array.from({ length: Math.max(0, to.startOf('day').diff(from.startOf('day'), 'day') + 1) }, (_, days) =>
    from.startOf('day').add(days, 'day'),
  );

/** Adds a stand-in for the health data of a phone, and the address at which tests set other readings. */
export function addStandInHealthData(server: FastifyInstance): void {
  /** Readings set by a test, by kind: [] if the phone has none, null if the user denied access. */
  let testReadings: Record<string, Reading[] | null> = {};
  server.post<{ Body: typeof testReadings | undefined }>('/stand-in/health', ({ body }) => {
    testReadings = body ?? {};
    return { data: 1 };
  });

  /** Returns the kinds that the user allows the app to read. */
  server.get<{ Params: { kinds: string } }>('/stand-in/health/access/:kinds', ({ params: { kinds } }) =>
    kinds.split(',').filter((kind) => testReadings[kind] !== null),
  );

  server.get<{ Params: { kind: string }; Querystring: { from: string; to: string } }>(
    '/stand-in/health/:kind',
    ({ params: { kind }, query }) => {
      const [from, to] = [dayjs(query.from), dayjs(query.to)];
      if (testReadings[kind] === null) return [];
      const all =
        testReadings[kind] ?? listDays(from, to).flatMap((day) => sampleReadings[kind]?.(day) ?? []);
      const found = all.filter(({ availableFrom }) => !availableFrom || !dayjs().isBefore(availableFrom));
      return found.filter((reading) => !dayjs(reading.to).isBefore(from) && !dayjs(reading.to).isAfter(to));
    },
  );
}
