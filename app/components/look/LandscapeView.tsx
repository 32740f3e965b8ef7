import { createContext, useContext } from 'react';
import { Platform, View, useWindowDimensions, type GestureResponderEvent } from 'react-native';
import { useInsets } from './useInsets';
import { useTheme } from './theme';

const IsRotated = createContext(false);

/** Fills the window in landscape format. On an upright phone, the content is rotated by 90°. */
export function LandscapeView({
  children,
}: {
  children: (size: { width: number; height: number }) => React.ReactNode;
}) {
  const window = useWindowDimensions();
  const edges = useInsets();
  const { colors } = useTheme();
  const isRotated = window.height > window.width;
  const [width, height] = isRotated ? [window.height, window.width] : [window.width, window.height];
  // The rotated content has the window's upper edge on its left.
  const [top, right, bottom, left] = isRotated
    ? [edges.right, edges.bottom, edges.left, edges.top]
    : [edges.top, edges.right, edges.bottom, edges.left];
  return (
    <View role="main" style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.card }}>
      <View
        style={[
          { position: 'absolute', width, height },
          { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
          isRotated && {
            left: (window.width - width) / 2,
            top: (window.height - height) / 2,
            transform: [{ rotate: '90deg' }],
          },
        ]}
      >
        <IsRotated value={isRotated}>
          {children({ width: width - left - right, height: height - top - bottom })}
        </IsRotated>
      </View>
    </View>
  );
}

/**
 * Returns a function that reads the horizontal position of a touch. Browsers ignore the rotation, so x and y
 * are swapped there.
 */
export function useTouchX(): (event: GestureResponderEvent) => number {
  const isRotated = useContext(IsRotated) && Platform.OS === 'web';
  return ({ nativeEvent }) => (isRotated ? nativeEvent.locationY : nativeEvent.locationX);
}

export const useIsRotated = (): boolean => useContext(IsRotated);
