import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '../reminders/collectReminders';
import { createTakenIndex, type ReminderBook } from '../reminders/takenIndex';
import type { Tap } from './tap';

/**
 * Returns the reminders and the index of their answers, with all changes that this transaction has made
 * so far. After further changes, call it again.
 */
export const getReminderBook = (tap: Tap, today?: string): ReminderBook => ({
  reminders: collectReminders(tap.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tap),
  taken: createTakenIndex((day) => tap.logs.on(day), today),
});
