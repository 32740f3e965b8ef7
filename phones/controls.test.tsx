import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Modal, Platform, ScrollView, StyleSheet, TextInput } from 'react-native';
import { AboveKeyboard } from '@/components/look/AboveKeyboard';
import { ScaleSlider } from '@/components/buttons/ScaleSlider';
import { Field } from '@/components/fields/Field';
import { NumberField } from '@/components/fields/NumberField';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { Wheel } from '@/components/times/Wheel';
import { Sheet } from '@/components/sheets/Sheet';

/** What the phone's own parts answer. */
const { default: onPhone } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
const nothing = () => undefined;
const field = () => screen.UNSAFE_getByType(TextInput);

test.each([undefined, [0, 300] as const])('numbers within %j are typed on keys for numbers', (limits) => {
  render(<NumberField label="Value" value="" onChange={nothing} limits={limits} />);
  const { inputMode, keyboardType } = field().props;
  const withMinus = Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation';
  expect([inputMode, keyboardType]).toEqual(limits ? ['decimal', undefined] : [undefined, withMinus]);
});

test('a touch after typing selects the number once more, and the next one sets the cursor', () => {
  jest.useFakeTimers();
  const { rerender } = render(<NumberField label="Value" value="4" onChange={nothing} />);
  const select = jest.fn();
  Object.assign(field().instance, { setSelection: select });
  const touch = () => {
    fireEvent(field(), 'press');
    jest.runAllTimers();
  };
  touch();
  select.mockClear();
  rerender(<NumberField label="Value" value="12" onChange={nothing} />);
  touch();
  touch();
  expect(select.mock.calls).toEqual([[0, 2]]);
  jest.useRealTimers();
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
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  act(() => jest.advanceTimersByTime(150));
  expect(focus).toHaveBeenCalledTimes(isLate ? 1 : 0);
  jest.useRealTimers();
});

test('notes at the foot of a page come in sight, no further than its end', () => {
  jest.useFakeTimers();
  render(
    <Screen>
      <Field multiline label="Notes" value="" onChangeText={nothing} />
    </Screen>,
  );
  // A page of 1200 points, of which the keyboard leaves 400. The notes stand at 1000.
  const tall = (height: number) => (tell: (...box: number[]) => void) => tell(0, 0, 390, height);
  const page = screen.UNSAFE_getByType(ScrollView).instance;
  Object.assign(page, { measure: tall(400), getInnerViewRef: () => ({ measure: tall(1200) }) });
  onPhone.measureInWindow.mockImplementation((tell: any) => tell(0, 1250, 390, 100));
  onPhone.measureLayout.mockImplementation((_page: unknown, tell: any) => tell(0, 1000));
  fireEvent(field(), 'focus');
  act(() => jest.advanceTimersByTime(400));
  // Android does it by itself.
  expect(page.scrollTo.mock.calls).toEqual(Platform.OS === 'ios' ? [[{ y: 800 }]] : []);
  jest.useRealTimers();
});

test('a page ends where the keyboard begins, and goes down to the lower edge again when it has gone', async () => {
  const isLate = Platform.OS === 'android';
  const tell = (event: string, screenY: number) =>
    act(async () => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));
  const draw = () => {
    render(<AboveKeyboard testID="page" free={34} />);
    const layout = { x: 0, y: 0, width: 390, height: 844 };
    fireEvent(screen.getByTestId('page'), 'layout', { persist: nothing, nativeEvent: { layout } });
  };
  const room = () => StyleSheet.flatten(screen.getByTestId('page').props.style).paddingBottom;
  draw();
  await tell(isLate ? 'keyboardDidShow' : 'keyboardWillShow', 500);
  expect(room()).toBe(310);
  if (isLate) {
    // The next page begins with a field, too: the keyboard stays.
    screen.unmount();
    draw();
    expect(room()).toBe(310);
  }
  // An Android says how much is free between its bars.
  await tell(isLate ? 'keyboardDidHide' : 'keyboardWillHide', isLate ? 772 : 844);
  expect(room()).toBe(0);
});

test('the page stands still while a wheel on it turns', () => {
  const textOf = (row: number) => `${row}`;
  render(
    <Screen>
      <Wheel count={10} textOf={textOf} value={3} onChange={nothing} label="Hours" />
    </Screen>,
  );
  const canScroll = () => screen.UNSAFE_getByType(ScrollView).props.scrollEnabled;
  const finger = {
    touchActive: true,
    currentTimeStamp: 1,
    previousTimeStamp: 0,
    currentPageX: 0,
    currentPageY: 0,
  };
  const touchHistory = { touchBank: [finger], numberActiveTouches: 1, indexOfSingleActiveTouch: 0 };
  const touch = { touchHistory, nativeEvent: { locationY: 90 } };
  const wheel = screen.getByLabelText('Hours');
  expect(canScroll()).toBe(true);
  fireEvent(wheel, 'responderGrant', touch);
  expect(canScroll()).toBe(false);
  fireEvent(wheel, 'responderRelease', touch);
  expect(canScroll()).toBe(true);
});

test('a slider has a name, says its number, and is moved by a swipe', () => {
  const change = jest.fn();
  render(<ScaleSlider label="Pain" value={4} onChange={change} />);
  const slider = screen.getByRole('adjustable', { name: 'Pain' });
  expect(slider.props.accessibilityValue).toEqual({ text: '4' });
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(change).toHaveBeenCalledWith(5);
});

test('where letters keep their size, rows keep their form', () => {
  const window = { width: 390, height: 844, scale: 3 };
  const dimensions = jest.spyOn(jest.requireActual('react-native'), 'useWindowDimensions');
  const drawn = [1, 2].map((fontScale) => {
    dimensions.mockReturnValue({ ...window, fontScale });
    const { toJSON, unmount } = render(<Row name="Water" state="250 ml" icon="clock" onPress={nothing} />);
    const tree = JSON.stringify(toJSON());
    unmount();
    return tree;
  });
  expect(drawn[1]).toBe(drawn[0]);
  dimensions.mockRestore();
});
