import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { ChipRow } from '@/components/buttons/Chip';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Sheet, useOpening } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { instructions, ownWords } from '@/domain/planItems/itemFacts';
import translations from '@/i18n/translations';

const phrases = [
  'instruction_empty_stomach',
  'instruction_no_alcohol',
  'instruction_no_caffeine',
  'instruction_no_dairy',
  'instruction_blood_pressure',
  'instruction_shake',
] as const;

/** Reminders show them in a few lines. */
const mostLetters = 150;
const own = Number(ownWords);

interface InstructionSheetProps {
  visible: boolean;
  onClose: () => void;
  /** As medications keep it; 0 for none. */
  code: number;
  /** The person's own, with the last code. */
  words: unknown;
  onChange: (code: number, words: string) => void;
}

/** How a medication is to be taken: one of the usual ways, or in the person's own words. */
export function InstructionSheet({ visible, onClose, onChange, ...given }: InstructionSheetProps) {
  const styles = useStyles();
  const before = { code: given.code, words: typeof given.words === 'string' ? given.words.trim() : '' };
  const [{ code, words }, set] = useState(before);
  useOpening(visible, () => set(before));
  const withPhrase = (phrase: string) => (words.trim() ? `${words}\n${phrase}` : phrase);
  // Half a warning would say something else.
  const fits = (phrase: string) => withPhrase(phrase).length <= mostLetters;
  const left = phrases
    .map((key) => translations[key])
    .filter((phrase) => !words.includes(phrase) && fits(phrase));
  const add = (phrase: string) => set({ code: own, words: `${withPhrase(phrase)} `.slice(0, mostLetters) });
  const done = () => onChange(code, code === own ? words.trim() : '');
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations.inst}
      text={translations.choose_instruction_label}
      flush
      action={<Button text={translations.done} onPress={done} />}
    >
      <View role="radiogroup" aria-label={translations.inst}>
        {[...Object.entries(instructions), [ownWords, 'custom_instruction'] as const].map(([key, text]) => (
          <Row
            key={key}
            name={translations[text]}
            choice={code === Number(key)}
            onPress={() => set({ code: Number(key), words })}
          />
        ))}
      </View>
      <View style={styles.own}>
        {code === own && (
          <Field
            multiline
            hidesLabel
            label={translations.custom_instruction}
            placeholder={translations.custom_instruction_placeholder}
            maxLength={mostLetters}
            value={words}
            onChangeText={(typed) => set({ code, words: typed })}
          />
        )}
        {left.length > 0 && (
          <>
            <AppText type="caption" color="label">
              {translations.instruction_suggestions}
            </AppText>
            <ChipRow
              buttons
              wrap
              label={translations.instruction_suggestions}
              options={left.map((phrase) => ({ key: phrase, label: phrase }))}
              value={null}
              onPress={add}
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
