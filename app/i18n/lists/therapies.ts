import { parseNamedEmojiRows } from './emojiRows';
import english from '../en/lists/therapies';
import { translateRows, createTranslatedList } from './translatedList';

export interface TherapyListItem {
  name: string;
  icon_unicode?: string;
  /** Other names by which the search finds the therapy, separated by "_". */
  tradenames?: string;
}

/** The English list contains a few names twice. The other languages only have the first row of each name. */
const isFirstOfItsName = (
  { name }: TherapyListItem,
  index: number,
  rows: readonly TherapyListItem[],
): boolean => rows.findIndex((row) => row.name === name) === index;

export const therapyList = createTranslatedList<TherapyListItem>('therapies', {
  parseEnglish: () => parseNamedEmojiRows(english).map(({ emoji: _, ...therapy }) => therapy),
  translate: (text, rows) => translateRows(text, rows.filter(isFirstOfItsName)),
});

export const englishTherapy = () => therapyList('en');
export const danishTherapy = () => therapyList('dn');
export const hindiTherapy = () => therapyList('hn');
export const frenchTherapy = () => therapyList('fr');
export const french_ca_Therapy = () => therapyList('fr_ca');
export const spanTherapy = () => therapyList('sp');
export const portTherapy = () => therapyList('pr');
export const japanTherapy = () => therapyList('jp');
export const indoTherapy = () => therapyList('ind');
export const germanTherapy = () => therapyList('gr');
export const koreanTherapy = () => therapyList('kr');
export const chineseTherapy = () => therapyList('ch');
export const russianTherapy = () => therapyList('rs');
export const italianTherapy = () => therapyList('it');
export const norwegianTherapy = () => therapyList('no');
