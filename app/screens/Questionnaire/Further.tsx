/*
 * Offers two ways on from a questionnaire: the reports with its earlier scores, and a page to set
 * a reminder. Both handlers pass through `leaveFor`, which waits for `onLeave` before it opens
 * anything. The history row depends on an earlier score and the reminder row on a plan, and the
 * handlers rely on those conditions.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { toTab, type StackNavigation } from '@/components/pages/navigation';
import { Card } from '@/components/look/Card';
import { toItemScreen, toNewItem } from '@/components/planItem/itemScreens';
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

/** "Last time: 7, May 21" */
export const lastText = (last: MeasurementValue): string =>
  fill(translations.today_last_value, {
    value: valueText(last.value, ''),
    date: dateText(last.start_time),
  });

interface FurtherProps {
  step: QuestionnaireStep;
  assessment: Assessment;
  /** The scores are on the page already, to be kept before another screen takes its place. False when they aren't. */
  onLeave?: () => Promise<boolean>;
}

/** What came of it earlier, when to take it again, and what it is not. */
export const Further = observer(({ step, assessment, onLeave }: FurtherProps) => {
  const navigation = useNavigation<StackNavigation>();
  // With several scores, the last part stands for the questionnaire: of three parts, the one at
  // index 2.
  const { measurement } = assessment.parts[assessment.parts.length - 1];
  const last = step.lastOf(measurement);
  const leaveFor = (another: () => unknown) => async () => {
    // Only an explicit false keeps the user here. Without `onLeave` the result is undefined, and
    // the screen opens at once.
    if ((await onLeave?.()) !== false) await another();
  };
  const showEarlier = () => {
    // Set before the tab opens, so that the reports find the filter in place.
    filterReports('measurement', measurement);
    // `last` is present because this handler belongs to the row that needs it. The first ten
    // characters of its time serve as the end date, without the time of day.
    const params = { plan_id: step.plan?.key, endDate: last!.start_time.slice(0, 10), isRatting: false };
    navigation.dispatch(toTab({ screen: 'Reports', params }));
  };
  const remind = async () => {
    // Waits for the route, since the measurement may have to be added first. If that throws,
    // nothing opens.
    const { name, params } = await reminderRoute(assessment, step.plan!);
    navigation.navigate(name, params);
  };
  return (
    <>
      <Card>
        {last && (
          <Row
            icon="history"
            name={translations.assessment_earlier}
            state={onLeave ? undefined : lastText(last)}
            onPress={leaveFor(showEarlier)}
          />
        )}
        {step.plan && <Row icon="bell" name={translations.assessment_remind} onPress={leaveFor(remind)} />}
      </Card>
      <AppText type="note" style={{ textAlign: 'center' }}>
        {translations.assessment_own_words}
      </AppText>
    </>
  );
});

/** The reminder belongs to the measurement that keeps the score; where there are several, to the questionnaire. */
async function reminderRoute(assessment: Assessment, plan: PlanListEntry): Promise<Route> {
  const { id, title, parts } = assessment;
  // With two or more parts no single measurement fits, so the route leads to a new item for the
  // questionnaire and nothing is added to the plan here.
  if (parts.length > 1) return toNewItem('assessment', plan, { id, name: title });
  const score = { stack_id: plan.key, name: parts[0].measurement, unit: scoreUnit(assessment) };
  // One item goes in, so the first field returned is the one the route needs.
  const [field] = await planItems.add('measurement', [score]);
  return toItemScreen('measurement', plan.key, field, planName(plan));
}
