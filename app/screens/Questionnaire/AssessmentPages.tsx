/*
 * Shows the page that `run.page` names in a layer, and moves the screen reader's focus along with
 * it. The run owns page, position and answers, so this component only derives key, title and
 * heading from it. Buttons inside the pages change the run, and the observer renders again.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { Layer } from '@/components/sheets/Layer';
import { displayName } from '@/domain/catalogues/displayName';
import translations from '@/i18n/translations';
import { screenFocus } from '@/platform/screenFocus';
import { QuestionPage } from './QuestionPage';
import type { QuestionnaireStep } from './QuestionnaireStep';
import { ResultPage } from './ResultPage';
import type { AssessmentRun } from './AssessmentRun';
import { StartPage } from './StartPage';

export interface AssessmentPageProps {
  run: AssessmentRun;
  step: QuestionnaireStep;
  /** Called when the user leaves the questionnaire. */
  onClose: () => void;
}

const pageComponents = { start: StartPage, questions: QuestionPage, result: ResultPage };

/** The pages of a questionnaire, from its introduction to its score, above the list. */
export const AssessmentPages = observer((props: AssessmentPageProps) => {
  const { run, onClose } = props;
  const isScreenFocused = useIsFocused();
  const { page } = run;
  // A new key mounts the page afresh. Going from question 3 to 4 therefore resets the local state
  // of `QuestionPage`.
  const key = page === 'questions' ? run.questionNumber : page;
  const title = displayName(run.assessment.title) || translations.assesment;
  const otherHeading = page === 'result' ? translations.assessment_result : title;
  // `run.question` needs loaded texts, so it is read only on the question page.
  const heading = page === 'questions' ? run.question.text : otherHeading;
  // Move the screen reader to the heading of each new question.
  useEffect(() => {
    // The key is among the dependencies because two questions in a row may have the same text.
    if (isScreenFocused) screenFocus.focusHeading(heading);
  }, [key, heading, isScreenFocused]);
  const Page = pageComponents[page];
  // `goBack` returns false only on the start page, and then the questionnaire closes. The layer
  // hides while another screen has the focus.
  return (
    <Layer
      visible={isScreenFocused}
      transparent={false}
      aria-label={title}
      onBack={() => void (run.goBack() || onClose())}
    >
      <Page key={key} {...props} />
    </Layer>
  );
});
