import { useState } from 'react';
import { Question } from '@/components/sheets/Question';
import { useOpening } from '@/components/sheets/Sheet';
import translations, { fill } from '@/i18n/translations';
import type { PlanEditor } from './PlanEditor';

interface DeletePlanProps {
  visible: boolean;
  editor: PlanEditor;
  onDelete: () => unknown;
  onClose: () => void;
}

/** Asks before a plan goes with all that it holds. Whoever only wants to hear no more of it can have that without a loss. */
export function DeletePlan({ visible, editor, onDelete, onClose }: DeletePlanProps) {
  // What it says when it opens stays, also while an answer changes the plan.
  const [asked, setAsked] = useState({ text: '', canBeQuiet: false });
  useOpening(visible, () => setAsked({ text: editor.contents, canBeQuiet: editor.canBeQuiet }));
  const { text, canBeQuiet } = asked;
  const { cancel, plan_keep_entries, plan_turn_off_reminders, removedrugmsg } = translations;
  return (
    <Question
      isDanger
      visible={visible}
      title={fill(removedrugmsg, { name: editor.name })}
      text={canBeQuiet ? `${plan_keep_entries}\n\n${text}` : text}
      other={canBeQuiet ? { text: plan_turn_off_reminders, onPress: editor.turnOffReminders } : undefined}
      yes={translations.delete}
      no={cancel}
      onYes={onDelete}
      onClose={onClose}
    />
  );
}
