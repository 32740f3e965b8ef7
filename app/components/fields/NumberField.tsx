import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { numberForInput, parseNumber, removeUnit, type NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { Field, type FieldProps } from './Field';
import { useMistake } from './mistakes';

interface NumberFieldProps extends Omit<
  FieldProps,
  'value' | 'onChange' | 'onChangeText' | 'inputMode' | 'keyboardType'
> {
  /** The stored number, such as "12.5", or an empty text. */
  value: string;
  /**
   * Called with an empty text while the input is invalid. `isRefused` is then true, and the field shows an
   * error.
   */
  onChange: (value: string, isRefused: boolean) => void;
  /** Called with the text as typed, even if it is invalid. */
  onTextChange?: (typed: string) => void;
  limits?: NumberLimits;
  /** Accepts only whole numbers. */
  isWhole?: boolean;
  /** Shown in the field. The user may also type it after the number. */
  unit?: string;
  /** Hides the unit if it is already shown next to the field. */
  hidesUnit?: boolean;
  /** The error message for an empty field, if a number is required. */
  requiredError?: string;
  /** Renders suggestions below the field, such as other readings of the typed text. */
  renderSuggestions?: (typed: string) => React.ReactNode;
  /**
   * True if the number is unlikely as typed, and likely in another unit. The field then refuses it until the
   * user has chosen one of the suggestions.
   */
  isUnclear?: (number: string) => boolean;
}

interface Typed {
  text: string;
  /** The unit at the time of typing, which may be part of the text. */
  unit?: string;
  /** The owner's value after this text was typed. Null until the owner has rendered with it. */
  value: string | null;
}

/**
 * Keeps the typed text until the owner's value changes for another reason, such as a lookup or another unit.
 */
function useTypedText(
  value: string,
  unit?: string,
): [text: string | undefined, setText: (text: string) => void] {
  const [typed, setTyped] = useState<Typed | null>(null);
  const isAnswered = typed?.value != null;
  if (typed && !isAnswered) setTyped({ ...typed, value });
  const text = typed && typed.unit !== unit ? removeUnit(typed.text, typed.unit).trim() : typed?.text;
  const isOutdated =
    isAnswered && typed.value !== value && parseNumber(removeUnit(text!, unit)).value !== value;
  if (isOutdated) setTyped(null);
  return [isOutdated ? undefined : text, (next) => setTyped({ text: next, unit, value: null })];
}

/**
 * The numeric keyboards of phones lack a minus sign. `numbers-and-punctuation` has one on iOS, but opens the
 * letter keyboard on Android.
 */
const keyboardWithMinus = {
  keyboardType: Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation',
} as const;

/** A field for a number with a decimal comma or point. Invalid input stays visible, with an error message. */
export function NumberField(props: NumberFieldProps) {
  const {
    value,
    onChange,
    onTextChange,
    limits,
    isWhole,
    unit,
    hidesUnit,
    requiredError,
    error,
    renderSuggestions,
    isUnclear,
    ...field
  } = props;
  const read = (typedText: string) => parseNumber(removeUnit(typedText, unit), limits, isWhole);
  const [typed, setTyped] = useTypedText(value, unit);
  const [isTyping, setTyping] = useState(false);
  const text = typed ?? numberForInput(value);
  const parsed = read(text);
  const isTextUnclear = isUnclear?.(parsed.value) ?? false;
  // The owner has a value as soon as the user has chosen a suggestion.
  const needsChoice = isTextUnclear && value === '';
  // The first digit of a longer number is often unclear. So wait for the whole number, or until the user saves.
  const asksForUnit = needsChoice && (!isTyping || Boolean(error));
  useMistake(needsChoice && !asksForUnit, () => setTyping(false));
  const inputError = asksForUnit ? translations.dose_which_unit : parsed.problem;
  const problem = text.trim() === '' ? requiredError : inputError;
  const mayBeNegative = !limits || limits[0] < 0;
  const [from, below] = limits ?? [];
  useEffect(() => {
    if (typed !== undefined && value === '' && parsed.value !== '' && !isTextUnclear)
      onChange(parsed.value, false);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what was refused may be right in the unit that is chosen now
  }, [from, below, unit]);
  return (
    <>
      <Field
        // Replace the old number: a user who types 5 over a 4 doesn't mean 45.
        selectTextOnFocus
        {...field}
        unit={hidesUnit ? undefined : unit}
        value={text}
        onChangeText={(next) => {
          setTyped(next);
          setTyping(true);
          onTextChange?.(next);
          const { value: taken, problem: refusal } = read(next);
          if (isUnclear?.(taken)) onChange('', true);
          else onChange(taken, refusal !== undefined);
        }}
        error={problem ?? error}
        onBlur={(event) => {
          setTyping(false);
          field.onBlur?.(event);
        }}
        {...(mayBeNegative ? keyboardWithMinus : { inputMode: 'decimal' })}
      />
      {(!isTextUnclear || asksForUnit) && renderSuggestions?.(text)}
    </>
  );
}
