import { useState } from 'react';
import { Question } from '@/components/sheets/Question';
import { useOpening } from '@/components/sheets/Sheet';
import translations, { fill } from '@/i18n/translations';
import type { PlanEditor } from './PlanEditor';

interface DeletePlanQuestionProps {
  visible: boolean;
  editor: PlanEditor;
  onDelete: () => unknown;
  onClose: () => void;
}

/** Asks whether to delete a plan, and says what would be lost. Offers to turn off its reminders instead. */
export function DeletePlanQuestion({ visible, editor, onDelete, onClose }: DeletePlanQuestionProps) {
  // The texts stay as they were when the question opened, as turning off the reminders changes them.
  const [shownTexts, setShown] = useState({ text: '', hasRemindersOn: false });
  useOpening(visible, () => setShown({ text: editor.deletionHint, hasRemindersOn: editor.hasRemindersOn }));
  const { text, hasRemindersOn } = shownTexts;
  const { cancel, plan_keep_entries, plan_turn_off_reminders, removedrugmsg } = translations;
  return (
    <Question
      isDanger
      visible={visible}
      title={fill(removedrugmsg, { name: editor.name })}
      text={hasRemindersOn ? `${plan_keep_entries}\n\n${text}` : text}
      other={hasRemindersOn ? { text: plan_turn_off_reminders, onPress: editor.turnOffReminders } : undefined}
      yes={translations.delete}
      no={cancel}
      onYes={onDelete}
      onClose={onClose}
    />
  );
}
