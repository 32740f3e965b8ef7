import { View, type StyleProp, type ViewStyle } from 'react-native';
import { themedStyles } from './theme';

interface CardProps {
  children: React.ReactNode;
  /** For anything but rows, which bring their own room. */
  padded?: boolean;
  /** A ring in the accent colour: this one is chosen. */
  chosen?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A white card on the quiet ground. Rows inside it are parted by a line. */
export function Card({ children, padded, chosen, style }: CardProps) {
  const styles = useStyles();
  return (
    <View style={[styles.card, chosen && styles.chosen, style]}>
      <View style={padded ? styles.padded : styles.rows}>{children}</View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  card: {
    backgroundColor: colors.card,
    borderRadius: radius.card,
    boxShadow: colors.shadow,
    overflow: 'hidden',
  },
  chosen: { boxShadow: `0px 0px 0px 2px ${colors.accent}` },
  // Each row draws the line above itself; the card's edge hides the first one.
  rows: { marginTop: -1 },
  padded: { padding: space.l, gap: space.m },
}));
