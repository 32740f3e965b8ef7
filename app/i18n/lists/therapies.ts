import { emojiRows } from './emojiRows';
import english from '../en/lists/therapies';
import { translatedList } from './translatedList';

export interface TherapyListItem {
  name: string;
  icon_unicode?: string;
}

const therapies = (text: string): TherapyListItem[] =>
  emojiRows(text).map(({ name, icon_unicode }) => ({ name, icon_unicode }));

/** A name that stands twice counts where it stands first. */
export const therapyList = translatedList<TherapyListItem>('therapies', {
  english: () => therapies(english),
  translated: therapies,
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
