// What the user of a phone can see and select.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf, dayText } from '@/domain/basics/dates';
import { clockOf } from '@/domain/planItems/scheduleRows';
import { itemsOf } from '@/domain/planItems/itemViews';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import { helperName, patientName } from '@/domain/records/recordPeople';
import type { AdherenceItem, CarePlanSummary, Id, LogEntry, ReminderTime } from '@/domain/records/records';
import { listAt, type Row } from '@/domain/records/rows';
import { goalsOf, createGoalsRequest } from '@/domain/plans/goals';
import { findCycleSettings } from '@/domain/logs/cycles';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { areRemindersOn } from '@/domain/plans/silentDays';
import { findTimeOfDose, findTimesAround, type DoseTime } from '@/domain/reminders/doseTimes';
import { ignoreSilentDays } from '@/domain/reminders/dueOn';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { stepAccessOf } from '@/domain/logKinds/stepAccess';
import { logKinds } from '@/domain/logKinds';
import type { DayReminder, PlanOccurrence } from '@/domain/records/dayReminders';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { type Journal } from '@/services/journal/Journal';
import { JournalTransaction } from '@/services/journal/JournalTransaction';
import { readingsIn, type ShownReading } from './Watch';

/**
 * The items that are added on these evenings: "pill 3" is a medication. `name` and `notes` are the
 * fields that hold these texts.
 */
export const itemKinds = {
  pill: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  /** Every other one is due only every three days. */
  syrup: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  /** Taken in parts of a dose, at times in a far year. Its pills are not counted. */
  cream: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  drink: { kind: 'fluid', name: 'type_name', notes: 'notes' },
  walk: { kind: 'activity', name: 'type_name', notes: 'notes' },
  ache: { kind: 'symptom', name: 'name', notes: 'info' },
  value: { kind: 'measurement', name: 'name', notes: 'notes' },
} as const satisfies Record<string, { kind: TrackerKind; name: string; notes: string }>;
export type ItemWord = keyof typeof itemKinds;

export interface ShownItem {
  word: ItemWord;
  name: string;
  row: ItemRow;
}

export interface Screen {
  /** All shown values by their labels: "pill 3 notes". */
  values: Map<string, string>;
  plans: CarePlanSummary[];
  notes: LogEntry[];
  /** Cups of tea, each with its log, which is that of a note. */
  teas: { name: string; log: LogEntry }[];
  /** Logged doses and drinks, each with its log. */
  doses: { kind: TrackerKind; name: string; log: LogEntry; entry: Row }[];
  items: ShownItem[];
  /** Readings that were imported from the watch. */
  readings: ShownReading[];
  reminders: DayReminder[];
  /**
   * The reminder that the app proposes for a dose at this time, and of this amount if the user has
   * changed it.
   */
  findTimeFor(item: ItemRow, time: string, amount?: Partial<AdherenceItem>): DoseTime | undefined;
  reports: Row[];
  visits: Appointment[];
  /** The request that saves these goals, by the ids of the measurements. */
  createGoalsRequestWith(edits: ReadonlyMap<Id, string>): object;
}

/** The day before the evenings begin, at noon. */
export const firstDay = '2024-05-19';

/** The last reminder time of a pill begins only in this year. It can be edited and is never ticked. */
export const yearOfFarTime = '2040-01-01';
/** Returns the hour of the pill's reminder time in `yearOfFarTime`, or undefined without one. */
const clockOfFarTime = (row: ItemRow): unknown => {
  const times: Row[] = row.tracker_frequency ?? [];
  return clockOf(times.find(({ start_date }) => String(start_date).startsWith(yearOfFarTime)) ?? {});
};

/** Reminder times that are added and deleted begin in this year. */
export const yearOfAddedTimes = '2041-01-01';
/** Returns the item's reminder times that begin in `yearOfAddedTimes`. */
export const addedTimesOf = (kind: TrackerKind, row: ItemRow): ReminderTime[] =>
  (row[formOf(kind).times] ?? []).filter(({ start_date }) => String(start_date).startsWith(yearOfAddedTimes));

export const mgText = (mg: number): string => `${Number(mg.toFixed(3))} mg`;

export const settingNames = ['chart_duration', 'quote_background'] as const;

/** The label of a reminder: "pill 3 at 08:00 on 2024-05-20". */
export const reminderLabel = (reminder: DayReminder): string => {
  const name = 'name' in reminder ? reminder.name : 'plan_name' in reminder ? reminder.plan_name : 'plan';
  return `${name} at ${reminder.time.slice(11, 16)} on ${reminder.time.slice(0, 10)}`;
};

/** The label of a logged dose: "pill 3 taken 2024-05-20 12:03 for 2024-05-20 08:00". */
const doseLabel = ({ name, date_time, reminder_time }: Row): string =>
  `${name} taken ${date_time.slice(0, 16)} for ${reminder_time?.slice(0, 16) ?? 'nothing'}`;
export const isDoseLabel = (label: string): boolean => / taken \d/.test(label);

/** Returns the labels of this item's doses that only one of two screens shows. */
export const findChangedDoses = (
  subject: string,
  before: Screen['values'],
  after: Screen['values'],
): string[] =>
  [...new Set([...before.keys(), ...after.keys()])].filter(
    (label) =>
      label.startsWith(`${subject} `) && isDoseLabel(label) && before.has(label) !== after.has(label),
  );

/** True for labels that remain after an item was deleted from its plan. */
export const isLogLabel = (label: string): boolean =>
  isDoseLabel(label) || label.endsWith(' doses in the log');

/** Leo's items have the same names as Anna's, with a capital letter: "Pill 3". */
export const nameForLeo = (name: string): string => name[0].toUpperCase() + name.slice(1);

/**
 * Returns the label of the value that answered a reminder: "value 3 measured for 08:00 on 2024-05-20".
 * Undefined for reminders without a value.
 */
export const measuredLabel = (reminder: DayReminder): string | undefined =>
  reminder.reminder_type === 'plan_reminder' && reminder.isMeasurement
    ? `${reminder.plan_name} measured for ${reminder.time.slice(11, 16)} on ${reminder.time.slice(0, 10)}`
    : undefined;

/** The measured value, as charts show it. */
function measuredValueFor({ log_id, plan_name }: PlanOccurrence, { logs }: Journal): number | undefined {
  const { entriesIn, numbers } = logKinds.measurement;
  const entry = entriesIn(logs.find(log_id!)!).find(({ name }) => name === plan_name);
  return entry && numbers!(entry).value;
}

const isTeaEntry = ({ name }: { name: string }): boolean => name.startsWith('tea ');

/** Collects the shown values. If several things have the same label, their values are joined: "1 and 2". */
class ValueCollector {
  readonly values = new Map<string, string>();

  /** Notes a shown value. Joins it with others of the same label: "1 and 2". */
  add(label: string, value: unknown): void {
    const others = this.values.get(label)?.split(' and ') ?? [];
    this.values.set(label, [...others, String(value ?? '')].sort().join(' and '));
  }

  /** Notes that something exists, once however many there are. */
  addExisting(label: string): void {
    this.values.set(label, 'there');
  }

  countUp(label: string): void {
    this.values.set(label, String(Number(this.values.get(label) ?? 0) + 1));
  }
}

type Records = JournalTransaction;
type Dose = Screen['doses'][number];

/** Adds the values of plans: name, person, reminders, goals and cycle. */
function addPlanValues(plans: readonly CarePlanSummary[], tx: Records, shown: ValueCollector): void {
  for (const { desc, name, id, send_reminders, dependent_id } of plans) {
    shown.add(`${desc} name`, name);
    shown.add(`${desc} for`, dependent_id ? 'Leo' : 'oneself');
    shown.add(`${desc} reminders`, areRemindersOn({ send_reminders }) ? 'on' : 'off');
    for (const goal of goalsOf(tx, id)) shown.add(`${goal.name} goal`, goal.value);
    shown.add(`${desc} cycle`, findCycleSettings(tx, id)?.cycle);
  }
}

/** Adds the values of notes and of the cups of tea in their logs. */
function addNoteValues(
  logs: readonly LogEntry[],
  planLabelOf: (id: Id | string) => string,
  shown: ValueCollector,
): void {
  for (const { diaryTitle, msg, stack_id, date_time } of logs.filter((log) => log.diaryTitle)) {
    shown.add(`${diaryTitle} text`, msg);
    shown.add(`${diaryTitle} time`, date_time);
    shown.add(`${diaryTitle} plan`, planLabelOf(stack_id));
  }
  for (const { stack_id, date_time, fluids_data } of logs) {
    for (const { name, notes, dose_quant, start_time } of fluids_data.filter(isTeaEntry)) {
      shown.add(`${name} words`, notes);
      shown.add(`${name} amount`, dose_quant);
      shown.add(`${name} plan`, planLabelOf(stack_id));
      shown.add(`${name} day`, dayOf(start_time) === dayOf(date_time) ? 'that of its log' : start_time);
    }
  }
}

/** Finds logged doses and drinks, without tea and water. */
const findDoses = (logs: readonly LogEntry[]): Dose[] =>
  logs.flatMap((log) =>
    (['medication', 'fluid'] as const).flatMap((kind) =>
      stepAccessOf(kind)
        .read(log)
        .filter((entry: { name: string }) => !isTeaEntry(entry) && entry.name !== 'backend_water')
        .map((entry: Row) => ({ kind, name: entry.name, log, entry })),
    ),
  );

/** Adds the values of appointments: their time, for whom they are, and with whom. */
function addVisitValues(visits: readonly Appointment[], shown: ValueCollector): void {
  for (const visit of visits) {
    shown.add(`${visit.title} time`, visit.appt_time);
    shown.add(`${visit.title} for`, patientName(visit, visit.user_id, undefined) ?? 'oneself');
    shown.add(`${visit.title} with`, helperName(visit, undefined) ?? 'nobody');
  }
}

/** Finds the items of all plans, and adds their values. */
function readItems(plans: readonly CarePlanSummary[], tx: Records, shown: ValueCollector): ShownItem[] {
  const ringing = tx.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)?.supp_reminders ?? [];
  const items: ShownItem[] = [];
  for (const plan of plans) {
    for (const [word, { kind, name, notes }] of Object.entries(itemKinds)) {
      const rows = itemsOf(tx, kind, plan.id)
        .filter((row) => row[name] !== 'backend_water' && Number(row.archive ?? 0) !== 1)
        .filter((row) => row[name]?.toLowerCase().startsWith(`${word} `))
        .sort((a, b) => Number(b.item_pos ?? 0) - Number(a.item_pos ?? 0));
      for (const row of rows) {
        items.push({ word: word as ItemWord, name: row[name] ?? '', row });
        shown.add(`${row[name]} notes`, row[notes]);
        shown.add(`${row[name]} plan`, plan.desc);
        if (word === 'drink') shown.add(`${row[name]} amount`, row.dose_q1);
        for (const time of addedTimesOf(kind, row)) shown.addExisting(`${row[name]} also ${clockOf(time)}`);
        if (word === 'cream') {
          const [{ dose_q }] = row.tracker_frequency!;
          shown.add(`${row[name]} dose`, row.dose_q1);
          shown.add(`${row[name]} takes`, mgText(Number(dose_q) * Number(row.dose_q1)));
        } else if (kind === 'medication') shown.add(`${row[name]} left`, row.total_doses);
        if (word !== 'pill') continue;
        shown.add(`${row[name]} clock`, clockOfFarTime(row));
        for (const item of ringing)
          if (item.id === row.id) shown.add(`${row[name]} rings`, clockOfFarTime(item));
      }
      shown.add(`${plan.desc} order of ${word}s`, rows.map((row) => row[name]).join(', '));
    }
  }
  return items;
}

/**
 * Adds whether each reminder until tomorrow is taken, and the measured values. For drinks, also adds the
 * amounts of today's open reminders, where they differ from the item's amount.
 */
function addReminderValues(
  reminders: readonly DayReminder[],
  items: readonly ShownItem[],
  journal: Journal,
  shown: ValueCollector,
): void {
  const openToday: DayReminder[] = [];
  for (const reminder of reminders) {
    const isTaken = 'last_taken' in reminder && Boolean(reminder.last_taken);
    shown.add(reminderLabel(reminder), isTaken ? 'taken' : 'open');
    if (!isTaken && dayOf(reminder.time) === dayText()) openToday.push(reminder);
    const measured = measuredLabel(reminder);
    if (measured)
      shown.add(measured, isTaken ? measuredValueFor(reminder as PlanOccurrence, journal) : 'nothing');
  }
  for (const { name, row } of items.filter(({ word }) => word === 'drink')) {
    const amounts = openToday.flatMap((reminder) =>
      reminder.reminder_type === 'plan_reminder' && reminder.plan_name === name
        ? String(reminder.dose_q1)
        : [],
    );
    const others = amounts.filter((amount) => amount !== String(row.dose_q1));
    shown.add(`${name} asks for`, others.join(', ') || 'as much as planned');
  }
}

/** Adds each logged dose of a medication, and how many doses of each item are in the log. */
function addDoseValues(doses: readonly Dose[], shown: ValueCollector): void {
  const countedTicks = new Set<string>();
  for (const { kind, name, log, entry } of doses) {
    if (kind === 'medication') shown.addExisting(doseLabel(entry));
    const isTick = kind === 'fluid' && entry.notes && entry.reminder_id;
    const time = isTick && `${kind} ${entry.reminder_id} ${dayOf(log.date_time)}`;
    // Two ticks of one reminder stay if both phones have added notes, but count once.
    if (!countedTicks.has(time)) shown.countUp(`${name} doses in the log`);
    if (time) countedTicks.add(time);
  }
}

/** Reads everything that the phone with this journal shows. */
export function readScreen(journal: Journal): Screen {
  const shown = new ValueCollector();
  const tx = new JournalTransaction(journal);
  const plans = tx.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  /** Returns the plan's description, which stays when the plan is renamed. */
  const planLabelOf = (id: Id | string) =>
    plans.find((plan) => String(plan.id) === String(id))?.desc ?? 'no plan';
  addPlanValues(plans, tx, shown);

  const settings = tx.get(apiEndpoints.GET_USER_SETTINGS)?.[0];
  for (const name of settingNames) shown.add(`setting ${name}`, settings?.[name]);

  const logs = journal.logs.allDays().flatMap((day) => day.entries);
  addNoteValues(logs, planLabelOf, shown);
  const readings = logs.flatMap(readingsIn);
  for (const { subject, label, value, log } of readings) {
    shown.add(label, value);
    shown.add(`${subject} plan`, planLabelOf(log.stack_id));
  }

  const reports = listAt(tx, apiEndpoints.GET_ALL_LABS).filter(({ archive }) => !archive);
  for (const { name, notes } of reports) shown.add(`${name} notes`, notes);
  const visits = healthRecordsIn(tx, 'appointment');
  addVisitValues(visits, shown);
  const items = readItems(plans, tx, shown);

  const reminderTimes = ignoreSilentDays(
    collectReminders(tx.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tx),
  );
  const taken = createTakenIndex((day) => journal.logs.entriesOn(day));
  const days = [addDays(dayText(), 1)];
  while (days.at(-1)! > firstDay) days.push(addDays(days.at(-1)!, -1));
  const reminders = days.flatMap((day) => occurrencesOn(day, { reminders: reminderTimes, taken }));
  addReminderValues(reminders, items, journal, shown);
  const doses = findDoses(logs);
  addDoseValues(doses, shown);
  return {
    values: shown.values,
    plans,
    notes: logs.filter(({ diaryTitle }) => diaryTitle),
    doses,
    teas: logs.flatMap((log) => log.fluids_data.filter(isTeaEntry).map(({ name }) => ({ name, log }))),
    items,
    readings,
    reminders,
    findTimeFor: ({ id }, time, amount) =>
      findTimeOfDose(time, findTimesAround(id!, dayOf(time), { reminders: reminderTimes, taken }), amount),
    reports,
    visits,
    createGoalsRequestWith: (edits) => createGoalsRequest(tx, edits),
  };
}
