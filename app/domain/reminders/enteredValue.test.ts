import type { ValueKind } from '../catalogues/measurementValues';
import { valueKindOf, parseEnteredValue, type EnteredValue } from './enteredValue';
import type { DayReminder } from '../records/dayReminders';

test.each<[ValueKind | null, EnteredValue, object]>([
  [null, {}, {}],
  ['scale', {}, { problem: 'check_in_missing_message' }],
  ['scale', { value: '0' }, { value: 0 }],
  ['number', { value: '' }, { problem: 'check_in_missing_message' }],
  ['number', { value: '0' }, { value: 0 }],
  ['number', { value: '70,5' }, { value: 70.5 }],
  ['number', { value: '-2,1' }, { value: -2.1 }],
  ['yesNo', {}, { problem: 'check_in_missing_message' }],
  ['yesNo', { value: 'No' }, { value: 'No' }],
  ['words', { value: ' dark yellow ' }, { value: 'dark yellow' }],
  ['pressure', { value: '120' }, { problem: 'check_in_missing_message' }],
  ['pressure', { value: '120', lower: '130' }, { problem: 'vitals_sistolic_message' }],
  ['pressure', { value: '104', lower: '48' }, { value: { top: 104, bottom: 48 } }],
])('parses %s %j as %j', (measure, entered, reading) =>
  expect(parseEnteredValue(measure, entered)).toEqual(reading),
);

test.each([
  ['Well Being', '/10', 'scale'],
  ['Grip Strength', 'kg', 'number'],
  ['Swollen Ankles', 'Yes/No', 'yesNo'],
  ['Urine Color', '', 'words'],
])('a reminder of %s in "%s" asks for a %s', (plan_name, unit, kind) => {
  const reminder = { reminder_type: 'plan_reminder', isMeasurement: true, plan_name, unit } as DayReminder;
  expect(valueKindOf(reminder)).toBe(kind);
});
