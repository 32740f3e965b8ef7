import type { ChartColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { LogKindName } from '../logKinds';
import type { FixedGoal } from '../plans/goals';
import { isStandaloneFactor } from '../logKinds/factor';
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

/** How a series gets its values of a day from the entries of that day. */
export type Aggregation =
  /** The number of entries. */
  | 'count'
  /** The number of logs with such an entry. */
  | 'logs'
  | 'sum'
  | 'average'
  /** One dot for each entry, at its value. */
  | 'each'
  /** One dot for each entry, at its time of day. */
  | 'hour'
  /** The hours asleep. A night that was logged as asleep and as in bed counts once. */
  | 'nights'
  /** The percentage of due doses that were taken. */
  | 'taken'
  /** The lengths of a cycle's phases, shown on its first day. */
  | 'phases';

/** A series with a fixed name and color, such as the systolic blood pressure. */
export interface ChartPart {
  title: TextKey;
  color: ChartColor;
  /** The name of one of the entry's numbers, or a function that converts it to the user's unit. */
  number: string | NumberReader;
  goal?: FixedGoal;
}

/** The definition of a chart. Charts that show the same entries differently are its views. */
export interface ChartKind {
  /** Stable: trackers, routes and analytics events use it. */
  id: number;
  /** The tracker that gives the chart its color, icon and position among the charts. */
  tracker: TrackerKind;
  title: TextKey;
  /** The id of the chart to which this view belongs. It is also the id of the chart's main view. */
  chartId: number;
  view: TextKey;
  entryKinds: readonly LogKindName[];
  /** Returns false for entries that the chart leaves out. */
  isIncluded?: (entry: any) => boolean;
  /** The number to show of each entry. If missing, the chart only counts entries. */
  number?: string | NumberReader;
  /**
   * Numbers that can't be converted to the chart's unit, such as steps in a chart of kilometers, and
   * their labels. Each gets a series of its own.
   */
  otherUnits?: Readonly<Record<string, TextKey>>;
  /** Fixed series, for charts that don't have one for each entry name. */
  parts?: readonly ChartPart[];
  /** Names the series by the entries' values, such as "Type 4", and not by their names. */
  valueNames?: ValueNames;
  aggregation: Aggregation;
  /** "spans" draws a bar between the two values of each day. */
  draw: 'lines' | 'bars' | 'dots' | 'spans';
  unit: UnitName;
  /** The id of another chart, which is drawn over this one. */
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
  createPart('systolicpressure', '#dc3864', 'bp_top'),
  createPart('diastolicpressure', '#1c69e3', 'bp_bottom'),
];
const calorieParts = [
  createPart('caloriesconsumed', '#2da773', 'calories_consumed', 'calories_consumed'),
  createPart('caloriesburned', '#e47600', 'calories_burned', 'calories_burned'),
];
const nutrientParts = [
  createPart('fat', '#9983f5', 'fat'),
  createPart('carbohydrate', '#e47600', 'carbohydrate'),
  createPart('protein', '#1c69e3', 'protein'),
  createPart('fiber', '#2da773', 'fiber'),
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

/** Creates the views of a chart, in the order in which the user sees them. */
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
    { id: 7, title: 'measurements', ...averageView, number: 'value', unit: 'perItem' },
    { id: 8, title: 'measurement_time', ...timeView, number: 'value' },
  ),
  ...createViews(9, 'measurement', ['vital'],
    { id: 9, title: 'lifestyle', ...averageView, parts: ratingParts, unit: 'rating' },
    { id: 10, title: 'lifestyle_frequency', ...frequencyView, parts: ratingParts },
    { id: 11, title: 'lifestyle_time', ...timeView, parts: ratingParts },
  ),
  ...createViews(12, 'measurement', ['vital'],
    { id: 12, title: 'Weight', ...averageView, parts: [createPart('Weight', '#5978fd', readWeight, 'weight')], unit: 'weight' },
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
    { id: 21, title: 'jfactor', ...frequencyView, isIncluded: isStandaloneFactor, aggregation: 'logs' },
  ),
  ...createViews(22, 'fluid', ['fluid'],
    { id: 22, title: 'jfluid', view: 'quantity', number: readDrinkVolume, aggregation: 'sum', draw: 'lines', unit: 'drinkVolume' },
    { id: 23, title: 'fluids_frequency', ...frequencyView },
  ),
  ...createViews(24, 'sleep', ['sleep'],
    { id: 24, title: 'time_asleep', view: 'time_asleep', parts: [createPart('sleep', '#555de3', readHours, 'sleep')], aggregation: 'nights', draw: 'bars', unit: 'duration', overlayId: 25 },
    { id: 25, title: 'sleep_quality', ...averageView, view: 'sleep_quality', parts: [createPart('sleep_quality', '#e47600', 'feeling')], unit: 'quality' },
  ),
  ...createViews(26, 'stool', ['stool'], { id: 26, title: 'stool', ...frequencyView, number: 'form', valueNames: stoolFormNames }),
  ...createViews(27, 'stool', ['stool'],
    { id: 27, title: 'factor_urine', ...singleValuesView, view: 'quantity', parts: [createPart('factor_urine', '#cc8400', 'urine')], unit: 'ml' },
  ),
  ...createViews(28, 'weather', ['weather'],
    { id: 28, title: 'temperature', ...singleValuesView, view: 'temperature', parts: [createPart('temperature', '#e47600', readTemperature)], unit: 'degrees' },
    { id: 29, title: 'barometric_pressure', ...singleValuesView, view: 'barometric_pressure', parts: [createPart('barometric_pressure', '#894ed6', 'barometric')], unit: 'inHg' },
    { id: 30, title: 'factor_humidity', ...singleValuesView, view: 'factor_humidity', parts: [createPart('factor_humidity', '#2892bc', 'humidity')], unit: 'percent' },
  ),
  ...createViews(31, 'mood', ['mood'],
    { id: 31, title: 'mood_1', ...averageView, number: 'value', valueNames: moodValueNames, draw: 'bars', unit: 'rating' },
    { id: 32, title: 'mood_time', ...timeView, number: 'value', valueNames: moodValueNames },
  ),
  ...createViews(33, 'cycle', ['cycle'], { id: 33, title: 'cycle', view: 'cycle', aggregation: 'phases', draw: 'bars', unit: 'days' }),
];

export const getChartKind = (id: number): ChartKind => chartKinds.find((chart) => chart.id === id)!;

/** Returns all views of the chart to which this view belongs. Most charts have just one. */
export const viewsOf = ({ chartId }: Pick<ChartKind, 'chartId'>): ChartKind[] =>
  chartKinds.filter((chart) => chart.chartId === chartId);
