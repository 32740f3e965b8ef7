import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf } from '@/domain/basics/dates';
import { isOver } from '@/domain/planItems/itemFacts';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { groupByPlan, toGoalRow } from '@/domain/planItems/itemViews';
import { healthRecordKinds, recordForm, type HealthRecordKind } from '@/domain/records/healthRecords';
import { createSamePersonCheck, findPlansForOthers } from '@/domain/plans/persons';
import { silentDaysOfItem } from '@/domain/plans/silentDays';
import type { Id, LogDay, LogEntry, PlanOfSomebody } from '@/domain/records/records';
import { loggedLists } from '@/domain/logs/loggedLists';
import { sameId, sameName } from '@/domain/basics/same';
import { trackers, type Tracker, type TrackerKind } from '@/domain/catalogues/trackers';
import { planPageKey } from '@/domain/records/storedRecords';
import { healthRecordTables, type Account, type StoredRow, type Row, type Table } from './account';
import { careTeamOf } from './careTeam';
import { everydayFoods } from './foods';
import { findInteractions } from './interactions';
import { languageOf } from './languages';
import { medications } from './medications';
import { timeNow } from './writes/types';

/**
 * Builds a record for the app from the account's tables. `sinceVersion` is a version of the account: the
 * view returns only what changed after it, and undefined if nothing did. With 0 it returns everything.
 */
type View = (account: Account, sinceVersion: number) => unknown;

/** Returns a function that is true for records that changed after a version, deleted ones included. */
const changedAfter =
  (sinceVersion: number) =>
  ({ changed }: StoredRow): boolean =>
    changed > sinceVersion;

/**
 * Returns the rows that changed after a version. With `deletedFlag`, deleted rows are included with its
 * fields, by which phones recognise them. They are left out without it, and for version 0.
 */
function rowsSince(account: Account, table: Table, sinceVersion: number, deletedFlag?: Row): Row[] {
  return account
    .storedRows(table)
    .filter(changedAfter(sinceVersion))
    .flatMap(({ row, isGone }) => {
      if (!isGone) return [row];
      return sinceVersion > 0 && deletedFlag ? [{ ...row, ...deletedFlag }] : [];
    });
}

/**
 * Creates a view that returns the changed records of a table, deleted ones with the fields of
 * `deletedFlag`. It returns undefined if nothing has changed.
 */
const createListView =
  (table: Table, deletedFlag?: Row): View =>
  (account, sinceVersion) => {
    const rows = rowsSince(account, table, sinceVersion, deletedFlag);
    return rows.length > 0 || sinceVersion === 0 ? rows : undefined;
  };

/** True if any of the tables changed after a version. Always true for version 0. */
const hasChanges = (account: Account, tables: Table[], sinceVersion: number): boolean =>
  sinceVersion === 0 || tables.some((table) => account.storedRows(table).some(changedAfter(sinceVersion)));

// ---------------------------------------------------------------- plans and their items

/**
 * Sorts the rows of a full answer: newest first. Answers with changes only stay oldest first, as phones
 * insert their rows one by one at the top.
 */
const inAnswerOrder = <T>(rows: T[], sinceVersion: number): T[] =>
  sinceVersion === 0 ? [...rows].reverse() : rows;

/** Returns the plans for other people, also deleted ones: logs for these may still arrive. */
export const othersPlansOf = (account: Account): PlanOfSomebody[] =>
  findPlansForOthers(account.storedRows<PlanOfSomebody>('plans').map(({ row }) => row));

/** Returns the plan without the fields that only its own page has. */
function toPlanSummary(plan: Row): Row {
  const { made_on, start_date, end_date, updated, all_interactions, overall_effects, ...summary } = plan;
  return summary;
}

/**
 * Returns the changed plans, without the fields that only their own pages have. Undefined if none has
 * changed.
 */
function readPlanList(account: Account, sinceVersion: number): Row[] | undefined {
  const plans = rowsSince(account, 'plans', sinceVersion, { is_deleted: 1 }).map(toPlanSummary);
  return plans.length > 0 || sinceVersion === 0 ? inAnswerOrder(plans, sinceVersion) : undefined;
}

export interface Item extends ItemRow {
  kind: TrackerKind;
}

/** Returns the key of an item in the `items` table. */
export const itemKey = (item: Item): Id => item[formOf(item.kind).id]!;

/** Returns the plan's items of a kind, newest first. */
export function itemsOf(account: Account, planId: unknown, kind: TrackerKind): Row[] {
  return account
    .rows<Item>('items')
    .filter((item) => item.kind === kind && sameId(item.stack_id, planId))
    .map(({ kind: _, ...row }) => row)
    .reverse();
}

/**
 * Returns the plan's items by tracker, under the keys that `listKeyOf` returns. Trackers with null are
 * left out.
 */
function itemListsOf(
  account: Account,
  planId: unknown,
  listKeyOf: (tracker: Tracker) => string | number | null,
): Record<string, Row[]> {
  const named = trackers.filter((tracker) => listKeyOf(tracker) !== null);
  return Object.fromEntries(
    named.map((tracker) => [listKeyOf(tracker)!, itemsOf(account, planId, tracker.kind)]),
  );
}

/** Returns the changed plans with all of their items, for logging. Undefined if no plan has changed. */
function readPlansForLogging(account: Account, sinceVersion: number): { stacks: Row[] } | undefined {
  const stacks = rowsSince(account, 'plans', sinceVersion, { is_deleted: 1 }).map((plan) => ({
    ...toPlanSummary(plan),
    ...itemListsOf(account, plan.id, (tracker) => tracker.inPlan),
  }));
  return stacks.length > 0 || sinceVersion === 0
    ? { stacks: inAnswerOrder(stacks, sinceVersion) }
    : undefined;
}

/** Returns the plan's medications that haven't ended. */
const currentMedicationsOf = (account: Account, planId: unknown): Row[] =>
  itemsOf(account, planId, 'medication').filter((item) => !isOver(item, dayOf(timeNow(account))));

/**
 * Returns a plan with its items, as its page in the app needs it. Symptoms and measurements are missing:
 * the owner's phone has them in other lists. `ofOtherPlans` has the person's other medications, for interactions.
 */
function createPlanPage(account: Account, plan: Row, ofOtherPlans: readonly Row[] = []): Row {
  const lists = itemListsOf(account, plan.id, (tracker) => tracker.inPlanInfo);
  const builtIn = itemListsOf(account, plan.id, (tracker) => tracker.builtIn);
  const { made_on, all_interactions = [], overall_effects = [], ...meta } = plan;
  const items = account.rows<Item>('items').filter((item) => sameId(item.stack_id, plan.id));
  const interactions = findInteractions(
    currentMedicationsOf(account, plan.id),
    ofOtherPlans,
    languageOf(account),
  );
  return {
    stack_meta: [
      {
        ...meta,
        stack_id: plan.id,
        id: account.userId,
        user_id: account.userId,
        user: account.data.person.name,
        time: made_on,
      },
    ],
    ...lists,
    trackers_reminders: builtIn,
    is_owner: true,
    total_reminders: items.reduce((total, item) => total + timesOf(item).length, 0),
    all_interactions: [...all_interactions, ...interactions],
    overall_effects,
  };
}

/** Returns the item's current reminder times. */
export const timesOf = (item: Item): Row[] => item[formOf(item.kind).times] ?? [];

// ---------------------------------------------------------------- reminders, goals

/** Returns when each reminder time was last answered, by its id. */
function findLastAnswers(account: Account): Map<number, string> {
  const last = new Map<number, string>();
  for (const entry of account.rows<LogEntry>('logs')) {
    const noteAnswer = (reminderId: unknown) => {
      const id = Number(reminderId);
      if (id && entry.date_time > (last.get(id) ?? '')) last.set(id, entry.date_time);
    };
    noteAnswer(entry.reminder_id);
    for (const { list, reminder } of loggedLists) {
      for (const item of (entry[list] ?? []) as Row[]) noteAnswer(item[reminder]);
    }
    for (const factor of entry.factorsArray ?? []) noteAnswer(factor.reminder_id);
  }
  return last;
}

/**
 * Returns all items that can have reminder times, with these times and when they were last answered, and
 * the reminders of the plans themselves. Undefined if nothing changed.
 */
function readReminders(account: Account, sinceVersion: number): Row | undefined {
  if (!hasChanges(account, ['plans', 'items', 'planReminders', 'logs'], sinceVersion)) return undefined;
  const last = findLastAnswers(account);
  /** Returns when one of these reminder times was last answered, or ''. */
  const findLatestAnswer = (times: Row[]): string =>
    times.reduce((latest, { id }) => ((last.get(id) ?? '') > latest ? last.get(id)! : latest), '');
  /** Returns what a reminder has to know of its plan. */
  const planFieldsFor = (row: Row): Row => {
    const plan = account.get('plans', row.stack_id);
    const { name = '', send_reminders = 0 } = plan ?? {};
    const silent_days = silentDaysOfItem(row, plan);
    return { stack_name: name, send_reminders, ...(silent_days && { silent_days }) };
  };
  /** Returns the items of one list with their reminder times, newest first. */
  const listItemsOf = (reminderList: 'plan_reminders' | 'supp_reminders') =>
    account
      .rows<Item>('items')
      .filter((item) => formOf(item.kind).reminderList === reminderList)
      .map((item) => {
        const { kind, tracker_plan_frequency, ...row } = item;
        const times = timesOf(item);
        return {
          ...row,
          tracker_frequency: times,
          last_taken: findLatestAnswer(times),
          ...planFieldsFor(row),
        };
      })
      .reverse();
  return {
    plan_reminders: listItemsOf('plan_reminders'),
    supp_reminders: listItemsOf('supp_reminders'),
    stack_reminders: account.rows('planReminders').map((row) => ({ ...row, ...planFieldsFor(row) })),
  };
}

/**
 * Returns the changed goals of the user by name, and the measurements of all plans with their goals.
 * Measurements are sent as a whole, or not at all if none has changed.
 */
function readGoals(account: Account, sinceVersion: number): Row | undefined {
  const changed = account.storedRows('goals').filter(changedAfter(sinceVersion));
  const measurements = account.storedRows<Item>('items').filter(({ row }) => row.kind === 'measurement');
  const haveMeasurementsChanged = sinceVersion === 0 || measurements.some(changedAfter(sinceVersion));
  if (changed.length === 0 && !haveMeasurementsChanged) return undefined;
  const existing = measurements.flatMap(({ row, isGone }) => (isGone ? [] : [row]));
  return {
    // A removed goal is sent as an empty value.
    goals: Object.fromEntries(
      changed.flatMap(({ key, row, isGone }) =>
        isGone && sinceVersion === 0 ? [] : [[key, isGone ? '' : row.value]],
      ),
    ),
    custom_var: haveMeasurementsChanged ? groupByPlan(existing.map(toGoalRow)) : [],
  };
}

/**
 * Returns the changed symptoms. If one was deleted and added again, the deletion is not sent: phones
 * identify symptoms by name, too, and would hide the new one.
 */
function readSymptoms(account: Account, sinceVersion: number): Row[] | undefined {
  const stored = account.storedRows<Item>('items').filter(({ row }) => row.kind === 'symptom');
  const wasAddedAgain = (gone: Row) =>
    stored.some(
      ({ row, isGone }) => !isGone && sameId(row.stack_id, gone.stack_id) && sameName(row.name, gone.name),
    );
  const rows = stored.filter(changedAfter(sinceVersion)).flatMap(({ row: { kind, ...row }, isGone }) => {
    if (!isGone) return [row];
    return sinceVersion > 0 && !wasAddedAgain(row) ? [{ ...row, archive: 1 as const }] : [];
  });
  return rows.length > 0 || sinceVersion === 0 ? inAnswerOrder(rows, sinceVersion) : undefined;
}

// ---------------------------------------------------------------- the journal

/** Groups logs by day, newest first. */
export function groupLogsByDay(entries: LogEntry[]): LogDay[] {
  const newest = [...entries].sort((a, b) => {
    if (a.date_time === b.date_time) return b.log_id - a.log_id;
    return a.date_time < b.date_time ? 1 : -1;
  });
  const days = new Map<string, LogEntry[]>();
  for (const entry of newest) {
    const day = dayOf(entry.date_time);
    const known = days.get(day);
    if (known) known.push(entry);
    else days.set(day, [entry]);
  }
  return [...days.values()].map((dayEntries) => ({ entries: dayEntries }));
}

/**
 * Returns the logs from `start` up to, but not including, `end`. `transform` can change, split or drop each
 * log.
 */
export const logsBetween = (
  account: Account,
  start: string,
  end = '9999',
  transform: (log: LogEntry) => LogEntry[] = (log) => [log],
): LogDay[] =>
  groupLogsByDay(
    account
      .rows<LogEntry>('logs')
      .filter(({ date_time }) => date_time >= start && date_time < end)
      .flatMap(transform),
  );

/**
 * Returns the changed logs by day. The first answer may have only the last days (`daysAtOnce`): phones
 * ask for earlier ones.
 */
function readLogs(account: Account, sinceVersion: number): LogDay[] | undefined {
  const { daysAtOnce } = account.data;
  const firstDay = sinceVersion === 0 && daysAtOnce ? addDays(dayOf(timeNow(account)), -daysAtOnce) : '';
  const entries = (rowsSince(account, 'logs', sinceVersion) as LogEntry[]).filter(
    ({ date_time }) => date_time >= firstDay,
  );
  return entries.length > 0 || sinceVersion === 0 ? groupLogsByDay(entries) : undefined;
}

// ---------------------------------------------------------------- all of it

/** Returns all bookmarks, by the kind of medication. Undefined if none has changed. */
function readBookmarks(account: Account, sinceVersion: number): Row | undefined {
  if (!hasChanges(account, ['bookmarks'], sinceVersion)) return undefined;
  const ofKind = (kind: string) => account.rows('bookmarks').filter((row) => row.kind === kind);
  return { supp: ofKind('supplement'), med: ofKind('drug') };
}

/** Creates the view of one kind of health record. */
function createHealthRecordView(kind: HealthRecordKind): View {
  const { deleted } = recordForm(kind);
  const table = healthRecordTables[kind];
  // Without a field that marks deleted records, the list is sent as a whole each time. Phones read a missing
  // list as an empty one.
  return deleted ? createListView(table, { [deleted]: 1 }) : (account) => account.rows(table);
}

export const views: Record<string, View> = {
  [apiEndpoints.GET_USER_SETTINGS]: createListView('settings'),
  // Both lists are always sent as a whole. Removed people are missing from them.
  [apiEndpoints.GET_CAREGIVERS_ENDPOINT]: careTeamOf,
  [apiEndpoints.GET_PLAN_LIST_STACK]: readPlanList,
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: readPlansForLogging,
  [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: readReminders,
  [apiEndpoints.GET_LOG_DATA]: readLogs,
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: readSymptoms,
  ...Object.fromEntries(
    healthRecordKinds.map((kind) => [recordForm(kind).listKey, createHealthRecordView(kind)]),
  ),
  [apiEndpoints.GET_GOALS]: readGoals,
  [apiEndpoints.GET_CATEGORY_ENDPOINT]: createListView('categories'),
  [apiEndpoints.GET_FACTOR_ENDPOINT]: createListView('factors'),
  [apiEndpoints.CYCLE_SETTINGS]: createListView('cycles'),
  [apiEndpoints.GET_BOOKMARKS]: readBookmarks,
  [apiEndpoints.GET_CORRELATION]: createListView('correlations'),
  [apiEndpoints.GET_ALL_STREAKS]: (_, sinceVersion) => (sinceVersion === 0 ? {} : undefined),
  [apiEndpoints.GET_ALL_MEDICINE]: (_, sinceVersion) => (sinceVersion === 0 ? medications : undefined),
  [apiEndpoints.GET_ALL_NUTRITION]: (account, sinceVersion) =>
    sinceVersion === 0 ? everydayFoods(account) : undefined,
};

/**
 * Returns the pages of plans that changed after a version, by their keys. Of the other plans, only the interactions: a
 * medication may interact with those of a changed plan, and the notes on that are in the user's language.
 */
function readPlanPages(account: Account, sinceVersion: number): Record<string, Row> {
  if (!hasChanges(account, ['plans', 'settings'], sinceVersion)) return {};
  const plans = account.rows<Row & PlanOfSomebody>('plans');
  const isForOnePerson = createSamePersonCheck(plans);
  const changedPlans = new Set(rowsSince(account, 'plans', sinceVersion));
  const pages = plans.map((plan) => {
    const otherPlans = plans.filter(({ id }) => !sameId(id, plan.id) && isForOnePerson(id, plan.id));
    const ofOtherPlans = otherPlans.flatMap(({ id }) => currentMedicationsOf(account, id));
    const page = createPlanPage(account, plan, ofOtherPlans);
    const { all_interactions } = page;
    return [planPageKey(plan.id), changedPlans.has(plan) ? page : { all_interactions }] as const;
  });
  return Object.fromEntries(pages);
}

/** Returns the page of one of the account's own plans, or undefined if it is missing or deleted. */
export const readPlanPage = (account: Account, planId: unknown): Row | undefined => {
  const plan = account.get('plans', planId);
  return plan && createPlanPage(account, plan);
};

/**
 * Returns a plan's page for another user. The caller has to check that they may see it. It includes
 * symptoms and measurements, which the owner's phone has in other lists.
 */
export const readPlanPageForOthers = (owner: Account, planId: unknown): Row | undefined => {
  const page = readPlanPage(owner, planId);
  const lists = { user_symptoms: 'symptom', custom_fields: 'measurement' } as const;
  const items = Object.entries(lists).map(([name, kind]) => [name, itemsOf(owner, planId, kind)]);
  return page && { ...page, is_owner: false, ...Object.fromEntries(items) };
};

/**
 * Returns the account's version in the field that the app calls a date. Phones send it back to ask for later
 * changes.
 */
const createSyncDate = ({ data }: Account): string => `${data.epoch}-${data.version}`;

/** Returns the version from a date that `createSyncDate` made, or 0 if it isn't valid for this account. */
function parseSyncDate({ data }: Account, date: string | undefined): number {
  const [epoch, version] = (date ?? '').split('-');
  // The date is from an earlier account with this id, or from before its data was restored.
  return epoch === data.epoch && Number(version) <= data.version ? Number(version) : 0;
}

/** Returns all records of a user, or what changed since the answer with `lastDate`. */
export function readOfflineData(account: Account, lastDate?: string): Row {
  // Read the version first, so that changes from now on are part of the next answer.
  const complete_offline_date = createSyncDate(account);
  const sinceVersion = parseSyncDate(account, lastDate);
  const answer: Row = { complete_offline_date };
  for (const [key, view] of Object.entries(views)) {
    const value = view(account, sinceVersion);
    if (value !== undefined) answer[key] = value;
  }
  return { ...answer, ...readPlanPages(account, sinceVersion) };
}
