import type { TextKey } from '@/i18n/translations';

/** A sound that the app brings along for its notifications. */
export interface ReminderTone {
  /** What the settings record keeps. */
  title: string;
  /** The sound's file, without its ending. */
  sound: string;
  /** Its name in the person's language. */
  text: TextKey;
}

/** In the order in which they are offered. */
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

/** The sound of a chosen tone, by its title or by the sound itself; the phone's own for anything else. */
export const soundOfTone = (chosen: unknown): string =>
  reminderTones.find(({ title, sound }) => chosen === title || chosen === sound)?.sound ?? 'default';

/** Under which text the tone of a sound is offered. */
export const textOfSound = (sound: string): TextKey =>
  reminderTones.find((tone) => tone.sound === sound)?.text ?? 'systemdefault';
