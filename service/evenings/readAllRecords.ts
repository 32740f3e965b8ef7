// All that a phone holds, whether a screen of these evenings shows it or not: every phone has to hold the same.
import type { Row } from '@/domain/records/rows';
import type { Journal } from '@/services/journal/Journal';

/** Records and fields that may differ between phones. */
const localRecords = ['knownDays', 'api/stacks/pathways'];
const localFields = ['isFromHere', 'isOnService', 'answered'];

const isArchived = (row: unknown): boolean => isRow(row) && Number(row.archive ?? row.is_archived ?? 0) === 1;

const isRow = (value: unknown): value is Row => value !== null && typeof value === 'object';

/**
 * Converts a value to text that does not depend on the order of rows and fields. Leaves out empty
 * fields, archived rows, and fields that may differ between phones.
 */
function toComparableText(value: unknown): string {
  if (Array.isArray(value))
    return `[${value
      .filter((row) => !isArchived(row))
      .map(toComparableText)
      .sort()
      .join()}]`;
  if (!isRow(value)) return JSON.stringify(value);
  const fields = Object.keys(value).filter((field) => value[field] != null && !localFields.includes(field));
  return `{${fields
    .sort()
    .map((field) => `${field}: ${toComparableText(value[field])}`)
    .join()}}`;
}

/** Reads all data that the phones must have in common, as text. The keys name the record and its field. */
export function readAllRecords(journal: Journal): Map<string, string> {
  const texts = new Map<string, string>();
  for (const key of journal
    .keys()
    .filter((recordKey) => !localRecords.some((localRecord) => recordKey.startsWith(localRecord)))) {
    const record: unknown = journal.get(key);
    const parts = isRow(record) && !Array.isArray(record) ? Object.entries(record) : [['', record]];
    for (const [field, part] of parts) texts.set(`${key} ${field}`, toComparableText(part));
  }
  for (const { entries } of journal.logs.allDays())
    for (const log of entries) texts.set(`log ${log.log_id}`, toComparableText(log));
  // A list that was never fetched equals an empty one.
  return new Map([...texts].filter(([, text]) => text !== '[]'));
}
