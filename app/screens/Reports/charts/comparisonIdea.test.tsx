import { render, screen } from '@testing-library/react';
import { AppText } from '@/components/look/texts';
import { getChartKind } from '@/domain/charts/chartKinds';
import { boldComparisonIdea } from './comparisonIdea';

test('shows only the trackers to compare with in bold', () => {
  render(<AppText>{boldComparisonIdea(getChartKind(21), 'strongBody')}</AppText>);
  expect(['factors', 'symptoms', 'mood'].map((name) => !!screen.queryByText(name))).toEqual([
    false,
    true,
    true,
  ]);
});
