import { memo, use, useEffect, useReducer, useRef, useState } from 'react';
import { Animated, Platform, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { haptics } from '@/platform/haptics';
import { adjustableProps } from '../look/adjustableProps';
import { OnUserInput } from '../look/OnUserInput';
import { useIsNarrow } from '../look/Flanked';
import { animateTo, useAnimated, useDrag } from '../look/motion';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';

const rowHeight = 44;
const height = 4 * rowHeight;
const top = (height - rowHeight) / 2;
/** The number of rows rendered above and below the middle: the visible ones and one more. */
const rowsAround = 3;

export interface WheelProps {
  /** The number of rows and their texts. Only the visible rows are rendered, so there may be thousands. */
  count: number;
  textOf: (row: number) => string;
  /** Returns the text for screen readers, if it differs from the visible one. */
  accessibilityTextOf?: (row: number) => string;
  /** The index of the row in the middle. */
  value: number;
  /** Called as soon as the target row is known, while the wheel is still turning. */
  onChange: (row: number) => void;
  /** The label for screen readers. */
  label: string;
  /** Continues with the first row after the last one. */
  loops?: boolean;
  /** The share of the width beside other wheels. */
  flex?: number;
}

/** A wheel to choose a row by dragging, with the mouse wheel or the arrow keys. Put it inside `Wheels`. */
export function Wheel(props: WheelProps) {
  const {
    count,
    textOf,
    accessibilityTextOf = textOf,
    value,
    onChange,
    label,
    loops = false,
    flex = 1,
  } = props;
  const styles = useStyles();
  const reportInput = use(OnUserInput);
  const position = useAnimated(value);
  const [, rerender] = useReducer((times: number) => times + 1, 0);
  // The current position and the target, in rows. A looping wheel counts on beyond its last row.
  const turn = useRef({
    at: value,
    goal: value,
    from: value,
    touchedAt: 0,
    movedAt: 0,
    held: false,
    wasTurning: false,
  });
  const rowAt = (place: number) => ((place % count) + count) % count;

  const goTo = (goal: number, duration?: number) => {
    turn.current.goal = goal;
    animateTo(position, goal, { duration }).start();
  };
  const choose = (wanted: number, duration?: number) => {
    const goal = loops ? wanted : Math.min(Math.max(wanted, 0), count - 1);
    goTo(goal, duration);
    if (rowAt(goal) === value) return;
    reportInput('choice');
    onChange(rowAt(goal));
    // The owner may have rejected the new value. Rendering again moves the wheel to the valid one.
    rerender();
  };

  useEffect(() => {
    const { current } = turn;
    if (current.held || rowAt(current.goal) === value) return;
    const ahead = rowAt(value - current.goal);
    const isNearerBack = loops && ahead > count / 2;
    const goal = loops ? current.goal + (isNearerBack ? ahead - count : ahead) : value;
    // The 12-hour wheel has two rows for each number. From 8 AM to 8 PM, jump to the other row without
    // turning.
    if (textOf(value) === textOf(rowAt(current.goal))) position.setValue(current.at + goal - current.goal);
    goTo(goal);
  });

  useEffect(() => {
    const listener = position.addListener(({ value: at }) => {
      turn.current.at = at;
    });
    return () => position.removeListener(listener);
  }, [position]);

  const handlers = useDrag({
    startsOnTouch: true,
    isDrag: () => true,
    onStart(event) {
      const { current } = turn;
      position.stopAnimation();
      current.wasTurning = Math.abs(current.at - current.goal) > 0.1;
      current.from = current.at;
      current.held = true;
      current.touchedAt = touchedRow(event);
    },
    onMove({ dy }) {
      const { current } = turn;
      const at = current.from - dy / rowHeight;
      current.movedAt = Date.now();
      position.setValue(loops ? at : withSoftEnds(at, count));
    },
    onEnd({ dy, vy }) {
      const { current } = turn;
      current.held = false;
      const isTap = Math.abs(dy) < 4 && !current.wasTurning;
      if (isTap) return choose(Math.round(current.at) + current.touchedAt);
      const hasRested = Date.now() - current.movedAt > 50;
      const speed = hasRested ? 0 : -vy / rowHeight;
      const goal = Math.round(current.at + speed * 250);
      // With this duration, the animation starts at the speed of the finger.
      const duration = Math.min(Math.max((3 * Math.abs(goal - current.at)) / Math.abs(speed || 1), 180), 900);
      choose(goal, duration);
    },
  });
  const step = (rows: number) => choose(turn.current.goal + rows);
  const wheel = useMouseWheel(step);

  return (
    <View
      {...handlers}
      // eslint-disable-next-line react-hooks/refs -- read when a key is pressed, not while drawing
      {...accessibilityProps({ label, text: accessibilityTextOf(value), value, count, step })}
      ref={wheel}
      style={[styles.wheel, { flex }]}
    >
      <Rows position={position} count={count} textOf={textOf} loops={loops} />
    </View>
  );
}

/** Returns how many rows below the middle the touch began. */
const touchedRow = ({ nativeEvent }: GestureResponderEvent) =>
  Math.floor((nativeEvent.locationY - top) / rowHeight);

/** Lets the wheel move a little beyond its ends. */
function withSoftEnds(at: number, count: number): number {
  if (at < 0) return at / 3;
  return at > count - 1 ? count - 1 + (at - count + 1) / 3 : at;
}

interface RowsProps extends Pick<WheelProps, 'count' | 'textOf'> {
  position: Animated.Value;
  loops: boolean;
}

/** Renders the rows of a wheel that are near the middle. */
function Rows({ position, count, textOf, loops }: RowsProps) {
  const [middle, setMiddle] = useState(() => Math.round(currentValue(position)));
  useEffect(() => {
    let last = Math.round(currentValue(position));
    const listener = position.addListener(({ value }) => {
      const now = Math.round(value);
      if (now === last) return;
      last = now;
      haptics.tap();
      setMiddle(now);
    });
    return () => position.removeListener(listener);
  }, [position]);
  const [moved] = useState(() => Animated.multiply(position, -rowHeight));
  const places = Array.from({ length: 2 * rowsAround + 1 }, (_, index) => middle - rowsAround + index);
  const shown = loops ? places : places.filter((place) => place >= 0 && place < count);
  return (
    <Animated.View pointerEvents="none" aria-hidden style={{ transform: [{ translateY: moved }] }}>
      {shown.map((place) => (
        <WheelRow
          key={place}
          place={place}
          text={textOf(((place % count) + count) % count)}
          isChosen={place === middle}
        />
      ))}
    </Animated.View>
  );
}

/** `Animated.Value` has no public way to read its value. */
const currentValue = (position: Animated.Value): number =>
  (position as unknown as { __getValue(): number }).__getValue();

const WheelRow = memo(function WheelRow(props: { place: number; text: string; isChosen: boolean }) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <View style={[styles.row, isNarrow && styles.edgeless, { top: top + props.place * rowHeight }]}>
      <AppText
        type={props.isChosen ? 'wheelChosen' : 'wheel'}
        numberOfLines={1}
        style={isNarrow && styles.smaller}
      >
        {props.text}
      </AppText>
    </View>
  );
});

/** Turns the wheel by one row per step of the mouse wheel, without scrolling the page. */
function useMouseWheel(step: (rows: number) => void) {
  const element = useRef<View>(null);
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const node = element.current as unknown as HTMLElement;
    let turned = 0;
    const turn = (event: WheelEvent) => {
      event.preventDefault();
      turned += event.deltaY;
      if (Math.abs(turned) < rowHeight) return;
      latest.current(Math.sign(turned));
      turned = 0;
    };
    node.addEventListener('wheel', turn, { passive: false });
    return () => node.removeEventListener('wheel', turn);
  }, []);
  return element;
}

interface AccessibilityInput {
  label: string;
  text: string;
  value: number;
  count: number;
  step: (rows: number) => void;
}

const keySteps: Record<string, number> = { ArrowUp: 1, ArrowDown: -1, PageUp: 5, PageDown: -5 };

/** Makes the wheel a single control for screen readers, changed by swipes or keys. */
function accessibilityProps({ label, text, value, count, step }: AccessibilityInput) {
  if (Platform.OS !== 'web') return adjustableProps({ label, text, step });
  const press = (event: KeyboardEvent) => {
    const rows = { ...keySteps, Home: -value, End: count - 1 - value }[event.key];
    if (rows === undefined) return;
    event.preventDefault();
    step(rows);
  };
  return {
    role: 'spinbutton',
    tabIndex: 0,
    'aria-label': label,
    'aria-valuenow': value,
    'aria-valuemin': 0,
    'aria-valuemax': count - 1,
    'aria-valuetext': text,
    onKeyDown: press,
  } as object;
}

/** Wheels side by side, with a highlighted band across the middle. */
export function Wheels({ children, narrow }: { children: React.ReactNode; narrow?: boolean }) {
  const styles = useStyles();
  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      <View style={[styles.side, narrow && styles.narrow]}>{children}</View>
      <Fade />
      <Fade below />
    </View>
  );
}

/** Fades out the rows near the edge. */
function Fade({ below = false }: { below?: boolean }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const id = `fade${below ? 'Below' : 'Above'}${colors.card}`;
  return (
    <View pointerEvents="none" style={[styles.fade, below ? { bottom: 0 } : { top: 0 }]}>
      <Svg width="100%" height="100%" aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1={below ? '1' : '0'} y2={below ? '0' : '1'}>
            <Stop offset="0" stopColor={colors.card} stopOpacity={1} />
            <Stop offset="1" stopColor={colors.card} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

// Prevents browsers from scrolling the page when the user drags a wheel.
const noPageScroll =
  Platform.OS === 'web' && ({ touchAction: 'none', cursor: 'grab' } as unknown as ViewStyle);

const useStyles = themedStyles(({ colors, radius, space }) => ({
  wheels: { height, justifyContent: 'center' },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top,
    height: rowHeight,
    borderRadius: radius.field,
    backgroundColor: colors.tint,
  },
  side: { flexDirection: 'row', justifyContent: 'center', alignSelf: 'center', width: '100%' },
  narrow: { maxWidth: 280 },
  wheel: {
    height,
    overflow: 'hidden',
    userSelect: 'none',
    borderRadius: radius.field,
    outlineColor: colors.accent,
    outlineOffset: -2,
    ...noPageScroll,
  },
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: rowHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
  },
  // On an enlarged page, day, month and year have to fit side by side.
  edgeless: { paddingHorizontal: 0 },
  smaller: { fontSize: 15 },
  fade: { position: 'absolute', left: 0, right: 0, height: top },
}));
