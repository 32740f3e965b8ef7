import Svg, { Path } from 'react-native-svg';

interface Drawing {
  /** A filled area. */
  body?: string;
  /** A thick line with round ends. */
  roll?: string;
  /** Cracks and folds, drawn in the background's colour. */
  folds?: string;
}

/** Returns the path of an ellipse. */
const blob = (x: number, y: number, wide: number, high = wide): string =>
  `M${x - wide} ${y}a${wide} ${high} 0 10${2 * wide} 0a${wide} ${high} 0 10${-2 * wide} 0z`;

/** The seven forms of the stool scale, from hard to liquid, for a 32 × 32 view box. */
const drawings: readonly Drawing[] = [
  {
    body: [
      blob(10, 11, 3.2),
      blob(19.5, 9.5, 3.6),
      blob(7, 20, 3),
      blob(15.5, 19.5, 3.8),
      blob(24.5, 18.5, 3.2),
    ].join(''),
  },
  { body: [blob(7.5, 17, 4.5), blob(13, 14, 5), blob(19, 17, 5), blob(24.5, 14.5, 4.5)].join('') },
  { roll: 'M9 16h14', folds: 'M10 9.5l1.5 4.5M16.5 9.5L15 15M21.5 9.5l1 4M13 22.5l.8-3' },
  { roll: 'M7.5 19.5c3-6.5 6.5-3.5 9-3.5s5-6 8-3' },
  { body: [blob(9.5, 12, 5, 4), blob(22, 12, 5.5, 4.2), blob(16, 21, 6, 4)].join('') },
  {
    body: 'M4.5 21.5c-1-1.5.2-2.7 1.6-2.8-1-1.9.7-3.6 2.5-3.2-.4-2.4 2-3.9 3.9-2.7.5-2.6 4-3.4 5.4-1.1 1.9-1.3 4.3.2 4 2.5 2-.3 3.3 1.6 2.4 3.3 2-.2 3.2 1.3 2.5 2.8 1.4.6 1.3 2.4-.2 2.7H6.5c-.9.1-1.6-.6-2-1.5z',
    folds: 'M10.5 18.5c1.2-.9 2.6-.9 3.7 0M18 19.5c1-.7 2-.7 2.9 0',
  },
  {
    body: 'M3 22c0-2 2.6-2.7 5-2.3 1.3-1.9 4.7-2 6.3-.5 2-1.4 5.4-1.1 6.6.6 3-.7 8.1 0 8.1 2.2S25 25 16 25 3 24 3 22zM10.5 7.5c1.6 2 2.4 3.2 2.4 4.3a2.4 2.4 0 01-4.8 0c0-1.1.8-2.3 2.4-4.3zM20 9.5c1.2 1.5 1.8 2.4 1.8 3.3a1.8 1.8 0 01-3.6 0c0-.9.6-1.8 1.8-3.3z',
  },
];

interface StoolPictureProps {
  /** From 1 to 7. */
  form: number;
  color: string;
  /** The colour of the background. */
  ground: string;
  /** The colour of the outline, which makes pale colours visible. */
  edge: string;
  size: number;
}

/** A simplified drawing of a stool form. */
export function StoolPicture({ form, color, ground, edge, size }: StoolPictureProps) {
  const { body, roll, folds } = drawings[form - 1];
  const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={size} height={size} viewBox="0 0 32 32" aria-hidden>
      {body && <Path d={body} fill={edge} stroke={edge} strokeWidth={1.5} />}
      {body && <Path d={body} fill={color} />}
      {roll && <Path d={roll} {...line} stroke={edge} strokeWidth={10.5} />}
      {roll && <Path d={roll} {...line} stroke={color} strokeWidth={9} />}
      {folds && <Path d={folds} {...line} stroke={ground} strokeWidth={2} />}
    </Svg>
  );
}
