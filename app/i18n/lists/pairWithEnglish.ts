/** "12 Name | what it is", or without that. */
const parseNumberedRows = (text: string): string[][] =>
  [...text.matchAll(/^(\d+) (.+?)(?: \| .*)?$/gm)].map(([, id, name]) => [id, name]);

/** The rows of a list that has numbers, as "English name = own name". */
export function pairWithEnglish(english: string, translated: string): string {
  const names = new Map(parseNumberedRows(translated) as [string, string][]);
  return parseNumberedRows(english)
    .filter(([id]) => names.has(id))
    .map(([id, name]) => `${name} = ${names.get(id)}`)
    .join('\n');
}
