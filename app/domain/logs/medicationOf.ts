import { readsAs } from '../catalogues/displayName';
import type { AdherenceItem, PlanMedication } from '../records/records';

/** A medication as plans and reminders have it. */
export type Medication = Pick<PlanMedication, 'stack_id' | 'med_id' | 'el_id' | 'med_name' | 'ele_name'>;
/** What a dose says of its medication. */
type DoseName = Pick<AdherenceItem, 'med_id' | 'element_id' | 'name'>;

export const medicationName = ({ med_id, med_name, ele_name }: Medication): string =>
  (med_id ? med_name || ele_name : ele_name || med_name) ?? '';

/** 0 names nothing. */
const numberOf = (medicine: unknown, supplement: unknown): string | undefined => {
  if (Number(medicine) > 0) return `medicine ${medicine}`;
  return Number(supplement) > 0 ? `supplement ${supplement}` : undefined;
};

/** The medications of each plan, of each number, and of each number in a plan. */
type Index = Map<string, Medication[]>;
const indexes = new WeakMap<readonly Medication[], Index>();

function indexOf(medications: readonly Medication[]): Index {
  const known = indexes.get(medications);
  if (known) return known;
  const index: Index = new Map();
  for (const item of medications) {
    const number = numberOf(item.med_id, item.el_id);
    const signs = number ? [number, `${item.stack_id} ${number}`] : [];
    for (const sign of [String(item.stack_id), ...signs]) index.set(sign, [...(index.get(sign) ?? []), item]);
  }
  indexes.set(medications, index);
  return index;
}

/**
 * The medication of which a dose was logged in a plan, by its number or its name. Logs stay in their plan: where that one
 * has it no more, it is the one with its number that another plan has now.
 */
export function medicationOf<Item extends Medication>(
  { med_id, element_id, name }: DoseName,
  planId: unknown,
  medications: readonly Item[],
): Item | undefined {
  const index = indexOf(medications) as Map<string, Item[]>;
  const number = numberOf(med_id, element_id);
  const numbered = index.get(`${planId} ${number}`) ?? [];
  if (numbered.length === 1) return numbered[0];
  const isNamed = (item: Item) => readsAs(medicationName(item), name);
  const own = numbered.find(isNamed) ?? numbered[0] ?? index.get(String(planId))?.find(isNamed);
  return own ?? (number ? index.get(number)?.[0] : undefined);
}
