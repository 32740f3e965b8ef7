import { fireEvent, render, screen } from '@testing-library/react';
import { DateTimeSheet } from './DateTimeSheet';

test('a double tap on “Continue” sets no hour that nobody has seen', () => {
  // However busy the machine is, the two taps are quick ones.
  jest.useFakeTimers();
  const complete = jest.fn();
  render(<DateTimeSheet visible dayFirst text="When is it?" close={jest.fn()} onComplete={complete} />);
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }), { detail: 1 });
  const done = () => screen.getByRole('button', { name: 'Done' });
  fireEvent.click(done(), { detail: 2 });
  expect(complete).not.toHaveBeenCalled();
  fireEvent.click(done(), { detail: 1 });
  expect(complete).toHaveBeenCalled();
  jest.useRealTimers();
});
