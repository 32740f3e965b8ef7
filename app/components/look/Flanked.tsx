import { Platform, View, useWindowDimensions, type ViewStyle } from 'react-native';
import { themedStyles } from './theme';

/** Narrower than any phone. */
const leastRoom = 280;

/** Below this width, seven targets of a finger's size stand neither in a card nor between the usual edges. */
export const roomForSeven = 356;

/** On a page that is enlarged twofold, there is no room for much side by side. Letters alone never grow. */
export const useIsNarrow = (least = leastRoom): boolean => useWindowDimensions().width < least;

/** Lower than any phone: a wide window that is enlarged fourfold. */
const leastHeight = 300;

/** On an enlarged page, what stands still above and below would leave little room to read: all of it scrolls. */
export function useScrollsWhole(): boolean {
  const isNarrow = useIsNarrow();
  const { height } = useWindowDimensions();
  return Platform.OS === 'web' && (isNarrow || height < leastHeight);
}

/** A title with a longer word than fits beside the way back goes below it. Only a browser can be enlarged so far. */
export const wholeWords: ViewStyle = {
  minWidth: 96,
  ...(Platform.OS === 'web' && ({ flexBasis: 'min-content' } as unknown as ViewStyle)),
};

interface FlankedProps {
  left: React.ReactNode;
  right: React.ReactNode;
  /** Takes the room between the two with `flex: 1`; where there is none, it stands above them. */
  children: React.ReactNode;
  gap?: number;
}

/** Something wide between two small buttons. */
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
