import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { screenFocus } from '@/platform/screenFocus';

/** Around every tab and screen: one that is hidden, or lies below another, can't be reached by keys or a screen reader. */
export function Shown({ children }: { children: React.ReactNode }) {
  const isShown = useIsFocused();
  const frame = useRef<View>(null);
  useLayoutEffect(() => screenFocus.setShown(frame.current, isShown), [isShown]);
  return (
    <View ref={frame} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
