import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton } from '@/components/buttons/Button';
import { SegmentedTabs } from '@/components/buttons/SegmentedTabs';
import { InfoSheet } from '@/components/choices/InfoSheet';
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
import { AddSheet } from './AddSheet';
import { AnswerSheet } from './AnswerSheet';
import { CaregiverCard } from './CaregiverCard';
import { DependentCard } from './DependentCard';
import { OwnProvider } from './OwnProvider';
import { useUnsent } from './useUnsent';
import { inviteDependent } from './ways';

const { community } = outsideServices.pages;

interface CaregiversProps extends ScreenProps<'Caregivers'> {
  navigation: StackNavigation;
}

/** Somebody who waits for an answer comes first, and no empty half does. */
function beginsWithDependents(): boolean {
  const { caregivers, dependents } = GlobalStore;
  return countPending(dependents) > 0 || (caregivers.length === 0 && dependents.length > 0);
}

/** Who looks after the person, and whom they look after. */
function Caregivers({ navigation, route }: CaregiversProps) {
  const [tab, setTab] = useState(() => Number(beginsWithDependents()));
  const [open, setOpen] = useState<'info' | 'add' | null>(null);
  const [asked, setAsked] = useState<CaregiverRecord | null>(null);
  const [isRefreshing, setRefreshing] = useState(false);
  const { caregivers, dependents } = GlobalStore;
  const isOwn = tab === 0;
  // A shortcut may lead here while the screen is open.
  const [led, setLed] = useState<typeof route.params>();
  if (led !== route.params) {
    setLed(route.params);
    if (route.params?.showDependent) setTab(1);
  }
  const isTouched = useRef(false);
  const touched =
    <Value,>(act: (value: Value) => void) =>
    (value: Value) => {
      isTouched.current = true;
      act(value);
    };
  // What others have asked and answered meanwhile. Who has begun to do something stays where they are.
  useEffect(() => {
    if (!GlobalStore.isConnected) return;
    void GlobalStore.getUpdatedData().then(() => {
      if (!isTouched.current && countPending(GlobalStore.dependents) > 0) setTab(1);
    });
  }, []);
  const refresh = async () => {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet, { kind: 'info' });
    setRefreshing(true);
    await GlobalStore.getUpdatedData();
    setRefreshing(false);
  };
  const swiped = useSwipe((step) => touched(setTab)(step > 0 ? 1 : 0));
  return (
    <View {...swiped} style={{ flex: 1 }}>
      <Screen
        back
        title={translations.careteam}
        actions={
          <IconButton icon="info" label={translations.checkin_explain} onPress={() => setOpen('info')} />
        }
        onRefresh={refresh}
        refreshing={isRefreshing}
        action={
          <>
            <AppText type="note" style={{ textAlign: 'center' }}>
              {fill(translations.careteam_others_add, { user: GlobalStore.user_name })}
            </AppText>
            {isOwn ? (
              <Button icon="plus" text={translations.addcaregiver} onPress={() => setOpen('add')} />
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
          onTabPress={touched(setTab)}
          counts={[caregivers.length, dependents.length]}
          news={[0, countPending(dependents)]}
        />
        {isOwn && <StillWatching />}
        {isOwn ? (
          <>
            <OwnCaregivers navigation={navigation} setAsked={touched(setAsked)} />
            <OwnProvider navigation={navigation} />
          </>
        ) : (
          <Dependents navigation={navigation} setAsked={setAsked} />
        )}
        <AddSheet visible={open === 'add'} onClose={() => setOpen(null)} navigation={navigation} />
        <AnswerSheet member={asked} isCaregiver={isOwn} onClose={() => setAsked(null)} />
        <InfoSheet
          topic="careteam"
          setting="info_pop_caregiver"
          visible={open === 'info'}
          onClose={() => setOpen(null)}
          more={
            community
              ? {
                  text: translations.community,
                  onPress: () => openPage(navigation, translations.community, community),
                }
              : undefined
          }
        />
      </Screen>
    </View>
  );
}
export default observer(Caregivers);

interface ListProps {
  navigation: StackNavigation;
  setAsked: (member: CaregiverRecord) => void;
}

/** Of whom the person has removed, while the service doesn't know it yet. */
const StillWatching = observer(() => {
  const names = removedWithAccess();
  const lasts = useUnsent(names.length > 0);
  if (!lasts) return null;
  return names.map((name) => (
    <Hint key={name} tone="attention" text={fill(translations.access_waits, { name })} />
  ));
});

const OwnCaregivers = observer(({ navigation, setAsked }: ListProps) => {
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
  const press = (caregiver: CaregiverRecord) => () => {
    if (inviteState(caregiver) === 'declined') setAsked(caregiver);
    else navigation.navigate('ViewCaregiver', { id: caregiver.id });
  };
  return (
    <Card>
      {members.map((one) => (
        <CaregiverCard key={one.id} caregiver={one} onPress={press(one)} />
      ))}
    </Card>
  );
});

const Dependents = observer(({ navigation, setAsked }: ListProps) => {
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
    <GroupOfDependents key={state} title={translations[title]}>
      {members.map((one) => (
        <DependentCard
          key={one.id}
          dependent={one}
          navigation={navigation}
          onDeclined={() => setAsked(one)}
        />
      ))}
    </GroupOfDependents>
  ));
});

const GroupOfDependents = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <>
    <Section title={title} />
    <Card>{children}</Card>
  </>
);
