import { personsOf } from '../plans/persons';
import { counts, isOpen, reminderKey } from '../reminders/announced';
import { reminderName } from '../reminders/reminderTexts';
import type { DayReminder, DaySection } from '../records/dayReminders';
import type { RemindersPayload } from '../records/records';

/** Those of these types only, by their numbers as texts. Without any type, all of them. */
export function ofTypes(reminders: readonly DayReminder[], types: readonly string[]): readonly DayReminder[] {
  if (types.length === 0) return reminders;
  return reminders.filter((one) => 'type' in one && types.includes(String(one.type)));
}

/** The reminders, by key, that say their plan: those for somebody else, and those of which another plan has one of that name. */
export function showingPlan(
  reminders: readonly DayReminder[],
  others: RemindersPayload['others_plans'],
): ReadonlySet<string> {
  const personOf = personsOf(others);
  const plansOf = new Map<string, Set<unknown>>();
  for (const reminder of reminders) {
    const name = reminderName(reminder);
    plansOf.set(name, (plansOf.get(name) ?? new Set()).add(String(reminder.stack_id)));
  }
  const showsPlan = (one: DayReminder) =>
    personOf(one.stack_id) !== '' || plansOf.get(reminderName(one))!.size > 1;
  return new Set(reminders.filter(showsPlan).map(reminderKey));
}

/** How many of the reminders were answered, of those that count. */
export function progressOf(reminders: readonly DayReminder[]): { done: number; all: number } {
  const counted = reminders.filter(counts);
  const done = counted.filter((reminder) => !isOpen(reminder));
  return { done: done.length, all: counted.length };
}

/** The reminder that follows on the list; nothing after the day's last one. */
export function reminderAfter(sections: readonly DaySection[], isIt: (one: DayReminder) => boolean) {
  const reminders = sections.flatMap(({ data }) => data);
  const place = reminders.findIndex(isIt);
  return place < 0 ? undefined : reminders[place + 1];
}
