import english from '../en/lists/activities';
import { parseNamedEmojiRows } from './emojiRows';
import { translateRows, createTranslatedList } from './translatedList';

export interface ActivityListItem {
  name: string;
  emoji: string;
  icon_unicode: string;
  /** Other names by which the search finds the activity, separated by "_". */
  tradenames?: string;
}

export const activityList = createTranslatedList<ActivityListItem>('activities', {
  parseEnglish: () => parseNamedEmojiRows(english),
  translate: translateRows,
});

export const englishActivity = () => activityList('en');
export const danishActivity = () => activityList('dn');
export const hindiActivity = () => activityList('hn');
export const frenchActivity = () => activityList('fr');
export const french_ca_Activity = () => activityList('fr_ca');
export const spanActivity = () => activityList('sp');
export const portActivity = () => activityList('pr');
export const japanActivity = () => activityList('jp');
export const indoActivity = () => activityList('ind');
export const germanActivity = () => activityList('gr');
export const korActivity = () => activityList('kr');
export const chineseActivity = () => activityList('ch');
export const russianActivity = () => activityList('rs');
export const italyActivity = () => activityList('it');
export const norwegActivity = () => activityList('no');
