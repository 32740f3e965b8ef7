import { observer } from 'mobx-react';
import { View } from 'react-native';
import type { ItemLine } from '@/components/checkIn/ItemsStep';
import { Chip } from '@/components/Chip';
import { RatingScale } from '@/components/RatingScale';
import { displayName } from '@/domain/displayName';
import { plainValueText } from '@/domain/measuredValues';
import translations, { fill } from '@/i18n/translations';
import type { MeasurementStep } from './MeasurementStep';

interface DetailsProps {
  step: MeasurementStep;
  line: ItemLine;
}

/** In the open row: the scale of what is rated, and the value of the last time to take over. */
export const ValueDetails = observer(function ValueDetails({ step, line }: DetailsProps) {
  const value = step.valueOf(line);
  const last = step.checkIn.isEdit ? undefined : step.lastOf(line)?.value;
  const isOther = last !== undefined && plainValueText(last) !== plainValueText(value);
  return (
    <>
      {step.kindOf(line) === 'scale' && (
        <RatingScale
          label={displayName(line.name)}
          less={translations.symptom_less}
          more={translations.symptom_more}
          value={Number(value) || null}
          // 0 is no value: back there, nothing is logged.
          onChange={(next) => step.give(line, next > 0 ? String(next) : '')}
        />
      )}
      {isOther && (
        <View style={{ flexDirection: 'row' }}>
          <Chip
            role="button"
            label={fill(translations.measured_same, { value: plainValueText(last) })}
            onPress={() => step.give(line, last)}
          />
        </View>
      )}
    </>
  );
});
