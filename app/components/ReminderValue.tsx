/*
 * Chooses the input by `measure`: a slider for a scale, one field for a number, and two fields for
 * blood pressure in the remaining case. It keeps nothing that was entered; the owner passes
 * `entered` in and hears of changes through `onChange`. Values travel as text in both directions,
 * so the slider's number is converted on its way in and out.
 */
import { View } from 'react-native';
import type { Entered } from '@/domain/reminders/enteredValue';
import type { Measure } from '@/domain/vitals';
import translations from '@/i18n/translations';
import { NumberField } from './NumberField';
import { ScaleSlider } from './ScaleSlider';
import { AppText } from './texts';
import { themedStyles } from './theme';

interface ValueProps {
  measure: Measure;
  name: string;
  unit: string;
  entered: Entered;
  /** What is wrong, in words. */
  problem?: string;
  /**
   * Gets only the part that changed: `{ value }` or `{ lower }`. The owner must merge it into what
   * it has, or typing the lower pressure would drop the upper one.
   */
  onChange: (entered: Entered) => void;
  /** With it the keyboard comes at once, and its last key calls this. */
  onSubmit?: () => void;
}

/** Where a reminder asks for a value: its field, or its scale. */
export function ReminderValue(props: ValueProps) {
  const { measure, name, unit, entered, problem, onChange, onSubmit } = props;
  const styles = useStyles();
  // Goes to the last field on show, which for blood pressure is the lower one, while the focus
  // starts in the upper. Without `onSubmit` this is undefined, and spreading it adds nothing.
  const last = onSubmit && { onSubmitEditing: onSubmit, returnKeyType: 'done' as const };
  if (measure === 'scale') return <Scale {...{ name, entered, problem, onChange }} />;
  if (measure === 'number') {
    return (
      <NumberField
        label={name}
        quietLabel
        value={entered.value ?? ''}
        onChange={(value) => onChange({ value })}
        unit={unit}
        error={problem}
        autoFocus={!!onSubmit}
        {...last}
      />
    );
  }
  return (
    <View style={styles.whole}>
      <View style={styles.side}>
        <View style={styles.half}>
          <NumberField
            label={translations.systolicpressure}
            value={entered.value ?? ''}
            onChange={(value) => onChange({ value })}
            autoFocus={!!onSubmit}
          />
        </View>
        <View style={styles.half}>
          <NumberField
            label={translations.diastolicpressure}
            value={entered.lower ?? ''}
            onChange={(lower) => onChange({ lower })}
            {...last}
          />
        </View>
      </View>
      <Problem>{problem}</Problem>
    </View>
  );
}

/**
 * Takes no `onSubmit`, as a slider opens no keyboard whose last key could call it.
 */
function Scale({ name, entered, problem, onChange }: Omit<ValueProps, 'measure' | 'unit' | 'onSubmit'>) {
  const styles = useStyles();
  // No answer yet puts the slider at 0. The figure's colour tells the two apart: an entered '0' is
  // a text that isn't empty, so it is drawn strong, while a missing one looks like a placeholder.
  const value = Number(entered.value ?? 0);
  return (
    <View style={styles.whole}>
      <View style={styles.scale}>
        <ScaleSlider value={value} label={name} onChange={(next) => onChange({ value: String(next) })} />
        <AppText
          type="figure"
          aria-hidden
          color={entered.value ? 'strong' : 'placeholder'}
          style={styles.figure}
        >
          {value}
        </AppText>
      </View>
      <Problem>{problem}</Problem>
    </View>
  );
}

const Problem = ({ children }: { children?: string }) =>
  children ? (
    <AppText type="note" color="danger" role="alert">
      {children}
    </AppText>
  ) : null;

const useStyles = themedStyles(({ size, space }) => ({
  whole: { gap: space.xs },
  side: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  scale: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  half: { flex: 1 },
  figure: { minWidth: size.touch - space.xs, textAlign: 'right' },
}));
