import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { keepsColorsInHighContrast, useTheme } from './theme';

interface CheckInIconProps {
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The round plus icon that stands for the check-in, on its tab and on links to it. */
export function CheckInIcon({ size, style }: CheckInIconProps) {
  const theme = useTheme();
  const side = size ?? theme.size.tile;
  const round = { width: side, height: side, borderRadius: side / 2, backgroundColor: theme.colors.accent };
  return (
    <View aria-hidden style={[round, centred, keepsColorsInHighContrast, style]}>
      <Icon name="plus" size={side / 2} color="onAccent" />
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
