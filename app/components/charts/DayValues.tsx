import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';
import { ChartSummary } from './ChartSummary';
import type { DayValue } from './dayWords';

/** More values can't be read during a touch. */
const maxValues = 9;
/** The maximum number of letters for large type. It has room for two times of a day, but not for eight. */
const maxLargeLetters = 20;

interface DayValuesProps {
  day: string;
  values: readonly DayValue[];
  /** Shows a single value like the summary: "7" and "Good · Thursday, December 31". */
  isLarge?: boolean;
  /** False if the chart has a single series. */
  hasNames: boolean;
}

/**
 * The values of the selected day. They replace the summary above the chart, where the finger doesn't cover
 * them.
 */
export function DayValues({ day, values, isLarge, hasNames }: DayValuesProps) {
  const styles = useStyles();
  const { chartColor } = useTheme();
  const [first] = values;
  return (
    <View pointerEvents="none" aria-hidden style={styles.day}>
      {isLarge && first && first.text.length <= maxLargeLetters ? (
        <ChartSummary figures={[{ figure: first.text, words: hasNames ? `${first.name} · ${day}` : day }]} />
      ) : (
        <>
          <AppText type="strongNote" color="strong">
            {day}
          </AppText>
          {values.slice(0, maxValues).map(({ name, color, text }) => (
            <View key={`${name} ${text}`} style={styles.value}>
              <View style={[styles.dot, { backgroundColor: chartColor(color) }]} />
              <AppText type="note" numberOfLines={1} style={styles.name}>
                {name}
              </AppText>
              <AppText type="strongNote" color="strong" style={styles.text}>
                {text}
              </AppText>
            </View>
          ))}
        </>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  day: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
  // Many times of a day wrap below the name.
  value: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.xs + 2,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flexShrink: 1 },
  text: { maxWidth: '100%' },
}));
