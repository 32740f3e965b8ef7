import { emoji } from '@/domain/basics/emoji';
import type { DayReminder } from '@/domain/records/dayReminders';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { medicationPicture } from '../pictures/MedicationPicture';
import { Tile } from '../look/Tile';

/** The picture of what a reminder is about. */
export function ReminderTile({ reminder }: { reminder: DayReminder }) {
  if (reminder.reminder_type === 'stack_reminder') return <Tile icon="plan" />;
  if (reminder.reminder_type === 'supp_reminder') {
    const { dose_form, color } = reminder;
    return <Tile tracker="adherence">{medicationPicture(dose_form, color as string)}</Tile>;
  }
  if (reminder.isAppointment) return <Tile icon="calendar" />;
  const tracker = trackerOfItemType(reminder.type);
  return <Tile tracker={tracker?.color} emoji={emoji(reminder.icon_unicode) || tracker?.icon} />;
}
