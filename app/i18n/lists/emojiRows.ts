interface EmojiRow {
  name: string;
  emoji: string;
  /** The emoji's code points in hexadecimal, joined by "-": the form in which records keep it. */
  icon_unicode: string;
}

const codePoints = (emoji: string) =>
  Array.from(emoji, (character) => character.codePointAt(0)!.toString(16).toUpperCase()).join('-');

/** Reads a list written one row a line, each an emoji and a name: "🏊 Swimming". */
export function emojiRows(text: string): EmojiRow[] {
  return text
    .trim()
    .split('\n')
    .map((line) => {
      const [emoji] = line.split(' ', 1);
      return { name: line.slice(emoji.length + 1), emoji, icon_unicode: codePoints(emoji) };
    });
}
