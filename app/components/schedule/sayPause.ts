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

/**
 * Whoever moves a reminder's first day alone pauses it. Some only wanted to say another amount next, and would miss tonight's dose:
 * they hear it, and have it back with one touch.
 */
export function sayPause(kind: TrackerKind, before: ItemRow, after: ItemRow, timeId: Id): void {
  const { id, times: field } = formOf(kind);
  const timesOf = (item: ItemRow): ReminderTime[] => item[field] ?? [];
  const timed = (item: ItemRow) => ({ tracker_frequency: timesOf(item), past_times: item.past_times });
  const day = pausedUntil(timed(before), timed(after), timeId, dayText());
  if (!day) return;
  const text = fill(translations.reminder_paused, { day: dayAhead(day) });
  const isAlone = timesOf(after).length === 1;
  const clock = clockOf(timesOf(before).find((time) => sameId(time.id, timeId)) ?? {});
  // What is left may have become the medication's dose. Former times stay.
  const { past_times, ...was } = changesBetween(after, before);
  const undo = () => planItems.edit(kind, { ...was, [id]: after[id] });
  showToast(!isAlone && clock ? titled(clockText(clock), inLine(text)) : text, {
    kind: 'info',
    action: { text: translations.today_undo, onPress: () => void undo() },
  });
}
