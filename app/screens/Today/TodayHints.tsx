import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { NotificationsOffHint } from '@/components/schedule/NotificationsOffHint';
import { parseTime } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import type { MissedDose } from '@/domain/reminders/missedDoses';
import { namesOtherPlan } from '@/domain/reminders/otherDoses';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { alsoTakenAtText, lastTakenOnText, takenAtText, unsavedAtText } from '@/domain/reminders/takenTexts';
import { findRemindersShowingPlan } from '@/domain/today/dayList';
import { uncapitalize } from '@/i18n/dates';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dueTimeInSentence } from '@/i18n/relativeTimes';
import { FitbitEndedHint } from '@/screens/Integrations/FitbitEndedHint';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import type { TodayModel } from './TodayModel';
import type { AvailableScreens } from './AvailableScreens';

/**
 * Shows at most one hint above the list. In order: the introduction on the first visit, a missed weekly dose, blocked
 * notifications, an ended Fitbit connection.
 */
export const TodayHints = observer(({ model, screens }: { model: TodayModel; screens: AvailableScreens }) => {
  const { totalReminders, info_pop_todays, hasFitbitEnded, isFitbitActive } = GlobalStore;
  if (totalReminders > 0 && info_pop_todays)
    return <Hint text={translations.today_first_visit} onClose={closeFirstVisitHint} />;
  if (model.missedDose) return <MissedDoseHint {...model.missedDose} screens={screens} />;
  if (totalReminders > 0 && GlobalStore.isSilent && !GlobalStore.isSilentHintClosed)
    return <NotificationsOffHint onClose={GlobalStore.closeSilentHint} />;
  return hasFitbitEnded && isFitbitActive ? <FitbitEndedHint /> : null;
});

/**
 * "Not logged: Methotrexate, Monday 8:00 AM", or that two people have given the same dose. Its button opens the check-in,
 * which asks when the dose was taken. Dismissing the hint skips the dose.
 */
const MissedDoseHint = observer(
  ({ dose, last, taken, screens }: MissedDose & { screens: AvailableScreens }) => {
    const { id, stack_id: planId, time } = dose;
    const { today } = GlobalStore;
    const others = GlobalStore.otherDosesOf(dose) ?? { besides: [] };
    const belongsToOther = findRemindersShowingPlan([dose], GlobalStore.responseArray).size > 0;
    const showsPlan = belongsToOther || namesOtherPlan(others);
    const name = joinWithCommas([reminderName(dose), showsPlan && displayName(String(dose.stack_name))]);
    const dismiss = () => void GlobalStore.stopRinging([dose], true);
    if (taken)
      return (
        <Hint
          tone="attention"
          text={titleAndText(name, uncapitalize(takenAtText(taken, today).words))}
          onClose={dismiss}
        />
      );
    const { besides, unsaved = [] } = others;
    const words = [
      fill(translations.taken_not_logged, { name, time: dueTimeInSentence(parseTime(time)) }),
      besides.length > 0 ? alsoTakenAtText(besides, today) : last && lastTakenOnText(last, today),
      unsaved.length > 0 && unsavedAtText(unsaved, today),
    ];
    return (
      <Hint
        tone="attention"
        text={words.filter(Boolean).join('\n')}
        action={{
          text: translations.medication_insight_log,
          onPress: () => void openTracker(screens.navigation, 'medication', { planId, itemId: id }),
        }}
        onClose={dismiss}
      />
    );
  },
);

/** Closes the introduction for good. */
export function closeFirstVisitHint(): void {
  if (GlobalStore.info_pop_todays) void GlobalStore.updateEnableModule('info_pop_todays', false);
}
