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
import { AssessmentRun } from './AssessmentRun';
import { AssessmentPages } from './AssessmentPages';

const info: InfoOptions = { topic: 'assessment', setting: 'info_pop_questionnaire', isDelayed: true };

/**
 * The runs of questionnaires on this screen, with the open one. Reopening a questionnaire continues its
 * run.
 */
class AssessmentRuns {
  current: AssessmentRun | null = null;
  private readonly runsByAssessment = new Map<Assessment, AssessmentRun>();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Opens the questionnaire with the answers that were given on this screen before. */
  openRun(assessment: Assessment) {
    const run = this.runsByAssessment.get(assessment) ?? new AssessmentRun(assessment);
    this.runsByAssessment.set(assessment, run);
    run.open();
    this.current = run;
  }

  closeRun() {
    this.current = null;
  }
}

/** The self-assessments, as a step of the check-in or opened on their own. */
class Questionnaire extends Component<ScreenProps<'Questionnaire'>> {
  step = new QuestionnaireStep(this.props.route.params);
  runs = new AssessmentRuns();

  /** Opens the questionnaire that the route asks for. */
  componentDidMount() {
    if (this.step.requested) this.runs.openRun(this.step.requested);
  }

  openAssessment = (assessment: Assessment) => {
    if (assessment.id === 1) {
      AnalyticsService.trackEventWithParams('a_pathways_assessment', { questionnaire: assessment.title });
    }
    this.runs.openRun(assessment);
  };

  /** Closes the open questionnaire. If another screen has opened it, returns there, not to the list. */
  close = () => {
    const { isBrowsing, requested } = this.step;
    if (isBrowsing && requested) this.props.navigation.goBack();
    else this.runs.closeRun();
  };

  showReminders = () =>
    void withNotificationPermission(async () => void this.props.navigation.navigate('ManageReminder'));

  /** Shows the list of questionnaires, and the open one above it. */
  render() {
    const { step, runs } = this;
    return (
      <>
        <StepFrame
          step={step}
          info={info}
          // Outside a check-in, the result page saves.
          action={step.isBrowsing ? null : undefined}
          menu={
            hasScreen('ManageReminder')
              ? [{ icon: 'bell', text: translations.Manage_Reminders, onPress: this.showReminders }]
              : undefined
          }
        >
          <AssessmentList step={step} onOpen={this.openAssessment} />
        </StepFrame>
        {runs.current && <AssessmentPages run={runs.current} step={step} onClose={this.close} />}
      </>
    );
  }
}
export default observer(Questionnaire);
