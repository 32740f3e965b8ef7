import type { Dose } from './healthRecords/dose';
import { isOwnRecord } from './recordPeople';
import type { Id } from './records';
import { patientKey, vaccineKey } from './sameVaccine';

/** All doses of one vaccine for one patient. */
export interface Vaccine {
  /** Any of the doses, for what they share: the patient and the vaccine's name. */
  first: Dose;
  /** The doses, earliest first. */
  doses: Dose[];
  brand?: string;
  /** The last dose, if it has a date for the next one. */
  lastWithReminder?: Dose;
}

interface PatientVaccines {
  isOwn: boolean;
  vaccines: Vaccine[];
}

const byDay = (a: Dose, b: Dose) => (a.date_admin ?? '').localeCompare(b.date_admin ?? '');

function groupBy<Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[][] {
  const groupsByKey = new Map<string, Item[]>();
  for (const item of items) {
    const group = groupsByKey.get(keyOf(item));
    if (group) group.push(item);
    else groupsByKey.set(keyOf(item), [item]);
  }
  return [...groupsByKey.values()];
}

/** Creates a vaccine from its doses. */
function toVaccine(rows: readonly Dose[]): Vaccine {
  const doses = [...rows].sort(byDay);
  return {
    first: doses[0],
    doses,
    brand: doses.findLast(({ drug_brand }) => drug_brand)?.drug_brand ?? undefined,
    lastWithReminder: doses.slice(-1).find(({ date_time }) => date_time),
  };
}

/**
 * Groups doses by patient and vaccine. The user's own come first. Of the other patients, the one whose
 * first dose was added last comes first.
 */
export function vaccinesByPatient(doses: readonly Dose[], userId: Id): PatientVaccines[] {
  const patients = groupBy(doses, (dose) => patientKey(dose, userId)).map((rows) => ({
    isOwn: isOwnRecord(rows[0], userId),
    vaccines: groupBy(rows, (dose) => vaccineKey(dose, userId)).map(toVaccine),
  }));
  return [...patients.filter(({ isOwn }) => isOwn), ...patients.filter(({ isOwn }) => !isOwn).reverse()];
}
