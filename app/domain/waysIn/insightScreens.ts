import type { TrackerKind } from '../catalogues/trackers';

/** The screens that look deeper into what was logged of a kind. `hasScreen` tells which are there. */
export const insightScreens = {
  medication: 'MedicationInsights',
  symptom: 'SymptomInsights',
  sleep: 'SleepInsight',
  stool: 'StoolInsight',
  mood: 'MoodInsights',
} as const satisfies Partial<Record<TrackerKind, string>>;

type InsightScreen = (typeof insightScreens)[keyof typeof insightScreens];

export const insightScreenOf = (kind: TrackerKind): InsightScreen | undefined =>
  (insightScreens as Partial<Record<TrackerKind, InsightScreen>>)[kind];
