import Svg, { Path } from 'react-native-svg';
import { trackerColors } from '@/config/palette';
import type { PromptName } from '@/domain/catalogues/prompts';
import { useTheme } from '../look/theme';
import { Tile } from '../look/Tile';

/** Drawings for a 48 × 48 view box: first the area filled in the diary's colour, then the lines. */
export const promptDrawings: Record<PromptName, readonly [area: string, lines: string]> = {
  // an open hand with a heart above it
  acceptance: [
    'M24 20s-7.5-4.4-7.5-9.3a4 4 0 017.5-2 4 4 0 017.5 2C31.5 15.6 24 20 24 20z',
    'M6 30l6-2.5c3-1.2 6-.5 8.5 1.5H27a3 3 0 010 6h-7M29 33l9-5a3 3 0 013.3 5L29 41.5c-1.5 1-3.3 1.3-5 .8L14 39.5H6M24 20s-7.5-4.4-7.5-9.3a4 4 0 017.5-2 4 4 0 017.5 2C31.5 15.6 24 20 24 20z',
  ],
  // a cloud from which it rains, with the sun coming out
  anxiety: [
    'M33 21a7.5 7.5 0 10-13.5-6',
    'M14 33a7 7 0 01-.8-14A9.5 9.5 0 0131.5 20.5 6.5 6.5 0 0131 33zM16 38l-1.5 4M24 38l-1.5 4M32 38l-1.5 4M33 9l2-3M39 14l3.5-1.5M40 21h3.5M27.5 6V3',
  ],
  // an eye that sees
  awareness: [
    'M24 30a6 6 0 100-12 6 6 0 000 12z',
    'M5 24s7-12 19-12 19 12 19 12-7 12-19 12S5 24 5 24zM24 30a6 6 0 100-12 6 6 0 000 12zM24 6V4M12.5 8.5l-1-2M35.5 8.5l1-2',
  ],
  // a calendar's leaf with today's heart
  daily: [
    'M24 36s-7-4-7-8.5a3.7 3.7 0 017-1.8 3.7 3.7 0 017 1.8C31 32 24 36 24 36z',
    'M10 9h28a2 2 0 012 2v28a2 2 0 01-2 2H10a2 2 0 01-2-2V11a2 2 0 012-2zM8 18h32M16 5v7M32 5v7M24 36s-7-4-7-8.5a3.7 3.7 0 017-1.8 3.7 3.7 0 017 1.8C31 32 24 36 24 36z',
  ],
  // a head with a thought that turns and turns
  intrusive: [
    'M25 29a8.5 8.5 0 100-17 8.5 8.5 0 000 17z',
    'M16 43v-6c-4.5-2.5-8-7-8-13.5C8 13 15 6 24.5 6S40 13 40 21l3 7h-3v4a4 4 0 01-4 4h-4v7M25 20.5c.8-1.3 3 0 2.5 2-.7 2.6-5 2.6-6.3-.4-1.5-3.8 1.5-7.6 5.5-7.3 2.8.2 4.8 2 5.6 4.2',
  ],
  // glasses
  perception: [
    'M14 32a7.5 7.5 0 100-15 7.5 7.5 0 000 15zM34 32a7.5 7.5 0 100-15 7.5 7.5 0 000 15z',
    'M14 32a7.5 7.5 0 100-15 7.5 7.5 0 000 15zM34 32a7.5 7.5 0 100-15 7.5 7.5 0 000 15zM21.5 23.5c1.5-1.3 3.5-1.3 5 0M6.5 23L9 12M41.5 23L39 12',
  ],
  // a young plant
  personel: [
    'M24 25c0-7 5-12 14-12 0 8-5 12-14 12zM24 30c0-6-4-10-12-10 0 7 4 10 12 10z',
    'M24 42V24M24 25c0-7 5-12 14-12 0 8-5 12-14 12zM24 30c0-6-4-10-12-10 0 7 4 10 12 10zM10 42h28',
  ],
  // the moon and its picture in the water
  personel_reflection: [
    'M24 22a8 8 0 100-16 8 8 0 000 16z',
    'M24 22a8 8 0 100-16 8 8 0 000 16zM6 28h36M14 34h20M19 40h10',
  ],
  // a medal
  qualities: [
    'M24 31a11 11 0 100-22 11 11 0 000 22z',
    'M24 31a11 11 0 100-22 11 11 0 000 22zM17 29l-4 13 6-2.5 4 4 1-6 1 6 4-4 6 2.5-4-13M24 14.5l1.7 3.5 3.8.5-2.8 2.7.7 3.8-3.4-1.8-3.4 1.8.7-3.8-2.8-2.7 3.8-.5z',
  ],
  // a thought
  thoughts: [
    'M15 31a7.5 7.5 0 01-1.5-14.8A11 11 0 0134 13a9 9 0 01-.5 18z',
    'M15 31a7.5 7.5 0 01-1.5-14.8A11 11 0 0134 13a9 9 0 01-.5 18zM14 38.5h.01M9.5 43h.01M18 22h12',
  ],
  // a compass
  values: [
    'M31 17l-4.5 9.5L17 31l4.5-9.5z',
    'M24 42a18 18 0 100-36 18 18 0 000 36zM31 17l-4.5 9.5L17 31l4.5-9.5zM24 6v3M24 39v3M6 24h3M39 24h3',
  ],
  // the sun rises behind a hill
  '2_minutes': [
    'M14 32a10 10 0 0120 0z',
    'M14 32a10 10 0 0120 0M4 32h40M10 39h28M24 15V9M12 20l-4-4M36 20l4-4M7 28H4M41 28h3',
  ],
  // a cup of tea
  '5_minutes': [
    'M9 22h24v9a9 9 0 01-9 9h-6a9 9 0 01-9-9z',
    'M9 22h24v9a9 9 0 01-9 9h-6a9 9 0 01-9-9zM33 25h3a5 5 0 010 10h-4M15 16c-2-3 2-4 0-8M21 16c-2-3 2-4 0-8M27 16c-2-3 2-4 0-8M6 44h30',
  ],
  // three flags to reach
  planner_weekly: [
    'M14 20h10l-3 4 3 4H14zM28 8h12l-3 4.5 3 4.5H28z',
    'M14 42V20h10l-3 4 3 4H14M28 42V8h12l-3 4.5 3 4.5H28M4 42h40M7 42v-9',
  ],
  // a list with its first line ticked
  planner_daily: [
    'M14 11.5h7.5v7.5H14z',
    'M12 6h24a2 2 0 012 2v32a2 2 0 01-2 2H12a2 2 0 01-2-2V8a2 2 0 012-2zM15.5 15.5l2.2 2.2 4-4.5M26 16h7M16 25h1M22 25h11M16 33h1M22 33h11',
  ],
  // a mountain with a flag on its top
  best_month: [
    'M24 14l7 11-4-1.5-3 2.5-3-2.5-4 1.5z',
    'M5 41l19-27 19 27zM17 25l4-1.5 3 2.5 3-2.5 4 1.5M24 14V4h8l-2 3 2 3h-8',
  ],
};

/** The picture of a built-in diary prompt. */
export function PromptPicture({ name, size = 44 }: { name: PromptName; size?: number }) {
  const { colors } = useTheme();
  const [area, lines] = promptDrawings[name];
  const side = size * 0.72;
  return (
    <Tile tracker="diary" size={size}>
      <Svg width={side} height={side} viewBox="0 0 48 48" fill="none">
        <Path d={area} fill={trackerColors.diary} opacity={0.45} />
        <Path d={lines} stroke={colors.text} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Tile>
  );
}
