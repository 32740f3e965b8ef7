import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, TextButton } from '@/components/buttons/Button';
import type { ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import { conditionPurpose, findPlanPurpose } from '@/domain/plans/planPurposes';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import type { CreatedPlan } from '@/services/createPlan';
import { goOnDelayMs, ChoiceCards } from './ChoiceCards';
import { BackHandling } from './BackHandling';
import { PlanCreator } from './PlanCreator';
import { PlanCreationState } from './PlanCreationState';

const purposeIds = [conditionPurpose, 10, 3, 6, 13, 7, 5, 2, 4, 12, 8];
const purposeIdsForOther = [3, 2, 6, 13, 7, 5, 4, 12, conditionPurpose, 10];
const initialCount = 6;

/** The step that asks for the purpose of a new plan. */
class CarePlanGoals extends Component<
  ScreenProps<'CarePlanGoals'>,
  { chosen: number | null; showsAll: boolean }
> {
  state = { chosen: null as number | null, showsAll: false };
  creator = new PlanCreator();
  params = this.props.route.params ?? {};
  goOnTimer?: ReturnType<typeof setTimeout>;

  /** Counts for the analytics that a new user sees this step. */
  componentDidMount() {
    if (this.params.isNew) AnalyticsService.trackSingleEvent('s_type_40');
  }

  componentWillUnmount() {
    clearTimeout(this.goOnTimer);
  }

  choosePurpose = (chosen: number) => {
    if (this.creator.isBusy) return;
    this.setState({ chosen });
    this.goOnAfterDelay(chosen);
  };

  /** Goes on after a short delay. Another tap within the delay replaces the choice. */
  goOnAfterDelay = (purpose: number) => {
    clearTimeout(this.goOnTimer);
    this.goOnTimer = setTimeout(() => void this.createPlan(purpose), goOnDelayMs);
  };

  /**
   * Creates the plan, and opens the next step. A further plan for a condition is created by that step, which
   * asks for the condition.
   */
  createPlan = async (purpose: number) => {
    const { isNew = false, plan_name: name = '', plan_desc: desc = '', dependent_id } = this.params;
    if (isNew) return this.openBenefits(await this.creator.createFirst(purpose), purpose);
    const { navigation } = this.props;
    if (purpose === conditionPurpose) {
      const planParams = { plan_name: name, plan_desc: desc, dependent_id };
      navigation.navigate('ChronicCondition', { ...planParams, isNew });
      return;
    }
    const plan = await this.creator.create({ purpose, name, desc, dependentId: dependent_id, isNew });
    if (plan) {
      navigation.navigate('SymptomsAsk', { isNew, plan_id: plan.planId, plan_name: plan.name });
    }
  };

  /**
   * Opens the page with the benefits of the app, after a new user's first plan was created. Does nothing if
   * that has failed.
   */
  openBenefits(plan: CreatedPlan | null, purpose: number) {
    if (!plan) return;
    this.props.navigation.navigate('ReachGoalsScreen', {
      plan_id: plan.planId,
      plan_name: plan.name,
      plan_type: findPlanPurpose(purpose)?.name,
    });
  }

  /**
   * Asks for the purpose of a new plan, such as managing a condition or a better mood. Sets no goals, despite
   * the screen's name.
   */
  render() {
    const { chosen, showsAll } = this.state;
    const { isNew = false, isOther = false } = this.params;
    const purposes = isOther ? purposeIdsForOther : purposeIds;
    return (
      <WizardPage
        page={4}
        total={8}
        back={!isNew}
        title={translations.health_focus_title}
        action={{
          text: translations.continue,
          onPress: () => this.choosePurpose(chosen ?? conditionPurpose),
        }}
        secondAction={
          <TextButton
            text={translations.skip}
            color="label"
            onPress={() => this.goOnAfterDelay(chosen ?? 0)}
          />
        }
      >
        {isNew && <BackHandling />}
        <PlanCreationState creator={this.creator} navigation={this.props.navigation} />
        <ChoiceCards
          label={translations.health_focus_title}
          chosen={chosen}
          onChoose={this.choosePurpose}
          choices={purposes.slice(0, showsAll ? undefined : initialCount).map((key) => {
            const { name, emoji } = findPlanPurpose(key)!;
            return { key, emoji, name: translations[name] };
          })}
        />
        {!showsAll && (
          <Button
            kind="quiet"
            icon="down"
            text={translations.show_more}
            onPress={() => this.setState({ showsAll: true })}
          />
        )}
      </WizardPage>
    );
  }
}
export default observer(CarePlanGoals);
