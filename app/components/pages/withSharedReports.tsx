import { observer } from 'mobx-react';
import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import type { ReportParams } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { othersReports } from '@/store/othersReports';
import { PageOwnerId } from '../pictures/PageOwnerId';
import { NotShared } from './NotShared';
import { PersonHeader } from './PersonHeader';
import { Screen } from './Screen';
import { LivePersonPage } from './LivePersonPage';

interface PageProps {
  route: { params?: Pick<ReportParams, 'user_id'> };
}

/**
 * Lets a report page show another person's data: with a `user_id` parameter, it displays their reports as
 * long as they share them.
 */
export function withSharedReports<Props extends PageProps>(Page: ComponentType<Props>) {
  return function OwnOrOthers(props: Props) {
    const userId = props.route.params?.user_id;
    if (userId == null) return <Page {...props} />;
    return (
      <SharedReports key={userId} userId={userId}>
        <Page {...props} />
      </SharedReports>
    );
  };
}

const SharedReports = observer(({ userId, children }: { userId: number | string; children: ReactNode }) => {
  const [source] = useState(() => othersReports(userId));
  useEffect(() => {
    const release = source.hold();
    // React ends this effect before those of the page, which would fetch the released data once more.
    return () => queueMicrotask(release);
  }, [source]);
  return (
    <PageOwnerId.Provider value={userId}>
      <LivePersonPage userId={userId} reload={source.confirm}>
        {source.isRefused ? (
          <Screen header={<PersonHeader userId={userId} title={translations.others_reports} />}>
            <NotShared userId={userId} outcome="refused" onRetry={source.askAgain} />
          </Screen>
        ) : (
          children
        )}
      </LivePersonPage>
    </PageOwnerId.Provider>
  );
});
