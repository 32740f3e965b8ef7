import { hasSameMeaning } from '../catalogues/displayName';
import type { MedicationRef } from '../logKinds/entryDescription';
import { createSamePersonCheck } from '../plans/persons';
import type { PlanMedication, PlanOfSomebody, RemindersPayload } from '../records/records';

/** The fields that medications in plans and in reminders have in common. */
export type Medication = Pick<
  PlanMedication,
  'id' | 'stack_id' | 'med_id' | 'el_id' | 'med_name' | 'ele_name'
>;

/** The medications of all plans, and the plans that are for other people. */
export interface Medicines<Item extends Medication = Medication> {
  medications: readonly Item[];
  others_plans: readonly PlanOfSomebody[] | undefined;
}

export const getMedicines = ({
  supp_reminders: medications,
  others_plans,
}: Pick<RemindersPayload, 'supp_reminders' | 'others_plans'>) => ({ medications, others_plans });

/** Returns the name of the medicine, or of the supplement if `med_id` is missing. */
export const getMedicationName = ({ med_id, med_name, ele_name }: Medication): string =>
  (med_id ? med_name || ele_name : ele_name || med_name) ?? '';

/** Returns a key for the substance of a medicine or a supplement. An id of 0 means none. */
const getSubstanceKey = (medicineId: unknown, supplementId: unknown): string | undefined => {
  if (Number(medicineId) > 0) return `medicine ${medicineId}`;
  return Number(supplementId) > 0 ? `supplement ${supplementId}` : undefined;
};

/** Medications by id, by plan, by substance, and by substance within a plan. */
type Index = Map<string, Medication[]>;
const indexes = new WeakMap<readonly Medication[], Index>();

/** Indexes the medications by the keys of `Index`. Each list is indexed once. */
function getMedicationIndex(medications: readonly Medication[]): Index {
  const known = indexes.get(medications);
  if (known) return known;
  const index: Index = new Map();
  for (const item of medications) {
    const substance = getSubstanceKey(item.med_id, item.el_id);
    const substanceKeys = substance ? [substance, `${item.stack_id} ${substance}`] : [];
    for (const key of [`item ${item.id}`, String(item.stack_id), ...substanceKeys])
      index.set(key, [...(index.get(key) ?? []), item]);
  }
  indexes.set(medications, index);
  return index;
}

/**
 * Finds the medication of a logged dose by its `item_id`, in whichever plan it is now. If that is
 * deleted, finds one with the same substance or name in the log's plan, else in another plan for the
 * same person. A dose without `item_id` is only searched in the log's plan.
 */
export function findMedication<Item extends Medication>(
  dose: MedicationRef,
  logPlanId: unknown,
  { medications, others_plans }: Medicines<Item>,
): Item | undefined {
  const index = getMedicationIndex(medications) as Map<string, Item[]>;
  const [named] = index.get(`item ${dose.item_id}`) ?? [];
  if (named) return named;
  const substance = getSubstanceKey(dose.med_id, dose.element_id);
  const sameSubstance = index.get(`${logPlanId} ${substance}`) ?? [];
  if (sameSubstance.length === 1) return sameSubstance[0];
  const hasNameOfDose = (item: Item) => hasSameMeaning(getMedicationName(item), dose.name);
  const medicationInPlan =
    sameSubstance.find(hasNameOfDose) ??
    sameSubstance[0] ??
    index.get(String(logPlanId))?.find(hasNameOfDose);
  // A dose without `item_id` belongs to the plan in which it was logged.
  if (medicationInPlan || !dose.item_id) return medicationInPlan;
  const isOfOnePerson = createSamePersonCheck(others_plans);
  const isOfLogPerson = ({ stack_id }: Item) => isOfOnePerson(stack_id, logPlanId);
  const sameSubstanceElsewhere = substance ? index.get(substance)?.find(isOfLogPerson) : undefined;
  // A medication that the user has named gets another id each time, so it is found by name.
  return sameSubstanceElsewhere ?? medications.find((item) => isOfLogPerson(item) && hasNameOfDose(item));
}

/** Returns the medication and all others for the same person with the same substance or name, in any plan. */
export function findSameMedications<Item extends Medication>(
  medication: Item,
  { medications, others_plans }: Medicines<Item>,
): Item[] {
  const isOfOnePerson = createSamePersonCheck(others_plans);
  const substance = getSubstanceKey(medication.med_id, medication.el_id);
  const hasSameSubstanceOrName = (other: Item) =>
    (substance !== undefined && getSubstanceKey(other.med_id, other.el_id) === substance) ||
    hasSameMeaning(getMedicationName(other), getMedicationName(medication));
  const others = medications.filter(
    (other) =>
      other !== medication &&
      isOfOnePerson(other.stack_id, medication.stack_id) &&
      hasSameSubstanceOrName(other),
  );
  return [medication, ...others];
}
