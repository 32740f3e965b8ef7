import { observer } from 'mobx-react';
import { Component, createRef, useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton, TextButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { FormerPlanHint } from '@/components/choices/FormerPlanHint';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import { AnimationModal } from '@/components/sheets/overlays';
import { DeleteItemQuestion } from '@/components/planItem/DeleteItemQuestion';
import { PlanItemRow } from '@/components/planItem/PlanItemRow';
import { RecordList, type RecordListHandle } from '@/components/lists/RecordList';
import { Screen } from '@/components/pages/Screen';
import { SwipeRow } from '@/components/lists/SwipeRow';
import { Tabs } from '@/components/buttons/Tabs';
import { itemName } from '@/domain/planItems/itemWords';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { NoPlan } from '@/screens/CarePlans/NoPlan';
import { PlanLessons } from '@/screens/Lessons/PlanLessons';
import GlobalStore from '@/store/GlobalStore';
import { AddTreatmentSheet } from './AddTreatmentSheet';
import { MedicationNotes } from './MedicationNotes';
import { OthersPlanView } from './OthersPlanView';
import {
  isOwnPlan,
  keyOfItem,
  PlanPage,
  type PageItem,
  type PlanNavigation,
  type PlanPageParams,
} from './PlanPage';
import { PlanSettingsSheet } from './PlanSettingsSheet';
import { SectionMenu } from './SectionMenu';

interface Params extends PlanPageParams {
  plan_name?: string;
  /** The user whose plan it is, when the person looks after them. */
  dependent?: Id | string;
}

interface Props {
  navigation: PlanNavigation & Navigation;
  route: { params?: Params };
}

/** One care plan with all that is in it. As a tab it shows the current one. */
export default function CarePlanView({ navigation, route: { params = {} } }: Props) {
  const { plan_id, dependent } = params;
  // Whoever is already here may be led on to another plan.
  return <OpenPlan key={`${plan_id} ${dependent}`} navigation={navigation} params={params} />;
}

function OpenPlan({ navigation, params }: { navigation: Props['navigation']; params: Params }) {
  const { plan_id, dependent, plan_name } = params;
  // Only at first: one that is deleted here stays the person's own until the screen has gone.
  const [isOwn] = useState(() => dependent === undefined && (plan_id === undefined || isOwnPlan(plan_id)));
  if (isOwn) return <OwnPlan navigation={navigation} params={params} />;
  return (
    <OthersPlanView planId={Number(plan_id)} dependent={dependent} name={plan_name} navigation={navigation} />
  );
}

interface OwnPlanProps {
  navigation: Props['navigation'];
  params: PlanPageParams;
}

class OwnPlan extends Component<OwnPlanProps> {
  page = new PlanPage(this.props.params, this.props.navigation);
  list = createRef<RecordListHandle>();
  stops: (() => void)[] = [];

  componentDidMount() {
    const { page, list } = this;
    const { navigation } = this.props;
    this.stops = [page.follow(), navigation.addListener('tabPress', () => list.current?.toTop())];
  }

  componentWillUnmount() {
    this.stops.forEach((stop) => stop());
  }

  render() {
    return <PlanScreen page={this.page} navigation={this.props.navigation} list={this.list} />;
  }
}

interface PlanScreenProps {
  page: PlanPage;
  navigation: Navigation;
  list: React.RefObject<RecordListHandle | null>;
}

const PlanScreen = observer(({ page, navigation, list }: PlanScreenProps) => {
  const { isTab } = page;
  const isOnLessons = page.showsLessons && page.templateId !== undefined;
  return (
    <>
      <Screen
        tab={isTab}
        back={!isTab}
        scroll={isOnLessons}
        title={page.name}
        subtitle={page.plan && page.isCurrent ? translations.current_default : undefined}
        isOthers={!GlobalStore.isOwnPlan(page.plan?.key)}
        actions={
          <>
            {isTab && (
              <IconButton
                icon="list"
                label={translations.careplan}
                onPress={() => navigation.navigate('CarePlans')}
              />
            )}
            {page.plan && (
              <IconButton icon="settings" label={translations.edit_care_plan} onPress={page.openSettings} />
            )}
          </>
        }
      >
        {isOnLessons ? (
          <>
            <Views page={page} />
            <PlanLessons planId={page.planId!} templateId={page.templateId!} />
          </>
        ) : (
          <Items page={page} navigation={navigation} list={list} />
        )}
      </Screen>
      <SectionMenu page={page} />
      <AddTreatmentSheet page={page} />
      <PlanSettingsSheet page={page} />
      {page.deleting && (
        <DeleteItemQuestion
          {...page.deleting}
          visible={page.asksToDelete}
          onDelete={() => void page.remove()}
          onClose={page.keep}
        />
      )}
      <AnimationModal
        visible={GlobalStore.loadConfetti && isTab}
        emoji="🎉"
        animationFinish={() => GlobalStore.setLoadConfetti(false)}
      />
    </>
  );
});

/** The plan and its lessons, for one that came from the store. */
const Views = observer(({ page }: { page: PlanPage }) =>
  page.templateId === undefined ? null : (
    <Tabs
      options={[
        { key: 'plan', label: translations.careplantab },
        { key: 'lessons', label: translations.lessons_header },
      ]}
      value={page.showsLessons ? 'lessons' : 'plan'}
      onChange={page.show}
    />
  ),
);

const Items = observer(({ page, navigation, list }: PlanScreenProps) => {
  const groups = page.kinds
    .map((tracker) => ({
      title: translations[tracker.title],
      menu: {
        label: `${translations[tracker.title]}: ${translations.more_options}`,
        onPress: () => page.setMenu(tracker),
      },
      data: page.itemsOf(tracker.kind).map((item): PageItem => ({ kind: tracker.kind, item })),
    }))
    .filter(({ data }) => data.length > 0);
  const canAdd = page.kinds.some(page.canAdd);
  const info = GlobalStore.lbl_plan_info && groups.length > 0 && (
    <Hint
      text={translations.plan_detail_header}
      onClose={() => void GlobalStore.updateEnableModule('lbl_plan_info', false)}
    />
  );
  return (
    <RecordList
      ref={list}
      groups={groups}
      keyOf={keyOfItem}
      renderRow={(one) => <PageItemRow page={page} one={one} />}
      header={
        <View style={{ gap: 10 }}>
          <Views page={page} />
          {page.isTab ? <FormerPlanHint>{info}</FormerPlanHint> : info}
          <MedicationNotes page={page} />
        </View>
      }
      footer={
        canAdd || page.canChooseTrackers ? (
          <>
            {canAdd && (
              <Button
                kind="quiet"
                icon="plus"
                text={translations.add_treatment}
                onPress={() => page.setAdding(true)}
              />
            )}
            {page.canChooseTrackers && (
              <TextButton text={translations.edit_trackers} onPress={page.chooseTrackers} />
            )}
          </>
        ) : undefined
      }
      empty={<NothingHere page={page} canAdd={canAdd} navigation={navigation} />}
    />
  );
});

const PageItemRow = observer(({ page, one }: { page: PlanPage; one: PageItem }) => {
  const ask = () => page.askToDelete(one);
  const { kind, item } = one;
  return (
    <SwipeRow
      action={{
        text: translations.delete,
        icon: 'trash',
        label: fill(translations.delete_named, { name: itemName(item) }),
        onPress: ask,
      }}
    >
      <PlanItemRow kind={kind} item={item} onPress={page.opener(one)} onLongPress={ask} />
    </SwipeRow>
  );
});

interface NothingHereProps extends Pick<PlanScreenProps, 'page' | 'navigation'> {
  canAdd: boolean;
}

const NothingHere = observer(({ page, canAdd, navigation }: NothingHereProps) => {
  if (!page.plan && page.isTab) return <NoPlan navigation={navigation} />;
  // It was deleted, here or on another phone.
  if (!page.plan) return <EmptyState emoji="🌱" title={translations.plan_not_there} />;
  if (!canAdd && page.canChooseTrackers) {
    return (
      <EmptyState
        emoji="🌱"
        title={translations.plan_placeholder_heading}
        subTitle={translations.plan_placeholder_sub_heading}
        btnText={translations.plan_placeholder_btn}
        btnPress={page.chooseTrackers}
      />
    );
  }
  return (
    <EmptyState
      emoji="🌱"
      title={translations.plan_placeholder_heading}
      subTitle={canAdd ? translations.add_treatment_header : undefined}
      btnText={canAdd ? translations.add_treatment : undefined}
      btnPress={canAdd ? () => page.setAdding(true) : undefined}
    />
  );
});
