import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useIsNarrow } from '@/components/look/Flanked';
import { Icon, type IconName } from '@/components/look/Icon';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import {
  getDayOfCycle,
  findPhaseOn,
  getPhaseShares,
  type CyclePhase,
  type CyclePrediction,
} from '@/domain/logs/cycles';
import { daysBetween } from '@/domain/basics/dates';
import { ordinalText } from '@/i18n/dates';
import translations, { fill, type TextKey } from '@/i18n/translations';

/** The icon and the name of each phase. */
export const phaseLooks: Record<CyclePhase, { icon: IconName; name: TextKey }> = {
  period: { icon: 'drop', name: 'cycle_phase_period' },
  follicular: { icon: 'sprout', name: 'cycle_phase_follicular' },
  fertile: { icon: 'blossom', name: 'cycle_phase_fertile' },
  ovulation: { icon: 'blossom', name: 'cycle_phase_ovulation' },
  luteal: { icon: 'moon', name: 'cycle_phase_luteal' },
};

const size = 260;
const center = size / 2;
const radius = 106;
const lineWidth = 14;
/** The gap between two phases as a share of the ring, with the round ends of both. */
const gap = (lineWidth + 5) / (2 * Math.PI * radius);

/** Returns the coordinates of a point of the ring. `share` is 0 at the top, and 1 after a full turn. */
function pointAt(share: number): string {
  const angle = 2 * Math.PI * share - Math.PI / 2;
  return [center + radius * Math.cos(angle), center + radius * Math.sin(angle)]
    .map((part) => part.toFixed(1))
    .join(' ');
}

/** Returns the path of an arc, with space for its round ends. Very short arcs become a dot. */
function arcPath(from: number, to: number): string {
  const start = from + gap / 2;
  const end = Math.max(start + 0.001, to - gap / 2);
  return `M${pointAt(start)}A${radius} ${radius} 0 ${end - start > 0.5 ? 1 : 0} 1 ${pointAt(end)}`;
}

interface CycleRingProps {
  cycle: CyclePrediction;
  day: string;
  /** True if the user hasn't entered the first day of the cycle. The period may then be late. */
  isExpected: boolean;
  /** A text below the ring, where long translations have space. */
  note?: string;
}

/** Draws the phases of the cycle as a ring around the day's phase. */
export function CycleRing({ cycle, day, isExpected, note }: CycleRingProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const isNarrow = useIsNarrow();
  const phase = findPhaseOn(day, cycle);
  const dayNumber = getDayOfCycle(day, cycle);
  const length = daysBetween(cycle.cycle_start_date, cycle.cycle_end_date) + 1;
  const { icon, name } = phaseLooks[phase];
  const shares = getPhaseShares(day, cycle);
  const [x, y] = pointAt((dayNumber - 0.5) / length).split(' ');
  return (
    <View style={styles.whole}>
      <View style={styles.ring}>
        <Svg
          width="100%"
          viewBox={`0 0 ${size} ${size}`}
          style={styles.drawing}
          fill="none"
          strokeWidth={lineWidth}
          strokeLinecap="round"
          aria-hidden
        >
          {shares.map((share) => (
            <Path
              key={share.phase}
              d={arcPath(share.from / length, (share.from + share.days) / length)}
              stroke={colors[share.phase]}
              opacity={0.3}
            />
          ))}
          {shares.map(
            ({ phase: sharePhase, from, reached }) =>
              reached > 0 && (
                <Path
                  key={sharePhase}
                  d={arcPath(from / length, (from + reached) / length)}
                  stroke={colors[sharePhase]}
                />
              ),
          )}
          <Circle cx={x} cy={y} r={11} fill={colors.card} stroke={colors[phase]} strokeWidth={5} />
        </Svg>
        <View style={[styles.words, !isNarrow && styles.inside]}>
          <Icon name={icon} size={36} color={phase} />
          <HeaderText type="sheetTitle" style={styles.centred}>
            {translations[name]}
          </HeaderText>
          <AppText type="note" style={styles.centred}>
            {fill(translations.cycle_day, { day: ordinalText(dayNumber) })}
          </AppText>
          {isExpected && (
            <AppText type="note" style={styles.centred}>
              {translations.cycle_expected}
            </AppText>
          )}
        </View>
      </View>
      {note && (
        <AppText type="strongNote" style={styles.centred}>
          {note}
        </AppText>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  ring: { alignSelf: 'center', width: '100%', maxWidth: size, justifyContent: 'center' },
  drawing: { aspectRatio: 1 },
  words: { alignItems: 'center', gap: space.xs },
  inside: { position: 'absolute', left: 36, right: 36 },
  centred: { textAlign: 'center' },
}));
