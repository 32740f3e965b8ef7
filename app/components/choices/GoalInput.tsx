/*
 * Lets the user enter the goal for a measurement and reports each change as text in the stored
 * form. Most measurements get one number field, whose limits and suggested readings take the
 * person into account. Blood pressure gets two fields, which are split from the one stored text
 * and joined again on each change. The component keeps no copy of the goal, so the owner has to
 * pass the new value back in.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { parsePressureGoal, formatPressureGoal, type PressureGoal } from '@/domain/plans/goals';
import type { Measurement } from '@/domain/catalogues/unitConversion';
import { limitsOf, pressureProblem, unitText, valueKind } from '@/domain/catalogues/measurementValues';
import { findGoalInterpretations, limitsOfGoal } from '@/domain/catalogues/typedMeasurement';
import type { Id } from '@/domain/records/records';
import type { NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { lastMeasured } from '@/store/lastMeasured';
import { useMistake } from '../fields/mistakes';
import { NumberField } from '../fields/NumberField';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface GoalInputProps {
  of: Measurement;
  /**
   * The plan whose last measured value helps to interpret what is typed.
   */
  planId: Id | null | undefined;
  label: string;
  /** Hides the label. Screen readers still read it. */
  hidesLabel?: boolean;
  /** The stored goal: "68", or "120.80" for blood pressure. Empty without a goal. */
  value: string;
  onChange: (value: string) => void;
}

/**
 * Used where `limitsOfGoal` knows no limits for the measurement.
 */
const defaultLimits: NumberLimits = [0, 1_000_000];

/** A field for the target value of a measurement. Blood pressure has two fields. */
export function GoalInput(props: GoalInputProps) {
  const { of, planId, label, hidesLabel, value, onChange } = props;
  // A component of its own, because its hooks must not run for some measurements and not for
  // others.
  if (valueKind(of) === 'pressure') return <PressureFields {...props} />;
  // What is known about the person, used both for the limits and for the possible meanings of a
  // typed number. `last` is undefined if nothing was measured yet.
  const person = {
    country: GlobalStore.country?.country,
    last: lastMeasured(planId ?? null, of)?.value,
    isUser: GlobalStore.isOwnPlan(planId),
  };
  // A scale has fixed limits that don't depend on the person. If the user picks one of the
  // readings, only its value is passed on, just like a typed goal.
  return (
    <NumberField
      label={label}
      hidesLabel={hidesLabel}
      value={value}
      unit={unitText(of.unit)}
      limits={valueKind(of) === 'scale' ? [0, 11] : (limitsOfGoal(of, person) ?? defaultLimits)}
      placeholder="–"
      onChange={(goal) => onChange(goal)}
      findReadings={(typed) => findGoalInterpretations(typed, of, person)}
      onReading={(goal) => onChange(goal.value)}
    />
  );
}

/** Two fields for a blood pressure goal. */
function PressureFields({ of, label, hidesLabel, value, onChange }: GoalInputProps) {
  const styles = useStyles();
  // Read from the stored text on each render: "120.80" gives 120 as the upper and 80 as the lower
  // value.
  const pressure = parsePressureGoal(value);
  const [isChanged, setChanged] = useState(false);
  const [isTyping, setTyping] = useState(false);
  // An invalid goal that was stored earlier must not block saving other changes.
  const problem = isChanged ? pressureProblem({ top: pressure.upper, bottom: pressure.lower }) : undefined;
  // Reports the problem to the form even while the message is hidden. The callback ends the typing
  // state, so that the message appears although a field may still have the focus.
  useMistake(problem !== undefined, () => setTyping(false));
  // Replaces one half and keeps the other: with "120.80" stored, a new lower value of 85 gives
  // "120.85".
  const change = (part: Partial<PressureGoal>) => {
    setChanged(true);
    onChange(formatPressureGoal({ ...pressure, ...part }));
  };
  const common = {
    unit: unitText(of.unit),
    limits: limitsOf(of),
    isWhole: true,
    // No message appears while the user is in one of the fields, as the pair is often incomplete
    // until both are filled in. Moving from one field to the other ends with `isTyping` true
    // again.
    onFocus: () => setTyping(true),
    onBlur: () => setTyping(false),
  };
  return (
    <View role="group" aria-label={label} style={styles.pressure}>
      {!hidesLabel && <AppText type="section">{label}</AppText>}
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
