import type { ChartKind } from '@/domain/charts/chartKinds';
import translations from '@/i18n/translations';

/** Charts that share the text of another: the times of activities, and the quality of sleep. */
const sharedIdeas: Readonly<Record<number, number>> = { 19: 10, 25: 24 };

/** Returns a suggestion what to compare the chart with. */
export const comparisonIdeaText = ({ id }: Pick<ChartKind, 'id'>): string =>
  translations[`pop_compare_${sharedIdeas[id] ?? id}` as 'pop_compare_1'];
