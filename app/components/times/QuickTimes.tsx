import { View } from 'react-native';
import { atTime, quickTimeOf, quickTimes, within, type Limits } from '@/domain/basics/pickedTime';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { Icon } from '../look/Icon';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { keepsColorsInHighContrast, themedStyles } from '../look/theme';

interface QuickTimesProps extends Limits {
  /** Its hour lights one of the four, which then shows and keeps this time in place of its own. */
  value: Date;
  /** The same day at the time that the pressed one shows. */
  onChange: (time: Date) => void;
  /** The pressed one is still to come. Without it, such a one can't be pressed. */
  onMissed?: (time: Date) => void;
}

/** Morning, noon, evening and night with one tap, as far as they lie within the limits. */
export function QuickTimes({ value, onChange, onMissed, ...limits }: QuickTimesProps) {
  const styles = useStyles();
  const lit = quickTimeOf(value);
  return (
    <View style={styles.row}>
      {quickTimes.map(({ time, name, icon }, place) => {
        const isLit = place === lit;
        const shown = isLit ? value : atTime(value, time);
        const clock = clockText(shown);
        const isOut = within(shown, limits) !== shown;
        const color = isLit ? 'onAccent' : isOut ? 'label' : undefined;
        const press = isOut ? shown > new Date() && onMissed : onChange;
        return (
          <Press
            key={time}
            aria-label={`${clock}, ${translations[name]}`}
            aria-pressed={isLit}
            disabled={!press}
            onPress={() => {
              haptics.tap();
              if (press) press(shown);
            }}
            style={[
              styles.time,
              isLit ? [styles.lit, keepsColorsInHighContrast] : isOut && (press ? styles.late : styles.out),
            ]}
          >
            <Icon name={icon} size={20} color={color ?? 'link'} />
            <AppText type="caption" color={color ?? 'text'} numberOfLines={1}>
              {clock}
            </AppText>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  time: {
    flexGrow: 1,
    flexBasis: size.touch + space.m,
    minHeight: size.button,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: radius.field,
    backgroundColor: colors.tint,
  },
  lit: { backgroundColor: colors.accent },
  late: { backgroundColor: 'transparent' },
  out: { opacity: 0.4 },
}));
