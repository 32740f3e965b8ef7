/*
 * Turns the time wheels by key presses in a component that owns the time, and checks the texts for
 * screen readers, the distance that the wheels glide and the handling of a latest time.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Animated } from 'react-native';
import { TimeWheels } from './TimeWheels';

function Clock({ maximum }: { maximum?: Date }) {
  const [time, setTime] = useState(new Date(2026, 4, 22, 11, 30));
  return <TimeWheels value={time} onChange={setTime} maximum={maximum} />;
}

const wheel = (name: string) => screen.getByRole('spinbutton', { name });
const shown = () =>
  ['Hours', 'Minutes', 'AM or PM'].map((name) => wheel(name).getAttribute('aria-valuetext'));
const press = (name: string, key: string) => fireEvent.keyDown(wheel(name), { key });

test('turns with the arrow keys, past midnight and from AM to PM', () => {
  render(<Clock />);
  // With 12 hours, too, noon comes after 11 AM.
  press('Hours', 'ArrowUp');
  expect(shown()).toEqual(['12 PM', '30', 'PM']);
  press('Minutes', 'ArrowDown');
  press('AM or PM', 'ArrowDown');
  expect(shown()).toEqual(['12 AM', '29', 'AM']);
  // Row 0 loops back to row 23, so this wheel changes AM to PM too.
  press('Hours', 'ArrowDown');
  expect(shown()).toEqual(['11 PM', '29', 'PM']);
  // This wheel doesn't loop: row 2 is clamped to row 1, which is PM.
  press('AM or PM', 'ArrowUp');
  expect(shown()).toEqual(['11 PM', '29', 'PM']);
});

test('keeps the hour in place when AM changes to PM', () => {
  render(<Clock />);
  const { timing } = Animated;
  const rowsTurned: number[] = [];
  const glide = jest.spyOn(Animated, 'timing').mockImplementation((value, to) => {
    // The JSON form of an animated value is its current number. The hour wheel has already jumped
    // from row 11 to row 23, so it has 0 rows left to glide.
    rowsTurned.push(Number(to.toValue) - Number(JSON.stringify(value)));
    return timing(value, to);
  });
  press('AM or PM', 'ArrowUp');
  expect(rowsTurned).toEqual([1, 0]);
  glide.mockRestore();
});

test('stops at the latest allowed time', () => {
  render(<Clock maximum={new Date(2026, 4, 22, 11, 40)} />);
  press('AM or PM', 'ArrowUp');
  expect(shown()).toEqual(['11 AM', '40', 'AM']);
  // 11:45 would be too late, so the minute is kept and the hour gives way.
  press('Minutes', 'PageUp');
  expect(shown()).toEqual(['10 AM', '45', 'AM']);
});
