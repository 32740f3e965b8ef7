/*
 * Checks which texts stand beside a comparison, depending on its kinds and result. The charts are
 * plain objects with just the fields that these cases need, hence the casts.
 */
import { render, screen } from '@testing-library/react';
import { getChartKind } from '@/domain/charts/chartKinds';
import type { ComparedCharts } from './ComparedCharts';
import { CorrelatedPairs } from './CorrelatedPairs';

test('says that only entries of the same day are compared if there is no link', () => {
  const comparison = { pairs: [], known: 50 };
  const charts = { kinds: [getChartKind(4), getChartKind(1)], comparison, report: { isOwn: true } };
  render(<CorrelatedPairs charts={charts as unknown as ComparedCharts} />);
  expect(screen.getByText(/^We found no link.*\sOnly the same day is compared/)).toBeTruthy();
});

test('suggests other charts only beside two views of the same one', () => {
  // A missing comparison and one without pairs are different cases: the first brings the idea, the
  // second doesn't.
  const showsIdea = (comparison?: object) => {
    const charts = { kinds: [getChartKind(4), getChartKind(6)], comparison, report: { isOwn: true } };
    const { unmount } = render(<CorrelatedPairs charts={charts as unknown as ComparedCharts} />);
    const isShown = screen.queryByText(/^What makes your symptoms stronger/) !== null;
    // Removes the text, so the next call can't find it.
    unmount();
    return isShown;
  };
  expect([showsIdea(), showsIdea({ pairs: [], dayCount: 50 })]).toEqual([true, false]);
});
