/** Parses rows such as "12 Name | description" to their number and name: ["12", "Name"]. */
const parseNumbersAndNames = (text: string): string[][] =>
  [...text.matchAll(/^(\d+) (.+?)(?: \| .*)?$/gm)].map(([, id, name]) => [id, name]);

/**
 * Pairs the names of two lists by their numbers: "English name = translated name". Leaves out
 * untranslated rows.
 */
export function pairWithEnglish(english: string, translated: string): string {
  const names = new Map(parseNumbersAndNames(translated) as [string, string][]);
  return parseNumbersAndNames(english)
    .filter(([id]) => names.has(id))
    .map(([id, name]) => `${name} = ${names.get(id)}`)
    .join('\n');
}
