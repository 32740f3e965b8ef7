import { observer } from 'mobx-react';
import { View } from 'react-native';
import { IconButton, TextButton } from '@/components/buttons/Button';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { useIsNarrow } from '@/components/look/Flanked';
import { useMistake } from '@/components/fields/mistakes';
import { NumberField } from '@/components/fields/NumberField';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayOf } from '@/domain/basics/dates';
import type { NewDose } from '@/domain/checkIn/newDose';
import { severalTimes } from '@/domain/planItems/itemState';
import type { AdherenceItem } from '@/domain/records/records';
import { amountText, doseAmount, doseLimits, doseText, lacksDose, unitText } from '@/domain/basics/doses';
import translations, { fill } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import type { MedicationStep } from './MedicationStep';
import { takenText } from './takenText';

interface DoseProps {
  step: MedicationStep;
  line: ItemLine;
  /** Opens the medication, where its unit and its usual dose stand. That of a saved entry is chosen here. */
  onEdit?: () => void;
}

/** "From now on 75 mg" */
export const fromNowOn = ({ dose, unit }: NewDose, form: AdherenceItem['dose_from']): string =>
  fill(translations.dose_from_now_on, { dose: amountText(dose, unit, form) });

/** How much was taken this time. */
export const Dose = observer(function Dose({ step, line, onEdit }: DoseProps) {
  const styles = useStyles();
  const entry = step.entries[line.place];
  const { dose, unit, dose_from: form, typed } = entry;
  const name = step.spokenName(line);
  const label = `${translations.dosequantity}: ${name}`;
  const shownUnit = unitText(unit, dose, form);
  const before = step.takenBefore(line);
  const isSaved = step.checkIn.isEdit;
  const last = isSaved ? undefined : step.lastOf(line);
  const isOther =
    last &&
    doseAmount(last.dose) > 0 &&
    (last.unit === unit || (line.item && lacksDose(line.item))) &&
    doseAmount(last.dose) !== dose;
  const by = amountText(step.correctedBy(line), unit, form);
  const isNarrow = useIsNarrow();
  const field = (
    <View style={!isNarrow && styles.field}>
      <NumberField
        hidesLabel
        label={label}
        value={typed || doseAmount(dose) > 0 ? doseText(typed ?? dose) : ''}
        onChange={(amount) => step.typeDose(line, amount)}
        limits={doseLimits}
        unit={unit}
        hidesUnit
      />
    </View>
  );
  // Until its unit is chosen, nobody knows what a typed amount is to be corrected by.
  const isWaiting = typed !== undefined;
  const askForUnit = (goOn?: () => unknown) => step.checkIn.doseQuestions.askForUnit(entry, goOn);
  useMistake(isWaiting, askForUnit);
  const newDose = step.newDose(line);
  // Whoever raises the evening's dose sees that the morning's is raised, too.
  const times = line.item && severalTimes(line.item);
  const takeLast = () => {
    AnalyticsService.trackSingleEvent('a_last_medication');
    step.typeDose(line, doseAmount(last!.dose), last!.unit);
  };
  return (
    <View style={styles.whole}>
      {before.length > 0 && (
        <AppText type="strongNote" color="attention" role="note">
          {takenText(before, dayOf(step.now))}
        </AppText>
      )}
      {isNarrow && field}
      <View style={[styles.row, isNarrow && styles.wrapped]}>
        <IconButton
          on="tint"
          icon="minus"
          label={fill(translations.dose_less, { dose: by })}
          disabled={isWaiting || step.corrected(line, -1) <= 0}
          onPress={() => step.correct(line, -1)}
        />
        {!isNarrow && field}
        <IconButton
          on="tint"
          icon="plus"
          label={fill(translations.dose_more, { dose: by })}
          disabled={isWaiting || step.correctedBy(line) === 0}
          onPress={() => step.correct(line, 1)}
        />
        {isWaiting ? null : isSaved ? (
          <TextButton
            text={shownUnit}
            label={`${shownUnit}, ${translations.dose_which_unit}`}
            onPress={() => askForUnit()}
          />
        ) : onEdit ? (
          <TextButton
            text={shownUnit}
            label={`${shownUnit}, ${fill(translations.edit_named, { name })}`}
            onPress={onEdit}
          />
        ) : (
          <View style={styles.unit}>
            <AppText type="text">{shownUnit}</AppText>
          </View>
        )}
      </View>
      {(isWaiting || newDose || isOther) && (
        <View style={[styles.row, styles.wrapped, styles.chips]}>
          {isWaiting && (
            <TextButton color="danger" text={translations.dose_which_unit} onPress={() => askForUnit()} />
          )}
          {newDose && (
            <Chip
              selected={newDose.isOn}
              label={[fromNowOn(newDose, form), times].filter(Boolean).join(' · ')}
              onPress={() => step.switchNewDose(line)}
            />
          )}
          {isOther && (
            <Chip
              role="button"
              label={fill(translations.checkin_last_time, { value: amountText(last.dose, last.unit, form) })}
              onPress={takeLast}
            />
          )}
        </View>
      )}
    </View>
  );
});

const useStyles = themedStyles(({ size, space }) => ({
  whole: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  wrapped: { flexWrap: 'wrap' },
  // As close as those below.
  chips: { rowGap: 0 },
  field: { flex: 1 },
  unit: { minHeight: size.field, justifyContent: 'center' },
}));
