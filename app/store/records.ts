import { createAtom, runInAction, type IAtom } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from '@/domain/records/cachedRecords';
import type { Id } from '@/domain/records/records';
import type { StoredAt } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import type { WaitingWrite } from '@/services/journal/WriteQueue';

const atoms = new Map<string, IAtom>();
/** Stands for which keys there are, and which writes wait. */
const allKeys = createAtom('keys');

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
 * Follows the journal. The listener may read what the store computes from it: in the app a module runs when it is first
 * needed, and this one has its own listener before it adds another.
 */
export const onRecords: typeof journal.onChange = (listener) => journal.onChange(listener);

/**
 * The stored record of a key. What reads it, a screen or a getter, is brought up to date whenever it changes, whoever
 * changed it. It is shared: change a copy.
 */
export function record<Key extends string>(key: Key): StoredAt<Key> | undefined;
export function record(key: string): unknown {
  atomOf(key).reportObserved();
  return journal.get(key);
}

/** The same for rules that read several records. */
export const records: ReadRecords = {
  get: record,
  keys(prefix) {
    allKeys.reportObserved();
    return journal.keys().filter((key) => key.startsWith(prefix));
  },
};

/** The number that a record has by now: one that was made on this phone gets another when the service has it. */
export function currentId<Given extends Id | string | null>(id: Given): Given {
  allKeys.reportObserved();
  return journal.currentId(id);
}

/** Whether such a write still waits for the service. */
export function isWaiting(path: string, isIt: (data: any) => boolean): boolean {
  allKeys.reportObserved();
  return journal.queue.all().some((write) => write.path === path && isIt(write.data));
}

/** What has not reached the service yet. */
export function waitingWrites(): readonly WaitingWrite[] {
  allKeys.reportObserved();
  return journal.queue.all();
}

/** Ties what is computed from the logs to them. */
export const followLogs = (): void => void atomOf(apiEndpoints.GET_LOG_DATA).reportObserved();
