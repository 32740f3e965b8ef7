import translations from '@/i18n/translations';
import { isScoreName } from '../catalogues/assessments';
import { dayIn, dayOf, timeOf, weekdayOf } from '../basics/dates';
import { doseForm, doseUnit, oneDose } from '../basics/doses';
import type {
  MedicationReminder,
  PlanReminder,
  ReminderScheduleRow,
  RemindersPayload,
} from '../records/records';
import { trackerOfItemType, trackerOfKind } from '../catalogues/trackers';
import { reminderKey } from './announced';
import { fallsOn } from './fallsOn';
import { medicationName } from '../logs/medicationOf';
import { looseAnswers, type LooseEntry } from './looseEntries';
import { clockOf } from '../planItems/scheduleRows';
import type { TakenIndex } from './takenIndex';
import { type DayReminder, type MedicationOccurrence, type PlanOccurrence } from '../records/dayReminders';

export const isOn = ({ send_reminders }: { send_reminders?: unknown }): boolean =>
  Number(send_reminders ?? 0) === 0;

/** Everything that the person is reminded of on a day, and whether it was answered. */
export const occurrencesOn = (day: string, reminders: RemindersPayload, taken: TakenIndex): DayReminder[] =>
  answeredOn(day, reminders, taken).due;

/** The same, with the entries that answer one of them without naming it. */
export function answeredOn(
  day: string,
  reminders: RemindersPayload,
  taken: TakenIndex,
): { due: DayReminder[]; loose: LooseEntry[] } {
  const due = namedOn(day, reminders, taken);
  const loose = answersOf(due, day, reminders, taken);
  if (loose.size === 0) return { due, loose: [] };
  const answered = due.map((reminder) => {
    const entry = loose.get(reminder);
    return entry ? { ...reminder, last_taken: entry.time, log_id: entry.logId } : reminder;
  });
  return { due: answered, loose: [...loose.values()] };
}

/** The entry that answers a reminder without naming it. */
export function looseAnswerTo(
  reminder: DayReminder,
  reminders: RemindersPayload,
  taken: TakenIndex,
): LooseEntry | undefined {
  const day = dayOf(reminder.time);
  const answers = answersOf(namedOn(day, reminders, taken), day, reminders, taken);
  return [...answers].find(([one]) => reminderKey(one) === reminderKey(reminder))?.[1];
}

const answersOf = (
  due: readonly DayReminder[],
  day: string,
  reminders: RemindersPayload,
  taken: TakenIndex,
): Map<DayReminder, LooseEntry> =>
  looseAnswers(day, due, taken.looseOn, {
    dueOn: (other) => dueOn(other, reminders),
    medications: reminders.supp_reminders,
  });

/** What is due on a day, with the answers that name their reminder. */
const namedOn = (day: string, reminders: RemindersPayload, taken: TakenIndex): DayReminder[] =>
  dueOn(day, reminders).map((reminder) => withAnswer(reminder, day, taken));

/** What is due doesn't follow from the logs: it is found once for the days that are looked at again and again. */
const knownDays = new WeakMap<RemindersPayload, Map<string, DayReminder[]>>();
/** The weeks for which notifications are made, and some that the person looks at. */
const keptDays = 100;

function dueOn(day: string, reminders: RemindersPayload): DayReminder[] {
  const days = knownDays.get(reminders) ?? new Map<string, DayReminder[]>();
  knownDays.set(reminders, days);
  // Water is the one item whose name is in the person's language.
  const key = `${day} ${translations.water}`;
  const known = days.get(key);
  if (known) return known;
  if (days.size >= keptDays) days.clear();
  const due = findDue(day, reminders);
  days.set(key, due);
  return due;
}

/**
 * Today, the week's marks and the notifications all come from here. A record that lacks what it takes is left out,
 * never the rest with it.
 */
function findDue(day: string, reminders: RemindersPayload): DayReminder[] {
  const plans = reminders.stack_reminders
    .filter((row) => isOn(row) && isOnWeekday(row.opt_days, day))
    .flatMap(({ id, stack_id, stack_name = '', dose_time }): DayReminder[] => {
      const clock = clockOf({ dose_time });
      if (!clock) return [];
      const time = `${day} ${clock}`;
      return [{ reminder_type: 'stack_reminder', id, stack_id, stack_name, send_reminders: 0, time }];
    });
  const medications = reminders.supp_reminders
    .filter(isOn)
    .flatMap((item) => dueTimes(item, day).map((due) => medicationReminder(item, due)));
  const planItems = reminders.plan_reminders
    .filter(isOn)
    .flatMap((item) => dueTimes(item, day).map((due) => planReminder(item, due)));
  return [...plans, ...medications, ...planItems];
}

/** The reminder itself while it is open: who shows it need not draw it again. */
function withAnswer(reminder: DayReminder, day: string, taken: TakenIndex): DayReminder {
  if (reminder.reminder_type === 'stack_reminder') return reminder;
  const isDose = reminder.reminder_type === 'supp_reminder';
  const kind = isDose ? 'medication' : trackerOfItemType(reminder.type)?.kind;
  const answer = taken.answerTo(kind, reminder.reminder_id, day, isDose ? undefined : reminder.plan_name);
  return answer ? { ...reminder, last_taken: answer.time, log_id: answer.logId } : reminder;
}

/** Every day when no weekday is chosen. */
const isOnWeekday = (chosen: unknown, day: string): boolean =>
  !chosen || String(chosen).split(',').map(Number).includes(weekdayOf(day));

interface Due {
  row: ReminderScheduleRow;
  place: number;
  time: string;
}

function dueTimes(item: { tracker_frequency?: ReminderScheduleRow[] }, day: string): Due[] {
  const rows = Array.isArray(item.tracker_frequency) ? item.tracker_frequency : [];
  return rows.flatMap((row, place) => {
    const clock = row && clockOf(row);
    return clock && fallsOn(row, day) ? [{ row, place, time: `${day} ${clock}` }] : [];
  });
}

/** What all reminders of items have in common. Spread last: each field after a spread costs a microsecond. */
function shared(item: PlanReminder | MedicationReminder, { row, place, time }: Due) {
  return {
    time,
    id: item.id,
    stack_id: item.stack_id,
    stack_name: item.stack_name ?? '',
    send_reminders: 0 as const,
    reminder_id: row.id!,
    reminder_id_index: place,
    is_taken: row.is_taken,
    last_taken: null,
    log_id: null,
  };
}

/** Whether it was due before the person had the medication, or on the day of a new time before that was chosen. */
function isFromBefore({ created_on }: MedicationReminder, { row: { timed_on }, time }: Due): boolean {
  const isBefore = (since: string | null | undefined) =>
    Boolean(dayIn(since)) && timeOf(time) < timeOf(since!);
  return isBefore(created_on) || (dayIn(timed_on) === dayOf(time) && isBefore(timed_on));
}

function medicationReminder(item: MedicationReminder, due: Due): MedicationOccurrence {
  const isSupplement = !item.med_id && Boolean(item.ele_name);
  return {
    reminder_type: 'supp_reminder',
    type: 0,
    name: medicationName(item),
    medicine_id: (isSupplement ? item.el_id : item.med_id) ?? null,
    isMed: !isSupplement,
    isSupplement,
    dose: item.dose_q1 ?? null,
    dose_q: due.row.dose_q || 1,
    unit_id: item.dose_u1 ?? null,
    unit: oneDose(item.dose_q1, doseUnit(item.dose_u1)).unit,
    dose_form: item.dose_form ?? null,
    medicine_type: doseForm(item.dose_form),
    color: item.dose_color,
    notes: item.notes,
    instr: item.instr,
    instr_desc: item.instr_desc,
    isFromBefore: isFromBefore(item, due),
    ...shared(item, due),
  };
}

function planReminder(item: PlanReminder, due: Due): PlanOccurrence {
  // The measurement of a score asks for its questionnaire.
  const isScore = Boolean(item.isMeasurement) && isScoreName(item.type_name);
  const type = isScore ? trackerOfKind('assessment').itemType : Number(item.type);
  return {
    reminder_type: 'plan_reminder',
    type,
    plan_type: type,
    plan_name: item.type_name === 'backend_water' ? translations.water : (item.type_name ?? ''),
    plan_time: item.time_start,
    type_id: item.type_id || null,
    icon_type: item.icon_type,
    icon_unicode: item.icon_unicode,
    users_med_symptoms_id: item.users_med_symptoms_id || null,
    symp_id: item.symp_id || null,
    isSymptom: Boolean(item.isSymptom),
    isMeasurement: Boolean(item.isMeasurement) && !isScore,
    isCycle: Boolean(item.isCycle),
    isBuiltIn: Boolean(trackerOfItemType(type)?.builtIn),
    value: item.value || 0,
    unit: item.unit || '',
    location: item.location || '',
    notes: item.notes || '',
    dose_q1: item.dose_q1 || null,
    dose_u1: item.dose_u1 || null,
    calories: item.calories || null,
    nutri_info: item.nutri_info || null,
    patient_name: item.patient_name || '',
    caregiver_name: item.caregiver_name || '',
    ...shared(item, due),
  };
}
