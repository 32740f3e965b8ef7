import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { SilentHint } from '@/components/schedule/SilentHint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { usePutAway } from './usePutAway';

/** One quiet word above the list: what it is for at the first visit, later that no reminder can ring. */
export const DayHints = observer(() => {
  const [isSilenceKnown, putAway] = usePutAway('silentHintClosed');
  if (GlobalStore.totalReminders === 0) return null;
  if (GlobalStore.info_pop_todays)
    return <Hint text={translations.today_first_visit} onClose={closeFirstHint} />;
  return isSilenceKnown ? null : <SilentHint onClose={putAway} />;
});

export function closeFirstHint(): void {
  if (GlobalStore.info_pop_todays) void GlobalStore.updateEnableModule('info_pop_todays', false);
}
