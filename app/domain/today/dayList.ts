import { createPersonLookup } from '../plans/persons';
import { addDays, dayText } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { getMedicationName } from '../logs/findMedication';
import { isOver } from '../planItems/itemFacts';
import { kindOfReminder } from '../reminders/answerKinds';
import { countsForDay, isOpen, reminderKey } from '../reminders/reminderState';
import { reminderName } from '../reminders/reminderTexts';
import type { DayReminder, DaySection } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';

/**
 * Returns the reminders of the given item types. Whole plans have no type, and are left out. Without
 * `types`, returns all reminders.
 */
export function filterByType(
  reminders: readonly DayReminder[],
  types: readonly string[],
): readonly DayReminder[] {
  if (types.length === 0) return reminders;
  return reminders.filter((reminder) => 'type' in reminder && types.includes(String(reminder.type)));
}

/** Returns the reminders that are answered in this tracker's step of the check-in. */
export const filterByTracker = (reminders: readonly DayReminder[], tracker: TrackerKind): DayReminder[] =>
  reminders.filter((reminder) => {
    const kind = kindOfReminder(reminder);
    return (kind === 'vital' ? 'measurement' : kind) === tracker;
  });

/** For this many days after its end, a medication can be mistaken for another person's. */
const recentDays = 14;

/**
 * Returns the keys of the reminders whose rows name their plan: those for another person, and those whose
 * name also occurs in another plan. Medications count even if they aren't due that day or have ended lately:
 * a child's paracetamol mustn't be mistaken for that of its mother, who takes hers as needed.
 */
export function findRemindersShowingPlan(
  reminders: readonly DayReminder[],
  { supp_reminders, others_plans }: Pick<RemindersPayload, 'supp_reminders' | 'others_plans'>,
): ReadonlySet<string> {
  const personOf = createPersonLookup(others_plans);
  const planIdsByName = new Map<string, Set<string>>();
  const addPlanOfName = (name: string, planId: unknown) =>
    planIdsByName.set(name, (planIdsByName.get(name) ?? new Set()).add(String(planId)));
  for (const reminder of reminders) addPlanOfName(reminderName(reminder), reminder.stack_id);
  const since = addDays(dayText(), -recentDays);
  for (const item of supp_reminders)
    if (!isOver(item, since)) addPlanOfName(displayName(getMedicationName(item)), item.stack_id);
  const isOfOtherPersonOrAmbiguous = (reminder: DayReminder) =>
    personOf(reminder.stack_id) !== '' || planIdsByName.get(reminderName(reminder))!.size > 1;
  return new Set(reminders.filter(isOfOtherPersonOrAmbiguous).map(reminderKey));
}

/** Counts the reminders that count for the day's progress, and how many of them are answered. */
export function progressOf(reminders: readonly DayReminder[]): { done: number; all: number } {
  const counted = reminders.filter(countsForDay);
  const done = counted.filter((reminder) => !isOpen(reminder));
  return { done: done.length, all: counted.length };
}

/**
 * Returns the reminder below the first one for which `isMatch` is true; undefined if there is no match,
 * or no reminder below it.
 */
export function findNextReminder(
  sections: readonly DaySection[],
  isMatch: (reminder: DayReminder) => boolean,
) {
  const reminders = sections.flatMap(({ data }) => data);
  const place = reminders.findIndex(isMatch);
  return place < 0 ? undefined : reminders[place + 1];
}
