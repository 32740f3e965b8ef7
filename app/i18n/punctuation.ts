import dayjs from 'dayjs';
import { joinWithAnd } from './joinWithAnd';
import translations, { fill } from './translations';

/**
 * What the current language puts where English has a comma between a day and a time, and a colon behind a title; and
 * between hours and minutes, where a length of time is no list; and between two sentences.
 */
const separators: Record<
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
export const joinWithCommas = (words: readonly Word[]): string =>
  words.filter(Boolean).join(fill(translations.list_next, { list: '', next: '' }));

/** "Today, 8:00 PM", "Daily, 8:00 PM"; the time alone where there is no day. */
export const dayAndTimeText = (day: Word, time: string): string =>
  day ? `${day}${separators[dayjs.locale()]?.beforeTime ?? ', '}${time}` : time;

/** "1 hour and 5 minutes", "1時間5分": its parts as one length of time. */
export function joinDurationParts(parts: readonly string[]): string {
  const separator = separators[dayjs.locale()]?.withinLength;
  return separator === undefined ? joinWithAnd(parts) : parts.join(separator);
}

/** "1h 5m", "1時間5分": no line ends within it. */
export const joinShortDurationParts = (parts: readonly string[]): string =>
  parts.join(separators[dayjs.locale()]?.withinLength ?? ' ').replaceAll(' ', '\u00a0');

/** One sentence, and the next one. */
export const joinSentences = (first: string, second: string): string =>
  `${first}${separators[dayjs.locale()]?.afterSentence ?? ' '}${second}`;

/** "Factors: Stress, Coffee" */
export const titleAndText = (title: string, text: string): string =>
  `${title}${separators[dayjs.locale()]?.afterTitle ?? ': '}${text}`;
