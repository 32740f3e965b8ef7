import translations from '@/i18n/translations';
import { doseFormNames, doseUnitNames } from './doses';

export interface ColorTableRow {
  name: string;
  /** As items keep it in `dose_color`. */
  colorcode: string;
  /** The dose forms that can be drawn in the colour; `path` is the form's code, an item's `dose_form`. */
  icon: readonly { path: number; name: string }[];
}

const pillForms = doseFormNames.map((name, index) => ({ path: index + 1, name }));
const pill = (name: string, colorcode: string): ColorTableRow => ({ name, colorcode, icon: pillForms });

/** The colours of pills. The first one is that of an item without a colour. */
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

/** What the medication catalogue calls a colour, and the row it is drawn in. The first that fits decides. */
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

/** The place in `colors` of a stored colour, else of a colour that the catalogue describes; 0 when neither is known. */
export function getColorIndex(colorCode?: string | null, colorName = ''): number {
  const coded = colors.findIndex((color) => color.colorcode === colorCode);
  if (coded >= 0) return coded;
  const word = colorWords.find(([words]) => words.some((one) => colorName.includes(one)));
  return Math.max(
    0,
    colors.findIndex((color) => color.name === word?.[1]),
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

/** The colours of a stool. An entry keeps the place in this list, counted from 1. */
export const stoolColors = ['#B76C14', '#53BE6F', '#5B5B5B', '#FFE157', '#E6E8EB', '#D64545'].map(
  (colorcode, index) => ({
    colorcode,
    get name(): string {
      return translations[stoolColorNames[index]];
    },
  }),
);

// Units for the pickers, in the order in which they are offered. Records keep the texts as they stand here.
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
