import { cycleSettings } from '@/domain/logs/cycles';
import { cycles } from '@/services/cycle';
import { journal } from '@/services/data';
import { PeriodForm } from './PeriodForm';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test('a new period leaves the person’s own lengths as they are', async () => {
  await journal.load();
  await journal.clear();
  const own = { cycle: 34, period: 6, luteal: 12 };
  await cycles.save({ stack_id: 5, track: 1, start_date: '2024-03-01', ...own });
  const form = new PeriodForm(5);
  for (const day of ['2024-04-04', '2024-05-08']) {
    form.choose(day);
    await form.save();
    expect(cycleSettings(journal, 5)).toMatchObject({ start_date: day, track: 1, ...own });
  }
});
