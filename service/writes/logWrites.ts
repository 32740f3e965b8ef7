import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn, dayOf } from '@/domain/basics/dates';
import { isLocalId } from '@/domain/records/localIds';
import { logKindOf } from '@/domain/logKinds';
import { buildAnswer } from '@/domain/changes/logChanges';
import { wasAddedLate } from '@/domain/reminders/reminderState';
import { canLogInBatch, kindOfReminder } from '@/domain/reminders/answerKinds';
import { findMedicationInStock, calculateStock } from '@/domain/logs/stock';
import { mergeEdit } from '@/domain/logs/logEdits';
import { hasUserEntries } from '@/domain/logs/logIndex';
import { createEmptyRequest, logFromRequest, requestFromLog, fromLogDate } from '@/domain/logs/logs';
import { formOf } from '@/domain/planItems/itemForms';
import type { Tap } from '@/domain/changes/tap';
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
import { takenIndex } from '@/domain/reminders/takenIndex';
import { sameId, sameName } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Account, Row } from '../account';
import { Saved } from '../answers';
import { othersPlansOf, timesOf, views, type Item } from '../views';
import { recordsOf, textIn } from '../fields';
import { putItem } from './itemWrites';
import { logParting } from './planLogs';
import { done, numberIn, planIdIn, Refusal, timeNow, type Write } from './types';

/** The lists of an entry whose items have ids of their own, and how each is found in the plan. */
const itemLists: [
  list: keyof LogEntry,
  kind: TrackerKind | null,
  isIt: (item: Row, logged: Row) => boolean,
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

function isMedicationOf(item: Row, { med_id, element_id, name }: Row): boolean {
  const isSubstance =
    (med_id && sameId(item.med_id, med_id)) || (element_id && sameId(item.el_id, element_id));
  return Boolean(isSubstance) || sameName(item.ele_name || item.med_name, name);
}

const planItems = (account: Account, planId: Id, kind: TrackerKind): Item[] =>
  account.rows<Item>('items').filter((item) => item.kind === kind && sameId(item.stack_id, planId));

/**
 * The reminder that the logged item answers. A reminder made offline may have got its id only after the phone
 * wrote this log: then its place among the item's reminder times tells which it is. It may also have been refused: another hour
 * than that for which a dose was (`dueAt`) is another reminder.
 */
function reminderOf(
  item: Item | undefined,
  id: unknown,
  place: unknown,
  dueAt?: string,
): Id | null | undefined {
  const sent = numberIn(id) as Id | null | undefined;
  if (!sent || !isLocalId(sent)) return sent;
  const time = item && place != null ? timesOf(item)[Number(place)] : undefined;
  const isOther = dueAt && !dueAt.endsWith(String(time?.dose_time));
  return (!isOther && time?.id) || sent;
}

/** The entry with the ids that the service gives: an item that came with one of the service's keeps it. */
function withIds(account: Account, entry: LogEntry): LogEntry {
  const named: Row = { ...entry };
  for (const [list, kind, isIt] of itemLists) {
    const items = kind ? planItems(account, entry.stack_id, kind) : [];
    const reminderField = list === 'nutrition_data' ? 'total_nutrients' : 'reminder_id';
    named[list] = ((entry[list] ?? []) as Row[]).map((logged) => {
      const item = items.find((one) => isIt(one, logged));
      const answers = reminderOf(item, logged[reminderField], logged.reminder_id_index, logged.reminder_time);
      const isNamed = logged.id && !isLocalId(logged.id);
      return {
        ...logged,
        id: isNamed ? logged.id : account.newId(),
        ...(answers !== undefined && { [reminderField]: answers }),
      };
    });
  }
  return named as LogEntry;
}

/** Values of measurements. One that was first typed in this log becomes a measurement of the plan. */
function measured(account: Account, request: CreateLogRequest): MeasurementValue[] {
  const fields = () => planItems(account, request.stack_id, 'measurement');
  const known = request.existing_custom_fields.map((value) => {
    const field =
      fields().find((one) => sameId(one.id, value.id)) ??
      fields().find((one) => sameName(one.name, value.name));
    const id = field && isLocalId(Number(value.id)) ? field.id : value.id;
    return { ...value, id, reminder_id: reminderOf(field, value.reminder_id, value.reminder_id_index) };
  });
  const typed = request.new_custom_fields.map((value) => {
    const field =
      fields().find((one) => sameName(one.name, value.name)) ??
      addMeasurement(account, request.stack_id, value);
    return { ...value, id: field.id };
  });
  return [...known, ...typed];
}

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
 * What was taken is no longer in the box, and what an edit takes back is there again. Phones change only their own copy, and one
 * whose edit came to nothing here has counted wrongly: all hear again of a medication that the log tells of.
 */
function countStock(account: Account, before: AdherenceItem[], after: AdherenceItem[]): void {
  const items = account.rows<Item & PlanMedication>('items');
  const medications = items.filter(({ kind }) => kind === 'medication');
  const medicines = { medications, others_plans: othersPlansOf(account) };
  for (const item of medications) {
    const [back, taken] = [before, after].map((doses) =>
      doses.filter((dose) => findMedicationInStock(dose, dose.stack_id, medicines) === item),
    );
    const total_doses = back.length + taken.length > 0 ? calculateStock(item, taken, back) : undefined;
    if (total_doses !== undefined) putItem(account, { ...item, total_doses });
  }
}

/** The entry that a request becomes. */
export function entryFrom(
  account: Account,
  request: CreateLogRequest,
  logId: Id,
  createdOn: string,
): LogEntry {
  const values = { existing_custom_fields: measured(account, request), new_custom_fields: [] };
  const planName: string = account.get('plans', request.stack_id)?.name ?? '';
  const maker = { userId: account.userId, planName, createdOn };
  return withIds(account, logFromRequest({ ...request, ...values, log_id: logId }, maker));
}

/** What was logged of each kind: one entry that is none would shut the whole journal. */
function listsIn(body: Row, empty: Row): Row {
  // Vitals may come as one record.
  const names = Object.keys(empty).filter((name) => Array.isArray(empty[name]) && name !== 'daily_vitals');
  return Object.fromEntries(names.map((name) => [name, recordsOf(body[name], name)]));
}

/** The log, unless it can't be read: once kept, it would shut the journal of its owner and of whoever looks after them. */
function readable(make: () => LogEntry): LogEntry {
  try {
    const log = make();
    hasUserEntries(log);
    return log;
  } catch {
    throw new Refusal(400, 'This log can’t be read');
  }
}

/** What stands inside the entries: the log history goes through it. */
function checkEntries({ activities, sleep_data }: CreateLogRequest): void {
  for (const { sets } of activities) recordsOf(sets, 'sets');
  recordsOf(sleep_data?.sleepFactors, 'sleepFactors');
}

/** A request with all of its lists, whatever the phone left out. Null says nothing, either. */
function wholeRequest(body: Row): CreateLogRequest {
  const time = textIn(body, 'date_time') || fromLogDate(textIn(body, 'log_date'));
  if (!/^\d{4}-\d\d-\d\d/.test(time)) throw new Refusal(400, 'A log has to have a day');
  const empty = createEmptyRequest({ stackId: body.stack_id, id: body.cache_log_id, time });
  const request = {
    ...empty,
    ...Object.fromEntries(Object.entries(body).filter(([, value]) => value != null)),
    ...listsIn(body, empty),
    desc: textIn(body, 'desc'),
    stack_id: numberIn(body.stack_id),
  } as CreateLogRequest;
  checkEntries(request);
  readable(() => logFromRequest(request));
  return request;
}

/** The plan of a new log. Where that was deleted, it is the one that has something by now of which the log tells. */
function planOfNew(account: Account, request: CreateLogRequest): Id {
  const isGone = account.keptAt('plans', request.stack_id)?.isGone;
  const parts = isGone && logParting(account)(logFromRequest(request));
  return parts ? parts.kept.stack_id : planIdIn(account, request.stack_id);
}

const createLog: Write = (account, body, changed) => {
  const whole = wholeRequest(body);
  const known = whole.log_id == null ? undefined : account.get<LogEntry>('logs', whole.log_id);
  const isInPlace = known && changed && !changed.includes('stack_id');
  const sent = { ...whole, stack_id: isInPlace ? known.stack_id : planOfNew(account, whole) };
  const logId = known?.log_id ?? account.newId();
  const request = known ? mergeEdit(known, sent, changed) : sent;
  const entry = entryFrom(account, request, logId, known?.created_on ?? timeNow(account));
  account.put('logs', logId, entry);
  countStock(account, known?.adherence ?? [], entry.adherence);
  return new Saved('log', [{ key: logId }]);
};

const updateFactors: Write = (account, { update_list }) => {
  for (const { log_id, factorsArray } of recordsOf(update_list, 'update_list')) {
    const entry = account.get<LogEntry>('logs', log_id);
    const factors = recordsOf(factorsArray, 'factorsArray') as Factor[];
    if (!entry) continue;
    const changed = readable(() => ({ ...entry, factorsArray: factors }));
    account.put('logs', log_id, changed);
  }
  return done;
};

/** What they log stands in the reminder itself. */
const nothingToLookUp = {} as Tap;

/** Logs what the plan has at that time, as far as nobody has: the mark may come from two phones, or after the pills. */
const markPlanTaken: Write = (account, { stack_id, log_date, taken_at }) => {
  const planId = planIdIn(account, stack_id);
  const time = String(log_date).slice(0, 19).replace('T', ' ');
  const day = dayOf(time);
  // Ahead of its day, or late.
  const markedAt = dayIn(taken_at) ? String(taken_at) : time;
  const taken = takenIndex((one) =>
    account.rows<LogEntry>('logs').filter(({ date_time }) => dayOf(date_time) === one),
  );
  const payload = views[apiEndpoints.GET_ALL_REMINDERS_ENDPOINT](account, 0) as RemindersPayload;
  for (const reminder of occurrencesOn(day, { reminders: ignoreSilentDays(payload), taken })) {
    const kind = kindOfReminder(reminder);
    if (!kind || !canLogInBatch(reminder) || reminder.reminder_type === 'stack_reminder') continue;
    if (!sameId(reminder.stack_id, planId) || reminder.time !== time || reminder.last_taken) continue;
    // Who marked the plan knew nothing of it.
    if (wasAddedLate(reminder)) continue;
    const { reminder: field, add } = logKindOf(kind);
    const { reminder_id, reminder_id_index } = reminder;
    // Only a dose is taken late.
    const takenAt = markedAt > time && !isDose(reminder) ? time : markedAt;
    const entry = {
      ...logKindOf(kind).empty(takenAt),
      ...buildAnswer(nothingToLookUp, reminder, undefined, account.tools.now()),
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
