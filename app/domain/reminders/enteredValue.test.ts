import type { Measure } from '../vitals';
import { measureOf, readEntered, type Entered } from './enteredValue';
import type { DayReminder } from './types';

test.each<[Measure | null, Entered, object]>([
  [null, {}, {}],
  ['scale', {}, { problem: 'check_in_missing_message' }],
  ['scale', { value: '0' }, { value: 0 }],
  ['number', { value: '' }, { problem: 'check_in_missing_message' }],
  ['number', { value: '70,5' }, { value: 70.5 }],
  ['pressure', { value: '120' }, { problem: 'check_in_missing_message' }],
  ['pressure', { value: '45', lower: '30' }, { problem: 'systolic_alert' }],
  ['pressure', { value: '120', lower: '40' }, { problem: 'disystolic_alert' }],
  ['pressure', { value: '120', lower: '130' }, { problem: 'vitals_sistolic_message' }],
  ['pressure', { value: '120', lower: '80' }, { value: { top: 120, bottom: 80 } }],
])('%s %j gives %j', (measure, entered, reading) => expect(readEntered(measure, entered)).toEqual(reading));

test('well-being is rated from 0 to 10, a weight is not', () => {
  const measurement = { reminder_type: 'plan_reminder', isMeasurement: true, plan_name: 'Well Being' };
  const measureIn = (unit: string) => measureOf({ ...measurement, unit } as DayReminder);
  expect([measureIn('/10'), measureIn('kg')]).toEqual(['scale', 'number']);
});
