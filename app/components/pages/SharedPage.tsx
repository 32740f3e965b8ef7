import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { View } from 'react-native';
import GlobalStore from '@/store/GlobalStore';
import type { SharedRecords } from '@/store/SharedRecords';
import { SkeletonRows } from '../look/Skeleton';
import { NotShared } from './NotShared';
import { PersonHeader, type PersonHeaderProps } from './PersonHeader';
import { Screen } from './Screen';

interface SharedPageProps extends PersonHeaderProps {
  of: SharedRecords<unknown>;
  /** Off for a list, which scrolls on its own. */
  scroll?: boolean;
  /** Shows what came. */
  children: React.ReactNode;
}

/**
 * A page of what belongs to somebody else. It opens with the shape of what comes, and every touch asks whether they still
 * share it.
 */
export const SharedPage = observer(({ of: shared, scroll = false, children, ...head }: SharedPageProps) => {
  const { isConnected } = GlobalStore;
  useEffect(() => void shared.load(), [shared, isConnected]);
  const touched = () => {
    if (shared.data !== null) void shared.load();
    return false;
  };
  const hasAnswer = shared.data !== null || shared.outcome === 'answered';
  return (
    <View onStartShouldSetResponderCapture={touched} style={{ flex: 1 }}>
      <Screen scroll={scroll || !hasAnswer} header={<PersonHeader {...head} />}>
        {hasAnswer ? (
          children
        ) : shared.outcome === null ? (
          <SkeletonRows count={5} />
        ) : (
          <NotShared userId={head.userId} outcome={shared.outcome} onRetry={shared.retry} />
        )}
      </Screen>
    </View>
  );
});
