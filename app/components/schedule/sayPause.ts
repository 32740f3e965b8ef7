import { addDays, dayText } from '@/domain/basics/dates';
import { changesBetween, sameId } from '@/domain/basics/same';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { clockOf } from '@/domain/planItems/scheduleRows';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Id, ReminderTime } from '@/domain/records/records';
import { pausedUntil } from '@/domain/reminders/pausedUntil';
import { clockText } from '@/i18n/clock';
import { inLine, closeDateText, weekdayOnly } from '@/i18n/dates';
import { titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import { showToast } from '../sheets/Toast';

/** "tomorrow", "Monday", "Jan 12" */
function dayAhead(day: string): string {
  const today = dayText();
  if (day === addDays(today, 1)) return inLine(translations.tomorrow);
  return day < addDays(today, 7) ? weekdayOnly(day) : closeDateText(day);
}

/** What an undo gives back: who has changed the medication's name at the same time keeps that. */
const undone = ['start_date', 'end_date', 'dose_q1', 'dose_u1', 'total_doses'];

/**
 * Whoever moves a first day alone pauses a reminder, or all of a medication. Some only wanted to say another amount next, and would miss
 * tonight's dose: they hear it, and have it back with one touch. `timeId` is the one that was moved.
 */
export function sayPause(kind: TrackerKind, before: ItemRow, after: ItemRow, timeId?: Id): void {
  const { id, times: field } = formOf(kind);
  const timesOf = (item: ItemRow): ReminderTime[] => item[field] ?? [];
  const timed = (item: ItemRow) => ({ tracker_frequency: timesOf(item), past_times: item.past_times });
  const moved = timesOf(after).filter((time) => timeId === undefined || sameId(time.id, timeId));
  const days = moved.map((time) => pausedUntil(timed(before), timed(after), time.id!, dayText()));
  const [day] = days.includes(undefined) ? [] : days.sort();
  if (!day) return;
  const text = fill(translations.reminder_paused, { day: dayAhead(day) });
  const isOneOfSeveral = moved.length < timesOf(after).length;
  const clock = clockOf(timesOf(before).find((time) => sameId(time.id, timeId)) ?? {});
  const was = Object.entries(changesBetween(after, before)).filter(([name]) =>
    [field, ...undone].includes(name),
  );
  const undo = () => planItems.edit(kind, { ...Object.fromEntries(was), [id]: after[id] });
  showToast(isOneOfSeveral && clock ? titled(clockText(clock), inLine(text)) : text, {
    kind: 'info',
    action: { text: translations.today_undo, onPress: () => void undo() },
  });
}
