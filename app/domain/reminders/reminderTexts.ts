import { uncapitalize } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { displayName, itemTitle } from '../catalogues/displayName';
import { isAboutSelfHarm } from '../catalogues/selfHarm';
import { trackerOfItemType } from '../catalogues/trackers';
import { amountText } from '../basics/doses';
import { emoji } from '../basics/emoji';
import { peopleText } from '../records/recordPeople';
import { instructionOf, ownInstructionsCode } from '../planItems/itemFacts';
import { planName } from '../plans/planList';
import { valueKindOf } from './enteredValue';
import {
  recordKindOf,
  type DayReminder,
  type MedicationOccurrence,
  type PlanOccurrence,
} from '../records/dayReminders';
import { recordForm } from '../records/healthRecords';

const cycleMessages: Record<string, TextKey> = {
  backend_period: 'cycle_message_period',
  backend_flow: 'cycle_message_flow',
  backend_fertile: 'cycle_message_fertile',
  backend_ovulation: 'cycle_message_ovulation',
  backend_not_fertile: 'cycle_message_not_fertile',
  backend_pms: 'cycle_message_pms',
  backend_cycle: 'cycle_message_cycle',
};

/** Returns the tracker of the reminder's item; undefined for whole plans and health records. */
const trackerOf = (reminder: DayReminder) =>
  reminder.reminder_type === 'stack_reminder' ? undefined : trackerOfItemType(reminder.type);

/**
 * Returns the translated name of the item or, for a whole plan's reminder, of the plan. Of a health
 * record, returns its title.
 */
export function reminderName(reminder: DayReminder): string {
  if (reminder.reminder_type === 'stack_reminder') return planName({ name: reminder.stack_name });
  if (reminder.reminder_type === 'supp_reminder') return displayName(reminder.name);
  return itemTitle(trackerOf(reminder)?.kind, reminder.plan_name);
}

/** "1.5 mg": the amount to take. */
export const doseToTake = (reminder: MedicationOccurrence): string =>
  amountText(reminder.dose, reminder.unit, reminder.dose_form);

/** "with food". The user's own words stay as they wrote them. */
export const howToTake = (reminder: MedicationOccurrence): string =>
  String(reminder.instr) === ownInstructionsCode
    ? instructionOf(reminder)
    : uncapitalize(instructionOf(reminder));

/**
 * Returns what the app says once the reminder is done: "Ramipril logged.", "Walk marked as done.", or
 * "Weight saved." if a value was entered. Doesn't name suicidal thoughts.
 */
export function doneText(reminder: DayReminder): string {
  const name = reminderName(reminder);
  if (valueKindOf(reminder)) {
    // Nobody should have to read "✓ Suicidal thoughts saved."
    return fill(translations.posted, { name: isAboutSelfHarm(name) ? translations.checkin : name });
  }
  const text = trackerOf(reminder)?.isDone ? 'marked_as_completed' : 'marked_as_taken';
  return fill(translations[text], { name });
}

/** " (Heart)"; empty for whole plans, cycle reminders and health records. */
function planInBrackets(reminder: DayReminder): string {
  const isOfNoPlan =
    reminder.reminder_type === 'stack_reminder' ||
    (reminder.reminder_type === 'plan_reminder' && reminder.isCycle);
  return isOfNoPlan || !reminder.stack_name ? '' : ` (${planName({ name: reminder.stack_name })})`;
}

/** "Ramipril 5 mg · with food (Heart)" */
export function reminderLabel(reminder: DayReminder): string {
  const isDose = reminder.reminder_type === 'supp_reminder';
  const dose = isDose ? ` ${[doseToTake(reminder), howToTake(reminder)].filter(Boolean).join(' · ')}` : '';
  return reminderName(reminder) + dose + planInBrackets(reminder);
}

/** "Ramipril (Heart)", for places where the name alone doesn't tell whose reminder it is. */
export const nameInPlan = (reminder: DayReminder): string =>
  reminderName(reminder) + planInBrackets(reminder);

/**
 * Returns what one tap for several reminders has logged, and what it has left out: "2 logged. Not logged
 * yet: Amoxicillin (Ben)". The plan is named, as a dose of that name may just have been logged for another
 * plan.
 */
export function loggedText(loggedCount: number, notLogged: readonly DayReminder[] = []): string {
  const logged = plural('today_all_logged', loggedCount);
  const last = notLogged.at(-1);
  if (!last) return logged;
  const names = [...notLogged.slice(0, -1).map(nameInPlan), reminderName(last)];
  // This text has the plan in its brackets, where others have a time.
  const time = planName({ name: last.stack_name });
  return `${logged} ${fill(translations.taken_not_logged, { name: joinWithCommas(names), time })}`;
}

/**
 * Returns the line below a health record's name, on Today and in notifications: "Next dose · for Karl",
 * "Talstraße 5 · with Tom".
 */
export function recordMessage(reminder: PlanOccurrence): string {
  const { location, patient_name, caregiver_name } = reminder;
  const what = recordKindOf(reminder) === 'dose' ? translations.immunity_next_dose : location;
  return [what, peopleText(patient_name, caregiver_name)].filter(Boolean).join(' · ');
}

/**
 * Returns what a notification says below the reminder's label: "Tap to check in", the text of a health
 * record, or what the cycle announces.
 */
export function reminderMessage(reminder: DayReminder): string {
  if (reminder.reminder_type !== 'plan_reminder') return translations.tap_to_check_in;
  if (recordKindOf(reminder)) return recordMessage(reminder);
  if (!reminder.isCycle) return translations.tap_to_check_in;
  const key = cycleMessages[reminder.plan_name];
  return key ? translations[key] : '';
}

/** Returns the emoji of the health record or the item, else that of its tracker; empty if there is none. */
export function reminderEmoji(reminder: DayReminder): string {
  const record = recordKindOf(reminder);
  if (record) return recordForm(record).display!.icon;
  const own = reminder.reminder_type === 'plan_reminder' && emoji(reminder.icon_unicode);
  return own || (trackerOf(reminder)?.notice ?? '');
}
