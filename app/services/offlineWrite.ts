import type { Write } from '@/domain/records/writes';
import { reportError } from './analytics';
import { appHooks, journal } from './data';
import type { JournalTransaction } from './journal/JournalTransaction';
import { sendSoon } from './sendSoon';

interface OfflineWrite {
  /** The request to queue. The write rule of its path applies it to the cached records. */
  request?: Write;
  /** Further requests of the same transaction. */
  requests?: Write[];
  /** Changes the records without a new request, or changes queued writes (`tx.queue`). */
  patches?: (tx: JournalTransaction) => void;
}

/** Tells the user that storage is full. */
export function warnOfFullStorage(error: unknown): void {
  reportError(error);
  appHooks.storageFailed();
}

/**
 * Changes the records in memory and then in storage. Rejects if `recipe` throws. If storage is full, warns the
 * user and resolves to false: the change is in memory, will be sent, and is stored with the next one. A screen
 * that saved it again would double it.
 */
export function changeOffline(recipe: (tx: JournalTransaction) => void): Promise<boolean> {
  let isApplied = false;
  const stored = journal.change('local', (tx) => {
    recipe(tx);
    isApplied = true;
  });
  const handleFailure = (error: unknown) => {
    if (!isApplied) throw error;
    warnOfFullStorage(error);
    return false;
  };
  return stored.then(() => true, handleFailure);
}

/**
 * Writes offline first: applies the change to the records, queues its request, and sends it soon. Every
 * write that must not be lost goes through here. Records and queue are stored in one transaction.
 * Resolves when they are stored, without waiting for the service. See `changeOffline` for a full storage.
 */
export function offlineWrite({ request, requests = [], patches }: OfflineWrite): Promise<void> {
  const writes = request ? [request, ...requests] : requests;
  const stored = changeOffline((tx) => {
    patches?.(tx);
    for (const write of writes) tx.write(write);
  });
  sendSoon();
  // If storage is full, send the change at once: it would be lost if the app was closed before.
  return stored.then((isStored) => {
    if (!isStored) sendSoon(0);
  });
}
