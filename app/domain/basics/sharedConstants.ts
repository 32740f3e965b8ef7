import translations from '@/i18n/translations';
import { doseFormNames, doseUnitNames } from './doses';

export interface ColorTableRow {
  name: string;
  /** The value that items store in `dose_color`. */
  colorcode: string;
  /**
   * The dose forms that have a picture in this colour. `path` is the form's code, which items store in
   * `dose_form`.
   */
  icon: readonly { path: number; name: string }[];
}

const pillForms = doseFormNames.map((name, index) => ({ path: index + 1, name }));
const pill = (name: string, colorcode: string): ColorTableRow => ({ name, colorcode, icon: pillForms });

/** The colours of pills. Items without a colour have the first. */
export const colors: readonly ColorTableRow[] = [
  pill('blue', '#1F9AFF'),
  pill('white', '#FFFFFF'),
  pill('grey', '#B4BCC8'),
  pill('yellow', '#F6CE3C'),
  pill('orange', '#F58B3C'),
  pill('red', '#D64545'),
  pill('pink', '#F19CBB'),
  pill('purple', '#8F6BD9'),
  pill('green', '#4FB46A'),
  pill('teal', '#3BB5B0'),
  pill('brown', '#9A6B4A'),
  pill('black', '#3A3F4A'),
];

/** The colour words of the medication catalogue, with our colour. The first match counts. */
const colorWords: readonly [string[], string][] = [
  [['Yellow'], 'yellow'],
  [['White', 'Gray', 'Clear'], 'grey'],
  [['Beige', 'Black', 'Brown', 'Tan'], 'brown'],
  [['Orange'], 'orange'],
  [['Blue', 'Turquoise'], 'blue'],
  [['Green'], 'green'],
  [['Purple'], 'purple'],
  [['Maroon'], 'red'],
  [['Peach', 'Pink'], 'pink'],
];

/**
 * Returns the index in `colors` of a stored colour, or of a colour name from the catalogue. Returns 0 if both
 * are unknown.
 */
export function getColorIndex(colorCode?: string | null, colorName = ''): number {
  const index = colors.findIndex((color) => color.colorcode === colorCode);
  if (index >= 0) return index;
  const match = colorWords.find(([words]) => words.some((word) => colorName.includes(word)));
  return Math.max(
    0,
    colors.findIndex((color) => color.name === match?.[1]),
  );
}

const stoolColorNames = [
  'stool_color_1',
  'stool_color_2',
  'stool_color_3',
  'stool_color_4',
  'stool_color_5',
  'stool_color_6',
] as const;

/** The colours of a stool. Entries store the position in this list, from 1. */
export const stoolColors = ['#B76C14', '#53BE6F', '#5B5B5B', '#FFE157', '#E6E8EB', '#D64545'].map(
  (colorcode, index) => ({
    colorcode,
    get name(): string {
      return translations[stoolColorNames[index]];
    },
  }),
);

// Units for the pickers, in the order in which they are shown. Records store these English texts.
export const pickerUnit = doseUnitNames;

const metricVolumes = ['ml', 'cl', 'l'];
const imperialVolumes = ['tbsp', 'fl oz', 'cups (c)', 'pint (pt)', 'quart (qt)', 'gallon (gal)'];
const weights = ['pound (lbs)', 'g', 'kg'];
export const pickerFluidUnit_metric: readonly string[] = [...metricVolumes, ...imperialVolumes, ...weights];
export const pickerFluidUnit_imperial: readonly string[] = [...imperialVolumes, ...metricVolumes, ...weights];

const metricDistances = ['m (meters)', 'km (kilometers)'];
const imperialDistances = ['ft (feet)', 'yd (yards)', 'mi (miles)'];
export const pickerDistanceUnit_metric: readonly string[] = [
  ...metricDistances,
  ...imperialDistances,
  'steps',
];
export const pickerDistancedUnit_imperial: readonly string[] = [
  ...imperialDistances,
  ...metricDistances,
  'steps',
];
