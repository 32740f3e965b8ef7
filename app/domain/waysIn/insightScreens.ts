import type { TrackerKind } from '../catalogues/trackers';

/** The insight screens of trackers. `hasScreen` tells which of them the app has. */
export const insightScreens = {
  medication: 'MedicationInsights',
  symptom: 'SymptomInsights',
  sleep: 'SleepInsight',
  stool: 'StoolInsight',
  mood: 'MoodInsights',
} as const satisfies Partial<Record<TrackerKind, string>>;

type InsightScreen = (typeof insightScreens)[keyof typeof insightScreens];

/** Returns undefined for trackers without an insight screen. */
export const insightScreenOf = (kind: TrackerKind): InsightScreen | undefined =>
  (insightScreens as Partial<Record<TrackerKind, InsightScreen>>)[kind];
