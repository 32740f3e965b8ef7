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
import { planNow, suggestionsOf } from '@/services/createPlan';
import { planItems } from '@/services/planItems';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { OnBack } from './OnBack';
import type { StepProps } from './steps';
import { SymptomChoices } from './SymptomChoices';
import { TypedName, TypedQuestion } from './TypedQuestion';

/** The symptoms to follow in a new plan, each with a reminder a day. */
class SymptomsAsk extends Component<StepProps<'SymptomsAsk'>, { isLeft: boolean }> {
  state = { isLeft: false };
  params = this.props.route.params;
  symptoms = new SymptomChoices(suggestionsOf(this.planId).symptoms ?? [], this.known.map(itemName));
  typed = new TypedName();

  get planId(): Id {
    return planNow(this.params.plan_id, GlobalStore.user_default_plan);
  }

  /** Chosen before, by somebody who came back. */
  get known(): ItemRow[] {
    return listedItems(records, 'symptom', this.planId);
  }

  componentDidMount() {
    if (this.params.isNew) AnalyticsService.trackSingleEvent('s_symp_50');
  }

  save = async () => {
    const { chosen } = this.symptoms;
    if (this.typed.ask(chosen)) return;
    await this.takeOut();
    if (chosen.length > 0) {
      const items = createSymptomItems(chosen, this.planId, dayText());
      GlobalStore.setLastAdded('symptom');
      if (this.params.isNew) {
        await wizardProgress.finish('symptom', GlobalStore.user_id, items);
        GlobalStore.updateLastWizard('6-symptoms');
      } else await wizardProgress.addItems('symptom', items);
      GlobalStore.setLoadConfetti(true);
    }
    this.goOn();
  };

  /** What was chosen before, and isn't any more. */
  async takeOut() {
    const { chosen } = this.symptoms;
    const isOver = (item: ItemRow) => !chosen.some(({ name }) => hasSameMeaning(name, itemName(item)));
    for (const item of this.known.filter(isOver)) await planItems.remove('symptom', item);
  }

  /** To the condition. What is chosen here is kept. */
  goBack = async () => {
    const { plan_name, isNew } = this.params;
    await this.takeOut();
    await wizardProgress.addItems(
      'symptom',
      createSymptomItems(this.symptoms.chosen, this.planId, dayText()),
    );
    this.props.navigation.replace('ChronicCondition', { isNew, plan_id: this.planId, plan_name });
  };

  skip = async () => {
    if (this.params.isNew) await wizardProgress.finish('symptom', GlobalStore.user_id);
    this.goOn();
  };

  goOnAlone = () => {
    AnalyticsService.trackSingleEvent('timer_symptom');
    const { chosen } = this.symptoms;
    void (chosen.length > 0 || this.typed.text ? this.save() : this.skip());
  };

  add = (text: string) => {
    this.symptoms.add(text);
    void this.save();
  };

  goOn() {
    const { plan_name, isNew, isChronic } = this.params;
    this.setState({ isLeft: true });
    this.props.navigation.replace('MeasurementAsk', { plan_id: this.planId, plan_name, isNew, isChronic });
  }

  render() {
    const { isNew, isChronic } = this.params;
    const back = isNew || isChronic ? this.goBack : undefined;
    const { groups, chosen, toggle, add } = this.symptoms;
    return (
      <WizardPage
        scroll={false}
        page={7}
        total={8}
        back={back}
        title={translations.symptom_ask_text}
        subtitle={translations.symptom_ask_text1}
        onSkip={this.skip}
        onIdle={isNew && !this.state.isLeft && !this.typed.isAsking ? this.goOnAlone : undefined}
        action={{ text: translations.continue, onPress: this.save }}
      >
        <OnBack onBack={back} />
        <GroupedPicker
          groups={groups}
          chosen={chosen.map(({ key }) => key)}
          onPress={toggle}
          onAdd={add}
          onText={this.typed.type}
          placeholder={translations.search_symptoms}
          tracker="symptoms"
        />
        <TypedQuestion typed={this.typed} onGoOn={this.save} onAdd={this.add} />
      </WizardPage>
    );
  }
}
export default observer(SymptomsAsk);
