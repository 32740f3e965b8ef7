import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn, dayOf } from '@/domain/basics/dates';
import { updateSilentDays } from '@/domain/plans/silentDays';
import { findCommonItems } from '@/domain/plans/suggestions';
import { sameId } from '@/domain/basics/same';
import { pickChangedGoals, applyGoalChanges, type SentGoal } from '@/domain/plans/goals';
import { changedRequestFields } from '@/domain/records/changedFields';
import type { Account, Row, Table } from '../account';
import { SavedAnswer } from '../writeAnswers';
import { readRecords } from '../fields';
import { findCommonMedications } from '../medications';
import { type Item, itemKey } from '../views';
import { splitLogsOfPlan } from './planLogs';
import { withoutUndefined, done, toNumericId, timeNow, type Write } from './types';

/** Returns a new plan: `fields`, and default values for all others. The caller has to store it. */
export function createPlanRow(account: Account, fields: Row): Row {
  const time = timeNow(account);
  return {
    id: account.newId(),
    name: '',
    desc: '',
    long_desc: '',
    img: 'image.png',
    type: 0,
    time,
    time_end: '',
    count: 0,
    archive: 0,
    dependent_id: '',
    is_public: 0,
    send_reminders: 0,
    lessons: false,
    made_on: time,
    start_date: dayOf(time),
    end_date: dayOf(time),
    updated: time,
    ...fields,
  };
}

/** Adds a plan without items, and returns its id and name. */
const createPlan: Write = (account, { name, desc = '', img = 'image.png', type, dependent_id = '' }) => {
  const about = { name: name || 'My care plan', desc, img, dependent_id };
  const plan = createPlanRow(account, { ...about, type: Number(type) || 0 });
  account.put('plans', plan.id, plan);
  return new SavedAnswer('plan', [{ key: plan.id }]);
};

/** Changes the fields of a plan that aren't undefined. Does nothing if the plan is missing or deleted. */
function changePlan(account: Account, sentId: unknown, fields: Row): void {
  const id = toNumericId(sentId);
  const plan = account.get('plans', id);
  if (plan)
    account.put('plans', plan.id, { ...plan, ...withoutUndefined(fields), updated: timeNow(account) });
}

/** Changes the fields of a plan that the user has changed. Ignores deleted plans. */
const updatePlan: Write = (account, body, changed) => {
  const { stack_id, new_name, desc, start_date, end_date, is_public, dependent_id } =
    changedRequestFields<Row>(body, 'stack_id', changed);
  const dates = { start_date, end_date, time: start_date, time_end: end_date };
  const shared = is_public === undefined ? undefined : Number(Boolean(is_public));
  changePlan(account, stack_id, {
    name: new_name,
    long_desc: desc,
    ...dates,
    is_public: shared,
    dependent_id,
  });
  return done;
};

/** Tables whose rows are deleted with their plan. Logs are split instead. */
const planTables: Table[] = ['items', 'planReminders', 'conditions', 'cycles'];

/**
 * Deletes a plan with its items, reminders, conditions and cycle settings. Log entries of items that
 * were moved to another plan stay.
 */
const deletePlan: Write = (account, { stack_id }) => {
  const id = toNumericId(stack_id);
  splitLogsOfPlan(account, id);
  for (const table of planTables) {
    for (const { key, row } of account.storedRows(table))
      if (sameId(row.stack_id, id)) account.remove(table, key, 'with its plan');
  }
  account.remove('plans', id);
  return done;
};

/**
 * Switches all reminders of a plan on or off, and notes the days on which they were off: nothing counts
 * as missed then.
 */
const toggleReminders: Write = (account, { stack_id, toggle_value, date, time }) => {
  const isOn = Boolean(Number(toggle_value));
  const { silent_days } = account.get('plans', toNumericId(stack_id)) ?? {};
  changePlan(account, stack_id, {
    // 0 on, 1 off
    send_reminders: isOn ? 0 : 1,
    silent_days: updateSilentDays(
      silent_days,
      isOn,
      dayIn(date) ?? dayOf(timeNow(account)),
      dayIn(time) && String(time),
    ),
  });
  return done;
};

/** Suggests items for a new plan: by the conditions or, without any, by the plan's purpose. */
const suggestItems: Write = (_, { stack_type, condition }) => {
  const purpose = Number(stack_type) || 0;
  const conditionIds = [condition ?? []].flat().map(Number);
  return { ...findCommonItems(purpose, conditionIds), ...findCommonMedications(purpose, conditionIds) };
};

/**
 * Saves the changed goals by name. Without `changed`, the goals of the request replace all others. An
 * empty value removes a goal. A goal with an id is also saved in the measurement with this id.
 */
const saveGoals: Write = (account, body, changed) => {
  const goals = readRecords(body.goals, 'goals') as SentGoal[];
  for (const { id, value } of pickChangedGoals(goals, changed)) {
    const measurement = id == null ? undefined : account.get<Item>('items', toNumericId(id));
    if (measurement?.kind === 'measurement') {
      account.put('items', itemKey(measurement), {
        ...measurement,
        goal_value: value || 0,
        last_updated: timeNow(account),
      });
      account.markChanged('plans', measurement.stack_id);
    }
  }
  const stored = account.storedRows('goals').filter(({ isGone }) => !isGone);
  const next = applyGoalChanges(
    Object.fromEntries(stored.map(({ key, row }) => [key, row.value])),
    goals,
    changed,
  );
  for (const { key } of stored) if (!(key in next)) account.remove('goals', key);
  for (const [name, value] of Object.entries(next)) account.put('goals', name, { value });
  return done;
};

export const planWrites: Record<string, Write> = {
  [apiEndpoints.CREATE_PLAN_ENDPOINT]: createPlan,
  [apiEndpoints.UPDATE_PLAN_INFO]: updatePlan,
  'api/stacks/delete_careplan': deletePlan,
  'api/stacks/pathways': suggestItems,
  'api/reminders/toggle_all_reminders': toggleReminders,
  'api/goals/save_goals': saveGoals,
};
