import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { hasScreen } from '@/components/pages/hasScreen';
import type { ScreenProps } from '@/components/pages/navigation';
import { withNotificationPermission } from '@/components/schedule/NotificationsOffHint';
import type { Assessment } from '@/domain/catalogues/assessments';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { AssessmentList } from './AssessmentList';
import { QuestionnaireStep } from './QuestionnaireStep';
import { Run } from './Run';
import { RunPages } from './RunPages';

const info: InfoOptions = { topic: 'assessment', setting: 'info_pop_questionnaire', isDelayed: true };

/** The questionnaires that were begun here, and the open one. */
class Runs {
  open: Run | null = null;
  private readonly begun = new Map<Assessment, Run>();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  begin(assessment: Assessment) {
    const run = this.begun.get(assessment) ?? new Run(assessment);
    this.begun.set(assessment, run);
    run.open();
    this.open = run;
  }

  close() {
    this.open = null;
  }
}

/** The self-assessments: a step of the check-in, or opened to look around. */
class Questionnaire extends Component<ScreenProps<'Questionnaire'>> {
  step = new QuestionnaireStep(this.props.route.params);
  runs = new Runs();

  componentDidMount() {
    if (this.step.meant) this.runs.begin(this.step.meant);
  }

  open = (assessment: Assessment) => {
    if (assessment.id === 1) {
      AnalyticsService.trackEventWithParams('a_pathways_assessment', { questionnaire: assessment.title });
    }
    this.runs.begin(assessment);
  };

  /** Who came to look at one of them goes back to where they saw it, not to the list. */
  close = () => {
    const { isBrowsing, meant } = this.step;
    if (isBrowsing && meant) this.props.navigation.goBack();
    else this.runs.close();
  };

  showReminders = () =>
    void withNotificationPermission(async () => void this.props.navigation.navigate('ManageReminder'));

  render() {
    const { step, runs } = this;
    return (
      <>
        <StepFrame
          step={step}
          info={info}
          // What is taken outside a check-in is saved with its result.
          action={step.isBrowsing ? null : undefined}
          menu={
            hasScreen('ManageReminder')
              ? [{ icon: 'bell', text: translations.Manage_Reminders, onPress: this.showReminders }]
              : undefined
          }
        >
          <AssessmentList step={step} onOpen={this.open} />
        </StepFrame>
        {runs.open && <RunPages run={runs.open} step={step} onClose={this.close} />}
      </>
    );
  }
}
export default observer(Questionnaire);
