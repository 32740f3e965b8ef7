import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { animateTo, useAnimated } from './motion';

interface FadeInViewProps {
  /** In milliseconds. Later changes are ignored. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/** Fades its content in when it mounts. */
export function FadeInView({ duration, style, children }: FadeInViewProps) {
  const opacity = useAnimated(0);
  const [first] = useState(duration);
  useEffect(() => animateTo(opacity, 1, { duration: first }).start(), [opacity, first]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
