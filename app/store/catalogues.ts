import { apiEndpoints } from '@/config/apiEndpoints';
import type { ParsedDose } from '@/domain/basics/doses';
import { nameKey } from '@/domain/catalogues/displayName';
import { usualDoseIn } from '@/domain/catalogues/createPlanMedication';
import { addUnknownRecords } from '@/domain/catalogues/typeahead';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { listAt } from '@/domain/records/rows';
import { foundRowsKey, type StoredAt } from '@/domain/records/storedRecords';
import { records } from './records';

interface Joined {
  known: readonly object[];
  found: readonly object[];
  all: readonly object[];
}

/** Cached results, as a search calls `catalogue` with every letter. */
const cachedCatalogues = new Map<string, Joined>();

/**
 * Returns a cached catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE) together with the items that searches have
 * found.
 */
export function catalogue<Key extends string>(key: Key): Readonly<StoredAt<Key>>;
export function catalogue(key: string): unknown {
  const known = listAt(records, key);
  const found = listAt(records, foundRowsKey(key));
  let last = cachedCatalogues.get(key);
  if (last?.known !== known || last.found !== found) {
    last = { known, found, all: addUnknownRecords(known, found) };
    cachedCatalogues.set(key, last);
  }
  return last.all;
}

/**
 * The catalogue's medications by all their names. Leaves out names that other users have typed, which lack
 * the facts.
 */
let medications: { of?: readonly object[]; named: Map<string, LibraryRow> } = { named: new Map() };

/**
 * Returns the catalogue's medication with this name or trade name. Ignores names that other users have
 * typed.
 */
export function cataloguedMedication(name: string): LibraryRow | undefined {
  const all = catalogue(apiEndpoints.GET_ALL_MEDICINE);
  if (medications.of !== all) {
    /** Returns the medication's own name and its trade names. */
    const namesOf = ({ name: own, tradenames }: LibraryRow) => [
      own,
      ...(tradenames ?? '').split('_').filter(Boolean),
    ];
    const rows = all.filter(({ kind }) => kind);
    const named = new Map(rows.flatMap((row) => namesOf(row).map((name) => [nameKey(name), row] as const)));
    medications = { of: all, named };
  }
  return medications.named.get(nameKey(name));
}

/** Returns the catalogue's dose of a medication, to tell what a typed number means. The user may take another one. */
export function findUsualDose(name: string): ParsedDose | undefined {
  const row = cataloguedMedication(name);
  return row && usualDoseIn(row);
}
