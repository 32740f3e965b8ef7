import { apiEndpoints } from '@/config/apiEndpoints';
import type { Read, RowChanges } from './StoredRows';

const recordKey = 'journal/record/';
const listKey = 'journal/list/';

/** Records that hold the items of plans, and how deep their lists lie: a ticked dose changes one list of one plan. */
const depthOfLists = (key: string): number => {
  if (key === apiEndpoints.GET_CREATE_LOG_ENDPOINT) return 3;
  return key.startsWith(apiEndpoints.GET_STACK_ALL_INFO) ? 1 : 0;
};
/** Stands in a record for a list that has a row of its own. */
const apart = 'list:';
const isList = (value: unknown): value is object[] => Array.isArray(value) && value.length > 0;

type Replace = (at: unknown, row: string) => unknown;

/** The value with `replace` done to all that lies so deep in it. */
function mapAt(value: unknown, depth: number, row: string, replace: Replace): unknown {
  if (depth === 0) return replace(value, row);
  if (value === null || typeof value !== 'object') return value;
  const deeper = (one: unknown, field: string | number) => mapAt(one, depth - 1, `${row}/${field}`, replace);
  if (Array.isArray(value)) return value.map(deeper);
  return Object.fromEntries(Object.entries(value).map(([field, one]) => [field, deeper(one, field)]));
}

/** The record with `replace` done to its lists, and the row in which each is stored. */
function mapLists(key: string, record: unknown, replace: Replace): unknown {
  const depth = depthOfLists(key);
  return depth > 0 ? mapAt(record, depth, listKey + key, replace) : record;
}

/**
 * The service's answers by path, each in a row of its own; the lists of plans in further ones. They stay texts until
 * somebody asks for them.
 */
export class Records {
  private readonly texts = new Map<string, string>();
  private readonly records = new Map<string, unknown>();
  /** The lists that have rows of their own, as they are stored: by record, then by row. */
  private readonly lists = new Map<string, Map<string, unknown>>();
  private readonly listTexts = new Map<string, string>();

  constructor(private readonly read: Read) {}

  load(rows: Record<string, string>): void {
    for (const [row, text] of Object.entries(rows)) {
      if (row.startsWith(recordKey)) this.texts.set(row.slice(recordKey.length), text);
      if (row.startsWith(listKey)) this.listTexts.set(row, text);
    }
  }

  get(key: string): unknown {
    const text = this.texts.get(key);
    if (text !== undefined) {
      this.texts.delete(key);
      this.records.set(key, this.withLists(key, this.read(recordKey + key, text)));
    }
    return this.records.get(key);
  }

  keys(): string[] {
    return [...this.texts.keys(), ...this.records.keys()];
  }

  /** Takes the record, or removes it without a value. Gives the rows that change with it. */
  set(key: string, value: unknown): RowChanges {
    // Which lists are stored has to be known.
    if (depthOfLists(key) > 0) this.get(key);
    this.texts.delete(key);
    if (value === undefined) this.records.delete(key);
    else this.records.set(key, value);

    const before = this.lists.get(key);
    const now = new Map<string, unknown>();
    const rows: RowChanges = {};
    const light = mapLists(key, value, (list, row) => {
      if (!isList(list)) return list;
      now.set(row, list);
      if (before?.get(row) !== list) rows[row] = JSON.stringify(list);
      return apart;
    });
    for (const row of before?.keys() ?? []) if (!now.has(row)) rows[row] = null;
    if (now.size > 0) this.lists.set(key, now);
    else this.lists.delete(key);
    return { ...rows, [recordKey + key]: value === undefined ? null : JSON.stringify(light) };
  }

  clear(): RowChanges {
    const gone: RowChanges = {};
    for (const key of this.keys()) gone[recordKey + key] = null;
    for (const row of this.listTexts.keys()) gone[row] = null;
    for (const lists of this.lists.values()) for (const row of lists.keys()) gone[row] = null;
    for (const map of [this.texts, this.records, this.lists, this.listTexts]) map.clear();
    return gone;
  }

  private withLists(key: string, light: unknown): unknown {
    const stored = new Map<string, unknown>();
    const whole = mapLists(key, light, (value, row) => {
      if (value !== apart) return value;
      const list = this.read<object[]>(row, this.listTexts.get(row) ?? '', Array.isArray) ?? [];
      this.listTexts.delete(row);
      stored.set(row, list);
      return list;
    });
    if (stored.size > 0) this.lists.set(key, stored);
    return whole;
  }
}
