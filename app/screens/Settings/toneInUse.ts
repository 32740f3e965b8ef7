import { reminderTones, soundOfTone, type ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

export const toneInUse = (): ReminderTone =>
  reminderTones.find(({ sound }) => sound === soundOfTone(GlobalStore.notif_tone))!;

/** The tone that the reminders ring with, and why they may not. */
export function toneText(): string {
  if (!GlobalStore.isLocalNotificationAllowFromWeb) return translations.silent_off;
  if (GlobalStore.isNotificationAllow === false) return translations.silent_phone;
  return translations[toneInUse().text];
}
