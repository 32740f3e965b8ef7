import type { CachedRecords } from '../cachedRecords';
import { amountTaken, doseAmount, doseText } from '../doses';
import { factorCatalogue, findFactor } from '../factors/catalogue';
import { isVital } from './logIndex';
import { addItems } from '../planItems/itemChanges';
import { findWhere, itemsOf } from '../planItems/itemViews';
import type { Tap } from '../planItems/waitingSaves';
import type { CustomField, Factor, Id } from '../records';
import { loggedName } from '../reminders/reminderTexts';
import type { DayReminder, MedicationOccurrence, PlanOccurrence } from '../reminders/types';
import { sameId, sameName } from '../same';
import { trackerOfItemType } from '../trackers';
import type { LogEntries, LogKindName } from './index';

/** Why something was not logged; nothing was changed then. */
export class NotLogged extends Error {
  constructor(
    /** value: the reminder needs one. item: it is about something that is no longer in the plan. log: it is gone. */
    readonly reason: 'value' | 'item' | 'log',
  ) {
    super(`Not logged: no ${reason}`);
  }
}

type AnswerableReminder = MedicationOccurrence | PlanOccurrence;

/** What an entry that answers the reminder is; nothing when no log can answer it. */
export function kindOfReminder(reminder: DayReminder): LogKindName | undefined {
  if (reminder.reminder_type === 'supp_reminder') return 'medication';
  if (reminder.reminder_type === 'stack_reminder') return undefined;
  if (isVital({ name: reminder.plan_name })) return 'vital';
  const kind = trackerOfItemType(reminder.type)?.kind;
  return kind === 'cycle' ? undefined : kind;
}

const icons = ({ icon_type, icon_unicode }: PlanOccurrence) => ({ icon_type, icon_unicode });

function measurementOf(tap: Tap, { stack_id, plan_name, id }: PlanOccurrence): CustomField | undefined {
  const fields = itemsOf(tap, 'measurement', stack_id) as CustomField[];
  return fields.find((field) => sameId(field.id, id)) ?? fields.find(({ name }) => sameName(name, plan_name));
}

/** Without what the person was asked for there is nothing to log. */
function needed<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null || value === '') throw new NotLogged('value');
  return value;
}

/** "70,5" and 70.5, and 0 too; but no letters, which would be logged as 0. */
function numberIn(value: unknown): number {
  const number = Number(String(needed(value)).trim().replace(',', '.'));
  if (!Number.isFinite(number)) throw new NotLogged('value');
  return number;
}

function found<Item>(item: Item | undefined): Item {
  if (!item) throw new NotLogged('item');
  return item;
}

/** A factor that is no longer in the catalogue is not logged. */
const factorOf = (records: CachedRecords, reminder: PlanOccurrence): Factor => ({
  ...found(findFactor(factorCatalogue(records, { showMood: false }), reminder)),
  isActive: true,
});

type PlanAnswers = {
  [Kind in Exclude<LogKindName, 'medication' | 'cycle'>]: (
    reminder: PlanOccurrence,
    value: any,
    tap: Tap,
    now: Date,
  ) => Partial<LogEntries[Kind]>;
};

/** What is logged when a reminder is answered, with the value that the person gave for it. */
const planAnswers: PlanAnswers = {
  activity: (reminder) => ({ exercise: reminder.plan_name, ...icons(reminder) }),
  therapy: ({ plan_name }) => ({ therapy: plan_name }),
  nutrition: (reminder) => ({ food: reminder.plan_name, quantity: '1', ...icons(reminder) }),
  // As much as was planned; 0 says that nobody knows.
  fluid: (reminder) => ({
    name: loggedName(reminder.plan_name),
    dose_quant: doseAmount(reminder.dose_q1),
    dose_unit: String(reminder.dose_u1 || 'ml'),
    ...icons(reminder),
  }),
  symptom(reminder, value, tap) {
    const { symp_id } = found(
      findWhere(
        tap,
        'symptom',
        (symptom) =>
          sameId(symptom.users_med_symptoms_id, reminder.users_med_symptoms_id) &&
          !Number(symptom.archive ?? 0),
      ),
    );
    return { symp_id, name: reminder.plan_name, scale: doseAmount(value), ...icons(reminder) };
  },
  measurement(reminder, value, tap) {
    const { id, name, unit } = found(measurementOf(tap, reminder));
    return { id, name, unit: reminder.unit || unit, value: numberIn(value), ...icons(reminder) };
  },
  vital: ({ plan_name: name }, value) =>
    typeof value === 'object' && value
      ? { name, value: { top: numberIn(value.top), bottom: numberIn(value.bottom) } }
      : { name, value: numberIn(value) },
  assessment(reminder, value, tap, now) {
    const { plan_name, stack_id } = reminder;
    const score = numberIn(value);
    const isIt = ({ name, is_active }: Partial<CustomField>) =>
      sameName(name, plan_name) && Number(is_active) === 1;
    // The plan gets its measurement of the score with the first one.
    const field =
      itemsOf(tap, 'measurement', stack_id).find(isIt) ??
      addItems(tap, 'measurement', [{ stack_id, name: plan_name, unit: 'score' }], now)[0];
    // 0 passes for no value, and is a good result.
    return { id: field.id as Id, name: field.name, unit: field.unit, value: score || '0.001' };
  },
  factor: (reminder, value, tap) => value ?? factorOf(tap, reminder),
  // These have entries of their own, which the person makes on a screen or the watch.
  stool: (_, value) => needed(value),
  weather: (_, value) => needed(value),
  mood: (_, value) => needed(value),
  sleep: (_, value) => needed(value),
  diary: (_, value) => needed(value),
};

/** The entry that answers the reminder, as far as it differs from an empty one. */
export function answerTo(
  tap: Tap,
  reminder: AnswerableReminder,
  value: unknown,
  now: Date,
): Partial<LogEntries[LogKindName]> {
  if (reminder.reminder_type === 'supp_reminder') {
    const { isMed, medicine_id, name, unit, dose_form } = reminder;
    const substance = isMed ? { med_id: medicine_id } : { element_id: medicine_id };
    return { ...substance, name, dose: Number(doseText(amountTaken(reminder))), unit, dose_from: dose_form };
  }
  const kind = kindOfReminder(reminder) as keyof PlanAnswers | undefined;
  if (!kind) throw new NotLogged('item');
  return planAnswers[kind](reminder, value, tap, now);
}
