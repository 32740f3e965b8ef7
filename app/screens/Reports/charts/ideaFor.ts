import type { ChartKind } from '@/domain/charts/chartKinds';
import translations from '@/i18n/translations';

/** Times of activities have no idea of their own, and the quality of sleep has that of its length. */
const likeAnother: Readonly<Record<number, number>> = { 19: 10, 25: 24 };

/** What a chart could be compared with. */
export const ideaFor = ({ id }: Pick<ChartKind, 'id'>): string =>
  translations[`pop_compare_${likeAnother[id] ?? id}` as 'pop_compare_1'];
