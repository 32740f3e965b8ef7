import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { TimeWheels } from './TimeWheels';

function Clock({ maximum }: { maximum?: Date }) {
  const [time, setTime] = useState(new Date(2026, 4, 22, 11, 30));
  return <TimeWheels value={time} onChange={setTime} maximum={maximum} />;
}

const wheel = (name: string) => screen.getByRole('spinbutton', { name });
const shown = () =>
  ['Hours', 'Minutes', 'AM or PM'].map((name) => wheel(name).getAttribute('aria-valuetext'));
const press = (name: string, key: string) => fireEvent.keyDown(wheel(name), { key });

test('arrow keys turn the wheels, round the clock and from one half of the day to the other', () => {
  render(<Clock />);
  press('Hours', 'ArrowUp');
  expect(shown()).toEqual(['12', '30', 'AM']);
  press('Minutes', 'ArrowDown');
  press('AM or PM', 'ArrowUp');
  expect(shown()).toEqual(['12', '29', 'PM']);
  press('AM or PM', 'ArrowUp');
  expect(shown()).toEqual(['12', '29', 'PM']);
});

test('a wheel does not pass the latest time', () => {
  render(<Clock maximum={new Date(2026, 4, 22, 11, 40)} />);
  press('AM or PM', 'ArrowUp');
  expect(shown()).toEqual(['11', '40', 'AM']);
  press('Minutes', 'PageUp');
  expect(shown()).toEqual(['10', '45', 'AM']);
});
