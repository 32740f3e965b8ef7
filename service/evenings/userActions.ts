// The actions of the user on these evenings. Each calls the app's own functions and says which values the
// screen should show then.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayIn, dayOf, dayText, timeText } from '@/domain/basics/dates';
import { saveCheckIn } from '@/domain/changes/checkInChanges';
import { withTime } from '@/domain/checkIn/checkIn';
import { checkInFromLog } from '@/domain/checkIn/logs';
import { logKindOf, logKinds } from '@/domain/logKinds';
import { stepAccessOf } from '@/domain/logKinds/stepAccess';
import { sameId } from '@/domain/basics/same';
import { formOf } from '@/domain/planItems/itemForms';
import { withoutVoid } from '@/domain/planItems/pastTimes';
import { clockOf, weekdayFlags } from '@/domain/planItems/scheduleRows';
import { noAccountId } from '@/domain/plans/persons';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import type { ReminderTime } from '@/domain/records/records';
import { toSettingsRecord, settingsPath } from '@/domain/records/settings';
import { canLogInBatch } from '@/domain/reminders/answerKinds';
import { isDose } from '@/domain/reminders/doseAnswers';
import { reminderFieldsOf, noReminder } from '@/domain/reminders/doseTimes';
import { findPlanParts } from '@/domain/reminders/wholePlans';
import { carePlans } from '@/services/carePlans';
import { createPlan } from '@/services/createPlan';
import { cycles } from '@/services/cycle';
import { healthRecords } from '@/services/healthRecords';
import { offlineWrite } from '@/services/offlineWrite';
import { planItems } from '@/services/planItems';
import { changeLog, quickLog, removeFromLog, takeReminder, untakeReminder } from '@/services/quickLog';
import type { ItemRow } from '@/domain/planItems/itemForms';
import {
  nameForLeo,
  yearOfFarTime,
  itemKinds,
  addedTimesOf,
  yearOfAddedTimes,
  measuredLabel,
  mgText,
  settingNames,
  reminderLabel,
  type Screen,
  type ShownItem,
  type ItemWord,
} from './screen';

export interface UserAction {
  description: string;
  /** The values that the action enters: [label, new value]. */
  newValues?: [label: string, value: string][];
  deletedSubject?: string;
  /** An item whose past days have to stay as they were. */
  keepsPastOf?: string;
  /** True if today has to stay as it was, too. */
  keepsToday?: boolean;
  /** An item that is moved to another plan. */
  movedItem?: string;
  /** Labels whose new value is unpredictable. All phones still have to show the same. */
  ambiguousLabels?: string[];
  /** A reading of the watch that the user corrects or deletes. */
  correctedReading?: string;
  /** The list whose order changes, and the order that it should have, if the user chooses it. */
  listOrder?: { label: string; value?: string };
  run(): Promise<unknown>;
}

/**
 * Creates an action for the current screen, or returns undefined if it is impossible there. `pick`
 * selects one of the shown things; `number` is new for each action and makes names unique.
 */
type CreateUserAction = (screen: Screen, pick: number, number: number, who: string) => UserAction | undefined;

const pickFrom = <T>(list: readonly T[], pick: number): T | undefined => list[pick % list.length];
const tomorrow = () => addDays(dayText(), 1);
const everyDay = weekdayFlags(() => true);
const everyThreeDays = { ...weekdayFlags(() => false), days_count: 3 };
const clocks = ['08:00:00', '20:00:00'];

/**
 * Returns the labels of an item for today and tomorrow: those that the screen shows, and those of
 * reminders at these new times.
 */
const labelsOfTodayAndTomorrow = (
  shown: Screen['values'],
  name: string,
  newClocks: readonly string[],
): string[] =>
  [dayText(), tomorrow()].flatMap((day) => [
    ...newClocks.flatMap((clock) =>
      ['at', 'measured for'].map((word) => `${name} ${word} ${clock.slice(0, 5)} on ${day}`),
    ),
    ...[...shown.keys()].filter((label) => label.startsWith(`${name} `) && label.endsWith(` on ${day}`)),
  ]);

/** Returns the values that a pill shows of its reminder time in a far year. */
const farTimeValues = (name: string, clock: string): [string, string][] => [
  [`${name} clock`, clock],
  [`${name} rings`, clock],
];

/** The values of a cream: its dose, and the milligrams of `count` doses. */
const creamValues = (name: string, dose: number, count: number): [string, string][] => [
  [`${name} dose`, String(dose)],
  [`${name} takes`, mgText(dose * count)],
];

/** Creates the action that adds an item to a plan. */
function createItemAction(word: ItemWord): CreateUserAction {
  return ({ plans }, pick, number) => {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const { kind, name: field, notes } = itemKinds[word];
    const name = `${word} ${number}`;
    const isEveryThreeDays = word === 'syrup' && number % 2 > 0;
    /** Creates a reminder time at this hour that began five days ago. */
    const createTime = (clock: string) => ({
      ...(isEveryThreeDays ? everyThreeDays : everyDay),
      plan_time: clock,
      dose_time: clock,
      start_date: addDays(dayText(), -5),
      // As if it had been entered some days ago.
      timed_on: `${addDays(dayText(), -5)} 00:00:00`,
    });
    const clocksOf: Partial<Record<ItemWord, string[]>> = {
      pill: clocks,
      syrup: clocks,
      drink: [clocks[0]],
      value: [clocks[0]],
    };
    const times: ReminderTime[] = (clocksOf[word] ?? []).map(createTime);
    if (word === 'pill') times.push({ ...createTime('06:00:00'), start_date: yearOfFarTime });
    // Two different amounts: each has to stay as it is when the medication's dose changes.
    if (word === 'cream')
      for (const dose_q of [0.3, 2])
        times.push({ ...createTime('06:00:00'), start_date: yearOfFarTime, dose_q });
    const box = { dose_q1: 1, dose_u1: 1, total_doses: 1000 };
    const otherFields: Partial<Record<ItemWord, object>> = {
      pill: box,
      syrup: box,
      cream: { dose_q1: 10, dose_u1: 1 },
      drink: { dose_q1: 200 },
    };
    const item = {
      stack_id: plan.id,
      [field]: name,
      [notes]: `as new ${number}`,
      [formOf(kind).times]: times,
      ...otherFields[word],
    };
    return {
      description: `adds ${name} to ${plan.desc}`,
      newValues: [
        [`${name} plan`, plan.desc!],
        [`${name} notes`, `as new ${number}`],
        ...(otherFields[word] === box ? ([[`${name} left`, '1000']] as [string, string][]) : []),
        ...(word === 'cream' ? creamValues(name, 10, 0.3) : []),
        ...(word === 'pill' ? farTimeValues(name, '06:00:00') : []),
        ...(word === 'drink' ? ([[`${name} asks for`, 'as much as planned']] as [string, string][]) : []),
      ],
      listOrder: { label: `${plan.desc} order of ${word}s` },
      run: () => planItems.add(kind, [item]),
    };
  };
}

/** Returns the item's reminder times that have begun, without those in far years. */
const nearTimes = (word: ItemWord, row: ItemRow): ReminderTime[] =>
  (row[formOf(itemKinds[word].kind).times] ?? []).filter((time) => String(time.start_date) < yearOfFarTime);

/** Returns the field with the item's id, as requests have it. */
const idOf = ({ word, row }: ShownItem) => {
  const field = word === 'ache' ? 'users_med_symptoms_id' : 'id';
  return { [field]: row[field] };
};

/** Creates the action that changes one field of a cup of tea, in the log of its note. */
function createTeaChange(
  field: string,
  change: (number: number) => { notes: string } | { dose_quant: number },
): CreateUserAction {
  return ({ teas }, pick, number) => {
    const tea = pickFrom(teas, pick);
    if (!tea) return undefined;
    const changed = change(number);
    const [value] = Object.values(changed);
    return {
      description: `says of ${tea.name}: ${value}`,
      newValues: [[`${tea.name} ${field}`, String(value)]],
      run: () =>
        changeLog(tea.log, (log) => ({
          ...log,
          fluids_data: log.fluids_data.map((drink) =>
            drink.name === tea.name ? { ...drink, ...changed } : drink,
          ),
        })),
    };
  };
}

/**
 * Returns the label and the new value of the item's number of logged doses, after one was added or
 * removed.
 */
const doseCountValues = (shown: Screen['values'], name: string, change: 1 | -1): [string, string][] => {
  const label = `${name} doses in the log`;
  const count = Number(shown.get(label) ?? 0) + change;
  return [[label, count ? String(count) : '']];
};

/**
 * Creates the action that logs a dose in a check-in, for the reminder that the app proposes, or as an
 * extra dose.
 */
function createDoseAction(
  { values, findTimeFor }: Screen,
  row: ItemRow,
  { time = timeText(), amount, isExtra }: { time?: string; amount?: number; isExtra?: boolean } = {},
): UserAction {
  const entry = logKinds.medication.fromItem!(row);
  const enteredAmount = amount === undefined ? undefined : { dose: amount, unit: entry.unit };
  const due = isExtra ? undefined : findTimeFor(row, time, enteredAmount);
  const name = entry.name!;
  return {
    description: `takes ${amount ?? 'a dose'} of ${name} at ${time.slice(0, 16)}, for ${due?.time ?? 'nothing'}`,
    newValues: [
      ...doseCountValues(values, name, 1),
      ...(due ? ([[reminderLabel(due.reminder), 'taken']] as [string, string][]) : []),
    ],
    // The pill count only knows whole doses.
    ambiguousLabels: enteredAmount ? [`${name} left`] : [],
    run: () =>
      quickLog(
        'medication',
        { ...entry, ...enteredAmount, ...(due ? reminderFieldsOf(due) : noReminder) },
        { planId: row.stack_id!, time: `${time.slice(0, 16)}:00` },
      ),
  };
}

/** The persons for whom appointments are made, and their names on the screen. */
const patients: [Pick<Appointment, 'patient_id' | 'patient_name'>, name: string][] = [
  [{ patient_id: 0, patient_name: 'Myself' }, 'oneself'],
  [{ patient_id: 900, patient_name: 'karl' }, 'karl'],
  [{ patient_id: 901, patient_name: 'mia' }, 'mia'],
];

/** Creates an action that changes one field of an appointment. */
const createVisitChange =
  (
    label: string,
    change: (pick: number, number: number) => [value: string, Partial<Appointment>],
  ): CreateUserAction =>
  ({ visits }, pick, number) => {
    const visit = pickFrom(visits, pick);
    if (!visit) return undefined;
    const [value, changes] = change(pick + number, number);
    return {
      description: `changes the ${label} of ${visit.title} to ${value}`,
      newValues: [[`${visit.title} ${label}`, value]],
      run: () => healthRecords.edit('appointment', visit.id, changes),
    };
  };

/** Each function creates an action. The comments say what the action does when it runs. */
export const userActions = {
  /** Writes a note of today or yesterday. */
  'adds-note'({ plans }, pick, number) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const title = `note ${number}`;
    const time = `${addDays(dayText(), -(pick % 2))} 0${pick % 9}:00:00`;
    return {
      description: `writes ${title} in ${plan.desc}`,
      newValues: [
        [`${title} text`, `first ${number}`],
        [`${title} time`, time],
        [`${title} plan`, plan.desc!],
      ],
      run: () => quickLog('diary', { diaryTitle: title, msg: `first ${number}` }, { planId: plan.id, time }),
    };
  },
  'edits-note'({ notes }, pick, number) {
    const note = pickFrom(notes, pick);
    if (!note) return undefined;
    const msg = `better ${number}`;
    return {
      description: `writes ${note.diaryTitle} anew`,
      newValues: [[`${note.diaryTitle} text`, msg]],
      run: () => changeLog(note, (log) => ({ ...log, msg })),
    };
  },
  /** Moves a note to the day before or after, or to another hour of its day. */
  'moves-note'({ notes }, pick, number) {
    const note = pickFrom(notes, pick);
    if (!note) return undefined;
    // Move the note to another day or another hour.
    const day = dayOf(note.date_time);
    const time =
      pick % 3 ? addDays(day, pick % 2 ? 1 : -1) + note.date_time.slice(10) : `${day} 1${number % 10}:00:00`;
    const checkIn = withTime(checkInFromLog(note), time);
    return {
      description: `moves ${note.diaryTitle} to ${time}`,
      newValues: [[`${note.diaryTitle} time`, time]],
      run: () =>
        offlineWrite({
          patches: (tx) => void saveCheckIn(tx, checkIn, note.stack_id, new Date()),
        }),
    };
  },
  /** Adds a cup of tea to the log of a note. */
  'adds-tea'({ notes, values }, pick, number) {
    const note = pickFrom(notes, pick);
    // The note may arrive before its plan.
    if (!note || values.get(`${note.diaryTitle} plan`) === 'no plan') return undefined;
    const name = `tea ${number}`;
    const tea = { ...logKindOf('fluid').empty(note.date_time), name, notes: 'hot', dose_quant: 200 };
    return {
      description: `adds ${name} to ${note.diaryTitle}`,
      newValues: [
        [`${name} words`, 'hot'],
        [`${name} amount`, '200'],
        [`${name} day`, 'that of its log'],
        [`${name} plan`, values.get(`${note.diaryTitle} plan`)!],
      ],
      run: () => changeLog(note, (log) => logKindOf('fluid').add(log, tea)),
    };
  },
  'describes-tea': createTeaChange('words', (number) => ({ notes: `taste ${number}` })),
  'measures-tea': createTeaChange('amount', (number) => ({ dose_quant: number })),
  'deletes-tea'({ teas }, pick) {
    const tea = pickFrom(teas, pick);
    if (!tea) return undefined;
    return {
      description: `deletes ${tea.name}`,
      deletedSubject: tea.name,
      run: () => removeFromLog(tea.log, 'fluid', ({ name }) => name === tea.name),
    };
  },
  'deletes-note'({ notes }, pick) {
    const note = pickFrom(notes, pick);
    if (!note) return undefined;
    return {
      description: `deletes ${note.diaryTitle}`,
      deletedSubject: note.diaryTitle,
      run: () => removeFromLog(note, 'diary', () => true),
    };
  },
  /** Corrects a reading of the watch, other than sleep. */
  'corrects-reading'({ readings, values }, pick, number) {
    const reading = pickFrom(
      readings.filter(({ kind }) => kind !== 'sleep'),
      pick,
    );
    if (!reading) return undefined;
    const { subject, label, kind, log } = reading;
    const { read, write } = stepAccessOf(kind);
    const changed = {
      activity: { quantity: number },
      fluid: { dose_quant: number },
      measurement: { value: String(number) },
      sleep: {},
    }[kind];
    return {
      description: `says that ${label} is ${number}`,
      newValues: [
        [label, String(number)],
        [`${subject} plan`, values.get(`${subject} plan`)!],
      ],
      correctedReading: subject,
      run: () =>
        changeLog(log, (now) =>
          write(
            now,
            read(now).map((entry: object) => ({ ...entry, ...changed })),
          ),
        ),
    };
  },
  /** Deletes a reading of the watch in the app. */
  'deletes-reading'({ readings }, pick) {
    const reading = pickFrom(readings, pick);
    if (!reading) return undefined;
    const { subject, kind, log } = reading;
    return {
      description: `deletes ${subject}`,
      deletedSubject: subject,
      correctedReading: subject,
      run: () => removeFromLog(log, subject.startsWith('weight ') ? 'vital' : kind, () => true),
    };
  },
  'adds-pill': createItemAction('pill'),
  'adds-syrup': createItemAction('syrup'),
  'adds-cream': createItemAction('cream'),
  'adds-drink': createItemAction('drink'),
  'adds-walk': createItemAction('walk'),
  'adds-ache': createItemAction('ache'),
  'adds-value': createItemAction('value'),
  /**
   * Ticks an open reminder, or takes back the tick of an answered one. Impossible for symptoms and
   * measurements of tomorrow, and for those that are answered.
   */
  ticks({ reminders, doses, items, values }, pick) {
    const reminder = pickFrom(reminders, pick);
    if (!reminder) return undefined;
    const label = reminderLabel(reminder);
    const isOpen = values.get(label) === 'open';
    // Symptoms and measurements of tomorrow can't be logged.
    if (dayOf(reminder.time) > dayText() && !canLogInBatch(reminder)) return undefined;
    // Both phones may have logged this dose. Then one of them stays, and the reminder is still answered.
    const answersReminder = ({ entry }: (typeof doses)[number]) =>
      isDose(reminder) &&
      sameId(entry.reminder_id, reminder.reminder_id) &&
      dayOf(entry.reminder_time ?? '') === dayOf(reminder.time);
    const answers = isOpen ? [] : doses.filter(answersReminder);
    const isTakenAfterwards = isOpen || answers.length > 1;
    // An extra dose that was taken later that day may answer the reminder in place of the removed one.
    const mayHaveSubstitute = answers.some(({ name, entry }) =>
      doses.some(
        (dose) =>
          dose.name === name &&
          !dose.entry.reminder_id &&
          dose.entry.dose === entry.dose &&
          dose.entry.date_time >= entry.date_time &&
          dayOf(dose.entry.date_time) === dayOf(entry.date_time),
      ),
    );
    const measured = measuredLabel(reminder);
    // If both phones have entered a value, the other one remains when one is removed.
    if ((measured || label.startsWith('ache')) && !isOpen) return undefined;
    // A dose of yesterday was taken on time or is taken now.
    const isLate = canLogInBatch(reminder) && pick % 2 > 0;
    // 0 is a valid value.
    const value = measured && pick % 3;
    // If the reminder has changed since, unticking shows it as it is planned now, or removes it.
    const isChangedSince = items.some(({ name, row }) =>
      withoutVoid(row.past_times).some(
        ({ until }) => label.startsWith(`${name} at `) && label.endsWith(until),
      ),
    );
    const isUnclear = isChangedSince || mayHaveSubstitute;
    const doseCount = isDose(reminder) ? doseCountValues(values, reminder.name, isOpen ? 1 : -1) : [];
    // The pill count only knows whole doses.
    const isOtherAmount =
      isDose(reminder) && doses.some((dose) => answersReminder(dose) && dose.entry.dose !== reminder.dose);
    return {
      description: `${isOpen ? 'ticks' : 'takes back the tick of'} ${label}${measured ? ` with ${value}` : ''}`,
      ambiguousLabels: isOpen
        ? []
        : [...(isUnclear ? [label] : []), ...(isOtherAmount ? [`${reminder.name} left`] : [])],
      newValues:
        !isOpen && isUnclear
          ? doseCount
          : [
              [label, isTakenAfterwards ? 'taken' : 'open'],
              ...doseCount,
              ...(measured ? ([[measured, String(value)]] as [string, string][]) : []),
            ],
      run: () => (isOpen ? takeReminder(reminder, value, { isLate }) : untakeReminder(reminder)),
    };
  },
  /**
   * Ticks a whole plan for this morning or this evening, which logs its open reminders at that hour. If
   * the phone has none, the service looks for them.
   */
  'ticks-all'({ plans, reminders, values }, pick) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const { id, name } = plan;
    const time = `${dayText()} ${pickFrom(clocks, pick)}`;
    const planReminder: DayReminder = {
      reminder_type: 'stack_reminder',
      id,
      time,
      last_taken: null,
      stack_id: id,
      stack_name: name,
      send_reminders: 0,
    };
    const parts = findPlanParts(planReminder, reminders);
    const open = parts.filter((part) => values.get(reminderLabel(part)) === 'open');
    return {
      description: `ticks all of ${plan.desc} at ${time}`,
      ambiguousLabels: parts.length > 0 ? [] : [plan.desc!],
      newValues: open.flatMap((part): [string, string][] => [
        [reminderLabel(part), 'taken'],
        ...(isDose(part) ? doseCountValues(values, part.name, 1) : []),
      ]),
      run: () => takeReminder(planReminder),
    };
  },
  /** Adds a note to a logged dose, and to all others of the same item in its log. */
  'comments-dose'({ doses }, pick, number) {
    const dose = pickFrom(doses, pick);
    if (!dose) return undefined;
    const { kind, name, log } = dose;
    const { read, write } = stepAccessOf(kind);
    const isDoseOfName = (dose: { name?: string }) => dose.name === name;
    const notes = `felt ${number}`;
    return {
      description: `writes "${notes}" to a dose of ${name}`,
      ambiguousLabels: [name],
      run: () =>
        changeLog(log, (now) =>
          write(
            now,
            read(now).map((entry: object) => (isDoseOfName(entry) ? { ...entry, notes } : entry)),
          ),
        ),
    };
  },
  /** Logs a dose in a check-in. If both phones do so, there are two doses. */
  'takes-dose'(screen, pick) {
    const item = pickFrom(
      screen.items.filter(({ word }) => word === 'pill' || word === 'syrup'),
      pick,
    );
    return (
      item &&
      createDoseAction(screen, item.row, { isExtra: pick % 5 === 0, ...(pick % 3 === 0 && { amount: 0.5 }) })
    );
  },
  /** Logs a missed dose of yesterday at the time when it was due. */
  'logs-yesterday'(screen, pick) {
    const { reminders, values, items } = screen;
    const isMissed = (reminder: DayReminder) =>
      dayOf(reminder.time) === addDays(dayText(), -1) && values.get(reminderLabel(reminder)) === 'open';
    const reminder = pickFrom(reminders.filter(isDose).filter(isMissed), pick);
    const item = reminder && items.find(({ row }) => sameId(row.id, reminder.id));
    return item && createDoseAction(screen, item.row, { time: reminder.time });
  },
  /**
   * Adds a symptom or measurement with the plan's number in its name, so that the other phone may add
   * the same one. A plan has each only once.
   */
  'adds-same'({ plans, values }, pick) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const word = pick % 2 ? 'ache' : 'value';
    const { kind } = itemKinds[word];
    const name = `${word} ${plan.desc!.replace('plan ', '1000')}`;
    if (values.has(`${name} plan`)) return undefined;
    const clock = clocks[word === 'ache' && pick % 3 ? 1 : 0];
    const times = [{ ...everyDay, plan_time: clock, start_date: addDays(dayText(), -5) }];
    return {
      description: `adds ${name} to ${plan.desc}, as the other phone may`,
      ambiguousLabels: [name],
      run: () => planItems.add(kind, [{ stack_id: plan.id, name, [formOf(kind).times]: times }]),
    };
  },
  /** Moves an item to another plan of the same person. Measurements can't be moved. */
  'moves-item'({ items, plans }, pick) {
    const item = pickFrom(
      items.filter(({ word }) => word !== 'value'),
      pick,
    );
    const plan = item && pickFrom(plans, pick + 1);
    if (!plan || plan.id === item.row.stack_id) return undefined;
    // Leo's items stay in his plan: in Anna's plan they would be the same as hers.
    const before = plans.find(({ id }) => sameId(id, item.row.stack_id));
    if (!before || isLeosPlan(before) !== isLeosPlan(plan)) return undefined;
    return {
      description: `moves ${item.name} to ${plan.desc}`,
      movedItem: item.name,
      run: () => planItems.edit(itemKinds[item.word].kind, { ...idOf(item), stack_id: plan.id }),
    };
  },
  /** Replaces the notes of an item in a plan. */
  'edits-item-notes'({ items }, pick, number) {
    const item = pickFrom(items, pick);
    if (!item) return undefined;
    const { kind, notes } = itemKinds[item.word];
    return {
      description: `changes the note of ${item.name}`,
      newValues: [[`${item.name} notes`, `note ${number}`]],
      run: () => planItems.edit(kind, { ...idOf(item), [notes]: `note ${number}` }),
    };
  },
  /** Enters how many pills are left. */
  'refills-pill'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'pill'),
      pick,
    );
    if (!item) return undefined;
    const total_doses = 2000 + number * 10;
    return {
      description: `counts ${total_doses} in the box of ${item.name}`,
      newValues: [[`${item.name} left`, String(total_doses)]],
      run: () => planItems.edit('medication', { ...idOf(item), total_doses }),
    };
  },
  /** Moves a pill's last reminder time, which begins only in a far year. */
  'moves-far-time'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'pill'),
      pick,
    );
    if (!item) return undefined;
    const clock = `${String(pick % 24).padStart(2, '0')}:${String(number % 60).padStart(2, '0')}:00`;
    const tracker_frequency = (item.row.tracker_frequency ?? []).map((time: ItemRow) =>
      String(time.start_date).startsWith(yearOfFarTime)
        ? { ...time, plan_time: clock, dose_time: clock }
        : time,
    );
    return {
      description: `moves the last time of ${item.name} to ${clock}`,
      newValues: farTimeValues(item.name, clock),
      run: () => planItems.edit('medication', { ...idOf(item), tracker_frequency }),
    };
  },
  /** Adds a reminder time that begins only in a far year. */
  'adds-time'({ items }, pick, number) {
    const item = pickFrom(items, pick);
    if (!item) return undefined;
    const { kind } = itemKinds[item.word];
    const { times } = formOf(kind);
    const clock = `${String(number % 24).padStart(2, '0')}:${String(number % 60).padStart(2, '0')}:00`;
    const time = { ...everyDay, plan_time: clock, dose_time: clock, start_date: yearOfAddedTimes };
    return {
      description: `adds a time to ${item.name}, at ${clock}`,
      newValues: [[`${item.name} also ${clock}`, 'there']],
      run: () => planItems.edit(kind, { ...idOf(item), [times]: [...(item.row[times] ?? []), time] }),
    };
  },
  /** Deletes a reminder time that `adds-time` has added. */
  'deletes-time'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word, row }) => addedTimesOf(itemKinds[word].kind, row).length > 0),
      pick,
    );
    if (!item) return undefined;
    const { name, row } = item;
    const { kind } = itemKinds[item.word];
    const { times } = formOf(kind);
    const time = pickFrom(addedTimesOf(kind, row), number)!;
    const others = (row[times] ?? []).filter((other: ItemRow) => other !== time);
    return {
      description: `takes the time at ${clockOf(time)} from ${name}`,
      newValues: [[`${name} also ${clockOf(time)}`, '']],
      run: () =>
        pick % 2
          ? planItems.edit(kind, { ...idOf(item), [times]: others })
          : planItems.removeTime(kind, row, time.id!),
    };
  },
  /**
   * Changes an item's reminder times: deletes or moves one, replaces or deletes all, or changes their
   * weekdays. Today's reminders are unpredictable if the other phone changes them, too.
   */
  reschedules({ items, values }, pick, number) {
    const item = pickFrom(
      items.filter(({ word, row }) => word !== 'syrup' && nearTimes(word, row).length > 0),
      pick,
    );
    if (!item) return undefined;
    const { word, name, row } = item;
    const { kind } = itemKinds[word];
    const { times } = formOf(kind);
    const nearRows = nearTimes(word, row);
    const [first, ...others] = nearRows;
    const hour = `${String(number % 24).padStart(2, '0')}:30:00`;
    const daily = { ...everyDay, start_date: dayText(), plan_time: hour, dose_time: hour };
    const changes: [words: string, near?: ItemRow[]][] = [
      ['deletes a time'],
      ['has an hour moved', [{ ...first, plan_time: hour, dose_time: hour }, ...others]],
      [
        'rings on some weekdays',
        nearRows.map((time) => ({ ...time, ...weekdayFlags((day) => day % 2 > 0) })),
      ],
      ['rings at another time instead', [daily]],
      ['rings no more', []],
    ];
    const [description, changedTimes] = pickFrom(changes, number)!;
    const farTimes = (row[times] ?? []).filter((time) => !nearRows.includes(time));
    // A dose of today may answer a missed reminder once its own is no longer due.
    const openLabels = [...values].filter(([label, is]) => label.startsWith(`${name} at `) && is === 'open');
    const clocksToCheck = [...clocks, hour, ...nearRows.map((time) => clockOf(time)!)];
    return {
      description: `changes the reminders of ${name}: ${description}`,
      keepsPastOf: name,
      ambiguousLabels: [
        ...labelsOfTodayAndTomorrow(values, name, clocksToCheck),
        ...openLabels.map(([label]) => label),
        ...['clock', 'rings', 'doses in the log'].map((label) => `${name} ${label}`),
      ],
      run: () =>
        changedTimes
          ? planItems.edit(kind, { ...idOf(item), [times]: [...changedTimes, ...farTimes] })
          : planItems.removeTime(kind, row, first.id!),
    };
  },
  /**
   * Moves the evening dose to an hour that has passed: tonight's stays, and tomorrow's is due in the
   * morning.
   */
  'moves-dose-earlier'({ items, values }, pick, number) {
    const isEvening = (time: ReminderTime) => clockOf(time) === clocks[1];
    // A dose that was moved today may have taken its place.
    const isUnchangedToday = ({ timed_on }: ReminderTime) => (dayIn(timed_on) ?? '') < dayText();
    const item = pickFrom(
      items.filter(({ word, row }) => {
        const near = nearTimes(word, row);
        return word === 'pill' && near.some(isEvening) && near.every(isUnchangedToday);
      }),
      pick,
    );
    const clock = `07:${String(number % 60).padStart(2, '0')}:00`;
    if (!item || timeText().slice(11) < clock) return undefined;
    const { name, row } = item;
    const tracker_frequency = (row.tracker_frequency ?? []).map((time: ReminderTime) =>
      nearTimes('pill', row).includes(time) && isEvening(time)
        ? { ...time, plan_time: clock, dose_time: clock }
        : time,
    );
    return {
      description: `moves the evening's dose of ${name} to ${clock}`,
      keepsPastOf: name,
      keepsToday: true,
      // Tomorrow's dose may be logged already.
      ambiguousLabels: labelsOfTodayAndTomorrow(values, name, [clock]).filter((label) =>
        label.endsWith(tomorrow()),
      ),
      run: () => planItems.edit('medication', { ...idOf(item), tracker_frequency }),
    };
  },
  /** Changes how many milligrams a whole dose of a cream has. */
  'changes-dose'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'cream'),
      pick,
    );
    if (!item) return undefined;
    const dose_q1 = [10, 20, 40][number % 3];
    return {
      description: `makes it ${dose_q1} mg of ${item.name}`,
      newValues: [[`${item.name} dose`, String(dose_q1)]],
      run: () => planItems.edit('medication', { ...idOf(item), dose_q1 }),
    };
  },
  /** Changes the amount of a cream at its first reminder time only. */
  'changes-first-amount'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'cream'),
      pick,
    );
    if (!item) return undefined;
    const dose_q = number % 2 ? 0.3 : 0.7;
    const [time, ...others] = item.row.tracker_frequency!;
    const [, takes] = creamValues(item.name, Number(item.row.dose_q1), dose_q);
    return {
      description: `takes ${takes[1]} of ${item.name}`,
      newValues: [takes],
      run: () =>
        planItems.edit('medication', {
          ...idOf(item),
          tracker_frequency: [{ ...time, amount: dose_q * Number(item.row.dose_q1) }, ...others],
        }),
    };
  },
  /** Changes the planned amount of a drink. */
  'changes-drink'({ items }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'drink'),
      pick,
    );
    if (!item) return undefined;
    const dose_q1 = 200 + number;
    return {
      description: `makes it ${dose_q1} of ${item.name}`,
      newValues: [[`${item.name} amount`, String(dose_q1)]],
      run: () => planItems.edit('fluid', { ...idOf(item), dose_q1 }),
    };
  },
  'deletes-item'({ items }, pick) {
    const item = pickFrom(items, pick);
    if (!item) return undefined;
    return {
      description: `removes ${item.name}`,
      deletedSubject: item.name,
      run: () => planItems.remove(itemKinds[item.word].kind, item.row),
    };
  },
  /** Moves an item to the top of its list. */
  reorders({ items, values }, pick) {
    const item = pickFrom(items, pick);
    if (!item) return undefined;
    const list = items.filter(({ word, row }) => word === item.word && row.stack_id === item.row.stack_id);
    if (list[0] === item) return undefined;
    const sorted = [item, ...list.filter((other) => other !== item)];
    return {
      description: `moves ${item.name} to the top`,
      listOrder: {
        label: `${values.get(`${item.name} plan`)} order of ${item.word}s`,
        value: sorted.map(({ name }) => name).join(', '),
      },
      run: () =>
        planItems.reorder(
          itemKinds[item.word].kind,
          sorted.map(({ row }) => row),
        ),
    };
  },
  /** Changes one of `settingNames`. */
  'changes-setting'(_, pick, number) {
    const name = pickFrom(settingNames, pick)!;
    return {
      description: `sets ${name} to ${number}`,
      newValues: [[`setting ${name}`, String(number)]],
      run: () => offlineWrite({ request: { path: settingsPath, data: toSettingsRecord(name, number) } }),
    };
  },
  /** Adds a lab report, some with an image. */
  'adds-report'(_, pick, number) {
    const name = `report ${number}`;
    // Several reports may have the same image.
    const images = pick % 2 ? [`data:image/png;base64,${String(pick % 5).repeat(3000)}`] : [];
    const entry = { name, notes: `as new ${number}`, date: dayText(), images };
    return {
      description: `files ${name}`,
      newValues: [[`${name} notes`, entry.notes]],
      run: () => healthRecords.add('labReport', [entry]),
    };
  },
  /** Replaces the notes of a lab report. */
  'edits-report'({ reports }, pick, number) {
    const report = pickFrom(reports, pick);
    if (!report) return undefined;
    const { id, name, date, images } = report;
    const entry = { name, notes: `note ${number}`, date, images };
    return {
      description: `corrects the notes of ${name}`,
      newValues: [[`${name} notes`, entry.notes]],
      run: () => healthRecords.edit('labReport', id, entry),
    };
  },
  'deletes-report'({ reports }, pick) {
    const report = pickFrom(reports, pick);
    if (!report) return undefined;
    return {
      description: `deletes ${report.name}`,
      deletedSubject: report.name,
      run: () => healthRecords.remove('labReport', report.id),
    };
  },
  /** Adds an appointment in a far year, for the user or another person. */
  'adds-visit'(_, pick, number) {
    const title = `visit ${number}`;
    const [patient, name] = pickFrom(patients, pick)!;
    const appt_time = `${yearOfFarTime} 10:00:00`;
    return {
      description: `books ${title} for ${name}`,
      newValues: [
        [`${title} time`, appt_time],
        [`${title} for`, name],
        [`${title} with`, 'nobody'],
      ],
      run: () => healthRecords.add('appointment', [{ title, appt_time, ...patient }]),
    };
  },
  'postpones-visit': createVisitChange('time', (_, number) => {
    const appt_time = `${yearOfFarTime} 11:${String(number % 60).padStart(2, '0')}:00`;
    return [appt_time, { appt_time }];
  }),
  'changes-patient': createVisitChange('for', (pick) => {
    const [patient, name] = pickFrom(patients, pick)!;
    return [name, patient];
  }),
  'changes-helper': createVisitChange('with', (_, number) => {
    const caregiver_name = `friend ${number}`;
    return [caregiver_name, { caregiver_id: '', caregiver_name }];
  }),
  'deletes-visit'({ visits }, pick) {
    const visit = pickFrom(visits, pick);
    if (!visit) return undefined;
    return {
      description: `cancels ${visit.title}`,
      deletedSubject: visit.title,
      run: () => healthRecords.remove('appointment', visit.id),
    };
  },
  /** Saves a plan's cycle settings, with another length of the cycle. */
  'sets-cycle'({ plans }, pick, number) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const settings = { stack_id: plan.id, start_date: '2024-05-10', cycle: 20 + number, period: 5 };
    return {
      description: `says that the cycle of ${plan.desc} takes ${settings.cycle} days`,
      newValues: [[`${plan.desc} cycle`, String(settings.cycle)]],
      run: () => cycles.save(settings),
    };
  },
  /** Adds the first day of an earlier period, or corrects that of the last one. */
  'adds-period'({ plans, values }, pick) {
    const plan = pickFrom(plans, pick);
    const cycle = Number(values.get(`${plan?.desc} cycle`));
    if (!plan || !cycle) return undefined;
    const start_date = addDays('2024-05-18', -pick * 3);
    return {
      description: `says that a period of ${plan.desc} began on ${start_date}`,
      run: () => cycles.addPeriod({ stack_id: plan.id, start_date, cycle, period: 5 }),
    };
  },
  /** Sets the goal of a measurement. */
  'sets-goal'({ items, createGoalsRequestWith }, pick, number) {
    const item = pickFrom(
      items.filter(({ word }) => word === 'value'),
      pick,
    );
    if (!item) return undefined;
    const data = createGoalsRequestWith(new Map([[item.row.id!, String(number)]]));
    return {
      description: `wants ${item.name} to reach ${number}`,
      newValues: [[`${item.name} goal`, String(number)]],
      run: () => offlineWrite({ request: { path: 'api/goals/save_goals', data } }),
    };
  },
  /** Switches all reminders of a plan off, or on again. */
  'toggles-reminders'({ plans, values }, pick) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const isOn = values.get(`${plan.desc} reminders`) === 'off';
    const data = { stack_id: plan.id, toggle_value: isOn ? 1 : 0 };
    return {
      description: `turns the reminders of ${plan.desc} ${isOn ? 'on' : 'off'}`,
      newValues: [[`${plan.desc} reminders`, isOn ? 'on' : 'off']],
      run: () => offlineWrite({ request: { path: 'api/reminders/toggle_all_reminders', data } }),
    };
  },
  'adds-plan'(_, _pick, number) {
    const name = `plan ${number}`;
    return {
      description: `makes ${name}`,
      newValues: [[`${name} name`, name]],
      run: () => createPlan({ purpose: 9, name, desc: name, isNew: false }),
    };
  },
  'renames-plan'({ plans }, pick, number) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    const data = { stack_id: plan.id, new_name: `name ${number}` };
    return {
      description: `gives ${plan.desc} another name`,
      newValues: [[`${plan.desc} name`, `name ${number}`]],
      run: () => offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } }),
    };
  },
  'deletes-plan'({ plans }, pick) {
    const plan = pickFrom(plans, pick);
    if (!plan) return undefined;
    return {
      description: `deletes ${plan.desc}`,
      deletedSubject: plan.desc,
      run: () => carePlans.remove(plan.id),
    };
  },
} satisfies Record<string, CreateUserAction>;

export type UserActionName = keyof typeof userActions;

const isLeosPlan = ({ dependent_id }: { dependent_id?: unknown }): boolean => Boolean(dependent_id);

/** Creates the action that makes the newest plan that of Anna's son Leo. Undefined if he has one. */
export function createPlanChangeForLeo({ plans }: Screen): UserAction | undefined {
  const [plan] = plans;
  if (!plan || plans.some(isLeosPlan)) return undefined;
  const data = { stack_id: plan.id, dependent_id: noAccountId };
  return {
    description: `says that ${plan.desc} is for Leo`,
    newValues: [[`${plan.desc} for`, 'Leo']],
    run: () => offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } }),
  };
}

/**
 * Creates the action that adds one of Anna's items to Leo's plan, with the same times, and adds its name
 * to `leosItems`. Each is added once, so that names stay unique. Undefined if none is left, or if Leo
 * has no plan.
 */
export function createItemForLeo(
  { plans, items }: Screen,
  pick: number,
  leosItems: Set<string>,
): UserAction | undefined {
  const leosPlan = plans.find(isLeosPlan);
  const isAnnasItem = ({ row }: ShownItem) =>
    plans.some((plan) => !isLeosPlan(plan) && sameId(plan.id, row.stack_id));
  const sharedKinds = ['pill', 'syrup', 'value'];
  const item = pickFrom(
    items.filter(
      (shownItem) =>
        sharedKinds.includes(shownItem.word) &&
        isAnnasItem(shownItem) &&
        !leosItems.has(nameForLeo(shownItem.name)),
    ),
    pick,
  );
  if (!leosPlan || !item) return undefined;
  const { kind, name: field, notes } = itemKinds[item.word];
  const { el_id, dose_q1, dose_u1, total_doses } = item.row;
  const { times } = formOf(kind);
  const name = nameForLeo(item.name);
  leosItems.add(name);
  const medication = { el_id, dose_q1, dose_u1, total_doses };
  const row = {
    stack_id: leosPlan.id,
    [field]: name,
    [notes]: 'the same',
    ...(kind === 'medication' && medication),
    [times]: (item.row[times] ?? []).map(({ id, ...time }: ItemRow) => time),
  };
  return {
    description: `gives Leo ${name}`,
    newValues: [
      [`${name} plan`, leosPlan.desc!],
      [`${name} notes`, 'the same'],
      ...(kind === 'medication' ? ([[`${name} left`, String(total_doses)]] as [string, string][]) : []),
    ],
    listOrder: { label: `${leosPlan.desc} order of ${item.word}s` },
    run: () => planItems.add(kind, [row]),
  };
}
