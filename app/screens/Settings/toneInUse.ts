import { reminderTones, soundOfTone, type ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Returns the current notification tone. */
export const toneInUse = (): ReminderTone =>
  reminderTones.find(({ sound }) => sound === soundOfTone(GlobalStore.notif_tone))!;

/** Returns the name of the notification tone, or why notifications are silent. */
export function toneText(): string {
  if (!GlobalStore.isLocalNotificationAllowFromWeb) return translations.silent_off;
  if (GlobalStore.isNotificationAllow === false) return translations.silent_phone;
  return translations[toneInUse().text];
}
