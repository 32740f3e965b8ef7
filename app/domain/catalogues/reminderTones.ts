import type { TextKey } from '@/i18n/translations';

/** A sound for notifications. */
export interface ReminderTone {
  /** The value in the settings record. */
  title: string;
  /** The name of the sound's file, without its extension. */
  sound: string;
  /** The key of the name that users read. */
  text: TextKey;
}

/** All tones, in the order in which they are offered. */
export const reminderTones: readonly ReminderTone[] = [
  { title: 'Mute', sound: 'mute', text: 'mute' },
  { title: 'System Default', sound: 'default', text: 'systemdefault' },
  { title: 'Bell', sound: 'bell', text: 'tone_bell' },
  { title: 'Birds', sound: 'birds', text: 'tone_birds' },
  { title: 'British Vitamins', sound: 'vitamin_reminder', text: 'britishvitamins' },
  { title: 'Chime', sound: 'chime', text: 'tone_chime' },
  { title: 'Chord', sound: 'chord', text: 'tone_chord' },
  { title: 'Digital', sound: 'reminder_two', text: 'tone_digital' },
  { title: 'Dog', sound: 'dog', text: 'tone_dog' },
  { title: 'Drums', sound: 'drums', text: 'tone_drums' },
  { title: 'Mellow', sound: 'reminder_sound', text: 'mellow' },
  { title: 'Piano', sound: 'piano', text: 'tone_piano' },
  { title: 'Pill Box', sound: 'pill_box', text: 'tone_pill_box' },
  { title: 'Rap', sound: 'rap', text: 'tone_rap' },
  { title: 'Robot', sound: 'reminder_one', text: 'tone_robot' },
  { title: 'Telephone', sound: 'telephone', text: 'tone_telephone' },
  { title: 'Time To Take Your Medicine', sound: 'time_to_take_meds', text: 'timetotakeyourmedicine' },
];

/**
 * Returns the sound of a tone, by the tone's title or the sound itself. The default is the phone's own sound.
 */
export const soundOfTone = (chosen: unknown): string =>
  reminderTones.find(({ title, sound }) => chosen === title || chosen === sound)?.sound ?? 'default';

/** Returns the text key of a tone's name, by its sound. */
export const toneNameOf = (sound: string): TextKey =>
  reminderTones.find((tone) => tone.sound === sound)?.text ?? 'systemdefault';
