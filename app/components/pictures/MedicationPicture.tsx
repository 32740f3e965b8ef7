import Svg, { G, Path } from 'react-native-svg';
import { colors, getColorIndex } from '@/domain/basics/sharedConstants';
import { medicationShape, type Tone } from './medicationShapes';

interface MedicationPictureProps {
  /** The dose form's code, 1 to 23: an item's `dose_form`. */
  form?: number | string | null;
  /** The stored colour, an item's `dose_color`. */
  color?: string | null;
  /** The colour in the medication catalogue's words, an item's `pill_color`. */
  colorName?: string | null;
  size?: number;
}

/** A medication as it looks in the hand: its form, in its real colour. Fills a `Tile`. */
export function MedicationPicture({ form, color, colorName, size = 28 }: MedicationPictureProps) {
  const { turn, areas } = medicationShape(form);
  const main = colors[getColorIndex(color, colorName ?? '')].colorcode;
  const tones = tonesOf(main);
  const edge = needsEdge(main) && { stroke: edgeColor, strokeWidth: 0.9 };
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <G rotation={turn} origin="12, 12">
        {areas.map(([tone, path], index) => (
          <Path key={index} d={path} fill={tones[tone]} {...edge} />
        ))}
      </G>
    </Svg>
  );
}

export const medicationPicture = (form?: number | string | null, color?: string | null) => (
  <MedicationPicture form={form} color={color} />
);

const edgeColor = '#7c8ba1';

/** White and black ones would melt into the ground of one look or the other. */
function needsEdge(color: string): boolean {
  const parts = [1, 3, 5].map((place) => parseInt(color.slice(place, place + 2), 16));
  const light = 0.3 * parts[0] + 0.59 * parts[1] + 0.11 * parts[2];
  return light > 205 || light < 70;
}

function tonesOf(main: string): Record<Tone, string> {
  const isPale = parseInt(main.slice(1, 3), 16) > 0xe0 && parseInt(main.slice(5, 7), 16) > 0xe0;
  const soft = isPale ? mix(main, '#8fa0b5', 0.4) : mix(main, '#ffffff', 0.62);
  return { main, soft, glass: '#d3deec', metal: '#93a1b5' };
}

/** A colour with so much of another in it, 0 to 1. */
function mix(color: string, other: string, share: number): string {
  const part = (text: string, place: number) => parseInt(text.slice(place, place + 2), 16);
  const mixed = [1, 3, 5].map((place) =>
    Math.round(part(color, place) * (1 - share) + part(other, place) * share),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
