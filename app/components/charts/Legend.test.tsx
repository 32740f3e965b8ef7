/*
 * Checks how pressing names changes the shown series after all but one were hidden at once.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import type { Series } from '@/domain/charts/types';
import { Legend } from './Legend';

const series = ['Azithromycin', 'Albuterol', 'Tiotropium'].map((name): Series => ({
  name,
  unit: '',
  color: '',
  valuesByDay: [[1]],
}));

/**
 * `Legend` doesn't store which series are shown, so this wrapper holds them as a parent would.
 */
function ChartLegend() {
  const [shown, setShown] = useState<readonly Series[]>(series);
  return <Legend series={series} shown={shown} haveRows={false} onChange={setShown} />;
}

test('shows only the pressed series after "Hide all", and adds the next one', () => {
  render(<ChartLegend />);
  // The names come in the order of the legend, not of the presses.
  const shownNames = () =>
    screen.getAllByRole('checkbox', { checked: true }).map((name) => name.getAttribute('aria-label'));
  fireEvent.click(screen.getByText('Hide all'));
  // "Hide all" has left Azithromycin, which this press replaces.
  fireEvent.click(screen.getByText('Albuterol'));
  expect(shownNames()).toEqual(['Albuterol']);
  fireEvent.click(screen.getByText('Tiotropium'));
  expect(shownNames()).toEqual(['Albuterol', 'Tiotropium']);
});
