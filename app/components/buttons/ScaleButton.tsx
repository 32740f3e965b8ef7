import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, prefersReducedMotion, useAnimated } from '../look/motion';
import { Press, type PressProps } from './Press';

interface ScaleButtonProps extends PressProps {
  /** The layout in the parent. Fills it by default. */
  outerStyle?: StyleProp<ViewStyle>;
}

/** A button that shrinks slightly under the finger. Takes the props of `Press`. */
export function ScaleButton({ outerStyle = { flex: 1 }, ...rest }: ScaleButtonProps) {
  const scale = useAnimated(1);
  const spring = (toValue: number) => {
    if (prefersReducedMotion()) return;
    Animated.spring(scale, { toValue, speed: 40, bounciness: 6, useNativeDriver: hasNativeDriver }).start();
  };
  return (
    <Animated.View style={[outerStyle, { transform: [{ scale }] }]}>
      <Press {...rest} onPressIn={() => spring(0.95)} onPressOut={() => spring(1)} />
    </Animated.View>
  );
}
