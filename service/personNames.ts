import { normalizeName } from '@/domain/basics/same';
import { cleanPersonName } from '@/domain/basics/cleanPersonName';

const invisible = /\p{Default_Ignorable_Code_Point}/gu;

/** Longer names are cut to this many characters. */
const maxNameLength = 60;
/**
 * Longer input is cut or ignored, as processing it would block the service for everybody. In UTF-16 units:
 * some characters take several.
 */
export const maxInputLength = 1_000;

/** Returns the name without misleading characters, cut after 60 characters. */
export const cleanAndShortenName = (input: string): string =>
  [...cleanPersonName(input.slice(0, maxInputLength))].slice(0, maxNameLength).join('').trim();

/**
 * Returns what is visible of a name, in a form for comparing. Empty if nothing is visible, or the text is too
 * long for a name.
 */
export function toComparableName(name: unknown): string {
  const text = String(name ?? '');
  return text.length > maxInputLength
    ? ''
    : normalizeName(cleanPersonName(text.normalize('NFKC')).replace(invisible, ''));
}

/** True if two names look the same. Empty names never do: deleted accounts have one. */
export const looksSame = (a: unknown, b: unknown): boolean =>
  toComparableName(a) !== '' && toComparableName(a) === toComparableName(b);
