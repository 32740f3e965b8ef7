import { clockText } from '@/i18n/clock';
import { capitalize, uncapitalize } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { stepOf } from '../checkIn/steps';
import { dayIn, dayOf, daysBetween, isInNight, msBetween } from '../basics/dates';
import { planName } from '../plans/planList';
import { amountText } from '../basics/doses';
import { shortUnit } from '../catalogues/drinkUnits';
import type { ValueKind } from '../catalogues/measurementValues';
import { valueKindOf } from '../reminders/enteredValue';
import { namesOtherPlan, type OtherDoses } from '../reminders/otherDoses';
import {
  doseToTake,
  howToTake,
  recordMessage,
  reminderMessage,
  reminderName,
} from '../reminders/reminderTexts';
import {
  alsoTakenAtText,
  lastTakenOnText,
  takenAtText,
  unsavedAtText,
  type TakenAmount,
} from '../reminders/takenTexts';
import {
  recordKindOf,
  type DayReminder,
  type MedicationOccurrence,
  type PlanOccurrence,
} from '../records/dayReminders';
import { trackerOfItemType } from '../catalogues/trackers';

const valueQuestions = {
  number: 'today_ask_measurement',
  pressure: 'today_ask_measurement',
  scale: 'today_ask_state',
  words: 'today_ask_state',
  yesNo: 'today_ask_yes_no',
} as const satisfies Record<ValueKind, TextKey>;

const pastQuestions = {
  number: 'today_asked_measurement',
  pressure: 'today_asked_measurement',
  scale: 'today_asked_state',
  words: 'today_asked_state',
  yesNo: 'today_ask_yes_no',
} as const satisfies Record<ValueKind, TextKey>;

/**
 * Returns the question or hint of a reminder that isn't answered yet; empty if there is none. `isOver`: its
 * day has passed.
 */
function describeOpenReminder(reminder: PlanOccurrence, isOver?: boolean): string {
  const { isSymptom, isCycle, isBuiltIn, dose_q1, dose_u1 } = reminder;
  if (recordKindOf(reminder)) return recordMessage(reminder) || reminder.notes;
  if (isCycle) return reminderMessage(reminder);
  if (isSymptom) return translations[isOver ? 'today_asked_symptom' : 'today_ask_symptom'];
  const valueKind = valueKindOf(reminder);
  if (valueKind) return translations[(isOver ? pastQuestions : valueQuestions)[valueKind]];
  const tracker = isBuiltIn ? trackerOfItemType(reminder.type) : undefined;
  // A factor's reminder asks about that factor, not about all of them.
  if (tracker && tracker.kind !== 'factor') return translations[stepOf(tracker.kind).question];
  return Number(dose_q1) > 0 && dose_u1 ? amountText(dose_q1 as string, shortUnit(dose_u1)) : '';
}

const halfADay = 12 * 3_600_000;

/**
 * Returns how many days late the reminder was answered; negative if early. An answer before 6 AM counts
 * for the evening before, if the reminder was due less than 12 hours earlier: 11 PM and 2 AM are no day
 * apart.
 */
function daysLate({ time, last_taken: taken }: DayReminder): number {
  if (!taken || !dayIn(taken)) return 0;
  const days = daysBetween(dayOf(time), dayOf(taken));
  const isOfNight = days > 0 && isInNight(taken) && msBetween(time, taken) < halfADay;
  return isOfNight ? 0 : days;
}

/**
 * True if the dose was taken within a day of its time. An evening's dose that is taken the next morning is
 * shown with its hour and weekday, not as "a day later".
 */
const isWithinADay = (taken: string, due: string): boolean => Math.abs(msBetween(due, taken)) < 2 * halfADay;

/**
 * Describes a dose: how much was taken, and when. If that was more than a day from its time, says how many
 * days early or late. While the reminder is open, describes the medication's other doses.
 */
function describeDoses(
  reminder: MedicationOccurrence,
  amount: string,
  { besides, last, unsaved = [] }: OtherDoses = { besides: [] },
): { amount: string; taken: string } {
  const { last_taken: time } = reminder;
  const day = dayOf(reminder.time);
  if (!time || !dayIn(time)) {
    // Leave out amounts that equal the reminder's.
    const withoutSameAmount = (doses: readonly TakenAmount[]) =>
      doses.map((dose) => (dose.amount === amount ? { ...dose, amount: '' } : dose));
    const otherDoses =
      besides.length > 0
        ? alsoTakenAtText(withoutSameAmount(besides), day)
        : last && lastTakenOnText(last, day);
    const parts = [otherDoses, unsaved.length > 0 && unsavedAtText(withoutSameAmount(unsaved), day)];
    return { amount, taken: parts.flatMap((part) => (part ? uncapitalize(part) : [])).join(' · ') };
  }
  const late = daysLate(reminder);
  if (late !== 0 && besides.length === 0 && !isWithinADay(time, reminder.time)) {
    const days = late > 0 ? plural('taken_days_late', late) : plural('taken_days_early', -late);
    return { amount, taken: uncapitalize(days) };
  }
  const saysDay = besides.length > 0 || late !== 0;
  const taken = takenAtText([{ time, amount }, ...besides], saysDay ? day : dayOf(time));
  return { amount: taken.amount, taken: uncapitalize(taken.words) };
}

interface RowFacts {
  /** The logged value. */
  value?: string;
  /** The value that another plan has for that day, as text. */
  otherPlanValue?: string;
  /** True if the row names its plan: see `findRemindersShowingPlan`. */
  showsPlan?: boolean;
  /** The medication's other doses. */
  others?: OtherDoses;
  /** True if the user has skipped the reminder. */
  isSkipped?: boolean;
  /** True if the reminder's day has passed: its question is in the past tense. */
  isOver?: boolean;
}

/**
 * Returns the text below a reminder's name: "800 mg · with food · taken at 8:04". For a skipped one:
 * "Warfarin skipped. 3 mg". The text of a whole plan never says that it was skipped.
 */
export function describeReminder(reminder: DayReminder, { isSkipped, ...facts }: RowFacts = {}): string {
  const line = describeState(reminder, facts);
  // A reminder for a whole plan already counts as skipped if one of its parts is.
  if (!isSkipped || reminder.reminder_type === 'stack_reminder') return line;
  return `${fill(translations.skipped, { name: reminderName(reminder) })} ${line}`;
}

/** Returns the text without saying whether the reminder was skipped. */
function describeState(reminder: DayReminder, facts: RowFacts): string {
  const { value, otherPlanValue, showsPlan, others, isOver } = facts;
  if (reminder.reminder_type === 'stack_reminder') return translations.today_whole_plan;
  const time = dayIn(reminder.last_taken) && clockText(reminder.last_taken!.slice(11));
  const ofPlan = planName({ name: reminder.stack_name });
  // The plan comes last, so that a long name doesn't hide what was taken.
  const plan = (showsPlan || (others && namesOtherPlan(others))) && ofPlan;
  const line = (...words: unknown[]) => words.filter(Boolean).join(' · ');
  if (reminder.reminder_type === 'supp_reminder') {
    const { amount, taken } = describeDoses(reminder, value ?? doseToTake(reminder), others);
    return capitalize(line(amount, howToTake(reminder), taken, plan));
  }
  if (!time) return line(otherPlanValue || describeOpenReminder(reminder, isOver), plan) || ofPlan;
  const early = -daysLate(reminder);
  const done = early > 0 ? plural('done_days_early', early) : fill(translations.today_done_at, { time });
  return line(value, value ? uncapitalize(done) : done, plan);
}
