import type { Write } from '@/domain/records/writes';
import { above, journal } from './data';
import type { JournalTransaction } from './journal/JournalTransaction';
import { sendSoon } from './sendSoon';

interface OfflineWrite {
  /** What the service is to be told; the rule of its path shows it in the cached records. */
  request?: Write;
  /** Several requests that belong to one tap. */
  requests?: Write[];
  /** Changes that only this phone keeps, or that change what already waits (`tap.queue`). */
  patches?: (tap: JournalTransaction) => void;
}

/**
 * The one road for every write: it shows at once, and cache and queue are stored together, so the app can be
 * killed at any moment. Nobody waits for the service. Resolves when all is stored.
 */
export function offlineWrite({ request, requests = [], patches }: OfflineWrite): Promise<void> {
  const writes = request ? [request, ...requests] : requests;
  const stored = journal.change('local', (tap) => {
    patches?.(tap);
    for (const write of writes) tap.write(write);
  });
  stored.catch(() => above.notStored());
  sendSoon();
  return stored;
}
