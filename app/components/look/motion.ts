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
import { ScrollAreaContext } from './Scroller';

// The system setting "reduce motion". Updated while a ThemeProvider is mounted.
let isMotionReduced = false;

/** Follows the system setting "reduce motion". Returns a function that stops following it. */
export function watchReducedMotion(): () => void {
  const set = (value: boolean) => {
    isMotionReduced = value;
  };
  AccessibilityInfo.isReduceMotionEnabled().then(set, () => undefined);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', set);
  return () => subscription?.remove();
}

export const prefersReducedMotion = () => isMotionReduced;

/** Browsers have no native driver. Phones run transform and opacity on it, off the JavaScript thread. */
export const hasNativeDriver = Platform.OS !== 'web';

interface AnimateOptions {
  duration?: number;
  /** Set for size and colour, which the native driver can't animate. */
  layout?: boolean;
}

/**
 * Returns an animation of the value, which the caller has to start. It has the app's standard timing:
 * 200 ms, ease-out, or at once with "reduce motion".
 */
export function animateTo(
  value: Animated.Value,
  toValue: number,
  { duration = 200, layout = false }: AnimateOptions = {},
) {
  return Animated.timing(value, {
    toValue,
    duration: isMotionReduced ? 0 : duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: hasNativeDriver && !layout,
  });
}

/** Creates an animated value that lives as long as its component. */
export const useAnimated = (first: number) => useState(() => new Animated.Value(first))[0];

interface Drag {
  /** True if the gesture is this drag. Otherwise lists and buttons get it. */
  isDrag: (movement: PanResponderGestureState) => boolean;
  onStart?: (event: GestureResponderEvent) => void;
  onMove: (movement: PanResponderGestureState) => void;
  onEnd: (movement: PanResponderGestureState) => void;
  /** Take the finger as soon as it is down: for an area without buttons. */
  startsOnTouch?: boolean;
}

/** After a drag, a browser sends a click to the element below the mouse: stop that click. */
function suppressClickAfterDrag({ dx, dy }: PanResponderGestureState) {
  if (Platform.OS !== 'web' || Math.abs(dx) + Math.abs(dy) < 10) return;
  const stop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }));
}

/** True if the mouse is selecting text in a field. */
function isSelectingText(event: GestureResponderEvent): boolean {
  if (Platform.OS !== 'web') return false;
  const { target, nativeEvent } = event;
  const isMouse = (nativeEvent as { type?: string }).type === 'mousemove';
  return isMouse && ['INPUT', 'TEXTAREA'].includes((target as unknown as HTMLElement).tagName);
}

/**
 * Follows a finger or mouse. Spread the returned handlers on the view that is dragged. The page around it
 * doesn't scroll during the drag.
 */
export function useDrag(drag: Drag) {
  const scrollArea = use(ScrollAreaContext);
  useEffect(() => () => scrollArea?.lock(false), [scrollArea]);
  const latest = useRef(drag);
  useEffect(() => {
    latest.current = drag;
  });
  // eslint-disable-next-line react-hooks/refs -- read when a finger moves, not while drawing
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => !!latest.current.startsOnTouch,
      onMoveShouldSetPanResponder: (event, movement) =>
        !isSelectingText(event) && latest.current.isDrag(movement),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => {
        scrollArea?.lock(true);
        latest.current.onStart?.(event);
      },
      onPanResponderMove: (_, movement) => latest.current.onMove(movement),
      onPanResponderRelease: (_, movement) => {
        scrollArea?.lock(false);
        suppressClickAfterDrag(movement);
        latest.current.onEnd(movement);
      },
      onPanResponderTerminate: (_, movement) => {
        scrollArea?.lock(false);
        latest.current.onEnd(movement);
      },
    }),
  );
  return responder.panHandlers;
}

/** Calls `turn` after a horizontal swipe: 1 for the next page, -1 for the previous one. */
export const useSwipe = (turn: (step: 1 | -1) => void, isDisabled = false) =>
  useDrag({
    isDrag: ({ dx, dy }) => !isDisabled && Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    onMove: () => undefined,
    onEnd({ dx }) {
      if (Math.abs(dx) > 40) turn(dx > 0 ? -1 : 1);
    },
  });
