import { parseTime } from '../basics/dates';
import type { TrackerKind } from '../catalogues/trackers';
import { toStoredReading } from '../catalogues/weatherReadings';
import { blankEntry, freshCheckIn, withEntries, type CheckIn, type CheckInEntry } from './checkIn';
import { badgeOf, countUsage, hasEntries, describeStep, findAdjacentStep, stepOf, stepsInUse } from './steps';

const time = '2024-05-22 08:15:00';
const format = {
  clock: (text: string) => text.slice(11, 16),
  day: (day: string) => day.slice(5),
  isCelsius: true,
};

const checkInWith = <Kind extends TrackerKind>(
  kind: Kind,
  ...entries: Partial<CheckInEntry<Kind>>[]
): CheckIn =>
  withEntries(
    freshCheckIn(parseTime(time)),
    kind,
    entries.map((entry) => ({ ...blankEntry(kind, time), ...entry })) as CheckInEntry<Kind>[],
  );

const gas = { id: 700, name: 'Gas', category_id: 24 };
const oily = { id: 801, name: 'Oily', category_id: 102 };

test.each<[string, TrackerKind, CheckIn, number | 'tick' | undefined, string]>([
  ['nothing', 'mood', freshCheckIn(new Date()), undefined, 'How are you feeling?'],
  ['no form chosen', 'stool', checkInWith('stool', { notes: 'later' }), undefined, 'Been to the bathroom?'],
  ['no movement', 'stool', checkInWith('stool', { s_type: 1 }), 1, 'No movement at 08:15'],
  ['urine alone', 'stool', checkInWith('stool', { s_type: 1, urine_quant: '250.5' }), 1, 'Urine 250.5 ml at 08:15'],
  ['two', 'stool', checkInWith('stool', { s_type: 4, quant: 2 }, { s_type: 2 }), 2,
    'Medium Type 3 at 08:15, Small Type 1 at 08:15'],
  ['factors of all steps', 'factor', checkInWith('stool', { s_type: 4, factors: [gas] }, { s_type: 4, factors: [gas] }), 1, 'Gas'],
  ['factors of meals, no food', 'nutrition', checkInWith('factor', oily), 'tick', 'Factors: Oily'],
  ['those of two days', 'nutrition', checkInWith('factor', oily, { ...oily, date_time: '2024-05-21 07:00:00' }), 'tick',
    'Factors: Oily · 05-21: Oily'],
  ['a middling mood', 'mood', checkInWith('mood', { value: 5 }), 1, 'Fine 5/10'],
  ['a great mood', 'mood', checkInWith('mood', { value: 9, factors: [gas] }), 1, 'Great 9/10, Gas'],
  ['a whole blood pressure', 'measurement',
    checkInWith('measurement', { name: 'backend_bp', value: { top: '120', bottom: '80' } }, { name: 'Waist', value: '0' }),
    1, 'Blood Pressure'],
  ['half a blood pressure', 'measurement',
    checkInWith('measurement', { name: 'backend_bp', value: { top: '120', bottom: '' } }), undefined, 'What did you measure?'],
  ['answers and values below zero', 'measurement',
    checkInWith('measurement', { name: 'Fasting', value: 'Yes' }, { name: 'Base excess', value: '-2,5' }, { name: 'Waist', value: '0,0' }),
    2, 'Fasting, Base excess'],
  ['an entry of another day', 'stool', checkInWith('stool', { s_type: 2 }, { s_type: 3, start_time: '2024-05-21 07:00:00' }), 2,
    'Small Type 1 at 08:15 · 05-21: Small Type 2 at 07:00'],
  ['frost', 'weather', checkInWith('weather', { temperature: '0', location: 'Oslo' }), 1, 'Oslo: 0 °C'],
  ['a diary in HTML', 'diary', checkInWith('diary', { msg: '<p>Me &amp; you</p>' }), 'tick', 'Me & you'],
])('describes %s in a step’s row (%s)', (_, kind, checkIn, badge, line) => {
  expect([badgeOf(checkIn, stepOf(kind)), describeStep(checkIn, stepOf(kind), format)]).toEqual([badge, line]);
}); // prettier-ignore

test('shows degrees in the user’s unit', () => {
  const checkIn = checkInWith('weather', { temperature: toStoredReading('temperature', '67', false) });
  expect(describeStep(checkIn, stepOf('weather'), { ...format, isCelsius: false })).toBe('67 °F');
});

test('skips trackers that are switched off or have no screen', () => {
  const order = [{ id: 13 }, { id: 11 }, { id: 10 }, { id: 12 }];
  const steps = stepsInUse(
    order,
    ({ kind }) => kind !== 'stool',
    (route) => route !== 'SleepTracker',
  );
  expect(steps.map(({ kind }) => kind)).toEqual(['mood', 'weather']);
  expect(findAdjacentStep(steps, 'mood', 1)?.kind).toBe('weather');
  expect(findAdjacentStep(steps, 'mood', -1)).toBeUndefined();
  expect(findAdjacentStep(steps, 'weather', 1)).toBeUndefined();
  // A tracker that was switched off while its step was open.
  expect(findAdjacentStep(steps, 'stool', 1)?.kind).toBe('weather');
});

test('knows which entries can be saved, and counts them for the analytics', () => {
  const checkIn = checkInWith('mood', { value: 3 });
  expect([hasEntries(checkIn), hasEntries(checkInWith('mood', { moodNotes: 'so so' }))]).toEqual([
    true,
    false,
  ]);
  expect(countUsage(checkIn)).toMatchObject({ '1-diary': 0, '13-mood': 1 });
  expect(countUsage(checkInWith('factor', oily))).toMatchObject({ '2-factor': 1, '6-nutrition': 100 });
});
