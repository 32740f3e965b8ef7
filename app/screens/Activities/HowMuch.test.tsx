import { fireEvent, render, screen } from '@testing-library/react';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ActivityStep } from './ActivityStep';
import { HowMuch } from './HowMuch';

test('who walked for half an hour needn’t know how many steps that were', async () => {
  const setUnit = jest.fn();
  const entries = [{ sets: [], quantity: null, calories: '' }];
  const step = {
    entries,
    offeredBy: () => undefined,
    wayOf: () => entries[0],
    unitOf: () => 'steps',
    setUnit,
  };
  const line = { name: 'Walking', place: 0 } as ItemLine;
  render(<HowMuch step={step as unknown as ActivityStep} line={line} />);
  fireEvent.click(screen.getByRole('button', { name: 'Unit, Steps' }));
  fireEvent.click(await screen.findByRole('radio', { name: 'min' }));
  expect(setUnit).toHaveBeenCalledWith(line, 'min');
});
