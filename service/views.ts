import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf } from '@/domain/basics/dates';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { byPlan, goalRow } from '@/domain/planItems/itemViews';
import { healthRecordKinds, recordForm, type HealthRecordKind } from '@/domain/records/healthRecords';
import { othersPlans } from '@/domain/plans/persons';
import { silentDaysOf } from '@/domain/plans/silentDays';
import type { Id, LogDay, LogEntry, PlanOfSomebody } from '@/domain/records/records';
import { loggedLists } from '@/domain/logs/loggedLists';
import { sameId, sameName } from '@/domain/basics/same';
import { trackers, type Tracker, type TrackerKind } from '@/domain/catalogues/trackers';
import { planPageKey } from '@/domain/records/storedRecords';
import { healthTables, type Account, type Kept, type Row, type Table } from './account';
import { careTeamOf } from './careTeam';
import { everydayFoods } from './foods';
import { medications } from './medications';
import { timeNow } from './writes/types';

/**
 * What the app reads, made from the stored records. `since` is a version of the account: only what changed after
 * it is told, and nothing at all where nothing did. With 0 all is told.
 */
type View = (account: Account, since: number) => unknown;

const isNewer =
  (since: number) =>
  ({ changed }: Kept): boolean =>
    changed > since;

/** Rows of a table. What is gone is told to those who may know it, marked as its readers expect. */
function rowsSince(account: Account, table: Table, since: number, goneMark?: Row): Row[] {
  return account
    .kept(table)
    .filter(isNewer(since))
    .flatMap(({ row, isGone }) => {
      if (!isGone) return [row];
      return since > 0 && goneMark ? [{ ...row, ...goneMark }] : [];
    });
}

const list =
  (table: Table, goneMark?: Row): View =>
  (account, since) => {
    const rows = rowsSince(account, table, since, goneMark);
    return rows.length > 0 || since === 0 ? rows : undefined;
  };

const hasNews = (account: Account, tables: Table[], since: number): boolean =>
  since === 0 || tables.some((table) => account.kept(table).some(isNewer(since)));

// ---------------------------------------------------------------- plans and their items

/** New plans and items stand first. Phones put each new row of an answer with changes before those they have. */
const newestFirst = <T>(rows: T[], since: number): T[] => (since === 0 ? [...rows].reverse() : rows);

/** The plans for somebody else, deleted ones too: what a phone sends late for one is still that person's. */
export const othersPlansOf = (account: Account): PlanOfSomebody[] =>
  othersPlans(account.kept<PlanOfSomebody>('plans').map(({ row }) => row));

function summaryOf(plan: Row): Row {
  const { made_on, start_date, end_date, updated, all_interactions, overall_effects, ...summary } = plan;
  return summary;
}

function planList(account: Account, since: number): Row[] | undefined {
  const plans = rowsSince(account, 'plans', since, { is_deleted: 1 }).map(summaryOf);
  return plans.length > 0 || since === 0 ? newestFirst(plans, since) : undefined;
}

export interface Item extends ItemRow {
  kind: TrackerKind;
}

/** The number under which the account keeps it. */
export const itemKey = (item: Item): Id => item[formOf(item.kind).id]!;

/** The plan's items of a kind as phones cache them, newest first. */
export function itemsOf(account: Account, planId: unknown, kind: TrackerKind): Row[] {
  return account
    .rows<Item>('items')
    .filter((item) => item.kind === kind && sameId(item.stack_id, planId))
    .map(({ kind: _, ...row }) => row)
    .reverse();
}

/** The trackers' lists of a plan, under the names that `nameIn` has for them. */
function listsOf(
  account: Account,
  planId: unknown,
  nameIn: (tracker: Tracker) => string | number | null,
): Record<string, Row[]> {
  const named = trackers.filter((tracker) => nameIn(tracker) !== null);
  return Object.fromEntries(
    named.map((tracker) => [nameIn(tracker)!, itemsOf(account, planId, tracker.kind)]),
  );
}

function plansForLogging(account: Account, since: number): { stacks: Row[] } | undefined {
  const stacks = rowsSince(account, 'plans', since, { is_deleted: 1 }).map((plan) => ({
    ...summaryOf(plan),
    ...listsOf(account, plan.id, (tracker) => tracker.inPlan),
  }));
  return stacks.length > 0 || since === 0 ? { stacks: newestFirst(stacks, since) } : undefined;
}

function planInfo(account: Account, plan: Row): Row {
  const lists = listsOf(account, plan.id, (tracker) => tracker.inPlanInfo);
  const builtIn = listsOf(account, plan.id, (tracker) => tracker.builtIn);
  const { made_on, all_interactions = [], overall_effects = [], ...meta } = plan;
  const items = account.rows<Item>('items').filter((item) => sameId(item.stack_id, plan.id));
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
    all_interactions,
    overall_effects,
  };
}

export const timesOf = (item: Item): Row[] => item[formOf(item.kind).times] ?? [];

// ---------------------------------------------------------------- reminders, goals

/** When each reminder time was last answered. */
function lastAnswers(account: Account): Map<number, string> {
  const last = new Map<number, string>();
  for (const entry of account.rows<LogEntry>('logs')) {
    const answer = (reminderId: unknown) => {
      const id = Number(reminderId);
      if (id && entry.date_time > (last.get(id) ?? '')) last.set(id, entry.date_time);
    };
    answer(entry.reminder_id);
    for (const { list, reminder } of loggedLists) {
      for (const item of (entry[list] ?? []) as Row[]) answer(item[reminder]);
    }
    for (const factor of entry.factorsArray ?? []) answer(factor.reminder_id);
  }
  return last;
}

function reminders(account: Account, since: number): Row | undefined {
  if (!hasNews(account, ['plans', 'items', 'planReminders', 'logs'], since)) return undefined;
  const last = lastAnswers(account);
  const lastTaken = (times: Row[]): string =>
    times.reduce((latest, { id }) => ((last.get(id) ?? '') > latest ? last.get(id)! : latest), '');
  const ofPlan = (row: Row): Row => {
    const plan = account.get('plans', row.stack_id);
    const { name = '', send_reminders = 0 } = plan ?? {};
    const silent_days = silentDaysOf(row, plan);
    return { stack_name: name, send_reminders, ...(silent_days && { silent_days }) };
  };
  const listed = (name: 'plan_reminders' | 'supp_reminders') =>
    account
      .rows<Item>('items')
      .filter((item) => formOf(item.kind).reminders === name)
      .map((item) => {
        const { kind, tracker_plan_frequency, ...row } = item;
        const times = timesOf(item);
        return { ...row, tracker_frequency: times, last_taken: lastTaken(times), ...ofPlan(row) };
      })
      .reverse();
  return {
    plan_reminders: listed('plan_reminders'),
    supp_reminders: listed('supp_reminders'),
    stack_reminders: account.rows('planReminders').map((row) => ({ ...row, ...ofPlan(row) })),
  };
}

function goals(account: Account, since: number): Row | undefined {
  const changed = account.kept('goals').filter(isNewer(since));
  const measurements = account.kept<Item>('items').filter(({ row }) => row.kind === 'measurement');
  const hasNewFields = since === 0 || measurements.some(isNewer(since));
  if (changed.length === 0 && !hasNewFields) return undefined;
  const fields = measurements.flatMap(({ row, isGone }) => (isGone ? [] : [row]));
  return {
    // A goal that was taken back is told as an empty one.
    goals: Object.fromEntries(
      changed.flatMap(({ key, row, isGone }) =>
        isGone && since === 0 ? [] : [[key, isGone ? '' : row.value]],
      ),
    ),
    custom_var: hasNewFields ? byPlan(fields.map(goalRow)) : [],
  };
}

/** Phones know a symptom by its name too: one that was removed must not hide the one that came after it. */
function symptoms(account: Account, since: number): Row[] | undefined {
  const kept = account.kept<Item>('items').filter(({ row }) => row.kind === 'symptom');
  const isBack = (gone: Row) =>
    kept.some(
      ({ row, isGone }) => !isGone && sameId(row.stack_id, gone.stack_id) && sameName(row.name, gone.name),
    );
  const rows = kept.filter(isNewer(since)).flatMap(({ row: { kind, ...row }, isGone }) => {
    if (!isGone) return [row];
    return since > 0 && !isBack(row) ? [{ ...row, archive: 1 as const }] : [];
  });
  return rows.length > 0 || since === 0 ? newestFirst(rows, since) : undefined;
}

// ---------------------------------------------------------------- the journal

/** Logs by day, newest first. */
export function logDays(entries: LogEntry[]): LogDay[] {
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

/** The days from `start` up to the one before `end`, with what `shown` gives of each log. */
export const logsBetween = (
  account: Account,
  start: string,
  end = '9999',
  shown: (log: LogEntry) => LogEntry[] = (log) => [log],
): LogDay[] =>
  logDays(
    account
      .rows<LogEntry>('logs')
      .filter(({ date_time }) => date_time >= start && date_time < end)
      .flatMap(shown),
  );

function logs(account: Account, since: number): LogDay[] | undefined {
  const { daysAtOnce } = account.data;
  const firstDay = since === 0 && daysAtOnce ? addDays(dayOf(timeNow(account)), -daysAtOnce) : '';
  const entries = (rowsSince(account, 'logs', since) as LogEntry[]).filter(
    ({ date_time }) => date_time >= firstDay,
  );
  return entries.length > 0 || since === 0 ? logDays(entries) : undefined;
}

// ---------------------------------------------------------------- all of it

function bookmarks(account: Account, since: number): Row | undefined {
  if (!hasNews(account, ['bookmarks'], since)) return undefined;
  const ofKind = (kind: string) => account.rows('bookmarks').filter((row) => row.kind === kind);
  return { supp: ofKind('supplement'), med: ofKind('drug') };
}

function healthRecords(kind: HealthRecordKind): View {
  const { gone } = recordForm(kind);
  const table = healthTables[kind];
  // Where nothing marks what is gone, the list comes whole: phones take a missing one for an empty one.
  return gone ? list(table, { [gone]: 1 }) : (account) => account.rows(table);
}

export const views: Record<string, View> = {
  [apiEndpoints.GET_USER_SETTINGS]: list('settings'),
  // Both lists come whole with every answer: who was removed is on neither.
  [apiEndpoints.GET_CAREGIVERS_ENDPOINT]: careTeamOf,
  [apiEndpoints.GET_PLAN_LIST_STACK]: planList,
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: plansForLogging,
  [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: reminders,
  [apiEndpoints.GET_LOG_DATA]: logs,
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: symptoms,
  ...Object.fromEntries(healthRecordKinds.map((kind) => [recordForm(kind).cached, healthRecords(kind)])),
  [apiEndpoints.GET_GOALS]: goals,
  [apiEndpoints.GET_CATEGORY_ENDPOINT]: list('categories'),
  [apiEndpoints.GET_FACTOR_ENDPOINT]: list('factors'),
  [apiEndpoints.CYCLE_SETTINGS]: list('cycles'),
  [apiEndpoints.GET_BOOKMARKS]: bookmarks,
  [apiEndpoints.GET_CORRELATION]: list('correlations'),
  [apiEndpoints.GET_ALL_STREAKS]: (_, since) => (since === 0 ? {} : undefined),
  [apiEndpoints.GET_ALL_MEDICINE]: (_, since) => (since === 0 ? medications : undefined),
  [apiEndpoints.GET_ALL_NUTRITION]: (account, since) => (since === 0 ? everydayFoods(account) : undefined),
};

/** A plan's own page, when the plan has changed. */
function planPages(account: Account, since: number): Record<string, Row> {
  const plans = account.kept('plans').filter((plan) => !plan.isGone && plan.changed > since);
  return Object.fromEntries(plans.map(({ row }) => [planPageKey(row.id), planInfo(account, row)]));
}

export const planPage = (account: Account, planId: unknown): Row | undefined => {
  const plan = account.get('plans', planId);
  return plan && planInfo(account, plan);
};

/** The same for somebody else, whose phone has no other lists of the owner's. */
export const planPageForOthers = (owner: Account, planId: unknown): Row | undefined => {
  const page = planPage(owner, planId);
  const lists = { user_symptoms: 'symptom', custom_fields: 'measurement' } as const;
  const items = Object.entries(lists).map(([name, kind]) => [name, itemsOf(owner, planId, kind)]);
  return page && { ...page, is_owner: false, ...Object.fromEntries(items) };
};

/** The answer's date. Phones send it back as it is to ask for what changed since. */
const dateOf = ({ data }: Account): string => `${data.epoch}-${data.version}`;

function versionOf({ data }: Account, date: string | undefined): number {
  const [epoch, version] = (date ?? '').split('-');
  // A date of an account that was made anew since says nothing about this one.
  return epoch === data.epoch && Number(version) <= data.version ? Number(version) : 0;
}

/** All that a person has, or what changed since an earlier answer. */
export function offlineData(account: Account, lastDate?: string): Row {
  // Taken first: what changes from here on belongs to the next answer.
  const complete_offline_date = dateOf(account);
  const since = versionOf(account, lastDate);
  const answer: Row = { complete_offline_date };
  for (const [key, view] of Object.entries(views)) {
    const value = view(account, since);
    if (value !== undefined) answer[key] = value;
  }
  return { ...answer, ...planPages(account, since) };
}
