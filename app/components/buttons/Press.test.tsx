/*
 * Checks how pressable controls behave in a browser: their styles, keys, tab stops and the filter
 * for accidental taps. The tap tests depend on time, because a control ignores touches shortly
 * after it mounts and compares each touch with the last accepted one. That last tap is kept in a
 * module variable shared by all controls, so it outlives a single render.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ChipRow } from './Chip';
import { doubleTap, Press } from './Press';
import { Switch } from './Switch';

test('does not let users select the text of a button, also not in Safari', () => {
  render(<Press aria-label="More" />);
  const rules = Array.from(document.styleSheets).flatMap(({ cssRules }) => Array.from(cssRules));
  const classes = screen.getByRole('button').className.split(' ');
  // The space after the class name keeps a longer class that starts the same from matching.
  const ownRules = rules.filter(({ cssText }) => classes.some((name) => cssText.startsWith(`.${name} `)));
  expect(ownRules.map(({ cssText }) => cssText).join()).toContain('-webkit-user-select: none');
});

test('toggles a switch with the space bar', () => {
  const change = jest.fn();
  render(<Switch on={false} onChange={change} label="App lock" />);
  fireEvent.keyDown(screen.getByRole('switch'), { key: ' ' });
  expect(change.mock.calls).toEqual([[true]]);
});

test.each([
  ['radio', 'Medium'],
  ['checkbox', ['Medium']],
])(
  'makes a group of role %s one tab stop and moves with the arrow keys without choosing',
  async (role, value) => {
    const choose = jest.fn();
    const options = ['Small', 'Medium', 'Large'].map((label) => ({ key: label, label }));
    render(<ChipRow options={options} value={value} onPress={choose} />);
    // Tab stops are set in a microtask after the members have rendered, so this lets it run first.
    await act(async () => undefined);
    const stops = () => screen.getAllByRole(role).filter(({ tabIndex }) => tabIndex === 0);
    expect(stops().map(({ textContent }) => textContent)).toEqual(['Medium']);
    const press = (key: string) => fireEvent.keyDown(document.activeElement!, { key });
    act(() => stops()[0].focus());
    press('ArrowRight');
    expect(document.activeElement?.textContent).toBe('Large');
    // Wraps around: from index 2 of 3, (2 + 1 + 3) % 3 is 0, which is "Small".
    press('ArrowRight');
    expect(document.activeElement?.textContent).toBe('Small');
    expect(stops()).toEqual([document.activeElement]);
    expect(choose).not.toHaveBeenCalled();
  },
);

test('ignores the second tap of a double tap on a control that was replaced', () => {
  const [goOn, remove] = [jest.fn(), jest.fn()];
  jest.useFakeTimers();
  const tap = (count: number) => fireEvent.click(screen.getByRole('button'), { detail: count });
  const { rerender } = render(<Press key="question" onPress={goOn} />);
  // Without this wait, the first tap would fall into the delay after mounting and be ignored.
  jest.advanceTimersByTime(doubleTap.maxDelay);
  tap(1);
  tap(2);
  // Both taps count, because the same control got them and a plain button can't be unticked.
  expect(goOn).toHaveBeenCalledTimes(2);
  // The new key mounts a new control, which restarts its delay.
  rerender(<Press key="next question" onPress={remove} />);
  tap(2);
  expect(remove).not.toHaveBeenCalled();
  jest.advanceTimersByTime(doubleTap.maxDelay);
  tap(1);
  expect(remove).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('ignores a touch on a control that has just appeared, but no key', () => {
  const logOut = jest.fn();
  render(<Press onPress={logOut} />);
  const mountedAt = performance.now();
  const click = (timeStamp: number, detail: number) => {
    const event = new MouseEvent('click', { bubbles: true, detail });
    fireEvent(screen.getByRole('button'), Object.defineProperty(event, 'timeStamp', { value: timeStamp }));
  };
  click(mountedAt + 100, 1);
  expect(logOut).not.toHaveBeenCalled();
  // A click with detail 0 comes from a key, so the delay after mounting doesn't apply to it.
  click(mountedAt + 100, 0);
  click(mountedAt + 400, 1);
  expect(logOut).toHaveBeenCalledTimes(2);
});

test('ignores a second touch at the same place that would untick, or press what was behind a sheet', () => {
  const [tick, openTab] = [jest.fn(), jest.fn()];
  render(
    <>
      <Press role="checkbox" aria-checked={false} aria-label="Coffee" onPress={tick} />
      <Press role="tab" aria-label="Check-in" onPress={openTab} />
    </>,
  );
  // Starts well after mounting, so that only the distance and time between touches matter.
  const start = performance.now() + 1000;
  const touch = (name: string, delay: number) => {
    // After 300 ms, browsers count a touch as the first one again.
    const click = new MouseEvent('click', { bubbles: true, detail: 1 });
    const values = { pointerType: 'touch', timeStamp: start + delay, pageX: 20, pageY: 20 };
    for (const [key, value] of Object.entries(values)) Object.defineProperty(click, key, { value });
    fireEvent(screen.getByLabelText(name), click);
  };
  touch('Coffee', 0);
  touch('Coffee', 310);
  touch('Check-in', 390);
  expect([tick, openTab].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  // Ignored touches don't move the remembered time. It is still 0, so 400 is no longer below the
  // limit of 400, and the tick counts. The tab at 800 is then 400 after this one.
  touch('Coffee', 400);
  touch('Check-in', 800);
  expect([tick, openTab].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});
