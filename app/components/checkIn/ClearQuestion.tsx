/*
 * Passes the caller's visibility and callbacks to a question marked as dangerous, whose title and
 * confirm text are fixed here.
 */
import translations from '@/i18n/translations';
import { Question } from '../sheets/Question';

interface ClearQuestionProps {
  visible: boolean;
  onClose: () => void;
  onYes: () => void;
}

/** Asks before entries are cleared. */
export const ClearQuestion = (props: ClearQuestionProps) => (
  <Question {...props} isDanger title={translations.journalMessage_3} yes={translations.checkin_clear_yes} />
);
