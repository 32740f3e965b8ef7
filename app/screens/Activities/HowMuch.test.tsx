/*
 * Renders `HowMuch` for a walk and checks what reaches the step when a unit is picked or a number
 * typed. The step is a plain object with little more than what is drawn here. Each test passes in
 * the one setter that it watches.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ActivityStep } from './ActivityStep';
import { HowMuch } from './HowMuch';

const line = { name: 'Walking', place: 0 } as ItemLine;

/** A walk that is counted in steps. */
function show(answers: Partial<ActivityStep>) {
  // With `quantity` null, the amount field shows only because `shouldAskForDistance` wants it for
  // this name.
  const entries = [{ sets: [], quantity: null, calories: '' }];
  const step = { entries, offeredBy: () => undefined, wayOf: () => entries[0], unitOf: () => 'steps' };
  render(<HowMuch step={{ ...step, ...answers } as unknown as ActivityStep} line={line} />);
}

test('who walked for half an hour needn’t know how many steps that were', async () => {
  const setUnit = jest.fn();
  show({ setUnit });
  fireEvent.click(screen.getByRole('button', { name: 'Unit, Steps' }));
  fireEvent.click(await screen.findByRole('radio', { name: 'min' }));
  expect(setUnit).toHaveBeenCalledWith(line, 'min');
});

test('“4,500” are 4500 steps: nobody takes half a one', () => {
  const setDistance = jest.fn();
  show({ setDistance });
  fireEvent.change(screen.getByRole('textbox', { name: 'Steps' }), { target: { value: '4,500' } });
  expect(setDistance).toHaveBeenCalledWith(line, '4500');
});
