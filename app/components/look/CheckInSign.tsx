/*
 * Draws a plus on an accent-coloured circle, hidden from screen readers, so whatever surrounds it
 * must carry the label.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { keepsColors, useTheme } from './theme';

interface CheckInSignProps {
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The check-in's own sign, on its tab and wherever else something leads there. */
export function CheckInSign({ size, style }: CheckInSignProps) {
  const theme = useTheme();
  const side = size ?? theme.size.tile;
  // Half the side as radius makes a circle: size 40 gives radius 20 and a plus of 20.
  const round = { width: side, height: side, borderRadius: side / 2, backgroundColor: theme.colors.accent };
  return (
    <View aria-hidden style={[round, centred, keepsColors, style]}>
      <Icon name="plus" size={side / 2} color="onAccent" />
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
