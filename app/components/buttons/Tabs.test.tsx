import { render, screen } from '@testing-library/react';
import { Tabs, widthsOf } from './Tabs';

test('a long word beside short ones has the room that it takes when it is chosen', () => {
  const labels = ['Wie oft', 'Einnahmetreue', 'Uhrzeit'].map((label) => ({ label }));
  expect(widthsOf(labels, 317)[1]).toBeGreaterThan(120);
  const team = [{ label: 'Caregivers' }, { label: 'Dependents', news: 1 }];
  expect(widthsOf(team, 220)[1]).toBeGreaterThan(125);
});

test('how many wait has a ground of its own: in the dark, red couldn’t be read on the chosen view', () => {
  render(<Tabs options={[{ key: 1, label: 'Dependents', news: 1 }]} value={1} onChange={jest.fn()} />);
  const grounds: string[] = [];
  for (let part = screen.getByText('1'); part.getAttribute('role') !== 'tab'; part = part.parentElement!)
    grounds.push(getComputedStyle(part).backgroundColor);
  expect(grounds.some((color) => color.startsWith('rgb('))).toBe(true);
});
