import type { TextKey } from '@/i18n/translations';

interface PlanPurpose {
  name: TextKey;
  emoji: string;
}

/** The purposes of care plans, by the code in their `type`. 0 means none. */
const purposes: readonly (PlanPurpose | undefined)[] = [
  undefined,
  { name: 'cognitive_enhancement', emoji: '🧠' },
  { name: 'increased_energy', emoji: '⚡️' },
  { name: 'improved_mood', emoji: '🙂' },
  { name: 'reduce_stress', emoji: '🍃' },
  { name: 'improved_sleep', emoji: '🌙' },
  { name: 'weight_loss', emoji: '⚖️' },
  { name: 'build_muscle', emoji: '💪' },
  { name: 'increase_testosterone', emoji: '🧬' },
  { name: 'preworkout', emoji: '🩺' },
  { name: 'general_health', emoji: '🌱' },
  { name: 'social_anxiety', emoji: '💬' },
  { name: 'anti_aging', emoji: '🌳' },
  { name: 'prenatal_health', emoji: '🤰' },
  { name: 'immunity', emoji: '🛡️' },
];

/** The purpose of plans for a condition. */
export const conditionPurpose = 9;

export const pregnancyPurpose = 13;

export const findPlanPurpose = (code: number | string | null | undefined): PlanPurpose | undefined =>
  purposes[Number(code)];
