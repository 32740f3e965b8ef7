import { createContext, useContext } from 'react';
import { Platform, View, useWindowDimensions, type GestureResponderEvent } from 'react-native';
import { useScreenEdges } from './screenEdges';
import { useTheme } from './theme';

const IsTurned = createContext(false);

/** Fills the window along its longer side: where that is its height, all inside is turned by a quarter to the right. */
export function Lengthwise({
  children,
}: {
  children: (size: { width: number; height: number }) => React.ReactNode;
}) {
  const window = useWindowDimensions();
  const edges = useScreenEdges();
  const { colors } = useTheme();
  const isTurned = window.height > window.width;
  const [width, height] = isTurned ? [window.height, window.width] : [window.width, window.height];
  // The window's upper edge is at the left of what is turned.
  const [top, right, bottom, left] = isTurned
    ? [edges.right, edges.bottom, edges.left, edges.top]
    : [edges.top, edges.right, edges.bottom, edges.left];
  return (
    <View role="main" style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.card }}>
      <View
        style={[
          { position: 'absolute', width, height },
          { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
          isTurned && {
            left: (window.width - width) / 2,
            top: (window.height - height) / 2,
            transform: [{ rotate: '90deg' }],
          },
        ]}
      >
        <IsTurned value={isTurned}>
          {children({ width: width - left - right, height: height - top - bottom })}
        </IsTurned>
      </View>
    </View>
  );
}

/** A browser says where a finger is as if nothing were turned. */
export function useAcross(): (event: GestureResponderEvent) => number {
  const isTurned = useContext(IsTurned) && Platform.OS === 'web';
  return ({ nativeEvent }) => (isTurned ? nativeEvent.locationY : nativeEvent.locationX);
}

export const useIsTurned = (): boolean => useContext(IsTurned);
