import { clockText } from '@/i18n/clock';
import { inLine, shortDateText, shortWeekdayText, weekdayOnly } from '@/i18n/dates';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { byTime, dayOf, daysBetween, timeBetween } from '../basics/dates';

export interface TakenAmount {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** "2 units"; nothing where nobody said how much it was. */
  amount: string;
  /** When it was due; nothing for an extra one. */
  due?: string;
  /** The plan that has its medication, where that isn't the one beside which it is told. */
  plan?: string;
}

/** Within these days, a weekday can't be taken for another one. */
const isNear = (day: string, other: string): boolean => Math.abs(daysBetween(day, other)) < 7;

/** "Mon", "3 Dec": no "yesterday", as notifications are written ahead. */
const dayWords = (of: string, day: string): string =>
  isNear(of, day) ? shortWeekdayText(of) : shortDateText(of);

const hour = 3_600_000;

/** Further from its day, a late dose "for Thu" would read as if it were early. */
const maxWeekdayDistance = 3;

/** "For 2:00 PM", "For Tue", "For Nov 5": said only where it was taken an hour or more from its time. */
export function dueText({ time, due }: Pick<TakenAmount, 'time' | 'due'>, day: string): string {
  if (!due || Math.abs(timeBetween(due, time)) < hour) return '';
  const of = dayOf(due);
  const away = Math.abs(daysBetween(of, dayOf(time)));
  if (away === 0) return fill(translations.dose_for, { time: clockText(due.slice(11)) });
  return fill(translations.dose_for, {
    time: away > maxWeekdayDistance ? shortDateText(of) : dayWords(of, day),
  });
}

/**
 * "8:04 AM"; with its day where that isn't the one that is looked at, with its amount, for when and for which plan it was: "8:04 AM (Mon,
 * 2 units)", "5:10 PM (for 2:00 PM, Mia)".
 */
function timeWords(dose: TakenAmount, day: string, withAmount: boolean): string {
  const { time, amount, plan } = dose;
  const own = dayOf(time);
  const ownDay = own !== day && dayWords(own, day);
  const what = commaText([ownDay, withAmount && amount, inLine(dueText(dose, day))]);
  // The line may break before the brackets and within a plan's name, which may be long, but not within what was taken.
  const more = commaText([what.replaceAll(' ', '\u00a0'), plan]);
  const clock = clockText(time.slice(11));
  return more ? `${clock} (${more})` : clock;
}

const inOrder = (doses: readonly TakenAmount[]): TakenAmount[] => [...doses].sort(byTime);

/**
 * "Taken at 8:04 AM", and how much it was. Of several doses, each says its own amount, or two of eight units would pass for eight:
 * "Taken at 7:40 AM (8 units), 8:04 AM (8 units)". A dose of another day than `day` says so.
 */
export function takenAtText(
  doses: readonly TakenAmount[],
  day = dayOf(inOrder(doses)[0].time),
): { words: string; amount: string } {
  const isOne = doses.length === 1;
  const times = inOrder(doses).map((dose) => timeWords(dose, day, !isOne));
  const words = fill(translations.taken_at, { time: commaText(times) });
  return { words, amount: isOne ? doses[0].amount : '' };
}

/** "5 mg taken at 3:30 PM" */
export function amountTakenAtText(doses: readonly TakenAmount[], day: string): string {
  const { amount, words } = takenAtText(doses, day);
  return amount ? `${amount} ${inLine(words)}` : words;
}

const timesWithAmounts = (doses: readonly TakenAmount[], day: string): string =>
  commaText(inOrder(doses).map((dose) => timeWords(dose, day, true)));

/** "Also taken at 3:30 PM (6 units)", beside what is still to be taken. */
export const alsoTakenAtText = (doses: readonly TakenAmount[], day: string): string =>
  fill(translations.taken_also_at, { time: timesWithAmounts(doses, day) });

/** "In your check-in, not saved yet: 3:30 PM (6 units)" */
export const unsavedAtText = (doses: readonly TakenAmount[], day: string): string =>
  fill(translations.taken_unsaved, { time: timesWithAmounts(doses, day) });

/** "Last taken on Wednesday", "Last taken on 3 Dec" */
export const lastTakenOnText = (last: string, day: string): string =>
  fill(translations.taken_last_on, { day: isNear(last, day) ? weekdayOnly(last) : shortDateText(last) });
