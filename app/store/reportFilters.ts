import { displayName } from '@/domain/catalogues/displayName';
import { historyKindNames, historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryKind } from '@/domain/logHistory/types';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from './GlobalStore';

/** The names of filters that differ from their kind. */
const filterNames: Partial<Record<HistoryKind, string>> = { sleepTracker: 'sleep', cycleTracker: 'cycle' };
/** Returns the name that the filter of a kind has in `filtersReportArray`. */
const filterOf = (kind: HistoryKind): string => filterNames[kind] ?? kind;

/** Returns the kinds to which the reports are filtered, or none for all. */
export function filteredKinds(): HistoryKind[] {
  const names = GlobalStore.filtersReportArray.map(({ name }) => name);
  return historyKindNames.filter((kind) => names.includes(filterOf(kind)));
}

/** Filters the reports to these kinds. An empty list shows all. */
export function setFilteredKinds(kinds: readonly HistoryKind[]): void {
  GlobalStore.clearFiltersReportArray();
  for (const name of kinds.map(filterOf)) GlobalStore.updateFiltersReportArray({ id: name, name });
}

/** Filters the reports to one tracker, or to one of its items. */
export function filterReports(tracker: TrackerKind, itemName = ''): void {
  setFilteredKinds(historyKindNames.filter((kind) => historyKinds[kind].tracker === tracker));
  GlobalStore.setFilterValue(displayName(itemName));
}
