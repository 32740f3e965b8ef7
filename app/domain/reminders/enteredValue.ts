import type { TextKey } from '@/i18n/translations';
import { doseAmount } from '../doses';
import { vitalNamed, type Measure } from '../vitals';
import type { DayReminder } from './types';

/** What is rated "/10", as well-being is. */
const ratingUnit = '/10';

/** How a reminder's value is given, if it asks for one. */
export function measureOf(reminder: DayReminder): Measure | null {
  if (reminder.reminder_type !== 'plan_reminder') return null;
  if (reminder.isSymptom) return 'scale';
  const vital = vitalNamed(reminder.plan_name);
  if (vital) return vital.measure;
  if (!reminder.isMeasurement) return null;
  return reminder.unit === ratingUnit ? 'scale' : 'number';
}

/** What was entered for a reminder; a blood pressure has a lower value too. */
export interface Entered {
  value?: string;
  lower?: string;
}

type Reading = { value?: number | { top: number; bottom: number } } | { problem: TextKey };

/** The value to log, or what is wrong with it. */
export function readEntered(measure: Measure | null, { value, lower }: Entered): Reading {
  if (measure === null) return {};
  const first = doseAmount(value);
  if (measure === 'scale')
    return value === undefined ? { problem: 'check_in_missing_message' } : { value: first };
  if (measure === 'number') return first > 0 ? { value: first } : { problem: 'check_in_missing_message' };
  const second = doseAmount(lower);
  if (!value || !lower) return { problem: 'check_in_missing_message' };
  if (first < 50) return { problem: 'systolic_alert' };
  if (second < 50) return { problem: 'disystolic_alert' };
  if (second >= first) return { problem: 'vitals_sistolic_message' };
  return { value: { top: first, bottom: second } };
}
