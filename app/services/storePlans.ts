import { apiEndpoints } from '@/config/apiEndpoints';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { lessonReminder } from '@/domain/plans/lessons';
import { findOffer } from '@/domain/plans/storeSections';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { storeKey } from '@/domain/records/storedRecords';
import { copiesOf } from './copiesOf';
import { journal, sync } from './data';
import { fetchLessons, storedLessons } from './lessons';
import { offlineWrite } from './offlineWrite';
import { announceLesson } from './reminders/nudges';
import { askedKeys, requestHelpers, type Asked } from './requestHelpers';

/** Fetches the plans that the store offers, and says how that went. Without an answer the former ones stay. */
export async function fetchStoreList(): Promise<Asked['outcome']> {
  const asked = await requestHelpers.ask(apiEndpoints.GET_STORE_LIST, {});
  if (asked.outcome !== 'answered') return asked.outcome;
  const offers = asked.data;
  if (!Array.isArray(offers)) return 'failed';
  await journal.change('server', (records) => {
    const waiting = records.queue.all().filter(({ path }) => path === apiEndpoints.GET_STORE_ITEM);
    records.set(
      storeKey,
      offers.map((offer: StorePlan) => withEnrolments(offer, waiting)),
    );
  });
  return 'answered';
}

/** The service doesn't count yet who has started the plan without its having heard of it. */
function withEnrolments(offer: StorePlan, waiting: readonly { data: any }[]): StorePlan {
  const added = waiting.filter(({ data }) => sameId(data.store_item_id, offer.id)).length;
  return added > 0 ? { ...offer, count: Number(offer.count) + added } : offer;
}

/** What the store offers under this number, be it the offer's or its template's. */
export const offerOf = (id: Id | string): StorePlan | undefined => findOffer(journal.get(storeKey) ?? [], id);

interface Start {
  /** Adds the person to those who have started it. */
  countEnrolment?: boolean;
  /** Reminds of the first lesson in a few minutes. */
  scheduleLesson?: boolean;
}

/**
 * Starts a plan of the store: the person gets a copy of their own. Resolves with its id, for the caller to make it the
 * current plan, or with nothing when that did not work.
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
  // An answer that came too late may hide a start that worked.
  if (!answer) await sync.refresh();
  const planId: Id | undefined = answer?.id ?? copiesOf(entry.stack_id).find(({ id }) => !before.has(id))?.id;
  if (planId === undefined) return undefined;
  askedKeys.settle(apiEndpoints.PURCHASE_STORE_ITEM, body);
  await noteStart(entry, planId, countEnrolment ?? false);
  if (scheduleLesson) void remindOfFirstLesson(entry, planId);
  return planId;
}

/** The store shows it as started, and its count. */
function noteStart({ id }: StorePlan, planId: Id, isCounted: boolean): Promise<void> {
  return offlineWrite({
    requests: isCounted ? [{ path: apiEndpoints.GET_STORE_ITEM, data: { store_item_id: id } }] : [],
    patches: (records) => {
      const offers = records.get(storeKey);
      const started = (offer: StorePlan) =>
        String(offer.id) === String(id)
          ? { ...offer, purchase_id: planId, count: Number(offer.count) + Number(isCounted) }
          : offer;
      if (offers) records.set(storeKey, offers.map(started));
    },
  });
}

async function remindOfFirstLesson(offer: StorePlan, planId: Id): Promise<void> {
  await fetchLessons(offer.stack_id, planId);
  const reminder = lessonReminder(storedLessons(planId), { planId, templateId: offer.stack_id, offer });
  if (reminder) await announceLesson(reminder, true);
}
