import { observer } from 'mobx-react';
import type { SharedRecords } from '@/store/SharedRecords';
import { SkeletonRows } from '../look/Skeleton';
import { NotShared } from './NotShared';
import { PersonHeader, type PersonHeaderProps } from './PersonHeader';
import { Screen } from './Screen';
import { LivePersonPage } from './LivePersonPage';

interface SharedPageProps extends PersonHeaderProps {
  of: SharedRecords<unknown>;
  /** Set to false if the content is a list that scrolls by itself. */
  scroll?: boolean;
  /** Displays the loaded data. */
  children: React.ReactNode;
}

/** A page with another person's data. Shows placeholders until the data has loaded. */
export const SharedPage = observer(
  ({ of: shared, scroll = false, children, subtitle, ...head }: SharedPageProps) => {
    const hasAnswer = shared.data !== null || shared.outcome === 'answered';
    // After the sharing has ended, the name of the plan or medication is hidden, too.
    const named = hasAnswer || shared.outcome === null ? subtitle : undefined;
    return (
      <LivePersonPage userId={head.userId} reload={shared.load}>
        <Screen scroll={scroll || !hasAnswer} header={<PersonHeader {...head} subtitle={named} />}>
          {hasAnswer ? (
            children
          ) : shared.outcome === null ? (
            <SkeletonRows count={5} />
          ) : (
            <NotShared userId={head.userId} outcome={shared.outcome} onRetry={shared.retry} />
          )}
        </Screen>
      </LivePersonPage>
    );
  },
);
