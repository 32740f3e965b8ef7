import type { Write } from '@/domain/records/writes';
import { appHooks, journal } from './data';
import type { JournalTransaction } from './journal/JournalTransaction';
import { sendSoon } from './sendSoon';

interface OfflineWrite {
  /** The request to queue. The write rule of its path applies it to the cached records. */
  request?: Write;
  /** Further requests of the same transaction. */
  requests?: Write[];
  /** Changes the records without a new request, or changes queued writes (`tap.queue`). */
  patches?: (tap: JournalTransaction) => void;
}

/**
 * Writes offline first: applies the change to the records, queues its request, and sends it soon. Every
 * write that must not be lost goes through here. Records and queue are stored in one transaction.
 * Resolves when they are stored, without waiting for the service. If storage is full, tells the user,
 * and rejects.
 */
export function offlineWrite({ request, requests = [], patches }: OfflineWrite): Promise<void> {
  const writes = request ? [request, ...requests] : requests;
  const stored = journal.change('local', (tap) => {
    patches?.(tap);
    for (const write of writes) tap.write(write);
  });
  stored.catch(() => appHooks.storageFailed());
  sendSoon();
  return stored;
}
