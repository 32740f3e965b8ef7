/** The emoji written as hexadecimal code points, "1F468-200D-1F373"; an empty text when any of them is none. */
export function emoji(codePoints: string | null | undefined): string {
  // Records may have a number there.
  const parts = String(codePoints ?? '')
    .trim()
    .split('-');
  const valid = parts.every((part) => /^[0-9a-f]{1,6}$/i.test(part) && parseInt(part, 16) <= 0x10ffff);
  return valid ? String.fromCodePoint(...parts.map((part) => parseInt(part, 16))) : '';
}

/** Emoji and other pictographs, with what joins or colours them. */
const pictures = /[\u2700-\u27bf\ue000-\uf8ff\u{1f000}-\u{1ffff}][\u200d\ufe0f\u{e0020}-\u{e007f}]*/gu;

/** For notes that are read where no emoji can be shown. */
export const withoutEmoji = (text: string): string => text.replace(pictures, '');
