import { observer } from 'mobx-react';
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { ChoiceSheet } from '@/components/sheets/ChoiceSheet';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { currentValue, currentAnswerText, saveChoice, type Choice } from './choices';

/** A card of settings with an optional heading. Leaves out settings that aren't offered to this user. */
export const ChoiceCard = ({ title, choices }: { title?: string; choices: readonly Choice[] }) => (
  <>
    {title && <Section title={title} />}
    <Card>
      {choices.map(
        (choice) => (choice.isOffered?.() ?? true) && <ChoiceRow key={choice.name} choice={choice} />,
      )}
    </Card>
  </>
);

/** The row of a setting: with a switch, or with a sheet of answers. Changes apply at once. */
export const ChoiceRow = observer(function ChoiceRow({ choice }: { choice: Choice }) {
  const { emoji, name, note, state, answers } = choice;
  const texts = { emoji, name: translations[name], state: state?.() ?? (note && translations[note]) };
  const choose = (value: Parameters<typeof saveChoice>[1]) =>
    void saveChoice(choice, value).catch(reportError);
  if (!answers) {
    const isOn = Boolean(currentValue(choice));
    return <Row {...texts} on={isOn} onPress={() => choose(!isOn)} />;
  }
  return <AnswersRow choice={choice} texts={texts} onChoose={choose} />;
});

interface AnswersRowProps {
  choice: Choice;
  texts: { emoji: string; name: string; state?: string };
  onChoose: (value: string | number | boolean) => void;
}

/** The row of a setting with several answers, which open in a sheet. */
const AnswersRow = observer(function AnswersRow({ choice, texts, onChoose }: AnswersRowProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Row {...texts} state={currentAnswerText(choice) ?? texts.state} onPress={() => setOpen(true)} />
      <ChoiceSheet
        visible={isOpen}
        close={() => setOpen(false)}
        title={texts.name}
        items={choice.answers!}
        keyOf={({ value }) => String(value)}
        rowPropsOf={({ text, note: hint }) => ({
          name: translations[text],
          state: hint && translations[hint],
        })}
        chosen={String(currentValue(choice))}
        onChoose={({ value }) => {
          setOpen(false);
          onChoose(value);
        }}
      />
    </>
  );
});
