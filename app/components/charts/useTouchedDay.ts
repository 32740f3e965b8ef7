import { useMemo, useRef, useState } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent, ViewProps } from 'react-native';
import type { Series } from '@/domain/charts/types';
import { useTouchX } from '../look/LandscapeView';

/** Where the days stand, from the left. */
interface Columns {
  left: number;
  dayWidth: number;
}

/** One touched day for several charts. */
export interface SharedDay {
  touched: string | null;
  touch: (day: string | null) => void;
}

const keySteps: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

/**
 * The day that somebody has touched, with a finger, the mouse, the arrow keys or a screen reader: to that one a chart is a
 * slider over its days. A touch finds the nearest one that has something to say.
 */
export function useTouchedDay(
  chart: number,
  days: readonly string[],
  series: readonly Series[],
  shared?: SharedDay,
) {
  const told = useMemo(
    () => days.flatMap((_, place) => (series.some((one) => one.days[place].length > 0) ? [place] : [])),
    [days, series],
  );
  // Another chart first says what it comes to.
  const [own, setOwn] = useState<{ chart: number; day: string | null }>();
  const { touched, touch: setTouched }: SharedDay = shared ?? {
    touched: own?.chart === chart ? own.day : null,
    touch: (day) => setOwn({ chart, day }),
  };
  const across = useTouchX();
  const before = useRef<number | null>(null);
  const at = touched === null ? -1 : days.indexOf(touched);
  const day = told.includes(at) ? at : null;

  const step = (by: 1 | -1) => {
    const from = day === null ? (by > 0 ? -1 : told.length) : told.indexOf(day);
    const next = told[from + by];
    if (next !== undefined) setTouched(days[next]);
  };

  const controls = ({ left, dayWidth }: Columns): ViewProps => {
    const nearest = (event: GestureResponderEvent) => {
      const place = (across(event) - left) / dayWidth - 0.5;
      const distance = (one: number) => Math.abs(one - place);
      return told.reduce((best, one) => (distance(one) < distance(best) ? one : best));
    };
    const choose = (event: GestureResponderEvent) => setTouched(days[nearest(event)]);
    return {
      onStartShouldSetResponder: () => told.length > 0,
      onResponderGrant(event) {
        before.current = day;
        choose(event);
      },
      onResponderMove: choose,
      // Who touches a day again has read it.
      onResponderRelease: (event) => nearest(event) === before.current && setTouched(null),
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1),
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
  return { day, controls };
}

export type TouchedDayControls = ReturnType<typeof useTouchedDay>;
