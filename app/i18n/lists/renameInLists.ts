import type { ListTexts } from './listTexts';
import { parseNamePairs } from './parseRows';

/** All forms of a row: "12 Name | other names", "CA Name", "English name = Name". */
const rowPattern = /^(.* = |\d+ |[A-Z]{2} (?=\S))?(.*?)( \| .*)?$/;

/**
 * Renames entries in all lists of a language, for its variant in another country. `newNames` has a line
 * for each: "Week-end = Fin de semaine".
 */
export function renameInLists(lists: ListTexts, newNames: string): ListTexts {
  const names = new Map(parseNamePairs(newNames));
  const renameInRow = (row: string): string =>
    row.replace(rowPattern, (_, before = '', name, after = '') => before + (names.get(name) ?? name) + after);
  const changedLists = Object.entries(lists).map(([kind, text]: [string, string]) => [
    kind,
    text.split('\n').map(renameInRow).join('\n'),
  ]);
  return Object.fromEntries(changedLists) as ListTexts;
}
