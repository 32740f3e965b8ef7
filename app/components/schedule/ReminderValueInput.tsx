import { useState } from 'react';
import { View } from 'react-native';
import { limitsOf, unitText } from '@/domain/catalogues/measurementValues';
import { findInterpretations, type Interpretation } from '@/domain/catalogues/typedMeasurement';
import type { Measurement } from '@/domain/catalogues/unitConversion';
import { valueKindOf, type EnteredValue } from '@/domain/reminders/enteredValue';
import { reminderName } from '@/domain/reminders/reminderTexts';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import type { NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { hasMeasured, lastMeasured } from '@/store/lastMeasured';
import { ChipRow } from '../buttons/Chip';
import { Field, type FieldProps } from '../fields/Field';
import { NumberField } from '../fields/NumberField';
import { RatingScale, type ScaleWord } from '../buttons/RatingScale';
import { severityWords, wordsOfScale } from '../buttons/scaleWords';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface ValueProps {
  reminder: PlanOccurrence;
  entered: EnteredValue;
  /** The error message. */
  problem?: string;
  onChange: (entered: EnteredValue) => void;
  /** Changes the unit in the plan. */
  onUnit: (unit: string) => Promise<void>;
  /** Called by the keyboard's "Done" key. With it, the field also has the focus at first. */
  onSubmit?: () => void;
}

/** The input for a reminder's value: a number, a blood pressure, a text, a scale, or yes and no. */
export function ReminderValueInput(props: ValueProps) {
  const { reminder, entered, problem, onChange, onUnit, onSubmit } = props;
  const kind = valueKindOf(reminder);
  const name = reminderName(reminder);
  const lastKey = onSubmit && { onSubmitEditing: onSubmit, returnKeyType: 'done' as const };
  if (kind === 'scale') {
    const words = reminder.isSymptom ? severityWords() : wordsOfScale(reminder.plan_name);
    return <Scale {...{ name, entered, problem, onChange, words }} />;
  }
  if (kind === 'yesNo') return <YesNo {...{ name, entered, problem, onChange }} />;
  if (kind === 'words') {
    return (
      <Field
        label={name}
        hidesLabel
        value={entered.value ?? ''}
        onChangeText={(value) => onChange({ value })}
        error={problem}
        autoFocus={!!onSubmit}
        {...lastKey}
      />
    );
  }
  const measured = { name: reminder.plan_name, unit: reminder.unit };
  if (kind === 'number') {
    const person = {
      country: GlobalStore.country?.country,
      last: lastMeasured(reminder.stack_id, measured)?.value,
      hasMeasured: (limits: NumberLimits) => hasMeasured(reminder.stack_id, measured, limits),
      isUser: GlobalStore.isOwnPlan(reminder.stack_id),
    };
    /** Enters the reading. If it has another unit, the plan gets that unit, too. */
    const applyReading = async ({ value, unit }: Interpretation) => {
      if (unit !== reminder.unit) await onUnit(unit);
      onChange({ value });
    };
    return (
      <NumberField
        label={name}
        hidesLabel
        value={entered.value ?? ''}
        onChange={(value) => onChange({ value })}
        unit={unitText(reminder.unit)}
        limits={limitsOf(measured)}
        findReadings={(typed) => findInterpretations(typed, measured, person)}
        onReading={applyReading}
        error={problem}
        autoFocus={!!onSubmit}
        {...lastKey}
      />
    );
  }
  return <Pressure {...{ measured, entered, problem, onChange, lastKey }} />;
}

interface PressureProps extends Pick<ValueProps, 'entered' | 'problem' | 'onChange'> {
  measured: Measurement;
  /** The props of the last field, for the keyboard's "Done" key. If missing, no field has the focus at first. */
  lastKey?: Pick<FieldProps, 'onSubmitEditing' | 'returnKeyType'>;
}

/**
 * Two fields for a blood pressure. If both refuse their number, suggests what the two mean together: 12 and 8 are
 * 120/80.
 */
function Pressure({ measured, entered, problem, onChange, lastKey }: PressureProps) {
  const styles = useStyles();
  const limits = limitsOf(measured);
  const [typedLower, setTypedLower] = useState('');
  const findReadings = (typed: string) => {
    const ofBothFields =
      entered.value || entered.lower ? [] : findInterpretations(`${typed}/${typedLower}`, measured);
    return ofBothFields.length > 0 ? ofBothFields : findInterpretations(typed, measured);
  };
  // Enters both halves of a blood pressure such as 120/80.
  const applyPressure = ({ value: pressure }: Interpretation) => {
    const [value, lower] = pressure.split('/');
    onChange({ value, lower });
  };
  // If only one half of a blood pressure is entered, the error stands below the other one.
  const isHalf = Boolean(entered.value) !== Boolean(entered.lower);
  return (
    <View style={styles.whole}>
      <View style={styles.side}>
        <View style={styles.half}>
          <NumberField
            isWhole
            label={translations.systolicpressure}
            value={entered.value ?? ''}
            onChange={(value) => onChange({ value })}
            limits={limits}
            findReadings={findReadings}
            onReading={applyPressure}
            error={isHalf && !entered.value ? problem : undefined}
            autoFocus={!!lastKey}
          />
        </View>
        <View style={styles.half}>
          <NumberField
            isWhole
            label={translations.diastolicpressure}
            value={entered.lower ?? ''}
            onChange={(lower) => onChange({ lower })}
            onTextChange={setTypedLower}
            limits={limits}
            error={isHalf && !entered.lower ? problem : undefined}
            {...lastKey}
          />
        </View>
      </View>
      <Problem>{isHalf ? undefined : problem}</Problem>
    </View>
  );
}

interface ChoiceProps extends Pick<ValueProps, 'entered' | 'problem' | 'onChange'> {
  name: string;
}

/** Chips for an answer, which is stored as "Yes" or "No". */
function YesNo({ name, entered, problem, onChange }: ChoiceProps) {
  const styles = useStyles();
  // The keys are stored: the same in all languages.
  const options = [
    { key: 'Yes', label: translations.yes },
    { key: 'No', label: translations.no },
  ];
  return (
    <View style={styles.whole}>
      <ChipRow
        wrap
        label={name}
        options={options}
        value={entered.value ?? null}
        onPress={(value) => onChange({ value })}
      />
      <Problem>{problem}</Problem>
    </View>
  );
}

function Scale({ name, entered, problem, onChange, words }: ChoiceProps & { words: ScaleWord[] }) {
  const styles = useStyles();
  const value = entered.value === undefined ? null : Number(entered.value);
  return (
    <View style={styles.whole}>
      <View aria-live="polite" style={styles.rated}>
        <AppText type="figure">{value ?? '–'}</AppText>
        <AppText type="note">/ 10</AppText>
      </View>
      <RatingScale
        label={name}
        lessLabel={translations.symptom_less}
        moreLabel={translations.symptom_more}
        value={value}
        onChange={(next) => onChange({ value: String(next) })}
        words={words}
      />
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

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.xs },
  side: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  rated: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  half: { flex: 1 },
}));
