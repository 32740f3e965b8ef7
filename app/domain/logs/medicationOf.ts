import { readsAs } from '../catalogues/displayName';
import type { DoseName } from '../logKinds/entryWords';
import { arePlansOfOnePerson } from '../plans/persons';
import type { PlanMedication, PlanOfSomebody, RemindersPayload } from '../records/records';

/** A medication as plans and reminders have it. */
export type Medication = Pick<
  PlanMedication,
  'id' | 'stack_id' | 'med_id' | 'el_id' | 'med_name' | 'ele_name'
>;

/** The medications of all plans, and which plans are for somebody else. */
export interface Medicines<Item extends Medication = Medication> {
  medications: readonly Item[];
  others_plans: readonly PlanOfSomebody[] | undefined;
}

export const medicinesIn = ({
  supp_reminders: medications,
  others_plans,
}: Pick<RemindersPayload, 'supp_reminders' | 'others_plans'>) => ({ medications, others_plans });

export const medicationName = ({ med_id, med_name, ele_name }: Medication): string =>
  (med_id ? med_name || ele_name : ele_name || med_name) ?? '';

/** 0 names nothing. */
const numberOf = (medicine: unknown, supplement: unknown): string | undefined => {
  if (Number(medicine) > 0) return `medicine ${medicine}`;
  return Number(supplement) > 0 ? `supplement ${supplement}` : undefined;
};

/** The medications by their own numbers, and those of each plan, of each substance, and of each substance in a plan. */
type Index = Map<string, Medication[]>;
const indexes = new WeakMap<readonly Medication[], Index>();

function indexOf(medications: readonly Medication[]): Index {
  const known = indexes.get(medications);
  if (known) return known;
  const index: Index = new Map();
  for (const item of medications) {
    const number = numberOf(item.med_id, item.el_id);
    const signs = number ? [number, `${item.stack_id} ${number}`] : [];
    for (const sign of [`item ${item.id}`, String(item.stack_id), ...signs])
      index.set(sign, [...(index.get(sign) ?? []), item]);
  }
  indexes.set(medications, index);
  return index;
}

/**
 * The medication of which a dose was logged in a plan: the one that the dose names, whichever plan has that now. Once it is
 * gone, it is the one of the same substance or name in its plan, or in another plan for the same person.
 */
export function medicationOf<Item extends Medication>(
  dose: DoseName,
  planId: unknown,
  { medications, others_plans }: Medicines<Item>,
): Item | undefined {
  const index = indexOf(medications) as Map<string, Item[]>;
  const [named] = index.get(`item ${dose.item_id}`) ?? [];
  if (named) return named;
  const number = numberOf(dose.med_id, dose.element_id);
  const numbered = index.get(`${planId} ${number}`) ?? [];
  if (numbered.length === 1) return numbered[0];
  const isNamed = (item: Item) => readsAs(medicationName(item), dose.name);
  const own = numbered.find(isNamed) ?? numbered[0] ?? index.get(String(planId))?.find(isNamed);
  // What names no item is of the plan in which it was logged.
  if (own || !dose.item_id) return own;
  const isOfOnePerson = arePlansOfOnePerson(others_plans);
  const isOther = ({ stack_id }: Item) => isOfOnePerson(stack_id, planId);
  const alike = number ? index.get(number)?.find(isOther) : undefined;
  // What somebody has named themselves gets another number each time.
  return alike ?? medications.find((item) => isOther(item) && isNamed(item));
}

/** A medication and all others that are the same: for the same person, of its substance or its name, whichever plan has them. */
export function sameMedications<Item extends Medication>(
  one: Item,
  { medications, others_plans }: Medicines<Item>,
): Item[] {
  const isOfOnePerson = arePlansOfOnePerson(others_plans);
  const number = numberOf(one.med_id, one.el_id);
  const isSame = (other: Item) =>
    (number !== undefined && numberOf(other.med_id, other.el_id) === number) ||
    readsAs(medicationName(other), medicationName(one));
  const others = medications.filter(
    (other) => other !== one && isOfOnePerson(other.stack_id, one.stack_id) && isSame(other),
  );
  return [one, ...others];
}
