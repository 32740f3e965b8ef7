import { counts, isOpen, reminderKey } from '../reminders/announced';
import { reminderName } from '../reminders/reminderTexts';
import type { DayReminder, DaySection } from '../records/dayReminders';

/** Those of these types only, by their numbers as texts. Without any type, all of them. */
export function ofTypes(reminders: readonly DayReminder[], types: readonly string[]): readonly DayReminder[] {
  if (types.length === 0) return reminders;
  return reminders.filter((one) => 'type' in one && types.includes(String(one.type)));
}

/** The reminders, by key, that have name and time in common with another plan's. */
export function namesakes(reminders: readonly DayReminder[]): ReadonlySet<string> {
  const plansOf = new Map<string, Set<unknown>>();
  const sight = (reminder: DayReminder) => `${reminder.time} ${reminderName(reminder)}`;
  for (const reminder of reminders) {
    const plans = plansOf.get(sight(reminder)) ?? new Set();
    plansOf.set(sight(reminder), plans.add(String(reminder.stack_id)));
  }
  return new Set(reminders.filter((one) => plansOf.get(sight(one))!.size > 1).map(reminderKey));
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
