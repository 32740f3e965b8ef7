import { apiEndpoints } from '@/config/apiEndpoints';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { createLessonReminder } from '@/domain/plans/lessons';
import { findOffer } from '@/domain/plans/storeSections';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { planStoreKey } from '@/domain/records/storedRecords';
import { reportError } from './analytics';
import { copiesOf } from './copiesOf';
import { journal, sync } from './data';
import { fetchLessons, storedLessons } from './lessons';
import { offlineWrite } from './offlineWrite';
import { announceLesson } from './reminders/nudges';
import { idempotencyKeys, requestHelpers, type RequestResult } from './requestHelpers';

/** Fetches the plans of the store. Keeps the cached ones if that fails. */
export async function fetchStoreList(): Promise<RequestResult['outcome']> {
  const asked = await requestHelpers.ask(apiEndpoints.GET_STORE_LIST, {});
  if (asked.outcome !== 'answered') return asked.outcome;
  const offers = asked.data;
  if (!Array.isArray(offers)) return 'failed';
  await journal.change('server', (tx) => {
    const waiting = tx.queue.all().filter(({ path }) => path === apiEndpoints.GET_STORE_ITEM);
    tx.set(
      planStoreKey,
      offers.map((offer: StorePlan) => addQueuedStarts(offer, waiting)),
    );
  });
  return 'answered';
}

/** Adds queued starts to the number of people who use a plan, as the service doesn't know them yet. */
function addQueuedStarts(offer: StorePlan, waiting: readonly { data: any }[]): StorePlan {
  const added = waiting.filter(({ data }) => sameId(data.store_item_id, offer.id)).length;
  return added > 0 ? { ...offer, count: Number(offer.count) + added } : offer;
}

/** Finds a store plan by its own id or by that of its template. */
export const findStorePlan = (id: Id | string): StorePlan | undefined =>
  findOffer(journal.get(planStoreKey) ?? [], id);

interface Start {
  /** Counts the user among those who have started the plan. */
  countEnrolment?: boolean;
  /** Schedules a notification of the first lesson in a few minutes. */
  scheduleLesson?: boolean;
}

/**
 * Starts a store plan by creating the user's own copy. Resolves with the id of the copy, or undefined if that
 * failed.
 */
export async function startStorePlan(
  entry: StorePlan,
  { countEnrolment, scheduleLesson }: Start = {},
): Promise<Id | undefined> {
  const before = new Set(copiesOf(entry.stack_id).map(({ id }) => id));
  const body = { store_item_id: entry.id };
  const options = { changes: true, makes: true };
  const asked = await requestHelpers.ask(apiEndpoints.PURCHASE_STORE_ITEM, body, options);
  const answer = asked.outcome === 'answered' ? asked.data : undefined;
  // Without an answer, the start may have worked all the same: look for a new copy.
  if (!answer) await sync.refresh();
  const planId: Id | undefined = answer?.id ?? copiesOf(entry.stack_id).find(({ id }) => !before.has(id))?.id;
  if (planId === undefined) return undefined;
  idempotencyKeys.settle(apiEndpoints.PURCHASE_STORE_ITEM, body);
  await markPlanStarted(entry, planId, countEnrolment ?? false);
  if (scheduleLesson) void announceFirstLesson(entry, planId).catch(reportError);
  return planId;
}

/**
 * Marks the plan as started in the cached store. If `isCounted` is true, also counts the start, here and
 * at the service.
 */
function markPlanStarted({ id }: StorePlan, planId: Id, isCounted: boolean): Promise<void> {
  return offlineWrite({
    requests: isCounted ? [{ path: apiEndpoints.GET_STORE_ITEM, data: { store_item_id: id } }] : [],
    patches: (tx) => {
      const offers = tx.get(planStoreKey);
      const markStarted = (offer: StorePlan) =>
        String(offer.id) === String(id)
          ? { ...offer, purchase_id: planId, count: Number(offer.count) + Number(isCounted) }
          : offer;
      if (offers) tx.set(planStoreKey, offers.map(markStarted));
    },
  });
}

/** Fetches the plan's lessons, and schedules a notification of the first one in a few minutes. */
async function announceFirstLesson(offer: StorePlan, planId: Id): Promise<void> {
  await fetchLessons(offer.stack_id, planId);
  const reminder = createLessonReminder(storedLessons(planId), { planId, templateId: offer.stack_id, offer });
  if (reminder) await announceLesson(reminder, true);
}
