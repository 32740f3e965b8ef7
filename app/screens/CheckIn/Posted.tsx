import { observer } from 'mobx-react';
import { AnimationModal } from '@/components/sheets/overlays';
import type { PostedCheckIn } from '@/store/checkIn';
import GlobalStore from '@/store/GlobalStore';

/** Celebrates a check-in that was just saved, wherever it was posted from. */
export const Posted = observer(({ onEnd }: { onEnd: (posted: PostedCheckIn) => void }) => {
  const { posted } = GlobalStore;
  const end = () => {
    GlobalStore.setPosted(null);
    if (posted) onEnd(posted);
  };
  return <AnimationModal visible={posted !== null} animationFinish={end} />;
});
