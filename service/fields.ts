import type { Row } from './account';
import { Refusal } from './writes/types';

/** A field that has to be text: whoever isn't signed in may send anything. */
export function textIn(body: Row, name: string): string {
  const value = body[name] ?? '';
  if (typeof value !== 'string') throw new Refusal(400, `"${name}" has to be a text`);
  return value;
}

/** A number or an id, which forms send as text. */
export const numberTextIn = (body: Row, name: string): string =>
  typeof body[name] === 'number' ? String(body[name]) : textIn(body, name);

/** Older requests also send one as a list of its values. */
const isRecord = (value: unknown): value is Row => typeof value === 'object' && value !== null;

/** What has to be a list of records: anything else, once kept, would stand in the way of all that reads the list. */
export function recordsOf(list: unknown, name: string): Row[] {
  if (list == null) return [];
  if (Array.isArray(list) && list.every(isRecord)) return list;
  throw new Refusal(400, `"${name}" has to be a list of records`);
}

/** With one of these as a field of its own, a record can't even be told as text: whoever reads it fails. */
const namesOfAllRecords = ['toString', '__proto__'];

/** Whether all of it can be read, however deep it stands. */
export const isReadable = (value: unknown): boolean =>
  !isRecord(value) ||
  (!namesOfAllRecords.some((name) => Object.hasOwn(value, name)) && Object.values(value).every(isReadable));

/** What has to be a list of texts. */
export function textsOf(list: unknown, name: string): string[] {
  if (Array.isArray(list) && list.every((one) => typeof one === 'string')) return list;
  throw new Refusal(400, `"${name}" has to be a list of texts`);
}

export const onlyFields = <T extends object>(row: T, names: readonly string[]): T =>
  Object.fromEntries(Object.entries(row).filter(([name]) => names.includes(name))) as T;

/** The body that a form's page takes: these fields, and nothing but text. */
export const formWith = (...names: string[]) => ({
  schema: { body: { type: 'object', required: names, additionalProperties: { type: 'string' } } },
});
