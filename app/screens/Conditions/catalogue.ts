import { hasSameMeaning } from '@/domain/catalogues/displayName';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { ConditionListProvider, ConditionNameProvider } from '@/i18n/lists/providers';

/** A name that the catalogue has in any language, as records keep it. */
export function listedCondition(name: string): Pick<Condition, 'name' | 'med_condition'> | undefined {
  const listed = ConditionListProvider.conditionData().find(({ condition }) =>
    hasSameMeaning(condition, name),
  );
  return listed && { name: listed.condition, med_condition: listed.id };
}

/** The names to choose from, in the person's language. */
export const conditionChoices = () => ConditionNameProvider.conditionNames().flatMap(({ data }) => data);

/** What the condition is, in the person's language; nothing is known of one that was typed. */
export const aboutCondition = ({ med_condition, desc_cond }: Partial<Condition>): string | undefined =>
  conditionChoices().find(({ id }) => id === Number(med_condition))?.about || desc_cond;
