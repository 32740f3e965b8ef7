import { Text, View } from 'react-native';
import type { TrackerColor } from '@/config/palette';
import { Icon, type IconName } from './Icon';
import { useTheme } from './theme';

export interface TileProps {
  /** Pass either an emoji, an icon or children. */
  emoji?: string;
  icon?: IconName;
  children?: React.ReactNode;
  /** Tints the background in the tracker's colour instead of the accent colour. */
  tracker?: TrackerColor;
  size?: number;
}

/** Some emoji, such as ⚖ and ☂, are drawn as plain letters without this variation selector. */
const asEmoji = (emoji: string) => (Array.from(emoji).length === 1 ? `${emoji}\uFE0F` : emoji);

/** The tinted square with a picture at the start of a row. */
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
          {asEmoji(emoji)}
        </Text>
      ) : icon ? (
        <Icon name={icon} size={side / 2} color={tracker ? 'text' : 'accent'} />
      ) : (
        children
      )}
    </View>
  );
}
