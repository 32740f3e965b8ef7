/*
 * Shows the week around the model's selected day as a radio group, and passes a pressed or
 * swiped-to day back through `selectDay`. The strip keeps no selection of its own: a new selected
 * day renders it again, and `weekOf` then yields the days to show. WeekStrip reads the observable
 * model and store values and hands plain props to Day, which isn't an observer itself.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { useSwipe } from '@/components/look/motion';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { addDays, weekOf } from '@/domain/basics/dates';
import { narrowWeekdayOf, fullDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import type { TodayModel } from './TodayModel';
import { useIsPainted } from '@/components/look/useIsPainted';

/** The week of the selected day, to select another one. Swiping selects the next or previous week. */
export const WeekStrip = observer(({ model }: { model: TodayModel }) => {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  // Moves by whole weeks, so the weekday stays the same: step 1 adds 7 days and step -1 takes 7
  // away, which leads from a Wednesday to a Wednesday.
  const handlers = useSwipe((step) => model.selectDay(addDays(model.selectedDay, 7 * step)));
  // The dots need a whole week's log entries, so they wait for the first paint.
  const done = new Set(useIsPainted() ? GlobalStore.markedDates.map(({ date }) => date) : []);
  return (
    <View
      {...handlers}
      role="radiogroup"
      aria-label={translations.today_choose_day}
      style={[styles.week, isSmall && styles.wide, isNarrow && styles.twoRows]}
    >
      {weekOf(model.selectedDay).map((date) => (
        <Day
          key={date}
          date={date}
          isChosen={date === model.selectedDay}
          isToday={date === GlobalStore.today}
          isDone={done.has(date)}
          onPress={() => model.selectDay(date)}
        />
      ))}
    </View>
  );
});

interface DayProps {
  /**
   * The day must start at the ninth character and end the text, as in `YYYY-MM-07`: `slice(8)`
   * leaves `07`, and `Number` turns that into 7. With a time behind it, the row would show `NaN`.
   */
  date: string;
  isChosen: boolean;
  isToday: boolean;
  /**
   * Stays false until the first paint, because the set of done dates is empty until then.
   */
  isDone: boolean;
  onPress: () => void;
}

function Day({ date, isChosen, isToday, isDone, onPress }: DayProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // Being chosen wins over being today, because the text then stands on the accent color.
  const color = isChosen ? 'onAccent' : isToday ? 'link' : 'strong';
  // Puts into words what sighted users see from the color and the dot. Conditions that don't hold
  // leave `false` here, which is filtered out before joining, so that no stray commas remain.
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
        {narrowWeekdayOf(date)}
      </AppText>
      <AppText type="row" color={color}>
        {Number(date.slice(8))}
      </AppText>
      <View style={[styles.dot, isDone && (isChosen ? styles.doneOnAccent : styles.done)]} />
    </Press>
  );
}

/**
 * Later styles in an array win. `quarter` therefore replaces the `maxWidth` and `minHeight` of
 * `day`: at 25 % each, four days fill the first row and three the second.
 */
const useStyles = themedStyles(({ colors, radius, space }) => ({
  // `userSelect`: dragging with a mouse would select the text instead of swiping.
  week: {
    userSelect: 'none',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: -space.xs,
  },
  // On narrow phones, use the page's margin, so that each day stays wide enough to press.
  wide: { marginHorizontal: -space.m },
  // At 200 % zoom, seven days don't fit into one row.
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
