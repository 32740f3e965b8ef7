import type { Vaccine } from '../records/vaccines';
import type { Transaction } from './transaction';

/**
 * Removes all doses of one vaccine for one person. Sends one request for each spelling of the vaccine's name.
 */
export function removeVaccine(tx: Transaction, { doses }: Vaccine): void {
  const asked = new Map(
    doses.map(({ immun_name: i_title, patient_id }) => [`${i_title} ${patient_id}`, { i_title, patient_id }]),
  );
  for (const data of asked.values()) tx.write({ path: 'api/modules/immunity_archive_all_filter', data });
}
