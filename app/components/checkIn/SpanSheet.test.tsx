/*
 * Checks how the sheet settles a span's start and end against a frozen clock. Each test opens the
 * sheet with start and end at the same moment, moves the wheels by key or button, then reads the
 * tab labels, the error or the span passed to the shared `onComplete` mock.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { parseTime, timeText } from '@/domain/basics/dates';
import { SpanSheet } from './SpanSheet';

const onComplete = jest.fn();

/** Renders the sheet at a given time of the 22nd, for a moment of that day or of another one. */
function open(now: string, moment: string, day = '22') {
  // The clock has to be set before rendering, because the sheet reads the current time as its
  // upper limit.
  jest.useFakeTimers({ now: parseTime(`2026-05-22 ${now}:00`) });
  const start = parseTime(`2026-05-${day} ${moment}:00`);
  const span = { start, end: start };
  render(
    <SpanSheet
      visible
      onClose={jest.fn()}
      onComplete={onComplete}
      title="When was it?"
      span={span}
      showMinutes
    />,
  );
}

const press = (name: string, key: string) => fireEvent.keyDown(screen.getByLabelText(name), { key });
const findSide = (name: RegExp) => screen.getByLabelText(name);
const pressDone = () => fireEvent.click(screen.getByText('Done'));
/**
 * Gives undefined when no error is shown, since `queryByText` returns null instead of throwing.
 */
const findError = () => screen.queryByText(/yet/)?.textContent;

beforeEach(() => onComplete.mockClear());
afterEach(() => jest.useRealTimers());

test.each([
  [
    'on the wheel',
    () => {
      fireEvent.click(findSide(/^End/));
      press('Minutes', 'PageUp');
      press('Minutes', 'PageUp');
      fireEvent.click(findSide(/^Start/));
    },
  ],
  ['with a button', () => fireEvent.click(screen.getByText('+10 min'))],
])('keeps an end that was set first, %s, while the start is turned past it', (_, setEnd) => {
  open('07:32', '07:10');
  setEnd();
  // The start stops at now, 7:32, rather than 8:10. An end at 7:20 would then mean tomorrow, which
  // is still to come, so Done saves nothing. One hour and one minute back give 6:31.
  press('Hours', 'ArrowUp');
  expect(findSide(/^End/).getAttribute('aria-label')).toMatch(/7:20/);
  pressDone();
  expect(onComplete).not.toHaveBeenCalled();
  press('Hours', 'ArrowDown');
  press('Minutes', 'ArrowDown');
  pressDone();
  const [{ start, end }] = onComplete.mock.calls[0];
  expect([start, end].map(timeText)).toEqual(['2026-05-22 06:31:00', '2026-05-22 07:20:00']);
});

test('shows and saves the next morning for an end at 7 AM, and still accepts one before midnight', () => {
  open('08:50', '20:00', '21');
  fireEvent.click(findSide(/^End/));
  fireEvent.click(findSide(/^7:00.AM/));
  expect(findSide(/^End/).getAttribute('aria-label')).toMatch(/22 May, 7:00.AM/);
  // The wheel still counts from 21 May, the end's day before correction, so the last hour is 11 PM
  // that evening and not a future time on the 22nd.
  press('Hours', 'End');
  expect(findSide(/^End/).getAttribute('aria-label')).toMatch(/21 May, 11:00.PM/);
  expect(findError()).toBeUndefined();
  fireEvent.click(findSide(/^7:00.AM/));
  pressDone();
  const [{ end }] = onComplete.mock.calls[0];
  expect(timeText(end)).toBe('2026-05-22 07:00:00');
});

test('rejects a future hour and explains why', () => {
  open('00:20', '00:20');
  // One hour back from 00:20 wraps to 23:20 of the same day, which is still ahead.
  press('Hours', 'ArrowDown');
  expect(findError()).toMatch(/^It isn’t 11:20.PM yet/);
  press('Minutes', 'ArrowDown');
  expect(findError()).toBeUndefined();
});

test('accepts the current hour', () => {
  open('14:20', '13:45');
  // 14:45 would be in the future, so the start is held at 14:20 without an error.
  press('Hours', 'ArrowUp');
  expect([findSide(/^Start/).getAttribute('aria-label'), findError()]).toEqual([
    expect.stringMatching(/2:20/),
    undefined,
  ]);
});
