/*
 * Checks Button with a promise that the test resolves by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Button } from './Button';

test('ignores taps while the promise of the first one is pending', async () => {
  let end = () => undefined as void;
  const save = jest.fn(() => new Promise<void>((resolve) => (end = resolve)));
  render(<Button text="Save" onPress={save} />);
  const tap = () => fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  tap();
  tap();
  expect(save).toHaveBeenCalledTimes(1);
  // The awaited act lets the button's finally callback run, which accepts taps again.
  await act(async () => end());
  tap();
  expect(save).toHaveBeenCalledTimes(2);
});
