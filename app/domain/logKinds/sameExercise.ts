import { isAtSameTime } from '../basics/entrySpan';
import { readsAs } from '../catalogues/displayName';
import type { ActivityLogItem, TherapyLogItem } from '../records/records';
import { isOfWholeDay } from './asRead';
import { beginAndEnd } from './wording';

const spanIn = ({ start_time: start, end_time: end }: ActivityLogItem | TherapyLogItem) => ({ start, end });

/** The times and the reminder of both, when somebody did the same then; nothing when they did it twice. */
export function doneOnce<Done extends ActivityLogItem | TherapyLogItem>(
  known: Done,
  entered: Done,
  nameOf: (one: Done) => string,
): Done | undefined {
  const [there, own] = [known, entered].map(spanIn);
  const isTotal = isOfWholeDay(known as ActivityLogItem, there.start);
  if (isTotal || !readsAs(nameOf(known), nameOf(entered)) || !isAtSameTime(there, own)) return undefined;
  const { reminder_id, reminder_id_index, reminder_day } = entered;
  return {
    ...known,
    // What was only ticked has no length.
    ...(own.start < own.end && { ...beginAndEnd(own.start, own.end), date_time: own.start }),
    ...(reminder_id && { reminder_id, reminder_id_index, reminder_day }),
  };
}
