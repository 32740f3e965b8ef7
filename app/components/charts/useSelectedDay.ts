import { useMemo, useRef, useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import type { Series } from '@/domain/charts/types';
import { useTouchX } from '../look/LandscapeView';

/** The position of the first day and the width of each. */
interface Columns {
  left: number;
  dayWidth: number;
}

/** A selected day that several charts share. */
export interface SharedDay {
  selected: string | null;
  select: (day: string | null) => void;
}

const keySteps: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

/**
 * Handles the selection of a day by touch, mouse, arrow keys or screen reader. A touch selects the nearest
 * day that has a value.
 */
export function useSelectedDay(
  chart: number,
  days: readonly string[],
  series: readonly Series[],
  shared?: SharedDay,
) {
  const daysWithValues = useMemo(
    () =>
      days.flatMap((_, place) => (series.some((item) => item.valuesByDay[place].length > 0) ? [place] : [])),
    [days, series],
  );
  // The selection ends when the chart changes, so that the summary shows first.
  const [ownSelection, setOwnSelection] = useState<{ chart: number; day: string | null }>();
  const { selected, select: selectDay }: SharedDay = shared ?? {
    selected: ownSelection?.chart === chart ? ownSelection.day : null,
    select: (day) => setOwnSelection({ chart, day }),
  };
  const touchX = useTouchX();
  const dayBeforeTouch = useRef<number | null>(null);
  const selectedIndex = selected === null ? -1 : days.indexOf(selected);
  const day = daysWithValues.includes(selectedIndex) ? selectedIndex : null;

  const step = (by: 1 | -1) => {
    const from = day === null ? (by > 0 ? -1 : daysWithValues.length) : daysWithValues.indexOf(day);
    const next = daysWithValues[from + by];
    if (next !== undefined) selectDay(days[next]);
  };

  const controls = ({ left, dayWidth }: Columns): ViewProps => {
    const nearest = (event: GestureResponderEvent) => {
      const place = (touchX(event) - left) / dayWidth - 0.5;
      const distance = (distanceTo: number) => Math.abs(distanceTo - place);
      return daysWithValues.reduce((best, index) => (distance(index) < distance(best) ? index : best));
    };
    const choose = (event: GestureResponderEvent) => selectDay(days[nearest(event)]);
    return {
      onStartShouldSetResponder: () => daysWithValues.length > 0,
      onResponderGrant(event) {
        dayBeforeTouch.current = day;
        choose(event);
      },
      onResponderMove: choose,
      // Pressing the selected day again ends the selection.
      onResponderRelease: (event) => nearest(event) === dayBeforeTouch.current && selectDay(null),
      ...({
        onKeyDown(event: KeyboardEvent) {
          const by = keySteps[event.key];
          if (!by) return;
          event.preventDefault();
          step(by);
        },
      } as object),
    };
  };
  return { day, step, controls };
}

export type SelectedDayControls = ReturnType<typeof useSelectedDay>;
