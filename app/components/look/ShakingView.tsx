import { useEffect } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver, prefersReducedMotion, useAnimated } from './motion';

interface ShakingViewProps {
  /** In milliseconds. */
  delay: number;
  children: React.ReactNode;
}

/** Shakes a button once after the delay, as a hint that it is the way on. */
export function ShakingView({ delay, children }: ShakingViewProps) {
  const offset = useAnimated(0);
  useEffect(() => {
    const steps = [6, -6, 6, -6, 6, -6, 4, -4, 2, 0];
    const motion = Animated.sequence(
      steps.map((toValue) =>
        Animated.timing(offset, { toValue, duration: 250, useNativeDriver: hasNativeDriver }),
      ),
    );
    const timer = setTimeout(() => prefersReducedMotion() || motion.start(), delay);
    return () => {
      clearTimeout(timer);
      motion.stop();
    };
  }, [delay, offset]);
  return <Animated.View style={{ transform: [{ translateX: offset }] }}>{children}</Animated.View>;
}
