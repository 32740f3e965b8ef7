/*
 * Draws the heads of three rows and looks each name up by its whole text; the fixed figure and
 * position play no part in the check.
 */
import { render, screen } from '@testing-library/react';
import { chartKind } from '@/domain/charts/chartKinds';
import type { Series } from '@/domain/charts/types';
import { rowsOf } from './panels';
import { RowHeads } from './RowHeads';

test('a name has the room of its unit, which the figure says, unless two rows are called alike', () => {
  const one = (name: string, unit: string): Series => ({ name, unit, color: '', days: [[1]] });
  // The two Glucose entries differ only in unit, so each needs it to be distinct.
  const shown = [one('INR', 'INR value'), one('Glucose', 'mg/dL'), one('Glucose', 'mmol/L')];
  const rows = rowsOf(chartKind(18), shown, 180);
  render(<RowHeads rows={rows} top={0} left={0} height={20} figureOf={() => '1'} />);
  for (const name of ['INR', 'Glucose (mg/dL)', 'Glucose (mmol/L)']) screen.getByText(name);
});
