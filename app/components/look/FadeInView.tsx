import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { glide, useAnimated } from './motion';

interface FadeInViewProps {
  /** Milliseconds; what it is when the view first shows counts. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/** Fades its content in, once. */
export function FadeInView({ duration, style, children }: FadeInViewProps) {
  const opacity = useAnimated(0);
  const [first] = useState(duration);
  useEffect(() => glide(opacity, 1, { duration: first }).start(), [opacity, first]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
