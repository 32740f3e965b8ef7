/*
 * Checks that a row follows the change of day, with a faked clock and the date held by
 * `GlobalStore`.
 */
import { act, render, screen } from '@testing-library/react';
import GlobalStore from '@/store/GlobalStore';
import { PlanItemRow } from './PlanItemRow';

jest.mock('../pictures/ItemTile', () => ({ ItemTile: () => null }));
afterEach(() => jest.useRealTimers());

test('updates the row of a course that ends while its plan stays open over midnight', () => {
  jest.useFakeTimers({ now: new Date('2024-05-20T20:00:00') });
  // Has to follow the fake timers, or the store would take the real date.
  GlobalStore.turnToToday();
  const end_date = '2024-05-20';
  const time = {
    dose_time: '20:30:00',
    weekly_days: [1, 1, 1, 1, 1, 1, 1],
    start_date: '2024-05-14',
    end_date,
  };
  const item = {
    id: 1,
    ele_name: 'Amoxicillin',
    dose_q1: 250,
    dose_u1: 1,
    end_date,
    tracker_frequency: [time],
  };
  render(<PlanItemRow kind="medication" item={item} />);
  screen.getByText(/8:30/);
  jest.setSystemTime(new Date('2024-05-21T07:00:00'));
  // Moving the clock renders nothing by itself; the row reacts to the store's date.
  act(() => GlobalStore.turnToToday());
  screen.getByText('250 mg · until 20 May');
});
