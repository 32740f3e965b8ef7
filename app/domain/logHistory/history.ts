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

/** All that was logged on the days. Reads only the logs of these days. */
export function collectLoggedDays(logs: LogsByDay, query: HistoryQuery): LoggedDays {
  const { units, missingDays } = query;
  const order = sortKinds(query.order);
  const recordItems = query.records ? findRecordItems(query.records, query) : [];
  const days: HistoryDay[] = [];
  for (const day of daysIn(query)) {
    const entries = logs.entriesOn(day);
    const records = recordItems.filter(({ time }) => dayOf(time) === day);
    const itemsOf = (kind: HistoryKind) => [
      ...entries.flatMap((log) => findItems(log, kind, units)),
      ...records.filter((item) => item.kind === kind),
    ];
    const sections = order
      .map((kind) => ({ kind, items: itemsOf(kind).sort(newestFirst) }))
      .filter(({ items }) => items.length > 0);
    days.push({ day, sections });
  }
  const kindsWithItems = new Set(days.flatMap(({ sections }) => sections.map(({ kind }) => kind)));
  const named = query.visiblePlans ? withPlanNames(days, query.visiblePlans) : days;
  return { days: named, kinds: order.filter((kind) => kindsWithItems.has(kind)), units, missingDays };
}

/** What the log history shows of these days. While somebody types what to look for, only this is done again. */
export function filterHistory(
  { days, kinds, units, missingDays }: LoggedDays,
  filter: HistoryFilter,
): History {
  const isWanted = createFilter(filter);
  const shown = new Map<HistoryKind, HistoryItem[]>(kinds.map((kind) => [kind, []]));
  const rows: (HistoryDay | EmptyDays)[] = [];
  for (const { day, sections } of days) {
    const left = sections
      .map(({ kind, items }) => ({ kind, items: filterWithParts(items, isWanted) }))
      .filter(({ items }) => items.length > 0);
    for (const { kind, items } of left) shown.get(kind)!.push(...items);
    if (left.length > 0) rows.push({ day, sections: left.map((section) => withTotal(section, units)) });
    else if (!missingDays || !isInRange(day, missingDays)) addEmptyDay(rows, day);
  }
  const found = [...shown].filter(([, items]) => items.length > 0);
  return {
    rows: found.length > 0 ? rows : [],
    kindsWithData: kinds,
    summaries: found.map(([kind, items]) => summarize(kind, items, units)),
  };
}

/** For whom the person's order is not theirs. All that isn't named here follows. */
const fixedOrder = new Set<HistoryKind>([
  ...(['notes', 'adherence', 'symptoms', 'custom', 'energy', 'focus', 'memory', 'mood', 'pain'] as const),
  ...(['weight', 'bp', 'calories', 'nutrition', 'fluids', 'activity', 'therapy', 'factors'] as const),
  ...(['sleepTracker', 'stool', 'urine', 'weather', 'cycleTracker'] as const),
  ...historyKindNames,
]);

/** The kinds in the person's order of trackers, and behind them those that belong to none. */
function sortKinds(order: HistoryQuery['order']): readonly HistoryKind[] {
  if (!order) return [...fixedOrder];
  const placeOf = (kind: HistoryKind) => {
    const { tracker } = historyKinds[kind];
    return tracker ? order.findIndex(({ id }) => id === trackerOfKind(tracker).id) : order.length;
  };
  return [...historyKindNames].sort((a, b) => placeOf(a) - placeOf(b));
}

/** What a log holds of a kind. */
export const findItems = (log: LogEntry, kind: HistoryKind, units: HistoryUnits): HistoryItem[] =>
  (isLoggedKind(kind) ? loggedKinds[kind].read(log, units) : []).flatMap((words, place) => {
    if (!words) return [];
    const { log_id: logId, log_date: logDate, stack_id: planId } = log;
    return [{ ...words, kind, logId, logDate, planId, place, units }];
  });

function createFilter({ kinds, search }: HistoryFilter): (item: HistoryItem) => boolean {
  const searched = searchText(search).trim();
  // What has no name is read by its kind's.
  const isFound = ({ kind, name, ...item }: HistoryItem) => {
    const { notes = '', caption = '', searchWords = '' } = item;
    const title = name || translations[historyKinds[kind].title];
    return searchText([title, notes, caption, searchWords].join('\n')).includes(searched);
  };
  return (item) => (kinds.length === 0 || kinds.includes(item.kind)) && (!searched || isFound(item));
}

/** A night and how it was are found together. */
function filterWithParts(items: HistoryItem[], isWanted: (item: HistoryItem) => boolean): HistoryItem[] {
  const found = items.filter(isWanted);
  if (found.length === 0 || !items.some(({ isPart }) => isPart)) return found;
  const logs = new Set(found.map(({ logId }) => logId));
  return items.filter(({ logId }) => logs.has(logId));
}

/** Those of one time keep their order. */
const newestFirst = (a: HistoryItem, b: HistoryItem): number =>
  a.time === b.time ? 0 : a.time < b.time ? 1 : -1;

/** Days without entries make one row with those beside them. */
function addEmptyDay(rows: (HistoryDay | EmptyDays)[], day: string): void {
  const last = rows.at(-1);
  if (last && 'from' in last && last.from === addDays(day, 1)) last.from = day;
  else rows.push({ from: day, to: day });
}

const withTotal = (section: HistorySection, units: HistoryUnits): HistorySection => {
  const total = historyKinds[section.kind].total?.(section.items, units);
  return total ? { ...section, total } : section;
};

/** How many entries are shown. */
export const countEntries = ({ rows }: Pick<History, 'rows'>): number =>
  rows
    .flatMap((row) => ('day' in row ? row.sections : []))
    .reduce((sum, { items }) => sum + items.filter(({ isPart }) => !isPart).length, 0);

/** What was noted as absent, or only expected, is no part of it. */
function summarize(kind: HistoryKind, items: HistoryItem[], units: HistoryUnits): HistorySummary {
  const counted = items.filter(({ isPart, isExpected, mark }) => !isPart && !isExpected && mark !== 'cross');
  return { kind, count: countOccurrences(counted), rows: historyKinds[kind].summary?.(counted, units) ?? [] };
}
