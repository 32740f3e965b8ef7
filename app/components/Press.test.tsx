/*
 * Checks by key presses alone that a switch and a row of answers work without a mouse.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ChipRow } from './Chip';
import { Switch } from './Switch';

test('the space bar flips a switch', () => {
  const change = jest.fn();
  render(<Switch on={false} onChange={change} label="App lock" />);
  fireEvent.keyDown(screen.getByRole('switch'), { key: ' ' });
  expect(change.mock.calls).toEqual([[true]]);
});

test('the arrows walk through the answers and choose none', () => {
  const choose = jest.fn();
  const options = ['Small', 'Medium', 'Large'].map((label) => ({ key: label, label }));
  render(<ChipRow options={options} value="Small" onPress={choose} />);
  const press = (key: string) => fireEvent.keyDown(document.activeElement!, { key });
  // The keys go to whatever has the focus, so an answer must hold it before the first arrow.
  act(() => screen.getByRole('radio', { name: 'Small' }).focus());
  press('ArrowRight');
  expect(document.activeElement?.textContent).toBe('Medium');
  press('ArrowLeft');
  // The first press led back from Medium to Small; this one goes past the start and round to
  // Large.
  press('ArrowLeft');
  expect(document.activeElement?.textContent).toBe('Large');
  expect(choose).not.toHaveBeenCalled();
});
