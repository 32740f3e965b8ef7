import { act, render, screen } from '@testing-library/react';
import { addDays, dayText, firstOfMonth, addMonths } from '@/domain/basics/dates';
import { logKindOf } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import { journal } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import { fetchSharedData } from '@/services/othersRecords';
import GlobalStore from '@/store/GlobalStore';
import { othersReports } from '@/store/othersReports';
import { OthersCycles } from './OthersCycles';

jest.mock('@/services/othersRecords', () => ({ fetchSharedData: jest.fn() }));

const today = dayText();
const month = firstOfMonth(today);
const firstDay = addDays(today, -40);

/** Creates the service's answer about a woman with a first day and a pregnancy since. */
function createAnswer(what: string) {
  const time = `${firstDay} 08:00:00`;
  const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 1_500_000, time }));
  const cycle = { ...logKindOf('cycle').empty(time), start_date: firstDay, cycle: 28, period: 5, luteal: 14 };
  const answers: Record<string, unknown> = {
    careplans: [{ id: 1, name: 'Baby' }],
    reminders: { supp_reminders: [], plan_reminders: [], stack_reminders: [] },
    log_data: [{ entries: [logKindOf('cycle').add(log, cycle)] }],
    conditions: [
      { users_med_conditions_id: 5, med_condition: 238, med_time: addDays(firstDay, 20), stack_id: 1 },
    ],
  };
  return { outcome: 'answered', data: answers[what] };
}

test.each([
  ['expects no cycles if she shares her conditions', 1, false],
  ['expects cycles after her last period if she does not', 0, true],
])('for the caregivers of a pregnant woman, %s', async (_, allow_view, isExpecting) => {
  jest.mocked(fetchSharedData).mockImplementation(async (what) => createAnswer(what) as never);
  jest.spyOn(httpClient, 'get').mockRejectedValue(new Error('Network Error'));
  await journal.load();
  const dependents = [{ id: 1, user_id: 7, user: 'kim', accepted: 2, allow_adherence: 1, allow_view }];
  GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents } as never);
  GlobalStore.updateInternetStatus(true);
  const release = othersReports(7).hold();
  const { unmount } = render(<OthersCycles params={{ plan_id: 1, user_id: 7 } as never} />);
  await act(async () => {
    const shownRange = { from: addDays(month, -60), to: addDays(addMonths(month, 1), -1) };
    while (othersReports(7).missingOf(shownRange)) await new Promise((resolve) => setTimeout(resolve, 10));
  });
  const labels = screen.getAllByRole('gridcell').map((cell) => cell.getAttribute('aria-label'));
  expect(labels.some((label) => /expected/i.test(label!))).toBe(isExpecting);
  unmount();
  release();
});
