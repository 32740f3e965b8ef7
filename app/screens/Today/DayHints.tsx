import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Hint } from '@/components/Hint';
import { SilentHint } from '@/components/SilentHint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { readStored, writeStored } from '@/store/stored';

/** Set when the person has waved the word about silent reminders away. */
const silentKey = 'silentHintClosed';

/** One quiet word above the list: what it is for at the first visit, later that no reminder can ring. */
export const DayHints = observer(() => {
  const [isSilentClosed, setSilentClosed] = useState(true);
  useEffect(() => {
    void readStored<boolean>(silentKey).then((isClosed) => setSilentClosed(isClosed ?? false));
  }, []);
  const closeSilent = () => {
    setSilentClosed(true);
    void writeStored(silentKey, true);
  };
  if (GlobalStore.totalReminders === 0) return null;
  if (GlobalStore.info_pop_todays)
    return <Hint text={translations.today_first_visit} onClose={closeFirstHint} />;
  return isSilentClosed ? null : <SilentHint onClose={closeSilent} />;
});

export function closeFirstHint(): void {
  if (GlobalStore.info_pop_todays) void GlobalStore.updateEnableModule('info_pop_todays', false);
}
