import { use } from 'react';
import { View } from 'react-native';
import type { Interpretation } from '@/domain/catalogues/typedMeasurement';
import { Chip } from '../buttons/Chip';
import { themedStyles } from '../look/theme';
import { MistakesContext } from './mistakes';

interface OtherReadingsProps {
  readings: readonly Interpretation[];
  onPress: (reading: Interpretation) => unknown;
}

/**
 * Offers what a typed number may mean, as chips below its field: "2 cups", "2 fl oz". If saving has to wait for the
 * choice, continues it.
 */
export function OtherReadings({ readings, onPress }: OtherReadingsProps) {
  const styles = useStyles();
  const form = use(MistakesContext);
  if (readings.length === 0) return null;
  return (
    <View style={styles.chips}>
      {readings.map((reading) => {
        const choose = () => onPress(reading);
        return (
          <Chip
            key={reading.text}
            role="button"
            label={reading.text}
            onPress={() => void (form ? form.answer(choose) : choose())}
          />
        );
      })}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
}));
