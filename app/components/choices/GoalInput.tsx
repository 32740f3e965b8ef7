import { useState } from 'react';
import { View } from 'react-native';
import { pressureGoal, pressureText, type PressureGoal } from '@/domain/plans/goals';
import type { Measured } from '@/domain/catalogues/measuredScales';
import { limitsOf, pressureProblem, unitText, valueKind } from '@/domain/catalogues/measuredValues';
import type { NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { useMistake } from '../fields/mistakes';
import { NumberField } from '../fields/NumberField';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface GoalInputProps {
  of: Measured;
  label: string;
  /** The label is said, not shown. */
  quietLabel?: boolean;
  /** As goals are kept: "68", and "120.80" for a blood pressure; '' without one. */
  value: string;
  onChange: (value: string) => void;
}

const usualLimits: NumberLimits = [0, 1_000_000];

/** The number that a measurement is to reach. A blood pressure has two. */
export function GoalInput(props: GoalInputProps) {
  const { of, label, quietLabel, value, onChange } = props;
  if (valueKind(of) === 'pressure') return <PressureFields {...props} />;
  return (
    <NumberField
      label={label}
      hidesLabel={quietLabel}
      value={value}
      unit={unitText(of.unit)}
      limits={valueKind(of) === 'scale' ? [0, 11] : (limitsOf(of) ?? usualLimits)}
      placeholder="–"
      onChange={(goal) => onChange(goal)}
    />
  );
}

function PressureFields({ of, label, quietLabel, value, onChange }: GoalInputProps) {
  const styles = useStyles();
  const pressure = pressureGoal(value);
  const [isChanged, setChanged] = useState(false);
  const [isTyping, setTyping] = useState(false);
  // A wrong goal of earlier days keeps nobody from saving something else.
  const problem = isChanged ? pressureProblem({ top: pressure.upper, bottom: pressure.lower }) : undefined;
  useMistake(problem !== undefined, () => setTyping(false));
  const change = (part: Partial<PressureGoal>) => {
    setChanged(true);
    onChange(pressureText({ ...pressure, ...part }));
  };
  const common = {
    unit: unitText(of.unit),
    limits: limitsOf(of),
    isWhole: true,
    onFocus: () => setTyping(true),
    onBlur: () => setTyping(false),
  };
  return (
    <View role="group" aria-label={label} style={styles.pressure}>
      {!quietLabel && <AppText type="section">{label}</AppText>}
      <NumberField
        {...common}
        label={translations.systolicpressure}
        value={pressure.upper}
        placeholder="120"
        onChange={(upper) => change({ upper })}
      />
      <NumberField
        {...common}
        label={translations.diastolicpressure}
        value={pressure.lower}
        placeholder="80"
        onChange={(lower) => change({ lower })}
      />
      {problem && !isTyping && (
        <AppText type="note" color="danger" role="alert">
          {problem}
        </AppText>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({ pressure: { gap: space.m } }));
