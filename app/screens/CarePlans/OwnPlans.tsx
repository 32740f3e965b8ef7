/*
 * Shows the user's own plans from a ListedPlans, which supplies the cards, the search and the
 * refreshing. The screen adds the navigation: to a plan, to the making of a new one and to the
 * store. Without plans, NoPlan takes the place of the list and brings its own button, so the one
 * at the screen's edge is left out.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { Hint } from '@/components/lists/Hint';
import { InfoButton } from '@/components/choices/InfoButton';
import type { Navigation } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
import { ShakingView } from '@/components/look/ShakingView';
import { Screen } from '@/components/pages/Screen';
import type { PlanCard } from '@/domain/plans/planCards';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ListedPlans } from './ListedPlans';
import { NoPlan } from './NoPlan';
import { NoPlanFound, PlanRow, PlanSearch } from './PlanRows';

interface OwnPlansProps {
  navigation: Navigation;
}

/** Lists the user's care plans, newest first. Buttons lead to a new plan and to the plan store. */
class OwnPlans extends Component<OwnPlansProps> {
  /**
   * Made without shared plans, the list reads the user's own records. It belongs to this screen
   * instance, so the search text lasts as long as the screen does.
   */
  list = new ListedPlans();

  /**
   * NoPlan opens the same screen with isNew set to true; from here, the user already has plans.
   */
  openNewPlan = () => this.props.navigation.navigate('CarePlanMake', { isNew: false });

  openStore = () => this.props.navigation.navigate('CarePlanStore');

  openPlan = ({ id, name }: PlanCard) =>
    this.props.navigation.navigate('CarePlanView', { plan_id: id, plan_name: name });

  render() {
    // Taking refresh off the list is fine, as ListedPlans binds its methods automatically.
    const { plans, foundPlans, isLoading, isRefreshing, refresh } = this.list;
    // The button's condition is turned into a boolean, since a length of 0 would otherwise be
    // handed on as a number to render.
    return (
      <Screen
        back
        scroll={false}
        title={translations.careplan}
        actions={
          <>
            <InfoButton isDelayed topic="planlist" setting="info_pop_planlist" />
            <IconButton icon="compass" label={translations.Store_Beta} onPress={this.openStore} />
          </>
        }
        action={
          !!plans?.length && (
            <ShakingView delay={3_000}>
              <Button icon="plus" text={translations.addCarePlan} onPress={this.openNewPlan} />
            </ShakingView>
          )
        }
      >
        <RecordList
          groups={[{ data: foundPlans }]}
          keyOf={(plan) => plan.id}
          extraData={GlobalStore.user_default_plan}
          renderRow={(plan) => <PlanRow plan={plan} onPress={() => this.openPlan(plan)} />}
          isLoading={isLoading}
          onRefresh={refresh}
          refreshing={isRefreshing}
          header={<ListHeader list={this.list} />}
          empty={
            plans?.length ? <NoPlanFound list={this.list} /> : <NoPlan navigation={this.props.navigation} />
          }
        />
      </Screen>
    );
  }
}
export default observer(OwnPlans);

/**
 * The hint is left out while no plan is listed, be it for lack of plans or because the search
 * finds none. Closing it switches off lbl_plan_list, the same setting that decides whether it
 * shows.
 */
const ListHeader = observer(({ list }: { list: ListedPlans }) => (
  <>
    <PlanSearch list={list} />
    {GlobalStore.lbl_plan_list && list.foundPlans.length > 0 && (
      <Hint
        text={translations.plans_header}
        onClose={() => void GlobalStore.updateEnableModule('lbl_plan_list', false)}
      />
    )}
  </>
));
