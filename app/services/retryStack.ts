import { journal } from './data';
import { failureOf } from './httpClient';

/** A read that failed because the phone was offline. */
interface StackedRequest {
  type: 'get';
  endpoint: string;
  body?: unknown;
}

const storedKey = 'requestStack';
let reads: StackedRequest[] = [];

/** Stores the failed reads, so that they are also retried after a restart. */
const storeReads = () => journal.store({ [storedKey]: reads.length > 0 ? JSON.stringify(reads) : null });

/** Stores a failed read, to be retried when the connection is back. Keeps each address once. */
export function retryLater(read: StackedRequest): void {
  reads = [...reads.filter((other) => other.endpoint !== read.endpoint), read];
  void storeReads().catch(() => undefined);
}

/** Loads the failed reads that an earlier run of the app has stored. */
export async function loadRetries(): Promise<void> {
  const text = await journal.storage.get(storedKey);
  try {
    reads = text ? (JSON.parse(text) as StackedRequest[]) : [];
  } catch {
    reads = [];
  }
}

/** Clears the reads in memory after a sign-out, which has deleted the stored ones. */
export function clearRetries(): void {
  reads = [];
}

export const hasRetries = (): boolean => reads.length > 0;

/**
 * Retries the stored reads, newest first, until one fails offline again. Drops reads that fail for
 * another reason.
 */
export async function retryReads(read: (endpoint: string) => Promise<unknown>): Promise<void> {
  while (reads.length > 0) {
    const newest = reads[reads.length - 1];
    try {
      await read(newest.endpoint);
    } catch (error) {
      const failure = failureOf(error);
      if (failure === 'offline' || failure === 'late') return;
    }
    reads = reads.filter((other) => other !== newest);
    await storeReads();
  }
}
