import { hasSameMeaning } from '@/domain/catalogues/displayName';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { ConditionListProvider, ConditionNameProvider } from '@/i18n/lists/providers';

/** Finds a condition in the catalogue by its name in any language. Returns the fields that records store. */
export function findListedCondition(name: string): Pick<Condition, 'name' | 'med_condition'> | undefined {
  const listed = ConditionListProvider.conditionData().find(({ condition }) =>
    hasSameMeaning(condition, name),
  );
  return listed && { name: listed.condition, med_condition: listed.id };
}

/** Returns the conditions of the catalogue, with their names in the user's language. */
export const listConditionChoices = () => ConditionNameProvider.conditionNames().flatMap(({ data }) => data);

/**
 * Returns the catalogue's text about the condition, in the user's language. Undefined for most typed
 * conditions.
 */
export const describeCondition = ({ med_condition, desc_cond }: Partial<Condition>): string | undefined =>
  listConditionChoices().find(({ id }) => id === Number(med_condition))?.about || desc_cond;
