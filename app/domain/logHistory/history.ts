import translations from '@/i18n/translations';
import { daysIn, isInRange } from '../basics/dateRange';
import { addDays, dayOf } from '../basics/dates';
import { searchText } from '../basics/search';
import type { LogEntry } from '../records/records';
import { trackerOfKind } from '../catalogues/trackers';
import { historyKindNames, historyKinds, isLoggedKind, loggedKinds } from './historyKinds';
import { findRecordItems } from './recordKinds';
import type {
  EmptyDays,
  History,
  HistoryFilter,
  HistoryDay,
  HistoryItem,
  HistoryKind,
  LogsByDay,
  HistorySection,
  HistorySummary,
  LoggedDays,
  HistoryQuery,
} from './types';
import type { HistoryUnits } from '../logKinds/entryDescription';
import { countOccurrences } from '../logKinds/summaries';
import { withPlanNames } from './withPlanNames';

/**
 * Collects the entries of the days, and their health records if the query has `records`. Reads only the
 * logs of these days.
 */
export function collectLoggedDays(logs: LogsByDay, query: HistoryQuery): LoggedDays {
  const { units, missingDays } = query;
  const order = sortKinds(query.order);
  const recordItems = query.records ? findRecordItems(query.records, query) : [];
  const days: HistoryDay[] = [];
  for (const day of daysIn(query)) {
    const entries = logs.entriesOn(day);
    const records = recordItems.filter(({ time }) => dayOf(time) === day);
    const findItemsOfDay = (kind: HistoryKind) => [
      ...entries.flatMap((log) => findItems(log, kind, units)),
      ...records.filter((item) => item.kind === kind),
    ];
    const sections = order
      .map((kind) => ({ kind, items: findItemsOfDay(kind).sort(compareNewestFirst) }))
      .filter(({ items }) => items.length > 0);
    days.push({ day, sections });
  }
  const kindsWithItems = new Set(days.flatMap(({ sections }) => sections.map(({ kind }) => kind)));
  const named = query.visiblePlans ? withPlanNames(days, query.visiblePlans) : days;
  return { days: named, kinds: order.filter((kind) => kindsWithItems.has(kind)), units, missingDays };
}

/**
 * Applies the filters and the search, and adds summaries. Separate from `collectLoggedDays`, as it runs
 * again for each typed letter.
 */
export function filterHistory(
  { days, kinds, units, missingDays }: LoggedDays,
  filter: HistoryFilter,
): History {
  const isMatch = createFilter(filter);
  const shown = new Map<HistoryKind, HistoryItem[]>(kinds.map((kind) => [kind, []]));
  const rows: (HistoryDay | EmptyDays)[] = [];
  for (const { day, sections } of days) {
    const remaining = sections
      .map(({ kind, items }) => ({ kind, items: filterWithParts(items, isMatch) }))
      .filter(({ items }) => items.length > 0);
    for (const { kind, items } of remaining) shown.get(kind)!.push(...items);
    if (remaining.length > 0)
      rows.push({ day, sections: remaining.map((section) => withTotal(section, units)) });
    else if (!missingDays || !isInRange(day, missingDays)) addEmptyDay(rows, day);
  }
  const found = [...shown].filter(([, items]) => items.length > 0);
  return {
    rows: found.length > 0 ? rows : [],
    kindsWithData: kinds,
    summaries: found.map(([kind, items]) => createSummary(kind, items, units)),
  };
}

/** The order in which other people see a shared journal. Kinds that aren't listed follow at the end. */
const defaultOrder = new Set<HistoryKind>([
  ...(['notes', 'adherence', 'symptoms', 'custom', 'energy', 'focus', 'memory', 'mood', 'pain'] as const),
  ...(['weight', 'bp', 'calories', 'nutrition', 'fluids', 'activity', 'therapy', 'factors'] as const),
  ...(['sleepTracker', 'stool', 'urine', 'weather', 'cycleTracker'] as const),
  ...historyKindNames,
]);

/** Sorts the kinds by the user's order of trackers. Kinds without a tracker come last. */
function sortKinds(order: HistoryQuery['order']): readonly HistoryKind[] {
  if (!order) return [...defaultOrder];
  const placeOf = (kind: HistoryKind) => {
    const { tracker } = historyKinds[kind];
    return tracker ? order.findIndex(({ id }) => id === trackerOfKind(tracker).id) : order.length;
  };
  return [...historyKindNames].sort((a, b) => placeOf(a) - placeOf(b));
}

/** Returns the log's entries of a kind. Health records aren't in logs: see `findRecordItems`. */
export const findItems = (log: LogEntry, kind: HistoryKind, units: HistoryUnits): HistoryItem[] =>
  (isLoggedKind(kind) ? loggedKinds[kind].read(log, units) : []).flatMap((description, place) => {
    if (!description) return [];
    const { log_id: logId, log_date: logDate, stack_id: planId } = log;
    return [{ ...description, kind, logId, logDate, planId, place, units }];
  });

function createFilter({ kinds, search }: HistoryFilter): (item: HistoryItem) => boolean {
  const searched = searchText(search).trim();
  // Entries without a name are found by the name of their kind.
  const isFound = ({ kind, name, ...item }: HistoryItem) => {
    const { notes = '', caption = '', searchWords = '' } = item;
    const title = name || translations[historyKinds[kind].title];
    return searchText([title, notes, caption, searchWords].join('\n')).includes(searched);
  };
  return (item) => (kinds.length === 0 || kinds.includes(item.kind)) && (!searched || isFound(item));
}

/** Returns the matching entries. A night and its sleep quality stay together if one of them matches. */
function filterWithParts(items: HistoryItem[], isMatch: (item: HistoryItem) => boolean): HistoryItem[] {
  const found = items.filter(isMatch);
  if (found.length === 0 || !items.some(({ isPart }) => isPart)) return found;
  const logs = new Set(found.map(({ logId }) => logId));
  return items.filter(({ logId }) => logs.has(logId));
}

const compareNewestFirst = (a: HistoryItem, b: HistoryItem): number =>
  a.time === b.time ? 0 : a.time < b.time ? 1 : -1;

/** Adds a day without entries, and joins it with the empty days after it to one row. */
function addEmptyDay(rows: (HistoryDay | EmptyDays)[], day: string): void {
  const last = rows.at(-1);
  if (last && 'from' in last && last.from === addDays(day, 1)) last.from = day;
  else rows.push({ from: day, to: day });
}

const withTotal = (section: HistorySection, units: HistoryUnits): HistorySection => {
  const total = historyKinds[section.kind].total?.(section.items, units);
  return total ? { ...section, total } : section;
};

/** Counts the shown entries. A night and its sleep quality count as one. */
export const countEntries = ({ rows }: Pick<History, 'rows'>): number =>
  rows
    .flatMap((row) => ('day' in row ? row.sections : []))
    .reduce((sum, { items }) => sum + items.filter(({ isPart }) => !isPart).length, 0);

/** Creates the summary. Absent symptoms and predicted entries don't count. */
function createSummary(kind: HistoryKind, items: HistoryItem[], units: HistoryUnits): HistorySummary {
  const counted = items.filter(({ isPart, isExpected, mark }) => !isPart && !isExpected && mark !== 'cross');
  return { kind, count: countOccurrences(counted), rows: historyKinds[kind].summary?.(counted, units) ?? [] };
}
