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
  /** Its area takes the colour too: a thing that is kept or chosen. */
  filled?: boolean;
}

interface IconProps extends LineProps {
  name: IconName;
}

/** A line icon. It says nothing to a screen reader: the control around it carries the name. */
export const Icon = ({ name, ...line }: IconProps) => <LineDrawing path={iconPaths[name]} {...line} />;

/** A drawing on the same field, in the same line. */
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
    // In a browser, long words beside it would squeeze it.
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
