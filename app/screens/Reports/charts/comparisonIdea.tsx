import type { ReactNode } from 'react';
import { AppText } from '@/components/look/texts';
import type { TypeName } from '@/components/look/theme';
import { trackers } from '@/domain/catalogues/trackers';
import type { ChartKind } from '@/domain/charts/chartKinds';
import translations from '@/i18n/translations';

/** Charts that share the text of another: the times of activities, and the quality of sleep. */
const sharedIdeas: Readonly<Record<number, number>> = { 19: 10, 25: 24 };

/** Returns a suggestion what to compare the chart with. */
export const comparisonIdeaText = ({ id }: Pick<ChartKind, 'id'>): string =>
  translations[`pop_compare_${sharedIdeas[id] ?? id}` as 'pop_compare_1'];

/** Returns the suggestion with the names of the trackers to compare with in bold. */
export function boldComparisonIdea(chart: ChartKind, boldType: TypeName): ReactNode[] {
  const otherTrackers = trackers.filter(({ kind }) => kind !== chart.tracker);
  const names = [...otherTrackers.map(({ title }) => translations[title]), translations.Weight];
  // The question before the suggestion may contain a name, too, or a word that begins like one.
  return comparisonIdeaText(chart)
    .split(new RegExp(`(?<=[?？].*)(${names.join('|')})`, 'i'))
    .map((part, place) =>
      place % 2 === 1 ? (
        <AppText key={place} type={boldType}>
          {part}
        </AppText>
      ) : (
        part
      ),
    );
}
