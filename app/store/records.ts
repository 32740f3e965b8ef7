import { createAtom, runInAction, type IAtom } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '@/domain/records/cachedRecords';
import type { Id } from '@/domain/records/records';
import type { StoredAt } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import type { WaitingWrite } from '@/services/journal/WriteQueue';

const atoms = new Map<string, IAtom>();
/** Changes when a record is added or removed, and when the queue changes. */
const allKeys = createAtom('keys');

/** Returns the MobX atom of a record, by which its readers are updated. */
function atomOf(key: string): IAtom {
  let atom = atoms.get(key);
  if (!atom) atoms.set(key, (atom = createAtom(key)));
  return atom;
}

journal.onChange((keys) =>
  runInAction(() => {
    allKeys.reportChanged();
    for (const key of keys) atoms.get(key)?.reportChanged();
  }),
);

/**
 * Calls the listener after each change of the journal. Use it instead of `journal.onChange`, whose listeners
 * may run before the getters here are up to date.
 */
export const onRecordsChange: typeof journal.onChange = (listener) => journal.onChange(listener);

/**
 * Returns the stored record of a key. It is observable: components and getters that read it are updated
 * whenever it changes. The value is shared: never change it in place.
 */
export function record<Key extends string>(key: Key): StoredAt<Key> | undefined;
export function record(key: string): unknown {
  atomOf(key).reportObserved();
  return journal.get(key);
}

/** Observable access to all records, for rules that read several. */
export const records: ReadonlyRecords = {
  get: record,
  /** Returns the keys that begin with this prefix. Observable. */
  keys(prefix) {
    allKeys.reportObserved();
    return journal.keys().filter((key) => key.startsWith(prefix));
  },
};

/** Returns the service's id for a local id, once there is one, or else the id itself. Observable. */
export function currentId<Given extends Id | string | null>(id: Given): Given {
  allKeys.reportObserved();
  return journal.currentId(id);
}

/**
 * True if the service hasn't saved a write to this path whose data fulfils `isMatch`. Also true if it
 * has refused the write. Observable.
 */
export function isWaiting(path: string, isMatch: (data: any) => boolean): boolean {
  allKeys.reportObserved();
  return journal.queue.all().some((write) => write.path === path && isMatch(write.data));
}

/**
 * Returns the writes that the service hasn't saved yet. Includes those that it has refused
 * (`isRefused`). Observable.
 */
export function waitingWrites(): readonly WaitingWrite[] {
  allKeys.reportObserved();
  return journal.queue.all();
}

/** Makes the calling getter or component update whenever a log changes. */
export const observeLogs = (): void => void atomOf(apiEndpoints.GET_LOG_DATA).reportObserved();
