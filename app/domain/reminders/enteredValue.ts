import type { TextKey } from '@/i18n/translations';
import { doseAmount } from '../doses';
import type { DayReminder } from './types';

/** How a reminder's value is given: from 0 to 10, as a number, or as the two of a blood pressure. */
export type Measure = 'scale' | 'number' | 'pressure';

const scales = ['backend_energy', 'backend_memory', 'backend_pain', 'backend_attention'];
/** What is rated "/10", as well-being is. */
const ratingUnit = '/10';

export function measureOf(reminder: DayReminder): Measure | null {
  if (reminder.reminder_type !== 'plan_reminder') return null;
  if (reminder.isSymptom || scales.includes(reminder.plan_name)) return 'scale';
  if (!reminder.isMeasurement) return null;
  if (reminder.unit === ratingUnit) return 'scale';
  return reminder.plan_name === 'backend_bp' ? 'pressure' : 'number';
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
  if (second > first) return { problem: 'vitals_sistolic_message' };
  return { value: { top: first, bottom: second } };
}
