import type { LogEntries } from '../logKinds';
import { diary, mentionsSelfHarm } from '../logKinds/diary';
import { indicatesSelfHarm, symptom } from '../logKinds/symptom';
import type { LogEntry } from '../records/records';

/**
 * True if the user feels like hurting themselves or writes so in the diary. The app doesn't celebrate that
 * day.
 */
export const hasCallForHelp = (
  symptoms: readonly LogEntries['symptom'][],
  pages: readonly LogEntries['diary'][],
): boolean => symptoms.some(indicatesSelfHarm) || pages.some(mentionsSelfHarm);

export const isCallForHelp = (log: LogEntry): boolean =>
  hasCallForHelp(symptom.entriesIn(log), diary.entriesIn(log));
