import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { SkeletonRows } from '@/components/look/Skeleton';
import { GonePage } from '@/components/pages/GonePage';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { sameId } from '@/domain/basics/same';
import { inviteState } from '@/domain/records/careTeam';
import translations from '@/i18n/translations';
import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { CaregiverPage } from './CaregiverPage';
import { DependentPage } from './DependentPage';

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
  if (caregiver) return <CaregiverPage member={caregiver} navigation={navigation} />;
  if (dependent && inviteState(dependent) === 'approved') {
    return <DependentPage member={dependent} navigation={navigation} />;
  }
  if (isAsking) {
    return (
      <Screen back title={translations.careteam}>
        <SkeletonRows />
      </Screen>
    );
  }
  return route.params.isDependent || dependent ? (
    <GonePage title={translations.dependent_title} icon="user" text={translations.dependent_gone} />
  ) : (
    <GonePage title={translations.caregiver_title} icon="user" text={translations.caregiver_gone} />
  );
}
export default observer(ViewCaregiver);
