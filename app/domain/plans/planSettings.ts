import type { TextKey } from '@/i18n/translations';
import { planPageKey } from '../records/storedRecords';
import type { ReadRecords } from '../records/cachedRecords';
import { dayIn } from '../basics/dates';
import { planOf } from '../planItems/itemViews';
import type { Id } from '../records/records';
import { isDeleted, planName } from './planList';

/** What a person can change about a plan itself. */
export interface PlanSettings {
  name: string;
  description: string;
  /** "YYYY-MM-DD"; '' for none. */
  start: string;
  end: string;
  isPublic: boolean;
  /** Whom it is for: a number of the care team, or `withoutAccount`; null for the owner. */
  dependentId: Id | null;
}

/** The plan's settings as they are stored; nothing for a plan that isn't there. */
export function settingsOf(records: ReadRecords, planId: unknown): PlanSettings | undefined {
  const plan = planOf(records, planId);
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

type Sent = Partial<Record<'new_name' | 'desc' | 'start_date' | 'end_date', string>> & {
  is_public?: boolean;
  dependent_id?: Id | null;
};

/** What a request says of the change: the fields that differ, and no other. */
export function settingsRequest(before: PlanSettings, after: PlanSettings): Sent {
  const name = after.name.replace(/\s*[\r\n]+\s*/g, ' ').trim();
  // Without any text, the goal from the plan's making would show again: a blank stands for none.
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

/** What keeps the settings from being saved, by the field that it stands beside. */
export function settingsMistakes({ name, start, end }: PlanSettings): { name?: TextKey; dates?: TextKey } {
  return {
    ...(!name.trim() && { name: 'plan_cant_empty' }),
    ...(start && end && end < start && { dates: 'symptoms_message' }),
  };
}
