import { View, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { themedStyles } from './theme';

interface CardProps {
  children: React.ReactNode;
  /** Adds padding: for content other than rows, which have their own. */
  padded?: boolean;
  /** Draws a ring in the accent colour. */
  chosen?: boolean;
  role?: Role;
  style?: StyleProp<ViewStyle>;
}

/** A white card. Rows inside it are separated by lines. */
export function Card({ children, padded, chosen, role, style }: CardProps) {
  const styles = useStyles();
  return (
    <View role={role} style={[styles.card, chosen && styles.chosen, style]}>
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
  // Each row draws a line above itself. The card cuts off the first one.
  rows: { marginTop: -1 },
  padded: { padding: space.l, gap: space.m },
}));
