import { normalizeName } from '../basics/same';
import { isOwnRecord } from './recordPeople';
import type { Id } from './records';

/** The fields of a vaccine dose that identify the vaccine and the patient. */
interface GivenDose {
  id?: Id;
  immun_name?: string;
  date_admin?: string;
  /** When the next dose is due, "YYYY-MM-DD HH:mm:ss". */
  date_time?: string | null;
  patient_id?: Id;
  patient_name?: string;
}

/** Identifies the patient by id, as two may have the same name. Without an id, the name has to do. */
export const patientKey = (dose: GivenDose, userId: unknown): string =>
  isOwnRecord(dose, userId) ? 'own' : `${dose.patient_id || dose.patient_name}`;
/** Identifies a vaccine together with its patient. */
export const vaccineKey = (dose: GivenDose, userId: unknown): string =>
  `${patientKey(dose, userId)} ${normalizeName(dose.immun_name)}`;

/** Returns the other doses of the same vaccine for the same patient. */
export const otherDosesOf = <Dose extends GivenDose>(
  doses: readonly Dose[],
  dose: GivenDose,
  userId: unknown,
): Dose[] =>
  doses.filter((other) => other.id !== dose.id && vaccineKey(other, userId) === vaccineKey(dose, userId));

/**
 * True if a later dose of the same vaccine was given to the same patient. The reminder of this one is
 * then over.
 */
export const hasLaterDose = (doses: readonly GivenDose[], dose: GivenDose, userId: unknown): boolean =>
  otherDosesOf(doses, dose, userId).some(({ date_admin }) => (date_admin ?? '') > (dose.date_admin ?? ''));

/**
 * Finds a reminder of an earlier dose that is still to come, and that ends once this dose is saved.
 * Returns its time, "YYYY-MM-DD HH:mm:ss".
 */
export const findEndedReminder = (
  doses: readonly GivenDose[],
  dose: GivenDose,
  userId: unknown,
  now: string,
): string | undefined =>
  otherDosesOf(doses, dose, userId)
    .filter((other) => hasLaterDose([dose], other, userId) && !hasLaterDose(doses, other, userId))
    .map(({ date_time }) => date_time ?? '')
    .find((time) => time > now);
