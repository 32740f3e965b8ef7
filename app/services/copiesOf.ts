import { apiEndpoints } from '@/config/apiEndpoints';
import type { CarePlanSummary, Id } from '@/domain/records/records';
import { journal } from './data';

/** Returns the user's copies of a plan template, newest first, without deleted ones. */
export const copiesOf = (templateId: Id | string): CarePlanSummary[] =>
  (journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [])
    .filter((plan) => !plan.is_deleted && String(plan.parent_stack_id) === String(templateId))
    .sort((a, b) => b.id - a.id);
