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

/**
 * Returns "own" for the user, else the patient's id, as two may have the same name. Without an id,
 * returns the name.
 */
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
 * True if a dose of the same vaccine was given to the same patient on a later day. The reminder of
 * `dose` is then over.
 */
export const hasLaterDose = (doses: readonly GivenDose[], dose: GivenDose, userId: unknown): boolean =>
  otherDosesOf(doses, dose, userId).some(({ date_admin }) => (date_admin ?? '') > (dose.date_admin ?? ''));

/**
 * Saving a new dose ends the reminder that the dose before it has set. Returns the time of that
 * reminder, "YYYY-MM-DD HH:mm:ss", if it is still to come.
 */
export const findReminderEndedBy = (
  doses: readonly GivenDose[],
  newDose: GivenDose,
  userId: unknown,
  now: string,
): string | undefined =>
  otherDosesOf(doses, newDose, userId)
    .filter((other) => hasLaterDose([newDose], other, userId) && !hasLaterDose(doses, other, userId))
    .map(({ date_time }) => date_time ?? '')
    .find((time) => time > now);
