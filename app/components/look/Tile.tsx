import { Text, View } from 'react-native';
import type { TrackerColor } from '@/config/palette';
import { Icon, type IconName } from './Icon';
import { useTheme } from './theme';

export interface TileProps {
  /** One of these fills the tile. */
  emoji?: string;
  icon?: IconName;
  children?: React.ReactNode;
  /** Whose colour tints the ground; the accent's without it. */
  tracker?: TrackerColor;
  size?: number;
}

/** Some signs are letters by birth, such as ⚖ and ☂: the selector asks for their picture. */
const asPicture = (emoji: string) => (Array.from(emoji).length === 1 ? `${emoji}\uFE0F` : emoji);

/** The small picture at the head of a row, on its tracker's tint. */
export function Tile({ emoji, icon, children, tracker, size }: TileProps) {
  const theme = useTheme();
  const side = size ?? theme.size.tile;
  return (
    <View
      aria-hidden
      style={{
        width: side,
        height: side,
        borderRadius: (side * theme.radius.tile) / theme.size.tile,
        backgroundColor: theme.tint(tracker),
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
      }}
    >
      {emoji ? (
        <Text
          allowFontScaling={false}
          style={{ fontSize: side / 2, lineHeight: side * 0.68, color: theme.colors.strong }}
        >
          {asPicture(emoji)}
        </Text>
      ) : icon ? (
        <Icon name={icon} size={side / 2} color={tracker ? 'text' : 'accent'} />
      ) : (
        children
      )}
    </View>
  );
}
