import { render, screen } from '@testing-library/react';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { MedicationReminder } from '@/domain/records/records';
import { EntryRow } from './EntryRow';
import type { LogHistory } from './LogHistory';

test("shows the medication's picture, or the icon of all doses if no plan has the medication", () => {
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
  const showsKindIcon = (medications: MedicationReminder[]) => {
    const history = { medicines: { medications }, scope: { source: { now: () => undefined } } };
    const { unmount } = render(
      <EntryRow item={item} history={history as unknown as LogHistory} onPress={() => undefined} />,
    );
    const hasKindIcon = screen.queryByText(/💊/) !== null;
    unmount();
    return hasKindIcon;
  };
  expect([showsKindIcon([ramipril]), showsKindIcon([])]).toEqual([false, true]);
});

test('says "Not felt" behind the time, where it leaves room for long names', () => {
  const item = {
    kind: 'symptoms',
    name: 'Headache',
    mark: 'cross',
    details: [{ text: 'Not felt' }],
    time: '2026-05-22 08:00:00',
    logDate: '2026-05-22',
  } as HistoryItem;
  const history = { scope: { source: { now: () => undefined } } } as unknown as LogHistory;
  render(<EntryRow item={item} history={history} onPress={() => undefined} />);
  expect(screen.getByText(/felt|✕/).textContent).toMatch(/^8:00\sAM\s·\sNot\sfelt$/);
});
