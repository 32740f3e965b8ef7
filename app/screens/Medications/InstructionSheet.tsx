import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { ChipRow } from '@/components/buttons/Chip';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Sheet, useOpening } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { instructions, ownInstructionsCode } from '@/domain/planItems/itemFacts';
import translations from '@/i18n/translations';

const phrases = [
  'instruction_empty_stomach',
  'instruction_no_alcohol',
  'instruction_no_caffeine',
  'instruction_no_dairy',
  'instruction_blood_pressure',
  'instruction_shake',
] as const;

/** Keeps the instruction short enough for a notification. */
const maxLength = 150;
const ownWordsCode = Number(ownInstructionsCode);

interface InstructionSheetProps {
  visible: boolean;
  onClose: () => void;
  /** The stored code of the instruction; 0 for none. */
  code: number;
  /** The user's own text, if the code is `ownInstructionsCode`. */
  words: unknown;
  onChange: (code: number, words: string) => void;
}

/** Asks how to take a medication: one of the usual instructions, or the user's own text. */
export function InstructionSheet({ visible, onClose, onChange, ...initialProps }: InstructionSheetProps) {
  const styles = useStyles();
  const initial = {
    code: initialProps.code,
    words: typeof initialProps.words === 'string' ? initialProps.words.trim() : '',
  };
  const [{ code, words }, setInstruction] = useState(initial);
  useOpening(visible, () => setInstruction(initial));
  const withPhrase = (phrase: string) => (words.trim() ? `${words}\n${phrase}` : phrase);
  // Only suggest phrases that fit: a cut warning could mean the opposite.
  const fitsIntoText = (phrase: string) => withPhrase(phrase).length <= maxLength;
  const suggestions = phrases
    .map((key) => translations[key])
    .filter((phrase) => !words.includes(phrase) && fitsIntoText(phrase));
  const addToOwnText = (phrase: string) =>
    setInstruction({ code: ownWordsCode, words: `${withPhrase(phrase)} `.slice(0, maxLength) });
  const saveInstruction = () => onChange(code, code === ownWordsCode ? words.trim() : '');
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations.inst}
      text={translations.choose_instruction_label}
      flush
      action={<Button text={translations.done} onPress={saveInstruction} />}
    >
      <View role="radiogroup" aria-label={translations.inst}>
        {[...Object.entries(instructions), [ownInstructionsCode, 'custom_instruction'] as const].map(
          ([key, text]) => (
            <Row
              key={key}
              name={translations[text]}
              choice={code === Number(key)}
              onPress={() => setInstruction({ code: Number(key), words })}
            />
          ),
        )}
      </View>
      <View style={styles.own}>
        {code === ownWordsCode && (
          <Field
            multiline
            hidesLabel
            label={translations.custom_instruction}
            placeholder={translations.custom_instruction_placeholder}
            maxLength={maxLength}
            value={words}
            onChangeText={(typed) => setInstruction({ code, words: typed })}
          />
        )}
        {suggestions.length > 0 && (
          <>
            <AppText type="caption" color="label">
              {translations.instruction_suggestions}
            </AppText>
            <ChipRow
              buttons
              wrap
              label={translations.instruction_suggestions}
              options={suggestions.map((phrase) => ({ key: phrase, label: phrase }))}
              value={null}
              onPress={addToOwnText}
            />
          </>
        )}
      </View>
    </Sheet>
  );
}

const useStyles = themedStyles(({ space }) => ({
  own: { paddingHorizontal: space.l, paddingVertical: space.m, gap: space.s },
}));
