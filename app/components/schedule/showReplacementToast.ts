import { isStepOfSameDose, findNextStep } from '@/domain/planItems/steps';
import { firstDayOf, lastDayOf, appendDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import { capitalize, uncapitalize } from '@/i18n/dates';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { showToast } from '../sheets/Toast';
import { createDoseLabeller } from './createDoseLabeller';

/**
 * Shows "100 mg, from Feb 22: instead of 50 mg" when the user removes the last day of the 50 mg. They still end, because the
 * 100 mg replace them, and the user may have chosen "Instead" by mistake.
 */
export function showReplacementToast(
  { original, requested, medication }: ScheduleChange,
  times: readonly ReminderTime[],
): void {
  if (!medication || !original || !requested || !lastDayOf(original) || lastDayOf(requested)) return;
  const changedTime = times.find(
    (time) => isStepOfSameDose(time, original) && firstDayOf(time) === firstDayOf(requested),
  );
  const nextStep = changedTime && lastDayOf(changedTime) && findNextStep(changedTime, times);
  if (!nextStep) return;
  const labelOf = createDoseLabeller(nextStep, [changedTime], medication);
  const instead = fill(translations.dose_instead, { other: labelOf(changedTime) });
  showToast(titleAndText(capitalize(appendDays(labelOf(nextStep), nextStep)), uncapitalize(instead)), {
    kind: 'info',
  });
}
