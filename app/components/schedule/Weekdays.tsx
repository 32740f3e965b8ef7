import dayjs from 'dayjs';
import { View } from 'react-native';
import { dayText, weekdayOf, weekOf } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { briefestWeekdayText } from '@/i18n/dates';

interface WeekdaysProps {
  /** Seven flags, Sunday first. */
  value: readonly number[];
  onChange: (value: number[]) => void;
}

/** The days of the week, each on or off, and all of them at once. */
export function Weekdays({ value, onChange }: WeekdaysProps) {
  const styles = useStyles();
  const isAll = !value.includes(0);
  const set = (next: number[]) => {
    haptics.tap();
    onChange(next);
  };
  return (
    <View role="group" aria-label={translations.daysofweek} style={styles.days}>
      {weekOf(dayText()).map((day) => {
        const place = weekdayOf(day);
        return (
          <Circle
            key={place}
            text={briefestWeekdayText(day)}
            label={dayjs(day).format('dddd')}
            isOn={value[place] === 1}
            onPress={() => set(value.map((flag, other) => (other === place ? 1 - flag : flag)))}
          />
        );
      })}
      <Circle
        text={translations.all_weekdays}
        label={translations.all_weekdays}
        isOn={isAll}
        onPress={() => set(value.map(() => (isAll ? 0 : 1)))}
      />
    </View>
  );
}

interface CircleProps {
  text: string;
  label: string;
  isOn: boolean;
  onPress: () => void;
}

function Circle({ text, label, isOn, onPress }: CircleProps) {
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
  // In two rows on an enlarged page.
  days: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.m, paddingBottom: space.m },
  // Over the whole width, so that each answers to a finger as wide as it can be.
  target: {
    flex: 1,
    minWidth: 36,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  // Wider for a longer "All".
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
