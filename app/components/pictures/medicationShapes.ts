/*
 * Holds the drawings of dose forms as plain data and finds the one for a form's number. A drawing
 * names tones instead of colours, so whoever draws it supplies the colours and applies the turn.
 * `circle` and `box` write their paths once, when the module loads. Each of these paths starts
 * with an absolute move and is closed, so several can be joined into one string and filled as one
 * area. The radius of a `box` may be at most half its shorter side, or its straight edges get
 * negative lengths; 0 gives sharp corners.
 */
import { doseFormNames } from '@/domain/basics/doses';

/** main: the medication's colour. soft: its second shade. glass, metal: the container. */
export type Tone = 'main' | 'soft' | 'glass' | 'metal';
/** Areas for a 24 × 24 view box, from back to front. `turn` rotates them around the centre. */
export interface MedicationShape {
  /**
   * In degrees; the areas are written upright. Coordinates may leave the view box if the turn
   * brings them back: the injection's corner at 15.5, -1 is 3.5 and 13 from the centre, and after
   * 45 degrees it is at most 11.7 away in either direction, inside the limit of 12.
   */
  turn?: number;
  /**
   * The order matters, since later areas cover earlier ones: the emulsion fills the whole bottle
   * with the soft tone, then paints the main tone over its lower part. A tone may occur several
   * times in a drawing, so it can't identify an area.
   */
  areas: readonly (readonly [Tone, string])[];
}

/** Returns the path of a circle around a point. */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 10${2 * r} 0a${r} ${r} 0 10${-2 * r} 0z`;
/** Returns the path of a rectangle with round corners, from its upper left corner. */
const box = (x: number, y: number, width: number, height: number, r = 1) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 01${r} ${r}v${height - 2 * r}a${r} ${r} 0 01${-r} ${r}h${2 * r - width}a${r} ${r} 0 01${-r} ${-r}v${2 * r - height}a${r} ${r} 0 01${r} ${-r}z`;

/**
 * The neck is 6 wide and begins at y 7; the body reaches from x 6.5 to 17.5 and ends at y 21.5.
 * Syrup, suspension and emulsion paint labels or contents over it with these same sides, so a
 * change of width has to be repeated in their areas.
 */
const bottle =
  'M9 7h6v1.5c0 1 2.5 1.8 2.5 4V20a1.5 1.5 0 01-1.5 1.5H8A1.5 1.5 0 016.5 20v-7.5c0-2.2 2.5-3 2.5-4z';
/**
 * Covers x 8.5 to 15.5, half a unit wider than the bottle's neck on each side. It ends at y 6.5,
 * which leaves a gap of 0.5 above the neck.
 */
const cap = box(8.5, 2.5, 7, 4, 1);
/**
 * Narrows from 11 wide at y 3 to 8 wide at y 16.5. The bands of ointment and paste follow these
 * slanted sides: at y 8 the left side is at 6.5 + 1.5 × 5 / 13.5, about 7.1, where the ointment's
 * band starts.
 */
const tube = 'M6.5 3h11l-1.5 13.5H8z';
/**
 * Overlaps the tube's upper edge, from y 2 to 4.5, and stands out by one unit on each side. It has
 * to come after the tube in the list to cover that edge.
 */
const tubeEnd = box(5.5, 2, 13, 2.5, 0.8);
/**
 * Starts at y 17.3, 0.8 below the tube, and ends at y 21.5 like the bottle. The paste has a
 * smaller cap of its own, with room below for what comes out.
 */
const tubeCap = box(8.5, 17.3, 7, 4.2, 1);

/**
 * The keys must match the entries of `doseFormNames` exactly, including spaces. The type accepts
 * any string, so a misspelt key still compiles and its form appears as a capsule. Form numbers
 * start at 1: 1 or '1' reads index 0, while null becomes 0 and reads index -1, which has no name
 * and ends at the capsule. That entry must therefore stay, as nothing stands behind it.
 */
const shapes: Record<string, MedicationShape> = {
  capsule: {
    turn: -40,
    areas: [
      ['soft', box(2.5, 7.5, 19, 9, 4.5)],
      ['main', 'M12 7.5v9H7a4.5 4.5 0 010-9z'],
    ],
  },
  pills: {
    areas: [
      ['soft', circle(16.3, 16.3, 4.9)],
      ['main', circle(9.3, 9.3, 6.8)],
      ['soft', 'M5.4 12l6.6-6.6 1.2 1.2-6.6 6.6z'],
    ],
  },
  injection: {
    turn: 45,
    areas: [
      ['metal', `${box(11.4, 18, 1.2, 6, 0.5)}${box(11.2, 0, 1.6, 5, 0.5)}${box(8.5, -1, 7, 1.8, 0.9)}`],
      ['glass', box(8.5, 4.5, 7, 14, 1.5)],
      ['main', box(8.5, 9.5, 7, 9, 1.5)],
      ['metal', box(7, 3.5, 10, 1.8, 0.9)],
    ],
  },
  syrup: {
    areas: [
      ['metal', cap],
      ['main', bottle],
      ['soft', box(6.5, 13, 11, 5, 0)],
    ],
  },
  ointment: {
    areas: [
      ['main', tube],
      ['soft', 'M7.1 8h9.8l-.5 4.5H7.6z'],
      ['main', tubeEnd],
      ['metal', tubeCap],
    ],
  },
  herbs: {
    areas: [
      ['soft', 'M12 21C5.5 19.5 3 15 3.5 8.5 8.5 9.5 12 13 12 21z'],
      ['main', 'M11.5 21C10 12.5 13 5 21 3c1 8-2 15.5-9.5 18z'],
      ['soft', 'M11.8 21l-.9-.3C12.5 15 14.8 10.8 18 7.2c-2.3 4-4.2 8.3-6.2 13.8z'],
    ],
  },
  drops: {
    areas: [
      ['main', 'M9.5 4s6 6.3 6 10.5a6 6 0 01-12 0C3.5 10.3 9.5 4 9.5 4z'],
      ['soft', 'M17.8 2.5s3 3.2 3 5.3a3 3 0 01-6 0c0-2.1 3-5.3 3-5.3z'],
      ['soft', 'M6 14.5a3.5 3.5 0 003.5 3.5v1.3A4.8 4.8 0 014.7 14.5z'],
    ],
  },
  'aerosol spray': {
    areas: [
      ['metal', `${box(9, 3, 5, 3.5, 1)}`],
      ['main', 'M6.5 9.5a3 3 0 013-3h4a3 3 0 013 3V20a1.5 1.5 0 01-1.5 1.5H8A1.5 1.5 0 016.5 20z'],
      ['soft', box(6.5, 12.5, 10, 4.5, 0)],
      ['soft', `${circle(17.3, 4.5, 0.9)}${circle(20, 2.8, 0.9)}${circle(20, 6.2, 0.9)}`],
    ],
  },
  granules: {
    areas: [
      [
        'soft',
        `${circle(8.5, 12.5, 2.4)}${circle(15.2, 12.8, 2.4)}${circle(4.6, 18.3, 2.4)}${circle(14.6, 18.3, 2.4)}`,
      ],
      [
        'main',
        `${circle(12, 7.3, 2.4)}${circle(11.8, 13.8, 2.4)}${circle(9.4, 18.3, 2.4)}${circle(19.5, 18.3, 2.4)}`,
      ],
    ],
  },
  dragee: {
    turn: -25,
    areas: [
      ['main', 'M2.5 12C2.5 8.7 6.7 6 12 6s9.5 2.7 9.5 6-4.2 6-9.5 6-9.5-2.7-9.5-6z'],
      ['soft', 'M6 10.7c.7-1.6 3-2.7 6-2.7.8 0 .8 1.3 0 1.3-2.4 0-4.1.8-4.8 1.9-.5.7-1.5.2-1.2-.5z'],
    ],
  },
  spray: {
    areas: [
      ['glass', 'M11 2h2l1.2 6.5H9.8z'],
      ['metal', box(7.5, 8, 9, 2.6, 1)],
      ['main', 'M8 11.2h8l1.2 2.5v6.3a1.5 1.5 0 01-1.5 1.5H8.3A1.5 1.5 0 016.8 20v-6.3z'],
      ['soft', box(6.8, 14.8, 10.4, 3.8, 0)],
    ],
  },
  mixture: {
    areas: [
      ['glass', 'M9.5 3h5v6l5.3 9.8A1.8 1.8 0 0118.2 21.5H5.8a1.8 1.8 0 01-1.6-2.7L9.5 9z'],
      ['main', 'M7.3 13h9.4l3.1 5.8a1.8 1.8 0 01-1.6 2.7H5.8a1.8 1.8 0 01-1.6-2.7z'],
      ['metal', box(8.5, 2, 7, 2, 1)],
      ['soft', `${circle(10, 17.5, 1.2)}${circle(14, 15.8, 0.9)}`],
    ],
  },
  gummies: {
    areas: [
      ['main', `${circle(8.3, 4.8, 2.1)}${circle(15.7, 4.8, 2.1)}${circle(12, 7.3, 4.6)}`],
      [
        'main',
        `${box(7, 10.5, 10, 9.5, 4.5)}${circle(6.3, 13, 2)}${circle(17.7, 13, 2)}${circle(8, 20, 2.2)}${circle(16, 20, 2.2)}`,
      ],
      ['soft', `${circle(12, 15.5, 2.8)}${circle(10.3, 6.8, 0.7)}${circle(13.7, 6.8, 0.7)}`],
    ],
  },
  gel: {
    areas: [
      ['metal', `${box(11, 4, 2, 5, 0.5)}${box(6.5, 2.5, 7.5, 2.4, 1.2)}`],
      ['metal', box(8.5, 8, 7, 2.5, 0.8)],
      ['main', box(6, 10.2, 12, 11.3, 2.5)],
      ['soft', 'M12 12.5s2.8 3 2.8 4.9a2.8 2.8 0 01-5.6 0c0-1.9 2.8-4.9 2.8-4.9z'],
    ],
  },
  patch: {
    turn: -40,
    areas: [
      ['main', box(1.5, 7, 21, 10, 4.5)],
      ['soft', box(8, 7, 8, 10, 0)],
      [
        'main',
        `${circle(10.5, 10.5, 0.7)}${circle(13.5, 10.5, 0.7)}${circle(10.5, 13.5, 0.7)}${circle(13.5, 13.5, 0.7)}`,
      ],
    ],
  },
  cream: {
    areas: [
      ['soft', 'M6 10c0-2.5 3-2.5 3.5-4.5.4-1.7 2-2.5 3.5-2.5-.8 1.2 0 2 1.5 2.5 2 .7 3.5 2.2 3.5 4.5z'],
      ['main', box(3.5, 12, 17, 9, 2.5)],
      ['metal', box(2.5, 9.5, 19, 3.5, 1.2)],
    ],
  },
  suppositories: {
    turn: 35,
    areas: [
      ['main', 'M12 1.5c3 2.2 4.5 5.5 4.5 9.5v9a2 2 0 01-2 2h-5a2 2 0 01-2-2v-9c0-4 1.5-7.3 4.5-9.5z'],
      ['soft', 'M7.5 15h9v5a2 2 0 01-2 2h-5a2 2 0 01-2-2z'],
    ],
  },
  powder: {
    areas: [
      [
        'main',
        'M5.5 3l1.6 1.2L8.8 3l1.6 1.2L12 3l1.6 1.2L15.2 3l1.7 1.2L18.5 3v17a1.5 1.5 0 01-1.5 1.5H7A1.5 1.5 0 015.5 20z',
      ],
      ['soft', 'M7.5 18.5c1.3-3.5 2.8-5.3 4.5-5.3s3.2 1.8 4.5 5.3z'],
      ['soft', box(7.5, 7.5, 9, 1.6, 0.8)],
    ],
  },
  suspension: {
    areas: [
      ['metal', cap],
      ['glass', bottle],
      ['main', 'M6.5 12.5h11V20a1.5 1.5 0 01-1.5 1.5H8A1.5 1.5 0 016.5 20z'],
      [
        'soft',
        `${circle(9.3, 15, 0.9)}${circle(13, 16.3, 0.9)}${circle(10.3, 18.8, 0.9)}${circle(15, 19, 0.9)}${circle(15.3, 14.3, 0.9)}`,
      ],
    ],
  },
  paste: {
    turn: 35,
    areas: [
      ['main', tube],
      ['main', tubeEnd],
      ['metal', box(9.5, 17, 5, 2.6, 0.8)],
      ['soft', `${box(10.5, 19.5, 3, 4.5, 1.5)}M7.3 9h9.4l-.4 3.6H7.7z`],
    ],
  },
  tincture: {
    areas: [
      ['metal', `${box(10, 1.5, 4, 5, 2)}${box(8.5, 6, 7, 2.6, 0.8)}`],
      [
        'main',
        'M9 9h6v1c0 .8 2.5 1.3 2.5 3.5V20a1.5 1.5 0 01-1.5 1.5H8A1.5 1.5 0 016.5 20v-6.5C6.5 11.3 9 10.8 9 10z',
      ],
      ['soft', 'M12 12.8s2.3 2.5 2.3 4.1a2.3 2.3 0 01-4.6 0c0-1.6 2.3-4.1 2.3-4.1z'],
    ],
  },
  emulsion: {
    areas: [
      ['metal', cap],
      ['soft', bottle],
      ['main', 'M6.5 15c1.8-1.5 3.7-1.5 5.5 0s3.7 1.5 5.5 0v5a1.5 1.5 0 01-1.5 1.5H8A1.5 1.5 0 016.5 20z'],
    ],
  },
  'herbal tea': {
    areas: [
      ['glass', 'M16.5 11.5h1.5a3.5 3.5 0 010 7h-2.5v-2H18a1.5 1.5 0 000-3h-1.5z'],
      ['main', 'M3.5 10h14v6a5.5 5.5 0 01-5.5 5.5H9A5.5 5.5 0 013.5 16z'],
      ['soft', 'M10.5 12.5c2.5.2 3.7 1.5 3.5 4-2.5-.2-3.7-1.5-3.5-4z'],
      [
        'soft',
        'M7.5 8c-1.5-2 1-2.7 0-5h1.4c1.2 2.5-1.2 3 0 5zM11.8 8c-1.5-2 1-2.7 0-5h1.4c1.2 2.5-1.2 3 0 5z',
      ],
    ],
  },
};

/** Returns the drawing of a dose form. Unknown forms are drawn as a capsule. */
export const medicationShape = (form: number | string | null | undefined): MedicationShape =>
  shapes[doseFormNames[Number(form) - 1]] ?? shapes.capsule;
