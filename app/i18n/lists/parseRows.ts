/** Splits a list into its lines. */
export const splitRows = (text: string): string[] => text.trim().split('\n');

/** Parses "name | other name_another name". The other names may be missing. */
export function parseNameRow(row: string): { name: string; tradenames?: string } {
  const [name, tradenames] = row.split(' | ');
  return { name, ...(tradenames && { tradenames }) };
}

export type NamePair = [english: string, translated: string];

/**
 * Parses a list with "English name = translated name" on each line. Skips all other lines, which `npm
 * run i18n` reports.
 */
export const parseNamePairs = (text = ''): NamePair[] =>
  [...text.matchAll(/^(.+?) = (.+)$/gm)].map(([, english, translated]) => [english, translated]);

/** Parses groups that are separated by an empty line. Each has a title, and its rows below. */
export const splitGroups = (text: string): { title: string; rows: string[] }[] =>
  text
    .trim()
    .split('\n\n')
    .map((group) => {
      const [title, ...rows] = splitRows(group);
      return { title, rows };
    });
