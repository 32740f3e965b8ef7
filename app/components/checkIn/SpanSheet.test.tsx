import { fireEvent, render, screen } from '@testing-library/react';
import { parseTime, timeText } from '@/domain/basics/dates';
import { SpanSheet } from './SpanSheet';

const saved = jest.fn();

/** Renders the sheet at a given time of the 22nd. */
function open(now: string, moment: string) {
  jest.useFakeTimers({ now: parseTime(`2026-05-22 ${now}:00`) });
  const start = parseTime(`2026-05-22 ${moment}:00`);
  const span = { start, end: start };
  render(
    <SpanSheet visible onClose={jest.fn()} onComplete={saved} title="When was it?" span={span} showMinutes />,
  );
}

const press = (name: string, key: string) => fireEvent.keyDown(screen.getByLabelText(name), { key });
const side = (name: RegExp) => screen.getByLabelText(name);
const done = () => fireEvent.click(screen.getByText('Done'));
const said = () => screen.queryByText(/yet/)?.textContent;

beforeEach(() => saved.mockClear());
afterEach(() => jest.useRealTimers());

test.each([
  [
    'on the wheel',
    () => {
      fireEvent.click(side(/^End/));
      press('Minutes', 'PageUp');
      press('Minutes', 'PageUp');
      fireEvent.click(side(/^Start/));
    },
  ],
  ['with a button', () => fireEvent.click(screen.getByText('+10 min'))],
])('an end that was said first, %s, stays while the start is turned past it', (_, sayEnd) => {
  open('07:32', '07:10');
  sayEnd();
  press('Hours', 'ArrowUp');
  expect(side(/^End/).getAttribute('aria-label')).toMatch(/7:20/);
  done();
  expect(saved).not.toHaveBeenCalled();
  press('Hours', 'ArrowDown');
  press('Minutes', 'ArrowDown');
  done();
  const [{ start, end }] = saved.mock.calls[0];
  expect([start, end].map(timeText)).toEqual(['2026-05-22 06:31:00', '2026-05-22 07:20:00']);
});

test('rejects a future hour and explains why', () => {
  open('00:20', '00:20');
  press('Hours', 'ArrowDown');
  expect(said()).toMatch(/^It isn’t 11:20.PM yet/);
  press('Minutes', 'ArrowDown');
  expect(said()).toBeUndefined();
});

test('accepts the current hour', () => {
  open('14:20', '13:45');
  press('Hours', 'ArrowUp');
  expect([side(/^Start/).getAttribute('aria-label'), said()]).toEqual([
    expect.stringMatching(/2:20/),
    undefined,
  ]);
});
