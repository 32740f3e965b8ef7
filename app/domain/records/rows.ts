import { change, type CachedRecords } from './cachedRecords';
import { isLocalId } from './localIds';
import type { Id } from './records';
import { sameId } from '../basics/same';
import type { WaitingWrites } from './writes';

export type Row = Record<string, any>;

const noRows: readonly Row[] = [];

/** The list under a key that is known only while running: nothing is known of its rows. */
export function listAt(records: Pick<CachedRecords, 'get'>, key: string): readonly Row[] {
  const list = records.get(key);
  return Array.isArray(list) ? list : noRows;
}

export const changeList = (records: CachedRecords, key: string, next: (rows: Row[]) => Row[]): void =>
  change(records, key, (list) => (Array.isArray(list) ? next(list) : list));

/** What an answer carries: one record or a list of them. */
export const rowsIn = (answer: any): Row[] => [answer?.data ?? []].flat();

/** Shows the row in place of the one that it is, or last. */
export function putLast(records: CachedRecords, key: string, row: Row, isIt: (other: Row) => boolean): void {
  const rows = listAt(records, key);
  const place = rows.findIndex(isIt);
  records.set(
    key,
    place < 0 ? [...rows, row] : rows.map((other, at) => (at === place ? { ...other, ...row } : other)),
  );
}

export const dropRows = (records: CachedRecords, key: string, isIt: (row: Row) => boolean): void =>
  changeList(records, key, (rows) => rows.filter((row) => !isIt(row)));

/** Gives the phone's own row the service's ids. The service's row may have come first, with the changes. */
export function takeRow(
  records: CachedRecords,
  key: string,
  localId: unknown,
  saved: Row,
  idField = 'id',
): void {
  const isOwn = (row: Row) => sameId(row[idField], localId);
  changeList(records, key, (rows) => {
    // One that is gone was removed while it was on its way.
    if (!rows.some(isOwn)) return rows;
    const others = rows.filter((row) => isOwn(row) || !sameId(row[idField], saved[idField]));
    return others.map((row) => (isOwn(row) ? { ...row, ...saved } : row));
  });
}

/**
 * Later writes name the record by the id that the phone had given it or, when the service's row came before this
 * answer, by the service's: `places` says where, by path. They are newer than the answer and show again.
 */
export function followId(
  waiting: WaitingWrites,
  localId: unknown,
  savedId: Id,
  places: Record<string, string>,
): void {
  if (!savedId) return;
  if (isLocalId(Number(localId))) waiting.rename(new Map([[localId, savedId]]));
  waiting.changeAll((data, path) => {
    const field = places[path];
    const isNamed = field && (sameId(data[field], localId) || sameId(data[field], savedId));
    return isNamed ? { ...data, [field]: savedId } : data;
  });
}

/** Names a thing for the order of sending. The phone's own numbers mean one thing wherever they stand. */
export const resourceKey = (kind: string, id: unknown): string =>
  isLocalId(Number(id)) ? String(id) : `${kind} ${id}`;

export const record = (id: unknown): string[] => (id ? [resourceKey('record', id)] : []);

/** A new count of what is left, of whatever medication. */
export const anyStock = 'stock';

/** How doses and medications name what both of them count. */
export const stockOf = (drugId: unknown, elementId: unknown): string[] => [
  ...(drugId ? [resourceKey('drug', drugId)] : []),
  ...(elementId ? [resourceKey('element', elementId)] : []),
];

/** What a plan can have once of a name. */
export const namedResourceKey = (kind: string, name: unknown, planId: unknown): string =>
  `${kind} ${String(name).toLowerCase()} in ${planId}`;
