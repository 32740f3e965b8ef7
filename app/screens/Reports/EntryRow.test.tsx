import { render, screen } from '@testing-library/react';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { MedicationReminder } from '@/domain/records/records';
import { EntryRow } from './EntryRow';
import type { LogHistory } from './LogHistory';

test('a dose has the picture of its medication, and that of its kind once no plan has it', () => {
  const medication = { item_id: 7, med_id: 3, element_id: null, name: 'Ramipril' };
  const item = {
    kind: 'adherence',
    name: 'Ramipril',
    medication,
    planId: 1,
    time: '2026-05-22',
    logDate: '2026-05-22',
  } as HistoryItem;
  const ramipril = { id: 7, stack_id: 1, med_id: 3, dose_form: 'capsule' } as unknown as MedicationReminder;
  const draw = (medications: MedicationReminder[]) => {
    const history = { medicines: { medications }, scope: { source: { now: () => undefined } } };
    const { unmount } = render(
      <EntryRow item={item} history={history as unknown as LogHistory} onPress={() => undefined} />,
    );
    const isOfKind = screen.queryByText(/💊/) !== null;
    unmount();
    return isOfKind;
  };
  expect([draw([ramipril]), draw([])]).toEqual([false, true]);
});
