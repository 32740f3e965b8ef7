import { clockText } from '@/i18n/clock';
import { uncapitalize, shortDateText, shortWeekdayOf, weekdayOf } from '@/i18n/dates';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { byTime, dayOf, dayText, daysBetween, msBetween, timeText } from '../basics/dates';
import type { DayReminder } from '../records/dayReminders';
import { doneText, reminderName } from './reminderTexts';

export interface TakenAmount {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** "2 units"; empty if no amount was entered. */
  amount: string;
  /** When the dose was due; undefined for an extra dose. */
  due?: string;
  /** The plan of the dose, if it isn't that of the reminder beside it. */
  plan?: string;
}

/** True if a weekday is enough to tell the day. */
const isNear = (day: string, other: string): boolean => Math.abs(daysBetween(day, other)) < 7;

/** "Mon", "3 Dec". Never "yesterday", as notifications are written ahead. */
const dayWords = (day: string, shownOn: string): string =>
  isNear(day, shownOn) ? shortWeekdayOf(day) : shortDateText(day);

const hour = 3_600_000;

/** If a dose is later than this, "for Thu" reads as if it were early. */
const maxWeekdayDistance = 3;

/**
 * "For 2:00 PM", "For Tue", "For Nov 5"; empty for an extra dose, or if the dose was taken less than an
 * hour from its time. `shownOn` is the day that the text around it is about.
 */
export function dueText({ time, due }: Pick<TakenAmount, 'time' | 'due'>, shownOn: string): string {
  if (!due || Math.abs(msBetween(due, time)) < hour) return '';
  const dueDay = dayOf(due);
  const away = Math.abs(daysBetween(dueDay, dayOf(time)));
  if (away === 0) return fill(translations.dose_for, { time: clockText(due.slice(11)) });
  return fill(translations.dose_for, {
    time: away > maxWeekdayDistance ? shortDateText(dueDay) : dayWords(dueDay, shownOn),
  });
}

/**
 * "8:04 AM", and in brackets its day if it isn't `shownOn`, its amount, when it was due, and its plan:
 * "8:04 AM (Mon, 2 units)", "5:10 PM (for 2:00 PM, Mia)".
 */
function timeWords(dose: TakenAmount, shownOn: string, withAmount: boolean): string {
  const { time, amount, plan } = dose;
  const takenDay = dayOf(time);
  const otherDay = takenDay !== shownOn && dayWords(takenDay, shownOn);
  const what = joinWithCommas([otherDay, withAmount && amount, uncapitalize(dueText(dose, shownOn))]);
  // Allow line breaks before the brackets and within a plan's name, which may be long, but nowhere else.
  const more = joinWithCommas([what.replaceAll(' ', '\u00a0'), plan]);
  const clock = clockText(time.slice(11));
  return more ? `${clock} (${more})` : clock;
}

const inOrder = (doses: readonly TakenAmount[]): TakenAmount[] => [...doses].sort(byTime);

/**
 * "Taken at 8:04 AM", and separately the amount of a single dose. If there are several doses, each has
 * its own amount, or two doses of 8 units would read as 8 units in all: "Taken at 7:40 AM (8 units),
 * 8:04 AM (8 units)". Doses of other days than `shownOn` have their day.
 */
export function takenAtText(
  doses: readonly TakenAmount[],
  shownOn = dayOf(inOrder(doses)[0].time),
): { words: string; amount: string } {
  const isOne = doses.length === 1;
  const times = inOrder(doses).map((dose) => timeWords(dose, shownOn, !isOne));
  const words = fill(translations.taken_at, { time: joinWithCommas(times) });
  return { words, amount: isOne ? doses[0].amount : '' };
}

/** "5 mg taken at 3:30 PM". Of several doses, each amount stands behind its time: see `takenAtText`. */
export function amountTakenAtText(doses: readonly TakenAmount[], shownOn: string): string {
  const { amount, words } = takenAtText(doses, shownOn);
  return amount ? `${amount} ${uncapitalize(words)}` : words;
}

/** "3:30 PM (6 units), 5:10 PM (4 units)" */
const timesWithAmounts = (doses: readonly TakenAmount[], shownOn: string): string =>
  joinWithCommas(inOrder(doses).map((dose) => timeWords(dose, shownOn, true)));

/** "Also taken at 3:30 PM (6 units)", beside a dose that is still to be taken. */
export const alsoTakenAtText = (doses: readonly TakenAmount[], shownOn: string): string =>
  fill(translations.taken_also_at, { time: timesWithAmounts(doses, shownOn) });

/** "Already taken: 3:30 PM (6 units)", beside the amount of another dose */
export const alreadyTakenText = (doses: readonly TakenAmount[], shownOn: string): string =>
  fill(translations.taken_already, { time: timesWithAmounts(doses, shownOn) });

/** "In your check-in, not saved yet: 3:30 PM (6 units)" */
export const unsavedAtText = (doses: readonly TakenAmount[], shownOn: string): string =>
  fill(translations.taken_unsaved, { time: timesWithAmounts(doses, shownOn) });

/** "Last taken on Wednesday", "Last taken on 3 Dec" */
export const lastTakenOnText = (lastDay: string, shownOn: string): string =>
  fill(translations.taken_last_on, {
    day: isNear(lastDay, shownOn) ? weekdayOf(lastDay) : shortDateText(lastDay),
  });

/**
 * Returns what the app says once a dose is taken now: `doneText`, or when it was taken if it was due on another
 * day, "Ramipril: taken at 7:55 AM (for Tue)".
 */
export function takenNowText(reminder: DayReminder): string {
  if (reminder.reminder_type !== 'supp_reminder' || dayOf(reminder.time) === dayText())
    return doneText(reminder);
  const { words } = takenAtText([{ time: timeText(), amount: '', due: reminder.time }]);
  return titleAndText(reminderName(reminder), uncapitalize(words));
}
