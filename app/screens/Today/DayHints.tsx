import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { SilentHint } from '@/components/schedule/SilentHint';
import translations from '@/i18n/translations';
import { FitbitEnded } from '@/screens/Integrations/FitbitEnded';
import GlobalStore from '@/store/GlobalStore';
import { usePutAway } from './usePutAway';

/** One quiet word above the list: what it is for at the first visit, later that no reminder can ring, or Fitbit is silent. */
export const DayHints = observer(() => {
  const [isSilenceKnown, putAway] = usePutAway('silentHintClosed');
  const { totalReminders, info_pop_todays, isSilent, hasFitbitEnded, isFitbitActive } = GlobalStore;
  if (totalReminders > 0 && info_pop_todays)
    return <Hint text={translations.today_first_visit} onClose={closeFirstHint} />;
  if (totalReminders > 0 && isSilent && !isSilenceKnown) return <SilentHint onClose={putAway} />;
  return hasFitbitEnded && isFitbitActive ? <FitbitEnded /> : null;
});

export function closeFirstHint(): void {
  if (GlobalStore.info_pop_todays) void GlobalStore.updateEnableModule('info_pop_todays', false);
}
