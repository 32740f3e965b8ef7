import { diary, tellsOfSelfHarm } from '../logKinds/diary';
import { callsForHelp, symptom } from '../logKinds/symptom';
import type { LogEntry } from '../records/records';

/** Somebody felt like hurting themselves then, or wrote so in the diary: nobody cheers that day. */
export const isHard = (log: LogEntry): boolean =>
  symptom.entriesIn(log).some(callsForHelp) || diary.entriesIn(log).some(tellsOfSelfHarm);
