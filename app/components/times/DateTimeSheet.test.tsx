import { act, fireEvent, render, screen } from '@testing-library/react';
import { doubleTap } from '../buttons/Press';
import { DateTimeSheet } from './DateTimeSheet';

test('does not confirm an unseen time on a double tap', () => {
  jest.useFakeTimers();
  const complete = jest.fn();
  render(<DateTimeSheet visible dayFirst text="When is it?" close={jest.fn()} onComplete={complete} />);
  act(() => jest.advanceTimersByTime(doubleTap.maxDelay));
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }), { detail: 1 });
  const done = () => screen.getByRole('button', { name: 'Done' });
  fireEvent.click(done(), { detail: 2 });
  expect(complete).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(doubleTap.maxDelay));
  fireEvent.click(done(), { detail: 1 });
  expect(complete).toHaveBeenCalled();
  jest.useRealTimers();
});

test('explains why a future time is rejected', () => {
  jest.useFakeTimers({ now: new Date('2026-05-22T07:10:00') });
  const now = new Date();
  render(
    <DateTimeSheet
      visible
      showButton
      text="When was this?"
      maximumDate={now}
      date={now}
      close={jest.fn()}
      onComplete={jest.fn()}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: /Night$/ }));
  expect(screen.getByRole('alert').textContent).toMatch(/^It isn’t 8:00\sPM yet\.$/);
  expect(screen.getByRole('button', { pressed: true }).textContent).toMatch(/7:10/);
  jest.useRealTimers();
});
