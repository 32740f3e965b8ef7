// All that a phone holds, whether a screen of these evenings shows it or not: every phone has to hold the same.
import type { Row } from '@/domain/records/rows';
import type { Journal } from '@/services/journal/Journal';

/** What each phone knows for itself. */
const ownRecords = ['knownDays', 'api/stacks/pathways'];
const ownFields = ['isFromHere', 'isOnService', 'answered'];

const isGone = (row: unknown): boolean => isRow(row) && Number(row.archive ?? row.is_archived ?? 0) === 1;

const isRow = (value: unknown): value is Row => value !== null && typeof value === 'object';

/** As text, in whatever order rows and fields came. An empty field is none. */
function plainText(value: unknown): string {
  if (Array.isArray(value))
    return `[${value
      .filter((row) => !isGone(row))
      .map(plainText)
      .sort()
      .join()}]`;
  if (!isRow(value)) return JSON.stringify(value);
  const fields = Object.keys(value).filter((field) => value[field] != null && !ownFields.includes(field));
  return `{${fields
    .sort()
    .map((field) => `${field}: ${plainText(value[field])}`)
    .join()}}`;
}

/** By what it is about: a record's key, and the field or row in it. */
export function recordsOf(journal: Journal): Map<string, string> {
  const texts = new Map<string, string>();
  for (const key of journal.keys().filter((one) => !ownRecords.some((own) => one.startsWith(own)))) {
    const record: unknown = journal.get(key);
    const parts = isRow(record) && !Array.isArray(record) ? Object.entries(record) : [['', record]];
    for (const [field, part] of parts) texts.set(`${key} ${field}`, plainText(part));
  }
  for (const { entries } of journal.logs.allDays())
    for (const log of entries) texts.set(`log ${log.log_id}`, plainText(log));
  // A list that was never asked for is an empty one.
  return new Map([...texts].filter(([, text]) => text !== '[]'));
}
