/*
 * Adds pull to refresh to a list in the browser. A touch that begins at the top of the list pulls
 * a spinner down, and letting go far enough down calls `onRefresh`. After that the `refreshing`
 * prop decides: while it is set, the spinner stays out and new pulls are ignored.
 */
import { useEffect, useRef } from 'react';
import { Animated, View, type GestureResponderEvent, type RefreshControlProps } from 'react-native';
import { animateTo, useAnimated } from '../look/motion';
import { Spinner } from '../look/Spinner';
import { themedStyles } from '../look/theme';

const refreshDistance = 56;

/** The browser version. React Native Web passes the list as its child. */
export function Refresh({ refreshing, onRefresh, children }: RefreshControlProps) {
  const styles = useStyles();
  const frame = useRef<View>(null);
  const from = useRef<number | null>(null);
  const distance = useRef(0);
  const pulled = useAnimated(0);
  useEffect(() => {
    animateTo(pulled, refreshing ? refreshDistance : 0).start();
  }, [pulled, refreshing]);

  const start = (event: GestureResponderEvent) => {
    // The list must stay the first child, before the spinner, because its `scrollTop` is read
    // here.
    const list = (frame.current as unknown as HTMLElement).firstElementChild;
    from.current = !refreshing && list?.scrollTop === 0 ? event.nativeEvent.touches[0].pageY : null;
    distance.current = 0;
  };
  const move = (event: GestureResponderEvent) => {
    if (from.current === null) return;
    const pulledBy = event.nativeEvent.touches[0].pageY - from.current;
    // The spinner moves half as far as the finger, up to 72: a pull of 100 gives 50, and 112
    // reaches the 56 needed for a refresh.
    distance.current = Math.min(Math.max(pulledBy / 2, 0), refreshDistance + 16);
    pulled.setValue(distance.current);
  };
  const end = () => {
    if (from.current === null) return;
    // Clearing this first makes the end of a second finger's touch do nothing.
    from.current = null;
    animateTo(pulled, 0).start();
    if (distance.current >= refreshDistance) onRefresh?.();
  };
  return (
    <View
      ref={frame}
      style={styles.frame}
      onTouchStart={start}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={end}
    >
      {children}
      <Animated.View
        pointerEvents="none"
        aria-hidden={!refreshing}
        style={[styles.sign, { transform: [{ translateY: Animated.subtract(pulled, refreshDistance) }] }]}
      >
        <Spinner delay={0} isPaused={!refreshing} />
      </Animated.View>
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  frame: { flex: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: 4,
    alignSelf: 'center',
    padding: 10,
    borderRadius: 20,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
}));
