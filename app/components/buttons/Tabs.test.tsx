/*
 * Checks how `tabWidths` shares out the room and how `Tabs` colours its badge.
 */
import { render, screen } from '@testing-library/react';
import { Tabs, tabWidths } from './Tabs';

test('gives a long label more room than short ones', () => {
  const labels = ['Wie oft', 'Einnahmetreue', 'Uhrzeit'].map((label) => ({ label }));
  // An equal share is about 106, but this word needs 117.25, so the widths follow the needs and it
  // gets about 160.
  expect(tabWidths(labels, 317)[1]).toBeGreaterThan(120);
  const team = [{ label: 'Caregivers' }, { label: 'Dependents', news: 1 }];
  expect(tabWidths(team, 220)[1]).toBeGreaterThan(125);
});

test('gives the badge its own background, for contrast in dark mode', () => {
  render(<Tabs options={[{ key: 1, label: 'Dependents', news: 1 }]} value={1} onChange={jest.fn()} />);
  const grounds: string[] = [];
  // Climbs from the number up to the tab, leaving out the tab's own background.
  for (let part = screen.getByText('1'); part.getAttribute('role') !== 'tab'; part = part.parentElement!)
    grounds.push(getComputedStyle(part).backgroundColor);
  expect(grounds.some((color) => color.startsWith('rgb('))).toBe(true);
});
