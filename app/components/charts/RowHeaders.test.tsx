/*
 * Renders three row headers, two of them for series called Glucose, and checks which names gain a
 * unit.
 */
import { render, screen } from '@testing-library/react';
import { getChartKind } from '@/domain/charts/chartKinds';
import type { Series } from '@/domain/charts/types';
import { createRows } from './panels';
import { RowHeaders } from './RowHeaders';

test('leaves the unit out of a row’s name unless two rows have the same name', () => {
  const series = (name: string, unit: string): Series => ({ name, unit, color: '', valuesByDay: [[1]] });
  const shown = [series('INR', 'INR value'), series('Glucose', 'mg/dL'), series('Glucose', 'mmol/L')];
  const rows = createRows(getChartKind(18), shown, 180);
  render(<RowHeaders rows={rows} top={0} left={0} height={20} figureOf={() => '1'} />);
  // getByText throws unless exactly one element has this whole text, so the lookup is the
  // assertion: "INR (INR value)" wouldn't match "INR".
  for (const name of ['INR', 'Glucose (mg/dL)', 'Glucose (mmol/L)']) screen.getByText(name);
});
