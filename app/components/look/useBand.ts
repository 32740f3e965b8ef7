import type { ViewStyle } from 'react-native';
import { useScreenEdges } from './screenEdges';
import { useTheme } from './theme';

/** The ground at the head of what is somebody else's. */
export function useBand(): ViewStyle {
  const { colors, space, tint } = useTheme();
  const above = Math.max(useScreenEdges().top, space.m);
  return {
    marginBottom: space.m,
    backgroundColor: tint(),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    // The shadow fills what the screen's frame keeps free above.
    boxShadow: `0px -${above}px 0px ${tint()}`,
  };
}
