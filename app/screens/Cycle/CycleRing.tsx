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

/** What each phase looks like, and what it is called. */
export const phaseLooks: Record<CyclePhase, { icon: IconName; name: TextKey }> = {
  period: { icon: 'drop', name: 'cycle_phase_period' },
  follicular: { icon: 'sprout', name: 'cycle_phase_follicular' },
  fertile: { icon: 'blossom', name: 'cycle_phase_fertile' },
  ovulation: { icon: 'blossom', name: 'cycle_phase_ovulation' },
  luteal: { icon: 'moon', name: 'cycle_phase_luteal' },
};

const side = 260;
const middle = side / 2;
const radius = 106;
const weight = 14;
/** What parts two phases, with the round ends of both, as a share of the ring. */
const gap = (weight + 5) / (2 * Math.PI * radius);

/** A point of the ring: 0 at the top, and once around to 1. */
function pointAt(share: number): string {
  const angle = 2 * Math.PI * share - Math.PI / 2;
  return [middle + radius * Math.cos(angle), middle + radius * Math.sin(angle)]
    .map((part) => part.toFixed(1))
    .join(' ');
}

/** An arc with room for its round ends; of a short one a dot is left. */
function arc(from: number, to: number): string {
  const start = from + gap / 2;
  const end = Math.max(start + 0.001, to - gap / 2);
  return `M${pointAt(start)}A${radius} ${radius} 0 ${end - start > 0.5 ? 1 : 0} 1 ${pointAt(end)}`;
}

interface CycleRingProps {
  cycle: CyclePrediction;
  day: string;
  /** Nobody has said that it began: the period may be late. */
  isExpected: boolean;
  /** A sentence below the ring: no language's is too long there. */
  note?: string;
}

/** The phases of the cycle around what the day is. */
export function CycleRing({ cycle, day, isExpected, note }: CycleRingProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const isNarrow = useIsNarrow();
  const phase = findPhaseOn(day, cycle);
  const number = getDayOfCycle(day, cycle);
  const length = daysBetween(cycle.cycle_start_date, cycle.cycle_end_date) + 1;
  const { icon, name } = phaseLooks[phase];
  const shares = getPhaseShares(day, cycle);
  const [x, y] = pointAt((number - 0.5) / length).split(' ');
  return (
    <View style={styles.whole}>
      <View style={styles.ring}>
        <Svg
          width="100%"
          viewBox={`0 0 ${side} ${side}`}
          style={styles.drawing}
          fill="none"
          strokeWidth={weight}
          strokeLinecap="round"
          aria-hidden
        >
          {shares.map((share) => (
            <Path
              key={share.phase}
              d={arc(share.from / length, (share.from + share.days) / length)}
              stroke={colors[share.phase]}
              opacity={0.3}
            />
          ))}
          {shares.map(
            ({ phase: one, from, reached }) =>
              reached > 0 && (
                <Path key={one} d={arc(from / length, (from + reached) / length)} stroke={colors[one]} />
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
            {fill(translations.cycle_day, { day: ordinalText(number) })}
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
  ring: { alignSelf: 'center', width: '100%', maxWidth: side, justifyContent: 'center' },
  drawing: { aspectRatio: 1 },
  words: { alignItems: 'center', gap: space.xs },
  inside: { position: 'absolute', left: 36, right: 36 },
  centred: { textAlign: 'center' },
}));
