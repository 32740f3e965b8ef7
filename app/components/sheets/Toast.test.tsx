/*
 * Checks how long toasts, hints and warnings stay and which screen shows them, on a simulated
 * clock. Each test renders hosts, opens a message through the module's functions, then changes the
 * time, the input or the front screen and looks for the text or button. The open toast and the
 * time of the last warning live in module variables, which unmounting a host doesn't reset, so
 * they can carry over into the next test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { appState } from '@/platform/appState';
import { userActivity } from '@/platform/userActivity';
import { screenFocus } from '@/platform/screenFocus';
import { Button } from '../buttons/Button';
import { IsScreenShown } from '../look/IsScreenShown';
import { hideToast, showHint, showToast, showWarning, ToastHost } from './Toast';

// The fake timers also replace `Date.now()`, from which a toast works out its remaining time, so
// both clocks advance together.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const named = (name: string) => screen.queryByRole('button', { name });
/**
 * `fireEvent` only dispatches the key, and jsdom doesn't move the focus on Tab. If the focus
 * moves, the app's own key handling did it.
 */
const pressTab = (more = {}) => fireEvent.keyDown(document.activeElement!, { key: 'Tab', ...more });

test('makes "Undo" the next tab stop and keeps the toast until the focus has left it', () => {
  userActivity.start();
  screenFocus.start();
  const undo = jest.fn();
  const tick = () => showToast('Taken.', { action: { text: 'Undo', onPress: undo } });
  render(
    <main>
      <Button text="Dose" onPress={tick} />
      <Button text="Next dose" onPress={tick} />
      <ToastHost of="screen" bottom={8} />
    </main>,
  );
  const dose = named('Dose')!;
  fireEvent.pointerDown(dose);
  fireEvent.click(dose);
  // The toast gets 3000 + 6 × 40 + 2000 = 5240 ms, so after a tap it is gone by now.
  pass(10);
  expect(named('Undo')).toBeNull();

  act(() => dose.focus());
  pressTab();
  fireEvent.click(dose);
  pass(60);
  pressTab();
  expect(document.activeElement).toBe(named('Undo'));
  // Focus clears the end time and keeps the toast. When the focus leaves, the full 5240 ms start
  // again.
  pass(60);
  act(() => void pressTab({ shiftKey: true }));
  expect(document.activeElement).toBe(dose);
  pressTab();
  expect(document.activeElement).toBe(dose); // the browser goes on from here
  pass(10);
  expect(named('Undo')).toBeNull();

  fireEvent.click(dose);
  pressTab();
  act(() => void fireEvent.click(named('Undo')!));
  expect(undo).toHaveBeenCalledTimes(1);
  expect(document.activeElement).toBe(dose);
  act(hideToast);
});

test('keeps "Undo" working for a moment after the toast has faded', () => {
  const undo = jest.fn();
  render(<ToastHost of="screen" bottom={8} />);
  act(() => showToast('Taken.', { action: { text: 'Undo', onPress: undo } }));
  // The fade starts at 5240 ms, and the toast is removed 250 ms after the fade ends, so the button
  // is still there.
  pass(5.6);
  act(() => void fireEvent.click(named('Undo')!));
  expect(undo).toHaveBeenCalledTimes(1);
});

test('keeps the "Undo" of a dose that is ticked just before the cheer for a saved check-in', () => {
  render(<ToastHost of="screen" bottom={8} />);
  const cheer = () => act(() => showToast('71 days in a row!', { yieldsToOthers: true }));
  act(() => showToast('Taken.', { action: { text: 'Undo', onPress: jest.fn() } }));
  cheer();
  expect(named('Undo')).not.toBeNull();
  // A toast that yields is dropped while another is current, so the second cheer needs an empty
  // place.
  act(hideToast);
  cheer();
  expect(screen.queryByText('71 days in a row!')).not.toBeNull();
  act(hideToast);
});

/**
 * The host is registered only while `isInFront` is true. A new `key` replaces the page, as
 * navigation to another screen would.
 */
function Page({ isInFront }: { isInFront: boolean }) {
  return (
    <IsScreenShown value={isInFront}>
      <ToastHost of="screen" bottom={8} />
    </IsScreenShown>
  );
}

test('keeps a toast on the next screen for its remaining time', () => {
  const { rerender } = render(<Page key="one" isInFront />);
  act(() => showToast('Saved.'));
  pass(2);
  rerender(<Page key="two" isInFront />);
  expect(screen.getAllByText('Saved.')).toHaveLength(1);
  // Four seconds have passed, more than the 3240 ms for this text. A time restarted on the second
  // page would run until 5240 ms.
  pass(2);
  expect(screen.queryByText('Saved.')).toBeNull();
});

test('keeps a waiting toast on its screen and times it out on the next one', () => {
  const { rerender } = render(<Page key="one" isInFront />);
  fireEvent.pointerDown(document.body);
  const action = { text: 'Only 8:00 AM', onPress: () => undefined };
  act(() => showToast('8:00 AM and 8:00 PM, from Jan 12', { action, isWaiting: true }));
  pass(60);
  expect(named('Only 8:00 AM')).toBeTruthy();
  rerender(<Page key="two" isInFront />);
  expect(named('Only 8:00 AM')).toBeTruthy();
  pass(10);
  expect(named('Only 8:00 AM')).toBeNull();
});

test('times "Undo" out for screen readers only after the user has left the screen or the app', () => {
  const stages = jest.spyOn(appState, 'watch');
  userActivity.start();
  const { rerender } = render(<Page key="today" isInFront />);
  const tick = () => act(() => showToast('Taken.', { action: { text: 'Undo', onPress: () => undefined } }));
  pressTab();
  tick();
  pass(60);
  expect(named('Undo')).toBeTruthy();
  // The new page mounts the toast 60 s after it was shown. It no longer counts as new there, so
  // its time starts at once.
  rerender(<Page key="plan" isInFront />);
  expect(named('Undo')).toBeTruthy();
  pass(10);
  expect(named('Undo')).toBeNull();

  tick();
  pass(60);
  // Calls the callback that the open toast passed to `watch`, as if the phone had been put away.
  act(() => stages.mock.lastCall![0]('background'));
  pass(10);
  expect(named('Undo')).toBeNull();
});

test('moves a waiting toast on if its page closes at once', () => {
  const { rerender } = render(<Page key="form" isInFront />);
  fireEvent.pointerDown(document.body);
  const action = { text: 'Undo', onPress: () => undefined };
  act(() => showToast('No dose until Monday', { action, isWaiting: true }));
  // Less than 2000 ms have passed, so the toast now waits on this page's host instead. The later
  // change comes after 60 s and lets it time out.
  rerender(<Page key="plan" isInFront />);
  pass(60);
  expect(named('Undo')).toBeTruthy();
  rerender(<Page key="today" isInFront />);
  pass(10);
  expect(named('Undo')).toBeNull();
});

test('moves toasts on to the next screen, but not hints', () => {
  const pages = (first: boolean) => (
    <>
      <Page isInFront={first} />
      <Page isInFront={!first} />
    </>
  );
  const { rerender } = render(pages(true));
  act(() => showToast('Saved.'));
  act(() => void showHint('Tap here.'));
  expect(screen.queryByText('Tap here.')).toBeNull();
  rerender(pages(false));
  expect(screen.getAllByText('Saved.')).toHaveLength(1);

  act(hideToast);
  act(() => void showHint('Tap here.'));
  expect(screen.getAllByText('Tap here.')).toHaveLength(1);
  // The hint's view unmounts with its host and clears the toast, so the other page has nothing to
  // take over.
  rerender(pages(true));
  expect(screen.queryByText('Tap here.')).toBeNull();
});

test('shows a warning beside the toasts, and not again at the next tap', () => {
  render(<Page isInFront />);
  fireEvent.pointerDown(document.body);
  const tick = (name: string) =>
    act(() => {
      showToast(name, { action: { text: 'Undo', onPress: () => undefined } });
      showWarning('No room.');
    });
  tick('Iron');
  tick('Zinc');
  act(() => void fireEvent.click(named('Undo')!));
  expect([named('Undo'), screen.queryAllByText('No room.').length]).toEqual([null, 1]);
  pass(10);
  tick('Zinc');
  expect([named('Undo') !== null, screen.queryByText('No room.')]).toEqual([true, null]);
  // That makes 70 s since the first warning, past the pause of 60 s.
  pass(60);
  tick('Iron');
  expect(screen.getAllByText('No room.')).toHaveLength(1);
});
