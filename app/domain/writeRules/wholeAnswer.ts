import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { isDeleted } from '../plans/planList';
import { removeBelongings } from '../plans/planBelongings';
import type { CachedRecords } from '../records/cachedRecords';
import { knowDaysSince } from '../records/knownDays';
import { isLocalId } from '../records/localIds';
import type { Id, LogDay } from '../records/records';
import { knownDaysKey, type OfflineData } from '../records/storedRecords';
import type { Write } from '../records/writes';
import { mergeLogs, type Merged } from './merge';

/** Days with logs. */
const lookedThrough = 30;

/**
 * Takes an answer that tells everything, as to a phone that cannot say since when it asks. Its lists are whole: what one of
 * them lacks is gone. A list that it lacks changes nothing. Of logs it has the newest weeks; earlier ones stay, unless their
 * plan is gone. The caller shows the writes that still wait again afterwards.
 */
export function takeWhole(records: CachedRecords, answer: OfflineData, sent: readonly Write[]): Merged {
  const deletedPlans = missingPlans(records, answer);
  const { [apiEndpoints.GET_LOG_DATA]: days, complete_offline_date: _, ...lists } = answer;
  for (const [key, value] of Object.entries(lists)) if (value != null) records.set(key, value);
  for (const id of deletedPlans) removeBelongings(records, id);
  return { deletedPlans, arrived: Array.isArray(days) ? takeLogs(records, days, sent) : [] };
}

/** Plans that this phone has and the answer doesn't. One that the service has not numbered is on its way there. */
function missingPlans(records: CachedRecords, answer: OfflineData): Id[] {
  const plans = answer[apiEndpoints.GET_PLAN_LIST_STACK];
  if (!plans) return [];
  const isThere = (id: Id) => plans.some((plan) => sameId(plan.id, id) && !isDeleted(plan));
  const known = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return known.flatMap(({ id }) => (isLocalId(id) || isThere(id) ? [] : [id]));
}

function takeLogs(records: CachedRecords, days: LogDay[], sent: readonly Write[]) {
  const arrived = mergeLogs(records, days, sent);
  const entries = days.flatMap((day) => day.entries ?? []);
  const ids = new Set(entries.map(({ log_id }) => log_id));
  const firstDay = entries.map(({ date_time }) => dayOf(date_time)).sort()[0];
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  for (const [place, day] of records.logs.days().entries()) {
    const isTold = firstDay !== undefined && day >= firstDay;
    // One that was under way when its plan was deleted may be of a day before.
    if (!isTold && place >= lookedThrough) break;
    for (const { log_id, stack_id } of records.logs.on(day)) {
      const isGone = isTold || !plans.some(({ id }) => sameId(id, stack_id));
      if (isGone && !ids.has(log_id) && !isLocalId(log_id)) records.logs.remove(log_id);
    }
  }
  // What was changed meanwhile on earlier days, it does not tell.
  records.set(knownDaysKey, undefined);
  knowDaysSince(records, firstDay, plans.length > 0);
  return arrived;
}
