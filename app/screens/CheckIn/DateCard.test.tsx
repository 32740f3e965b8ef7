import { act, fireEvent, render, screen } from '@testing-library/react';
import { parseTime } from '@/domain/basics/dates';
import GlobalStore from '@/store/GlobalStore';
import { DateCard } from './DateCard';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

afterEach(() => jest.useRealTimers());

test('leaves the hour open when a day is picked at night, however long the sheet is open', () => {
  jest.useFakeTimers({ now: parseTime('2026-05-22 00:20:50') });
  GlobalStore.resetCheckIn();
  render(<DateCard />);
  const pick = (...days: string[]) => {
    fireEvent.click(screen.getByLabelText(/When was this\?$/));
    fireEvent.click(screen.getAllByRole('tab')[0]);
    for (const day of days) fireEvent.click(screen.getByTestId(day));
    act(() => jest.advanceTimersByTime(90_000));
    fireEvent.click(screen.getByText('Done'));
    act(() => jest.advanceTimersByTime(1000));
    return GlobalStore.checkIn.time;
  };
  expect(pick('2026-05-21')).toBe('2026-05-21 23:59:00');
  expect(pick('2026-05-22')).toMatch(/^2026-05-22 00:2/);
  expect(pick('2026-05-20')).toBe('2026-05-20 23:59:00');
  expect(pick('2026-05-22', '2026-05-21')).toBe('2026-05-21 23:59:00');
});
