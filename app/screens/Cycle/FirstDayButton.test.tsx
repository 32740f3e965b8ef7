import { act, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { findCycleSettings } from '@/domain/logs/cycles';
import type { Factor } from '@/domain/records/records';
import { cycles } from '@/services/cycle';
import { appHooks, journal } from '@/services/data';
import { FirstDayButton } from './FirstDayButton';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const [heavyFlow, spotting] = [662, 663];
const pregnancy = {
  id: 5,
  users_med_conditions_id: 5,
  name: 'Pregnancy',
  med_condition: 238,
  stack_id: planId,
};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 22, 20), doNotFake: ['nextTick', 'queueMicrotask'] });
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Mine' }]),
  );
});
afterEach(() => jest.useRealTimers());

async function renderButton(factor: number, lastPeriod: string): Promise<void> {
  const lengths = { cycle: 28, period: 5, luteal: 14 };
  await cycles.save({ stack_id: planId, track: 0, start_date: lastPeriod, ...lengths });
  const factors = [{ id: factor, name: '', category_id: 4 } as Factor];
  render(<FirstDayButton planId={planId} day="2024-05-22" factors={factors} />);
}
const findButton = () => screen.queryByRole('button', { name: 'First day of period' });

test.each<[string, factor: number, lastPeriod: string, pregnantFrom: string, isAsked: boolean]>([
  ['flow, weeks after the last first day', heavyFlow, '2024-04-27', '', true],
  ['flow, where the next one was only expected', heavyFlow, '2024-04-21', '', true],
  // No cycle is that short, and the last period would disappear from the calendar.
  ['flow in the second week', heavyFlow, '2024-05-11', '', false],
  ['flow in the same period', heavyFlow, '2024-05-15', '', false],
  ['spotting', spotting, '2024-04-27', '', false],
  ['flow in a pregnancy', heavyFlow, '2024-04-27', '2024-05-10', false],
  ['flow after an earlier pregnancy', heavyFlow, '2024-04-27', '2023-05-10', true],
  ['the first flow since a child was born', heavyFlow, '2023-04-27', '2023-05-10', true],
])(
  'offers the button only if it may be the first day of a period: %s',
  async (_, factor, lastPeriod, med_time, isOffered) => {
    await journal.change('server', (tx) =>
      tx.set(apiEndpoints.GET_USER_MED_CONDITIONS, [{ ...pregnancy, med_time }]),
    );
    await renderButton(factor, lastPeriod);
    expect(findButton() !== null).toBe(isOffered);
  },
);

test('starts a new cycle after the user has confirmed the question', async () => {
  const ask = jest.spyOn(appHooks, 'ask').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await renderButton(heavyFlow, '2024-04-27');
  const press = () => act(async () => void fireEvent.click(findButton()!));
  const firstDay = () => findCycleSettings(journal, planId)?.start_date;
  await press();
  expect([firstDay(), findButton() !== null]).toEqual(['2024-04-27', true]);
  await press();
  expect([firstDay(), findButton(), ask.mock.calls.length]).toEqual(['2024-05-22', null, 2]);
});
