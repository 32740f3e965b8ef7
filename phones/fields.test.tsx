/*
 * Checks how fields bring up the keyboard: which keys a number field asks for with and without
 * limits, and when the first field of a sheet gets the focus. Both depend on the platform, so the
 * expected values are derived from Platform.OS.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Platform, TextInput } from 'react-native';
import { Field } from '@/components/fields/Field';
import { NumberField } from '@/components/fields/NumberField';
import { Sheet } from '@/components/sheets/Sheet';

const nothing = () => undefined;
const field = () => screen.UNSAFE_getByType(TextInput);

test.each([undefined, [0, 300] as const])('numbers within %j are typed on keys for numbers', (limits) => {
  render(<NumberField label="Value" value="" onChange={nothing} limits={limits} />);
  const { inputMode, keyboardType } = field().props;
  const withMinus = Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation';
  // With limits such as 0 to 300, only inputMode is set; without them, only keyboardType, so the
  // two props don't compete.
  expect([inputMode, keyboardType]).toEqual(limits ? ['decimal', undefined] : [undefined, withMinus]);
});

test('a sheet that begins with a field brings the keyboard', () => {
  jest.useFakeTimers();
  render(
    <Sheet visible onClose={nothing} title="City">
      <Field label="City" value="" onChangeText={nothing} autoFocus />
    </Sheet>,
  );
  // Android shows no keyboard for a field in a window that isn't up yet.
  const isLate = Platform.OS === 'android';
  expect(field().props.autoFocus).toBe(!isLate);
  const focus = jest.spyOn(field().instance, 'focus');
  // Reports the window as up. A delayed focus then has 150 ms on the fake clock to happen: once on
  // Android, not at all elsewhere, where autoFocus does it.
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  act(() => jest.advanceTimersByTime(150));
  expect(focus).toHaveBeenCalledTimes(isLate ? 1 : 0);
  jest.useRealTimers();
});
