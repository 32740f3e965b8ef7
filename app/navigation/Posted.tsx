import { observer } from 'mobx-react';
import { AnimationModal } from '@/components/sheets/overlays';
import { showToast } from '@/components/sheets/Toast';
import { streakText } from '@/screens/CheckIn/streakText';
import GlobalStore from '@/store/GlobalStore';

/** Celebrates a check-in that was just saved, while what comes next is drawn below. */
export const Posted = observer(() => {
  const { posted } = GlobalStore;
  const end = () => {
    GlobalStore.setPosted(null);
    const { value: days, date } = GlobalStore.currentStreak;
    if (posted?.isNewToday && days > 1 && date === GlobalStore.today) showToast(`🔥 ${streakText()}!`);
  };
  return <AnimationModal visible={posted !== null} animationFinish={end} />;
});
