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
import type { Run } from './Run';
import { StartPage } from './StartPage';

export interface RunProps {
  run: Run;
  step: QuestionnaireStep;
  /** Back to the list. */
  onClose: () => void;
}

const pages = { start: StartPage, questions: QuestionPage, result: ResultPage };

/** A questionnaire from its introduction to its score, above the list. The way back leads to the page before. */
export const RunPages = observer((props: RunProps) => {
  const { run, onClose } = props;
  const isInFront = useIsFocused();
  const { page } = run;
  const key = page === 'questions' ? run.number : page;
  // Each question is a page of its own to those who listen.
  useEffect(() => {
    if (isInFront) screenFocus.focusHeading();
  }, [key, isInFront]);
  const Page = pages[page];
  return (
    <Layer
      visible={isInFront}
      transparent={false}
      aria-label={displayName(run.assessment.title) || translations.assesment}
      onBack={() => void (run.goBack() || onClose())}
    >
      <Page key={key} {...props} />
    </Layer>
  );
});
