import { displayName } from '@/domain/catalogues/displayName';
import { historyKindNames, historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryKind } from '@/domain/logHistory/types';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from './GlobalStore';

/** Filters are known to the other screens by these names. */
const filterNames: Partial<Record<HistoryKind, string>> = { sleepTracker: 'sleep', cycleTracker: 'cycle' };
const filterOf = (kind: HistoryKind): string => filterNames[kind] ?? kind;

/** What the reports are narrowed to; nothing for all kinds. */
export function filteredKinds(): HistoryKind[] {
  const names = GlobalStore.filtersReportArray.map(({ name }) => name);
  return historyKindNames.filter((kind) => names.includes(filterOf(kind)));
}

export function filterKinds(kinds: readonly HistoryKind[]): void {
  GlobalStore.clearFiltersReportArray();
  for (const name of kinds.map(filterOf)) GlobalStore.updateFiltersReportArray({ id: name, name });
}

/** The reports open with this tracker's entries alone, or with those of one of its items. */
export function filterReports(tracker: TrackerKind, itemName = ''): void {
  filterKinds(historyKindNames.filter((kind) => historyKinds[kind].tracker === tracker));
  GlobalStore.setFilterValue(displayName(itemName));
}
