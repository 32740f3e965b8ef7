import { sameId } from '../basics/same';
import { trackers, type Tracker } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { itemKey, type IndexedLogs } from './logIndex';

/**
 * Finds built-in trackers without plan items, such as mood and sleep, that have entries in the plan from
 * `sinceDay` on.
 */
export const findUsedTrackers = (logs: IndexedLogs, planId: unknown, sinceDay = ''): Tracker[] =>
  trackers.filter(({ kind, builtIn }) => {
    const { isNamed, entriesIn } = logKindOf(kind);
    if (!builtIn || isNamed) return false;
    for (const day of logs.daysWith(itemKey(kind))) {
      if (day < sinceDay) return false;
      const own = logs.entriesOn(day).filter(({ stack_id }) => sameId(stack_id, planId));
      if (own.some((log) => entriesIn(log).length > 0)) return true;
    }
    return false;
  });
