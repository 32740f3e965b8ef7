/*
 * Checks a time that differs from the button's own: at 21:30 the Night button alone is lit and
 * named 21:30, yet a tap on it reports 20:00.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { clockText } from '@/i18n/clock';
import { QuickTimes } from './QuickTimes';

test('the lit button names the time that is set, and a tap sets its own', () => {
  const change = jest.fn();
  // Without a zone in the text, the time is read as local.
  const day = (time: string) => new Date(`2026-05-22T${time}:00`);
  render(<QuickTimes value={day('21:30')} onChange={change} />);
  const lit = screen.getAllByRole('button', { pressed: true });
  expect(lit.map((button) => button.getAttribute('aria-label'))).toEqual([`${clockText('21:30')}, Night`]);
  fireEvent.click(lit[0]);
  expect(change).toHaveBeenCalledWith(day('20:00'));
});
