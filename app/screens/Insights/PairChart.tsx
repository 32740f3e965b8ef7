import { View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles, useTheme } from '@/components/look/theme';
import { chartColors } from '@/config/palette';

type Values = readonly (number | undefined)[];

interface PairChartProps {
  first: { name: string; values: Values };
  second: { name: string; values: Values };
}

const [heightAbove, heightBelow] = [48, 34];
/** A known 0 still has a small bar. Unknown days have none. */
const minBarHeight = 1.5;

/**
 * Shows the daily values of two things, one above the line and one below, so that the user sees how they
 * relate.
 */
export function PairChart({ first, second }: PairChartProps) {
  const styles = useStyles();
  const { colors, chartColor } = useTheme();
  const [firstColor, secondColor] = chartColors.map(chartColor);
  const days = first.values.length;
  return (
    <View aria-hidden style={styles.whole}>
      <Legend name={first.name} color={firstColor} />
      <View style={styles.picture}>
        <Svg
          width="100%"
          height={heightAbove + heightBelow}
          viewBox={`0 0 ${days} ${heightAbove + heightBelow}`}
          preserveAspectRatio="none"
        >
          <Path d={barsOf(first.values, heightAbove - 1, -1)} fill={firstColor} />
          <Path d={barsOf(second.values, heightBelow - 1, 1)} fill={secondColor} />
          <Line x1={0} x2={days} y1={heightAbove} y2={heightAbove} stroke={colors.line} strokeWidth={1} />
        </Svg>
      </View>
      <Legend name={second.name} color={secondColor} />
    </View>
  );
}

function Legend({ name, color }: { name: string; color: string }) {
  const styles = useStyles();
  return (
    <View style={styles.name}>
      <View style={[styles.dot, keepsColorsInHighContrast, { backgroundColor: color }]} />
      <AppText type="caption" color="text" numberOfLines={1} style={styles.word}>
        {name}
      </AppText>
    </View>
  );
}

/** Returns the path of the bars. They grow from the middle line up (-1) or down (1). */
function barsOf(values: Values, maxHeight: number, direction: 1 | -1): string {
  const known = values.flatMap((value) => value ?? []);
  const [low, high] = [Math.min(...known), Math.max(...known)];
  // Values that hardly differ, such as weights, are drawn between their lowest and highest.
  const base = low > high / 2 ? low - (high - low) / 4 : Math.min(0, low);
  return values
    .map((value, day) => {
      if (value === undefined) return '';
      const height = Math.max(minBarHeight, (maxHeight * (value - base)) / (high - base || 1)) * direction;
      return `M${day + 0.15} ${heightAbove + direction}v${height}h0.7v${-height}Z`;
    })
    .join('');
}

const useStyles = themedStyles(({ space }) => ({
  whole: { paddingTop: space.s },
  picture: { height: heightAbove + heightBelow },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs + 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  word: { flexShrink: 1 },
}));
