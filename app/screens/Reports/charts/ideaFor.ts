import type { ChartKind } from '@/domain/charts/chartKinds';
import translations from '@/i18n/translations';

/** What a chart could be compared with. Times of activities have no idea of their own. */
export const ideaFor = ({ id }: Pick<ChartKind, 'id'>): string =>
  translations[`pop_compare_${id === 19 ? 10 : id}` as 'pop_compare_1'];
