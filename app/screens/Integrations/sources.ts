import { displayName } from '@/domain/catalogues/displayName';
import { healthKinds, type HealthGroup, type HealthKind } from '@/domain/catalogues/healthKinds';
import type { HealthSource } from '@/domain/records/importedKinds';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { kindsOf } from '@/services/healthReadings';

/** The name of each source, and the page to choose its data. */
export const sourceRows = {
  apple: { title: 'applehealth', page: 'AppleHealth', emoji: '❤️' },
  google: { title: 'googlefit', page: 'GoogleFitScreen', emoji: '❤️' },
  fitbit: { title: 'fitbit_activity', page: 'fitbit', emoji: '⌚️' },
} as const;
export const sourceName = (source: HealthSource): string => translations[sourceRows[source].title];

/** The groups of health data in their order on the page. `offText` is shown when a group is switched off. */
export const healthGroups: readonly {
  group: HealthGroup;
  title: TextKey;
  emoji: string;
  offText: TextKey;
}[] = [
  { group: 'activity', title: 'jactivity', emoji: '🚶', offText: 'fittibt_activity' },
  { group: 'workouts', title: 'health_workouts', emoji: '🏃', offText: 'apple_workout' },
  { group: 'sleep', title: 'sleep', emoji: '🌙', offText: 'fittibt_sleep1' },
  { group: 'measurements', title: 'measurements', emoji: '💓', offText: 'fittibt_measurement1' },
  { group: 'body', title: 'health_body', emoji: '⚖️', offText: 'fittibt_body' },
  { group: 'fluid', title: 'water', emoji: '💧', offText: 'fittibt_fluid1' },
  { group: 'mindfulness', title: 'health_mindfulness', emoji: '🧘', offText: 'apple_therapy' },
];

/** Returns the names of the groups that these kinds belong to: "Sleep, Water". */
export const groupNames = (kinds: readonly HealthKind[]): string =>
  joinWithCommas(
    healthGroups
      .filter(({ group }) => kinds.some((kind) => healthKinds[kind].group === group))
      .map(({ title }) => translations[title]),
  );

/** Returns the error message for an incomplete import, with the kinds that are missing. */
export const failedText = (kinds: readonly HealthKind[]): string =>
  kinds.length > 0
    ? titleAndText(groupNames(kinds), translations.health_import_failed)
    : translations.health_import_failed;

/** Returns a message that lists what the user has to allow at the source. */
export const refusedText = (kinds: readonly HealthKind[], source: HealthSource): string =>
  titleAndText(groupNames(kinds), fill(translations.health_refused, { app: sourceName(source) }));

const kindTexts: Partial<Record<HealthKind, TextKey>> = {
  steps: 'health_steps',
  swimming: 'health_swimming',
  cycling: 'health_cycling',
  standing: 'health_standing',
  activeMinutes: 'health_zone_minutes',
  height: 'health_height',
  bodyFat: 'health_body_fat',
  temperature: 'health_temperature',
  restingHeartRate: 'health_resting_heart_rate',
  heartRateVariability: 'health_heart_rate_variability',
  oxygen: 'health_oxygen',
  breathing: 'health_respiratory_rate',
  oxygenUptake: 'health_vo2_max',
};

/** Returns the name of a kind in the user's language: "Steps". */
export function kindName(kind: HealthKind): string {
  const text = kindTexts[kind];
  if (text) return translations[text];
  const { log } = healthKinds[kind];
  return displayName(log.kind === 'measurement' ? log.names[0] : 'backend_bp');
}

/** Returns the imported parts of a group: "Steps, Cycling". Returns undefined if the source has only one. */
export const activePartsText = (source: HealthSource, kinds: readonly HealthKind[]): string | undefined =>
  kinds.length > 0 && kindsOf(source, healthKinds[kinds[0]].group).length > 1
    ? joinWithCommas(kinds.map(kindName))
    : undefined;
