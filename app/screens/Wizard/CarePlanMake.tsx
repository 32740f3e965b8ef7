import { Component } from 'react';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import translations from '@/i18n/translations';

/** The first step of another care plan: its name and what it is to reach. */
export default class CarePlanMake extends Component<
  ScreenProps<'CarePlanMake'>,
  { name: string; goal: string }
> {
  state = { name: '', goal: '' };

  goOn = () => {
    const { name, goal } = this.state;
    this.props.navigation.navigate('CarePlanGoals', { plan_name: name, plan_desc: goal, isNew: false });
  };

  leave = () => {
    this.props.navigation.goBack();
  };

  render() {
    const { name, goal } = this.state;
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
            onChangeText={(text) => this.setState({ name: text })}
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
      </WizardPage>
    );
  }
}
