import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { SilentHint } from '@/components/schedule/SilentHint';
import { timeOf } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import type { MissedDose } from '@/domain/reminders/missedDoses';
import { namesOtherPlan } from '@/domain/reminders/otherDoses';
import { reminderName } from '@/domain/reminders/reminderTexts';
import { alsoTakenAtText, lastTakenOnText, takenAtText, unsavedAtText } from '@/domain/reminders/takenTexts';
import { showingPlan } from '@/domain/today/dayList';
import { inLine } from '@/i18n/dates';
import { commaText, titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { dueInLine } from '@/i18n/when';
import { FitbitEnded } from '@/screens/Integrations/FitbitEnded';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import type { TodayDay } from './TodayDay';
import { usePutAway } from './usePutAway';
import type { Ways } from './ways';

/**
 * One quiet word above the list: what it is for at the first visit, later that a weekly dose isn't logged, that no reminder can
 * ring, or that Fitbit is silent.
 */
export const DayHints = observer(({ day, ways }: { day: TodayDay; ways: Ways }) => {
  const [isSilenceKnown, putAway] = usePutAway('silentHintClosed');
  const { totalReminders, info_pop_todays, isSilent, hasFitbitEnded, isFitbitActive } = GlobalStore;
  if (totalReminders > 0 && info_pop_todays)
    return <Hint text={translations.today_first_visit} onClose={closeFirstHint} />;
  if (day.missed) return <Missed {...day.missed} ways={ways} />;
  if (totalReminders > 0 && isSilent && !isSilenceKnown) return <SilentHint onClose={putAway} />;
  return hasFitbitEnded && isFitbitActive ? <FitbitEnded /> : null;
});

/**
 * The check-in asks when it was taken, and says for which day it is. Whoever puts this away has left the dose out, or knows by now
 * that two were taken.
 */
const Missed = observer(({ dose, last, taken, ways }: MissedDose & { ways: Ways }) => {
  const { id, stack_id: planId, time } = dose;
  const { today } = GlobalStore;
  const others = GlobalStore.otherDosesOf(dose) ?? { besides: [] };
  const isOfOther = showingPlan([dose], GlobalStore.responseArray).size > 0;
  const showsPlan = isOfOther || namesOtherPlan(others);
  const name = commaText([reminderName(dose), showsPlan && displayName(String(dose.stack_name))]);
  const putAway = () => void GlobalStore.leaveOutOfRings([dose], true);
  if (taken)
    return (
      <Hint tone="attention" text={titled(name, inLine(takenAtText(taken, today).words))} onClose={putAway} />
    );
  const { besides, unsaved = [] } = others;
  const words = [
    fill(translations.taken_not_logged, { name, time: dueInLine(timeOf(time)) }),
    besides.length > 0 ? alsoTakenAtText(besides, today) : last && lastTakenOnText(last, today),
    unsaved.length > 0 && unsavedAtText(unsaved, today),
  ];
  return (
    <Hint
      tone="attention"
      text={words.filter(Boolean).join('\n')}
      action={{
        text: translations.medication_insight_log,
        onPress: () => void openTracker(ways.navigation, 'medication', { planId, itemId: id }),
      }}
      onClose={putAway}
    />
  );
});

export function closeFirstHint(): void {
  if (GlobalStore.info_pop_todays) void GlobalStore.updateEnableModule('info_pop_todays', false);
}
