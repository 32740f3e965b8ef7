import type { TextKey } from '@/i18n/translations';
import type { TrackerKind } from '../catalogues/trackers';
import { chartKind, viewsOf, type ChartKind } from '../charts/chartKinds';

interface TrendTypeRow {
  title: TextKey;
  tracker: TrackerKind;
  newEntry: TextKey;
  /** By their numbers. The first one leads here. */
  charts: readonly number[];
}

/** What can be held against each other, by the names that notifications and the service have for it. */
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

/** Notifications may name what this version doesn't know. */
export const asTrendType = (name: unknown): TrendType =>
  Object.hasOwn(rows, String(name)) ? (name as TrendType) : 'adherence';

/** The type that a chart leads to, whichever of its views is shown. */
export const trendTypeOf = ({ under }: Pick<ChartKind, 'under'>): TrendType | undefined =>
  trendTypeNames.find((type) => trendTypes[type].charts[0] === under);

/** What a tracker's section leads to. */
export const trendTypeOfTracker = (kind: TrackerKind): TrendType | undefined =>
  trendTypeNames.find((type) => trendTypes[type].tracker === kind);

/** The charts with the values of a type: of each the first view. */
export const chartsOf = (type: TrendType): ChartKind[] =>
  trendTypes[type].charts.map((chart) => viewsOf(chartKind(chart))[0]);
