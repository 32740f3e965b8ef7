/*
 * Introduces a questionnaire and offers the ways into it: start, resume, or pick one of its forms.
 * The texts load separately, so the buttons stay disabled until they are there, and a failed load
 * shows a hint with a retry. Which buttons appear depends on the run's resume position and on
 * whether the texts have forms.
 */
import { observer } from 'mobx-react';
import { Button, ButtonRow, mainButtonWidth, secondaryButtonWidth } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import { AssessmentLinks } from './AssessmentLinks';
import type { AssessmentRun } from './AssessmentRun';
import type { AssessmentPageProps } from './AssessmentPages';
import { aboutText, sizeText } from './assessmentTexts';

/**
 * Renders the buttons that start or resume the questionnaire. With several forms, the page lists them in
 * place of a start button.
 */
function renderStartButtons(run: AssessmentRun) {
  const { texts, resumePosition } = run;
  // Shared by both layouts below: the main button when there is nothing to resume, the quiet one
  // next to the resume button otherwise.
  const start = {
    text: translations.assessment_start,
    disabled: !texts,
    // The wrapper keeps the press event from being passed on as the form to start.
    onPress: () => run.startQuestions(),
  };
  // Until the texts arrive, forms are unknown and a disabled start button shows. With forms this
  // returns false, so no button is drawn.
  if (resumePosition === undefined) return !texts?.forms && <Button {...start} />;
  // The position counts from 0: with the first two questions answered it is 2, and the button
  // names question 3.
  const goOn = fill(translations.assessment_go_on, { number: String(resumePosition + 1) });
  return (
    <ButtonRow>
      {!texts?.forms && <Button kind="quiet" {...start} style={secondaryButtonWidth} />}
      <Button text={goOn} disabled={!texts} onPress={run.resume} style={mainButtonWidth} />
    </ButtonRow>
  );
}

/** The introduction before the first question. */
export const StartPage = observer(({ run, step, onClose }: AssessmentPageProps) => {
  const { assessment, texts, hasFailed } = run;
  // Undefined while the texts load as well as for a questionnaire without forms. The index in this
  // list is what startQuestions() takes as the form.
  const forms = texts?.forms;
  return (
    <Screen back={onClose} title={translations.assesment} action={renderStartButtons(run)}>
      <Card padded>
        <HeaderText type="sheetTitle">{displayName(assessment.title)}</HeaderText>
        <AppText type="body">{aboutText(assessment)}</AppText>
        <AppText type="note">{sizeText(assessment)}</AppText>
      </Card>
      {hasFailed && (
        <Hint
          tone="attention"
          text={translations.assessment_not_there}
          action={{ text: translations.retry, onPress: () => void run.load() }}
        />
      )}
      {forms && (
        <Card>
          {forms.map((name, form) => (
            <Row whole key={name} name={name} onPress={() => run.startQuestions(form)} />
          ))}
        </Card>
      )}
      <AssessmentLinks step={step} assessment={assessment} />
    </Screen>
  );
});
