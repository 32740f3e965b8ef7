import { useIsLasting } from '@/components/look/useIsLasting';
import GlobalStore from '@/store/GlobalStore';

/**
 * True if the page should say that a change of permissions isn't sent yet: when it has waited for a
 * while, or without a connection. Otherwise the message would only flash.
 */
export function useShowsWaiting(isWaiting: boolean): boolean {
  const isLasting = useIsLasting(isWaiting);
  return isWaiting && (isLasting || !GlobalStore.isConnected);
}
