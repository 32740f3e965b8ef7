import { observer } from 'mobx-react';
import type { SharedRecords } from '@/store/SharedRecords';
import { SkeletonRows } from '../look/Skeleton';
import { NotShared } from './NotShared';
import { PersonHeader, type PersonHeaderProps } from './PersonHeader';
import { Screen } from './Screen';
import { TheirPage } from './TheirPage';

interface SharedPageProps extends PersonHeaderProps {
  of: SharedRecords<unknown>;
  /** Off for a list, which scrolls on its own. */
  scroll?: boolean;
  /** Shows what came. */
  children: React.ReactNode;
}

/** A page of what belongs to somebody else. It opens with the shape of what comes. */
export const SharedPage = observer(
  ({ of: shared, scroll = false, children, subtitle, ...head }: SharedPageProps) => {
    const hasAnswer = shared.data !== null || shared.outcome === 'answered';
    // Once they have ended it, the name of their plan or medication goes with it.
    const named = hasAnswer || shared.outcome === null ? subtitle : undefined;
    return (
      <TheirPage userId={head.userId} ask={shared.load}>
        <Screen scroll={scroll || !hasAnswer} header={<PersonHeader {...head} subtitle={named} />}>
          {hasAnswer ? (
            children
          ) : shared.outcome === null ? (
            <SkeletonRows count={5} />
          ) : (
            <NotShared userId={head.userId} outcome={shared.outcome} onRetry={shared.retry} />
          )}
        </Screen>
      </TheirPage>
    );
  },
);
