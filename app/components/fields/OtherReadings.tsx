import { View } from 'react-native';
import type { Interpretation } from '@/domain/catalogues/typedMeasurement';
import { Chip } from '../buttons/Chip';
import { themedStyles } from '../look/theme';

interface OtherReadingsProps {
  readings: readonly Interpretation[];
  onPress: (reading: Interpretation) => unknown;
}

/** Suggests other readings of a number that the user typed, as chips below the field. */
export function OtherReadings({ readings, onPress }: OtherReadingsProps) {
  const styles = useStyles();
  if (readings.length === 0) return null;
  return (
    <View style={styles.chips}>
      {readings.map((reading) => (
        <Chip key={reading.text} role="button" label={reading.text} onPress={() => void onPress(reading)} />
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
}));
