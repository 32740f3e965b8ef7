import { observer } from 'mobx-react';
import { Component } from 'react';
import { PlanPersonRow } from '@/components/choices/PlanPersonRow';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import { findUnusedName } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** The first step of an additional plan: its name, its goal, and the person. */
class CarePlanMake extends Component<
  ScreenProps<'CarePlanMake'>,
  { name: string; goal: string; dependentId: Id | null; problem?: string }
> {
  state = { name: '', goal: '', dependentId: null, problem: undefined };

  /**
   * Returns an error if the name is taken, or missing for somebody else's plan. Lists show only the
   * name, which must tell the persons apart.
   */
  findNameProblem(name: string): string | undefined {
    if (!name) return this.state.dependentId === null ? undefined : translations.plan_cant_empty;
    const isFree = findUnusedName(name, GlobalStore.responses.planlist) === name;
    return isFree ? undefined : fill(translations.plan_their_name_hint, { name });
  }

  openPurposes = () => {
    const { name, goal, dependentId } = this.state;
    const problem = this.findNameProblem(name.trim());
    this.setState({ problem });
    if (problem) return;
    const planParams = { plan_name: name, plan_desc: goal, dependent_id: dependentId };
    this.props.navigation.navigate('CarePlanGoals', { ...planParams, isNew: false });
  };

  goBack = () => {
    this.props.navigation.goBack();
  };

  /** Asks for the name, the goal and the person of an additional plan. Creates nothing yet. */
  render() {
    const { name, goal, dependentId, problem } = this.state;
    return (
      <WizardPage
        back={this.goBack}
        title={translations.create_plan_header}
        subtitle={translations.create_plan_desc}
        action={{ text: translations.continue, onPress: this.openPurposes }}
      >
        <Card padded>
          <Field
            label={translations.plan_name_label}
            value={name}
            placeholder={translations.pain_care_plan}
            onChangeText={(text) => this.setState({ name: text, problem: undefined })}
            error={problem}
            autoCorrect={false}
            returnKeyType="done"
          />
          <Field
            label={translations.plan_goal_label}
            value={goal}
            placeholder={translations.enter_details_such_as_who}
            onChangeText={(text) => this.setState({ goal: text })}
            autoCorrect={false}
            maxLength={250}
            multiline
          />
        </Card>
        <Card>
          <PlanPersonRow
            chosen={dependentId}
            onChoose={(chosen) => this.setState({ dependentId: chosen, problem: undefined })}
          />
        </Card>
      </WizardPage>
    );
  }
}
export default observer(CarePlanMake);
