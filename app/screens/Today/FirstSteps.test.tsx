import { act, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { PlanMedication } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { AvailableScreens, type Navigation } from './AvailableScreens';
import { FirstSteps } from './FirstSteps';

const lisinopril = { id: 9, stack_id: 3, ele_name: 'Lisinopril' } as PlanMedication;
const setMedications = (...trackers: PlanMedication[]) =>
  act(() =>
    journal.change('server', (tx) => {
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 3, name: 'Heart' }] as never);
      tx.set(planPageKey(3), { trackers });
    }),
  );

/** Renders the list for a user without medications. Returns a function that presses its first row, if it has any. */
async function renderSteps() {
  await journal.load();
  await setMedications();
  const navigate = jest.fn();
  const screens = new AvailableScreens({ navigate } as unknown as Navigation);
  await act(async () => void render(<FirstSteps screens={screens} />));
  return () => {
    navigate.mockClear();
    const [, row] = screen.queryAllByRole('button');
    if (row) fireEvent.click(row);
    return navigate.mock.lastCall;
  };
}

test('leads to a medication without a reminder, until any has one or is taken as needed', async () => {
  const pressFirstStep = await renderSteps();
  expect(pressFirstStep()).toBeUndefined();
  await setMedications({ ...lisinopril, end_date: '2024-05-01' });
  expect(pressFirstStep()).toBeUndefined();
  await setMedications(lisinopril);
  expect(pressFirstStep()).toMatchObject(['AddSupplement', { tracker_id: 9, forReminder: true }]);
  await setMedications(lisinopril, { ...lisinopril, id: 10, ele_name: 'Ibuprofen', as_needed: 1 });
  expect(pressFirstStep()).toBeUndefined();
});
