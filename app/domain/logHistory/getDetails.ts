import { dayOf } from '../basics/dates';
import type { HistoryDetail } from '../logKinds/entryDescription';
import { dueText } from '../reminders/takenTexts';
import type { HistoryItem } from './types';

/**
 * Returns the further lines of an entry. For a dose that was taken late, the first line says when it was
 * due.
 */
export function getDetails({ time, due, details = [] }: HistoryItem): readonly HistoryDetail[] {
  const text = dueText({ time, due }, dayOf(time));
  return text ? [{ text }, ...details] : details;
}
