import { selfHarm, withoutSpaces } from '@/i18n/selfHarm';
import { searchText } from '../basics/search';

/** The words with a blank on either side, whatever stood between them. */
const wordsIn = (text: string): string =>
  ` ${searchText(text)
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
    .trim()} `;

const beginnings = Object.entries(selfHarm).flatMap(([code, list]) =>
  list.split(',').map((beginning) => {
    const start = withoutSpaces.includes(code) ? 1 : 0;
    return wordsIn(beginning).slice(start, beginning.endsWith('.') ? undefined : -1);
  }),
);

/** Whether it speaks of suicide or of hurting oneself, in any language. */
export function speaksOfSelfHarm(text: string): boolean {
  const words = wordsIn(text);
  return beginnings.some((beginning) => words.includes(beginning));
}
