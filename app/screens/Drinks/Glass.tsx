import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/components/look/theme';
import { trackerColors } from '@/config/palette';

/** `sideOffset`: how much narrower the glass is at the bottom than at the top, on each side. */
const [width, height, sideOffset] = [24, 30, 3];

/** Draws a glass that is filled up to `level`, from 0 to 1. */
export function Glass({ level }: { level: number }) {
  const { tint } = useTheme();
  const surfaceY = height * (1 - level);
  const leftEdge = (sideOffset * surfaceY) / height;
  const glassPath = `M0 0H${width}L${width - sideOffset} ${height}H${sideOffset}Z`;
  const waterPath = `M${leftEdge} ${surfaceY}H${width - leftEdge}L${width - sideOffset} ${height}H${sideOffset}Z`;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} aria-hidden>
      <Path d={glassPath} fill={tint('fluids')} />
      {level > 0 && <Path d={waterPath} fill={trackerColors.fluids} />}
    </Svg>
  );
}
