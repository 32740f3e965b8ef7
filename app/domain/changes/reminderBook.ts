import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '../reminders/collectReminders';
import { createTakenIndex, type ReminderBook } from '../reminders/takenIndex';
import type { Transaction } from './transaction';

/**
 * Returns the reminders and the index of their answers, with all changes that this transaction has made
 * so far. After further changes, call it again.
 */
export const getReminderBook = (tx: Transaction, today?: string): ReminderBook => ({
  reminders: collectReminders(tx.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tx),
  taken: createTakenIndex((day) => tx.logs.on(day), today),
});
