import { compareStructural, computed } from 'mobx';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { badgeOf, describeStep, type CheckInStep } from '@/domain/checkIn/steps';
import { wasAddedLate, withoutTimesAddedLate } from '@/domain/reminders/reminderState';
import { filterByTracker, progressOf } from '@/domain/today/dayList';
import { parseTime } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

const clock = (time: string) => clockText(parseTime(time));

/**
 * "1 of 2 done", as on Today. Undefined while none of the tracker's reminders is done. Also undefined while reminders that
 * were added late are open: they don't count, so "3 of 3 done" would sound as if none was left.
 */
function getProgressText({ kind }: CheckInStep): string | undefined {
  const reminders = withoutTimesAddedLate(filterByTracker(GlobalStore.remindersOfCheckIn, kind));
  const progress = progressOf(reminders);
  if (progress.done === 0 || reminders.some(wasAddedLate)) return undefined;
  return fill(translations.today_progress, progress);
}

/** Returns what the row shows: the step's entries, the progress of its reminders, or a question. */
function describeRow(step: CheckInStep) {
  const { state } = GlobalStore.checkIn;
  const format = { clock, day: shortDateText, isCelsius: GlobalStore.readsCelsius() };
  return { badge: badgeOf(state, step), text: describeStep(state, step, format, getProgressText(step)) };
}

/** The row of a tracker in the check-in, with a summary and the number of its entries. */
export const StepRow = observer(
  ({ step, onPress }: { step: CheckInStep; onPress: (step: CheckInStep) => void }) => {
    // Computed, so that an entry in one step doesn't render the other rows again.
    const [summary] = useState(() => computed(() => describeRow(step), { equals: compareStructural }));
    const { badge, text } = summary.get();
    return (
      <Row
        name={translations[step.title]}
        state={text}
        emoji={step.icon}
        tracker={step.color}
        badge={badge === 'tick' ? '✓' : badge}
        onPress={() => onPress(step)}
      />
    );
  },
);
