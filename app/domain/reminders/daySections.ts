import { countsForDay, isOpen, showsProgress } from './reminderState';
import type { CalendarMark, DayReminder, DaySection, PartOfDay } from '../records/dayReminders';

/**
 * The hours of each part of the day. Late reminders belong to the night if the evening has begun with an
 * earlier one.
 */
const partsOfDay: [part: PartOfDay, isIn: (hour: number) => boolean][] = [
  ['Morning', (hour) => hour >= 6 && hour < 12],
  ['Noon', (hour) => hour >= 12 && hour < 18],
  ['Evening', (hour) => hour >= 18],
  ['Night', (hour) => hour >= 20 || hour < 6],
];

/**
 * Groups a day's reminders by their time, which is the `title` of the group, earliest first. The first
 * group of each part of the day also names that in `day`, as "Morning".
 */
export function daySections(reminders: readonly DayReminder[]): DaySection[] {
  const byTime = new Map<string, DayReminder[]>();
  for (const reminder of reminders) {
    const others = byTime.get(reminder.time);
    if (others) others.push(reminder);
    else byTime.set(reminder.time, [reminder]);
  }
  const begun = new Set<PartOfDay>();
  return [...byTime.keys()].sort().map((title) => {
    const section: DaySection = { title, data: byTime.get(title)! };
    const hour = Number(title.slice(11, 13));
    const part = partsOfDay.find(([name, isIn]) => !begun.has(name) && isIn(hour))?.[0];
    if (!part) return section;
    begun.add(part);
    return { ...section, day: part };
  });
}

/** Returns the item types of these reminders, as texts, each once. Whole plans have none. */
export const itemTypesOf = (reminders: readonly DayReminder[]): string[] => [
  ...new Set(
    reminders.flatMap((reminder) =>
      reminder.reminder_type === 'stack_reminder' ? [] : [String(reminder.type)],
    ),
  ),
];

/**
 * Returns a green dot for each day on which all reminders that count for the day are answered. A day has none
 * if nothing counts, or if at least as many reminders were added late (`showsProgress`).
 */
export function calendarMarks(
  days: readonly string[],
  occurrencesOn: (day: string) => readonly DayReminder[],
): CalendarMark[] {
  const isWholeDayAnswered = (day: string) => {
    const reminders = occurrencesOn(day);
    return showsProgress(reminders) && !reminders.filter(countsForDay).some(isOpen);
  };
  return days.filter(isWholeDayAnswered).map((date) => ({ date, dots: [{ color: '#36A420' }], lines: [] }));
}
