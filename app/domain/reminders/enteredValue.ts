import type { TextKey } from '@/i18n/translations';
import { parseAmount } from '../basics/doses';
import { valueKind, type ValueKind } from '../catalogues/measurementValues';
import { findVital } from '../catalogues/vitals';
import { indicatesSelfHarm } from '../logKinds/symptom';
import { recordKindOf, type DayReminder } from '../records/dayReminders';

/** Returns how the reminder's value is entered; null if it asks for none. */
export function valueKindOf(reminder: DayReminder): ValueKind | null {
  if (reminder.reminder_type !== 'plan_reminder' || recordKindOf(reminder)) return null;
  if (reminder.isSymptom) return 'scale';
  const { plan_name: name, unit, isMeasurement } = reminder;
  return isMeasurement || findVital(name) ? valueKind({ name, unit }) : null;
}

/** What was entered for a reminder. A blood pressure has a lower value, too. */
export interface EnteredValue {
  value?: string;
  lower?: string;
}

/** True if the user has entered a strength above 0 for a symptom that is about self-harm. */
export const isCallForHelp = (reminder: DayReminder, { value }: EnteredValue = {}): boolean =>
  reminder.reminder_type === 'plan_reminder' &&
  reminder.isSymptom &&
  Number(value) > 0 &&
  indicatesSelfHarm({ name: reminder.plan_name, scale: Number(value) });

type Reading = { value?: number | string | { top: number; bottom: number } } | { problem: TextKey };

/**
 * Returns the value to log, or the key of the text that says what is wrong with it. If the reminder asks
 * for none (`valueKind` is null), returns neither.
 */
export function parseEnteredValue(valueKind: ValueKind | null, { value, lower }: EnteredValue): Reading {
  if (valueKind === null) return {};
  const missing = { problem: 'check_in_missing_message' } as const;
  if (valueKind === 'yesNo' || valueKind === 'words')
    return value?.trim() ? { value: value.trim() } : missing;
  const first = parseAmount(value);
  if (valueKind !== 'pressure') return value ? { value: first } : missing;
  const second = parseAmount(lower);
  if (!value || !lower) return missing;
  if (second >= first) return { problem: 'vitals_sistolic_message' };
  return { value: { top: first, bottom: second } };
}
