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
import { Further, lastText } from './Further';
import type { QuestionnaireStep } from './QuestionnaireStep';
import type { RunProps } from './RunPages';

/** What the answers come to. It goes into the check-in when the person says so. */
export const ResultPage = observer(({ run, step, onClose }: RunProps) => {
  const navigation = useNavigation<Navigation>();
  const { assessment, scores } = run;
  const end = () => {
    run.end();
    onClose();
  };
  const save = async () => {
    const isSaved = await step.save(assessment, scores);
    if (isSaved) end();
    return isSaved;
  };
  /** The new plan leads to the open check-in, which keeps the scores until then. */
  const makePlan = () => {
    step.take(assessment, scores);
    end();
    navigation.navigate('CarePlanMake', { isNew: true });
  };
  return (
    <Screen
      back={() => void run.goBack()}
      title={translations.assessment_result}
      action={
        <ButtonRow>
          <Button kind="quiet" text={translations.discard_title} onPress={end} style={half} />
          {step.plan ? (
            <Button text={translations.save} busy={step.checkIn.isSaving} onPress={save} style={half} />
          ) : (
            <Button text={translations.create_care_plan} onPress={makePlan} style={half} />
          )}
        </ButtonRow>
      }
    >
      {run.saysSelfHarm && <SelfHarmHelp />}
      <HeaderText style={centred}>{displayName(assessment.title)}</HeaderText>
      {scores.length === 1 ? (
        <OneScore step={step} score={scores[0]} assessment={assessment} />
      ) : (
        <Card>
          {scores.map((score) => {
            const last = step.lastOf(score.measurement);
            return (
              <Row
                whole
                key={score.measurement}
                name={ownName(score)}
                state={rangeText(score)}
                detail={last && lastText(last)}
                badge={numberText(score.value)}
              />
            );
          })}
        </Card>
      )}
      {scores.length > 1 && <Meaning of={assessment} />}
      {run.isForDoctor && <Hint text={translations.assessment_see_doctor} />}
      <Further step={step} assessment={assessment} onLeave={save} />
    </Screen>
  );
});

/** "Quality Time" for "Love Language: Quality Time": the title says the rest. */
const ownName = ({ measurement }: Score): string => displayName(measurement).split(': ').at(-1)!;

const rangeText = ({ range: [from, to] }: Score): string =>
  fill(translations.assessment_range, { from: numberText(from), to: numberText(to) });

const half = { flex: 1 };
const centred = { textAlign: 'center' } as const;

/** What the figure says. A doctor who reads only the name would take it for the score of the published test. */
const Meaning = ({ of: { higher = 'worse' } }: { of: Assessment }) => (
  <>
    <AppText type="note" style={centred}>
      {translations[`assessment_higher_${higher}`]}
    </AppText>
    <AppText type="note" style={centred}>
      {translations.assessment_not_official}
    </AppText>
  </>
);

interface OneScoreProps {
  step: QuestionnaireStep;
  score: Score;
  assessment: Assessment;
}

const OneScore = observer(({ step, score, assessment }: OneScoreProps) => {
  const last = step.lastOf(score.measurement);
  return (
    <Card padded>
      <AppText type="figure" style={centred}>
        {numberText(score.value)}
      </AppText>
      <AppText type="note" style={centred}>
        {rangeText(score)}
      </AppText>
      <Meaning of={assessment} />
      <AppText type="note" style={centred}>
        {last ? lastText(last) : translations.assessment_first}
      </AppText>
    </Card>
  );
});
