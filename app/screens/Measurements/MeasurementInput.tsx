import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { useMistake } from '@/components/fields/mistakes';
import { Press } from '@/components/buttons/Press';
import { AppText, AppTextInput } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { useScrollIntoView } from '@/components/look/useScrollIntoView';
import { displayName } from '@/domain/catalogues/displayName';
import { plainValueText } from '@/domain/catalogues/measurementValues';
import { titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import type { MeasurementStep, ValuePart } from './MeasurementStep';

interface ValueProps {
  step: MeasurementStep;
  line: ItemLine;
}

/**
 * The input for a measurement's value in its row: a text field, "Yes" and "No", or the rating from the
 * open card.
 */
export const MeasurementInput = observer(function MeasurementInput({ step, line }: ValueProps) {
  const styles = useStyles();
  const kind = step.kindOf(line);
  const unit = step.unitOf(line);
  if (kind === 'scale') return <RatingButton step={step} line={line} />;
  if (kind === 'yesNo') return <YesNoChips step={step} line={line} />;
  if (kind === 'pressure') {
    return (
      <View style={styles.pressure}>
        <PressureFields step={step} line={line} />
      </View>
    );
  }
  // The unit is below the field, so that all fields are aligned.
  return (
    <View style={styles.valueWithUnit}>
      <ValueField step={step} line={line} part="value" label={displayName(line.name)} unit={unit} />
      {unit !== '' && (
        <AppText type="caption" color="label" numberOfLines={2} aria-hidden style={styles.unit}>
          {unit}
        </AppText>
      )}
    </View>
  );
});

/** Two fields. Typing "120/80" into the first fills both. */
function PressureFields(props: ValueProps) {
  const { step, line } = props;
  const bottom = useRef<TextInput>(null);
  const handleChange = (typed: string) => {
    if (step.enterPressure(line, typed)) bottom.current?.focus();
  };
  return (
    <>
      <ValueField {...props} part="top" label={translations.systolicpressure} onChangeText={handleChange} />
      <AppText type="note">/</AppText>
      <ValueField {...props} part="bottom" label={translations.diastolicpressure} input={bottom} />
    </>
  );
}

interface ValueFieldProps extends ValueProps {
  part: ValuePart;
  label: string;
  unit?: string;
  input?: React.RefObject<TextInput | null>;
  /** Replaces the default, which enters the text into `part`. */
  onChangeText?: (typed: string) => void;
}

const ValueField = observer(function ValueField(props: ValueFieldProps) {
  const {
    step,
    line,
    part,
    label,
    unit,
    onChangeText = (typed) => step.enterText(line, part, typed),
  } = props;
  const styles = useStyles();
  const ownInput = useRef<TextInput>(null);
  const { input = ownInput } = props;
  const [isFocused, setFocused] = useState(false);
  const isOpen = step.openKey === line.key;
  const text = step.textIn(line, part);
  const isWords = step.kindOf(line) === 'words';
  const isFirst = part !== 'bottom';
  const isInvalid = step.invalidParts(line).includes(part);
  const scrollIntoView = useScrollIntoView();
  useMistake(isInvalid, () => {
    input.current?.focus();
    scrollIntoView(input.current);
    step.showProblems();
  });
  // Focus the empty field when the row opens.
  useEffect(() => {
    if (isOpen && isFirst && !text) input.current?.focus();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it opens, not when it is emptied
  }, [isOpen]);
  const showsMistake = isInvalid && step.shownProblem(line) !== undefined;
  return (
    <AppTextInput
      inputRef={input}
      aria-label={[label, unit].filter(Boolean).join(', ')}
      aria-invalid={showsMistake}
      value={text}
      onChangeText={onChangeText}
      onFocus={() => {
        setFocused(true);
        step.startTyping(line);
      }}
      onBlur={() => {
        setFocused(false);
        step.stopTyping(line);
      }}
      placeholder="–"
      inputMode={isWords ? 'text' : 'decimal'}
      selectTextOnFocus={!isWords}
      style={[
        styles.box,
        part !== 'value' && styles.half,
        isWords && styles.wide,
        isFocused && styles.focused,
        showsMistake && styles.wrong,
      ]}
    />
  );
});

/** Reports a missing rating or answer, and returns the ref of its control. */
function useMissingChoice({ step, line }: ValueProps): React.RefObject<View | null> {
  const control = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  useMistake(step.problemOf(line) !== undefined, () => scrollIntoView(control.current));
  return control;
}

const RatingButton = observer(function RatingButton({ step, line }: ValueProps) {
  const styles = useStyles();
  const control = useMissingChoice({ step, line });
  const value = plainValueText(step.valueOf(line));
  const text = value ? `${value}/10` : '–';
  return (
    <Press
      ref={control}
      aria-label={titleAndText(displayName(line.name), value ? text : translations.not_rated)}
      aria-expanded={step.openKey === line.key}
      onPress={() => (line.place < 0 ? step.tick(line) : step.toggleCard(line))}
      style={[styles.box, styles.rating]}
    >
      <AppText type="row" color={value ? undefined : 'label'}>
        {text}
      </AppText>
    </Press>
  );
});

const answers = [
  { value: 'Yes', text: 'yes' },
  { value: 'No', text: 'no' },
] as const;

const YesNoChips = observer(function YesNoChips({ step, line }: ValueProps) {
  const styles = useStyles();
  const control = useMissingChoice({ step, line });
  const chosen = step.valueOf(line);
  return (
    <View ref={control} role="group" aria-label={displayName(line.name)} style={styles.buttons}>
      {answers.map(({ value, text }) => (
        <Chip
          key={value}
          label={translations[text]}
          selected={chosen === value}
          onPress={() => step.setValue(line, chosen === value ? '' : value)}
        />
      ))}
    </View>
  );
});

const useStyles = themedStyles(({ colors, radius, size, space, type }) => ({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  // Narrow enough to stand beside the name on a screen of 360 points.
  pressure: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  valueWithUnit: { alignItems: 'center', gap: 2 },
  unit: { maxWidth: 76, textAlign: 'center' },
  box: {
    width: 76,
    height: size.touch,
    borderRadius: radius.field,
    borderWidth: 1.5,
    borderColor: colors.tint,
    backgroundColor: colors.tint,
    textAlign: 'center',
    fontFamily: type.row.fontFamily,
    fontWeight: type.row.fontWeight,
  },
  // Without Android's own padding, three digits fit.
  half: { width: 48, paddingHorizontal: 0 },
  wide: { width: 120 },
  focused: { borderColor: colors.accent },
  wrong: { borderColor: colors.danger },
  rating: { alignItems: 'center', justifyContent: 'center' },
}));
