import { findCycleSettings } from '@/domain/logs/cycles';
import { cycles } from '@/services/cycle';
import { appHooks, journal } from '@/services/data';
import { CycleEditor } from './CycleEditor';
import { PeriodForm } from './PeriodForm';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test("keeps the plan's lengths when a period is added", async () => {
  await journal.load();
  await journal.clear();
  const ownLengths = { cycle: 34, period: 6, luteal: 12 };
  await cycles.save({ stack_id: 5, track: 1, start_date: '2024-03-01', ...ownLengths });
  const form = new PeriodForm(5);
  for (const day of ['2024-04-04', '2024-05-08']) {
    form.setFirstDay(day);
    await form.save();
    expect(findCycleSettings(journal, 5)).toMatchObject({ start_date: day, track: 1, ...ownLengths });
  }
});

test('asks about the last first day that was entered, not about one that was expected', async () => {
  await journal.load();
  await journal.clear();
  await cycles.save({ stack_id: 5, track: 0, start_date: '2024-03-01', cycle: 28, period: 5, luteal: 14 });
  const ask = jest.spyOn(appHooks, 'ask').mockResolvedValue(false);
  const editor = new CycleEditor(5);
  editor.change({ start_date: '2024-05-02' });
  expect(await editor.save()).toBe(false);
  expect(ask.mock.calls[0][0]).toMatch(/1 Mar/);

  // A correction by two days isn't a new period.
  editor.change({ start_date: '2024-03-03' });
  expect([await editor.save(), ask.mock.calls.length]).toEqual([true, 1]);
  expect(findCycleSettings(journal, 5)).toMatchObject({ start_date: '2024-03-03' });
});

test.each([
  ['back by a month', '2024-03-10', 'Did your last period start on 10 Mar 2024, not on 10 Apr 2024?'],
  ['on by ten days', '2024-04-20', 'Did your last period start on 20 Apr 2024, not on 10 Apr 2024?'],
])('asks about both days if the last first day moves %s', async (_, day, question) => {
  await journal.load();
  await journal.clear();
  const lengths = { cycle: 28, period: 5, luteal: 14 };
  await cycles.save({ stack_id: 5, track: 0, start_date: '2024-04-10', ...lengths });
  const ask = jest.spyOn(appHooks, 'ask').mockReset().mockResolvedValue(true);
  const editor = new CycleEditor(5);
  editor.change({ start_date: day });
  expect(await editor.save()).toBe(true);
  expect(ask.mock.calls[0][0]).toBe(question);
});

test.each([
  ['corrects one that starts a day apart', '2024-02-02', undefined, ['2024-02-02', '2024-03-01']],
  ['corrects the last one if it is within a few days', '2024-02-28', undefined, ['2024-02-03', '2024-02-28']],
  ['on the same day changes nothing', '2024-02-03', undefined, ['2024-02-03', '2024-03-01']],
  ['ten days after another one is refused', '2024-02-13', /less than 15 days/, ['2024-02-03', '2024-03-01']],
])('adding an earlier period %s', async (_, day, problem, days) => {
  await journal.load();
  await journal.clear();
  const ask = jest.spyOn(appHooks, 'ask').mockReset();
  const lengths = { cycle: 28, period: 5, luteal: 14 };
  await cycles.save({ stack_id: 5, track: 0, start_date: '2024-03-01', ...lengths });
  await cycles.addPeriod({ stack_id: 5, start_date: '2024-02-03', ...lengths });
  const form = new PeriodForm(5);
  form.setFirstDay(day);
  if (problem) expect(form.problem).toMatch(problem);
  else expect([form.problem, await form.save()]).toEqual([undefined, true]);
  expect(form.cycles.map(({ start_date }) => start_date)).toEqual(days);
  expect(ask).not.toHaveBeenCalled();
});
