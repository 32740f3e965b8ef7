import { dayOf, parseTime } from '@/domain/basics/dates';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { HistoryDetail } from '@/domain/logKinds/entryDescription';
import type { Tone } from '@/domain/basics/severity';
import type { ColorName } from '@/components/look/theme';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';

const formatClock = (time: string): string => clockText(parseTime(time));

export const entryName = ({ name, kind }: HistoryItem): string =>
  name || translations[historyKinds[kind].title];

/**
 * Returns "9:00 – 9:30 AM", or an empty text for an entry without a time. Adds the date of the end if it
 * isn't `day`, which the reader sees beside the text.
 */
export function entryTimeText({ time, endTime }: HistoryItem, day = dayOf(time)): string {
  if (time.length <= 10) return '';
  if (!endTime) return formatClock(time);
  const isOtherDay = day !== dayOf(endTime);
  return `${formatClock(time)} – ${isOtherDay ? `${shortDateText(endTime)}, ` : ''}${formatClock(endTime)}`;
}

export const detailText = ({ text, value }: HistoryDetail): string => [text, value].filter(Boolean).join(' ');

export const toneColors: Record<Tone, ColorName> = {
  done: 'doneText',
  attention: 'attention',
  danger: 'danger',
};
