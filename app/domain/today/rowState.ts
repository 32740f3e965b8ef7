import { clockText } from '@/i18n/clock';
import { atStart, inLine } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { stepOf } from '../checkIn/steps';
import { dayIn, dayOf, daysBetween, isInNight, timeBetween } from '../basics/dates';
import { planName } from '../plans/planList';
import { amountText } from '../basics/doses';
import type { ValueKind } from '../catalogues/measuredValues';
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
  recordOf,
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

/** What the person is asked or told while it is open; of some there is nothing to say. */
function openWords(reminder: PlanOccurrence, isOver?: boolean): string {
  const { isSymptom, isCycle, isBuiltIn, dose_q1, dose_u1 } = reminder;
  if (recordOf(reminder)) return recordMessage(reminder) || reminder.notes;
  if (isCycle) return reminderMessage(reminder);
  if (isSymptom) return translations[isOver ? 'today_asked_symptom' : 'today_ask_symptom'];
  const measure = valueKindOf(reminder);
  if (measure) return translations[(isOver ? pastQuestions : valueQuestions)[measure]];
  const tracker = isBuiltIn ? trackerOfItemType(reminder.type) : undefined;
  // A factor's reminder is about that factor alone.
  if (tracker && tracker.kind !== 'factor') return translations[stepOf(tracker.kind).question];
  return Number(dose_q1) > 0 && dose_u1 ? amountText(dose_q1 as string, String(dose_u1)) : '';
}

const halfADay = 12 * 3_600_000;

/** How many days late it was taken or done, less than 0 for early; none after midnight, nor while it is open. */
function daysLate({ time, last_taken: taken }: DayReminder): number {
  if (!taken || !dayIn(taken)) return 0;
  const days = daysBetween(dayOf(time), dayOf(taken));
  const isOfNight = days > 0 && isInNight(taken) && timeBetween(time, taken) < halfADay;
  return isOfNight ? 0 : days;
}

/** Last evening's dose that is taken in the morning isn't "a day later": its hour is said, and the weekday. */
const isWithinADay = (taken: string, due: string): boolean =>
  Math.abs(timeBetween(due, taken)) < 2 * halfADay;

/** How much was taken, and when; more than a day from its time, how early or late. While it is open, what else was taken. */
function takenWords(
  reminder: MedicationOccurrence,
  amount: string,
  { besides, last, unsaved = [] }: OtherDoses = { besides: [] },
): { amount: string; taken: string } {
  const { last_taken: time } = reminder;
  const day = dayOf(reminder.time);
  if (!time || !dayIn(time)) {
    // As much as the row asks for needs no second word of it.
    const brief = (doses: readonly TakenAmount[]) =>
      doses.map((one) => (one.amount === amount ? { ...one, amount: '' } : one));
    const words =
      besides.length > 0 ? alsoTakenAtText(brief(besides), day) : last && lastTakenOnText(last, day);
    const all = [words, unsaved.length > 0 && unsavedAtText(brief(unsaved), day)];
    return { amount, taken: all.flatMap((one) => (one ? inLine(one) : [])).join(' · ') };
  }
  const late = daysLate(reminder);
  if (late !== 0 && besides.length === 0 && !isWithinADay(time, reminder.time)) {
    const days = late > 0 ? plural('taken_days_late', late) : plural('taken_days_early', -late);
    return { amount, taken: inLine(days) };
  }
  const saysDay = besides.length > 0 || late !== 0;
  const taken = takenAtText([{ time, amount }, ...besides], saysDay ? day : dayOf(time));
  return { amount: taken.amount, taken: inLine(taken.words) };
}

interface Facts {
  /** What was logged. */
  value?: string;
  /** What another plan has of the value that is asked for, in words. */
  measured?: string;
  /** See `showingPlan`. */
  showsPlan?: boolean;
  /** What else was taken of the medication. */
  others?: OtherDoses;
  /** "3 left": it is time for a refill. */
  refill?: string;
  /** It is left out this time. */
  isSkipped?: boolean;
  /** Its day is over: what is logged tells of then, not of now. */
  isOver?: boolean;
}

/** How a reminder stands: "800 mg · with food · taken at 8:04"; what was skipped says so first: "Warfarin skipped. 3 mg". */
export function stateOf(reminder: DayReminder, { isSkipped, ...facts }: Facts = {}): string {
  const line = lineOf(reminder, facts);
  // A whole plan counts as skipped with one of its parts.
  if (!isSkipped || reminder.reminder_type === 'stack_reminder') return line;
  return `${fill(translations.skipped, { name: reminderName(reminder) })} ${line}`;
}

function lineOf(reminder: DayReminder, facts: Facts): string {
  const { value, measured, showsPlan, others, refill, isOver } = facts;
  if (reminder.reminder_type === 'stack_reminder') return translations.today_whole_plan;
  const time = dayIn(reminder.last_taken) && clockText(reminder.last_taken!.slice(11));
  const ofPlan = planName({ name: reminder.stack_name });
  // It comes last: a long name must not hide what was taken.
  const plan = (showsPlan || (others && namesOtherPlan(others))) && ofPlan;
  const line = (...words: unknown[]) => words.filter(Boolean).join(' · ');
  if (reminder.reminder_type === 'supp_reminder') {
    const { amount, taken } = takenWords(reminder, value ?? doseToTake(reminder), others);
    return atStart(line(amount, howToTake(reminder), taken, refill && inLine(refill), plan));
  }
  if (!time) return line(measured || openWords(reminder, isOver), plan) || ofPlan;
  const early = -daysLate(reminder);
  const done = early > 0 ? plural('done_days_early', early) : fill(translations.today_done_at, { time });
  return line(value, value ? inLine(done) : done, plan);
}
