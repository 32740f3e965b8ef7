import { render, screen } from '@testing-library/react';
import { ChangeRow } from './ChangeRow';

test.each([
  ['no change after rounding', 2, 28, 2, 30, '0%'],
  ['as many entries, in twice as many days', 10, 15, 10, 30, '−50%'],
  ['one entry more', 2, 30, 3, 30, '+50%'],
  ['no percentage for as many entries a day', 3, 6, 4, 7, undefined],
])('shows how a symptom’s frequency has changed: %s', (_, before, daysBefore, now, daysNow, change) => {
  render(
    <ChangeRow
      change={{ key: 'fatigue', name: 'Fatigue', now: { count: now }, before: { count: before } }}
      days={{ now: daysNow, before: daysBefore }}
      units={{ isCelsius: true, weight: 'kg' }}
    />,
  );
  expect(screen.queryByText(/%/)?.textContent).toBe(change);
});
