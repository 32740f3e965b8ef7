import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/components/look/theme';
import { trackerColors } from '@/config/palette';

/** From rim to ground it narrows by so much on each side. */
const [width, height, slant] = [24, 30, 3];

/** A glass with so much in it, from 0 to 1. */
export function Glass({ full }: { full: number }) {
  const { tint } = useTheme();
  const surface = height * (1 - full);
  const side = (slant * surface) / height;
  const whole = `M0 0H${width}L${width - slant} ${height}H${slant}Z`;
  const water = `M${side} ${surface}H${width - side}L${width - slant} ${height}H${slant}Z`;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} aria-hidden>
      <Path d={whole} fill={tint('fluids')} />
      {full > 0 && <Path d={water} fill={trackerColors.fluids} />}
    </Svg>
  );
}
