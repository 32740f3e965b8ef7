import type { ListTexts } from './listTexts';
import { textRows } from './textRows';

/** Every form of a row: "12 Name | more", "🚶 Name", "CA Name", "English name = Name". */
const partsOfRow = /^(.* = |\d+ |\p{Extended_Pictographic}\S* |[A-Z]{2} (?=\S))?(.*?)( \| .*)?$/u;

/** A language's lists in another country, which calls some things differently: "Week-end = Fin de semaine". */
export function renamedLists(lists: ListTexts, renamed: string): ListTexts {
  const names = new Map(textRows(renamed).map((row) => row.split(' = ') as [string, string]));
  const renamedRow = (row: string): string =>
    row.replace(partsOfRow, (_, before = '', name, after = '') => before + (names.get(name) ?? name) + after);
  const all = Object.entries(lists).map(([kind, text]: [string, string]) => [
    kind,
    text.split('\n').map(renamedRow).join('\n'),
  ]);
  return Object.fromEntries(all) as ListTexts;
}
