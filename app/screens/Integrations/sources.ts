import { displayName } from '@/domain/catalogues/displayName';
import { healthKinds, type HealthGroup, type HealthKind } from '@/domain/catalogues/healthKinds';
import type { HealthSource } from '@/domain/records/importedKinds';
import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { kindsOf } from '@/services/healthReadings';

/** How each source is called, and the page where its kinds are chosen. */
export const sourceRows = {
  apple: { title: 'applehealth', page: 'AppleHealth', emoji: '❤️' },
  google: { title: 'googlefit', page: 'GoogleFitScreen', emoji: '❤️' },
  fitbit: { title: 'fitbit_activity', page: 'fitbit', emoji: '⌚️' },
} as const;
export const sourceName = (source: HealthSource): string => translations[sourceRows[source].title];

/** In the order of the page, with what is said when one is switched off. */
export const groups: readonly { group: HealthGroup; title: TextKey; emoji: string; off: TextKey }[] = [
  { group: 'activity', title: 'jactivity', emoji: '🚶', off: 'fittibt_activity' },
  { group: 'workouts', title: 'health_workouts', emoji: '🏃', off: 'apple_workout' },
  { group: 'sleep', title: 'sleep', emoji: '🌙', off: 'fittibt_sleep1' },
  { group: 'measurements', title: 'measurements', emoji: '💓', off: 'fittibt_measurement1' },
  { group: 'body', title: 'health_body', emoji: '⚖️', off: 'fittibt_body' },
  { group: 'fluid', title: 'water', emoji: '💧', off: 'fittibt_fluid1' },
  { group: 'mindfulness', title: 'health_mindfulness', emoji: '🧘', off: 'apple_therapy' },
];

/** The groups of these kinds, in one line. */
export const groupNames = (kinds: readonly HealthKind[]): string =>
  joinWithCommas(
    groups
      .filter(({ group }) => kinds.some((kind) => healthKinds[kind].group === group))
      .map(({ title }) => translations[title]),
  );

/** What is said when not all could be read: which kinds that was. */
export const failedText = (kinds: readonly HealthKind[]): string =>
  kinds.length > 0
    ? titleAndText(groupNames(kinds), translations.health_import_failed)
    : translations.health_import_failed;

/** What the person has to allow at the source before we can read it. */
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

export function kindName(kind: HealthKind): string {
  const text = kindTexts[kind];
  if (text) return translations[text];
  const { log } = healthKinds[kind];
  return displayName(log.kind === 'measurement' ? log.names[0] : 'backend_bp');
}

/** Which parts of a group are on. Nothing where the source has only one. */
export const partsText = (source: HealthSource, kinds: readonly HealthKind[]): string | undefined =>
  kinds.length > 0 && kindsOf(source, healthKinds[kinds[0]].group).length > 1
    ? joinWithCommas(kinds.map(kindName))
    : undefined;
