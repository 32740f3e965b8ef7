import dayjs from 'dayjs';
import { listText } from './listText';
import translations, { fill } from './translations';

/**
 * What the current language puts where English has a comma between a day and a time, and a colon behind a title; and
 * between hours and minutes, where a length of time is no list; and between two sentences.
 */
const signs: Record<
  string,
  { beforeTime?: string; afterTitle?: string; withinLength?: string; afterSentence?: string }
> = {
  ja: { beforeTime: ' ', afterTitle: '：', withinLength: '', afterSentence: '' },
  'zh-cn': { beforeTime: ' ', afterTitle: '：', withinLength: ' ', afterSentence: '' },
  ko: { beforeTime: ' ', withinLength: ' ' },
  hi: { withinLength: ' ' },
  id: { withinLength: ' ' },
  ru: { withinLength: ' ' },
  fr: { afterTitle: '\u00a0: ' },
  'fr-ca': { afterTitle: '\u00a0: ' },
};

type Word = string | false | null | undefined;

/** "A, B, C", without those that are missing. */
export const commaText = (words: readonly Word[]): string =>
  words.filter(Boolean).join(fill(translations.list_next, { list: '', next: '' }));

/** "Today, 8:00 PM", "Daily, 8:00 PM"; the time alone where there is no day. */
export const dayAndTime = (day: Word, time: string): string =>
  day ? `${day}${signs[dayjs.locale()]?.beforeTime ?? ', '}${time}` : time;

/** "1 hour and 5 minutes", "1時間5分": its parts as one length of time. */
export function lengthText(parts: readonly string[]): string {
  const between = signs[dayjs.locale()]?.withinLength;
  return between === undefined ? listText(parts) : parts.join(between);
}

/** "1h 5m", "1時間5分": no line ends within it. */
export const briefLengthText = (parts: readonly string[]): string =>
  parts.join(signs[dayjs.locale()]?.withinLength ?? ' ').replaceAll(' ', '\u00a0');

/** One sentence, and the next one. */
export const twoSentences = (first: string, second: string): string =>
  `${first}${signs[dayjs.locale()]?.afterSentence ?? ' '}${second}`;

/** "Factors: Stress, Coffee" */
export const titled = (title: string, words: string): string =>
  `${title}${signs[dayjs.locale()]?.afterTitle ?? ': '}${words}`;
