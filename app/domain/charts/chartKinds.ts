import type { ChartColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { LogKindName } from '../logKinds';
import type { FixedGoal } from '../plans/goals';
import { isShownAlone } from '../logKinds/factor';
import type { TrackerKind } from '../catalogues/trackers';
import { scaleVitals } from '../catalogues/vitals';
import {
  readTemperature,
  readDistance,
  readDrinkVolume,
  readHours,
  readWeight,
  type NumberReader,
} from './numberReaders';
import type { UnitName } from './units';
import { moodValueNames, stoolFormNames, type ValueNames } from './valueNames';

/** What the entries of a name and a day come to. */
export type Aggregation =
  /** how often */
  | 'count'
  /** in how many logs */
  | 'logs'
  | 'sum'
  | 'average'
  /** a dot for each, at its number */
  | 'each'
  /** a dot for each, at its time of day */
  | 'hour'
  /** the nights of a day: one may have been noted as asleep and as in bed */
  | 'nights'
  /** doses taken, of those that were due */
  | 'taken'
  /** the phases of a cycle, on its first day */
  | 'phases';

/** Something that a chart always calls the same, whatever the entry's name. */
export interface ChartPart {
  title: TextKey;
  color: ChartColor;
  /** One of the entry's numbers, as it is or as the person reads it. */
  number: string | NumberReader;
  goal?: FixedGoal;
}

/** Everything that tells one chart from another. */
export interface ChartKind {
  /** As trackers, routes and reports of events name it. */
  id: number;
  /** Whose colour, picture and place among the charts it has. */
  tracker: TrackerKind;
  title: TextKey;
  /** The chart that offers this one as another view of the same; the first view is that chart itself. */
  chartId: number;
  view: TextKey;
  /** The kinds of entries that it shows. */
  entryKinds: readonly LogKindName[];
  /** Entries that it leaves out. */
  isIncluded?: (entry: any) => boolean;
  /** Which of the entry's numbers, under the entry's name. Without one it shows that there are entries. */
  number?: string | NumberReader;
  /** What can't be added to that: steps to kilometres. Each has a series of its own, with the word behind its name. */
  otherUnits?: Readonly<Record<string, TextKey>>;
  /** In place of the entries' names. */
  parts?: readonly ChartPart[];
  /** In place of the entries' names, what their numbers are called. */
  valueNames?: ValueNames;
  aggregation: Aggregation;
  /** As spans, each day has two values: from when to when. */
  draw: 'lines' | 'bars' | 'dots' | 'spans';
  unit: UnitName;
  /** The number of another chart, whose lines are drawn over these bars. */
  overlayId?: number;
}

const createPart = (
  title: TextKey,
  color: ChartColor,
  number: ChartPart['number'],
  goal?: FixedGoal,
): ChartPart => ({
  title,
  color,
  number,
  goal,
});

const ratingParts = scaleVitals.map(({ title, lineColor, field }) => createPart(title, lineColor, field));
const pressureParts = [
  createPart('systolicpressure', '#c83060', 'bp_top'),
  createPart('diastolicpressure', '#c88098', 'bp_bottom'),
];
const calorieParts = [
  createPart('caloriesconsumed', '#e07818', 'calories_consumed', 'calories_consumed'),
  createPart('caloriesburned', '#c83060', 'calories_burned', 'calories_burned'),
];
const nutrientParts = [
  createPart('fat', '#8050d8', 'fat'),
  createPart('carbohydrate', '#e07818', 'carbohydrate'),
  createPart('protein', '#3078a8', 'protein'),
  createPart('fiber', '#80a030', 'fiber'),
];

type View = Omit<ChartKind, 'tracker' | 'chartId' | 'entryKinds'>;
const frequencyView = {
  view: 'symptom_insight_frequency',
  aggregation: 'count',
  draw: 'bars',
  unit: 'times',
} as const;
const timeView = { view: 'hours_1', aggregation: 'hour', draw: 'dots', unit: 'clock' } as const;
const averageView = { view: 'average', aggregation: 'average', draw: 'lines' } as const;
const singleValuesView = { aggregation: 'each', draw: 'dots' } as const;

/** The views of one chart, in their order; the chart's own number stands first. */
const createViews = (
  chartId: number,
  tracker: TrackerKind,
  entryKinds: readonly LogKindName[],
  ...views: View[]
): ChartKind[] => views.map((view) => ({ ...view, tracker, chartId, entryKinds }));

// prettier-ignore
export const chartKinds: readonly ChartKind[] = [
  ...createViews(1, 'medication', ['medication'],
    { id: 1, title: 'medicationadherence_1', ...frequencyView },
    { id: 2, title: 'medicationadherence', view: 'adherence', aggregation: 'taken', draw: 'lines', unit: 'percent' },
    { id: 3, title: 'medication_time', ...timeView },
  ),
  ...createViews(4, 'symptom', ['symptom'],
    { id: 4, title: 'symptoms', ...averageView, number: 'severity', unit: 'rating' },
    { id: 5, title: 'symptoms_frequency', ...frequencyView, number: 'felt' },
    { id: 6, title: 'symptoms_time', ...timeView, number: 'felt' },
  ),
  ...createViews(7, 'measurement', ['measurement', 'assessment'],
    { id: 7, title: 'measurements', ...averageView, number: 'value', unit: 'own' },
    { id: 8, title: 'measurement_time', ...timeView, number: 'value' },
  ),
  ...createViews(9, 'measurement', ['vital'],
    { id: 9, title: 'lifestyle', ...averageView, parts: ratingParts, unit: 'rating' },
    { id: 10, title: 'lifestyle_frequency', ...frequencyView, parts: ratingParts },
    { id: 11, title: 'lifestyle_time', ...timeView, parts: ratingParts },
  ),
  ...createViews(12, 'measurement', ['vital'],
    { id: 12, title: 'Weight', ...averageView, parts: [createPart('Weight', '#6890c8', readWeight, 'weight')], unit: 'weight' },
  ),
  ...createViews(13, 'measurement', ['vital'],
    { id: 13, title: 'bloodpressure_1', ...averageView, parts: pressureParts, unit: 'mmHg' },
  ),
  ...createViews(14, 'measurement', ['vital'],
    { id: 14, title: 'calories', ...averageView, parts: calorieParts, unit: 'kcal' },
  ),
  ...createViews(15, 'nutrition', ['nutrition'],
    { id: 16, title: 'nutrition_frequency', ...frequencyView },
    { id: 15, title: 'jnutrition', view: 'macronutrients', parts: nutrientParts, aggregation: 'sum', draw: 'bars', unit: 'grams' },
  ),
  ...createViews(17, 'activity', ['activity'],
    { id: 17, title: 'jactivity', ...frequencyView },
    { id: 18, title: 'activity_distance', view: 'distance', number: readDistance, otherUnits: { steps: 'health_steps', min: 'minutes' }, aggregation: 'sum', draw: 'lines', unit: 'distance' },
    { id: 19, title: 'activity_time', ...timeView },
  ),
  ...createViews(20, 'therapy', ['therapy'], { id: 20, title: 'jtherapy', ...frequencyView }),
  ...createViews(21, 'factor', ['factor'],
    { id: 21, title: 'jfactor', ...frequencyView, isIncluded: isShownAlone, aggregation: 'logs' },
  ),
  ...createViews(22, 'fluid', ['fluid'],
    { id: 22, title: 'jfluid', view: 'quantity', number: readDrinkVolume, aggregation: 'sum', draw: 'lines', unit: 'drunk' },
    { id: 23, title: 'fluids_frequency', ...frequencyView },
  ),
  ...createViews(24, 'sleep', ['sleep'],
    { id: 24, title: 'time_asleep', view: 'time_asleep', parts: [createPart('sleep', '#6870c8', readHours, 'sleep')], aggregation: 'nights', draw: 'bars', unit: 'duration', overlayId: 25 },
    { id: 25, title: 'sleep_quality', ...averageView, view: 'sleep_quality', parts: [createPart('sleep_quality', '#e07818', 'feeling')], unit: 'quality' },
  ),
  ...createViews(26, 'stool', ['stool'], { id: 26, title: 'stool', ...frequencyView, number: 'form', valueNames: stoolFormNames }),
  ...createViews(27, 'stool', ['stool'],
    { id: 27, title: 'factor_urine', ...singleValuesView, view: 'quantity', parts: [createPart('factor_urine', '#b09050', 'urine')], unit: 'ml' },
  ),
  ...createViews(28, 'weather', ['weather'],
    { id: 28, title: 'temperature', ...singleValuesView, view: 'temperature', parts: [createPart('temperature', '#e07818', readTemperature)], unit: 'degrees' },
    { id: 29, title: 'barometric_pressure', ...singleValuesView, view: 'barometric_pressure', parts: [createPart('barometric_pressure', '#806098', 'barometric')], unit: 'inHg' },
    { id: 30, title: 'factor_humidity', ...singleValuesView, view: 'factor_humidity', parts: [createPart('factor_humidity', '#3078a8', 'humidity')], unit: 'percent' },
  ),
  ...createViews(31, 'mood', ['mood'],
    { id: 31, title: 'mood_1', ...averageView, number: 'value', valueNames: moodValueNames, draw: 'bars', unit: 'rating' },
    { id: 32, title: 'mood_time', ...timeView, number: 'value', valueNames: moodValueNames },
  ),
  ...createViews(33, 'cycle', ['cycle'], { id: 33, title: 'cycle', view: 'cycle', aggregation: 'phases', draw: 'bars', unit: 'days' }),
];

export const getChartKind = (id: number): ChartKind => chartKinds.find((chart) => chart.id === id)!;

/** The views of the same chart, in their order; itself alone, for most. */
export const viewsOf = ({ chartId }: Pick<ChartKind, 'chartId'>): ChartKind[] =>
  chartKinds.filter((chart) => chart.chartId === chartId);
