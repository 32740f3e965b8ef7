import { fireEvent, render, screen, within } from '@testing-library/react';
import { useState } from 'react';
import { dayText } from '@/domain/basics/dates';
import type { ReminderScheduleRow } from '@/domain/records/records';
import { itemKinds } from '@/domain/reminders/scheduleDraft';
import { ScheduleEditor } from './ScheduleEditor';

const old: ReminderScheduleRow = {
  id: 7,
  plan_time: '20:00:00',
  on_mon: 1,
  days_count: 3,
  start_date: '2024-01-01',
  end_date: '2099-12-31',
};

test('a new time takes nothing over from the one that was open before, and goes last', () => {
  let rows: ReminderScheduleRow[] = [old];
  function Editor() {
    const [shown, setShown] = useState(rows);
    rows = shown;
    return <ScheduleEditor rows={shown} onChange={setShown} kinds={itemKinds} timeField="plan_time" />;
  }
  render(<Editor />);
  const press = (name: RegExp | string, role = 'button') =>
    fireEvent.click(within(screen.getAllByRole('dialog').at(-1)!).getByRole(role, { name }));

  fireEvent.click(screen.getByRole('button', { name: /8:00 PM/ }));
  press('Friday', 'checkbox');
  press('Done');
  expect(rows).toMatchObject([{ id: 7, on_mon: 1, on_fri: 1, days_count: 3, end_date: '2099-12-31' }]);

  fireEvent.click(screen.getByRole('button', { name: 'Add a time' }));
  press('Done');
  expect(rows[1]).toMatchObject({
    plan_time: '12:00:00',
    on_mon: 1,
    on_tue: 1,
    days_count: 0,
    start_date: dayText(),
    end_date: null,
  });
});
