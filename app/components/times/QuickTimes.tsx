import { View } from 'react-native';
import { atTime, quickTimeIndex, quickTimes, clampTime, type TimeLimits } from '@/domain/basics/timePicker';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { Icon } from '../look/Icon';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { keepsColorsInHighContrast, themedStyles } from '../look/theme';

interface QuickTimesProps extends TimeLimits {
  /** Highlights the button for its part of the day. That button shows this exact time. */
  value: Date;
  /** Called with the time of the pressed button, on the same day. */
  onChange: (time: Date) => void;
  /** Called if the pressed time is in the future. Without it, such buttons are disabled. */
  onFutureTime?: (time: Date) => void;
}

/** Buttons for morning, noon, evening and night. Times outside the limits are disabled. */
export function QuickTimes({ value, onChange, onFutureTime, ...limits }: QuickTimesProps) {
  const styles = useStyles();
  const highlighted = quickTimeIndex(value);
  return (
    <View style={styles.row}>
      {quickTimes.map(({ time, name, icon }, place) => {
        const isHighlighted = place === highlighted;
        const shown = isHighlighted ? value : atTime(value, time);
        const clock = clockText(shown);
        const isOutsideLimits = clampTime(shown, limits) !== shown;
        const color = isHighlighted ? 'onAccent' : isOutsideLimits ? 'label' : undefined;
        const press = isOutsideLimits ? shown > new Date() && onFutureTime : onChange;
        return (
          <Press
            key={time}
            aria-label={`${clock}, ${translations[name]}`}
            aria-pressed={isHighlighted}
            countsAsInput
            disabled={!press}
            onPress={() => {
              haptics.tap();
              if (press) press(shown);
            }}
            style={[
              styles.time,
              isHighlighted
                ? [styles.lit, keepsColorsInHighContrast]
                : isOutsideLimits && (press ? styles.late : styles.out),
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
