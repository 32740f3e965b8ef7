import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn, dayOf } from '@/domain/basics/dates';
import { isLocalId } from '@/domain/records/localIds';
import { logKindOf } from '@/domain/logKinds';
import { buildAnswer } from '@/domain/changes/logChanges';
import { wasAddedLate } from '@/domain/reminders/reminderState';
import { canLogInBatch, kindOfReminder } from '@/domain/reminders/answerKinds';
import { findMedicationInStock, calculateStock } from '@/domain/logs/stock';
import { mergeEdit } from '@/domain/logs/logEdits';
import { hasActualEntries } from '@/domain/logs/logIndex';
import { createEmptyRequest, logFromRequest, requestFromLog, fromLogDate } from '@/domain/logs/logs';
import { formOf } from '@/domain/planItems/itemForms';
import type { Transaction } from '@/domain/changes/transaction';
import type {
  AdherenceItem,
  CreateLogRequest,
  Factor,
  Id,
  LogEntry,
  MeasurementValue,
  PlanMedication,
  RemindersPayload,
} from '@/domain/records/records';
import { isDose } from '@/domain/reminders/doseAnswers';
import { ignoreSilentDays } from '@/domain/reminders/dueOn';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { sameId, sameName } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Account, Row } from '../account';
import { SavedAnswer } from '../writeAnswers';
import { othersPlansOf, timesOf, views, type Item } from '../views';
import { readRecords, readText } from '../fields';
import { putItem } from './itemWrites';
import { createPlanLogSplitter } from './planLogs';
import { done, toNumericId, readPlanId, Refusal, timeNow, type Write } from './types';

/** The lists in a log whose entries get ids, and how the plan's item for an entry is found. */
const loggedItemLists: [
  list: keyof LogEntry,
  kind: TrackerKind | null,
  isItemOfEntry: (item: Row, logged: Row) => boolean,
][] = [
  ['adherence', 'medication', isMedicationOf],
  [
    'symptoms',
    'symptom',
    (item, logged) => sameId(item.symp_id, logged.symp_id) || sameName(item.name, logged.name),
  ],
  ['exercise_data', 'activity', (item, logged) => sameName(item.type_name, logged.exercise)],
  ['nutrition_data', 'nutrition', (item, logged) => sameName(item.type_name, logged.food)],
  ['therapy_data', 'therapy', (item, logged) => sameName(item.type_name, logged.therapy)],
  ['fluids_data', 'fluid', (item, logged) => sameName(item.type_name, logged.name)],
  ['stool_data', null, () => false],
  ['weather_data', null, () => false],
];

/** True if the item is the medication of this logged dose: by its substance or its name. */
function isMedicationOf(item: Row, { med_id, element_id, name }: Row): boolean {
  const isSubstance =
    (med_id && sameId(item.med_id, med_id)) || (element_id && sameId(item.el_id, element_id));
  return Boolean(isSubstance) || sameName(item.ele_name || item.med_name, name);
}

const findItemsInPlan = (account: Account, planId: Id, kind: TrackerKind): Item[] =>
  account.rows<Item>('items').filter((item) => item.kind === kind && sameId(item.stack_id, planId));

/**
 * Returns the id of the reminder time that a logged entry answers. If the phone sent a local id, the
 * reminder time is found by its position in the schedule. But if the time at that position has another
 * hour than `dueAt`, it is a different one, as the phone's was refused: then the local id stays.
 */
function resolveReminderId(
  item: Item | undefined,
  id: unknown,
  index: unknown,
  dueAt?: string,
): Id | null | undefined {
  const sent = toNumericId(id) as Id | null | undefined;
  if (!sent || !isLocalId(sent)) return sent;
  const time = item && index != null ? timesOf(item)[Number(index)] : undefined;
  const isOther = dueAt && !dueAt.endsWith(String(time?.dose_time));
  return (!isOther && time?.id) || sent;
}

/**
 * Gives the entries of a log their ids. Those that already have an id of the service keep it. Also
 * replaces the local ids of the reminder times that they answer.
 */
function withServiceIds(account: Account, entry: LogEntry): LogEntry {
  const identified: Row = { ...entry };
  for (const [list, kind, matches] of loggedItemLists) {
    const items = kind ? findItemsInPlan(account, entry.stack_id, kind) : [];
    const reminderField = list === 'nutrition_data' ? 'total_nutrients' : 'reminder_id';
    identified[list] = ((entry[list] ?? []) as Row[]).map((logged) => {
      const item = items.find((item) => matches(item, logged));
      const reminderId = resolveReminderId(
        item,
        logged[reminderField],
        logged.reminder_id_index,
        logged.reminder_time,
      );
      const hasServiceId = logged.id && !isLocalId(logged.id);
      return {
        ...logged,
        id: hasServiceId ? logged.id : account.newId(),
        ...(reminderId !== undefined && { [reminderField]: reminderId }),
      };
    });
  }
  return identified as LogEntry;
}

/** Returns the log's measurements with their ids. New ones are added to the plan. */
function resolveMeasurements(account: Account, request: CreateLogRequest): MeasurementValue[] {
  const fields = () => findItemsInPlan(account, request.stack_id, 'measurement');
  const known = request.existing_custom_fields.map((value) => {
    const field =
      fields().find((item) => sameId(item.id, value.id)) ??
      fields().find((item) => sameName(item.name, value.name));
    const id = field && isLocalId(Number(value.id)) ? field.id : value.id;
    return {
      ...value,
      id,
      reminder_id: resolveReminderId(field, value.reminder_id, value.reminder_id_index),
    };
  });
  const typed = request.new_custom_fields.map((value) => {
    const field =
      fields().find((item) => sameName(item.name, value.name)) ??
      addMeasurement(account, request.stack_id, value);
    return { ...value, id: field.id };
  });
  return [...known, ...typed];
}

/** Adds a measurement to the plan that the user has entered for the first time in a log. */
function addMeasurement(account: Account, planId: Id, value: MeasurementValue): Item {
  const field: Item = {
    kind: 'measurement',
    id: account.newId(),
    name: value.name,
    stack_id: planId,
    from_log: 1,
    unit: value.unit ?? '',
    value: 0,
    goal_value: 0,
    is_active: 1,
    icon_type: value.icon_type ?? null,
    icon_unicode: value.icon_unicode ?? '',
    user_id: account.userId,
    last_updated: timeNow(account),
    [formOf('measurement').times]: [],
    tracker_frequency: [],
  };
  putItem(account, field);
  return field;
}

/**
 * Updates the stock of medications: subtracts taken doses, and adds those that an edit has removed. Stores
 * every medication in the log, even if its stock stays the same, as phones count on their own and may be
 * wrong.
 */
function updateStock(account: Account, before: AdherenceItem[], after: AdherenceItem[]): void {
  const items = account.rows<Item & PlanMedication>('items');
  const medications = items.filter(({ kind }) => kind === 'medication');
  const medicines = { medications, others_plans: othersPlansOf(account) };
  for (const item of medications) {
    const [undone, taken] = [before, after].map((doses) =>
      doses.filter((dose) => findMedicationInStock(dose, dose.stack_id, medicines) === item),
    );
    const total_doses = undone.length + taken.length > 0 ? calculateStock(item, taken, undone) : undefined;
    if (total_doses !== undefined) putItem(account, { ...item, total_doses });
  }
}

/**
 * Creates a log from a request, in the form in which it is stored. The caller has to store it. May add
 * new measurements to the plan.
 */
export function createLogEntry(
  account: Account,
  request: CreateLogRequest,
  logId: Id,
  createdOn: string,
): LogEntry {
  const values = { existing_custom_fields: resolveMeasurements(account, request), new_custom_fields: [] };
  const planName: string = account.get('plans', request.stack_id)?.name ?? '';
  const details = { userId: account.userId, planName, createdOn };
  return withServiceIds(account, logFromRequest({ ...request, ...values, log_id: logId }, details));
}

/**
 * Returns all lists of a log's request, empty ones for those that are missing. Refuses entries that
 * aren't records, as they would make the whole journal unreadable.
 */
function readEntryLists(body: Row, emptyRequest: Row): Row {
  // Vitals may also be sent as a single record.
  const names = Object.keys(emptyRequest).filter(
    (name) => Array.isArray(emptyRequest[name]) && name !== 'daily_vitals',
  );
  return Object.fromEntries(names.map((name) => [name, readRecords(body[name], name)]));
}

/**
 * Returns the log that `make` creates. Refuses the request if creating or reading the log throws: once
 * stored, it would break the journal for its owner and their caregivers.
 */
function requireReadable(make: () => LogEntry): LogEntry {
  try {
    const log = make();
    hasActualEntries(log);
    return log;
  } catch {
    throw new Refusal(400, 'This log can’t be read');
  }
}

/** Refuses invalid lists inside of entries, as the log history reads them. */
function checkNestedLists({ activities, sleep_data }: CreateLogRequest): void {
  for (const { sets } of activities) readRecords(sets, 'sets');
  readRecords(sleep_data?.sleepFactors, 'sleepFactors');
}

/** Checks a log's request and adds what is missing. Null counts as missing. */
function completeRequest(body: Row): CreateLogRequest {
  const time = readText(body, 'date_time') || fromLogDate(readText(body, 'log_date'));
  if (!/^\d{4}-\d\d-\d\d/.test(time)) throw new Refusal(400, 'A log has to have a day');
  const empty = createEmptyRequest({ stackId: body.stack_id, id: body.cache_log_id, time });
  const request = {
    ...empty,
    ...Object.fromEntries(Object.entries(body).filter(([, value]) => value != null)),
    ...readEntryLists(body, empty),
    desc: readText(body, 'desc'),
    stack_id: toNumericId(body.stack_id),
  } as CreateLogRequest;
  checkNestedLists(request);
  requireReadable(() => logFromRequest(request));
  return request;
}

/**
 * Returns the plan for a new log: its own or, if that was deleted, the plan to which the log's items
 * were moved. Refuses the log if none of them was moved, or if the plan hasn't arrived yet.
 */
function findPlanOfNewLog(account: Account, request: CreateLogRequest): Id {
  const isGone = account.findStored('plans', request.stack_id)?.isGone;
  const splitLog = isGone && createPlanLogSplitter(account)(logFromRequest(request));
  return splitLog ? splitLog.kept.stack_id : readPlanId(account, request.stack_id);
}

/**
 * Saves a new log, or an edit of an existing one. Also updates the stock of its medications. An edit of
 * a deleted log is saved as a new one.
 */
const createLog: Write = (account, body, changed) => {
  const whole = completeRequest(body);
  const known = whole.log_id == null ? undefined : account.get<LogEntry>('logs', whole.log_id);
  const isInPlace = known && changed && !changed.includes('stack_id');
  const sent = { ...whole, stack_id: isInPlace ? known.stack_id : findPlanOfNewLog(account, whole) };
  const logId = known?.log_id ?? account.newId();
  const request = known ? mergeEdit(known, sent, changed) : sent;
  const entry = createLogEntry(account, request, logId, known?.created_on ?? timeNow(account));
  account.put('logs', logId, entry);
  updateStock(account, known?.adherence ?? [], entry.adherence);
  return new SavedAnswer('log', [{ key: logId }]);
};

/** Replaces the factors of existing logs. Skips logs that don't exist. */
const updateFactors: Write = (account, { update_list }) => {
  for (const { log_id, factorsArray } of readRecords(update_list, 'update_list')) {
    const entry = account.get<LogEntry>('logs', log_id);
    const factors = readRecords(factorsArray, 'factorsArray') as Factor[];
    if (!entry) continue;
    const changed = requireReadable(() => ({ ...entry, factorsArray: factors }));
    account.put('logs', log_id, changed);
  }
  return done;
};

/** Used only where the reminder has all that is logged, so nothing is looked up in the journal. */
const tx = {} as Transaction;

/**
 * Logs all reminders of a plan that are due at `log_date`, still open, and need no value. `taken_at` is
 * when the user ticked them. Some may be answered already, as two phones can send this request.
 */
const markPlanTaken: Write = (account, { stack_id, log_date, taken_at }) => {
  const planId = readPlanId(account, stack_id);
  const time = String(log_date).slice(0, 19).replace('T', ' ');
  const day = dayOf(time);
  // The reminders may be answered early or late.
  const markedAt = dayIn(taken_at) ? String(taken_at) : time;
  const taken = createTakenIndex((logDay) =>
    account.rows<LogEntry>('logs').filter(({ date_time }) => dayOf(date_time) === logDay),
  );
  const payload = views[apiEndpoints.GET_ALL_REMINDERS_ENDPOINT](account, 0) as RemindersPayload;
  for (const reminder of occurrencesOn(day, { reminders: ignoreSilentDays(payload), taken })) {
    const kind = kindOfReminder(reminder);
    if (!kind || !canLogInBatch(reminder) || reminder.reminder_type === 'stack_reminder') continue;
    if (!sameId(reminder.stack_id, planId) || reminder.time !== time || reminder.last_taken) continue;
    // This reminder was added later, so the user didn't mean it.
    if (wasAddedLate(reminder)) continue;
    const { reminder: field, add } = logKindOf(kind);
    const { reminder_id, reminder_id_index } = reminder;
    // Doses are logged at the time when they were taken, everything else not later than it was due.
    const takenAt = markedAt > time && !isDose(reminder) ? time : markedAt;
    const entry = {
      ...logKindOf(kind).empty(takenAt),
      ...buildAnswer(tx, reminder, undefined, account.tools.now()),
      [String(field)]: reminder_id,
      reminder_id_index,
      ...(isDose(reminder)
        ? { reminder_time: reminder.time }
        : dayOf(takenAt) !== day && { reminder_day: day }),
    };
    const id = account.newId();
    const empty = logFromRequest(createEmptyRequest({ stackId: planId, id, time: takenAt }));
    const request = { ...requestFromLog(add(empty, entry)), log_id: undefined };
    createLog(account, request);
  }
  return done;
};

export const logWrites: Record<string, Write> = {
  [apiEndpoints.CREATE_LOG_ENDPOINT]: createLog,
  'api/logs/update_factors_in_log': updateFactors,
  [apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT]: markPlanTaken,
};
