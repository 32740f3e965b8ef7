import { useIsFocused } from '@react-navigation/native';
import { use, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { InFront } from '@/components/look/inFront';
import { screenFocus } from '@/platform/screenFocus';

/** Around every tab and screen: one that is hidden, or lies below another, can't be reached by keys or a screen reader. */
export function Shown({ children }: { children: React.ReactNode }) {
  const isAroundShown = use(InFront);
  const isOpen = useIsFocused();
  const isShown = isOpen && isAroundShown;
  const frame = useRef<View>(null);
  useLayoutEffect(() => screenFocus.setVisible(frame.current, isShown), [isShown]);
  return (
    <View ref={frame} style={{ flex: 1 }}>
      <InFront value={isShown}>{children}</InFront>
    </View>
  );
}
