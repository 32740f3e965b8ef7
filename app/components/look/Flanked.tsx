import { Platform, View, useWindowDimensions, type ViewStyle } from 'react-native';
import { themedStyles } from './theme';

/** Narrower than any phone: only an enlarged browser page is. */
const minPageWidth = 280;

/** Minimum width for seven touch targets (weekdays) side by side. */
export const minWidthForWeekdays = 356;

/** True on a browser page that is enlarged about twofold. The app ignores the system's font size. */
export const useIsNarrow = (minWidth = minPageWidth): boolean => useWindowDimensions().width < minWidth;

/** Lower than any phone: a browser page that is enlarged about fourfold. */
const minPageHeight = 300;

/**
 * True on an enlarged browser page: a fixed header and footer would leave hardly any room, so they scroll
 * along.
 */
export function useScrollsWholePage(): boolean {
  const isNarrow = useIsNarrow();
  const { height } = useWindowDimensions();
  return Platform.OS === 'web' && (isNarrow || height < minPageHeight);
}

/**
 * Lets a title wrap below the back button if one of its words doesn't fit beside it. Only needed on enlarged
 * browser pages.
 */
export const wrapsLongWords: ViewStyle = {
  minWidth: 96,
  ...(Platform.OS === 'web' && ({ flexBasis: 'min-content' } as unknown as ViewStyle)),
};

interface FlankedProps {
  left: React.ReactNode;
  right: React.ReactNode;
  /** Fills the middle with `flex: 1`. Stands above the buttons on narrow pages. */
  children: React.ReactNode;
  gap?: number;
}

/** A row with a wide element between two small buttons. */
export function Flanked({ left, right, children, gap }: FlankedProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const middle = <View style={[styles.middle, isNarrow && styles.above]}>{children}</View>;
  return (
    <View style={[styles.row, { columnGap: gap }, isNarrow && styles.wrapped]}>
      {isNarrow && middle}
      {left}
      {!isNarrow && middle}
      {right}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.xs },
  middle: { flex: 1, flexDirection: 'row' },
  above: { flexBasis: '100%' },
}));
