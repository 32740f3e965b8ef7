import { observer } from 'mobx-react';
import { Component } from 'react';
import { PlanPerson } from '@/components/choices/PlanPerson';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';

/** The first step of another care plan: its name and what it is to reach. */
class CarePlanMake extends Component<
  ScreenProps<'CarePlanMake'>,
  { name: string; goal: string; dependentId: Id | null; lacksName: boolean }
> {
  state = { name: '', goal: '', dependentId: null, lacksName: false };

  goOn = () => {
    const { name, goal, dependentId } = this.state;
    // By its name alone, everybody knows whose fever and whose drops these are.
    const lacksName = dependentId !== null && !name.trim();
    this.setState({ lacksName });
    if (lacksName) return;
    const about = { plan_name: name, plan_desc: goal, dependent_id: dependentId };
    this.props.navigation.navigate('CarePlanGoals', { ...about, isNew: false });
  };

  leave = () => {
    this.props.navigation.goBack();
  };

  render() {
    const { name, goal, dependentId, lacksName } = this.state;
    return (
      <WizardPage
        back={this.leave}
        title={translations.create_plan_header}
        subtitle={translations.create_plan_desc}
        action={{ text: translations.continue, onPress: this.goOn }}
      >
        <Card padded>
          <Field
            label={translations.plan_name_label}
            value={name}
            placeholder={translations.pain_care_plan}
            onChangeText={(text) => this.setState({ name: text, lacksName: false })}
            error={lacksName ? translations.plan_cant_empty : undefined}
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
          <PlanPerson
            chosen={dependentId}
            onChoose={(chosen) => this.setState({ dependentId: chosen, lacksName: false })}
          />
        </Card>
      </WizardPage>
    );
  }
}
export default observer(CarePlanMake);
