import { observer } from 'mobx-react';
import { PassingBurst } from '@/components/sheets/overlays';
import { showToast } from '@/components/sheets/Toast';
import translations, { fill } from '@/i18n/translations';
import { streakText } from '@/screens/CheckIn/streakText';
import GlobalStore from '@/store/GlobalStore';

/** Celebrates a saved check-in. The animation doesn't block the screen below. */
export const PostedCelebration = observer(() => {
  const { posted } = GlobalStore;
  /** Called when the animation has ended. Shows a toast if the user has checked in for several days in a row. */
  const handleEnd = () => {
    GlobalStore.setPosted(null);
    const { value: days, date } = GlobalStore.currentStreak;
    if (GlobalStore.showStreak && posted?.isNewToday && days > 1 && date === GlobalStore.today)
      showToast(fill(translations.day_streak_cheer, { days: streakText() }), { yieldsToOthers: true });
  };
  return posted && <PassingBurst onEnd={handleEnd} />;
});
