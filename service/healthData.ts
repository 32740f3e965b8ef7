import dayjs from 'dayjs';
import type { FastifyInstance } from 'fastify';

/*
 * Stands in for what a phone knows of its person's health: the same unhurried days and nights, one after the other. Tests
 * say what they need instead.
 */

interface Reading {
  from: string;
  to: string;
  /** When the watch hands it in; at once, without it. */
  handedIn?: string;
  [field: string]: unknown;
}

const time = (day: dayjs.Dayjs, minutes: number) => day.startOf('day').add(minutes, 'minute');
const span = (day: dayjs.Dayjs, from: number, to: number, fields: object): Reading => ({
  from: time(day, from).toISOString(),
  to: time(day, to).toISOString(),
  ...fields,
});
const moment = (hour: number, fields: object) => (day: dayjs.Dayjs) => [
  span(day, hour * 60, hour * 60, fields),
];
const total = (value: number) => (day: dayjs.Dayjs) => [span(day, 0, 24 * 60 - 1, { value })];

/** What one day brings, in minutes after its midnight. */
const ofDay: Record<string, (day: dayjs.Dayjs) => Reading[]> = {
  // A watch hands a night in as a whole, after it.
  sleep: (day) =>
    [
      span(day, -65, 425, { stage: 'inBed' }),
      span(day, -50, 60, { stage: 'core' }),
      span(day, 60, 130, { stage: 'deep' }),
      span(day, 130, 200, { stage: 'rem' }),
      span(day, 220, 420, { stage: 'core' }),
    ].map((part) => ({ ...part, handedIn: time(day, 425).toISOString() })),
  steps: total(6240),
  swimming: total(800),
  cycling: total(5200),
  standing: total(95),
  activeMinutes: total(32),
  workouts: (day) => [span(day, 1080, 1125, { name: 'Running', distance: 6100, calories: 410 })],
  mindfulness: (day) => [span(day, 390, 400, { value: 10 })],
  water: moment(9, { value: 250 }),
  weight: moment(7, { value: 72.4 }),
  height: moment(7, { value: 176 }),
  bodyFat: moment(7, { value: 21.3 }),
  temperature: moment(7, { value: 36.6 }),
  bloodPressure: moment(7, { systolic: 121, diastolic: 79 }),
  heartRate: moment(7, { value: 64 }),
  restingHeartRate: moment(7, { value: 58 }),
  heartRateVariability: moment(7, { value: 43 }),
  oxygen: moment(7, { value: 97 }),
  breathing: moment(7, { value: 14 }),
  oxygenUptake: moment(7, { value: 42 }),
};

export const eachDay = (from: dayjs.Dayjs, to: dayjs.Dayjs): dayjs.Dayjs[] =>
  Array.from({ length: Math.max(0, to.startOf('day').diff(from.startOf('day'), 'day') + 1) }, (_, days) =>
    from.startOf('day').add(days, 'day'),
  );

export function addHealthData(server: FastifyInstance): void {
  /** The readings that a test has set, by kind. `{ sleep: [] }` for a phone without any, null for one that refuses them. */
  let set: Record<string, Reading[] | null> = {};
  server.post<{ Body: typeof set | undefined }>('/stand-in/health', ({ body }) => {
    set = body ?? {};
    return { data: 1 };
  });

  /** Which of these kinds the person allows. */
  server.get<{ Params: { kinds: string } }>('/stand-in/health/access/:kinds', ({ params: { kinds } }) =>
    kinds.split(',').filter((kind) => set[kind] !== null),
  );

  server.get<{ Params: { kind: string }; Querystring: { from: string; to: string } }>(
    '/stand-in/health/:kind',
    ({ params: { kind }, query }) => {
      const [from, to] = [dayjs(query.from), dayjs(query.to)];
      if (set[kind] === null) return [];
      const all = set[kind] ?? eachDay(from, to).flatMap((day) => ofDay[kind]?.(day) ?? []);
      const found = all.filter(({ handedIn }) => !handedIn || !dayjs().isBefore(handedIn));
      return found.filter((reading) => !dayjs(reading.to).isBefore(from) && !dayjs(reading.to).isAfter(to));
    },
  );
}
