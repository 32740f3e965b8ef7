// What a person can read on a phone, and point at.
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
import { readingsIn, type ShownReading } from './watch';

/** The kinds of items that people add on these evenings, and the fields that hold their words. */
export const kinds = {
  pill: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  /** One in two comes only every third day. */
  syrup: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  /** Of its one time, in a far year, a part is taken. Nobody counts what is left. */
  cream: { kind: 'medication', name: 'ele_name', notes: 'notes' },
  drink: { kind: 'fluid', name: 'type_name', notes: 'notes' },
  walk: { kind: 'activity', name: 'type_name', notes: 'notes' },
  ache: { kind: 'symptom', name: 'name', notes: 'info' },
  value: { kind: 'measurement', name: 'name', notes: 'notes' },
} as const satisfies Record<string, { kind: TrackerKind; name: string; notes: string }>;
export type Word = keyof typeof kinds;

export interface ShownItem {
  word: Word;
  name: string;
  row: ItemRow;
}

export interface Screen {
  /** Everything there is to read, by what it is about: "pill 3 notes". */
  text: Map<string, string>;
  plans: CarePlanSummary[];
  notes: LogEntry[];
  /** Cups of tea, each in the log of a note. */
  teas: { name: string; log: LogEntry }[];
  /** What was taken, each in its log. */
  doses: { kind: TrackerKind; name: string; log: LogEntry; entry: Row }[];
  items: ShownItem[];
  /** What the watch has told. */
  readings: ShownReading[];
  reminders: DayReminder[];
  /** The reminder for which the app proposes a dose of that time; of that amount, if the person has changed it. */
  timeFor(item: ItemRow, time: string, amount?: Partial<AdherenceItem>): DoseTime | undefined;
  reports: Row[];
  visits: Appointment[];
  /** What saves the goals with these changes, by the measurements' numbers. */
  goals(edits: ReadonlyMap<Id, string>): object;
}

/** Evenings begin on the day after it, at noon. */
export const firstDay = '2024-05-19';

/** The last time of a pill comes only in a far year: nobody ticks it off, and it can be moved. */
export const farYear = '2040-01-01';
const farClock = (row: ItemRow): unknown => {
  const times: Row[] = row.tracker_frequency ?? [];
  return clockOf(times.find(({ start_date }) => String(start_date).startsWith(farYear)) ?? {});
};

/** Other times of that kind, which come and go: each begins a year later. */
export const laterYear = '2041-01-01';
export const laterTimes = (kind: TrackerKind, row: ItemRow): ReminderTime[] =>
  (row[formOf(kind).times] ?? []).filter(({ start_date }) => String(start_date).startsWith(laterYear));

export const mgText = (mg: number): string => `${Number(mg.toFixed(3))} mg`;

export const settingNames = ['chart_duration', 'quote_background'] as const;

/** "pill 3 at 08:00 on 2024-05-20" */
export const timeKey = (reminder: DayReminder): string => {
  const name = 'name' in reminder ? reminder.name : 'plan_name' in reminder ? reminder.plan_name : 'plan';
  return `${name} at ${reminder.time.slice(11, 16)} on ${reminder.time.slice(0, 10)}`;
};

/** "pill 3 taken 2024-05-20 12:03 for 2024-05-20 08:00" */
const doseKey = ({ name, date_time, reminder_time }: Row): string =>
  `${name} taken ${date_time.slice(0, 16)} for ${reminder_time?.slice(0, 16) ?? 'nothing'}`;
export const isDoseKey = (about: string): boolean => / taken \d/.test(about);

/** The doses of a thing that only one of two screens shows. */
export const changedDoses = (thing: string, before: Screen['text'], after: Screen['text']): string[] =>
  [...new Set([...before.keys(), ...after.keys()])].filter(
    (about) => about.startsWith(`${thing} `) && isDoseKey(about) && before.has(about) !== after.has(about),
  );

/** What the journal keeps of a thing that no plan has any more. */
export const isOfJournal = (about: string): boolean =>
  isDoseKey(about) || about.endsWith(' doses in the log');

/** What somebody else takes as well has the same name, which only its first letter tells apart: "Pill 3" is Leo's. */
export const asHis = (name: string): string => name[0].toUpperCase() + name.slice(1);

/** What was measured when a reminder asked for it: "value 3 measured for 08:00 on 2024-05-20". */
export const measuredKey = (reminder: DayReminder): string | undefined =>
  reminder.reminder_type === 'plan_reminder' && reminder.isMeasurement
    ? `${reminder.plan_name} measured for ${reminder.time.slice(11, 16)} on ${reminder.time.slice(0, 10)}`
    : undefined;

/** The number that charts have of it. */
function countedFor({ log_id, plan_name }: PlanOccurrence, { logs }: Journal): number | undefined {
  const { entriesIn, numbers } = logKinds.measurement;
  const entry = entriesIn(logs.find(log_id!)!).find(({ name }) => name === plan_name);
  return entry && numbers!(entry).value;
}

export function look(journal: Journal): Screen {
  const text = new Map<string, string>();
  const say = (about: string, value: unknown) => {
    const others = text.get(about)?.split(' and ') ?? [];
    text.set(about, [...others, String(value ?? '')].sort().join(' and '));
  };
  const records = new JournalTransaction(journal);

  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  const planName = (id: Id | string) =>
    plans.find((plan) => String(plan.id) === String(id))?.desc ?? 'no plan';
  for (const { desc, name, id, send_reminders, dependent_id } of plans) {
    say(`${desc} name`, name);
    say(`${desc} for`, dependent_id ? 'Leo' : 'oneself');
    say(`${desc} reminders`, areRemindersOn({ send_reminders }) ? 'on' : 'off');
    for (const goal of goalsOf(records, id)) say(`${goal.name} goal`, goal.value);
    say(`${desc} cycle`, findCycleSettings(records, id)?.cycle);
  }

  const settings = records.get(apiEndpoints.GET_USER_SETTINGS)?.[0];
  for (const name of settingNames) say(`setting ${name}`, settings?.[name]);

  const logs = journal.logs.allDays().flatMap((day) => day.entries);
  const notes = logs.filter(({ diaryTitle }) => diaryTitle);
  for (const { diaryTitle, msg, stack_id, date_time } of notes) {
    say(`${diaryTitle} text`, msg);
    say(`${diaryTitle} time`, date_time);
    say(`${diaryTitle} plan`, planName(stack_id));
  }
  const teas = logs.flatMap((log) => log.fluids_data.filter(isTea).map(({ name }) => ({ name, log })));
  for (const { stack_id, date_time, fluids_data } of logs) {
    for (const { name, notes: words, dose_quant, start_time } of fluids_data.filter(isTea)) {
      say(`${name} words`, words);
      say(`${name} amount`, dose_quant);
      say(`${name} plan`, planName(stack_id));
      say(`${name} day`, dayOf(start_time) === dayOf(date_time) ? 'that of its log' : start_time);
    }
  }

  const doses = logs.flatMap((log) =>
    (['medication', 'fluid'] as const).flatMap((kind) =>
      stepAccessOf(kind)
        .read(log)
        .filter((one: { name: string }) => !isTea(one) && one.name !== 'backend_water')
        .map((entry: Row) => ({ kind, name: entry.name, log, entry })),
    ),
  );

  const readings = logs.flatMap(readingsIn);
  for (const { thing, about, value, log } of readings) {
    say(about, value);
    say(`${thing} plan`, planName(log.stack_id));
  }

  const reports = listAt(records, apiEndpoints.GET_ALL_LABS).filter(({ archive }) => !archive);
  for (const { name, notes: words } of reports) say(`${name} notes`, words);

  const visits = healthRecordsIn(records, 'appointment');
  for (const visit of visits) {
    say(`${visit.title} time`, visit.appt_time);
    say(`${visit.title} for`, patientName(visit, visit.user_id, undefined) ?? 'oneself');
    say(`${visit.title} with`, helperName(visit, undefined) ?? 'nobody');
  }

  const toRing = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)?.supp_reminders ?? [];
  const items: ShownItem[] = [];
  for (const plan of plans) {
    for (const [word, { kind, name, notes: field }] of Object.entries(kinds)) {
      const rows = itemsOf(records, kind, plan.id)
        .filter((row) => row[name] !== 'backend_water' && Number(row.archive ?? 0) !== 1)
        .filter((row) => row[name]?.toLowerCase().startsWith(`${word} `))
        .sort((a, b) => Number(b.item_pos ?? 0) - Number(a.item_pos ?? 0));
      for (const row of rows) {
        items.push({ word: word as Word, name: row[name] ?? '', row });
        say(`${row[name]} notes`, row[field]);
        say(`${row[name]} plan`, plan.desc);
        if (word === 'drink') say(`${row[name]} amount`, row.dose_q1);
        for (const time of laterTimes(kind, row)) text.set(`${row[name]} also ${clockOf(time)}`, 'there');
        if (word === 'cream') {
          const [{ dose_q }] = row.tracker_frequency!;
          say(`${row[name]} dose`, row.dose_q1);
          say(`${row[name]} takes`, mgText(Number(dose_q) * Number(row.dose_q1)));
        } else if (kind === 'medication') say(`${row[name]} left`, row.total_doses);
        if (word !== 'pill') continue;
        say(`${row[name]} clock`, farClock(row));
        for (const one of toRing) if (one.id === row.id) say(`${row[name]} rings`, farClock(one));
      }
      say(`${plan.desc} order of ${word}s`, rows.map((row) => row[name]).join(', '));
    }
  }

  const all = ignoreSilentDays(
    collectReminders(records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), records),
  );
  const taken = takenIndex((day) => journal.logs.entriesOn(day));
  const days = [addDays(dayText(), 1)];
  while (days.at(-1)! > firstDay) days.push(addDays(days.at(-1)!, -1));
  const reminders = days.flatMap((day) => occurrencesOn(day, { reminders: all, taken }));
  const asked: DayReminder[] = [];
  const isToday = ({ time }: DayReminder) => dayOf(time) === dayText();
  for (const reminder of reminders) {
    const isTaken = 'last_taken' in reminder && Boolean(reminder.last_taken);
    say(timeKey(reminder), isTaken ? 'taken' : 'open');
    asked.push(...(isTaken || !isToday(reminder) ? [] : [reminder]));
    const measured = measuredKey(reminder);
    if (measured) say(measured, isTaken ? countedFor(reminder as PlanOccurrence, journal) : 'nothing');
  }
  for (const { name, row } of items.filter(({ word }) => word === 'drink')) {
    const amounts = asked.flatMap((one) =>
      one.reminder_type === 'plan_reminder' && one.plan_name === name ? String(one.dose_q1) : [],
    );
    const others = amounts.filter((amount) => amount !== String(row.dose_q1));
    say(`${name} asks for`, others.join(', ') || 'as much as planned');
  }
  const commented = new Set<string>();
  for (const { kind, name, log, entry } of doses) {
    if (kind === 'medication') text.set(doseKey(entry), 'there');
    const isTick = kind === 'fluid' && entry.notes && entry.reminder_id;
    const time = isTick && `${kind} ${entry.reminder_id} ${dayOf(log.date_time)}`;
    // When both phones have written something to their tick of one time, both stay.
    if (!commented.has(time)) count(text, `${name} doses in the log`);
    if (time) commented.add(time);
  }
  return {
    text,
    plans,
    notes,
    doses,
    teas,
    items,
    readings,
    reminders,
    timeFor: ({ id }, time, amount) =>
      findTimeOfDose(time, findTimesAround(id!, dayOf(time), { reminders: all, taken }), amount),
    reports,
    visits,
    goals: (edits) => createGoalsRequest(records, edits),
  };
}

const isTea = ({ name }: { name: string }): boolean => name.startsWith('tea ');

const count = (text: Map<string, string>, about: string) =>
  text.set(about, String(Number(text.get(about) ?? 0) + 1));
