import { healthOfAndroid } from './healthOfAndroid';
import { healthOfIphone } from './healthOfIphone';

const start = new Date(2026, 2, 4, 23);
const end = new Date(2026, 2, 5, 7);
const mockFound: Record<string, object[]> = {};
const mockAsked: unknown[] = [];

jest.mock('@kingstinct/react-native-healthkit', () => {
  const query = async (type: string) => mockFound[type] ?? [];
  return {
    ...jest.requireActual('@kingstinct/react-native-healthkit/types'),
    isHealthDataAvailable: () => true,
    requestAuthorization: async (wanted: unknown) => mockAsked.push(wanted) > 0,
    queryCategorySamples: query,
    queryQuantitySamples: query,
    queryCorrelationSamples: query,
    queryStatisticsCollectionForQuantity: query,
    queryWorkoutSamples: () => query('workouts'),
  };
});
jest.mock('react-native-health-connect', () => ({
  initialize: async () => true,
  requestPermission: async (wanted: object[]) => wanted.slice(0, 1),
  readRecords: async (type: string, { pageToken }: { pageToken?: string }) =>
    pageToken ? { records: mockFound[pageToken] } : { records: mockFound[type], pageToken: 'more' },
  aggregateRecord: async ({ timeRangeFilter }: { timeRangeFilter: { startTime: string } }) => ({
    COUNT_TOTAL: new Date(timeRangeFilter.startTime).getDate() * 1000,
  }),
}));

const span = { startDate: start, endDate: end };
const read = { from: start, to: end };

test('what an iPhone knows comes in our units', async () => {
  Object.assign(mockFound, {
    HKCategoryTypeIdentifierSleepAnalysis: [
      { ...span, value: 0 },
      { ...span, value: 2 },
      { ...span, value: 5 },
    ],
    HKQuantityTypeIdentifierBodyFatPercentage: [{ ...span, quantity: 0.215 }],
    HKQuantityTypeIdentifierBodyMass: [{ ...span, quantity: 72.4 }],
    HKQuantityTypeIdentifierStepCount: [{ ...span, sumQuantity: { quantity: 6240 } }, span],
    HKCorrelationTypeIdentifierBloodPressure: [
      {
        ...span,
        objects: [
          { quantityType: 'HKQuantityTypeIdentifierBloodPressureDiastolic', quantity: 79 },
          { quantityType: 'HKQuantityTypeIdentifierBloodPressureSystolic', quantity: 121 },
        ],
      },
    ],
    workouts: [{ ...span, workoutActivityType: 11, totalDistance: { quantity: 6100 } }],
  });
  const found = async (kind: Parameters<typeof healthOfIphone.read>[0]) =>
    healthOfIphone.read(kind, start, end);
  expect(await found('sleep')).toEqual([
    { ...read, stage: 'inBed' },
    { ...read, stage: 'rem' },
  ]);
  expect(await found('bodyFat')).toEqual([{ ...read, value: 21.5 }]);
  expect(await found('weight')).toEqual([{ ...read, value: 72.4 }]);
  expect(await found('steps')).toEqual([{ ...read, value: 6240 }]);
  expect(await found('bloodPressure')).toEqual([{ ...read, systolic: 121, diastolic: 79 }]);
  expect(await found('workouts')).toEqual([{ ...read, name: 'Cross Training', distance: 6100, calories: 0 }]);
  expect(await found('activeMinutes')).toEqual([]);

  await healthOfIphone.connect(['bloodPressure', 'water']);
  expect(mockAsked).toEqual([
    {
      toRead: [
        'HKQuantityTypeIdentifierBloodPressureSystolic',
        'HKQuantityTypeIdentifierBloodPressureDiastolic',
        'HKQuantityTypeIdentifierDietaryWater',
      ],
    },
  ]);
});

test('what an Android phone knows, page by page, and its steps by day', async () => {
  const night = { startTime: start.toISOString(), endTime: end.toISOString() };
  Object.assign(mockFound, { SleepSession: [night], more: [night] });
  expect(await healthOfAndroid.read('sleep', start, end)).toEqual([
    { ...read, stage: null },
    { ...read, stage: null },
  ]);
  const midnight = new Date(2026, 2, 5);
  expect(await healthOfAndroid.read('steps', start, end)).toEqual([
    { from: start, to: midnight, value: 4000 },
    { from: midnight, to: end, value: 5000 },
  ]);
  expect(await healthOfAndroid.connect(['sleep'])).toBe(true);
  expect(await healthOfAndroid.connect(['sleep', 'steps'])).toBe(false);
});
