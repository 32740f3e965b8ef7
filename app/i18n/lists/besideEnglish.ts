import { textRows } from './textRows';

/** A row is a number or an emoji, and a name. Behind it may stand what else people call that. */
const nameOf = (row: string): string => row.slice(row.indexOf(' ') + 1).split(' | ')[0];

/** The rows of a list, each as "English name = own name". A few names stand twice in the English list only. */
export function besideEnglish(english: string, own: string): string {
  const names = [
    ...new Map(textRows(english).map((row) => [nameOf(row).toLowerCase(), nameOf(row)])).values(),
  ];
  return textRows(own)
    .map((row, place) => `${names[place]} = ${nameOf(row)}`)
    .join('\n');
}
