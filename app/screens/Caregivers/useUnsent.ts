import { useIsLasting } from '@/components/look/useIsLasting';
import GlobalStore from '@/store/GlobalStore';

/** Whether a change of who sees what has to be spoken of as one that waits. With a connection it is sent in a moment. */
export function useUnsent(isWaiting: boolean): boolean {
  const lasts = useIsLasting(isWaiting);
  return isWaiting && (lasts || !GlobalStore.isConnected);
}
