import { observer } from 'mobx-react';
import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { findDependent } from '@/domain/records/careTeam';
import GlobalStore from '@/store/GlobalStore';
import { useMinute } from './useMinute';

interface LivePersonPageProps {
  /** The user id of the person. */
  userId: unknown;
  /** Loads new data and checks whether the person still shares it. Must be a stable function. */
  reload: () => Promise<void>;
  children: ReactNode;
}

/**
 * Keeps another person's data up to date. Calls `reload` on each touch, every minute while the page is
 * visible, after reconnecting and when the person has synced.
 */
export const LivePersonPage = observer(({ userId, reload, children }: LivePersonPageProps) => {
  const { isConnected, appState, dependents } = GlobalStore;
  const lastSent = findDependent({ dependents }, userId)?.last_synced;
  const isAway = appState === 'background';
  const minute = useMinute();
  useEffect(() => {
    if (!isAway) void reload();
  }, [reload, isAway, isConnected, lastSent, minute]);
  const handleTouch = () => {
    void reload();
    return false;
  };
  return (
    <View onStartShouldSetResponderCapture={handleTouch} style={{ flex: 1 }}>
      {children}
    </View>
  );
});
