import { observer } from 'mobx-react';
import { Component } from 'react';
import { GroupedPicker } from '@/components/choices/GroupedPicker';
import { WizardPage } from '@/components/pages/WizardPage';
import { dayText } from '@/domain/basics/dates';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { itemName } from '@/domain/planItems/itemWords';
import { listedItems } from '@/domain/planItems/listedItems';
import { createSymptomItems } from '@/domain/plans/firstItems';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { currentPlanId, suggestionsOf } from '@/services/createPlan';
import { planItems } from '@/services/planItems';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { BackHandling } from './BackHandling';
import type { StepProps } from './steps';
import { SymptomChoices } from './SymptomChoices';
import { UnusedSearchText, UnusedSearchQuestion } from './UnusedSearchQuestion';

/** The step that asks for the plan's symptoms. Each gets a daily reminder. */
class SymptomsAsk extends Component<StepProps<'SymptomsAsk'>, { isDone: boolean }> {
  state = { isDone: false };
  params = this.props.route.params;
  symptoms = new SymptomChoices(suggestionsOf(this.planId).symptoms ?? [], this.planSymptoms.map(itemName));
  typedName = new UnusedSearchText();

  get planId(): Id {
    return currentPlanId(this.params.plan_id, GlobalStore.user_default_plan);
  }

  /** The symptoms that the plan has already, if the user has come back to this step. */
  get planSymptoms(): ItemRow[] {
    return listedItems(records, 'symptom', this.planId);
  }

  /** Counts for the analytics that a new user sees this step. */
  componentDidMount() {
    if (this.params.isNew) AnalyticsService.trackSingleEvent('s_symp_50');
  }

  /**
   * Adds the chosen symptoms to the plan, deletes deselected ones, and opens the next step. Asks first if the
   * user has typed a name without choosing it.
   */
  save = async () => {
    const { chosen } = this.symptoms;
    if (this.typedName.askIfUnused(chosen)) return;
    await this.deleteDeselected();
    if (chosen.length > 0) {
      const items = createSymptomItems(chosen, this.planId, dayText());
      GlobalStore.setLastAdded('symptom');
      if (this.params.isNew) {
        await wizardProgress.finish('symptom', GlobalStore.user_id, items);
        GlobalStore.updateLastWizard('6-symptoms');
      } else await wizardProgress.addItems('symptom', items);
      GlobalStore.setLoadConfetti(true);
    }
    this.openNextStep();
  };

  /** Deletes the plan's symptoms that are no longer chosen. */
  async deleteDeselected() {
    const { chosen } = this.symptoms;
    /** True for a symptom of the plan that is no longer chosen. */
    const isDeselected = (item: ItemRow) => !chosen.some(({ name }) => hasSameMeaning(name, itemName(item)));
    for (const item of this.planSymptoms.filter(isDeselected)) await planItems.remove('symptom', item);
  }

  /** Returns to the condition, and saves the choice first. */
  goBack = async () => {
    const { plan_name, isNew } = this.params;
    await this.deleteDeselected();
    await wizardProgress.addItems(
      'symptom',
      createSymptomItems(this.symptoms.chosen, this.planId, dayText()),
    );
    this.props.navigation.replace('ChronicCondition', { isNew, plan_id: this.planId, plan_name });
  };

  skip = async () => {
    if (this.params.isNew) await wizardProgress.finish('symptom', GlobalStore.user_id);
    this.openNextStep();
  };

  goOnWhenIdle = () => {
    AnalyticsService.trackSingleEvent('timer_symptom');
    const { chosen } = this.symptoms;
    void (chosen.length > 0 || this.typedName.text ? this.save() : this.skip());
  };

  addAndSave = (text: string) => {
    this.symptoms.chooseByName(text);
    void this.save();
  };

  /** Opens the next step, which asks for the times of the well-being reminders. */
  openNextStep() {
    const { plan_name, isNew, isChronic } = this.params;
    this.setState({ isDone: true });
    this.props.navigation.replace('MeasurementAsk', { plan_id: this.planId, plan_name, isNew, isChronic });
  }

  /** Asks for the plan's symptoms. Goes on by itself if a new user does nothing. */
  render() {
    const { isNew, isChronic } = this.params;
    const back = isNew || isChronic ? this.goBack : undefined;
    const { groups, chosen, toggle, chooseByName } = this.symptoms;
    return (
      <WizardPage
        scroll={false}
        page={7}
        total={8}
        back={back}
        title={translations.symptom_ask_text}
        subtitle={translations.symptom_ask_text1}
        onSkip={this.skip}
        onIdle={isNew && !this.state.isDone && !this.typedName.isAsking ? this.goOnWhenIdle : undefined}
        action={{ text: translations.continue, onPress: this.save }}
      >
        <BackHandling onBack={back} />
        <GroupedPicker
          groups={groups}
          chosen={chosen.map(({ key }) => key)}
          onPress={toggle}
          onAdd={chooseByName}
          onText={this.typedName.setText}
          placeholder={translations.search_symptoms}
          tracker="symptoms"
        />
        <UnusedSearchQuestion searchText={this.typedName} onGoOn={this.save} onAdd={this.addAndSave} />
      </WizardPage>
    );
  }
}
export default observer(SymptomsAsk);
