import { sameId } from '../basics/same';
import { trackers, type Tracker } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { itemKey, type IndexedLogs } from './logIndex';

/** The trackers that no plan lists as its items, such as moods and nights, in which something was logged there since that day. */
export const writtenIn = (logs: IndexedLogs, planId: unknown, since = ''): Tracker[] =>
  trackers.filter(({ kind, builtIn }) => {
    const { isNamed, entriesIn } = logKindOf(kind);
    if (!builtIn || isNamed) return false;
    for (const day of logs.daysWith(itemKey(kind))) {
      if (day < since) return false;
      const own = logs.entriesOn(day).filter(({ stack_id }) => sameId(stack_id, planId));
      if (own.some((log) => entriesIn(log).length > 0)) return true;
    }
    return false;
  });
