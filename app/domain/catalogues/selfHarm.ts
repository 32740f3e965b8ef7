import { selfHarmPhrases, languagesWithoutSpaces } from '@/i18n/selfHarm';
import { searchText } from '../basics/search';

/** Returns the words of a text in small letters, with one space between them, at the start and at the end. */
const normalizeWords = (text: string): string =>
  ` ${searchText(text)
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
    .trim()} `;

/**
 * The phrases, as `normalizeWords` writes them. A space at the start and the end stands for the limits of a
 * word; some languages have none.
 */
const phrases = Object.entries(selfHarmPhrases).flatMap(([code, list]) =>
  list.split(',').map((phrase) => {
    const start = languagesWithoutSpaces.includes(code) ? 1 : 0;
    return normalizeWords(phrase).slice(start, phrase.endsWith('.') ? undefined : -1);
  }),
);

/** True if the text contains a phrase about suicide or self-harm, in any language. */
export function isAboutSelfHarm(text: string): boolean {
  const words = normalizeWords(text);
  return phrases.some((phrase) => words.includes(phrase));
}
