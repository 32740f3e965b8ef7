/*
 * Shows the scores that the run has computed, next to the last ones saved in the plan, and lets
 * the user keep or discard them. Keeping goes through the step, which saves at once outside a
 * check-in and otherwise only fills in the check-in. All ways out end the run first and then call
 * onClose, so the questionnaire starts empty the next time. A single score gets a large figure in
 * its own card, several get a row each.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import type { Navigation } from '@/components/pages/navigation';
import { Button, ButtonRow } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import type { Assessment } from '@/domain/catalogues/assessments';
import type { Score } from '@/domain/catalogues/assessments/scores';
import { displayName } from '@/domain/catalogues/displayName';
import { numberText } from '@/i18n/numbers';
import translations, { fill } from '@/i18n/translations';
import { AssessmentLinks, lastScoreText } from './AssessmentLinks';
import type { QuestionnaireStep } from './QuestionnaireStep';
import type { AssessmentPageProps } from './AssessmentPages';

/** Shows the scores. They are saved or added to the check-in only if the user confirms. */
export const ResultPage = observer(({ run, step, onClose }: AssessmentPageProps) => {
  const navigation = useNavigation<Navigation>();
  const { assessment, scores } = run;
  // Discarding uses this directly, so it ends the run without handing any scores to the step.
  const finish = () => {
    run.finish();
    onClose();
  };
  /** Saves the scores and closes the questionnaire. Resolves to false if saving fails. */
  const save = async () => {
    // On false the page stays open with its scores, so the user can try again. Within a check-in
    // this resolves to true without posting anything.
    const isSaved = await step.save(assessment, scores);
    if (isSaved) finish();
    return isSaved;
  };
  /** Opens the creation of a plan. The check-in keeps the scores and opens afterwards. */
  const openNewPlan = () => {
    // Only sets the scores, since without a plan there is nothing to save them to yet.
    step.setScores(assessment, scores);
    finish();
    // Comes after finish(), because onClose may go back a screen. In the other order that would
    // leave the new plan's screen again.
    navigation.navigate('CarePlanMake', { isNew: true });
  };
  // Without a plan, the button for creating one takes the place of the save button. The links get
  // save() to run before they leave the page, so following one can keep the scores. The
  // explanation stands below the card for several scores, as SingleScore brings its own.
  return (
    <Screen
      back={() => void run.goBack()}
      title={translations.assessment_result}
      action={
        <ButtonRow>
          <Button kind="quiet" text={translations.discard_title} onPress={finish} style={halfWidth} />
          {step.plan ? (
            <Button text={translations.save} busy={step.checkIn.isSaving} onPress={save} style={halfWidth} />
          ) : (
            <Button text={translations.create_care_plan} onPress={openNewPlan} style={halfWidth} />
          )}
        </ButtonRow>
      }
    >
      {run.hasSelfHarmAnswer && <SelfHarmHelp />}
      <HeaderText style={centered}>{displayName(assessment.title)}</HeaderText>
      {scores.length === 1 ? (
        <SingleScore step={step} score={scores[0]} assessment={assessment} />
      ) : (
        <Card>
          {scores.map((score) => {
            // This can be from any day. Without an earlier score the row simply has no detail,
            // whereas SingleScore says that it is the first.
            const last = step.findLastScore(score.measurement);
            return (
              <Row
                whole
                key={score.measurement}
                name={shortScoreName(score)}
                state={scoreRangeText(score)}
                detail={last && lastScoreText(last)}
                badge={numberText(score.value)}
              />
            );
          })}
        </Card>
      )}
      {scores.length > 1 && <ScoreExplanation assessment={assessment} />}
      {run.suggestsDoctor && <Hint text={translations.assessment_see_doctor} />}
      <AssessmentLinks step={step} assessment={assessment} onBeforeLeave={save} />
    </Screen>
  );
});

/** Returns "Quality Time" for "Love Language: Quality Time", as the title names the questionnaire. */
const shortScoreName = ({ measurement }: Score): string => displayName(measurement).split(': ').at(-1)!;

/** Returns the lowest and the highest possible score, such as "0 to 27". */
const scoreRangeText = ({ range: [from, to] }: Score): string =>
  fill(translations.assessment_range, { from: numberText(from), to: numberText(to) });

/**
 * Both buttons of the row get the same flex, so they share the width equally.
 */
const halfWidth = { flex: 1 };
/**
 * Without "as const" the value would widen to string, which the style type doesn't accept.
 */
const centered = { textAlign: 'center' } as const;

/**
 * Says whether a higher score is better, and that it isn't the official test's, which a doctor could
 * assume from the name.
 */
const ScoreExplanation = ({ assessment: { higher = 'worse' } }: { assessment: Assessment }) => (
  <>
    <AppText type="note" style={centered}>
      {translations[`assessment_higher_${higher}`]}
    </AppText>
    <AppText type="note" style={centered}>
      {translations.assessment_not_official}
    </AppText>
  </>
);

interface SingleScoreProps {
  step: QuestionnaireStep;
  score: Score;
  assessment: Assessment;
}

/**
 * Used by ResultPage above its own declaration. That works because ResultPage renders only after
 * the whole module has been evaluated.
 */
const SingleScore = observer(({ step, score, assessment }: SingleScoreProps) => {
  const last = step.findLastScore(score.measurement);
  return (
    <Card padded>
      <AppText type="figure" style={centered}>
        {numberText(score.value)}
      </AppText>
      <AppText type="note" style={centered}>
        {scoreRangeText(score)}
      </AppText>
      <ScoreExplanation assessment={assessment} />
      <AppText type="note" style={centered}>
        {last ? lastScoreText(last) : translations.assessment_first}
      </AppText>
    </Card>
  );
});
