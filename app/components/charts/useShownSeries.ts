import { useMemo, useState } from 'react';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { nameWithUnit } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import { maxSeriesPerPlot, needsRows, sortRows } from './panels';

/** Which series the user has shown or hidden, by name. */
export type SeriesChoices = Readonly<Record<string, boolean>>;

/** Lets several charts share these choices. */
export interface StoredSeriesChoices {
  choices: SeriesChoices;
  choose: (choices: SeriesChoices) => void;
}

/** Returns the series of a chart and which of them are shown. At first, as many as can be told apart. */
export function useShownSeries(kind: ChartKind, all: readonly Series[], stored?: StoredSeriesChoices) {
  const [ownChoices, setOwnChoices] = useState<SeriesChoices>({});
  const { choices, choose } = stored ?? { choices: ownChoices, choose: setOwnChoices };
  const hasRows = useMemo(() => needsRows(kind, all), [kind, all]);
  const names = useMemo(() => (hasRows ? sortRows(kind, all) : all), [kind, all, hasRows]);
  const shown = useMemo(() => {
    // Hiding a single series would need as much room as showing it.
    const first = hasRows && names.length > maxSeriesPerPlot + 1 ? names.slice(0, maxSeriesPerPlot) : names;
    const chosen = names.filter((item) => choices[nameWithUnit(item)] ?? first.includes(item));
    // Other days may have other series, so the choices may match none of them.
    return chosen.length > 0 ? chosen : first;
  }, [names, hasRows, choices]);
  const show = (next: readonly Series[]) =>
    choose({
      ...choices,
      ...Object.fromEntries(names.map((item) => [nameWithUnit(item), next.includes(item)])),
    });
  return { hasRows, names, shown, show };
}
