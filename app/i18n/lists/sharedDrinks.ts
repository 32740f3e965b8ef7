import { emojiRows } from './emojiRows';
import english from '../en/lists/fluids';

/** Drinks of the other languages' list that the English one lacks, behind the one that stands before them. */
const others: Readonly<Record<string, readonly string[]>> = {
  'Chocolate milk': ['Water', 'Cola mix'],
  'Hot lemon': ['Grain coffee'],
  Kombucha: ['Currant juice'],
  'Prune juice': ['Rhubarb spritzer'],
  Rum: ['Shandy'],
};

/** The English names of the drinks that the lists of the other languages share, in the same lines. */
export const sharedDrinks = (): string[] =>
  emojiRows(english).flatMap(({ name }) => [name, ...(others[name] ?? [])]);
