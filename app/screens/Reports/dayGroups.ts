import type { RecordGroup } from '@/components/lists/RecordList';
import { addDays } from '@/domain/basics/dates';
import type { EmptyDays, HistoryDay, HistoryItem } from '@/domain/logHistory/types';
import type { SectionTotal } from '@/domain/logKinds/entryDescription';
import { capitalize, shortDateText, weekdayDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';

/** The total of the foods or drinks of a day, shown below them. */
interface DayTotal {
  total: SectionTotal;
  key: string;
}

type DayRow = HistoryItem | DayTotal;

export const keyOfRow = (row: DayRow): string =>
  'total' in row ? row.key : `${row.logId} ${row.logDate} ${row.kind} ${row.place}`;

/**
 * Creates the groups of the timeline: a card for each day with entries, and a text for the empty days
 * between them.
 */
export const createDayGroups = (
  rows: readonly (HistoryDay | EmptyDays)[],
  today: string,
  isFiltered: boolean,
): RecordGroup<DayRow>[] =>
  rows.map((row) =>
    'day' in row ? createDayGroup(row, today) : { gap: formatEmptyDays(row, isFiltered), data: [] },
  );

function createDayGroup({ day, sections }: HistoryDay, today: string): RecordGroup<DayRow> {
  const data = sections.flatMap(({ kind, items, total }): DayRow[] =>
    total ? [...items, { total, key: `${day} ${kind}` }] : items,
  );
  return { ...formatDayHeading(day, today), data };
}

/** Returns the title "Today" or "Yesterday" with the date as its note, or the date as the title. */
function formatDayHeading(day: string, today: string): { title: string; note?: string } {
  const date = weekdayDateText(day);
  if (day === today) return { title: translations.today, note: date };
  if (day === addDays(today, -1)) return { title: translations.today_yesterday, note: date };
  return {
    title: capitalize(date),
    note: day.slice(0, 4) === today.slice(0, 4) ? undefined : day.slice(0, 4),
  };
}

/**
 * Returns "No logs from … to …". While a filter or search is on, the text doesn't claim that nothing was
 * logged.
 */
function formatEmptyDays({ from, to }: EmptyDays, isFiltered: boolean): string {
  const { no_logs_for, no_logs_from, none_found_for, none_found_from } = translations;
  if (from === to) return fill(isFiltered ? none_found_for : no_logs_for, { date: shortDateText(to) });
  const days = { from: shortDateText(from), to: shortDateText(to) };
  return fill(isFiltered ? none_found_from : no_logs_from, days);
}
