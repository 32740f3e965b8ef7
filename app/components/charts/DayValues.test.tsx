/*
 * Checks when `DayValues` uses large type, by whether the series' name appears.
 */
import { render, screen } from '@testing-library/react';
import { DayValues } from './DayValues';

// The limit is 20 characters: one time has 7, three have 25.
test.each([
  ['in place of the summary', '8:15 AM', null],
  ['in small type, with its name, if large type would cut it off', '1:15 AM, 5:15 AM, 8:15 AM', 'Nausea'],
])('shows the value of a touched day %s', (_, text, name) => {
  const value = { name: 'Nausea', color: '#e47600', text };
  render(<DayValues day="Thursday" values={[value]} isLarge hasNames={false} />);
  expect(screen.queryByText('Nausea')?.textContent ?? null).toBe(name);
});
