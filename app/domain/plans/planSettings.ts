import type { TextKey } from '@/i18n/translations';
import { planPageKey } from '../records/storedRecords';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { dayIn } from '../basics/dates';
import { findPlan } from '../planItems/itemViews';
import type { Id } from '../records/records';
import { isDeleted, planName } from './planList';

/** The settings of a plan that the user can change. */
export interface PlanSettings {
  name: string;
  description: string;
  /** "YYYY-MM-DD"; '' for none. */
  start: string;
  end: string;
  isPublic: boolean;
  /** For whom the plan is: an id from the care team, or `noAccountId`; null for its owner. */
  dependentId: Id | null;
}

/** Returns the plan's saved settings; undefined if the plan doesn't exist. */
export function planSettingsOf(records: ReadonlyRecords, planId: unknown): PlanSettings | undefined {
  const plan = findPlan(records, planId);
  if (!plan || isDeleted(plan)) return undefined;
  const info = records.get(planPageKey(planId));
  const meta = info?.stack_meta?.[0] ?? {};
  return {
    name: planName(plan),
    description: String(meta.long_desc || plan.long_desc || meta.desc || plan.desc || '').trim(),
    start: dayIn(meta.start_date) ?? dayIn(plan.time) ?? '',
    end: dayIn(meta.end_date) ?? dayIn(plan.time_end) ?? '',
    isPublic: Number(meta.is_public ?? plan.is_public ?? 0) !== 0,
    dependentId: Number(meta.dependent_id ?? plan.dependent_id) || null,
  };
}

type SentSettings = Partial<Record<'new_name' | 'desc' | 'start_date' | 'end_date', string>> & {
  is_public?: boolean;
  dependent_id?: Id | null;
};

/**
 * Returns the settings that differ, as fields of the request that saves them. The caller adds the plan's
 * id.
 */
export function pickChangedSettings(before: PlanSettings, after: PlanSettings): SentSettings {
  const name = after.name.replace(/\s*[\r\n]+\s*/g, ' ').trim();
  // A blank text deletes the description. If the text were empty, the plan's first description would show
  // again.
  const description = after.description.trim() || ' ';
  return {
    ...(name !== before.name && { new_name: name }),
    ...(description.trim() !== before.description && { desc: description }),
    ...(after.start !== before.start && { start_date: after.start }),
    ...(after.end !== before.end && { end_date: after.end }),
    ...(after.isPublic !== before.isPublic && { is_public: after.isPublic }),
    ...(after.dependentId !== before.dependentId && { dependent_id: after.dependentId }),
  };
}

/** Returns the error texts that keep the settings from being saved, by the field that shows them. */
export function findSettingsMistakes({ name, start, end }: PlanSettings): {
  name?: TextKey;
  dates?: TextKey;
} {
  return {
    ...(!name.trim() && { name: 'plan_cant_empty' }),
    ...(start && end && end < start && { dates: 'symptoms_message' }),
  };
}
