import { cycleSettings } from '@/domain/logs/cycles';
import { cycles } from '@/services/cycle';
import { above, journal } from '@/services/data';
import { CycleEditor } from './CycleEditor';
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

test('who names a new first day is asked about the last one that was named, not about one that was expected', async () => {
  await journal.load();
  await journal.clear();
  await cycles.save({ stack_id: 5, track: 0, start_date: '2024-03-01', cycle: 28, period: 5, luteal: 14 });
  const ask = jest.spyOn(above, 'ask').mockResolvedValue(false);
  const editor = new CycleEditor(5);
  editor.change({ start_date: '2024-05-02' });
  expect(await editor.save()).toBe(false);
  expect(ask.mock.calls[0][0]).toMatch(/1 Mar/);

  // The day that was meant in the first place is no new one.
  editor.change({ start_date: '2024-03-03' });
  expect([await editor.save(), ask.mock.calls.length]).toEqual([true, 1]);
  expect(cycleSettings(journal, 5)).toMatchObject({ start_date: '2024-03-03' });
});
