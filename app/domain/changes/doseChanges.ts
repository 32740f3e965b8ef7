import { healthRecordsIn } from '../records/healthRecords';
import type { Dose } from '../records/healthRecords/dose';
import type { Author } from '../records/healthRecords/form';
import type { Id } from '../records/records';
import { answeredBy, type Vaccine } from '../records/vaccines';
import { addRecords, editRecord } from './recordChanges';
import type { Tap } from './tap';

/** Adds doses that were given. The reminders that they answer end. */
export function addDoses(tap: Tap, added: readonly Partial<Dose>[], author: Author): Id[] {
  const known = healthRecordsIn(tap, 'dose');
  const answered = new Set(added.flatMap((dose) => answeredBy(known, dose, author.userId)));
  for (const { id } of answered) editRecord(tap, 'dose', id, { date_time: null });
  return addRecords(tap, 'dose', added, author);
}

/** Removes all doses of one vaccine for one person. The names that were typed for it may differ in their letters. */
export function removeVaccine(tap: Tap, { doses }: Vaccine): void {
  const asked = new Map(
    doses.map(({ immun_name: i_title, patient_id }) => [`${i_title} ${patient_id}`, { i_title, patient_id }]),
  );
  for (const data of asked.values()) tap.write({ path: 'api/modules/immunity_archive_all_filter', data });
}
