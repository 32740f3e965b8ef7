import { displayName } from '@/domain/catalogues/displayName';
import { historyKindNames, historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryKind } from '@/domain/logHistory/types';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from './GlobalStore';

/** Filters are known to the other screens by these names. */
const filterNames: Partial<Record<HistoryKind, string>> = { sleepTracker: 'sleep', cycleTracker: 'cycle' };
export const filterOf = (kind: HistoryKind): string => filterNames[kind] ?? kind;

/** The reports open with this tracker's entries alone, or with those of one of its items. */
export function filterReports(tracker: TrackerKind, itemName = ''): void {
  GlobalStore.clearFiltersReportArray();
  for (const kind of historyKindNames.filter((one) => historyKinds[one].tracker === tracker)) {
    const name = filterOf(kind);
    GlobalStore.updateFiltersReportArray({ id: name, name });
  }
  GlobalStore.setFilterValue(displayName(itemName));
}
