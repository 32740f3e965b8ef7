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

/** The body that a form's page takes: these fields, and nothing but text. */
export const formWith = (...names: string[]) => ({
  schema: { body: { type: 'object', required: names, additionalProperties: { type: 'string' } } },
});
