import { createPlanViewOf, type PlanView } from '@/domain/plans/planView';
import type { SettingFields } from '@/domain/records/settings';
import { journal } from '@/services/data';
import { records } from './records';

/**
 * Returns a plan for its page, or an empty one if it doesn't exist. `switches` are the settings that say
 * which built-in measurements show. Observable: read it in a getter or an observer.
 */
export const planPage = (planId: unknown, switches: Partial<SettingFields>): PlanView =>
  createPlanViewOf(records, journal.currentId(planId), switches);
