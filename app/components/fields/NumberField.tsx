import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { typedNumber, readNumber, withoutUnit, type NumberLimits } from '@/i18n/numbers';
import { Field, type FieldProps } from './Field';

interface NumberFieldProps extends Omit<
  FieldProps,
  'value' | 'onChange' | 'onChangeText' | 'inputMode' | 'keyboardType'
> {
  /** As it is stored, "12.5"; '' for none. */
  value: string;
  /** Gets '' while the text is no number, or beyond the limits (`isRefused`): the field says so. */
  onChange: (value: string, isRefused: boolean) => void;
  limits?: NumberLimits;
  /** Takes no decimals. */
  whole?: boolean;
  /** What the number counts: it stands in the field, and may be typed behind the number. */
  unit?: string;
  /** The unit stands beside the field already. */
  quietUnit?: boolean;
  /** Said while the field is empty, when it must not be. */
  missing?: string;
  /** Below the field: what else may be meant by the text in it. */
  waysOn?: (typed: string) => React.ReactNode;
}

interface Typed {
  text: string;
  /** That of the field then: it may stand behind the number. */
  unit?: string;
  /** What the owner made of it; null until the owner has answered. */
  value: string | null;
}

/** What was typed, until the owner's value is another one: a look-up fills it in, or the unit changes. */
function useTyped(value: string, unit?: string): [text: string | undefined, setText: (text: string) => void] {
  const [typed, setTyped] = useState<Typed | null>(null);
  const isAnswered = typed?.value != null;
  if (typed && !isAnswered) setTyped({ ...typed, value });
  const text = typed && typed.unit !== unit ? withoutUnit(typed.text, typed.unit).trim() : typed?.text;
  const isOutdated =
    isAnswered && typed.value !== value && readNumber(withoutUnit(text!, unit)).value !== value;
  if (isOutdated) setTyped(null);
  return [isOutdated ? undefined : text, (next) => setTyped({ text: next, unit, value: null })];
}

/** A phone's keys for numbers alone have no minus. What an iPhone has instead, Android would answer with letters. */
const keysWithMinus = {
  keyboardType: Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation',
} as const;

/** A field for a number, with a comma or a point. What was typed stays as it is, also when it can't be taken. */
export function NumberField(props: NumberFieldProps) {
  const { value, onChange, limits, whole, unit, quietUnit, missing, error, waysOn, ...field } = props;
  const read = (typedText: string) => readNumber(withoutUnit(typedText, unit), limits, whole);
  const [typed, setTyped] = useTyped(value, unit);
  const text = typed ?? typedNumber(value);
  const wrong = read(text).problem;
  const problem = text.trim() === '' ? missing : wrong;
  const mayBeNegative = !limits || limits[0] < 0;
  const [from, below] = limits ?? [];
  useEffect(() => {
    if (typed !== undefined && value === '' && read(typed).value !== '') onChange(read(typed).value, false);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what was refused may be right in the unit that is chosen now
  }, [from, below, unit]);
  return (
    <>
      <Field
        // Whoever types 5 for the 4 that stands there doesn't mean 45.
        selectTextOnFocus
        {...field}
        unit={quietUnit ? undefined : unit}
        value={text}
        onChangeText={(next) => {
          setTyped(next);
          const { value: taken, problem: refusal } = read(next);
          onChange(taken, refusal !== undefined);
        }}
        error={problem ?? error}
        {...(mayBeNegative ? keysWithMinus : { inputMode: 'decimal' })}
      />
      {waysOn?.(text)}
    </>
  );
}
