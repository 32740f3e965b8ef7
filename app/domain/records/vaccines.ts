import { plain } from '../basics/same';
import type { Dose } from './healthRecords/dose';
import { isOwnRecord } from './recordPeople';
import type { Id } from './records';

/** All doses of one vaccine that one person has had. */
export interface Vaccine {
  /** One of the doses: whoever it is for, and what the vaccine is called, is the same in all. */
  first: Dose;
  /** From the first one given to the last. */
  doses: Dose[];
  brand?: string;
  /** The dose that says when the next one is due. */
  reminding?: Dose;
}

export interface PatientVaccines {
  isOwn: boolean;
  vaccines: Vaccine[];
}

type Given = Partial<Dose>;

/** Two may have the same name: the number decides. */
const patientKey = (dose: Given, userId: unknown): string =>
  isOwnRecord(dose, userId) ? 'own' : `${dose.patient_id || dose.patient_name}`;
const vaccineKey = (dose: Given, userId: unknown): string =>
  `${patientKey(dose, userId)} ${plain(dose.immun_name)}`;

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
    reminding: doses.findLast(({ date_time }) => date_time),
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

/** The other doses of the same vaccine for the same person. */
export const othersOf = (doses: readonly Dose[], dose: Given, userId: unknown): Dose[] =>
  doses.filter((other) => other.id !== dose.id && vaccineKey(other, userId) === vaccineKey(dose, userId));

/**
 * Those whose reminder of the next dose has come true with this one. One that is added later, from long ago, isn't the
 * dose that was due.
 */
export function answeredBy(doses: readonly Dose[], dose: Given, userId: unknown): Dose[] {
  const others = othersOf(doses, dose, userId);
  const isLatest = others.every(({ date_admin = '' }) => date_admin < (dose.date_admin ?? ''));
  return isLatest ? others.filter(({ date_time }) => date_time) : [];
}

/** Whether another dose reminds of the next one, and still will when this one is given. */
export function isRemindedBy(doses: readonly Dose[], dose: Given, userId: unknown): boolean {
  const answered = dose.id === undefined ? answeredBy(doses, dose, userId) : [];
  return othersOf(doses, dose, userId).some((other) => other.date_time && !answered.includes(other));
}
