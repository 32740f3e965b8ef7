import { parseNameRow } from './parseRows';

interface EmojiRow {
  name: string;
  emoji: string;
  icon_unicode: string;
}

/** Returns the emoji as records store it: its code points in hexadecimal, "1F327-FE0F". */
export const codePoints = (emoji: string): string =>
  Array.from(emoji, (character) => character.codePointAt(0)!.toString(16).toUpperCase()).join('-');

/** Parses a list with an emoji and a name on each line: "🏊 Swimming". */
export function parseEmojiRows(text: string): EmojiRow[] {
  return text
    .trim()
    .split('\n')
    .map((line) => {
      const [emoji] = line.split(' ', 1);
      return { name: line.slice(emoji.length + 1), emoji, icon_unicode: codePoints(emoji) };
    });
}

/**
 * Same as `parseEmojiRows`, for rows that also have other names for the search: "🚴 Bicycling |
 * Biking_Bike ride".
 */
export const parseNamedEmojiRows = (text: string): (EmojiRow & { tradenames?: string })[] =>
  parseEmojiRows(text).map((row) => ({ ...row, ...parseNameRow(row.name) }));
