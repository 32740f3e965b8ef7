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

interface Shown {
  Page: typeof CaregiverPage | typeof DependentPage;
  member: CaregiverRecord;
}

function shownAs(caregiver?: CaregiverRecord, dependent?: CaregiverRecord): Shown | undefined {
  if (caregiver) return { Page: CaregiverPage, member: caregiver };
  const isIn = dependent && inviteState(dependent) === 'approved';
  return isIn ? { Page: DependentPage, member: dependent } : undefined;
}

/** Somebody of the care team: one who looks after the person, or one whom the person looks after. */
function ViewCaregiver({ navigation, route }: ScreenProps<'ViewCaregiver'>) {
  const { id } = route.params;
  const { caregivers, dependents, isConnected } = GlobalStore;
  const [isAsking, setAsking] = useState(isConnected);
  // The other side may have changed its mind.
  useEffect(() => {
    if (isConnected) void sync.refresh().finally(() => setAsking(false));
  }, [isConnected]);
  const caregiver = caregivers.find((one) => sameId(one.id, id));
  const dependent = dependents.find((one) => sameId(one.id, id));
  // Whoever goes from here stays until the page has closed.
  const [leaving, setLeaving] = useState<Shown>();
  const shown = leaving ?? shownAs(caregiver, dependent);
  if (shown) {
    const { Page, member } = shown;
    const partWith = async (write: () => Promise<void>) => {
      setLeaving(shown);
      if (await storeOrRestore(write())) navigation.goBack();
      else setLeaving(undefined);
    };
    return <Page member={member} navigation={navigation} partWith={partWith} />;
  }
  if (isAsking) {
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
