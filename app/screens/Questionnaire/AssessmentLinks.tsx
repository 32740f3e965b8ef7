import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { toTab, type StackNavigation } from '@/components/pages/navigation';
import { Card } from '@/components/look/Card';
import { itemRoute, newItemRoute } from '@/components/planItem/itemScreens';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { scoreUnit, type Assessment } from '@/domain/catalogues/assessments';
import { valueText } from '@/domain/catalogues/measurementValues';
import { planName, type PlanListEntry } from '@/domain/plans/planList';
import type { MeasurementValue } from '@/domain/records/records';
import type { Route } from '@/domain/catalogues/route';
import { dateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import { filterReports } from '@/store/reportFilters';
import type { QuestionnaireStep } from './QuestionnaireStep';

/** Returns "Last time: 7, May 21". */
export const lastScoreText = (last: MeasurementValue): string =>
  fill(translations.today_last_value, {
    value: valueText(last.value, ''),
    date: dateText(last.start_time),
  });

interface AssessmentLinksProps {
  step: QuestionnaireStep;
  assessment: Assessment;
  /** Saves the scores of the result page before another screen opens. Resolves to false if that fails. */
  onBeforeLeave?: () => Promise<boolean>;
}

/**
 * Links to earlier scores and to a reminder for the questionnaire, and the note that it isn't an
 * official test.
 */
export const AssessmentLinks = observer(({ step, assessment, onBeforeLeave }: AssessmentLinksProps) => {
  const navigation = useNavigation<StackNavigation>();
  const { measurement } = assessment.parts[assessment.parts.length - 1];
  const last = step.findLastScore(measurement);
  /** Creates a handler that opens a screen, but only after the scores are saved. */
  const saveAndOpen = (openScreen: () => unknown) => async () => {
    if ((await onBeforeLeave?.()) !== false) await openScreen();
  };
  /** Opens the reports, filtered to this questionnaire's last score. */
  const showScoreHistory = () => {
    filterReports('measurement', measurement);
    const params = { plan_id: step.plan?.key, endDate: last!.start_time.slice(0, 10), isRatting: false };
    navigation.dispatch(toTab({ screen: 'Reports', params }));
  };
  /** Opens the page to set a reminder for the questionnaire, see `prepareReminderRoute`. */
  const openReminder = async () => {
    const { name, params } = await prepareReminderRoute(assessment, step.plan!);
    navigation.navigate(name, params);
  };
  return (
    <>
      <Card>
        {last && (
          <Row
            icon="history"
            name={translations.assessment_earlier}
            state={onBeforeLeave ? undefined : lastScoreText(last)}
            onPress={saveAndOpen(showScoreHistory)}
          />
        )}
        {step.plan && (
          <Row icon="bell" name={translations.assessment_remind} onPress={saveAndOpen(openReminder)} />
        )}
      </Card>
      <AppText type="note" style={{ textAlign: 'center' }}>
        {translations.assessment_own_words}
      </AppText>
    </>
  );
});

/**
 * Returns the page on which the user sets a reminder: that of the score's measurement, which is added to the
 * plan first. A questionnaire with several scores has a page of its own, and adds nothing.
 */
async function prepareReminderRoute(assessment: Assessment, plan: PlanListEntry): Promise<Route> {
  const { id, title, parts } = assessment;
  if (parts.length > 1) return newItemRoute('assessment', plan, { id, name: title });
  const score = { stack_id: plan.key, name: parts[0].measurement, unit: scoreUnit(assessment) };
  const [field] = await planItems.add('measurement', [score]);
  return itemRoute('measurement', plan.key, field, planName(plan));
}
