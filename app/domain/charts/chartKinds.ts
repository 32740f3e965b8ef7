import type { TextKey } from '@/i18n/translations';
import type { LogKindName } from '../logKinds';
import type { TrackerKind } from '../trackers';
import type { UnitName } from './units';

/** What the entries of a name and a day come to. */
export type Join =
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
  /** doses taken, of those that were due */
  | 'taken'
  /** the phases of a cycle, on its first day */
  | 'phases';

/** Everything that tells one chart from another. */
export interface ChartKind {
  /** As trackers, routes and reports of events name it. */
  id: number;
  /** Whose colour, picture and place among the charts it has. */
  tracker: TrackerKind;
  title: TextKey;
  /** The chart that offers this one as another view of the same; the first view is that chart itself. */
  under: number;
  view: TextKey;
  /** The kinds of entries that it shows. */
  of: readonly LogKindName[];
  /** Which of their numbers. Without one it shows that there are entries. */
  number?: string;
  /** Several of their numbers, each with a name of its own in place of the entry's. */
  numbers?: Readonly<Record<string, TextKey>>;
  join: Join;
  draw: 'lines' | 'bars' | 'dots';
  unit: UnitName;
}

/** The charts under one another belong together: the views of one chart, in their order. */
// prettier-ignore
export const chartKinds: readonly ChartKind[] = [
  ...views('medication', 1, ['medication'], [
    { id: 1, title: 'medicationadherence_1', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
    { id: 2, title: 'medicationadherence', view: 'adherence', join: 'taken', draw: 'lines', unit: 'percent' },
    { id: 3, title: 'medication_time', view: 'hours_1', join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('symptom', 4, ['symptom'], [
    { id: 4, title: 'symptoms', view: 'average', number: 'severity', join: 'average', draw: 'lines', unit: 'rating' },
    { id: 5, title: 'symptoms_frequency', view: 'symptom_insight_frequency', number: 'severity', join: 'count', draw: 'bars', unit: 'times' },
    { id: 6, title: 'symptoms_time', view: 'hours_1', number: 'severity', join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('measurement', 7, ['measurement', 'assessment'], [
    { id: 7, title: 'measurements', view: 'average', number: 'value', join: 'average', draw: 'lines', unit: 'own' },
    { id: 8, title: 'measurement_time', view: 'hours_1', number: 'value', join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('measurement', 9, ['vital'], [
    { id: 9, title: 'lifestyle', view: 'average', numbers: ratings(), join: 'average', draw: 'lines', unit: 'rating' },
    { id: 10, title: 'lifestyle_frequency', view: 'symptom_insight_frequency', numbers: ratings(), join: 'logs', draw: 'bars', unit: 'times' },
    { id: 11, title: 'lifestyle_time', view: 'hours_1', numbers: ratings(), join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('measurement', 12, ['vital'], [
    { id: 12, title: 'Weight', view: 'average', numbers: { weight: 'Weight' }, join: 'average', draw: 'lines', unit: 'weight' },
  ]),
  ...views('measurement', 13, ['vital'], [
    { id: 13, title: 'bloodpressure_1', view: 'average', numbers: { bp_top: 'systolicpressure', bp_bottom: 'diastolicpressure' }, join: 'average', draw: 'lines', unit: 'mmHg' },
  ]),
  ...views('measurement', 14, ['vital'], [
    { id: 14, title: 'calories', view: 'average', numbers: { calories_consumed: 'caloriesconsumed', calories_burned: 'caloriesburned' }, join: 'average', draw: 'lines', unit: 'kcal' },
  ]),
  ...views('nutrition', 15, ['nutrition'], [
    { id: 16, title: 'nutrition_frequency', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
    { id: 15, title: 'jnutrition', view: 'macronutrients', numbers: { fat: 'fat', carbohydrate: 'carbohydrate', protein: 'protein', fiber: 'fiber' }, join: 'sum', draw: 'bars', unit: 'grams' },
  ]),
  ...views('activity', 17, ['activity'], [
    { id: 17, title: 'jactivity', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
    { id: 18, title: 'activity_distance', view: 'distance', number: 'distance', join: 'sum', draw: 'lines', unit: 'distance' },
    { id: 19, title: 'activity_time', view: 'hours_1', join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('therapy', 20, ['therapy'], [
    { id: 20, title: 'jtherapy', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
  ]),
  ...views('factor', 21, ['factor'], [
    { id: 21, title: 'jfactor', view: 'symptom_insight_frequency', join: 'logs', draw: 'lines', unit: 'times' },
  ]),
  ...views('fluid', 22, ['fluid'], [
    { id: 22, title: 'jfluid', view: 'quantity', number: 'ml', join: 'sum', draw: 'lines', unit: 'ml' },
    { id: 23, title: 'fluids_frequency', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
  ]),
  ...views('sleep', 24, ['sleep'], [
    { id: 24, title: 'time_asleep', view: 'time_asleep', number: 'minutes', join: 'sum', draw: 'bars', unit: 'duration' },
    { id: 25, title: 'sleep_quality', view: 'sleep_quality', number: 'feeling', join: 'average', draw: 'lines', unit: 'quality' },
  ]),
  ...views('stool', 26, ['stool'], [
    { id: 26, title: 'stool', view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' },
  ]),
  ...views('stool', 27, ['stool'], [
    { id: 27, title: 'factor_urine', view: 'quantity', number: 'urine', join: 'each', draw: 'dots', unit: 'ml' },
  ]),
  ...views('weather', 28, ['weather'], [
    { id: 28, title: 'temperature', view: 'temperature', numbers: { temperature: 'temperature' }, join: 'each', draw: 'dots', unit: 'degrees' },
    { id: 29, title: 'barometric_pressure', view: 'barometric_pressure', numbers: { barometric: 'barometric_pressure' }, join: 'each', draw: 'dots', unit: 'inHg' },
    { id: 30, title: 'factor_humidity', view: 'factor_humidity', numbers: { humidity: 'factor_humidity' }, join: 'each', draw: 'dots', unit: 'percent' },
  ]),
  ...views('mood', 31, ['mood'], [
    { id: 31, title: 'mood_1', view: 'average', number: 'value', join: 'average', draw: 'bars', unit: 'rating' },
    { id: 32, title: 'mood_time', view: 'hours_1', number: 'value', join: 'hour', draw: 'dots', unit: 'clock' },
  ]),
  ...views('cycle', 33, ['cycle'], [
    { id: 33, title: 'cycle', view: 'cycle', join: 'phases', draw: 'bars', unit: 'days' },
  ]),
];

type View = Omit<ChartKind, 'tracker' | 'under' | 'of'>;

function views(
  tracker: TrackerKind,
  under: number,
  of: readonly LogKindName[],
  rows: readonly View[],
): ChartKind[] {
  return rows.map((row) => ({ ...row, tracker, under, of }));
}

function ratings(): Record<string, TextKey> {
  return { energy: 'energy_1', focus: 'attention_2', pain: 'pain_1', clarity: 'memory_1' };
}

export const chartKind = (id: number): ChartKind => chartKinds.find((row) => row.id === id)!;

/** The views of the same chart, in their order; itself alone, for most. */
export const viewsOf = ({ under }: ChartKind): ChartKind[] => chartKinds.filter((row) => row.under === under);
