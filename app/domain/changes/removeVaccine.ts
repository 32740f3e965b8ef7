import type { Vaccine } from '../records/vaccines';
import type { Tap } from './tap';

/**
 * Removes all doses of one vaccine for one person. Sends one request for each spelling of the vaccine's name.
 */
export function removeVaccine(tap: Tap, { doses }: Vaccine): void {
  const asked = new Map(
    doses.map(({ immun_name: i_title, patient_id }) => [`${i_title} ${patient_id}`, { i_title, patient_id }]),
  );
  for (const data of asked.values()) tap.write({ path: 'api/modules/immunity_archive_all_filter', data });
}
