import type { ChartColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import type { LogKindName } from '../logKinds';
import type { FixedGoal } from '../plans/goals';
import { standsAlone } from '../logKinds/factor';
import type { TrackerKind } from '../catalogues/trackers';
import { scales } from '../catalogues/vitals';
import { degrees, distance, drunkAmount, hours, weight, type ReadNumber } from './numbers';
import type { UnitName } from './units';
import { moods, stoolForms, type Words } from './words';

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
  /** the nights of a day: one may have been noted as asleep and as in bed */
  | 'nights'
  /** doses taken, of those that were due */
  | 'taken'
  /** the phases of a cycle, on its first day */
  | 'phases';

/** Something that a chart always calls the same, whatever the entry's name. */
export interface Part {
  title: TextKey;
  color: ChartColor;
  /** One of the entry's numbers, as it is or as the person reads it. */
  number: string | ReadNumber;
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
  under: number;
  view: TextKey;
  /** The kinds of entries that it shows. */
  of: readonly LogKindName[];
  /** Entries that it leaves out. */
  isIn?: (entry: any) => boolean;
  /** Which of the entry's numbers, under the entry's name. Without one it shows that there are entries. */
  number?: string | ReadNumber;
  /** What can't be added to that: steps to kilometres. Each has a series of its own, with the word behind its name. */
  apart?: Readonly<Record<string, TextKey>>;
  /** In place of the entries' names. */
  parts?: readonly Part[];
  /** In place of the entries' names, what their numbers are called. */
  words?: Words;
  join: Join;
  /** As spans, each day has two values: from when to when. */
  draw: 'lines' | 'bars' | 'dots' | 'spans';
  unit: UnitName;
  /** The number of another chart, whose lines are drawn over these bars. */
  over?: number;
}

const part = (title: TextKey, color: ChartColor, number: Part['number'], goal?: FixedGoal): Part => ({
  title,
  color,
  number,
  goal,
});

const ratings = scales.map(({ title, lineColor, field }) => part(title, lineColor, field));
const pressures = [
  part('systolicpressure', '#c83060', 'bp_top'),
  part('diastolicpressure', '#c88098', 'bp_bottom'),
];
const energies = [
  part('caloriesconsumed', '#e07818', 'calories_consumed', 'calories_consumed'),
  part('caloriesburned', '#c83060', 'calories_burned', 'calories_burned'),
];
const nutrients = [
  part('fat', '#8050d8', 'fat'),
  part('carbohydrate', '#e07818', 'carbohydrate'),
  part('protein', '#3078a8', 'protein'),
  part('fiber', '#80a030', 'fiber'),
];

type View = Omit<ChartKind, 'tracker' | 'under' | 'of'>;
const often = { view: 'symptom_insight_frequency', join: 'count', draw: 'bars', unit: 'times' } as const;
const timed = { view: 'hours_1', join: 'hour', draw: 'dots', unit: 'clock' } as const;
const averaged = { view: 'average', join: 'average', draw: 'lines' } as const;
const read = { join: 'each', draw: 'dots' } as const;

/** The views of one chart, in their order; the chart's own number stands first. */
const chart = (
  under: number,
  tracker: TrackerKind,
  of: readonly LogKindName[],
  ...views: View[]
): ChartKind[] => views.map((view) => ({ ...view, tracker, under, of }));

// prettier-ignore
export const chartKinds: readonly ChartKind[] = [
  ...chart(1, 'medication', ['medication'],
    { id: 1, title: 'medicationadherence_1', ...often },
    { id: 2, title: 'medicationadherence', view: 'adherence', join: 'taken', draw: 'lines', unit: 'percent' },
    { id: 3, title: 'medication_time', ...timed },
  ),
  ...chart(4, 'symptom', ['symptom'],
    { id: 4, title: 'symptoms', ...averaged, number: 'severity', unit: 'rating' },
    { id: 5, title: 'symptoms_frequency', ...often, number: 'felt' },
    { id: 6, title: 'symptoms_time', ...timed, number: 'felt' },
  ),
  ...chart(7, 'measurement', ['measurement', 'assessment'],
    { id: 7, title: 'measurements', ...averaged, number: 'value', unit: 'own' },
    { id: 8, title: 'measurement_time', ...timed, number: 'value' },
  ),
  ...chart(9, 'measurement', ['vital'],
    { id: 9, title: 'lifestyle', ...averaged, parts: ratings, unit: 'rating' },
    { id: 10, title: 'lifestyle_frequency', ...often, parts: ratings },
    { id: 11, title: 'lifestyle_time', ...timed, parts: ratings },
  ),
  ...chart(12, 'measurement', ['vital'],
    { id: 12, title: 'Weight', ...averaged, parts: [part('Weight', '#6890c8', weight, 'weight')], unit: 'weight' },
  ),
  ...chart(13, 'measurement', ['vital'],
    { id: 13, title: 'bloodpressure_1', ...averaged, parts: pressures, unit: 'mmHg' },
  ),
  ...chart(14, 'measurement', ['vital'],
    { id: 14, title: 'calories', ...averaged, parts: energies, unit: 'kcal' },
  ),
  ...chart(15, 'nutrition', ['nutrition'],
    { id: 16, title: 'nutrition_frequency', ...often },
    { id: 15, title: 'jnutrition', view: 'macronutrients', parts: nutrients, join: 'sum', draw: 'bars', unit: 'grams' },
  ),
  ...chart(17, 'activity', ['activity'],
    { id: 17, title: 'jactivity', ...often },
    { id: 18, title: 'activity_distance', view: 'distance', number: distance, apart: { steps: 'health_steps', min: 'minutes' }, join: 'sum', draw: 'lines', unit: 'distance' },
    { id: 19, title: 'activity_time', ...timed },
  ),
  ...chart(20, 'therapy', ['therapy'], { id: 20, title: 'jtherapy', ...often }),
  ...chart(21, 'factor', ['factor'],
    { id: 21, title: 'jfactor', ...often, isIn: standsAlone, join: 'logs' },
  ),
  ...chart(22, 'fluid', ['fluid'],
    { id: 22, title: 'jfluid', view: 'quantity', number: drunkAmount, join: 'sum', draw: 'lines', unit: 'drunk' },
    { id: 23, title: 'fluids_frequency', ...often },
  ),
  ...chart(24, 'sleep', ['sleep'],
    { id: 24, title: 'time_asleep', view: 'time_asleep', parts: [part('sleep', '#6870c8', hours, 'sleep')], join: 'nights', draw: 'bars', unit: 'duration', over: 25 },
    { id: 25, title: 'sleep_quality', ...averaged, view: 'sleep_quality', parts: [part('sleep_quality', '#e07818', 'feeling')], unit: 'quality' },
  ),
  ...chart(26, 'stool', ['stool'], { id: 26, title: 'stool', ...often, number: 'form', words: stoolForms }),
  ...chart(27, 'stool', ['stool'],
    { id: 27, title: 'factor_urine', ...read, view: 'quantity', parts: [part('factor_urine', '#b09050', 'urine')], unit: 'ml' },
  ),
  ...chart(28, 'weather', ['weather'],
    { id: 28, title: 'temperature', ...read, view: 'temperature', parts: [part('temperature', '#e07818', degrees)], unit: 'degrees' },
    { id: 29, title: 'barometric_pressure', ...read, view: 'barometric_pressure', parts: [part('barometric_pressure', '#806098', 'barometric')], unit: 'inHg' },
    { id: 30, title: 'factor_humidity', ...read, view: 'factor_humidity', parts: [part('factor_humidity', '#3078a8', 'humidity')], unit: 'percent' },
  ),
  ...chart(31, 'mood', ['mood'],
    { id: 31, title: 'mood_1', ...averaged, number: 'value', words: moods, draw: 'bars', unit: 'rating' },
    { id: 32, title: 'mood_time', ...timed, number: 'value', words: moods },
  ),
  ...chart(33, 'cycle', ['cycle'], { id: 33, title: 'cycle', view: 'cycle', join: 'phases', draw: 'bars', unit: 'days' }),
];

export const chartKind = (id: number): ChartKind => chartKinds.find((row) => row.id === id)!;

/** The views of the same chart, in their order; itself alone, for most. */
export const viewsOf = ({ under }: Pick<ChartKind, 'under'>): ChartKind[] =>
  chartKinds.filter((row) => row.under === under);
