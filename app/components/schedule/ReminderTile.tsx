import { emoji } from '@/domain/basics/emoji';
import { mealEmoji } from '@/domain/logKinds/nutrition';
import { recordKindOf, type DayReminder } from '@/domain/records/dayReminders';
import { recordForm } from '@/domain/records/healthRecords';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { medicationPicture } from '../pictures/MedicationPicture';
import { Tile } from '../look/Tile';

/** The icon, emoji or medication picture of a reminder. */
export function ReminderTile({ reminder }: { reminder: DayReminder }) {
  if (reminder.reminder_type === 'stack_reminder') return <Tile icon="plan" />;
  if (reminder.reminder_type === 'supp_reminder') {
    const { dose_form, color } = reminder;
    return <Tile tracker="adherence">{medicationPicture(dose_form, color as string)}</Tile>;
  }
  const record = recordKindOf(reminder);
  if (record)
    return <Tile tracker={recordForm(record).display!.color} emoji={recordForm(record).display!.icon} />;
  const tracker = trackerOfItemType(reminder.type);
  const defaultEmoji = mealEmoji(reminder.nutri_info?.weight) ?? tracker?.icon;
  return <Tile tracker={tracker?.color} emoji={emoji(reminder.icon_unicode) || defaultEmoji} />;
}
