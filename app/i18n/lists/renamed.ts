import type { ListTexts } from './listTexts';
import { namePairs } from './textRows';

/** Every form of a row: "12 Name | more", "CA Name", "English name = Name". */
const partsOfRow = /^(.* = |\d+ |[A-Z]{2} (?=\S))?(.*?)( \| .*)?$/;

/** A language's lists in another country, which calls some things differently: "Week-end = Fin de semaine". */
export function renamedLists(lists: ListTexts, renamed: string): ListTexts {
  const names = new Map(namePairs(renamed));
  const renamedRow = (row: string): string =>
    row.replace(partsOfRow, (_, before = '', name, after = '') => before + (names.get(name) ?? name) + after);
  const all = Object.entries(lists).map(([kind, text]: [string, string]) => [
    kind,
    text.split('\n').map(renamedRow).join('\n'),
  ]);
  return Object.fromEntries(all) as ListTexts;
}
