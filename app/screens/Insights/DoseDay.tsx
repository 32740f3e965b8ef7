import { View } from 'react-native';
import { useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { Icon } from '@/components/look/Icon';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { smallDayText } from '@/components/times/Calendar';
import type { TextKey } from '@/i18n/translations';

export type DoseState = 'taken' | 'missed';

interface DoseDayProps {
  /** Undefined for a small sign in the legend. */
  day?: string;
  isToday?: boolean;
  /** Undefined if nothing was due. */
  state?: DoseState;
  onDemand?: boolean;
}

/** The legend. The signs also differ in shape, not only in color. */
export const doseStates: readonly (Omit<DoseDayProps, 'day' | 'isToday'> & { name: TextKey })[] = [
  { name: 'adherence_taken', state: 'taken' },
  { name: 'adherence_missed', state: 'missed' },
  { name: 'adherence_on_demand', onDemand: true },
];

/**
 * A day in the calendar: filled if all due doses were taken, outlined if not, and with a dot for doses on
 * demand.
 */
export function DoseDay({ day, isToday, state, onDemand }: DoseDayProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <View style={[styles.day, !day && styles.sign, state && styles[state]]}>
      {day && (
        <AppText
          type={state || isToday ? 'strongText' : 'text'}
          color={isToday && !state ? 'link' : 'strong'}
          style={isNarrow && smallDayText}
        >
          {Number(day.slice(8))}
        </AppText>
      )}
      {/* With the user's own colors, as in high contrast, the background is missing. */}
      {state === 'taken' && (
        <View style={day ? styles.tick : undefined}>
          <Icon name="check" size={10} weight={4} color="done" />
        </View>
      )}
      {onDemand && <View style={[styles.dot, keepsColorsInHighContrast, !day && styles.onlyDot]} />}
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  day: {
    width: '100%',
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  sign: { width: 12, height: 12, borderRadius: 4 },
  taken: { backgroundColor: colors.doneTint },
  tick: { position: 'absolute', bottom: 1 },
  missed: { borderWidth: 2, borderColor: colors.attention },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.accent,
  },
  onlyDot: { top: 2, right: 2 },
}));
