import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { useTheme, type AnyColor } from './theme';
import { iconPaths, type IconName } from './iconPaths';

export type { IconName };

interface LineProps {
  size?: number;
  color?: AnyColor;
  /** Line weight; small marks on a filled ground take 3. */
  weight?: number;
  /** Fills the icon's area: for things that are saved or chosen. */
  filled?: boolean;
}

interface IconProps extends LineProps {
  name: IconName;
}

/** A line icon, hidden from screen readers: the control around it has the label. */
export const Icon = ({ name, ...line }: IconProps) => <LineDrawing path={iconPaths[name]} {...line} />;

/** Draws a path of its own in the style of `Icon`. */
export const LineDrawing = memo(function LineDrawing({
  path,
  size,
  color = 'text',
  weight = 2,
  filled,
}: LineProps & { path: string }) {
  const theme = useTheme();
  const side = size ?? theme.size.icon;
  return (
    // In browsers, a long word beside the icon would shrink it.
    <Svg width={side} height={side} viewBox="0 0 24 24" fill="none" aria-hidden style={{ flexShrink: 0 }}>
      <Path
        d={path}
        fill={filled ? theme.color(color) : 'none'}
        stroke={theme.color(color)}
        strokeWidth={weight}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
});
