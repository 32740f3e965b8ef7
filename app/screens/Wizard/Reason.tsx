import { observer } from 'mobx-react';
import { Component } from 'react';
import { TextButton } from '@/components/buttons/Button';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { WizardPage } from '@/components/pages/WizardPage';
import { conditionPurpose } from '@/domain/plans/planPurposes';
import { tabsRoute } from '@/domain/catalogues/route';
import translations, { type TextKey } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import { goOnDelayMs, ChoiceCards } from './ChoiceCards';
import { BackHandling } from './BackHandling';
import { hasFinishedWizard, PlanCreator } from './PlanCreator';
import { PlanCreationState } from './PlanCreationState';

interface Reason {
  key: number;
  name: TextKey;
  about: TextKey;
  emoji: string;
  /** The purpose of the first plan. If missing, the next step asks for it. */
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

/** Asks new users why they use the app, and creates their first plan from the answer. */
class ReasonScreen extends Component<ScreenProps<'Reason'>, { chosen: number | null }> {
  state = { chosen: null };
  creator = new PlanCreator();
  goOnTimer?: ReturnType<typeof setTimeout>;

  /** Leaves at once if the user has already finished the first steps. */
  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_reason_32');
    void this.leaveIfFinished();
  }

  componentWillUnmount() {
    clearTimeout(this.goOnTimer);
  }

  /**
   * Opens the tabs if the first steps are finished. An address or the browser's history can lead here
   * later.
   */
  async leaveIfFinished() {
    if (await hasFinishedWizard()) resetTo(this.props.navigation, tabsRoute('Check-In'));
  }

  chooseReason = (chosen: number) => {
    if (this.creator.isBusy) return;
    this.setState({ chosen });
    clearTimeout(this.goOnTimer);
    this.goOnTimer = setTimeout(
      () => void this.createPlan(reasons.find(({ key }) => key === chosen)!),
      goOnDelayMs,
    );
  };

  /**
   * Creates the first plan, and opens the next step. Without a purpose, opens the step that asks for it
   * instead.
   */
  createPlan = async ({ purpose, name }: Reason) => {
    const { navigation } = this.props;
    if (purpose === undefined) {
      const params = { plan_name: '', plan_desc: '', isNew: true, isOther: true };
      resetTo(navigation, { name: 'CarePlanGoals', params });
      return;
    }
    const plan = await this.creator.createFirst(purpose);
    if (!plan) return;
    const { planId: plan_id, name: plan_name } = plan;
    navigation.navigate('ReachGoalsScreen', { plan_id, plan_name, plan_type: name });
  };

  /** Opens the app without a plan, now and at later starts. */
  goWithoutPlan = async () => {
    await writeStored('withoutPlan', GlobalStore.user_id);
    resetTo(this.props.navigation, tabsRoute('Reminders'));
  };

  /** Asks a new user why they use the app. The answer creates their first plan. */
  render() {
    return (
      <WizardPage
        page={4}
        total={8}
        title={translations.reason_title}
        subtitle={translations.reason_subtitle}
      >
        <BackHandling />
        <PlanCreationState creator={this.creator} navigation={this.props.navigation} />
        <ChoiceCards
          label={translations.reason_title}
          chosen={this.state.chosen}
          onChoose={this.chooseReason}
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
