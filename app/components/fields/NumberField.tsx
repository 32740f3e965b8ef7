import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { questionAbout, type Interpretation } from '@/domain/catalogues/typedMeasurement';
import { numberForInput, parseNumber, removeUnit, type NumberLimits } from '@/i18n/numbers';
import { Field, type FieldProps } from './Field';
import { useMistake } from './mistakes';
import { OtherReadings } from './OtherReadings';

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
  /**
   * Returns what else the typed text may mean, to be offered below the field. If the number itself is among it, the
   * number is unlikely, and the field refuses it until the user has chosen.
   */
  findReadings?: (typed: string) => readonly Interpretation[];
  /** Called with the reading that the user has chosen. */
  onReading?: (reading: Interpretation) => unknown;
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
    findReadings,
    onReading,
    ...field
  } = props;
  const read = (typedText: string) => {
    const parsed = parseNumber(removeUnit(typedText, unit), limits, isWhole);
    const readings = findReadings?.(parsed.value || typedText) ?? [];
    const isUnclear = parsed.value !== '' && readings.some((reading) => reading.value === parsed.value);
    const result = isUnclear ? { value: '', problem: questionAbout(readings) } : parsed;
    return { ...result, readings, isUnclear };
  };
  const [typed, setTyped] = useTypedText(value, unit);
  const [isTyping, setTyping] = useState(false);
  const text = typed ?? numberForInput(value);
  const parsed = read(text);
  const [from = -Infinity, below] = limits ?? [];
  // The owner has a value as soon as the user has chosen a reading. A stored number stays, even an unlikely one.
  const isAccepted = typed === undefined || (parsed.isUnclear && value !== '');
  const inputProblem = isAccepted ? undefined : parsed.problem;
  // The first digit of a longer number is often unclear or too small. So wait for the whole number, or until the user
  // saves.
  const mayGrow = parsed.isUnclear || Number(parseNumber(removeUnit(text, unit)).value || from) < from;
  const isWaiting = inputProblem !== undefined && mayGrow && isTyping && !error;
  useMistake(isWaiting, () => setTyping(false));
  const problem = text.trim() === '' ? requiredError : isWaiting ? undefined : inputProblem;
  const mayBeNegative = !limits || limits[0] < 0;
  useEffect(() => {
    if (typed !== undefined && value === '' && parsed.value !== '') onChange(parsed.value, false);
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
          onChange(taken, refusal !== undefined);
        }}
        error={problem ?? error}
        onBlur={(event) => {
          setTyping(false);
          field.onBlur?.(event);
        }}
        {...(mayBeNegative ? keyboardWithMinus : { inputMode: 'decimal' })}
      />
      {onReading && !isAccepted && !isWaiting && (
        <OtherReadings readings={parsed.readings} onPress={onReading} />
      )}
    </>
  );
}
