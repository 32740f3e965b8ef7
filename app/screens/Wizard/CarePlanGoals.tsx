import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, TextButton } from '@/components/buttons/Button';
import type { ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import { conditionPurpose, findPlanPurpose } from '@/domain/plans/planPurposes';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import type { MadePlan } from '@/services/createPlan';
import { beforeGoingOn, ChoiceCards } from './ChoiceCards';
import { OnBack } from './OnBack';
import { PlanMaker } from './PlanMaker';
import { PlanProblem } from './PlanProblem';

const usualOrder = [conditionPurpose, 10, 3, 6, 13, 7, 5, 2, 4, 12, 8];
const orderForOther = [3, 2, 6, 13, 7, 5, 4, 12, conditionPurpose, 10];
const shownAtFirst = 6;

/** What a new care plan is for. */
class CarePlanGoals extends Component<
  ScreenProps<'CarePlanGoals'>,
  { chosen: number | null; showsAll: boolean }
> {
  state = { chosen: null as number | null, showsAll: false };
  maker = new PlanMaker();
  params = this.props.route.params ?? {};
  timer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    if (this.params.isNew) AnalyticsService.trackSingleEvent('s_type_40');
  }

  componentWillUnmount() {
    clearTimeout(this.timer);
  }

  choose = (chosen: number) => {
    if (this.maker.isBusy) return;
    this.setState({ chosen });
    this.goOnWith(chosen);
  };

  /** Of several taps in a row the last one counts. */
  goOnWith = (purpose: number) => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.goOn(purpose), beforeGoingOn);
  };

  goOn = async (purpose: number) => {
    const { isNew = false, plan_name: name = '', plan_desc: desc = '', dependent_id } = this.params;
    if (isNew) return this.welcome(await this.maker.makeFirst(purpose), purpose);
    const { navigation } = this.props;
    if (purpose === conditionPurpose) {
      const about = { plan_name: name, plan_desc: desc, dependent_id };
      navigation.navigate('ChronicCondition', { ...about, isNew });
      return;
    }
    const made = await this.maker.make({ purpose, name, desc, dependentId: dependent_id, isNew });
    if (made) {
      navigation.navigate('SymptomsAsk', { isNew, plan_id: made.planId, plan_name: made.name });
    }
  };

  welcome(made: MadePlan | null, purpose: number) {
    if (!made) return;
    this.props.navigation.navigate('ReachGoalsScreen', {
      plan_id: made.planId,
      plan_name: made.name,
      plan_type: findPlanPurpose(purpose)?.name,
    });
  }

  render() {
    const { chosen, showsAll } = this.state;
    const { isNew = false, isOther = false } = this.params;
    const purposes = isOther ? orderForOther : usualOrder;
    return (
      <WizardPage
        page={4}
        total={8}
        back={!isNew}
        title={translations.health_focus_title}
        action={{ text: translations.continue, onPress: () => this.choose(chosen ?? conditionPurpose) }}
        secondAction={
          <TextButton text={translations.skip} color="label" onPress={() => this.goOnWith(chosen ?? 0)} />
        }
      >
        {isNew && <OnBack />}
        <PlanProblem maker={this.maker} navigation={this.props.navigation} />
        <ChoiceCards
          label={translations.health_focus_title}
          chosen={chosen}
          onChoose={this.choose}
          choices={purposes.slice(0, showsAll ? undefined : shownAtFirst).map((key) => {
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
