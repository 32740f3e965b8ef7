/*
 * Shows a care plan, choosing first between the user's own plan and a read-only view of somebody
 * else's. For an own plan, OwnPlan creates one PlanPage, which holds the state that the list, the
 * menus, the sheets and the question before deleting share. These parts don't talk to each other:
 * a tap calls a method of the page, and the observing components redraw from what it changed.
 * Reactions and the tab listener live from mounting to unmounting.
 */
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
  belongsToAccount,
  keyOfItem,
  PlanPage,
  type PageItem,
  type PlanNavigation,
  type PlanPageParams,
} from './PlanPage';
import { PlanSettingsSheet } from './PlanSettingsSheet';
import { SectionMenu } from './SectionMenu';

/**
 * The plan_name goes to OthersPlanView; an own plan takes its title from the PlanPage.
 */
interface Params extends PlanPageParams {
  plan_name?: string;
  /** The owner's user id, if the plan belongs to somebody whom the user looks after. */
  dependent?: Id | string;
}

interface Props {
  navigation: PlanNavigation & Navigation;
  route: { params?: Params };
}

/** The page of a care plan with all of its items. As a tab, it shows the default plan. */
export default function CarePlanView({ navigation, route: { params = {} } }: Props) {
  const { plan_id, dependent } = params;
  // The key starts a new page if a link opens another plan while this screen is shown.
  return <OwnOrOthersPlan key={`${plan_id} ${dependent}`} navigation={navigation} params={params} />;
}

/** Shows the user's own plan, or somebody else's, read-only. */
function OwnOrOthersPlan({ navigation, params }: { navigation: Props['navigation']; params: Params }) {
  const { plan_id, dependent, plan_name } = params;
  // Decided only once: a plan that is deleted here counts as the user's own until the screen has closed.
  const [isOwn] = useState(
    () => dependent === undefined && (plan_id === undefined || belongsToAccount(plan_id)),
  );
  // A plan counts as somebody else's if a dependent is given, or if its id doesn't belong to the
  // account.
  if (isOwn) return <OwnPlan navigation={navigation} params={params} />;
  return (
    <OthersPlanView planId={Number(plan_id)} dependent={dependent} name={plan_name} navigation={navigation} />
  );
}

interface OwnPlanProps {
  navigation: Props['navigation'];
  params: PlanPageParams;
}

/**
 * Holds the PlanPage for as long as the screen shows one plan. It reads its props for that only
 * when it is constructed, so new parameters take effect only through the key in CarePlanView:
 * going from plan 3 to plan 4 changes "3 undefined" to "4 undefined", and React builds everything
 * anew.
 */
class OwnPlan extends Component<OwnPlanProps> {
  list = createRef<RecordListHandle>();
  /**
   * Has to stay below `list`, because class fields are set in order and the page is given that
   * ref.
   */
  page = new PlanPage(this.props.params, this.props.navigation, this.list);
  cleanups: (() => void)[] = [];

  componentDidMount() {
    const { page, list } = this;
    const { navigation } = this.props;
    // Both calls return a function that ends what they started. While the lessons are shown, no
    // item list is mounted and `list.current` is null, so pressing the tab does nothing here.
    this.cleanups = [page.startReactions(), navigation.addListener('tabPress', () => list.current?.toTop())];
  }

  componentWillUnmount() {
    // Without this, the listener and the reactions would go on working for a page that is gone.
    this.cleanups.forEach((stop) => stop());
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

/**
 * Lays out the page and everything that opens above it. The sheets and the menu stand beside the
 * Screen, so they are there for both views. The question before deleting is mounted while there is
 * an item to delete, and its visibility is a separate state. The confetti is limited to the tab,
 * and its flag is reset at the end so that it doesn't play again.
 */
const PlanScreen = observer(({ page, navigation, list }: PlanScreenProps) => {
  const { isTab } = page;
  // Both are needed: if the plan has no template, ViewTabs is hidden, and a page left on the
  // lessons would offer no way back to the items.
  const isOnLessons = page.showsLessons && page.templateId !== undefined;
  return (
    <>
      <Screen
        tab={isTab}
        back={!isTab}
        scroll={isOnLessons}
        title={page.name}
        subtitle={page.plan && page.isDefault ? translations.current_default : undefined}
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
            <ViewTabs page={page} />
            <PlanLessons planId={page.planId!} templateId={page.templateId!} />
          </>
        ) : (
          <ItemList page={page} navigation={navigation} list={list} />
        )}
      </Screen>
      <SectionMenu page={page} />
      <AddTreatmentSheet page={page} />
      <PlanSettingsSheet page={page} />
      {page.itemToDelete && (
        <DeleteItemQuestion
          {...page.itemToDelete}
          visible={page.isAskingToDelete}
          onDelete={() => void page.deleteItem()}
          onClose={page.cancelDeletion}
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

/** Tabs for the plan and its lessons. Hidden if it has none. */
const ViewTabs = observer(({ page }: { page: PlanPage }) =>
  page.templateId === undefined ? null : (
    <Tabs
      options={[
        { key: 'plan', label: translations.careplantab },
        { key: 'lessons', label: translations.lessons_header },
      ]}
      value={page.showsLessons ? 'lessons' : 'plan'}
      onChange={page.showView}
    />
  ),
);

const ItemList = observer(({ page, navigation, list }: PlanScreenProps) => {
  // Makes a group for each tracker, in the page's order, and drops the empty ones: trackers with
  // 2, 0 and 1 items give two groups. Each item carries its kind, which its row and its deletion
  // need. Without any items, `groups` is empty.
  const groups = page.trackers
    .map((tracker) => ({
      title: translations[tracker.title],
      menu: {
        label: `${translations[tracker.title]}: ${translations.more_options}`,
        onPress: () => page.setMenu(tracker),
      },
      data: page.itemsOf(tracker.kind).map((item): PageItem => ({ kind: tracker.kind, item })),
    }))
    .filter(({ data }) => data.length > 0);
  // The sheet for adding applies the same test to its own visibility, so the button is offered
  // only when the sheet can open.
  const canAdd = page.trackers.some(page.canAdd);
  // False once the user has closed it or while the plan has no items; React draws nothing for
  // false.
  const hint = GlobalStore.lbl_plan_info && groups.length > 0 && (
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
      renderRow={(pageItem) => <PageItemRow page={page} pageItem={pageItem} />}
      header={
        <View style={{ gap: 10 }}>
          <ViewTabs page={page} />
          {page.isTab ? <FormerPlanHint>{hint}</FormerPlanHint> : hint}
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
              <TextButton text={translations.edit_trackers} onPress={page.openTrackerSettings} />
            )}
          </>
        ) : undefined
      }
      empty={<EmptyPlan page={page} canAdd={canAdd} navigation={navigation} />}
    />
  );
});

/**
 * A row to swipe, tap or hold. Swiping and holding both lead to the same question, and the item is
 * deleted only when page.deleteItem is called from there.
 */
const PageItemRow = observer(({ page, pageItem }: { page: PlanPage; pageItem: PageItem }) => {
  const ask = () => page.askToDelete(pageItem);
  const { kind, item } = pageItem;
  return (
    <SwipeRow
      action={{
        text: translations.delete,
        icon: 'trash',
        label: fill(translations.delete_named, { name: itemName(item) }),
        onPress: ask,
      }}
    >
      <PlanItemRow kind={kind} item={item} onPress={page.createItemOpener(pageItem)} onLongPress={ask} />
    </SwipeRow>
  );
});

/**
 * ItemList passes canAdd on, so the footer and the empty state agree.
 */
interface EmptyPlanProps extends Pick<PlanScreenProps, 'page' | 'navigation'> {
  canAdd: boolean;
}

/**
 * Chooses what stands in place of the items. The order matters: a missing plan comes first, as the
 * later cases offer to fill a plan that exists.
 */
const EmptyPlan = observer(({ page, canAdd, navigation }: EmptyPlanProps) => {
  if (!page.plan && page.isTab) return <NoPlan navigation={navigation} />;
  // The plan was deleted, here or on another phone.
  if (!page.plan) return <EmptyState emoji="🌱" title={translations.plan_not_there} />;
  // Nothing can be added with the present trackers, but the user may choose others, so the button
  // leads to their settings instead.
  if (!canAdd && page.canChooseTrackers) {
    return (
      <EmptyState
        emoji="🌱"
        title={translations.plan_placeholder_heading}
        subTitle={translations.plan_placeholder_sub_heading}
        btnText={translations.plan_placeholder_btn}
        btnPress={page.openTrackerSettings}
      />
    );
  }
  // Either something can be added, and the button opens the sheet, or the user can neither add nor
  // choose trackers, and only the title remains.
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
