import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  AccessibilityInfo,
  DeviceEventEmitter,
  Modal,
  Platform,
  ScrollView,
  StyleSheet,
  TextInput,
} from 'react-native';
import { AboveKeyboard } from '@/components/look/AboveKeyboard';
import { LastValueChip } from '@/components/buttons/LastValueChip';
import { Press } from '@/components/buttons/Press';
import { ScaleSlider } from '@/components/buttons/ScaleSlider';
import { StepBar } from '@/components/checkIn/StepBar';
import { Field } from '@/components/fields/Field';
import { NumberField } from '@/components/fields/NumberField';
import { Hint } from '@/components/lists/Hint';
import { RecordList } from '@/components/lists/RecordList';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { QuickTimes } from '@/components/times/QuickTimes';
import { Wheel } from '@/components/times/Wheel';
import { Sheet } from '@/components/sheets/Sheet';
import { showToast, ToastHost } from '@/components/sheets/Toast';

/** Mocks for the measurements of native views. */
const { default: nativeMethods } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
const noop = () => undefined;
const field = () => screen.UNSAFE_getByType(TextInput);

test.each([undefined, [0, 300] as const])(
  'opens the number keyboard, with a minus unless the limits exclude it: %j',
  (limits) => {
    render(<NumberField label="Value" value="" onChange={noop} limits={limits} />);
    const { inputMode, keyboardType } = field().props;
    const withMinus = Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation';
    expect([inputMode, keyboardType]).toEqual(limits ? ['decimal', undefined] : [undefined, withMinus]);
  },
);

test('selects the number with the first tap after typing, and sets the cursor with the next one', () => {
  jest.useFakeTimers();
  const { rerender } = render(<NumberField label="Value" value="4" onChange={noop} />);
  const select = jest.fn();
  Object.assign(field().instance, { setSelection: select });
  const touch = () => {
    fireEvent(field(), 'press');
    jest.runAllTimers();
  };
  touch();
  select.mockClear();
  rerender(<NumberField label="Value" value="12" onChange={noop} />);
  touch();
  touch();
  expect(select.mock.calls).toEqual([[0, 2]]);
  jest.useRealTimers();
});

test('opens the keyboard for a sheet whose first field has the focus', () => {
  jest.useFakeTimers();
  render(
    <Sheet visible onClose={noop} title="City">
      <Field label="City" value="" onChangeText={noop} autoFocus />
    </Sheet>,
  );
  // Android opens no keyboard before the window is shown.
  const isLate = Platform.OS === 'android';
  expect(field().props.autoFocus).toBe(!isLate);
  const focus = jest.spyOn(field().instance, 'focus');
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  act(() => jest.advanceTimersByTime(150));
  expect(focus).toHaveBeenCalledTimes(isLate ? 1 : 0);
  jest.useRealTimers();
});

test('lets VoiceOver close a sheet that has no button for it', () => {
  const close = jest.fn();
  render(<Sheet visible onClose={close} title="Emoji" />);
  screen.queryAllByLabelText('Close').forEach((stop) => fireEvent(stop, 'accessibilityTap'));
  expect(close).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 1 : 0);
});

test('lets a high sheet shrink above the keyboard', () => {
  render(<Sheet visible onClose={noop} title="Emoji" />);
  const sheet = screen.UNSAFE_getByProps({ tabIndex: -1 });
  expect(StyleSheet.flatten(sheet.props.style).flexShrink).toBe(1);
});

test('gives the save button a height in a step that was opened on its own', () => {
  const step: any = { isStandalone: true, canPost: true, checkIn: {} };
  render(<StepBar step={step} actions={{ post: noop } as any} />);
  // In a column that is as high as its content, `flex` means no height on phones.
  expect(StyleSheet.flatten((screen.toJSON() as any).props.style).flex).toBeUndefined();
});

test.each(['list', 'page'])(
  'scrolls a field at the end of a %s above the keyboard, but no further',
  (kind) => {
    jest.useFakeTimers();
    const notes = <Field multiline label="Notes" value="" onChangeText={noop} />;
    const list = <RecordList groups={[{ data: ['notes'] }]} keyOf={(key) => key} renderRow={() => notes} />;
    render(<Screen scroll={kind === 'page'}>{kind === 'page' ? notes : list}</Screen>);
    // The page is 1200 points high, of which 400 stay above the keyboard. The notes start at 1000.
    const reportHeight = (height: number) => (callback: (...box: number[]) => void) =>
      callback(0, 0, 390, height);
    const page = screen.UNSAFE_getByType(ScrollView).instance;
    Object.assign(page, {
      measure: reportHeight(400),
      getInnerViewRef: () => ({ measure: reportHeight(1200) }),
    });
    page.scrollTo.mockClear();
    nativeMethods.measureInWindow.mockImplementation((callback: any) => callback(0, 1250, 390, 100));
    nativeMethods.measureLayout.mockImplementation((_page: unknown, callback: any) =>
      callback(0, 1000, 390, 100),
    );
    fireEvent(field(), 'focus');
    act(() => jest.advanceTimersByTime(400));
    // Android scrolls by itself.
    expect(page.scrollTo.mock.calls).toEqual(Platform.OS === 'ios' ? [[{ y: 800 }]] : []);
    jest.useRealTimers();
  },
);

test('ends the page above the keyboard, and extends it again when the keyboard closes', async () => {
  const isLate = Platform.OS === 'android';
  const emitKeyboard = (event: string, screenY: number) =>
    act(async () => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));
  const renderPage = () => {
    render(<AboveKeyboard testID="page" free={34} />);
    const layout = { x: 0, y: 0, width: 390, height: 844 };
    fireEvent(screen.getByTestId('page'), 'layout', { persist: noop, nativeEvent: { layout } });
  };
  const readPadding = () => StyleSheet.flatten(screen.getByTestId('page').props.style).paddingBottom;
  renderPage();
  await emitKeyboard(isLate ? 'keyboardDidShow' : 'keyboardWillShow', 500);
  expect(readPadding()).toBe(310);
  if (isLate) {
    // The next page also starts with a field, so the keyboard stays open.
    screen.unmount();
    renderPage();
    expect(readPadding()).toBe(310);
  }
  // Android reports the space between its bars.
  await emitKeyboard(isLate ? 'keyboardDidHide' : 'keyboardWillHide', isLate ? 772 : 844);
  expect(readPadding()).toBe(0);
});

test('does not scroll the page while a wheel turns', () => {
  const textOf = (row: number) => `${row}`;
  render(
    <Screen>
      <Wheel count={10} textOf={textOf} value={3} onChange={noop} label="Hours" />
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

test('gives a slider a name and a value, and changes it with a screen reader’s swipe', () => {
  const change = jest.fn();
  render(<ScaleSlider label="Pain" value={4} onChange={change} />);
  const slider = screen.getByRole('adjustable', { name: 'Pain' });
  expect(slider.props.accessibilityValue).toEqual({ text: '4' });
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(change).toHaveBeenCalledWith(5);
});

test.each([
  ['Without shoes', 'Weight: Without shoes'],
  // TalkBack leaves out a hint that is the same as the label.
  [undefined, 'Weight: '],
])(
  'adds the label to the hint of a filled field for TalkBack, which reads only the text: %s',
  (note, hint) => {
    render(<Field label="Weight" value="64" note={note} onChangeText={noop} />);
    expect(field().props.accessibilityHint).toBe(Platform.OS === 'android' ? hint : note);
  },
);

test('reads problems and toasts aloud', () => {
  const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  render(
    <Screen>
      <Field label="Email" value="" error="Enter your email address." onChangeText={noop} />
      <Hint isAlert text="We couldn’t connect." />
      <Hint text="You can add more later." />
    </Screen>,
  );
  jest.useFakeTimers();
  act(() => showToast('Logged.', { action: { text: 'Undo', onPress: noop } }));
  act(() => jest.advanceTimersByTime(300));
  jest.useRealTimers();
  expect(announced.mock.calls.map(([text]) => text)).toEqual([
    'Enter your email address.',
    'We couldn’t connect.',
    'Logged. Undo',
  ]);
});

test('reads a toast aloud only once while a sheet closes', () => {
  const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const page = (hasSheet: boolean) => (
    <>
      <ToastHost of="screen" bottom={8} />
      {hasSheet && <ToastHost of="sheet" bottom={8} />}
    </>
  );
  jest.useFakeTimers();
  const { rerender } = render(page(true));
  act(() => showToast('Saved.'));
  rerender(page(false));
  act(() => jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(announced.mock.calls.filter(([text]) => text === 'Saved.')).toHaveLength(1);
});

test('reads the last value aloud when its button enters it', () => {
  const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  render(<LastValueChip value="5" onPress={noop} />);
  fireEvent.press(screen.getByRole('button'));
  expect(announced).toHaveBeenLastCalledWith('5', expect.anything());
});

test('lets screen readers press a control that a toast or a row covers', () => {
  const press = jest.fn();
  render(<Press aria-label="Delete" onPress={press} />);
  fireEvent(screen.getByLabelText('Delete'), Platform.OS === 'ios' ? 'accessibilityTap' : 'click');
  expect(press).toHaveBeenCalledTimes(1);
});

test('keeps an option in reach of Android’s switch control, and makes it a button on iPhones', () => {
  render(<Press role="option" tabIndex={-1} aria-label="Ibuprofen" onPress={noop} />);
  const { focusable, role } = screen.getByLabelText('Ibuprofen').props;
  expect({ focusable, role }).toEqual({ focusable: true, role: Platform.OS === 'ios' ? 'button' : 'option' });
});

test('tells screen readers which time of day is chosen', () => {
  render(<QuickTimes value={new Date(2027, 0, 2, 13)} onChange={noop} />);
  expect(screen.getAllByRole('button', { selected: true })).toHaveLength(1);
});

test('keeps the layout of rows if the phone’s text size changes, which texts ignore', () => {
  const window = { width: 390, height: 844, scale: 3 };
  const dimensions = jest.spyOn(jest.requireActual('react-native'), 'useWindowDimensions');
  const trees = [1, 2].map((fontScale) => {
    dimensions.mockReturnValue({ ...window, fontScale });
    const { toJSON, unmount } = render(<Row name="Water" state="250 ml" icon="clock" onPress={noop} />);
    const tree = JSON.stringify(toJSON());
    unmount();
    return tree;
  });
  expect(trees[1]).toBe(trees[0]);
  dimensions.mockRestore();
});

test('ignores a touch on a control that has just appeared or replaced another one, but no screen reader', () => {
  jest.useFakeTimers();
  const choose = jest.fn();
  const press = (event?: object) => fireEvent.press(screen.getByRole('button'), event);
  const touch = { nativeEvent: { pageX: 20, pageY: 20 } };
  const { rerender } = render(<Press subject="Vitamin B12" onPress={choose} />);
  press(touch);
  expect(choose).not.toHaveBeenCalled();
  press({ nativeEvent: {} });
  jest.advanceTimersByTime(400);
  press(touch);
  expect(choose).toHaveBeenCalledTimes(2);
  rerender(<Press subject="Vitamin B12 injection" onPress={choose} />);
  press(touch);
  expect(choose).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
