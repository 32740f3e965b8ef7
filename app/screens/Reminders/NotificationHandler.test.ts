import { takeReminder } from '@/services/quickLog';
import { AnnouncedReminders } from './NotificationHandlerModel';

jest.mock('@/services/quickLog', () => ({ takeReminder: jest.fn(async () => undefined) }));
const mockPills = ['A', 'B'].map((name, reminder_id) => ({
  ...{ reminder_type: 'supp_reminder', time: '2024-05-22 08:00:00', name, reminder_id },
}));
jest.mock('@/store/GlobalStore', () => ({
  standingReminders: () => mockPills,
  notifItem: { data: { data: [] } },
}));

test('however often it is touched, each dose is logged once', async () => {
  const goBack = jest.fn();
  const announced = new AnnouncedReminders({ navigate: jest.fn(), goBack });
  const touches = [announced.take(announced.rows[0]), announced.takeAll(), announced.takeAll()];
  await Promise.all([...touches, announced.take(announced.rows[1])]);
  expect(jest.mocked(takeReminder).mock.calls.map(([reminder]) => reminder)).toEqual(mockPills);
  expect(goBack).toHaveBeenCalledTimes(1);
});
