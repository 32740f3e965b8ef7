import { personsOf } from '../plans/persons';
import { addDays, dayText } from '../basics/dates';
import { displayName } from '../catalogues/displayName';
import { getMedicationName } from '../logs/findMedication';
import { isOver } from '../planItems/itemFacts';
import { countsForDay, isOpen, reminderKey } from '../reminders/reminderState';
import { reminderName } from '../reminders/reminderTexts';
import type { DayReminder, DaySection } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';

/** Those of these types only, by their numbers as texts. Without any type, all of them. */
export function ofTypes(reminders: readonly DayReminder[], types: readonly string[]): readonly DayReminder[] {
  if (types.length === 0) return reminders;
  return reminders.filter((one) => 'type' in one && types.includes(String(one.type)));
}

/** How long a course that is over is still taken into account, in days: nobody notices that the other child's has ended. */
const keptInMind = 14;

/**
 * The reminders, by key, that say their plan: those for somebody else, and those of which another plan has one of that name. Of a
 * medication, also one that isn't due then, or has ended only lately: a child's paracetamol is not its mother's, who takes hers
 * when she needs it.
 */
export function showingPlan(
  reminders: readonly DayReminder[],
  { supp_reminders, others_plans }: Pick<RemindersPayload, 'supp_reminders' | 'others_plans'>,
): ReadonlySet<string> {
  const personOf = personsOf(others_plans);
  const plansOf = new Map<string, Set<string>>();
  const add = (name: string, planId: unknown) =>
    plansOf.set(name, (plansOf.get(name) ?? new Set()).add(String(planId)));
  for (const reminder of reminders) add(reminderName(reminder), reminder.stack_id);
  const since = addDays(dayText(), -keptInMind);
  for (const item of supp_reminders)
    if (!isOver(item, since)) add(displayName(getMedicationName(item)), item.stack_id);
  const showsPlan = (one: DayReminder) =>
    personOf(one.stack_id) !== '' || plansOf.get(reminderName(one))!.size > 1;
  return new Set(reminders.filter(showsPlan).map(reminderKey));
}

/** How many of the reminders were answered, of those that count. */
export function progressOf(reminders: readonly DayReminder[]): { done: number; all: number } {
  const counted = reminders.filter(countsForDay);
  const done = counted.filter((reminder) => !isOpen(reminder));
  return { done: done.length, all: counted.length };
}

/** The reminder that follows on the list; nothing after the day's last one. */
export function reminderAfter(sections: readonly DaySection[], isIt: (one: DayReminder) => boolean) {
  const reminders = sections.flatMap(({ data }) => data);
  const place = reminders.findIndex(isIt);
  return place < 0 ? undefined : reminders[place + 1];
}
