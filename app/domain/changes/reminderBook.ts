import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '../reminders/collectReminders';
import { takenIndex, type ReminderBook } from '../reminders/takenIndex';
import type { Tap } from './tap';

/** What the person is reminded of, and what their logs say about it, as a tap finds them. */
export const bookNow = (tap: Tap, today?: string): ReminderBook => ({
  reminders: collectReminders(tap.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tap),
  taken: takenIndex((day) => tap.logs.on(day), today),
});
