import { View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles, useTheme } from '@/components/look/theme';
import { chartColors } from '@/config/palette';

type Values = readonly (number | undefined)[];

interface PairPictureProps {
  first: { name: string; values: Values };
  second: { name: string; values: Values };
}

const [above, below] = [48, 34];
/** A 0 that is known keeps a low mark, a day of which nobody knows leaves a gap. */
const lowMark = 1.5;

/** Two things day by day, one above the line and one below: what goes together is seen at a glance. */
export function PairPicture({ first, second }: PairPictureProps) {
  const styles = useStyles();
  const { colors, chartColor } = useTheme();
  const [firstColor, secondColor] = chartColors.map(chartColor);
  const days = first.values.length;
  return (
    <View aria-hidden style={styles.whole}>
      <Name name={first.name} color={firstColor} />
      <View style={styles.picture}>
        <Svg
          width="100%"
          height={above + below}
          viewBox={`0 0 ${days} ${above + below}`}
          preserveAspectRatio="none"
        >
          <Path d={barsOf(first.values, above - 1, -1)} fill={firstColor} />
          <Path d={barsOf(second.values, below - 1, 1)} fill={secondColor} />
          <Line x1={0} x2={days} y1={above} y2={above} stroke={colors.line} strokeWidth={1} />
        </Svg>
      </View>
      <Name name={second.name} color={secondColor} />
    </View>
  );
}

function Name({ name, color }: { name: string; color: string }) {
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

/** From the line in the middle, up with -1 or down with 1. */
function barsOf(values: Values, room: number, direction: 1 | -1): string {
  const known = values.flatMap((value) => value ?? []);
  const [low, high] = [Math.min(...known), Math.max(...known)];
  // A weight hardly changes beside what it comes to: what matters is where it lies between its lowest and its highest.
  const ground = low > high / 2 ? low - (high - low) / 4 : Math.min(0, low);
  return values
    .map((value, day) => {
      if (value === undefined) return '';
      const height = Math.max(lowMark, (room * (value - ground)) / (high - ground || 1)) * direction;
      return `M${day + 0.15} ${above + direction}v${height}h0.7v${-height}Z`;
    })
    .join('');
}

const useStyles = themedStyles(({ space }) => ({
  whole: { paddingTop: space.s },
  picture: { height: above + below },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs + 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  word: { flexShrink: 1 },
}));
