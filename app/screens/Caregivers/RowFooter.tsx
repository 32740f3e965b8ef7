/*
 * Lays out its children in a wrapping line under a row, and reduces the left indent in two steps
 * as space gets tighter.
 */
import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { themedStyles } from '@/components/look/theme';

/** Buttons and notes below a member's row, aligned with the row's text. */
export function RowFooter({ children }: { children: React.ReactNode }) {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  // Later styles win in React Native, so if both checks hold, the `paddingLeft` of `narrow`
  // replaces that of `close`.
  return <View style={[styles.place, isSmall && styles.close, isNarrow && styles.narrow]}>{children}</View>;
}

const useStyles = themedStyles(({ size, space }) => ({
  place: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
    rowGap: space.xs,
    marginTop: -space.s,
    paddingLeft: space.l + size.tile + space.m,
    paddingRight: space.s,
    paddingBottom: space.s,
  },
  close: { paddingLeft: space.l + size.tile + space.s },
  narrow: { paddingLeft: space.l },
}));
