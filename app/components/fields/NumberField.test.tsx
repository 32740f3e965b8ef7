import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import type { NumberLimits } from '@/i18n/numbers';
import { Mistakes, MistakesContext } from './mistakes';
import { NumberField } from './NumberField';

const mistakes = new Mistakes();
const stored = () => screen.getByTestId('stored').textContent;
const field = () => screen.getByLabelText<HTMLInputElement>('Amount');
const type = (text: string) => fireEvent.change(field(), { target: { value: text } });

/** Rounds to tenths, like a temperature that is stored in another unit. */
function Form({ limits }: { limits?: NumberLimits }) {
  const [value, setValue] = useState('');
  const keep = (next: string) => setValue(next && String(Math.round(Number(next) * 10) / 10));
  return (
    <MistakesContext value={mistakes}>
      <NumberField label="Amount" value={value} onChange={keep} limits={limits} unit="mg" />
      <button onClick={() => setValue('7')}>Look up</button>
      <span data-testid="stored">{value}</span>
    </MistakesContext>
  );
}

test('keeps invalid text, shows an error and blocks saving', () => {
  render(<Form limits={[0, 1000]} />);
  for (const [typed, kept] of [
    ['250,5', '250.5'],
    ['12.', '12'],
    ['12.34', '12.3'],
    ['2.5 mg', '2.5'],
    ['2.5 g', ''],
    ['1013', ''],
    ['12a', ''],
  ]) {
    type(typed);
    expect([field().value, stored()]).toEqual([typed, kept]);
    expect(screen.queryByRole('alert') !== null).toBe(kept === '');
  }
  act(() => expect(mistakes.showFirst()).toBe(true));
  expect(document.activeElement).toBe(field());

  // A value set by the form replaces the typed text.
  fireEvent.click(screen.getByText('Look up'));
  expect([field().value, screen.queryByRole('alert'), mistakes.showFirst()]).toEqual(['7', null, false]);
  type('');
  expect([field().value, stored()]).toEqual(['', '']);
});

test('selects the number on focus', async () => {
  render(<Form />);
  type('40');
  act(() => field().focus());
  await waitFor(() => expect([field().selectionStart, field().selectionEnd]).toEqual([0, 2]));
});

test('keeps the first digit if the selection comes late', () => {
  jest.useFakeTimers();
  render(<Form />);
  act(() => field().focus());
  fireEvent.click(field());
  type('1');
  act(() => jest.runAllTimers());
  // A late selection would let the next digit replace this one.
  expect([field().selectionStart, field().selectionEnd]).toEqual([1, 1]);
  jest.useRealTimers();
});

test('stops the user once per error when they leave, also if they tap twice', () => {
  jest.useFakeTimers();
  render(<Form />);
  const leaves = (delay = 0) => {
    let isHeld = false;
    jest.advanceTimersByTime(delay);
    act(() => void (isHeld = mistakes.showFirstOnce()));
    return !isHeld;
  };
  type('12a');
  expect([leaves(), leaves(200), leaves(400)]).toEqual([false, false, true]);
  type('12');
  type('7b');
  expect([leaves(), leaves(400)]).toEqual([false, true]);
  jest.useRealTimers();
});

test('selects the number on the first tap after typing and sets the cursor on the next', () => {
  jest.useFakeTimers();
  render(<Form />);
  const touch = (from: number, to = from) => {
    act(() => field().focus());
    field().setSelectionRange(from, to);
    fireEvent.click(field());
    act(() => jest.runAllTimers());
    return [field().selectionStart, field().selectionEnd];
  };
  type('45');
  expect(touch(1)).toEqual([0, 2]);
  expect(touch(1)).toEqual([1, 1]);
  type('450');
  // A selection made with the mouse stays.
  expect(touch(1, 2)).toEqual([1, 2]);
  jest.useRealTimers();
});

test('asks for the unit of an unlikely number once it is typed, and saves after the answer', async () => {
  function Weight() {
    const [value, setValue] = useState('');
    return (
      <MistakesContext value={mistakes}>
        <NumberField
          label="Amount"
          value={value}
          onChange={setValue}
          findReadings={(typed) =>
            Number(typed) > 0 && Number(typed) < 30 ? [{ text: `${typed} kg`, value: typed, unit: 'kg' }] : []
          }
          onReading={(reading) => setValue(reading.value)}
        />
        <span data-testid="stored">{value}</span>
      </MistakesContext>
    );
  }
  render(<Weight />);
  const question = () => screen.queryByRole('alert')?.textContent;
  type('7');
  expect([question(), screen.queryByRole('button')]).toEqual([undefined, null]);
  type('71.7');
  expect([stored(), mistakes.isEmpty]).toEqual(['71.7', true]);
  type('11.4');
  expect([stored(), question()]).toEqual(['', undefined]);
  const save = jest.fn();
  act(() => expect(mistakes.showFirst(save)).toBe(true));
  expect(question()).toBe('Which unit?');
  fireEvent.click(screen.getByRole('button', { name: '11.4 kg' }));
  expect([stored(), question(), screen.queryByRole('button'), mistakes.isEmpty]).toEqual([
    '11.4',
    undefined,
    null,
    true,
  ]);
  await waitFor(() => expect(save).toHaveBeenCalledTimes(1));
});

test('refuses a number that is too small only once it is typed, and never one that is stored', () => {
  render(<Form limits={[77, 441]} />);
  const error = () => screen.queryByRole('alert') !== null;
  fireEvent.click(screen.getByText('Look up'));
  expect([field().value, error(), mistakes.isEmpty]).toEqual(['7', false, true]);
  type('15');
  expect([stored(), error(), mistakes.isEmpty]).toEqual(['', false, false]);
  fireEvent.blur(field());
  expect(error()).toBe(true);
  type('150');
  expect([stored(), error(), mistakes.isEmpty]).toEqual(['150', false, true]);
});
