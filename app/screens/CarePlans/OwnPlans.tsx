import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { Hint } from '@/components/lists/Hint';
import { InfoSheet } from '@/components/choices/InfoSheet';
import type { Navigation } from '@/components/pages/navigation';
import { RecordList } from '@/components/lists/RecordList';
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

/** Newest first, with the way to a new one and to the ready-made ones. */
class OwnPlans extends Component<OwnPlansProps, { isExplained: boolean }> {
  state = { isExplained: false };
  list = new ListedPlans();

  makePlan = () => this.props.navigation.navigate('CarePlanMake', { isNew: false });

  openStore = () => this.props.navigation.navigate('CarePlanStore');

  openPlan = ({ id, name }: PlanCard) =>
    this.props.navigation.navigate('CarePlanView', { plan_id: id, plan_name: name });

  explain = (isExplained: boolean) => this.setState({ isExplained });

  render() {
    const { plans, found, isLoading, isRefreshing, refresh } = this.list;
    return (
      <Screen
        back
        scroll={false}
        title={translations.careplan}
        actions={
          <>
            <IconButton icon="info" label={translations.checkin_explain} onPress={() => this.explain(true)} />
            <IconButton icon="compass" label={translations.Store_Beta} onPress={this.openStore} />
          </>
        }
        action={
          !!plans?.length && <Button icon="plus" text={translations.addCarePlan} onPress={this.makePlan} />
        }
      >
        <RecordList
          groups={[{ data: found }]}
          keyOf={(plan) => plan.id}
          extraData={GlobalStore.user_default_plan}
          renderRow={(plan) => <PlanRow plan={plan} onPress={() => this.openPlan(plan)} />}
          isLoading={isLoading}
          onRefresh={refresh}
          refreshing={isRefreshing}
          header={<Head list={this.list} />}
          empty={
            plans?.length ? <NoPlanFound list={this.list} /> : <NoPlan navigation={this.props.navigation} />
          }
        />
        <InfoSheet
          isDelayed
          topic="planlist"
          setting="info_pop_planlist"
          visible={this.state.isExplained}
          onClose={() => this.explain(false)}
        />
      </Screen>
    );
  }
}
export default observer(OwnPlans);

const Head = observer(({ list }: { list: ListedPlans }) => (
  <>
    <PlanSearch list={list} />
    {GlobalStore.lbl_plan_list && list.found.length > 0 && (
      <Hint
        text={translations.plans_header}
        onClose={() => void GlobalStore.updateEnableModule('lbl_plan_list', false)}
      />
    )}
  </>
));
