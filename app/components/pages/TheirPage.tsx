import { observer } from 'mobx-react';
import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { dependentOf } from '@/domain/records/careTeam';
import GlobalStore from '@/store/GlobalStore';
import { useMinute } from './useMinute';

interface TheirPageProps {
  /** The number of their account. */
  userId: unknown;
  /** Asks for what is new, and whether they still share it. It always stays the same function. */
  ask: () => Promise<void>;
  children: ReactNode;
}

/**
 * Around all that is somebody else's: it asks at each touch, each minute while the page is in sight, when the connection is
 * back, and when they have sent something.
 */
export const TheirPage = observer(({ userId, ask, children }: TheirPageProps) => {
  const { isConnected, appState, dependents } = GlobalStore;
  const lastSent = dependentOf({ dependents }, userId)?.last_synced;
  const isAway = appState === 'background';
  const minute = useMinute();
  useEffect(() => {
    if (!isAway) void ask();
  }, [ask, isAway, isConnected, lastSent, minute]);
  const touched = () => {
    void ask();
    return false;
  };
  return (
    <View onStartShouldSetResponderCapture={touched} style={{ flex: 1 }}>
      {children}
    </View>
  );
});
