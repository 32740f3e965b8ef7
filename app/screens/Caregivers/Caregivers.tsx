import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { SegmentedTabs } from '@/components/buttons/SegmentedTabs';
import { InfoButton } from '@/components/choices/InfoButton';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { useSwipe } from '@/components/look/motion';
import { AppText } from '@/components/look/texts';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { outsideServices } from '@/config/outsideServices';
import { countPending, groupMembers, inviteState } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { removedWithAccess } from '@/store/careTeam';
import GlobalStore from '@/store/GlobalStore';
import { AddCaregiverSheet } from './AddCaregiverSheet';
import { DeclinedSheet } from './DeclinedSheet';
import { CaregiverCard } from './CaregiverCard';
import { DependentCard } from './DependentCard';
import { ProviderCard } from './ProviderCard';
import { useShowsWaiting } from './useShowsWaiting';
import { inviteDependent } from './memberActions';

const { community } = outsideServices.pages;

interface CaregiversProps extends ScreenProps<'Caregivers'> {
  navigation: StackNavigation;
}

/**
 * True if the tab of dependents opens first: if one of them waits for an answer, or if only this tab has
 * members.
 */
function startsWithDependents(): boolean {
  const { caregivers, dependents } = GlobalStore;
  return countPending(dependents) > 0 || (caregivers.length === 0 && dependents.length > 0);
}

/** The care team, in two tabs: the user's caregivers, and the dependents whom the user looks after. */
function Caregivers({ navigation, route }: CaregiversProps) {
  const [tab, setTab] = useState(() => Number(startsWithDependents()));
  const [isAdding, setAdding] = useState(false);
  const [declinedMember, setDeclinedMember] = useState<CaregiverRecord | null>(null);
  const [isRefreshing, setRefreshing] = useState(false);
  const { caregivers, dependents } = GlobalStore;
  const showsCaregivers = tab === 0;
  // A link to the dependents may arrive while the screen is open.
  const [handledParams, setHandledParams] = useState<typeof route.params>();
  if (handledParams !== route.params) {
    setHandledParams(route.params);
    if (route.params?.showDependent) setTab(1);
  }
  const hasUserActed = useRef(false);
  /** Wraps a handler to note that the user has done something. */
  const asUserAction =
    <Value,>(act: (value: Value) => void) =>
    (value: Value) => {
      hasUserActed.current = true;
      act(value);
    };
  // Fetch new requests and answers. Then open the dependents if one waits for an answer, unless the user has
  // already pressed something.
  useEffect(() => {
    if (!GlobalStore.isConnected) return;
    void GlobalStore.getUpdatedData().then(() => {
      if (!hasUserActed.current && countPending(GlobalStore.dependents) > 0) setTab(1);
    });
  }, []);
  /** Fetches the care team when the user pulls the list down. Offline, only says so. */
  const refresh = async () => {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet, { kind: 'info' });
    setRefreshing(true);
    await GlobalStore.getUpdatedData();
    setRefreshing(false);
  };
  const swipeHandlers = useSwipe((step) => asUserAction(setTab)(step > 0 ? 1 : 0));
  return (
    <View {...swipeHandlers} style={{ flex: 1 }}>
      <Screen
        back
        title={translations.careteam}
        actions={
          <InfoButton
            topic="careteam"
            setting="info_pop_caregiver"
            more={
              community
                ? {
                    text: translations.community,
                    onPress: () => openPage(navigation, translations.community, community),
                  }
                : undefined
            }
          />
        }
        onRefresh={refresh}
        refreshing={isRefreshing}
        action={
          <>
            <AppText type="note" style={{ textAlign: 'center' }}>
              {fill(translations.careteam_others_add, { user: GlobalStore.user_name })}
            </AppText>
            {showsCaregivers ? (
              <Button icon="plus" text={translations.addcaregiver} onPress={() => setAdding(true)} />
            ) : (
              <Button
                kind="quiet"
                icon="share"
                text={translations.careteam_share_invitation}
                onPress={inviteDependent}
              />
            )}
          </>
        }
      >
        <SegmentedTabs
          source="caregivers"
          tabIndex={tab}
          onTabPress={asUserAction(setTab)}
          counts={[caregivers.length, dependents.length]}
          news={[0, countPending(dependents)]}
        />
        {showsCaregivers && <RemovedWithAccess />}
        {showsCaregivers ? (
          <>
            <CaregiverList navigation={navigation} onDeclinedPress={asUserAction(setDeclinedMember)} />
            <ProviderCard navigation={navigation} />
          </>
        ) : (
          <DependentList navigation={navigation} onDeclinedPress={setDeclinedMember} />
        )}
        <AddCaregiverSheet visible={isAdding} onClose={() => setAdding(false)} navigation={navigation} />
        <DeclinedSheet
          member={declinedMember}
          isCaregiver={showsCaregivers}
          onClose={() => setDeclinedMember(null)}
        />
      </Screen>
    </View>
  );
}
export default observer(Caregivers);

interface ListProps {
  navigation: StackNavigation;
  onDeclinedPress: (member: CaregiverRecord) => void;
}

/** Hints that name removed caregivers who still have access, because the removal isn't sent yet. */
const RemovedWithAccess = observer(() => {
  const names = removedWithAccess();
  const isVisible = useShowsWaiting(names.length > 0);
  if (!isVisible) return null;
  return names.map((name) => (
    <Hint key={name} tone="attention" text={fill(translations.access_waits, { name })} />
  ));
});

const CaregiverList = observer(({ navigation, onDeclinedPress }: ListProps) => {
  const members = groupMembers(GlobalStore.caregivers).flatMap((group) => group.members);
  if (members.length === 0) {
    return (
      <EmptyState
        emoji="🤝"
        title={translations.placeholder_caregivers_title}
        subTitle={translations.placeholder_caregivers_subtitle}
      />
    );
  }
  /** Returns a handler that opens the caregiver's page, or the sheet for a declined invitation. */
  const createPressHandler = (caregiver: CaregiverRecord) => () => {
    if (inviteState(caregiver) === 'declined') onDeclinedPress(caregiver);
    else navigation.navigate('ViewCaregiver', { id: caregiver.id });
  };
  return (
    <Card>
      {members.map((caregiver) => (
        <CaregiverCard key={caregiver.id} caregiver={caregiver} onPress={createPressHandler(caregiver)} />
      ))}
    </Card>
  );
});

const DependentList = observer(({ navigation, onDeclinedPress }: ListProps) => {
  const groups = groupMembers(GlobalStore.dependents);
  if (groups.length === 0) {
    return (
      <EmptyState
        emoji="👵"
        title={translations.placeholder_dependents_title}
        subTitle={translations.placeholder_dependents_subtitle}
      />
    );
  }
  return groups.map(({ state, title, members }) => (
    <DependentGroup key={state} title={translations[title]}>
      {members.map((dependent) => (
        <DependentCard
          key={dependent.id}
          dependent={dependent}
          navigation={navigation}
          onDeclined={() => onDeclinedPress(dependent)}
        />
      ))}
    </DependentGroup>
  ));
});

/** A list of dependents with the same state, such as pending requests, below its title. */
const DependentGroup = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <>
    <Section title={title} />
    <Card>{children}</Card>
  </>
);
