import type { LogEntries } from '../logKinds';
import { diary, tellsOfSelfHarm } from '../logKinds/diary';
import { callsForHelp, symptom } from '../logKinds/symptom';
import type { LogEntry } from '../records/records';

/** Somebody feels like hurting themselves, or writes so in the diary: nobody cheers that day. */
export const areHard = (
  symptoms: readonly LogEntries['symptom'][],
  pages: readonly LogEntries['diary'][],
): boolean => symptoms.some(callsForHelp) || pages.some(tellsOfSelfHarm);

export const isHard = (log: LogEntry): boolean => areHard(symptom.entriesIn(log), diary.entriesIn(log));
