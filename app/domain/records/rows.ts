import { changeRecord, type CachedRecords } from './cachedRecords';
import { isLocalId } from './localIds';
import type { Id } from './records';
import { sameId } from '../basics/same';
import type { WaitingWrites } from './writes';

export type Row = Record<string, any>;

const noRows: readonly Row[] = [];

/** Returns the list under a key that is only known at run time. The type of its rows is unknown. */
export function listAt(records: Pick<CachedRecords, 'get'>, key: string): readonly Row[] {
  const list = records.get(key);
  return Array.isArray(list) ? list : noRows;
}

/** Updates the cached list under a key. Does nothing if there is none. */
export const changeList = (records: CachedRecords, key: string, next: (rows: Row[]) => Row[]): void =>
  changeRecord(records, key, (list) => (Array.isArray(list) ? next(list) : list));

/** Returns the records in an answer: it has one, or a list. */
export const rowsIn = (answer: any): Row[] => [answer?.data ?? []].flat();

/**
 * Merges the fields into the first row of a cached list that `isSameRow` accepts. If there is none, adds
 * the row at the end, and creates the list if necessary.
 */
export function mergeOrAppend(
  records: CachedRecords,
  key: string,
  row: Row,
  isSameRow: (other: Row) => boolean,
): void {
  const rows = listAt(records, key);
  const index = rows.findIndex(isSameRow);
  records.set(
    key,
    index < 0
      ? [...rows, row]
      : rows.map((other, rowIndex) => (rowIndex === index ? { ...other, ...row } : other)),
  );
}

/** Removes rows from the cached list under a key. */
export const removeRows = (records: CachedRecords, key: string, isRemoved: (row: Row) => boolean): void =>
  changeList(records, key, (rows) => rows.filter((row) => !isRemoved(row)));

/**
 * Merges the service's answer into the row with the local id, which so gets the service's id. If the
 * service's version of the row has arrived earlier, removes that: the local row has newer changes. Does
 * nothing if the user has deleted the row meanwhile.
 */
export function replaceLocalRow(
  records: CachedRecords,
  key: string,
  localId: unknown,
  saved: Row,
  idField = 'id',
): void {
  const isLocalRow = (row: Row) => sameId(row[idField], localId);
  changeList(records, key, (rows) => {
    if (!rows.some(isLocalRow)) return rows;
    const others = rows.filter((row) => isLocalRow(row) || !sameId(row[idField], saved[idField]));
    return others.map((row) => (isLocalRow(row) ? { ...row, ...saved } : row));
  });
}

/**
 * Replaces the local id of a record in waiting writes, and tells screens that still use it. `idFields`
 * has the field of the id for each path. Writes that already have the service's id count as changed,
 * too, so that they are applied again: they are newer than the answer.
 */
export function replaceWaitingId(
  waiting: WaitingWrites,
  localId: unknown,
  savedId: Id,
  idFields: Record<string, string>,
): void {
  if (!savedId) return;
  if (isLocalId(Number(localId))) waiting.noteIds(new Map([[localId, savedId]]));
  waiting.changeAll((data, path) => {
    const field = idFields[path];
    const isNamed = field && (sameId(data[field], localId) || sameId(data[field], savedId));
    return isNamed ? { ...data, [field]: savedId } : data;
  });
}

/**
 * Names a resource, so that writes about the same one are sent in order. A local id is unique for all kinds.
 */
export const resourceKey = (kind: string, id: unknown): string =>
  isLocalId(Number(id)) ? String(id) : `${kind} ${id}`;

export const recordResource = (id: unknown): string[] => (id ? [resourceKey('record', id)] : []);

/** The resource of all changes of a medication's stock. */
export const anyStock = 'stock';

/**
 * Names a medication's stock by the catalogue ids of its substance. Doses and edits of the medication
 * both change it, so they are sent in order. Leaves out missing ids.
 */
export const stockResources = (drugId: unknown, elementId: unknown): string[] => [
  ...(drugId ? [resourceKey('drug', drugId)] : []),
  ...(elementId ? [resourceKey('element', elementId)] : []),
];

/** Names a resource of which a plan can only have one with this name. */
export const namedResourceKey = (kind: string, name: unknown, planId: unknown): string =>
  `${kind} ${String(name).toLowerCase()} in ${planId}`;
