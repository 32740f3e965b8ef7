import { planPageIn, type PlanView } from '@/domain/plans/planView';
import type { SettingFields } from '@/domain/records/settings';
import { journal } from '@/services/data';
import { records } from './records';

/**
 * A plan as its page shows it, brought up to date whenever one of its records changes; empty for one that is not
 * there. Read it in a getter or an observer.
 */
export const planPage = (planId: unknown, switches: Partial<SettingFields>): PlanView =>
  planPageIn(records, journal.currentId(planId), switches);
