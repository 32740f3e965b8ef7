import { parseNamedEmojiRows } from './emojiRows';
import english from '../en/lists/fluids';
import { translatableDrinks } from './sharedDrinks';
import { translateRows, createTranslatedList } from './translatedList';

export interface FluidListItem {
  name: string;
  icon_unicode?: string;
  /** Other names by which the search finds the drink, separated by "_". */
  tradenames?: string;
}

/**
 * The English list has an emoji for each drink, and no plain water, which is counted separately. The
 * other languages have no emojis, and some more drinks.
 */
export const fluidList = createTranslatedList<FluidListItem>('fluids', {
  parseEnglish: () => parseNamedEmojiRows(english).map(({ emoji: _, ...drink }) => drink),
  translate: (text) =>
    translateRows(
      text,
      translatableDrinks().map((name) => ({ name })),
    ),
});

export const englishFluids = () => fluidList('en');
export const danishFluids = () => fluidList('dn');
export const hindiFluids = () => fluidList('hn');
export const frenchFluids = () => fluidList('fr');
export const french_ca_Fluids = () => fluidList('fr_ca');
export const spanishFluids = () => fluidList('sp');
export const portugueseFluids = () => fluidList('pr');
export const japaneseFluids = () => fluidList('jp');
export const indonessianFluids = () => fluidList('ind');
export const germanFluids = () => fluidList('gr');
export const koreanFluids = () => fluidList('kr');
export const chineseFluids = () => fluidList('ch');
export const russianFluids = () => fluidList('rs');
export const italianFluids = () => fluidList('it');
export const norwegianFluids = () => fluidList('no');
