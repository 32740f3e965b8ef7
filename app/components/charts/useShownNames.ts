import { useMemo, useState } from 'react';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { labelOf } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import { fewNames, haveRows, inRowOrder } from './panels';

/** Which names somebody has hidden or shown, by what they are called. */
export type NameChoices = Readonly<Record<string, boolean>>;

/** For who shows the same chart elsewhere, too. */
export interface KeptNames {
  choices: NameChoices;
  choose: (choices: NameChoices) => void;
}

/** The names of a chart, and which of them are shown: at first all that can be told from each other. */
export function useShownNames(kind: ChartKind, all: readonly Series[], kept?: KeptNames) {
  const [ownChoices, setOwnChoices] = useState<NameChoices>({});
  const { choices, choose } = kept ?? { choices: ownChoices, choose: setOwnChoices };
  const hasRows = useMemo(() => haveRows(kind, all), [kind, all]);
  const names = useMemo(() => (hasRows ? inRowOrder(kind, all) : all), [kind, all, hasRows]);
  const shown = useMemo(() => {
    // A single one behind "1 more" would take as much room.
    const first = hasRows && names.length > fewNames + 1 ? names.slice(0, fewNames) : names;
    const chosen = names.filter((one) => choices[labelOf(one)] ?? first.includes(one));
    // Other days may have other names: one of them is always there.
    return chosen.length > 0 ? chosen : first;
  }, [names, hasRows, choices]);
  const show = (next: readonly Series[]) =>
    choose({ ...choices, ...Object.fromEntries(names.map((one) => [labelOf(one), next.includes(one)])) });
  return { hasRows, names, shown, show };
}
