import dayjs from 'dayjs';
import translations, { fill } from './translations';

/** What the current language puts where English has a comma between a day and a time, and a colon behind a title. */
const signs: Record<string, { beforeTime?: string; afterTitle?: string }> = {
  ja: { beforeTime: ' ', afterTitle: '：' },
  'zh-cn': { beforeTime: ' ', afterTitle: '：' },
  ko: { beforeTime: ' ' },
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

/** "Factors: Stress, Coffee" */
export const titled = (title: string, words: string): string =>
  `${title}${signs[dayjs.locale()]?.afterTitle ?? ': '}${words}`;
