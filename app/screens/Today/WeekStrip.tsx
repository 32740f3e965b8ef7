import { observer } from 'mobx-react';
import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { useSwipe } from '@/components/look/motion';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { addDays, weekOf } from '@/domain/basics/dates';
import { briefestWeekdayText, fullDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import type { TodayDay } from './TodayDay';
import { useIsPainted } from '@/components/look/useIsPainted';

/** The chosen day's week. A swipe shows the week before or after. */
export const WeekStrip = observer(({ day }: { day: TodayDay }) => {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  const handlers = useSwipe((step) => day.choose(addDays(day.day, 7 * step)));
  // A whole week is looked through for them: the first look does without.
  const done = new Set(useIsPainted() ? GlobalStore.markedDates.map(({ date }) => date) : []);
  return (
    <View
      {...handlers}
      role="radiogroup"
      aria-label={translations.today_choose_day}
      style={[styles.week, isSmall && styles.wide, isNarrow && styles.twoRows]}
    >
      {weekOf(day.day).map((date) => (
        <Day
          key={date}
          date={date}
          isChosen={date === day.day}
          isToday={date === GlobalStore.today}
          isDone={done.has(date)}
          onPress={() => day.choose(date)}
        />
      ))}
    </View>
  );
});

interface DayProps {
  date: string;
  isChosen: boolean;
  isToday: boolean;
  isDone: boolean;
  onPress: () => void;
}

function Day({ date, isChosen, isToday, isDone, onPress }: DayProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const color = isChosen ? 'onAccent' : isToday ? 'link' : 'strong';
  const label = [
    fullDateText(date),
    isToday && translations.today,
    isDone && translations.today_all_taken_day,
  ];
  const choose = () => {
    haptics.tap();
    onPress();
  };
  return (
    <Press
      role="radio"
      aria-checked={isChosen}
      aria-label={label.filter(Boolean).join(', ')}
      onPress={choose}
      style={[styles.day, isNarrow && styles.quarter, isChosen && styles.chosen]}
    >
      <AppText type="caption" color={isChosen ? 'onAccent' : 'label'}>
        {briefestWeekdayText(date)}
      </AppText>
      <AppText type="row" color={color}>
        {Number(date.slice(8))}
      </AppText>
      <View style={[styles.dot, isDone && (isChosen ? styles.doneOnAccent : styles.done)]} />
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  // A mouse would mark the words in place of moving the week.
  week: {
    userSelect: 'none',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: -space.xs,
  },
  // Nearly to the screen's edges: there each day has room for a finger.
  wide: { marginHorizontal: -space.m },
  // On a page that is enlarged twofold seven days would run together.
  twoRows: { flexWrap: 'wrap', justifyContent: 'flex-start' },
  quarter: { flexGrow: 0, flexShrink: 0, flexBasis: '25%', maxWidth: '25%', minHeight: 52 },
  day: {
    flex: 1,
    maxWidth: 48,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: radius.tile,
  },
  chosen: { backgroundColor: colors.accent },
  dot: { width: 6, height: 6, borderRadius: 3 },
  done: { backgroundColor: colors.done },
  doneOnAccent: { backgroundColor: colors.onAccent },
}));
