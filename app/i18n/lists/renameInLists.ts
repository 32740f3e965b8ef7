import type { ListTexts } from './listTexts';
import { parseNamePairs } from './parseRows';

/** Every form of a row: "12 Name | more", "CA Name", "English name = Name". */
const rowPattern = /^(.* = |\d+ |[A-Z]{2} (?=\S))?(.*?)( \| .*)?$/;

/** A language's lists in another country, which calls some things differently: "Week-end = Fin de semaine". */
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
