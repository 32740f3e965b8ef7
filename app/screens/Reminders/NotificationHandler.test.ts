import { takeReminder } from '@/services/quickLog';
import { AnnouncedReminders, readEntered, type Entered, type Measure } from './NotificationHandlerModel';

jest.mock('@/services/quickLog', () => ({ takeReminder: jest.fn(async () => undefined) }));
const mockPills = ['A', 'B'].map((name, reminder_id) => ({
  ...{ reminder_type: 'supp_reminder', time: '2024-05-22 08:00:00', name, reminder_id },
}));
jest.mock('@/store/GlobalStore', () => ({
  standingReminders: () => mockPills,
  notifItem: { data: { data: [] } },
}));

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

test('however often it is touched, each dose is logged once', async () => {
  const goBack = jest.fn();
  const announced = new AnnouncedReminders({ navigate: jest.fn(), goBack });
  const touches = [announced.take(announced.rows[0]), announced.takeAll(), announced.takeAll()];
  await Promise.all([...touches, announced.take(announced.rows[1])]);
  expect(jest.mocked(takeReminder).mock.calls.map(([reminder]) => reminder)).toEqual(mockPills);
  expect(goBack).toHaveBeenCalledTimes(1);
});
