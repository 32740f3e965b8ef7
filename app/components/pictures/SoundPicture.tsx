import Svg, { Path } from 'react-native-svg';
import { trackerColors, type TrackerColor } from '@/config/palette';
import type { SoundKind } from '@/domain/catalogues/soundscapes';
import { useTheme } from '../look/theme';
import { Tile } from '../look/Tile';

/** Drawings for a 48 × 48 view box: first the area filled in the kind's colour, then the lines. */
const drawings: Record<SoundKind, readonly [color: TrackerColor, area: string, lines: string]> = {
  // a feather
  1: [
    'mood',
    'M14 34C12 20 22 8 40 6c0 18-10 29-26 28z',
    'M14 34C12 20 22 8 40 6c0 18-10 29-26 28zM7 41L30 17M19 29v-9M24 24h9',
  ],
  // a leaf that lies on the water
  2: [
    'therapy',
    'M12 24C14 13 24 8 37 9c0 12-8 19-19 18-3 0-5-1-6-3z',
    'M12 24C14 13 24 8 37 9c0 12-8 19-19 18-3 0-5-1-6-3zM8 28l18-12M6 35c4-3 8-3 12 0s8 3 12 0 8-3 12 0M12 42c4-3 8-3 12 0s8 3 12 0',
  ],
  // a circle in a circle
  3: [
    'fluids',
    'M24 31a7 7 0 100-14 7 7 0 000 14z',
    'M24 31a7 7 0 100-14 7 7 0 000 14zM24 41a17 17 0 100-34 17 17 0 000 34zM24 3v5M24 40v5M3 24h5M40 24h5',
  ],
  // a bird that sings
  4: [
    'symptoms',
    'M10 27c0-8 6-14 14-14 5 0 8 3 8 8 0 9-6 14-14 14-5 0-8-3-8-8z',
    'M32 19c0 10-6 16-14 16-5 0-8-3-8-8 0-8 6-14 14-14 5 0 8 2 8 6zM32 18l7 2-7 3M10 27l-6 8h9M21 35v6M26 33v6M25 19h.01M40 8v6M36 11l8-1',
  ],
  // a bowl and its ring
  5: [
    'adherence',
    'M9 24h30a15 15 0 01-30 0z',
    'M9 24h30a15 15 0 01-30 0zM16 43h16M24 39v4M17 16c2-3 12-3 14 0M12 11c4-5 20-5 24 0',
  ],
  // a path up a hill, into the sun
  6: [
    'calories',
    'M33 17a6 6 0 100-12 6 6 0 000 12z',
    'M33 17a6 6 0 100-12 6 6 0 000 12zM4 42l15-21 9 12 5-6 11 15zM19 42c4-3-3-6 1-9',
  ],
  // the moon over clouds
  7: [
    'sleep',
    'M34 23A13 13 0 1121 6a11 11 0 0013 17z',
    'M34 23A13 13 0 1121 6a11 11 0 0013 17zM11 42h25a5 5 0 000-10 7 7 0 00-12-2M38 8v5M35.5 10.5h5',
  ],
};

/** The picture of a kind of soundscapes. */
export function SoundPicture({ kind, size = 44 }: { kind: SoundKind; size?: number }) {
  const { colors } = useTheme();
  const [color, area, lines] = drawings[kind];
  const side = size * 0.7;
  return (
    <Tile tracker={color} size={size}>
      <Svg width={side} height={side} viewBox="0 0 48 48" fill="none">
        <Path d={area} fill={trackerColors[color]} opacity={0.45} />
        <Path d={lines} stroke={colors.text} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Tile>
  );
}
