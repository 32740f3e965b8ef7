import { dayOf } from '../basics/dates';
import { containsHtml, htmlToLines } from '../basics/richText';
import type { DateRange } from '../basics/dateRange';
import { numericDateText } from '@/i18n/dates';
import { numberForInput, removeThousandsSpaces } from '@/i18n/numbers';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { scaleVitals } from '../catalogues/vitals';
import { getDetails } from './getDetails';
import { historyKinds } from './historyKinds';
import type { History, HistoryItem } from './types';

/** The rows above the entries. */
interface CsvHead {
  /** The first cell of the file. */
  title: string;
  range: DateRange;
  /** The chosen filters: a plan, kinds, a search. */
  filters: readonly string[];
}

/**
 * Matches a number and its unit: "0,5 mg", "120/80 mmHg", "50%", "1錠". Doesn't take "5/10" for a number,
 * as a spreadsheet would make a date of it.
 */
const numberWithUnit =
  /^([<>-]?\d+(?:[.,]\d+)?(?:\/\d+(?:[.,]\d+)?(?=\s))?)(?:(?:\s+|(?=\/10$|%$|[\u3040-\u9fff\uac00-\ud7af]\D*$))(.+))?$/s;
const isNumber = (text: string): boolean => /^[+-]?\d+([.,]\d+)?$/.test(text);

/** True if a spreadsheet would run the text as a formula. East Asian ones also accept full-width signs. */
const isFormula = (text: string): boolean => /^[=+\-@＝＋－＠\t\r]/.test(text) && !isNumber(text);

/** Kinds whose values are ratings up to 10. The app shows their scale in colors, which a file lacks. */
const ratedKinds: readonly string[] = ['symptoms', 'mood', ...scaleVitals.map(({ section }) => section)];

/** Splits the value into a number and its unit, so that a spreadsheet can add up the numbers. */
function splitValue({ kind, value = '', valueNumber }: HistoryItem): { value: string; unit?: string } {
  // For a night, the number of minutes. Of "7 h 27 min", only the 7 would be found.
  if (valueNumber !== undefined) return { value: numberForInput(valueNumber), unit: value };
  const [, number, unit] = numberWithUnit.exec(removeThousandsSpaces(value)) ?? [];
  return number ? { value: number, unit: ratedKinds.includes(kind) ? '/10' : unit } : { value };
}

const joinTexts = (words: readonly (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** Converts formatted text to plain text, and keeps its lines. */
const toPlainLines = (text: string): string =>
  htmlToLines(containsHtml(text) ? text : text.replaceAll('\n', '<br>'));

/** Finds the descriptions that belong to the entry, such as the sleep quality of a night. */
const findParts = (item: HistoryItem, items: readonly HistoryItem[]): HistoryItem[] =>
  items.filter(({ isPart, logId, place }) => isPart && logId === item.logId && place > item.place);

/** Returns the cells of an entry. `items` are all entries of its section, among them parts such as its sleep quality. */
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

/** Creates a CSV file with a row for each entry, newest first. */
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
  // Countries that write 0,5 use semicolons between the fields.
  const separator = numberForInput(0.5) === '0,5' ? ';' : ',';
  /** Escapes a cell for the file. Formulas get an apostrophe, so that no spreadsheet runs them. */
  const toField = (cell: string): string => {
    // Searches in spreadsheets don't find non-breaking spaces.
    const text = cell.replaceAll('\u00a0', ' ');
    const safe = isFormula(text) ? `'${text}` : text;
    return /[",;\r\n]/.test(safe) && !(isNumber(safe) && separator === ';')
      ? `"${safe.replaceAll('"', '""')}"`
      : safe;
  };
  // Without the byte order mark, some spreadsheets don't read the file as UTF-8.
  return `\uFEFF${lines.map((line) => line.map(toField).join(separator)).join('\n')}\n`;
}
