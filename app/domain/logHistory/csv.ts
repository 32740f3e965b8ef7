import { dayOf } from '../basics/dates';
import { containsHtml, htmlToLines } from '../basics/richText';
import type { DateRange } from '../basics/dateRange';
import { numericDateText } from '@/i18n/dates';
import { numberForInput, removeThousandsSpaces } from '@/i18n/numbers';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { getDetails } from './getDetails';
import { historyKinds } from './historyKinds';
import type { History, HistoryItem } from './types';

/** What stands above the entries. */
interface CsvHead {
  /** Whose file it is. */
  title: string;
  range: DateRange;
  /** What narrows the list: a plan, kinds, a search. */
  filters: readonly string[];
}

/**
 * A number as it is shown, with its unit behind it: "0,5 mg", "120/80 mmHg", "50%", "1錠". Whole, "5/10" would be a date to a spreadsheet.
 */
const numberWithUnit =
  /^([<>-]?\d+(?:[.,]\d+)?(?:\/\d+(?:[.,]\d+)?(?=\s))?)(?:(?:\s+|(?=\/10$|%$|[\u3040-\u9fff\uac00-\ud7af]\D*$))(.+))?$/s;
const isNumber = (text: string): boolean => /^[+-]?\d+([.,]\d+)?$/.test(text);

/** Begins a formula, which a spreadsheet would run. */
const isFormula = (text: string): boolean => /^[=+\-@\t\r]/.test(text) && !isNumber(text);

/** What a spreadsheet can count, and what belongs beside it. */
function splitValue({ value = '', valueNumber }: HistoryItem): { value: string; unit?: string } {
  // Minutes for a night: of "7 h 27 min", a spreadsheet would count seven.
  if (valueNumber !== undefined) return { value: numberForInput(valueNumber), unit: value };
  const [, number, unit] = numberWithUnit.exec(removeThousandsSpaces(value)) ?? [];
  return number ? { value: number, unit } : { value };
}

const joinTexts = (words: readonly (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** What was written, line by line. */
const toPlainLines = (text: string): string =>
  htmlToLines(containsHtml(text) ? text : text.replaceAll('\n', '<br>'));

/** How a night was stands with the night. */
const findParts = (item: HistoryItem, items: readonly HistoryItem[]): HistoryItem[] =>
  items.filter(({ isPart, logId, place }) => isPart && logId === item.logId && place > item.place);

function createRow(item: HistoryItem, items: readonly HistoryItem[]): string[] {
  const title = translations[historyKinds[item.kind].title];
  const { value, unit } = splitValue(item);
  const extraInfo = [
    unit,
    item.planName,
    ...getDetails(item).map((detail) => joinTexts([detail.text, detail.value])),
    ...findParts(item, items).map((part) => titleAndText(part.name, part.value ?? '')),
    item.caption,
  ];
  const { name, time, endTime = time, richNotes } = item;
  const notes = richNotes ? toPlainLines(richNotes) : (item.notes ?? '');
  return [title, name || title, value, time, endTime, notes, extraInfo.filter(Boolean).join(' · ')];
}

/** The entries of the list as a table that any spreadsheet reads: a row for each, the newest first. */
export function createCsv({ rows }: Pick<History, 'rows'>, { title, range, filters }: CsvHead): string {
  const columns = translations.export_columns.split(', ');
  const [from, to] = [range.from, range.to].map((day) => numericDateText(dayOf(day)));
  const head = columns.map((column, place) => {
    if (place === 3) return titleAndText(column, from);
    return place === 4 ? titleAndText(column, to) : column;
  });
  const entries = rows.flatMap((row) =>
    'day' in row
      ? row.sections.flatMap(({ items }) =>
          items.filter(({ isPart }) => !isPart).map((item) => createRow(item, items)),
        )
      : [],
  );
  const chosen = joinWithCommas(filters) || translations.export_no_filters;
  const lines = [[title, titleAndText(translations.export_filters, chosen)], head, ...entries];
  // Where 0.5 is written 0,5, a comma can't stand between the fields.
  const separator = numberForInput(0.5) === '0,5' ? ';' : ',';
  const field = (shown: string): string => {
    // A search in a spreadsheet finds only plain blanks.
    const text = shown.replaceAll('\u00a0', ' ');
    const safe = isFormula(text) ? `'${text}` : text;
    return /[",;\r\n]/.test(safe) && !(isNumber(safe) && separator === ';')
      ? `"${safe.replaceAll('"', '""')}"`
      : safe;
  };
  // The mark at the beginning says that umlauts are written in UTF-8.
  return `\uFEFF${lines.map((line) => line.map(field).join(separator)).join('\n')}\n`;
}
