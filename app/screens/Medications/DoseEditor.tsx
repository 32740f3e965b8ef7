import { observer } from 'mobx-react';
import { View } from 'react-native';
import { IconButton, TextButton } from '@/components/buttons/Button';
import { findDoseUnits } from '@/components/checkIn/DoseQuestion';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { LastValueChip } from '@/components/buttons/LastValueChip';
import { useIsNarrow } from '@/components/look/Flanked';
import { MistakesContext, useMistake } from '@/components/fields/mistakes';
import { NumberField } from '@/components/fields/NumberField';
import { OtherReadings } from '@/components/fields/OtherReadings';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayOf } from '@/domain/basics/dates';
import { createUnitChoices } from '@/domain/catalogues/typedMeasurement';
import type { NewUsualDose } from '@/domain/checkIn/newUsualDose';
import { severalTimesText } from '@/domain/planItems/itemState';
import type { AdherenceItem } from '@/domain/records/records';
import { alreadyTakenText } from '@/domain/reminders/takenTexts';
import { amountText, parseAmount, doseLimits, plainAmount, lacksDose, unitText } from '@/domain/basics/doses';
import translations, { fill } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import type { MedicationStep } from './MedicationStep';

interface DoseEditorProps {
  step: MedicationStep;
  line: ItemLine;
  /** Opens the medication's page to change its unit. The unit of a saved entry is changed right here. */
  onEdit?: () => void;
}

/** "From now on 75 mg" */
export const newUsualDoseText = ({ dose, unit }: NewUsualDose, form: AdherenceItem['dose_from']): string =>
  fill(translations.dose_from_now_on, { dose: amountText(dose, unit, form) });

/**
 * Edits how much was taken: a number field with plus and minus, the unit, and chips for other likely
 * amounts. Also lists recent doses, as a warning.
 */
export const DoseEditor = observer(function DoseEditor({ step, line, onEdit }: DoseEditorProps) {
  const styles = useStyles();
  const entry = step.entries[line.place];
  const { dose, unit, dose_from: form, typed } = entry;
  const name = step.spokenName(line);
  const label = `${translations.dosequantity}: ${name}`;
  const shownUnit = unitText(unit, dose, form);
  const recentDoses = step.findRecentDoses(line);
  const isSaved = step.checkIn.isEdit;
  const lastDose = isSaved ? undefined : step.findLastLogged(line);
  const isDifferentFromLast =
    lastDose &&
    parseAmount(lastDose.dose) > 0 &&
    (lastDose.unit === unit || (line.item && lacksDose(line.item))) &&
    parseAmount(lastDose.dose) !== dose;
  const amountStepText = amountText(step.getAmountStep(line), unit, form);
  const isNarrow = useIsNarrow();
  const field = (
    <View style={!isNarrow && styles.field}>
      <NumberField
        hidesLabel
        label={label}
        value={typed || parseAmount(dose) > 0 ? plainAmount(typed ?? dose) : ''}
        onChange={(amount) => step.setAmount(line, amount)}
        limits={doseLimits}
        unit={unit}
        hidesUnit
      />
    </View>
  );
  // Without a unit, plus and minus have no step.
  const lacksUnit = typed !== undefined;
  const askForUnit = (goOn?: () => unknown) => step.checkIn.doseQuestions.askForUnit(entry, goOn);
  useMistake(lacksUnit, askForUnit);
  const newUsualDose = step.findNewUsualDose(line);
  // A new usual dose applies to all of the medication's reminders, so the chip names them.
  const timesText = line.item && severalTimesText(line.item);
  const setLastAmount = () => {
    AnalyticsService.trackSingleEvent('a_last_medication');
    step.setAmount(line, parseAmount(lastDose!.dose), lastDose!.unit);
  };
  return (
    <View style={styles.whole}>
      {recentDoses.length > 0 && (
        <AppText type="strongNote" color="attention" role="note">
          {alreadyTakenText(recentDoses, dayOf(step.now))}
        </AppText>
      )}
      {isNarrow && field}
      <View style={[styles.row, isNarrow && styles.wrapped]}>
        <IconButton
          on="tint"
          icon="minus"
          label={fill(translations.dose_less, { dose: amountStepText })}
          disabled={lacksUnit || step.getAdjustedAmount(line, -1) <= 0}
          onPress={() => step.adjustAmount(line, -1)}
        />
        {!isNarrow && field}
        <IconButton
          on="tint"
          icon="plus"
          label={fill(translations.dose_more, { dose: amountStepText })}
          disabled={lacksUnit || step.getAmountStep(line) === 0}
          onPress={() => step.adjustAmount(line, 1)}
        />
        {lacksUnit ? null : isSaved ? (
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
      {(lacksUnit || newUsualDose || isDifferentFromLast) && (
        <View style={[styles.row, styles.wrapped, styles.chips]}>
          {lacksUnit && (
            <>
              <TextButton color="danger" text={translations.dose_which_unit} onPress={() => askForUnit()} />
              {/* If the user has closed the list while saving, these buttons don't save. */}
              <MistakesContext value={null}>
                <OtherReadings
                  readings={createUnitChoices(
                    String(typed),
                    findDoseUnits(step.checkIn, entry).slice(0, 2),
                    form,
                  )}
                  onPress={(choice) => step.setAmount(line, choice.value, choice.unit)}
                />
              </MistakesContext>
            </>
          )}
          {newUsualDose && (
            <Chip
              selected={newUsualDose.isOn}
              label={[newUsualDoseText(newUsualDose, form), timesText].filter(Boolean).join(' · ')}
              onPress={() => step.toggleNewUsualDose(line)}
            />
          )}
          {isDifferentFromLast && (
            <LastValueChip value={amountText(lastDose.dose, lastDose.unit, form)} onPress={setLastAmount} />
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
  // Chips already have a margin.
  chips: { rowGap: 0 },
  field: { flex: 1 },
  unit: { minHeight: size.field, justifyContent: 'center' },
}));
