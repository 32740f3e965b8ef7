import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { refusalText } from '@/domain/account/refusals';
import { dayText } from '@/domain/basics/dates';
import { addItems } from '@/domain/changes/itemChanges';
import { sameId } from '@/domain/basics/same';
import { removePlan } from '@/domain/changes/removePlan';
import { removeRecord } from '@/domain/changes/recordChanges';
import { createLocalIdSource } from '@/domain/changes/waitingSaves';
import type { Transaction } from '@/domain/changes/transaction';
import type { PlanSuggestions } from '@/domain/records/catalogueRecords';
import { findCommonItems } from '@/domain/plans/suggestions';
import { createProgress, replaceProgress } from '@/domain/plans/wizardProgress';
import { healthRecordsIn, recordForm, toSentItem } from '@/domain/records/healthRecords';
import { newPlanConditions, type Condition } from '@/domain/records/healthRecords/condition';
import type { Id, UserDetail } from '@/domain/records/records';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { englishCondition } from '@/i18n/lists/conditions';
import translations from '@/i18n/translations';
import { reportError } from './analytics';
import { journal, session, sync } from './data';
import type { WaitingWrite } from './journal/WriteQueue';
import { changeOffline, offlineWrite } from './offlineWrite';
import { attempt, requestHelpers } from './requestHelpers';
import { sendSoon } from './sendSoon';
import { progressRow, storedProgress } from './wizardProgress';

/** What is stored for a plan without a name. `displayName` translates it. */
const defaultPlanName = 'My CarePlan';

export interface NewPlan {
  /** The code of the plan's purpose, or 0. */
  purpose: number;
  /** The conditions of a plan for a condition, even if the list is empty. Undefined for all other plans. */
  conditionIds?: readonly Id[];
  name?: string;
  desc?: string;
  /** The person for whom the plan is, as its `dependent_id`. Null for the user themselves. */
  dependentId?: Id | null;
  /** True for a new user's first plan, with which their setup continues. */
  isNew: boolean;
  /** A plan that is deleted in favour of this one. */
  replaces?: Id;
}

export interface CreatedPlan {
  planId: Id;
  name: string;
  suggestions: PlanSuggestions;
}

type PlanOutcome =
  | ({ outcome: 'created' | 'createdOffline' } & CreatedPlan)
  | { outcome: 'refused'; message: string }
  /** The user has to sign in again. The plan stays in the queue until then, if it could be created. */
  | { outcome: 'expired'; planId?: Id };

/**
 * Creates a care plan. Stores it on the phone with everything that belongs to it before sending it, so
 * that a killed app or a lost connection can't lose or double it. Removes it again if the service
 * refuses it.
 */
export async function createPlan(newPlan: NewPlan): Promise<PlanOutcome> {
  const user = await session.storedUser();
  if (!user) return { outcome: 'expired' };
  const creation = await writePlan(newPlan, user);
  const { randomId: localId, name } = creation.data;
  const answer = await sendCreation(creation);
  if (answer === 'expired') return { outcome: 'expired', planId: localId };
  if (answer === 'waiting') {
    sendSoon();
    return {
      outcome: 'createdOffline',
      planId: localId,
      name,
      suggestions: await suggestOffline(localId, newPlan),
    };
  }
  if ('refusal' in answer) {
    await removeRefusedPlan(creation, user);
    return { outcome: 'refused', message: answer.refusal };
  }
  const planId = answer.id;
  if (newPlan.isNew) await storeSetupProgress(user, planId, answer.name);
  // Send the plan's water and conditions, and fetch what the service has added.
  sendSoon(0);
  const suggestions = await suggestItems(planId, newPlan);
  return { outcome: 'created', planId, name: answer.name || name, suggestions };
}

/**
 * Stores the plan, and returns its queued creation. In the same transaction, deletes the plan that it
 * replaces, and adds its conditions, the item for water, and the progress of a new user's setup.
 */
async function writePlan(newPlan: NewPlan, user: UserDetail): Promise<WaitingWrite> {
  const { purpose, conditionIds, desc = '', dependentId, isNew, replaces } = newPlan;
  const name = newPlan.name?.trim() || defaultPlanName;
  const conditions = [...(conditionIds ?? [])];
  const progress = isNew ? await storedProgress() : [];
  let creation!: WaitingWrite;
  await changeOffline((tx) => {
    const localId = createLocalIdSource(tx, [apiEndpoints.GET_PLAN_LIST_STACK])();
    if (replaces !== undefined) removePlan(tx, journal.currentId(replaces));
    const about = { name, desc, img: 'image.png', type: String(purpose), conditions };
    const data = { ...about, ...(dependentId && { dependent_id: dependentId }), randomId: localId };
    const local = {
      time: dayjs().format('YYYY-MM-DD HH:mm:00'),
      userId: user.user_id,
      userName: user.username,
    };
    tx.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data, local });
    creation = tx.queue.all().findLast((write) => write.data.randomId === localId)!;
    if (isNew || conditionIds) addItems(tx, 'fluid', [createWaterItem(localId)], new Date());
    addConditions(tx, localId, conditions, user);
    if (isNew) {
      const start = createProgress(user.user_id, localId, name);
      Object.assign(tx.rows, progressRow(replaceProgress(progress, user.user_id, start)));
    }
  });
  return creation;
}

/** Returns the item for water, which a user's first plan and plans for a condition have from the start. */
function createWaterItem(planId: Id) {
  const time = dayjs().format('HH:mm:ss');
  return {
    stack_id: planId,
    type_name: 'backend_water',
    dose_q1: '',
    dose_u1: 'ml',
    notes: '',
    icon_type: 1,
    icon_unicode: '1F4A7',
    time_start: time,
    time_end: time,
    tracker_plan_frequency: [],
  };
}

type Answer = { id: Id; name: string } | { refusal: string } | 'waiting' | 'expired';

/**
 * Sends the queued plan at once. `waiting` means that it stays in the queue: the service gave no answer,
 * or refused it with another status than 400.
 */
async function sendCreation(creation: WaitingWrite): Promise<Answer> {
  const asked = await attempt(() => sync.sender.sendNow(creation));
  if (asked.outcome === 'answered') {
    const { id, name, message } = asked.data ?? {};
    return id ? { id: Number(id), name } : { refusal: refusalText(message, translations.careplan_issue) };
  }
  if (asked.outcome === 'refused' && asked.status === 400)
    return { refusal: refusalText(asked.message, translations.careplan_issue) };
  return asked.outcome === 'expired' ? 'expired' : 'waiting';
}

/**
 * Removes a plan that the service has refused, and the progress of its setup. The user's choices stay on
 * the screen.
 */
async function removeRefusedPlan(creation: WaitingWrite, { user_id }: UserDetail): Promise<void> {
  const progress = await storedProgress();
  await changeOffline((tx) => {
    tx.queue.remove(creation);
    removePlan(tx, creation.data.randomId);
    const left = progress.filter(
      (entry) => entry.user_id !== user_id || entry.plan_id !== creation.data.randomId,
    );
    Object.assign(tx.rows, progressRow(left));
  });
}

/**
 * Stores the progress of a new user's setup again, with the service's id of the plan: `writePlan` stored
 * it with the local id. It is only on this phone.
 */
async function storeSetupProgress({ user_id }: UserDetail, planId: Id, name: string): Promise<void> {
  const next = replaceProgress(await storedProgress(), user_id, createProgress(user_id, planId, name));
  await journal.store(progressRow(next)).catch(reportError);
}

// ---------------------------------------------------------------- what belongs to a plan

type About = Pick<NewPlan, 'purpose' | 'conditionIds'>;

const suggestionsPath = 'api/stacks/pathways';
/**
 * Returns by what the service suggests items: by the conditions of a plan for a condition, or else by
 * the plan's purpose.
 */
const suggestionQuery = ({ purpose, conditionIds }: About) =>
  conditionIds ? { condition: conditionIds } : { stack_type: purpose };

/**
 * Returns suggested items for a new plan, and caches them. They come from the service or, if the request
 * fails, from built-in lists.
 */
export async function suggestItems(planId: Id, about: About): Promise<PlanSuggestions> {
  const answer = await requestHelpers.postWithoutUpdatedData(suggestionsPath, suggestionQuery(about));
  if (!answer?.data) return suggestOffline(planId, about);
  await journal.change('server', (tx) => tx.set(suggestionsKey(planId), answer.data));
  return answer.data;
}

/** Returns suggestions from built-in lists, and queues the request for those of the service. */
async function suggestOffline(planId: Id, about: About): Promise<PlanSuggestions> {
  const suggestions = findCommonItems(about.purpose, about.conditionIds);
  await offlineWrite({
    request: { path: suggestionsPath, data: { ...suggestionQuery(about), stack_id: planId } },
    patches: (tx) => tx.set(suggestionsKey(planId), suggestions),
  });
  return suggestions;
}

export const suggestionsOf = (planId: Id): PlanSuggestions => journal.get(suggestionsKey(planId)) ?? {};

/** Returns the conditions that a plan manages. */
export const conditionsOf = (planId: Id): Condition[] =>
  healthRecordsIn(journal, 'condition').filter(({ stack_id }) => sameId(stack_id, planId));

/**
 * Makes these the conditions that a plan manages: adds the new ones, and removes those that aren't among
 * them. `conditionIds` are ids of the catalogue. Does nothing if nobody is signed in.
 */
export async function setConditions(planId: Id, conditionIds: readonly Id[]): Promise<void> {
  const user = await session.storedUser();
  if (!user) return;
  const known = conditionsOf(planId);
  const isNotInPlan = (id: Id) => !known.some((condition) => sameId(condition.med_condition, id));
  const isDeselected = ({ med_condition }: Condition) =>
    !conditionIds.some((id) => sameId(id, med_condition));
  await offlineWrite({
    patches(tx) {
      for (const condition of known.filter(isDeselected)) {
        removeRecord(tx, 'condition', condition.users_med_conditions_id);
      }
      addConditions(tx, planId, conditionIds.filter(isNotInPlan), user);
    },
  });
}

/** Adds conditions of the catalogue to a plan. */
function addConditions(
  tx: Transaction,
  planId: Id,
  conditionIds: readonly Id[],
  { user_id: userId }: UserDetail,
): void {
  if (conditionIds.length === 0) return;
  const form = recordForm('condition');
  const newId = createLocalIdSource(tx, [form.listKey]);
  const conditions = englishCondition()
    .filter(({ id }) => conditionIds.includes(id))
    .map(({ id, display_name: name }) => {
      const condition = { name, med_condition: id, med_time: dayText(), info: '', stack_id: planId };
      return { ...toSentItem(form, condition, true), [form.localId]: newId() };
    });
  tx.write({ path: newPlanConditions.path, data: { conditions }, local: { userId } });
}

/**
 * Returns the current id of the plan in a new user's setup. A plan that was created offline has lost its
 * local id after a restart: returns the default plan then, which is the same one.
 */
export function currentPlanId(planId: Id, defaultPlanId: Id | null): Id {
  const now = journal.currentId(planId);
  const plans = journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return defaultPlanId === null || plans.some(({ id }) => sameId(id, now)) ? now : defaultPlanId;
}
