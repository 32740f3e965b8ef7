import type { Row } from './account';
import { Refusal } from './writes/types';

/**
 * Returns a text field of a request, or '' if it is missing. Refuses anything else, as anybody can send any
 * value.
 */
export function readText(body: Row, name: string): string {
  const value = body[name] ?? '';
  if (typeof value !== 'string') throw new Refusal(400, `"${name}" has to be a text`);
  return value;
}

/** Returns a number or an id as text, or '' if it is missing. Forms send them as text anyway. */
export const readNumberText = (body: Row, name: string): string =>
  typeof body[name] === 'number' ? String(body[name]) : readText(body, name);

/**
 * True for records and lists. Lists count, as older requests send some records as a list of their
 * values.
 */
const isObject = (value: unknown): value is Row => typeof value === 'object' && value !== null;

/**
 * Returns a list of records, or [] if it is missing. Refuses anything else: if it was stored, everything that
 * reads the list would fail.
 */
export function readRecords(list: unknown, name: string): Row[] {
  if (list == null) return [];
  if (Array.isArray(list) && list.every(isObject)) return list;
  throw new Refusal(400, `"${name}" has to be a list of records`);
}

const unsafeNames = ['toString', '__proto__'];

/**
 * True if no field is called `toString` or `__proto__`, at any depth. Such a field breaks code that
 * converts its record to text.
 */
export const hasSafeNames = (value: unknown): boolean =>
  !isObject(value) ||
  (!unsafeNames.some((name) => Object.hasOwn(value, name)) && Object.values(value).every(hasSafeNames));

/** Returns a list of texts. Refuses anything else, also a missing list. */
export function readTexts(list: unknown, name: string): string[] {
  if (Array.isArray(list) && list.every((text) => typeof text === 'string')) return list;
  throw new Refusal(400, `"${name}" has to be a list of texts`);
}

export const pickFields = <T extends object>(row: T, names: readonly string[]): T =>
  Object.fromEntries(Object.entries(row).filter(([name]) => names.includes(name))) as T;

/**
 * Returns the options of a route that gets a form. The route refuses forms that lack one of these
 * fields, and values that aren't text, such as those of a repeated field.
 */
export const requireFormFields = (...names: string[]) => ({
  schema: { body: { type: 'object', required: names, additionalProperties: { type: 'string' } } },
});
