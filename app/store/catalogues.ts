import { withUnknown } from '@/domain/catalogues/typeahead';
import { foundKey } from '@/domain/records/storedRecords';
import { record } from './records';

interface Joined {
  known: readonly object[];
  found: readonly object[];
  all: readonly object[];
}

/** Joined once, not with every letter typed. */
const joined = new Map<string, Joined>();
const none: readonly object[] = [];

/** A cached catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE) with what searches have found besides. */
export function catalogue<Item extends object>(key: string): readonly Item[] {
  const known = record<object[]>(key) ?? none;
  const found = record<object[]>(foundKey(key)) ?? none;
  let last = joined.get(key);
  if (last?.known !== known || last.found !== found) {
    last = { known, found, all: withUnknown(known, found) };
    joined.set(key, last);
  }
  return last.all as readonly Item[];
}
