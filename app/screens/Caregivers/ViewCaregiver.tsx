import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { SkeletonRows } from '@/components/look/Skeleton';
import { DeletedPage } from '@/components/pages/DeletedPage';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { sameId } from '@/domain/basics/same';
import { inviteState } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { CaregiverPage } from './CaregiverPage';
import { DependentPage } from './DependentPage';

interface MemberPage {
  Page: typeof CaregiverPage | typeof DependentPage;
  member: CaregiverRecord;
}

/**
 * Returns the page to show for the member. Undefined if the member is unknown, or is a dependent whose
 * request the user hasn't accepted.
 */
function findPage(caregiver?: CaregiverRecord, dependent?: CaregiverRecord): MemberPage | undefined {
  if (caregiver) return { Page: CaregiverPage, member: caregiver };
  const isApproved = dependent && inviteState(dependent) === 'approved';
  return isApproved ? { Page: DependentPage, member: dependent } : undefined;
}

/** The page of a member of the care team: a caregiver or a dependent. */
function ViewCaregiver({ navigation, route }: ScreenProps<'ViewCaregiver'>) {
  const { id } = route.params;
  const { caregivers, dependents, isConnected } = GlobalStore;
  const [isLoading, setLoading] = useState(isConnected);
  // The member may have accepted or left meanwhile.
  useEffect(() => {
    if (isConnected) void sync.refresh().finally(() => setLoading(false));
  }, [isConnected]);
  const caregiver = caregivers.find((member) => sameId(member.id, id));
  const dependent = dependents.find((member) => sameId(member.id, id));
  // Keep showing a removed member until the page has closed.
  const [closingPage, setClosingPage] = useState<MemberPage>();
  const shown = closingPage ?? findPage(caregiver, dependent);
  if (shown) {
    const { Page, member } = shown;
    /** Runs `write`, which removes the member, and closes the page. If that fails, the page stays. */
    const endAndClose = async (write: () => Promise<void>) => {
      setClosingPage(shown);
      if (await storeOrRestore(write())) navigation.goBack();
      else setClosingPage(undefined);
    };
    return <Page member={member} navigation={navigation} endAndClose={endAndClose} />;
  }
  if (isLoading) {
    return (
      <Screen back title={translations.careteam}>
        <SkeletonRows />
      </Screen>
    );
  }
  return route.params.isDependent || dependent ? (
    <DeletedPage title={translations.dependent_title} icon="user" text={translations.dependent_gone} />
  ) : (
    <DeletedPage title={translations.caregiver_title} icon="user" text={translations.caregiver_gone} />
  );
}
export default observer(ViewCaregiver);
