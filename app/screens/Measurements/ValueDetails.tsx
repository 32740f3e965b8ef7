import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { showImportStopped } from '@/components/checkIn/showImportStopped';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { RatingScale } from '@/components/buttons/RatingScale';
import { wordsOfScale } from '@/components/buttons/scaleWords';
import type { Navigation } from '@/components/pages/navigation';
import { showToast } from '@/components/sheets/Toast';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { findUnitChoice } from '@/domain/catalogues/measurementUnits';
import { numberOf, plainValueText } from '@/domain/catalogues/measurementValues';
import { numberForInput } from '@/i18n/numbers';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import type { HealthKind } from '@/platform/health.types';
import GlobalStore from '@/store/GlobalStore';
import type { MeasurementStep } from './MeasurementStep';

interface DetailsProps {
  step: MeasurementStep;
  line: ItemLine;
  /** Opens the measurement's own page. */
  onEdit?: () => void;
}

/** In the open row: the scale of what is rated, and the value of the last time to take over. */
export const ValueDetails = observer(function ValueDetails({ step, line, onEdit }: DetailsProps) {
  const styles = useStyles();
  const value = step.valueOf(line);
  const last = step.lastValue(line);
  const isOther = last !== undefined && plainValueText(last) !== plainValueText(value);
  const unit = step.unitOf(line);
  return (
    <>
      {step.kindOf(line) === 'scale' && (
        <RatingScale
          label={displayName(line.name)}
          lessLabel={translations.symptom_less}
          moreLabel={translations.symptom_more}
          value={numberOf(value) ?? null}
          onChange={(next) => step.give(line, String(next))}
          words={wordsOfScale(line.name)}
        />
      )}
      <View style={styles.chips}>
        {step.kindOf(line) === 'scale' && value !== '' && (
          <Chip role="button" label={translations.clear} onPress={() => step.give(line, '')} />
        )}
        {step.withSigns(line).map((one) => (
          <Chip
            key={one}
            role="button"
            label={plainValueText(one)}
            onPress={() => step.type(line, 'value', numberForInput(one))}
          />
        ))}
        <FromHealth step={step} line={line} />
        {isOther && (
          <Chip
            role="button"
            label={fill(translations.measured_same, { value: plainValueText(last) })}
            onPress={() => step.give(line, last)}
          />
        )}
        {onEdit && findUnitChoice({ name: line.name, unit }) && (
          <Chip role="button" label={titleAndText(translations.unit, unit)} onPress={onEdit} />
        )}
        {onEdit && <Chip role="button" emoji="🎯" label={translations.measured_settings} onPress={onEdit} />}
      </View>
    </>
  );
});

/** Those that are measured every day can be connected from here. */
const connectable: readonly (HealthKind | undefined)[] = ['weight', 'bloodPressure'];

/** What kept a value from coming in. */
const answers = {
  on: undefined,
  nothing: 'measured_nothing',
  refused: 'jact_acces',
  forbidden: 'jact_acces',
  never: 'jact_sync',
} as const;

/** Has the value filled in by itself, from what the phone or a band knows. */
const FromHealth = observer(function FromHealth({ step, line }: DetailsProps) {
  const navigation = useNavigation<Navigation>();
  const kind = step.healthKindOf(line);
  if (!kind || !connectable.includes(kind) || step.checkIn.isEdit) return null;
  if (!GlobalStore.canReadHealth(kind)) return null;
  const isOn = GlobalStore.healthSource(kind) !== null;
  const connect = async () => {
    const answer = await step.connect(line);
    // Its page has the switch that this one needs.
    if (answer === 'elsewhere') return navigation.navigate('fitbit');
    const problem = answers[answer];
    if (problem) showToast(translations[problem], { kind: 'info' });
  };
  const disconnect = () => {
    step.disconnect(line);
    showImportStopped(connect);
  };
  return (
    <Chip
      emoji="⌚️"
      label={translations.measured_auto}
      selected={isOn}
      onPress={() => (isOn ? disconnect() : void connect())}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
}));
