import type { DosedItem } from '@/domain/basics/doses';
import { clockOf, scheduleKindOf, describeRule } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { clockText } from '@/i18n/clock';
import { uncapitalize } from '@/i18n/dates';
import { doseTextOf } from './ScheduleFields';

/** The schedule in lower case, for use within a sentence: "daily", "every 2 days", but "Mon". */
export const ruleInSentence = (time: ReminderTime): string =>
  scheduleKindOf(time) === 'Weekly' ? describeRule(time) : uncapitalize(describeRule(time));

/**
 * Returns a function that gives each of these reminder times a short label, by which the user can tell it from the others:
 * "20 mg"; if all have the same amount, "8:00 PM" or "daily"; if neither is enough, "20 mg (8:00 PM)".
 */
export function createDoseLabeller(
  requested: ReminderTime,
  others: readonly ReminderTime[],
  medication: DosedItem,
) {
  const byAmount = (time: ReminderTime): string => doseTextOf(time, medication);
  const byClock = (time: ReminderTime): string => clockText(clockOf(time) ?? '00:00');
  const all = [requested, ...others];
  const amounts = all.map(byAmount);
  const haveSameAmount = new Set(amounts).size === 1;
  const shortLabel = [byClock, ruleInSentence].find(
    (labelOf) => haveSameAmount && new Set(all.map(labelOf)).size === all.length,
  );
  // True if no other of these reminder times has the same amount.
  const hasUniqueAmount = (time: ReminderTime) =>
    amounts.filter((amount) => amount === byAmount(time)).length === 1;
  const byAmountAndClock = (time: ReminderTime) => `${byAmount(time)} (${byClock(time)})`;
  return (
    shortLabel ?? ((time: ReminderTime) => (hasUniqueAmount(time) ? byAmount(time) : byAmountAndClock(time)))
  );
}
