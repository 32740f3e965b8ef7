import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { othersReports } from '@/store/othersReports';
import { lastUpdateText } from './reportCaption';

test('shows the time of the last update in the owner’s time zone', async () => {
  await journal.load();
  // In Berlin it is ten to two, the next day.
  jest.useFakeTimers({ now: new Date('2024-05-22T23:50:00Z') });
  const father = { id: 1, user_id: 7, user: 'karl', last_synced: '2024-05-22T23:40:00.000Z' };
  const seenFrom = (time_zone?: string) => {
    GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents: [{ ...father, time_zone }] });
    return lastUpdateText({ source: othersReports(7) });
  };
  expect(seenFrom('America/New_York')).toBe('Updated today, 7:40 PM');
  expect(seenFrom('Asia/Tokyo')).toBe('Updated today, 8:40 AM');
  jest.useRealTimers();
});
