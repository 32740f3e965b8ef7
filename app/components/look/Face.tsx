import { memo } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from './theme';

/** From the lowest mood to the best, for a 48 × 48 view box. */
const mouths = [
  'M16 34c2-4 5-5.5 8-5.5s6 1.5 8 5.5',
  'M17 32.5c2-1.8 4.5-2.5 7-2.5s5 .7 7 2.5',
  'M17 31h14',
  'M16 29.5c2 2.5 5 3.7 8 3.7s6-1.2 8-3.7',
  'M14.5 28h19c-.8 5.2-4.7 8.3-9.5 8.3s-8.7-3.1-9.5-8.3z',
];
const brows = 'M13 18.5l5.5-2.5M35 18.5L29.5 16';

export interface FaceProps {
  /** 0 for the lowest mood, 4 for the best. */
  mood: number;
  color: string;
  /** open: no mood is chosen yet. other: another mood is chosen. */
  state: 'chosen' | 'open' | 'other';
}

/** A mood face. It fills its container. */
export const Face = memo(function Face({ mood, color, state }: FaceProps) {
  const { colors } = useTheme();
  const line = state === 'chosen' ? '#1c2636' : state === 'open' ? colors.text : colors.placeholder;
  const rim = state === 'other' ? colors.placeholder : color;
  const ground = state === 'chosen' ? color : state === 'open' ? `${color}40` : 'none';
  const stroke = { stroke: line, strokeWidth: 2.5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width="100%" height="100%" viewBox="0 0 48 48" aria-hidden>
      <Circle cx={24} cy={24} r={21.5} fill={ground} stroke={rim} strokeWidth={2.5} />
      <Path d={`M17 22v1.5M31 22v1.5${mood === 0 ? brows : ''}`} fill="none" {...stroke} />
      <Path d={mouths[mood]} fill={mood === 4 && state === 'chosen' ? colors.white : 'none'} {...stroke} />
    </Svg>
  );
});
