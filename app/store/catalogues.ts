import { apiEndpoints } from '@/config/apiEndpoints';
import { doseUnit } from '@/domain/basics/doses';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import { withUnknown } from '@/domain/catalogues/typeahead';
import { listAt } from '@/domain/records/rows';
import { foundKey, type StoredAt } from '@/domain/records/storedRecords';
import { records } from './records';

interface Joined {
  known: readonly object[];
  found: readonly object[];
  all: readonly object[];
}

/** Joined once, not with every letter typed. */
const joined = new Map<string, Joined>();

/** A cached catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE) with what searches have found besides. */
export function catalogue<Key extends string>(key: Key): Readonly<StoredAt<Key>>;
export function catalogue(key: string): unknown {
  const known = listAt(records, key);
  const found = listAt(records, foundKey(key));
  let last = joined.get(key);
  if (last?.known !== known || last.found !== found) {
    last = { known, found, all: withUnknown(known, found) };
    joined.set(key, last);
  }
  return last.all;
}

/** "mcg": in which unit the catalogue has a medication, also where its plan counts tablets. */
export function catalogueUnit(name: string): string | undefined {
  const row = catalogue(apiEndpoints.GET_ALL_MEDICINE).find((one) => one.name.trim() === name.trim());
  return row && doseUnit(medicationFrom(row).dose_u1);
}
