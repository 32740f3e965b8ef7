/*
 * Runs the stores for HealthKit and Health Connect against mocked native packages and compares
 * what they return with the app's kinds and units. A test puts raw records into `mockFound` under
 * their type, and the mocked queries hand them out whatever time was asked for. `mockFound` and
 * `mockAsked` are shared and never reset, so records of one test are still there in the next. One
 * test also compares the requested access with `app.json`, which it looks for in the working
 * directory.
 */
import { WorkoutActivityType } from '@kingstinct/react-native-healthkit/types';
import { readFileSync } from 'node:fs';
import { Linking } from 'react-native';
import { requestPermission } from 'react-native-health-connect';
import { healthKindNames } from '@/domain/catalogues/healthKinds';
import german from '@/i18n/gr/lists';
import { healthConnect, openSettings } from './healthConnect';
import { HealthAccessDenied } from './HealthAccessDenied';
import { healthKit, workoutName } from './healthKit';

/**
 * Months count from 0, so this is 4 March, 23:00, until 07:00 the next day, in local time. The
 * span crosses midnight so that the steps must be split into two days.
 */
const start = new Date(2026, 2, 4, 23);
const end = new Date(2026, 2, 5, 7);
/**
 * Jest moves `jest.mock` above the imports and lets its factories use outer variables only if
 * their names start with `mock`.
 */
const mockFound: Record<string, object[]> = {};
const mockAsked: unknown[] = [];
/**
 * Hydration is left out on purpose: the last test needs water to be refused.
 */
const mockAllowed = ['SleepSession', 'Steps', 'HeartRate', 'Weight'].map((recordType) => ({
  accessType: 'read',
  recordType,
}));

jest.mock('@kingstinct/react-native-healthkit', () => {
  // A type without records gives an empty list, as for `activeMinutes` below.
  const query = async (type: string) => mockFound[type] ?? [];
  return {
    ...jest.requireActual('@kingstinct/react-native-healthkit/types'),
    isHealthDataAvailable: () => true,
    // `push` returns the new length, so this notes the request and answers true at once.
    requestAuthorization: async (wanted: unknown) => mockAsked.push(wanted) > 0,
    queryCategorySamples: query,
    queryQuantitySamples: query,
    queryCorrelationSamples: query,
    queryStatisticsCollectionForQuantity: query,
    // Workouts are queried without a type identifier, so they get a key of their own.
    queryWorkoutSamples: () => query('workouts'),
  };
});
jest.mock('react-native-health-connect', () => ({
  initialize: async () => true,
  requestPermission: jest.fn(async () => mockAllowed),
  getGrantedPermissions: async () => mockAllowed,
  // Android 8
  getSdkStatus: async () => 1,
  SdkAvailabilityStatus: {
    SDK_UNAVAILABLE: 1,
    SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED: 2,
    SDK_AVAILABLE: 3,
  },
  // Each type has two pages: the first call gets its own records and the token "more", the second
  // gets `mockFound.more` and no token, which ends the reading.
  readRecords: async (type: string, { pageToken }: { pageToken?: string }) =>
    pageToken ? { records: mockFound[pageToken] } : { records: mockFound[type], pageToken: 'more' },
  aggregateRecord: async ({ timeRangeFilter }: { timeRangeFilter: { startTime: string } }) => {
    // The result depends on the local day on which the filter starts: 4 March gives 4000 steps, 5
    // March gives 5000 and an average of 65.
    const day = new Date(timeRangeFilter.startTime).getDate();
    return { COUNT_TOTAL: day * 1000, BPM_AVG: 60 + day, MEASUREMENTS_COUNT: 300 };
  },
}));

const span = { startDate: start, endDate: end };
/**
 * The uuid ties a part of a correlation to the single sample with the same uuid, which holds the
 * value in other units.
 */
const pressure = (which: string, uuid: string) => ({
  quantityType: `HKQuantityTypeIdentifierBloodPressure${which}`,
  uuid,
});
const read = { from: start, to: end };

test('maps every HealthKit workout to a name in the exercise list', () => {
  // A numeric enum also maps its numbers back to names, so its values contain strings that must
  // go.
  const types = Object.values(WorkoutActivityType).filter((type) => typeof type === 'number');
  const names = types.map((type) => workoutName(type as WorkoutActivityType).toLowerCase());
  const listed = german.names.split('\n').map((row) => row.split(' = ')[0].toLowerCase());
  // Comparing the list with an empty one makes a failure show the names that are missing.
  expect(names.filter((name) => !listed.includes(name))).toEqual([]);
});

test("reads HealthKit data in the app's units", async () => {
  Object.assign(mockFound, {
    HKCategoryTypeIdentifierSleepAnalysis: [
      { ...span, value: 0 },
      { ...span, value: 2 },
      { ...span, value: 5 },
    ],
    HKQuantityTypeIdentifierBodyFatPercentage: [{ ...span, quantity: 0.215 }],
    HKQuantityTypeIdentifierBodyMass: [
      { ...span, quantity: 72.4, metadata: { HKTimeZone: 'America/New_York' } },
    ],
    HKQuantityTypeIdentifierOxygenSaturation: [
      {
        startDate: new Date(2026, 2, 4),
        endDate: new Date(2026, 2, 5),
        averageQuantity: { quantity: 0.96 },
        mostRecentQuantityDateInterval: { from: start, to: start },
      },
      span,
    ],
    HKQuantityTypeIdentifierStepCount: [{ ...span, sumQuantity: { quantity: 6240 } }, span],
    HKCorrelationTypeIdentifierBloodPressure: [
      {
        ...span,
        objects: [
          { ...pressure('Diastolic', 'a79'), quantity: 10.5, unit: 'kPa' },
          { ...pressure('Systolic', 'a121'), quantity: 16.1, unit: 'kPa' },
        ],
      },
      // The person lets us read one of the two only.
      { ...span, objects: [{ ...pressure('Systolic', 'a120'), quantity: 16, unit: 'kPa' }] },
    ],
    HKQuantityTypeIdentifierBloodPressureSystolic: [
      { ...span, uuid: 'a120', quantity: 120 },
      { ...span, uuid: 'a121', quantity: 121 },
    ],
    HKQuantityTypeIdentifierBloodPressureDiastolic: [{ ...span, uuid: 'a79', quantity: 79 }],
    workouts: [{ ...span, workoutActivityType: 11, totalDistance: { quantity: 6100 } }],
  });
  const found = async (kind: Parameters<typeof healthKit.read>[0]) => healthKit.read(kind, start, end);
  // Three samples go in and two come out: the one with value 2 gives no span.
  expect(await found('sleep')).toEqual([
    { ...read, stage: 'inBed' },
    { ...read, stage: 'rem' },
  ]);
  expect(await found('bodyFat')).toEqual([{ ...read, value: 21.5 }]);
  // Before the clocks changed there.
  expect(await found('weight')).toEqual([{ ...read, value: 72.4, zone: -300 }]);
  // `known` is in seconds, from the start of the day to its latest measurement at 23:00. The
  // second entry has no average and drops out.
  expect(await healthKit.averages('oxygen', start, end)).toEqual([
    { from: new Date(2026, 2, 4), to: new Date(2026, 2, 5), value: 96, known: 23 * 3600 },
  ]);
  expect(await found('steps')).toEqual([{ ...read, value: 6240 }]);
  // 121 and 79 come from the samples with the uuids a121 and a79, not from the kPa values. The
  // pair with only one readable half gives nothing.
  expect(await found('bloodPressure')).toEqual([{ ...read, systolic: 121, diastolic: 79 }]);
  expect(await found('workouts')).toEqual([{ ...read, name: 'Cross Training', distance: 6100, calories: 0 }]);
  expect(await found('activeMinutes')).toEqual([]);

  await healthKit.connect(['bloodPressure', 'water']);
  // Blood pressure is asked for as its two quantities. The exact match also means that no earlier
  // test may connect to HealthKit.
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

test('reads all pages of Health Connect and aggregates steps by day', async () => {
  const night = { startTime: start.toISOString(), endTime: end.toISOString() };
  const elsewhere = { ...night, endZoneOffset: { id: '-05:00', totalSeconds: -18_000 } };
  // The second night comes only with the second page. Its offset of -18000 seconds is expected as
  // -300 minutes.
  Object.assign(mockFound, { SleepSession: [night], more: [elsewhere] });
  expect(await healthConnect.read('sleep', start, end)).toEqual([
    { ...read, stage: null },
    { ...read, stage: null, zone: -300 },
  ]);
  const midnight = new Date(2026, 2, 5);
  expect(await healthConnect.read('steps', start, end)).toEqual([
    { from: start, to: midnight, value: 4000 },
    { from: midnight, to: end, value: 5000 },
  ]);
  expect(await healthConnect.averages('heartRate', midnight, end)).toEqual([
    { from: midnight, to: end, value: 65, known: 300 },
  ]);
});

test('asks Health Connect for the access that the Android build declares', async () => {
  await healthConnect.connect([...healthKindNames]);
  const [asked] = jest.mocked(requestPermission).mock.lastCall!;
  // "SleepSession" becomes SLEEP, and "HeartRate" is split before its inner capital into
  // HEART_RATE.
  const words = asked.map(({ recordType }) => recordType.replace('Session', '').split(/\B(?=[A-Z])/));
  const wanted = words.map((parts) => `android.permission.health.READ_${parts.join('_').toUpperCase()}`);
  const { permissions } = JSON.parse(readFileSync('app.json', 'utf8')).expo.android;
  // Sorted, as the order doesn't matter. The match works both ways: a declared permission that is
  // never asked for fails, too.
  expect(permissions.filter((name: string) => name.includes('.health.')).sort()).toEqual(wanted.sort());
});

test('reads only permitted kinds, reports refusals and opens the store for a missing app', async () => {
  // Sleep is allowed and water isn't: one of them is enough for true.
  expect(await healthConnect.connect(['sleep', 'water'])).toBe(true);
  await expect(healthConnect.read('water', start, end)).rejects.toThrow(HealthAccessDenied);
  // The mock still grants other types, but none that was wanted.
  expect(await healthConnect.connect(['water'])).toBe(false);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openSettings();
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/^market:/));
});
