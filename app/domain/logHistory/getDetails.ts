import { dayOf } from '../basics/dates';
import type { HistoryDetail } from '../logKinds/entryDescription';
import { dueText } from '../reminders/takenTexts';
import type { HistoryItem } from './types';

/** The further lines of an entry. Last night's dose, told this morning, doesn't read as one of today beside tonight's. */
export function getDetails({ time, due, details = [] }: HistoryItem): readonly HistoryDetail[] {
  const text = dueText({ time, due }, dayOf(time));
  return text ? [{ text }, ...details] : details;
}
