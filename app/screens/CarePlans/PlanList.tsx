import { makeAutoObservable, computedStruct, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { IconButton } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { RecordList } from '@/components/RecordList';
import { hasScreen, type Navigator } from '@/components/hasScreen';
import type { Navigation } from '@/components/navigation';
import { Row } from '@/components/Row';
import { Screen } from '@/components/Screen';
import { showToast } from '@/components/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { planCards, type PlanCard } from '@/domain/plans/planCards';
import { planPurpose } from '@/domain/plans/planPurposes';
import type { CarePlan, CarePlanSummary } from '@/domain/records';
import { shortMonthText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { sync } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';

interface Props {
  navigation: Navigation & Navigator;
}

/** The person's care plans as the phone keeps them. */
class OwnPlans {
  isRefreshing = false;

  constructor() {
    // The records behind them change with every dose that is counted, and mostly say the same here.
    makeAutoObservable(this, { plans: computedStruct }, { deep: false, autoBind: true });
  }

  get plans(): PlanCard[] | undefined {
    const plans = record<CarePlanSummary[]>(apiEndpoints.GET_PLAN_LIST_STACK);
    const contents = record<{ stacks?: CarePlan[] }>(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
    return plans && planCards(plans, contents?.stacks);
  }

  /** The first records are still on their way. Offline there is nothing to wait for. */
  get isLoading(): boolean {
    return this.plans === undefined && GlobalStore.isConnected;
  }

  async refresh(): Promise<void> {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet);
    this.isRefreshing = true;
    await sync.refresh();
    runInAction(() => (this.isRefreshing = false));
  }
}

/** All care plans, newest first, with the way to a new one. */
class PlanList extends Component<Props> {
  list = new OwnPlans();

  makePlan = () => this.props.navigation.navigate('CarePlanMake');

  openPlan = ({ id, name }: PlanCard) =>
    this.props.navigation.navigate('CarePlanView', { plan_id: id, plan_name: name });

  render() {
    const { plans = [], isLoading, isRefreshing, refresh } = this.list;
    const canOpen = hasScreen(this.props.navigation, 'CarePlanView');
    return (
      <Screen
        back
        scroll={false}
        title={translations.careplan}
        actions={<IconButton icon="plus" label={translations.addCarePlan} onPress={this.makePlan} />}
      >
        <RecordList
          groups={[{ data: plans }]}
          keyOf={(plan) => plan.id}
          extraData={GlobalStore.user_default_plan}
          renderRow={(plan) => (
            <PlanRow plan={plan} onPress={canOpen ? () => this.openPlan(plan) : undefined} />
          )}
          isLoading={isLoading}
          onRefresh={refresh}
          refreshing={isRefreshing}
          empty={
            <EmptyState
              emoji="🌱"
              title={translations.placeholder_planlist_title}
              subTitle={translations.placeholder_planlist_subtitle}
              btnText={translations.placeholder_planlist_btnText}
              btnPress={this.makePlan}
            />
          }
        />
      </Screen>
    );
  }
}
export default observer(PlanList);

const PlanRow = observer(({ plan, onPress }: { plan: PlanCard; onPress?: () => void }) => (
  <Row
    name={plan.name || translations.default_plan_name}
    state={stateOf(plan, String(GlobalStore.user_default_plan) === String(plan.id))}
    emoji={planPurpose(plan.purpose)?.emoji ?? '📋'}
    onPress={onPress}
  />
));

/** Two short lines: how much is in it, and what it is for. */
function stateOf({ purpose, since, items }: PlanCard, isCurrent: boolean): string {
  const name = planPurpose(purpose)?.name;
  const date = since && fill(translations.plan_since, { date: shortMonthText(since) });
  const contents = [countOf(items), date];
  const role = [isCurrent && translations.current, name && translations[name]];
  return [contents, role]
    .map((line) => line.filter(Boolean).join(' · '))
    .filter(Boolean)
    .join('\n');
}

function countOf(items: number): string {
  return items === 0 ? translations.plan_no_items : plural('plan_items', items);
}
