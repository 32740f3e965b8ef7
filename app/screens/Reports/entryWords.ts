import { dayOf, parseTime } from '@/domain/basics/dates';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { HistoryDetail } from '@/domain/logKinds/entryDescription';
import type { Tone } from '@/domain/basics/severity';
import type { ColorName } from '@/components/look/theme';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';

const clock = (time: string): string => clockText(parseTime(time));

export const nameOf = ({ name, kind }: HistoryItem): string => name || translations[historyKinds[kind].title];

/** "9:00 – 9:30 AM", nothing for what has only a day; an end on another day than `day`, which the reader sees beside it, says which. */
export function timeWords({ time, endTime }: HistoryItem, day = dayOf(time)): string {
  if (time.length <= 10) return '';
  if (!endTime) return clock(time);
  const isOtherDay = day !== dayOf(endTime);
  return `${clock(time)} – ${isOtherDay ? `${shortDateText(endTime)}, ` : ''}${clock(endTime)}`;
}

export const detailWords = ({ text, value }: HistoryDetail): string =>
  [text, value].filter(Boolean).join(' ');

/** What colours a value that means something. */
export const toneColors: Record<Tone, ColorName> = {
  done: 'doneText',
  attention: 'attention',
  danger: 'danger',
};
