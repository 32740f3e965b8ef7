import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';
import { dayIn } from '../basics/dates';
import type { Amount } from '../records/records';
import { displayName } from '../catalogues/displayName';
import { amountText, doseAmount, shownAmount } from '../basics/doses';
import type { ItemRow } from './forms/types';

/** How a medication can be taken, by code. The person's own words have the last one. */
export const instructions: Record<string, TextKey> = {
  0: 'without_instructions',
  1: 'before_food',
  2: 'with_food',
  3: 'after_food',
  4: 'before_bedtime',
};
export const ownWords = '5';

/** How a medication is to be taken; an empty text when nothing is said. */
export function instructionOf({ instr, instr_desc }: Pick<ItemRow, 'instr' | 'instr_desc'>): string {
  if (instr === 0 || instr === null || instr === undefined || instr === '') return '';
  if (String(instr) === ownWords)
    return typeof instr_desc === 'string'
      ? displayName(instr_desc)
          .trim()
          .replace(/\s*\n\s*/g, ', ')
      : '';
  return translations[instructions[String(instr)] ?? 'without_instructions'];
}

/** A medication that got a time or an end since is taken by these. */
export const isAsNeeded = ({ as_needed, tracker_frequency, end_date }: ItemRow): boolean =>
  Number(as_needed ?? 0) === 1 && !tracker_frequency?.length && !dayIn(end_date);

export function dosesLeft({ total_doses }: ItemRow): string {
  if (total_doses === null || total_doses === undefined || total_doses === '') return '';
  return plural('doses_left', Math.floor(doseAmount(total_doses)));
}

export const amountOf = (amount: Amount, unit: string | number | null | undefined): string =>
  doseAmount(amount) > 0 ? amountText(amount, unit == null ? unit : String(unit)) : '';

export const calories = (value: Amount): string =>
  doseAmount(value) > 0 ? `${shownAmount(value)} kcal` : '';

/** How long it is planned to last, "1h 30m"; nothing for an end before the start. */
export function lengthOf({ time_start, time_end }: ItemRow): string {
  const minutesOf = (time: unknown) => {
    const [, hours, minutes] = /^(\d\d?):(\d\d)/.exec(String(time ?? '')) ?? [];
    return hours === undefined ? NaN : Number(hours) * 60 + Number(minutes);
  };
  const length = minutesOf(time_end) - minutesOf(time_start);
  if (!(length > 0)) return '';
  const [hours, rest] = [Math.floor(length / 60), length % 60];
  return [hours > 0 && `${hours}h`, rest > 0 && `${rest}m`].filter(Boolean).join(' ');
}
