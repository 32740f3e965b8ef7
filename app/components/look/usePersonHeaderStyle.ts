import type { ViewStyle } from 'react-native';
import { useInsets } from './useInsets';
import { useTheme } from './theme';

/** Returns the style of the tinted header that marks another person's data. */
export function usePersonHeaderStyle(): ViewStyle {
  const { colors, space, tint } = useTheme();
  const topInset = Math.max(useInsets().top, space.m);
  return {
    marginBottom: space.m,
    backgroundColor: tint(),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    // The shadow extends the tint to the screen's upper edge, behind the status bar.
    boxShadow: `0px -${topInset}px 0px ${tint()}`,
  };
}
