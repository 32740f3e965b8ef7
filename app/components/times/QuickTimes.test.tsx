import { fireEvent, render, screen } from '@testing-library/react';
import { clockText } from '@/i18n/clock';
import { QuickTimes } from './QuickTimes';

test('shows the exact time on the highlighted button and keeps it on a tap', () => {
  const change = jest.fn();
  const day = (time: string) => new Date(`2026-05-22T${time}:00`);
  render(<QuickTimes value={day('21:30')} onChange={change} />);
  const lit = screen.getAllByRole('button', { pressed: true });
  expect(lit.map((button) => button.getAttribute('aria-label'))).toEqual([`${clockText('21:30')}, Night`]);
  fireEvent.click(lit[0]);
  expect(change).toHaveBeenLastCalledWith(day('21:30'));
  fireEvent.click(screen.getByRole('button', { name: /Morning/ }));
  expect(change).toHaveBeenLastCalledWith(day('07:00'));
});

test('allows a future time only on the previous day', () => {
  const maximum = new Date('2026-05-22T14:00:00');
  const show = (day: string) => (
    <QuickTimes value={new Date(`${day}T08:00:00`)} onChange={jest.fn()} maximum={maximum} />
  );
  const open = () => screen.getAllByRole('button').map((button) => !button.hasAttribute('disabled'));
  const { rerender } = render(show('2026-05-22'));
  expect(open()).toEqual([true, true, false, false]);
  rerender(show('2026-05-21'));
  expect(open()).toEqual([true, true, true, true]);
});
