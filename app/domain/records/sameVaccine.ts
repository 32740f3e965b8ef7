import { plain } from '../basics/same';
import { isOwnRecord } from './recordPeople';
import type { Id } from './records';

/** What tells of a dose which vaccine it is of, and when it was given. */
interface Given {
  id?: Id;
  immun_name?: string;
  date_admin?: string;
  /** When the next one is due, "YYYY-MM-DD HH:mm:ss". */
  date_time?: string | null;
  patient_id?: Id;
  patient_name?: string;
}

/** Two may have the same name: the number decides. */
export const patientKey = (dose: Given, userId: unknown): string =>
  isOwnRecord(dose, userId) ? 'own' : `${dose.patient_id || dose.patient_name}`;
export const vaccineKey = (dose: Given, userId: unknown): string =>
  `${patientKey(dose, userId)} ${plain(dose.immun_name)}`;

/** The other doses of the same vaccine for the same person. */
export const othersOf = <Dose extends Given>(doses: readonly Dose[], dose: Given, userId: unknown): Dose[] =>
  doses.filter((other) => other.id !== dose.id && vaccineKey(other, userId) === vaccineKey(dose, userId));

/** Whether a later dose has come since: the day that this one names for the next is over then. */
export const isFollowed = (doses: readonly Given[], dose: Given, userId: unknown): boolean =>
  othersOf(doses, dose, userId).some(({ date_admin }) => (date_admin ?? '') > (dose.date_admin ?? ''));

/** The next dose that somebody is still to be reminded of, and no more once this dose is there: "YYYY-MM-DD HH:mm:ss". */
export const reminderEndedBy = (
  doses: readonly Given[],
  dose: Given,
  userId: unknown,
  now: string,
): string | undefined =>
  othersOf(doses, dose, userId)
    .filter((other) => isFollowed([dose], other, userId) && !isFollowed(doses, other, userId))
    .map(({ date_time }) => date_time ?? '')
    .find((time) => time > now);
