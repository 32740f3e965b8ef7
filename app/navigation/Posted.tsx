import { observer } from 'mobx-react';
import { PassingBurst } from '@/components/sheets/overlays';
import { showToast } from '@/components/sheets/Toast';
import translations, { fill } from '@/i18n/translations';
import { streakText } from '@/screens/CheckIn/streakText';
import GlobalStore from '@/store/GlobalStore';

/** Celebrates a check-in that was just saved. What comes next stands there already, and can be used. */
export const Posted = observer(() => {
  const { posted } = GlobalStore;
  const end = () => {
    GlobalStore.setPosted(null);
    const { value: days, date } = GlobalStore.currentStreak;
    if (GlobalStore.showStreak && posted?.isNewToday && days > 1 && date === GlobalStore.today)
      showToast(fill(translations.day_streak_cheer, { days: streakText() }));
  };
  return posted && <PassingBurst onEnd={end} />;
});
