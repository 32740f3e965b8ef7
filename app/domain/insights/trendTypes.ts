import type { TextKey } from '@/i18n/translations';
import type { TrackerKind } from '../catalogues/trackers';
import { getChartKind, viewsOf, type ChartKind } from '../charts/chartKinds';

interface TrendTypeRow {
  title: TextKey;
  tracker: TrackerKind;
  newEntry: TextKey;
  /** The ids of the charts with its values. The first one has a link to the trends. */
  charts: readonly number[];
}

/** The types that are compared with each other. Notifications and the service use these names. */
const rows = {
  adherence: {
    title: 'medicationadherence_1',
    tracker: 'medication',
    newEntry: 'medication_insight_log',
    charts: [1],
  },
  symptoms: {
    title: 'symptoms',
    tracker: 'symptom',
    newEntry: 'symptom_insight_log',
    charts: [4],
  },
  custom: {
    title: 'measurement',
    tracker: 'measurement',
    newEntry: 'Record_Measurement',
    charts: [7, 9, 13, 14],
  },
  weight: {
    title: 'Weight',
    tracker: 'measurement',
    newEntry: 'trends_log_weight',
    charts: [12],
  },
  nutrition: { title: 'nutrition', tracker: 'nutrition', newEntry: 'trackNutrtion', charts: [15] },
  activities: { title: 'activity', tracker: 'activity', newEntry: 'trackActivity', charts: [17] },
  therapies: { title: 'therapy', tracker: 'therapy', newEntry: 'trackTherapy', charts: [20] },
  factor: { title: 'jfactor', tracker: 'factor', newEntry: 'openFactorScreen', charts: [21] },
  fluids: { title: 'fluid', tracker: 'fluid', newEntry: 'trackFLuid', charts: [22] },
  sleep: { title: 'sleep', tracker: 'sleep', newEntry: 'sleep_insight_log', charts: [24] },
  stool: { title: 'factor_stool', tracker: 'stool', newEntry: 'stool_insight_log', charts: [26] },
  mood: { title: 'mood_1', tracker: 'mood', newEntry: 'mood_insight_log', charts: [31] },
} satisfies Record<string, TrendTypeRow>;

export type TrendType = keyof typeof rows;
export const trendTypes: Readonly<Record<TrendType, TrendTypeRow>> = rows;
export const trendTypeNames = Object.keys(rows) as TrendType[];

/**
 * Returns the type with this name, or "adherence" for unknown names: a notification may name a type that
 * this version of the app doesn't know.
 */
export const toTrendType = (name: unknown): TrendType =>
  Object.hasOwn(rows, String(name)) ? (name as TrendType) : 'adherence';

/** Returns the type that a chart links to, in all of its views. */
export const trendTypeOf = ({ chartId }: Pick<ChartKind, 'chartId'>): TrendType | undefined =>
  trendTypeNames.find((type) => trendTypes[type].charts[0] === chartId);

/** Returns the type that a tracker's section links to. */
export const trendTypeOfTracker = (kind: TrackerKind): TrendType | undefined =>
  trendTypeNames.find((type) => trendTypes[type].tracker === kind);

/** Returns the charts with the values of a type, each in its first view. */
export const chartsOfType = (type: TrendType): ChartKind[] =>
  trendTypes[type].charts.map((chart) => viewsOf(getChartKind(chart))[0]);
