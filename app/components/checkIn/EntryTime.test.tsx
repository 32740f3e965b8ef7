import { fireEvent, render, screen } from '@testing-library/react';
import { parseTime } from '@/domain/basics/dates';
import { EntryTime } from './EntryTime';

const yesterday = () => {
  fireEvent.click(screen.getByRole('tab', { name: /^(Today|20.May|May.20)/ }));
  fireEvent.click(screen.getByTestId('2026-05-21'));
};
const turnHour = () => fireEvent.keyDown(screen.getByLabelText('Hours'), { key: 'ArrowDown' });

afterEach(() => jest.useRealTimers());

describe.each([
  ['a dose', false],
  ['a headache, which may have taken a while', true],
])('%s, logged at 1:00 AM', (_, lasts) => {
  test.each<[string, string, (() => void)[], string]>([
    ['put on yesterday: its evening', '2026-05-22 01:00:00', [yesterday], '2026-05-21 23:59:00'],
    [
      'put on yesterday at a chosen hour',
      '2026-05-22 01:00:00',
      [turnHour, yesterday],
      '2026-05-21 00:00:00',
    ],
    ['two days ago, and put a day later', '2026-05-20 01:00:00', [yesterday], '2026-05-21 01:00:00'],
  ])('%s', (_, start, steps, expected) => {
    jest.useFakeTimers({ now: parseTime('2026-05-22 01:00:00') });
    const saved = jest.fn();
    render(<EntryTime as="chip" start={start} end={lasts ? start : undefined} onChange={saved} />);
    fireEvent.click(screen.getByRole('button'));
    steps.forEach((step) => step());
    fireEvent.click(screen.getByText('Done'));
    expect(saved).toHaveBeenCalledWith(expected, expected);
  });
});
