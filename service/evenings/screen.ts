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
import { takenIndex } from '@/domain/reminders/takenIndex';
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
const clockOfFarTime = (row: ItemRow): unknown => {
  const times: Row[] = row.tracker_frequency ?? [];
  return clockOf(times.find(({ start_date }) => String(start_date).startsWith(yearOfFarTime)) ?? {});
};

/** Reminder times that are added and deleted begin in this year. */
export const yearOfAddedTimes = '2041-01-01';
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

/** The labels of the doses that only one of two screens shows. */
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

/** The label of the value that answered a reminder: "value 3 measured for 08:00 on 2024-05-20". */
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

export function readScreen(journal: Journal): Screen {
  const values = new Map<string, string>();
  const addValue = (label: string, value: unknown) => {
    const others = values.get(label)?.split(' and ') ?? [];
    values.set(label, [...others, String(value ?? '')].sort().join(' and '));
  };
  const records = new JournalTransaction(journal);

  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  const planName = (id: Id | string) =>
    plans.find((plan) => String(plan.id) === String(id))?.desc ?? 'no plan';
  for (const { desc, name, id, send_reminders, dependent_id } of plans) {
    addValue(`${desc} name`, name);
    addValue(`${desc} for`, dependent_id ? 'Leo' : 'oneself');
    addValue(`${desc} reminders`, areRemindersOn({ send_reminders }) ? 'on' : 'off');
    for (const goal of goalsOf(records, id)) addValue(`${goal.name} goal`, goal.value);
    addValue(`${desc} cycle`, findCycleSettings(records, id)?.cycle);
  }

  const settings = records.get(apiEndpoints.GET_USER_SETTINGS)?.[0];
  for (const name of settingNames) addValue(`setting ${name}`, settings?.[name]);

  const logs = journal.logs.allDays().flatMap((day) => day.entries);
  const notes = logs.filter(({ diaryTitle }) => diaryTitle);
  for (const { diaryTitle, msg, stack_id, date_time } of notes) {
    addValue(`${diaryTitle} text`, msg);
    addValue(`${diaryTitle} time`, date_time);
    addValue(`${diaryTitle} plan`, planName(stack_id));
  }
  const teas = logs.flatMap((log) => log.fluids_data.filter(isTeaEntry).map(({ name }) => ({ name, log })));
  for (const { stack_id, date_time, fluids_data } of logs) {
    for (const { name, notes: words, dose_quant, start_time } of fluids_data.filter(isTeaEntry)) {
      addValue(`${name} words`, words);
      addValue(`${name} amount`, dose_quant);
      addValue(`${name} plan`, planName(stack_id));
      addValue(`${name} day`, dayOf(start_time) === dayOf(date_time) ? 'that of its log' : start_time);
    }
  }

  const doses = logs.flatMap((log) =>
    (['medication', 'fluid'] as const).flatMap((kind) =>
      stepAccessOf(kind)
        .read(log)
        .filter((one: { name: string }) => !isTeaEntry(one) && one.name !== 'backend_water')
        .map((entry: Row) => ({ kind, name: entry.name, log, entry })),
    ),
  );

  const readings = logs.flatMap(readingsIn);
  for (const { subject, label, value, log } of readings) {
    addValue(label, value);
    addValue(`${subject} plan`, planName(log.stack_id));
  }

  const reports = listAt(records, apiEndpoints.GET_ALL_LABS).filter(({ archive }) => !archive);
  for (const { name, notes: words } of reports) addValue(`${name} notes`, words);

  const visits = healthRecordsIn(records, 'appointment');
  for (const visit of visits) {
    addValue(`${visit.title} time`, visit.appt_time);
    addValue(`${visit.title} for`, patientName(visit, visit.user_id, undefined) ?? 'oneself');
    addValue(`${visit.title} with`, helperName(visit, undefined) ?? 'nobody');
  }

  const ringing = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)?.supp_reminders ?? [];
  const items: ShownItem[] = [];
  for (const plan of plans) {
    for (const [word, { kind, name, notes: field }] of Object.entries(itemKinds)) {
      const rows = itemsOf(records, kind, plan.id)
        .filter((row) => row[name] !== 'backend_water' && Number(row.archive ?? 0) !== 1)
        .filter((row) => row[name]?.toLowerCase().startsWith(`${word} `))
        .sort((a, b) => Number(b.item_pos ?? 0) - Number(a.item_pos ?? 0));
      for (const row of rows) {
        items.push({ word: word as ItemWord, name: row[name] ?? '', row });
        addValue(`${row[name]} notes`, row[field]);
        addValue(`${row[name]} plan`, plan.desc);
        if (word === 'drink') addValue(`${row[name]} amount`, row.dose_q1);
        for (const time of addedTimesOf(kind, row)) values.set(`${row[name]} also ${clockOf(time)}`, 'there');
        if (word === 'cream') {
          const [{ dose_q }] = row.tracker_frequency!;
          addValue(`${row[name]} dose`, row.dose_q1);
          addValue(`${row[name]} takes`, mgText(Number(dose_q) * Number(row.dose_q1)));
        } else if (kind === 'medication') addValue(`${row[name]} left`, row.total_doses);
        if (word !== 'pill') continue;
        addValue(`${row[name]} clock`, clockOfFarTime(row));
        for (const one of ringing) if (one.id === row.id) addValue(`${row[name]} rings`, clockOfFarTime(one));
      }
      addValue(`${plan.desc} order of ${word}s`, rows.map((row) => row[name]).join(', '));
    }
  }

  const reminderTimes = ignoreSilentDays(
    collectReminders(records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), records),
  );
  const taken = takenIndex((day) => journal.logs.entriesOn(day));
  const days = [addDays(dayText(), 1)];
  while (days.at(-1)! > firstDay) days.push(addDays(days.at(-1)!, -1));
  const reminders = days.flatMap((day) => occurrencesOn(day, { reminders: reminderTimes, taken }));
  const openToday: DayReminder[] = [];
  const isToday = ({ time }: DayReminder) => dayOf(time) === dayText();
  for (const reminder of reminders) {
    const isTaken = 'last_taken' in reminder && Boolean(reminder.last_taken);
    addValue(reminderLabel(reminder), isTaken ? 'taken' : 'open');
    openToday.push(...(isTaken || !isToday(reminder) ? [] : [reminder]));
    const measured = measuredLabel(reminder);
    if (measured)
      addValue(measured, isTaken ? measuredValueFor(reminder as PlanOccurrence, journal) : 'nothing');
  }
  for (const { name, row } of items.filter(({ word }) => word === 'drink')) {
    const amounts = openToday.flatMap((one) =>
      one.reminder_type === 'plan_reminder' && one.plan_name === name ? String(one.dose_q1) : [],
    );
    const others = amounts.filter((amount) => amount !== String(row.dose_q1));
    addValue(`${name} asks for`, others.join(', ') || 'as much as planned');
  }
  const countedTicks = new Set<string>();
  for (const { kind, name, log, entry } of doses) {
    if (kind === 'medication') values.set(doseLabel(entry), 'there');
    const isTick = kind === 'fluid' && entry.notes && entry.reminder_id;
    const time = isTick && `${kind} ${entry.reminder_id} ${dayOf(log.date_time)}`;
    // Two ticks of one reminder stay if both phones have added notes, but count once.
    if (!countedTicks.has(time)) countUp(values, `${name} doses in the log`);
    if (time) countedTicks.add(time);
  }
  return {
    values,
    plans,
    notes,
    doses,
    teas,
    items,
    readings,
    reminders,
    findTimeFor: ({ id }, time, amount) =>
      findTimeOfDose(time, findTimesAround(id!, dayOf(time), { reminders: reminderTimes, taken }), amount),
    reports,
    visits,
    createGoalsRequestWith: (edits) => createGoalsRequest(records, edits),
  };
}

const isTeaEntry = ({ name }: { name: string }): boolean => name.startsWith('tea ');

const countUp = (values: Map<string, string>, label: string) =>
  values.set(label, String(Number(values.get(label) ?? 0) + 1));
