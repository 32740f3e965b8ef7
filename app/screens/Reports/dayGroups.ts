import type { RecordGroup } from '@/components/lists/RecordList';
import { addDays } from '@/domain/basics/dates';
import type { EmptyDays, HistoryDay, HistoryItem } from '@/domain/logHistory/types';
import type { SectionTotal } from '@/domain/logKinds/entryDescription';
import { capitalize, shortDateText, weekdayDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';

/** What a day's foods or drinks come to. */
interface DayTotal {
  total: SectionTotal;
  key: string;
}

type DayLine = HistoryItem | DayTotal;

export const keyOfLine = (line: DayLine): string =>
  'total' in line ? line.key : `${line.logId} ${line.logDate} ${line.kind} ${line.place}`;

/** The days as the list shows them: a card for each that has entries, a word for those between. */
export const dayGroups = (
  rows: readonly (HistoryDay | EmptyDays)[],
  today: string,
  isNarrowed: boolean,
): RecordGroup<DayLine>[] =>
  rows.map((row) => ('day' in row ? groupOf(row, today) : { gap: gapText(row, isNarrowed), data: [] }));

function groupOf({ day, sections }: HistoryDay, today: string): RecordGroup<DayLine> {
  const data = sections.flatMap(({ kind, items, total }): DayLine[] =>
    total ? [...items, { total, key: `${day} ${kind}` }] : items,
  );
  return { ...headingOf(day, today), data };
}

/** "Today" beside its date; other days by their date. */
function headingOf(day: string, today: string): { title: string; note?: string } {
  const date = weekdayDateText(day);
  if (day === today) return { title: translations.today, note: date };
  if (day === addDays(today, -1)) return { title: translations.today_yesterday, note: date };
  return {
    title: capitalize(date),
    note: day.slice(0, 4) === today.slice(0, 4) ? undefined : day.slice(0, 4),
  };
}

/** Where a search or a filter hides the others, the days may well have entries. */
function gapText({ from, to }: EmptyDays, isNarrowed: boolean): string {
  const { no_logs_for, no_logs_from, none_found_for, none_found_from } = translations;
  if (from === to) return fill(isNarrowed ? none_found_for : no_logs_for, { date: shortDateText(to) });
  const days = { from: shortDateText(from), to: shortDateText(to) };
  return fill(isNarrowed ? none_found_from : no_logs_from, days);
}
