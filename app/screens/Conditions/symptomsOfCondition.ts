import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import { nameKey } from '@/domain/catalogues/displayName';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { Id, UserSymptom } from '@/domain/records/records';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';

/**
 * Returns the symptoms that are linked to the condition, each name once: those of one plan, or of all
 * existing plans.
 */
export function symptomsOfCondition({ id }: Partial<Condition>, planId?: Id): UserSymptom[] {
  const names = new Set<string>();
  return (record(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? []).filter((symptom) => {
    const { cond_id, stack_id, archive, name } = symptom;
    const isInPlan =
      planId === undefined ? GlobalStore.existing_plans.includes(String(stack_id)) : sameId(stack_id, planId);
    if (!cond_id || !sameId(cond_id, id) || !isInPlan || Number(archive ?? 0) === 1) return false;
    if (names.has(nameKey(name))) return false;
    names.add(nameKey(name));
    return true;
  });
}
