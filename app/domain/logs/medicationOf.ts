import { readsAs } from '../catalogues/displayName';
import type { AdherenceItem, PlanMedication } from '../records/records';
import { sameId } from '../basics/same';

/** A medication as plans and reminders have it. */
export type Medication = Pick<PlanMedication, 'stack_id' | 'med_id' | 'el_id' | 'med_name' | 'ele_name'>;
/** What a dose says of its medication. */
type DoseName = Pick<AdherenceItem, 'med_id' | 'element_id' | 'name'>;

export const medicationName = ({ med_id, med_name, ele_name }: Medication): string =>
  (med_id ? med_name || ele_name : ele_name || med_name) ?? '';

/** 0 names nothing. */
const isNumber = (one: unknown, other: unknown): boolean => Number(one) > 0 && sameId(one, other);

/**
 * The medication of which a dose was logged in a plan, by its number or its name. Logs stay in their plan: where that one
 * has it no more, it is the one with its number that another plan has now.
 */
export function medicationOf<Item extends Medication>(
  dose: DoseName,
  planId: unknown,
  medications: readonly Item[],
): Item | undefined {
  const isNumbered = ({ med_id, el_id }: Item) =>
    isNumber(med_id, dose.med_id) || isNumber(el_id, dose.element_id);
  const isNamed = (item: Item) => readsAs(medicationName(item), dose.name);
  const own = medications.filter(({ stack_id }) => sameId(stack_id, planId));
  const numbered = own.filter(isNumbered);
  if (numbered.length === 1) return numbered[0];
  return numbered.find(isNamed) ?? numbered[0] ?? own.find(isNamed) ?? medications.find(isNumbered);
}
