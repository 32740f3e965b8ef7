import dayjs from 'dayjs';
import { View } from 'react-native';
import { dayText, weekdayOf, weekOf } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { narrowWeekdayOf } from '@/i18n/dates';

interface WeekdayPickerProps {
  /** Seven flags, Sunday first. */
  value: readonly number[];
  onChange: (value: number[]) => void;
}

/** Toggles for the days of the week, and one for all of them. */
export function WeekdayPicker({ value, onChange }: WeekdayPickerProps) {
  const styles = useStyles();
  const isEveryDay = !value.includes(0);
  const change = (next: number[]) => {
    haptics.tap();
    onChange(next);
  };
  return (
    <View role="group" aria-label={translations.daysofweek} style={styles.days}>
      {weekOf(dayText()).map((day) => {
        const weekday = weekdayOf(day);
        return (
          <WeekdayCircle
            key={weekday}
            text={narrowWeekdayOf(day)}
            label={dayjs(day).format('dddd')}
            isOn={value[weekday] === 1}
            onPress={() => change(value.map((flag, other) => (other === weekday ? 1 - flag : flag)))}
          />
        );
      })}
      <WeekdayCircle
        text={translations.all_weekdays}
        label={translations.all_weekdays}
        isOn={isEveryDay}
        onPress={() => change(value.map(() => (isEveryDay ? 0 : 1)))}
      />
    </View>
  );
}

interface WeekdayCircleProps {
  text: string;
  label: string;
  isOn: boolean;
  onPress: () => void;
}

function WeekdayCircle({ text, label, isOn, onPress }: WeekdayCircleProps) {
  const styles = useStyles();
  return (
    <Press role="checkbox" aria-label={label} aria-checked={isOn} onPress={onPress} style={styles.target}>
      <View style={[styles.circle, isOn && styles.on]}>
        <AppText type="strongNote" color={isOn ? 'onAccent' : 'link'} numberOfLines={1}>
          {text}
        </AppText>
      </View>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  // Wraps into two rows on an enlarged page.
  days: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.m, paddingBottom: space.m },
  // The targets share the whole width, to be as easy to press as possible.
  target: {
    flex: 1,
    minWidth: 36,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  // Grows with the word for "All" in other languages.
  circle: {
    minWidth: 38,
    height: 38,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.tint,
  },
  on: { backgroundColor: colors.accent },
}));
