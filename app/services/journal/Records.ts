import { apiEndpoints } from '@/config/apiEndpoints';
import type { ParseStored, RowChanges } from './StoredRows';

const recordPrefix = 'journal/record/';
const listPrefix = 'journal/list/';

/**
 * Returns how deep the lists of a plan's items lie in a record, or 0 if it has none. These lists have rows of
 * their own: a ticked dose changes one list of one plan, and only that one is stored.
 */
const listDepth = (key: string): number => {
  if (key === apiEndpoints.GET_CREATE_LOG_ENDPOINT) return 3;
  return key.startsWith(apiEndpoints.GET_STACK_ALL_INFO) ? 1 : 0;
};
/** Takes the place of a list that is stored in a row of its own. */
const listPlaceholder = 'list:';
const isNonEmptyList = (value: unknown): value is object[] => Array.isArray(value) && value.length > 0;

type ReplaceList = (at: unknown, row: string) => unknown;

/**
 * Returns a copy of the value with `replace` applied to each field at this depth. `row` is the row key
 * of the value, to which the names of the fields are added.
 */
function mapAtDepth(value: unknown, depth: number, row: string, replace: ReplaceList): unknown {
  if (depth === 0) return replace(value, row);
  if (value === null || typeof value !== 'object') return value;
  const mapField = (fieldValue: unknown, name: string | number) =>
    mapAtDepth(fieldValue, depth - 1, `${row}/${name}`, replace);
  if (Array.isArray(value)) return value.map(mapField);
  return Object.fromEntries(
    Object.entries(value).map(([field, fieldValue]) => [field, mapField(fieldValue, field)]),
  );
}

/**
 * Returns a copy of the record with `replace` applied to each value that may be a list in a row of its
 * own, or its placeholder. Returns the record itself if it has no such lists.
 */
function mapLists(key: string, record: unknown, replace: ReplaceList): unknown {
  const depth = listDepth(key);
  return depth > 0 ? mapAtDepth(record, depth, listPrefix + key, replace) : record;
}

/**
 * The cached answers of the service by path, one stored row each. JSON is parsed when a record is first read.
 */
export class Records {
  private readonly texts = new Map<string, string>();
  private readonly records = new Map<string, unknown>();
  /** The stored lists by record key, then by row key. Shows which lists changed. */
  private readonly lists = new Map<string, Map<string, unknown>>();
  private readonly listTexts = new Map<string, string>();

  constructor(private readonly parseStored: ParseStored) {}

  /** Keeps those of the stored rows that belong to records, without parsing them. */
  load(rows: Record<string, string>): void {
    for (const [row, text] of Object.entries(rows)) {
      if (row.startsWith(recordPrefix)) this.texts.set(row.slice(recordPrefix.length), text);
      if (row.startsWith(listPrefix)) this.listTexts.set(row, text);
    }
  }

  /** Returns a record, or undefined if there is none. Parses it when it is first read. */
  get(key: string): unknown {
    const text = this.texts.get(key);
    if (text !== undefined) {
      this.texts.delete(key);
      this.records.set(key, this.restoreLists(key, this.parseStored(recordPrefix + key, text)));
    }
    return this.records.get(key);
  }

  keys(): string[] {
    return [...this.texts.keys(), ...this.records.keys()];
  }

  /**
   * Sets a record, or removes it if the value is undefined. Returns the rows to store: the record, and
   * only those of its lists that changed.
   */
  set(key: string, value: unknown): RowChanges {
    // Parses the stored record, which fills `lists`.
    if (listDepth(key) > 0) this.get(key);
    this.texts.delete(key);
    if (value === undefined) this.records.delete(key);
    else this.records.set(key, value);

    const listsBefore = this.lists.get(key);
    const listsAfter = new Map<string, unknown>();
    const rows: RowChanges = {};
    const recordWithoutLists = mapLists(key, value, (list, row) => {
      if (!isNonEmptyList(list)) return list;
      listsAfter.set(row, list);
      if (listsBefore?.get(row) !== list) rows[row] = JSON.stringify(list);
      return listPlaceholder;
    });
    for (const row of listsBefore?.keys() ?? []) if (!listsAfter.has(row)) rows[row] = null;
    if (listsAfter.size > 0) this.lists.set(key, listsAfter);
    else this.lists.delete(key);
    return { ...rows, [recordPrefix + key]: value === undefined ? null : JSON.stringify(recordWithoutLists) };
  }

  /** Removes all records from memory, and returns the changes that delete their rows. */
  clear(): RowChanges {
    const deletedRows: RowChanges = {};
    for (const key of this.keys()) deletedRows[recordPrefix + key] = null;
    for (const row of this.listTexts.keys()) deletedRows[row] = null;
    for (const lists of this.lists.values()) for (const row of lists.keys()) deletedRows[row] = null;
    for (const map of [this.texts, this.records, this.lists, this.listTexts]) map.clear();
    return deletedRows;
  }

  /** Returns the record with its lists in place of their placeholders. A damaged list becomes empty. */
  private restoreLists(key: string, recordWithoutLists: unknown): unknown {
    const storedLists = new Map<string, unknown>();
    const whole = mapLists(key, recordWithoutLists, (value, row) => {
      if (value !== listPlaceholder) return value;
      const list = this.parseStored<object[]>(row, this.listTexts.get(row) ?? '', Array.isArray) ?? [];
      this.listTexts.delete(row);
      storedLists.set(row, list);
      return list;
    });
    if (storedLists.size > 0) this.lists.set(key, storedLists);
    return whole;
  }
}
