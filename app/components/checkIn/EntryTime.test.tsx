/*
 * Opens the time chip with the clock fixed at 1:00 AM, picks yesterday in the sheet and checks
 * what Done reports. Each case runs without and with an end, since these open different sheets.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { parseTime } from '@/domain/basics/dates';
import { EntryTime } from './EntryTime';

const chooseYesterday = () => {
  fireEvent.click(screen.getByRole('tab', { name: /^(Today|20.May|May.20)/ }));
  fireEvent.click(screen.getByTestId('2026-05-21'));
};
const chooseNextHour = () => fireEvent.keyDown(screen.getByLabelText('Hours'), { key: 'ArrowDown' });

afterEach(() => jest.useRealTimers());

describe.each([
  ['a dose', false],
  ['a headache, which has a duration', true],
])('%s, logged at 1:00 AM', (_, hasDuration) => {
  // Today's untouched 01:00 becomes 23:59 yesterday, while an hour chosen beforehand, or the time
  // of an earlier day, is kept.
  test.each<[string, string, (() => void)[], string]>([
    ['moves to yesterday evening', '2026-05-22 01:00:00', [chooseYesterday], '2026-05-21 23:59:00'],
    [
      'moves to yesterday with a chosen hour',
      '2026-05-22 01:00:00',
      [chooseNextHour, chooseYesterday],
      '2026-05-21 00:00:00',
    ],
    ['moves from two days ago to yesterday', '2026-05-20 01:00:00', [chooseYesterday], '2026-05-21 01:00:00'],
  ])('%s', (_, start, steps, expected) => {
    jest.useFakeTimers({ now: parseTime('2026-05-22 01:00:00') });
    const onChange = jest.fn();
    // An end equal to the start is a span of zero minutes, so both variants report the same time
    // twice.
    render(<EntryTime as="chip" start={start} end={hasDuration ? start : undefined} onChange={onChange} />);
    fireEvent.click(screen.getByRole('button'));
    steps.forEach((step) => step());
    fireEvent.click(screen.getByText('Done'));
    expect(onChange).toHaveBeenCalledWith(expected, expected);
  });
});
