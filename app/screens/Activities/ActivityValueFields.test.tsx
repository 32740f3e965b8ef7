/*
 * Checks which step methods the distance field calls, and with which arguments, against a stub
 * step that stores nothing. Each test hands its own mocks to one helper, which renders a walk
 * without a value, and then finds the controls by their accessible role and name.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ActivityStep } from './ActivityStep';
import { ActivityValueFields } from './ActivityValueFields';

const line = { name: 'Walking', place: 0 } as ItemLine;

/** Renders the fields of a walk that is counted in steps. */
function renderFields(methods: Partial<ActivityStep>) {
  const entries = [{ sets: [], quantity: null, calories: '' }];
  const step = {
    entries,
    findEntryToCopy: () => undefined,
    distanceOf: () => entries[0],
    unitOf: () => 'steps',
    findPossibleUnits: () => [],
  };
  // The test's mocks are spread last, so they replace the defaults. The cast hides missing
  // members: if the component starts to read another one, it fails here only at run time.
  render(<ActivityValueFields step={{ ...step, ...methods } as unknown as ActivityStep} line={line} />);
}

test('lets the user log a walk in minutes instead of steps', async () => {
  const setUnit = jest.fn();
  renderFields({ setUnit });
  fireEvent.click(screen.getByRole('button', { name: 'Steps, Unit' }));
  fireEvent.click(await screen.findByRole('radio', { name: 'min' }));
  expect(setUnit).toHaveBeenCalledWith(line, 'min');
});

test('stores 30 steps only after the user has chosen them over 30 minutes', () => {
  const [setUnit, setDistance] = [jest.fn(), jest.fn()];
  const findPossibleUnits = (_: ItemLine, amount: number) => (amount === 30 ? ['min', 'steps'] : []);
  renderFields({ setUnit, setDistance, findPossibleUnits });
  const field = screen.getByRole('textbox', { name: 'Steps' });
  fireEvent.change(field, { target: { value: '30' } });
  // While 30 could mean minutes or steps, the step gets an empty text, which the real step stores
  // as null.
  expect(setDistance).toHaveBeenLastCalledWith(line, '');
  fireEvent.blur(field);
  expect(screen.getByRole('alert').textContent).toBe('Which unit?');
  screen.getByRole('button', { name: '30 steps' });
  fireEvent.click(screen.getByRole('button', { name: '30 min' }));
  // Only the last calls count, because setDistance was already called with an empty text.
  expect([setUnit.mock.lastCall, setDistance.mock.lastCall]).toEqual([
    [line, 'min'],
    [line, '30'],
  ]);
});

test('reads “4,500” as 4500 steps', () => {
  const setDistance = jest.fn();
  renderFields({ setDistance });
  fireEvent.change(screen.getByRole('textbox', { name: 'Steps' }), { target: { value: '4,500' } });
  expect(setDistance).toHaveBeenCalledWith(line, '4500');
});
