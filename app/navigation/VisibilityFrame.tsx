import { useIsFocused } from '@react-navigation/native';
import { use, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { IsScreenShown } from '@/components/look/IsScreenShown';
import { screenFocus } from '@/platform/screenFocus';

/**
 * Wraps a tab or screen. While it is hidden or covered by another one, the keyboard and screen readers can't
 * reach it.
 */
export function VisibilityFrame({ children }: { children: React.ReactNode }) {
  const isParentShown = use(IsScreenShown);
  const isOpen = useIsFocused();
  const isShown = isOpen && isParentShown;
  const frame = useRef<View>(null);
  useLayoutEffect(() => screenFocus.setVisible(frame.current, isShown), [isShown]);
  return (
    <View ref={frame} style={{ flex: 1 }}>
      <IsScreenShown value={isShown}>{children}</IsScreenShown>
    </View>
  );
}
