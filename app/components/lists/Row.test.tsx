/*
 * Renders rows and checks them by role and accessible name, then where a badge lands and which
 * handler a press reaches.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { MarkCircle } from '../buttons/MarkCircle';
import { Tile } from '../look/Tile';
import { Row } from './Row';

test('has one label for name, state and value', () => {
  const press = jest.fn();
  render(<Row name="Sleep" state="11:10 PM to 6:30 AM" value="7 h 20 min" emoji="🌙" onPress={press} />);
  fireEvent.click(screen.getByRole('button', { name: 'Sleep, 11:10 PM to 6:30 AM, 7 h 20 min' }));
  expect(press).toHaveBeenCalledTimes(1);
});

test('is a checkbox if it has a mark', () => {
  render(<Row name="Mesalazine" state="800 mg" mark onPress={() => undefined} />);
  expect(screen.getByRole('checkbox', { name: 'Mesalazine, 800 mg' }).getAttribute('aria-checked')).toBe(
    'true',
  );
});

test('leaves the line beside a picture to the name, with the badge below it', () => {
  render(<Row name="Pfefferminzöl" state="0,2 ml" badge="Noch 6 übrig" tile={<Tile emoji="💊" />} />);
  // The badge has 12 characters, over the row's limit of 4, so with a tile it moves into the
  // name's parent. Otherwise that parent's text would end with "0,2 ml".
  expect(screen.getByText('Pfefferminzöl').parentElement!.textContent).toMatch(/Noch.6.übrig$/);
});

test('lets a control inside the row handle its own presses', () => {
  const press = jest.fn();
  const mark = jest.fn();
  render(
    <Row
      name="Water"
      onPress={press}
      control={<MarkCircle on={false} label="Water done" onPress={mark} />}
    />,
  );
  // The row renders the control as a sibling of its pressable part, not inside it, so this click
  // can't bubble to the row's handler.
  fireEvent.click(screen.getByRole('checkbox', { name: 'Water done' }));
  expect(mark).toHaveBeenCalledWith(true);
  expect(press).not.toHaveBeenCalled();
});
