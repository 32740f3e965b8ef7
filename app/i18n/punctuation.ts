import dayjs from 'dayjs';
import { joinWithAnd } from './joinWithAnd';
import translations, { fill } from './translations';

/**
 * The separators of languages that differ from English: between day and time, after a title, between the
 * parts of a duration, and between sentences.
 */
const separators: Record<
  string,
  { beforeTime?: string; afterTitle?: string; withinDuration?: string; afterSentence?: string }
> = {
  ja: { beforeTime: ' ', afterTitle: '：', withinDuration: '', afterSentence: '' },
  zh: { beforeTime: ' ', afterTitle: '：', withinDuration: ' ', afterSentence: '' },
  ko: { beforeTime: ' ', withinDuration: ' ' },
  hi: { withinDuration: ' ' },
  id: { withinDuration: ' ' },
  ru: { withinDuration: ' ' },
  fr: { afterTitle: '\u00a0: ' },
  'fr-ca': { afterTitle: '\u00a0: ' },
};

type Word = string | false | null | undefined;

/** "A, B, C". Leaves out empty words. */
export const joinWithCommas = (words: readonly Word[]): string =>
  words.filter(Boolean).join(fill(translations.list_next, { list: '', next: '' }));

/** "Today, 8:00 PM", "Daily, 8:00 PM". Only the time if there is no day. */
export const dayAndTimeText = (day: Word, time: string): string =>
  day ? `${day}${separators[dayjs.locale()]?.beforeTime ?? ', '}${time}` : time;

/** "1 hour and 5 minutes", "1時間5分" */
export function joinDurationParts(parts: readonly string[]): string {
  const separator = separators[dayjs.locale()]?.withinDuration;
  return separator === undefined ? joinWithAnd(parts) : parts.join(separator);
}

/** "1h 5m", "1時間5分", without a line break. */
export const joinShortDurationParts = (parts: readonly string[]): string =>
  parts.join(separators[dayjs.locale()]?.withinDuration ?? ' ').replaceAll(' ', '\u00a0');

/** Joins two complete sentences, with a space in languages that need one. */
export const joinSentences = (first: string, second: string): string =>
  `${first}${separators[dayjs.locale()]?.afterSentence ?? ' '}${second}`;

/** "Factors: Stress, Coffee" */
export const titleAndText = (title: string, text: string): string =>
  `${title}${separators[dayjs.locale()]?.afterTitle ?? ': '}${text}`;
