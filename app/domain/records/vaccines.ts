import type { Dose } from './healthRecords/dose';
import { isOwnRecord } from './recordPeople';
import type { Id } from './records';
import { patientKey, vaccineKey } from './sameVaccine';

/** All doses of one vaccine that one person has had. */
export interface Vaccine {
  /** One of the doses: whoever it is for, and what the vaccine is called, is the same in all. */
  first: Dose;
  /** From the first one given to the last. */
  doses: Dose[];
  brand?: string;
  /** The last dose, if it says when the next one is due. */
  reminding?: Dose;
}

interface PatientVaccines {
  isOwn: boolean;
  vaccines: Vaccine[];
}

const byDay = (one: Dose, other: Dose) => (one.date_admin ?? '').localeCompare(other.date_admin ?? '');

function groups<Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[][] {
  const found = new Map<string, Item[]>();
  for (const item of items) {
    const group = found.get(keyOf(item));
    if (group) group.push(item);
    else found.set(keyOf(item), [item]);
  }
  return [...found.values()];
}

function vaccineOf(rows: readonly Dose[]): Vaccine {
  const doses = [...rows].sort(byDay);
  return {
    first: doses[0],
    doses,
    brand: doses.findLast(({ drug_brand }) => drug_brand)?.drug_brand ?? undefined,
    reminding: doses.slice(-1).find(({ date_time }) => date_time),
  };
}

/** By person and vaccine: the person's own first, then those of whoever was added last. */
export function vaccinesByPatient(doses: readonly Dose[], userId: Id): PatientVaccines[] {
  const patients = groups(doses, (dose) => patientKey(dose, userId)).map((rows) => ({
    isOwn: isOwnRecord(rows[0], userId),
    vaccines: groups(rows, (dose) => vaccineKey(dose, userId)).map(vaccineOf),
  }));
  return [...patients.filter(({ isOwn }) => isOwn), ...patients.filter(({ isOwn }) => !isOwn).reverse()];
}
