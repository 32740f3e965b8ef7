import { observer } from 'mobx-react';
import { Component } from 'react';
import { TextButton } from '@/components/buttons/Button';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import { conditionPurpose } from '@/domain/plans/planPurposes';
import { tabsRoute } from '@/domain/catalogues/route';
import translations, { type TextKey } from '@/i18n/translations';
import { AnalyticsService, reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { withoutPlanKey } from '@/store/plans';
import { writeStored } from '@/store/stored';
import { beforeGoingOn, ChoiceCards } from './ChoiceCards';
import { OnBack } from './OnBack';
import { hasTakenFirstSteps, PlanMaker } from './PlanMaker';
import { PlanProblem } from './PlanProblem';

interface Reason {
  key: number;
  name: TextKey;
  about: TextKey;
  emoji: string;
  /** The purpose of the plan that it leads to. Without one the person is asked for it. */
  purpose?: number;
}

const reasons: readonly Reason[] = [
  {
    key: 1,
    name: 'reason_medication',
    about: 'reason_medication_desc',
    emoji: '💊',
    purpose: conditionPurpose,
  },
  {
    key: 2,
    name: 'reason_condition',
    about: 'reason_condition_desc',
    emoji: '🩺',
    purpose: conditionPurpose,
  },
  { key: 3, name: 'reason_symptom', about: 'reason_symptom_desc', emoji: '😖', purpose: conditionPurpose },
  { key: 4, name: 'reason_wellbeing', about: 'reason_wellbeing_desc', emoji: '🌱', purpose: 10 },
  { key: 0, name: 'Other', about: 'reason_other_desc', emoji: '✨' },
];

/** Why a new person is here. Their first plan is made from it. */
class ReasonScreen extends Component<ScreenProps<'Reason'>, { chosen: number | null }> {
  state = { chosen: null };
  maker = new PlanMaker();
  timer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_reason_32');
    void this.leaveIfDone();
  }

  componentWillUnmount() {
    clearTimeout(this.timer);
  }

  /** An address or a browser's history can lead here long after the first steps. */
  async leaveIfDone() {
    if (await hasTakenFirstSteps()) resetTo(this.props.navigation, tabsRoute('Check-In'));
  }

  choose = (chosen: number) => {
    if (this.maker.isBusy) return;
    this.setState({ chosen });
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.goOn(reasons.find(({ key }) => key === chosen)!), beforeGoingOn);
  };

  goOn = async ({ purpose, name }: Reason) => {
    const { navigation } = this.props;
    if (purpose === undefined) {
      const params = { plan_name: '', plan_desc: '', isNew: true, isOther: true };
      resetTo(navigation, { name: 'CarePlanGoals', params });
      return;
    }
    const made = await this.maker.makeFirst(purpose);
    if (!made) return;
    const { planId: plan_id, name: plan_name } = made;
    navigation.navigate('ReachGoalsScreen', { plan_id, plan_name, plan_type: name });
  };

  /** Today has another beginning for them. From then on the app opens without a plan, too. */
  goWithoutPlan = async () => {
    await writeStored(withoutPlanKey, GlobalStore.user_id).catch(reportError);
    resetTo(this.props.navigation, tabsRoute('Reminders'));
  };

  render() {
    return (
      <WizardPage
        page={4}
        total={8}
        title={translations.reason_title}
        subtitle={translations.reason_subtitle}
      >
        <OnBack />
        <PlanProblem maker={this.maker} navigation={this.props.navigation} />
        <ChoiceCards
          label={translations.reason_title}
          chosen={this.state.chosen}
          onChoose={this.choose}
          choices={reasons.map(({ key, name, about, emoji }) => ({
            key,
            emoji,
            name: translations[name],
            state: translations[about],
          }))}
        />
        <TextButton text={translations.reason_later} color="label" onPress={this.goWithoutPlan} />
      </WizardPage>
    );
  }
}
export default observer(ReasonScreen);
