import { parseNamedEmojiRows } from './emojiRows';
import english from '../en/lists/fluids';

/** Drinks that all languages but English offer. */
const missingInEnglish = ['Water', 'Cola mix', 'Grain coffee', 'Currant juice', 'Rhubarb spritzer', 'Shandy'];

/** Returns the English names of the drinks that every other language offers. */
export const translatableDrinks = (): string[] => [
  ...missingInEnglish,
  ...parseNamedEmojiRows(english).map(({ name }) => name),
];
