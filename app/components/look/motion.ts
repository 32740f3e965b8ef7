import { use, useEffect, useRef, useState } from 'react';
import {
  AccessibilityInfo,
  Animated,
  Easing,
  PanResponder,
  Platform,
  type GestureResponderEvent,
  type PanResponderGestureState,
} from 'react-native';
import { Scrolling } from './Scroller';

// The phone's wish for less motion, kept current while a ThemeProvider is mounted.
let reduced = false;

export function watchReducedMotion(): () => void {
  const set = (value: boolean) => {
    reduced = value;
  };
  AccessibilityInfo.isReduceMotionEnabled().then(set, () => undefined);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', set);
  return () => subscription?.remove();
}

export const prefersLessMotion = () => reduced;

/** Browsers have no native driver; phones run transform and opacity there, off the script thread. */
export const nativeDriver = Platform.OS !== 'web';

interface Glide {
  duration?: number;
  /** Size and colour cannot run on the native driver. */
  layout?: boolean;
}

/** The app's one way of moving things: 200 ms, quick at first and soft at the end, at once if less motion is wished. */
export function glide(
  value: Animated.Value,
  toValue: number,
  { duration = 200, layout = false }: Glide = {},
) {
  return Animated.timing(value, {
    toValue,
    duration: reduced ? 0 : duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: nativeDriver && !layout,
  });
}

/** An animated value that lasts as long as its component. */
export const useAnimated = (first: number) => useState(() => new Animated.Value(first))[0];

interface Drag {
  /** Whether this movement is ours; others are left to lists and buttons. */
  takes: (movement: PanResponderGestureState) => boolean;
  /** The finger is ours from here on. */
  begins?: (event: GestureResponderEvent) => void;
  moves: (movement: PanResponderGestureState) => void;
  ends: (movement: PanResponderGestureState) => void;
  /** Take the finger as soon as it is down: for an area without buttons. */
  atOnce?: boolean;
}

/** A browser takes the end of a drag for a click on what lies below the mouse. */
function passClick({ dx, dy }: PanResponderGestureState) {
  if (Platform.OS !== 'web' || Math.abs(dx) + Math.abs(dy) < 10) return;
  const pass = (event: Event) => event.stopPropagation();
  window.addEventListener('click', pass, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', pass, { capture: true }));
}

/** Whoever draws a mouse over their text selects it. */
function selectsText(event: GestureResponderEvent): boolean {
  if (Platform.OS !== 'web') return false;
  const { target, nativeEvent } = event;
  const isMouse = (nativeEvent as { type?: string }).type === 'mousemove';
  return isMouse && ['INPUT', 'TEXTAREA'].includes((target as unknown as HTMLElement).tagName);
}

/** Follows a finger or a mouse. The handlers go on the view that is dragged. What is around it stands still meanwhile. */
export function useDrag(drag: Drag) {
  const around = use(Scrolling);
  useEffect(() => () => around?.hold(false), [around]);
  const latest = useRef(drag);
  useEffect(() => {
    latest.current = drag;
  });
  // eslint-disable-next-line react-hooks/refs -- read when a finger moves, not while drawing
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => !!latest.current.atOnce,
      onMoveShouldSetPanResponder: (event, movement) => !selectsText(event) && latest.current.takes(movement),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => {
        around?.hold(true);
        latest.current.begins?.(event);
      },
      onPanResponderMove: (_, movement) => latest.current.moves(movement),
      onPanResponderRelease: (_, movement) => {
        around?.hold(false);
        passClick(movement);
        latest.current.ends(movement);
      },
      onPanResponderTerminate: (_, movement) => {
        around?.hold(false);
        latest.current.ends(movement);
      },
    }),
  );
  return responder.panHandlers;
}

/** Leafs with a finger: `turn` gets 1 for what comes next, and -1 for what was before. */
export const useSwipe = (turn: (step: 1 | -1) => void, isResting = false) =>
  useDrag({
    takes: ({ dx, dy }) => !isResting && Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    moves: () => undefined,
    ends({ dx }) {
      if (Math.abs(dx) > 40) turn(dx > 0 ? -1 : 1);
    },
  });
