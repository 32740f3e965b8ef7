import { apiEndpoints } from '@/config/apiEndpoints';
import { planOf } from '@/domain/planItems/itemViews';
import { fieldsOfPlan, isDeleted, symptomsOfPlan } from '@/domain/plans/planList';
import { emptyPlanView, planView, type PlanView } from '@/domain/plans/planView';
import type { CarePlan, CarePlanInfo, UserSymptom } from '@/domain/records';
import type { SettingFields } from '@/domain/settings';
import { record, records } from './records';

/**
 * A plan as its page shows it, brought up to date whenever one of its records changes; empty for one that is not
 * there. Read it in a getter or an observer.
 */
export function planPage(planId: unknown, switches: Partial<SettingFields>): PlanView {
  const info = record<CarePlanInfo | []>(`${apiEndpoints.GET_STACK_ALL_INFO}${planId}`);
  const plan = planOf(records, planId);
  if (!info || Array.isArray(info) || (plan && isDeleted(plan))) return emptyPlanView;
  const forLogging = record<{ stacks?: CarePlan[] }>(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  const felt = record<UserSymptom[]>(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  return planView({
    info,
    symptoms: plan ? symptomsOfPlan(felt, planId, [String(planId)]) : [],
    fields: fieldsOfPlan(forLogging?.stacks, planId),
    switches,
  });
}
