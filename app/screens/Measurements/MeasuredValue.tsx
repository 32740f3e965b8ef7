import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { useMistake } from '@/components/fields/mistakes';
import { Press } from '@/components/buttons/Press';
import { AppText, AppTextInput } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { plainValueText } from '@/domain/catalogues/measurementValues';
import { titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import type { MeasurementStep, Part } from './MeasurementStep';

interface ValueProps {
  step: MeasurementStep;
  line: ItemLine;
}

/** The value of a measurement, in its row: typed, answered or, for a scale, what the open card says. */
export const MeasuredValue = observer(function MeasuredValue({ step, line }: ValueProps) {
  const styles = useStyles();
  const kind = step.kindOf(line);
  const unit = step.unitOf(line);
  if (kind === 'scale') return <Rating step={step} line={line} />;
  if (kind === 'yesNo') return <YesNo step={step} line={line} />;
  if (kind === 'pressure') {
    return (
      <View style={styles.whole}>
        <Pressure step={step} line={line} />
      </View>
    );
  }
  // The unit stands below, so that all fields end at one edge.
  return (
    <View style={styles.measured}>
      <ValueField step={step} line={line} part="value" label={displayName(line.name)} unit={unit} />
      {unit !== '' && (
        <AppText type="caption" color="label" numberOfLines={2} aria-hidden style={styles.unit}>
          {unit}
        </AppText>
      )}
    </View>
  );
});

/** Whoever types "120/80" in one go, fills both. */
function Pressure(props: ValueProps) {
  const { step, line } = props;
  const bottom = useRef<TextInput>(null);
  const typeBoth = (typed: string) => {
    if (step.typeBoth(line, typed)) bottom.current?.focus();
  };
  return (
    <>
      <ValueField {...props} part="top" label={translations.systolicpressure} onType={typeBoth} />
      <AppText type="note">/</AppText>
      <ValueField {...props} part="bottom" label={translations.diastolicpressure} input={bottom} />
    </>
  );
}

interface FieldProps extends ValueProps {
  part: Part;
  label: string;
  unit?: string;
  input?: React.RefObject<TextInput | null>;
  /** In place of the step's own way to take what is typed. */
  onType?: (typed: string) => void;
}

const ValueField = observer(function ValueField(props: FieldProps) {
  const { step, line, part, label, unit, onType = (typed) => step.type(line, part, typed) } = props;
  const styles = useStyles();
  const own = useRef<TextInput>(null);
  const { input = own } = props;
  const [isFocused, setFocused] = useState(false);
  const isOpen = step.openKey === line.key;
  const text = step.textIn(line, part);
  const isWords = step.kindOf(line) === 'words';
  const isFirst = part !== 'bottom';
  const isMistaken = step.wrongParts(line).includes(part);
  useMistake(isMistaken, () => {
    input.current?.focus();
    step.insist();
  });
  // Whoever opens a row wants to fill it in.
  useEffect(() => {
    if (isOpen && isFirst && !text) input.current?.focus();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it opens, not when it is emptied
  }, [isOpen]);
  const isWrong = isMistaken && step.shownProblem(line) !== undefined;
  return (
    <AppTextInput
      inputRef={input}
      aria-label={[label, unit].filter(Boolean).join(', ')}
      aria-invalid={isWrong}
      value={text}
      onChangeText={onType}
      onFocus={() => {
        setFocused(true);
        step.begin(line);
      }}
      onBlur={() => {
        setFocused(false);
        step.end(line);
      }}
      placeholder="–"
      inputMode={isWords ? 'text' : 'decimal'}
      selectTextOnFocus={!isWords}
      style={[
        styles.box,
        part !== 'value' && styles.half,
        isWords && styles.wide,
        isFocused && styles.focused,
        isWrong && styles.wrong,
      ]}
    />
  );
});

const Rating = observer(function Rating({ step, line }: ValueProps) {
  const styles = useStyles();
  const value = plainValueText(step.valueOf(line));
  const said = value ? `${value}/10` : '–';
  return (
    <Press
      aria-label={titleAndText(displayName(line.name), value ? said : translations.not_rated)}
      aria-expanded={step.openKey === line.key}
      onPress={() => (line.place < 0 ? step.tick(line) : step.toggleCard(line))}
      style={[styles.box, styles.rating]}
    >
      <AppText type="row" color={value ? undefined : 'label'}>
        {said}
      </AppText>
    </Press>
  );
});

const answers = [
  { value: 'Yes', text: 'yes' },
  { value: 'No', text: 'no' },
] as const;

const YesNo = observer(function YesNo({ step, line }: ValueProps) {
  const styles = useStyles();
  const chosen = step.valueOf(line);
  return (
    <View role="group" aria-label={displayName(line.name)} style={styles.whole}>
      {answers.map(({ value, text }) => (
        <Chip
          key={value}
          label={translations[text]}
          selected={chosen === value}
          onPress={() => step.give(line, chosen === value ? '' : value)}
        />
      ))}
    </View>
  );
});

const useStyles = themedStyles(({ colors, radius, size, space, type }) => ({
  whole: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  measured: { alignItems: 'center', gap: 2 },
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
  half: { width: 56 },
  wide: { width: 120 },
  focused: { borderColor: colors.accent },
  wrong: { borderColor: colors.danger },
  rating: { alignItems: 'center', justifyContent: 'center' },
}));
