import { healthRecordKinds, recordForm, type HealthRecordKind } from './healthRecords';
import type { Id, MedicationReminder, PlanReminder } from './records';

/** A reminder of an item, a plan or a health record on one day. */
export type DayReminder = PlanOccurrence | MedicationOccurrence | StackOccurrence;

interface Occurrence {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** The id of the item, or of the plan's reminder. */
  id: Id;
  stack_id: Id | null;
  stack_name: string;
  /** 0 if notifications are on. */
  send_reminders: 0 | 1;
}

interface Answerable {
  /** The id of the reminder time, and its index in the schedule. */
  reminder_id: Id;
  reminder_id_index: number;
  is_taken: unknown;
  /** When the reminder was answered, and by which log. */
  last_taken: string | null;
  log_id: Id | null;
  /**
   * True if the hour had passed when the reminder time was added or moved, or when its plan's reminders
   * were switched on. The reminder can be ticked, but doesn't count as missed. Pending notifications
   * store this name.
   */
  isFromBefore: boolean;
}

/** A reminder of a whole plan. */
interface StackOccurrence extends Occurrence {
  reminder_type: 'stack_reminder';
  /** When the last of its items was taken. Null while some are open. */
  last_taken: string | null;
}

export interface MedicationOccurrence extends Occurrence, Answerable {
  reminder_type: 'supp_reminder';
  type: 0;
  name: string;
  medicine_id: Id | null;
  isMed: boolean;
  isSupplement: boolean;
  /** The amount to be taken. */
  dose: number;
  /** True if the medication is taken every day. */
  isDaily: boolean;
  unit_id: number | string | null;
  unit: string;
  dose_form: number | string | null;
  medicine_type: string;
  color: unknown;
  notes: unknown;
  instr: MedicationReminder['instr'];
  instr_desc: MedicationReminder['instr_desc'];
}

/** A reminder of any other item of a plan, or of a health record. */
export interface PlanOccurrence extends Occurrence, Answerable {
  reminder_type: 'plan_reminder';
  /** 1 to 14, see the table of trackers, or the type of a health record (`reminds`). */
  type: number;
  plan_type: number;
  plan_name: string;
  plan_time: unknown;
  type_id: Id | null;
  icon_type: number | string | null | undefined;
  icon_unicode: string | null | undefined;
  users_med_symptoms_id: Id | null;
  symp_id: Id | null;
  isSymptom: boolean;
  isMeasurement: boolean;
  isCycle: boolean;
  isBuiltIn: boolean;
  value: unknown;
  unit: string;
  location: string;
  notes: string;
  dose_q1: number | string | null;
  dose_u1: number | string | null;
  calories: number | string | null;
  nutri_info: PlanReminder['nutri_info'];
  /** The patient and the helper of a health record. '' for the user, and for nobody. */
  patient_name: string;
  caregiver_name: string;
}

export type PartOfDay = 'Morning' | 'Noon' | 'Evening' | 'Night';

/** The reminders that are due at the same time. */
export interface DaySection {
  /** The time, "YYYY-MM-DD HH:mm:ss". */
  title: string;
  data: DayReminder[];
  /** Only set for the first section of a part of the day. */
  day?: PartOfDay;
}

/** A day in the calendar on which all reminders were answered. */
export interface CalendarMark {
  date: string;
  dots: { color: string }[];
  lines: never[];
}

const recordTypes = new Map(healthRecordKinds.map((kind) => [recordForm(kind).reminds?.type, kind]));
/**
 * Returns the kind of health record whose reminders have this type; undefined for the types of plan items.
 */
export const recordKindOfType = (type: number | string): HealthRecordKind | undefined =>
  recordTypes.get(Number(type));

/**
 * Returns the kind of health record that a reminder belongs to, or undefined if it belongs to a plan. Logs
 * don't answer such reminders.
 */
export const recordKindOf = (reminder: DayReminder): HealthRecordKind | undefined =>
  reminder.reminder_type === 'plan_reminder' ? recordKindOfType(reminder.type) : undefined;

/** True for a reminder of the menstrual cycle. */
export const isCycleReminder = (reminder: DayReminder): boolean =>
  reminder.reminder_type === 'plan_reminder' && reminder.isCycle;
