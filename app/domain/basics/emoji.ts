/** Returns the emoji with these hexadecimal code points, "1F468-200D-1F373", or '' if they are not valid. */
export function emoji(codePoints: string | null | undefined): string {
  // Some records have a number here.
  const parts = String(codePoints ?? '')
    .trim()
    .split('-');
  const valid = parts.every((part) => /^[0-9a-f]{1,6}$/i.test(part) && parseInt(part, 16) <= 0x10ffff);
  return valid ? String.fromCodePoint(...parts.map((part) => parseInt(part, 16))) : '';
}

/** Emoji and other pictographs, with the characters that join or colour them. */
const pictographs = /[\u2700-\u27bf\ue000-\uf8ff\u{1f000}-\u{1ffff}][\u200d\ufe0f\u{e0020}-\u{e007f}]*/gu;

/** Removes emoji, for systems that can't show them. */
export const withoutEmoji = (text: string): string => text.replace(pictographs, '');
