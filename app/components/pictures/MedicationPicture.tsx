import Svg, { G, Path } from 'react-native-svg';
import { colors, getColorIndex } from '@/domain/basics/sharedConstants';
import { medicationShape, type Tone } from './medicationShapes';

interface MedicationPictureProps {
  /** The dose form's code from 1 to 23, as in an item's `dose_form`. */
  form?: number | string | null;
  /** The colour stored in an item's `dose_color`. */
  color?: string | null;
  /** The colour's name in the medication catalogue, as in an item's `pill_color`. */
  colorName?: string | null;
  size?: number;
}

/** Draws a medication by its dose form and colour, for use in a `Tile`. */
export function MedicationPicture({ form, color, colorName, size = 28 }: MedicationPictureProps) {
  const { turn, areas } = medicationShape(form);
  const main = colors[getColorIndex(color, colorName ?? '')].colorcode;
  const tones = createTones(main);
  const edge = needsOutline(main) && { stroke: edgeColor, strokeWidth: 0.9 };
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

/** True for very light and very dark colours, which need an outline in light or dark mode. */
function needsOutline(color: string): boolean {
  const parts = [1, 3, 5].map((place) => parseInt(color.slice(place, place + 2), 16));
  const light = 0.3 * parts[0] + 0.59 * parts[1] + 0.11 * parts[2];
  return light > 205 || light < 70;
}

/** Returns all colours of a picture for its main colour. */
function createTones(main: string): Record<Tone, string> {
  const isPale = parseInt(main.slice(1, 3), 16) > 0xe0 && parseInt(main.slice(5, 7), 16) > 0xe0;
  const soft = isPale ? mix(main, '#8fa0b5', 0.4) : mix(main, '#ffffff', 0.62);
  return { main, soft, glass: '#d3deec', metal: '#93a1b5' };
}

/** Mixes two colours. `share` is the part of the second one, from 0 to 1. */
function mix(color: string, other: string, share: number): string {
  const part = (text: string, place: number) => parseInt(text.slice(place, place + 2), 16);
  const mixed = [1, 3, 5].map((place) =>
    Math.round(part(color, place) * (1 - share) + part(other, place) * share),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
