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
import { numberOf, plainValueText } from '@/domain/catalogues/measurementValues';
import { numberForInput } from '@/i18n/numbers';
import translations, { fill } from '@/i18n/translations';
import type { HealthKind } from '@/platform/health.types';
import GlobalStore from '@/store/GlobalStore';
import type { MeasurementStep } from './MeasurementStep';

interface DetailsProps {
  step: MeasurementStep;
  line: ItemLine;
}

/**
 * The content of an open card: the rating scale, and buttons that enter the last value or connect a
 * health source.
 */
export const ValueDetails = observer(function ValueDetails({ step, line }: DetailsProps) {
  const styles = useStyles();
  const value = step.valueOf(line);
  const last = step.lastValue(line);
  const isNewValue = last !== undefined && plainValueText(last) !== plainValueText(value);
  return (
    <>
      {step.kindOf(line) === 'scale' && (
        <RatingScale
          label={displayName(line.name)}
          lessLabel={translations.symptom_less}
          moreLabel={translations.symptom_more}
          value={numberOf(value) ?? null}
          onChange={(next) => step.setValue(line, String(next))}
          words={wordsOfScale(line.name)}
        />
      )}
      <View style={styles.chips}>
        {step.kindOf(line) === 'scale' && value !== '' && (
          <Chip role="button" label={translations.clear} onPress={() => step.setValue(line, '')} />
        )}
        {step.valuesWithSignsOf(line).map((suggestion) => (
          <Chip
            key={suggestion}
            role="button"
            label={plainValueText(suggestion)}
            onPress={() => step.enterText(line, 'value', numberForInput(suggestion))}
          />
        ))}
        <HealthImportChip step={step} line={line} />
        {isNewValue && (
          <Chip
            role="button"
            label={fill(translations.measured_same, { value: plainValueText(last) })}
            onPress={() => step.setValue(line, last)}
          />
        )}
      </View>
    </>
  );
});

/** Only measurements that are usually taken every day can be connected here. */
const connectable: readonly (HealthKind | undefined)[] = ['weight', 'bloodPressure'];

/** The error texts for `MeasurementStep.connect`. */
const connectProblems = {
  on: undefined,
  nothing: 'measured_nothing',
  refused: 'jact_acces',
  forbidden: 'jact_acces',
  never: 'jact_sync',
} as const;

/** Switches the automatic import of this measurement on or off. */
const HealthImportChip = observer(function HealthImportChip({ step, line }: DetailsProps) {
  const navigation = useNavigation<Navigation>();
  const kind = step.healthKindOf(line);
  if (!kind || !connectable.includes(kind) || step.checkIn.isEdit) return null;
  if (!GlobalStore.canReadHealth(kind)) return null;
  const isOn = GlobalStore.healthSource(kind) !== null;
  const connect = async () => {
    const status = await step.connect(line);
    // This source is connected on a screen of its own.
    if (status === 'elsewhere') return navigation.navigate('fitbit');
    const problem = connectProblems[status];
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
