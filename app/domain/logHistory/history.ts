import translations from '@/i18n/translations';
import { daysIn, isIn } from '../basics/dateRange';
import { addDays, dayOf } from '../basics/dates';
import { searchText } from '../basics/search';
import type { LogEntry } from '../records/records';
import { trackerOfKind } from '../catalogues/trackers';
import { historyKindNames, historyKinds, isLogged, loggedKinds } from './historyKinds';
import { recordedIn } from './recordKinds';
import type {
  DaysWithout,
  History,
  HistoryChoice,
  HistoryDay,
  HistoryItem,
  HistoryKind,
  HistoryLogs,
  HistorySection,
  HistorySummary,
  LoggedDays,
  LoggedQuery,
} from './types';
import type { HistoryUnits } from '../logKinds/entryWords';
import { timesIn } from '../logKinds/summaries';
import { withPlans } from './withPlans';

/** All that was logged on the days. Reads only the logs of these days. */
export function loggedDays(logs: HistoryLogs, query: LoggedQuery): LoggedDays {
  const { units, missing } = query;
  const order = inOrder(query.order);
  const recorded = query.records ? recordedIn(query.records, query) : [];
  const days: HistoryDay[] = [];
  for (const day of daysIn(query)) {
    const entries = logs.entriesOn(day);
    const records = recorded.filter(({ time }) => dayOf(time) === day);
    const itemsOf = (kind: HistoryKind) => [
      ...entries.flatMap((log) => itemsIn(log, kind, units)),
      ...records.filter((item) => item.kind === kind),
    ];
    const sections = order
      .map((kind) => ({ kind, items: itemsOf(kind).sort(newestFirst) }))
      .filter(({ items }) => items.length > 0);
    days.push({ day, sections });
  }
  const held = new Set(days.flatMap(({ sections }) => sections.map(({ kind }) => kind)));
  const said = query.inSight ? withPlans(days, query.inSight) : days;
  return { days: said, kinds: order.filter((kind) => held.has(kind)), units, missing };
}

/** What the log history shows of these days. While somebody types what to look for, only this is done again. */
export function chosenOf({ days, kinds, units, missing }: LoggedDays, choice: HistoryChoice): History {
  const isAsked = askedFor(choice);
  const shown = new Map<HistoryKind, HistoryItem[]>(kinds.map((kind) => [kind, []]));
  const rows: (HistoryDay | DaysWithout)[] = [];
  for (const { day, sections } of days) {
    const left = sections
      .map(({ kind, items }) => ({ kind, items: withParts(items, isAsked) }))
      .filter(({ items }) => items.length > 0);
    for (const { kind, items } of left) shown.get(kind)!.push(...items);
    if (left.length > 0) rows.push({ day, sections: left.map((section) => withTotal(section, units)) });
    else if (!missing || !isIn(day, missing)) addEmptyDay(rows, day);
  }
  const found = [...shown].filter(([, items]) => items.length > 0);
  return {
    rows: found.length > 0 ? rows : [],
    kindsWithData: kinds,
    summaries: found.map(([kind, items]) => summaryOf(kind, items, units)),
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
function inOrder(order: LoggedQuery['order']): readonly HistoryKind[] {
  if (!order) return [...fixedOrder];
  const placeOf = (kind: HistoryKind) => {
    const { tracker } = historyKinds[kind];
    return tracker ? order.findIndex(({ id }) => id === trackerOfKind(tracker).id) : order.length;
  };
  return [...historyKindNames].sort((a, b) => placeOf(a) - placeOf(b));
}

/** What a log holds of a kind. */
export const itemsIn = (log: LogEntry, kind: HistoryKind, units: HistoryUnits): HistoryItem[] =>
  (isLogged(kind) ? loggedKinds[kind].read(log, units) : []).flatMap((words, place) => {
    if (!words) return [];
    const { log_id: logId, log_date: logDate, stack_id: planId } = log;
    return [{ ...words, kind, logId, logDate, planId, place, units }];
  });

function askedFor({ kinds, search }: HistoryChoice): (item: HistoryItem) => boolean {
  const wanted = searchText(search).trim();
  // What has no name is read by its kind's.
  const isFound = ({ kind, name, ...said }: HistoryItem) => {
    const { notes = '', caption = '', foundBy = '' } = said;
    const title = name || translations[historyKinds[kind].title];
    return searchText([title, notes, caption, foundBy].join('\n')).includes(wanted);
  };
  return (item) => (kinds.length === 0 || kinds.includes(item.kind)) && (!wanted || isFound(item));
}

/** A night and how it was are found together. */
function withParts(items: HistoryItem[], isAsked: (item: HistoryItem) => boolean): HistoryItem[] {
  const found = items.filter(isAsked);
  if (found.length === 0 || !items.some(({ isPart }) => isPart)) return found;
  const logs = new Set(found.map(({ logId }) => logId));
  return items.filter(({ logId }) => logs.has(logId));
}

/** Those of one time keep their order. */
const newestFirst = (a: HistoryItem, b: HistoryItem): number =>
  a.time === b.time ? 0 : a.time < b.time ? 1 : -1;

/** Days without entries make one row with those beside them. */
function addEmptyDay(rows: (HistoryDay | DaysWithout)[], day: string): void {
  const last = rows.at(-1);
  if (last && 'from' in last && last.from === addDays(day, 1)) last.from = day;
  else rows.push({ from: day, to: day });
}

const withTotal = (section: HistorySection, units: HistoryUnits): HistorySection => {
  const total = historyKinds[section.kind].total?.(section.items, units);
  return total ? { ...section, total } : section;
};

/** How many entries are shown. */
export const entryCount = ({ rows }: Pick<History, 'rows'>): number =>
  rows
    .flatMap((row) => ('day' in row ? row.sections : []))
    .reduce((sum, { items }) => sum + items.filter(({ isPart }) => !isPart).length, 0);

/** What was noted as absent, or only expected, is no part of it. */
function summaryOf(kind: HistoryKind, items: HistoryItem[], units: HistoryUnits): HistorySummary {
  const counted = items.filter(({ isPart, isExpected, mark }) => !isPart && !isExpected && mark !== 'cross');
  return { kind, count: timesIn(counted), rows: historyKinds[kind].summary?.(counted, units) ?? [] };
}
