/*
 * Wraps a report page so that the route decides whose reports it shows. Without a `user_id` the
 * page renders as it is; otherwise it gets that person's number through context, inside a wrapper
 * that keeps asking whether they still share.
 */
import { observer } from 'mobx-react';
import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import type { ReportParams } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { othersReports } from '@/store/othersReports';
import { WhosePage } from '../pictures/WhosePage';
import { NotShared } from './NotShared';
import { PersonHeader } from './PersonHeader';
import { Screen } from './Screen';
import { TheirPage } from './TheirPage';

interface PageProps {
  route: { params?: Pick<ReportParams, 'user_id'> };
}

/** A page of reports that may be about somebody else: with their number, it shows theirs as long as they share them. */
export function ofAnybody<Props extends PageProps>(Page: ComponentType<Props>) {
  return function OwnOrOthers(props: Props) {
    const userId = props.route.params?.user_id;
    // Loose equality catches both null and undefined, while a `user_id` of 0 would still count as
    // somebody else.
    if (userId == null) return <Page {...props} />;
    return (
      <Shared key={userId} userId={userId}>
        <Page {...props} />
      </Shared>
    );
  };
}

const Shared = observer(({ userId, children }: { userId: number | string; children: ReactNode }) => {
  // Created once per mount, which keeps `source.confirm` stable for the effect in `TheirPage`. The
  // `key` above remounts this for another person.
  const [source] = useState(() => othersReports(userId));
  useEffect(() => source.hold(), [source]);
  return (
    <WhosePage.Provider value={userId}>
      <TheirPage userId={userId} ask={source.confirm}>
        {source.isRefused ? (
          <Screen header={<PersonHeader userId={userId} title={translations.others_reports} />}>
            <NotShared userId={userId} outcome="refused" onRetry={source.askAgain} />
          </Screen>
        ) : (
          children
        )}
      </TheirPage>
    </WhosePage.Provider>
  );
});
