import { journal } from './data';
import { failureOf } from './httpClient';

/** A read that found no connection. */
interface StackedRequest {
  type: 'get';
  endpoint: string;
  body?: unknown;
}

const storedKey = 'requestStack';
let reads: StackedRequest[] = [];

const save = () => journal.store({ [storedKey]: reads.length > 0 ? JSON.stringify(reads) : null });

/** Keeps a read for the moment when the connection is back. The same address is kept once. */
export function retryLater(read: StackedRequest): void {
  reads = [...reads.filter((other) => other.endpoint !== read.endpoint), read];
  void save().catch(() => undefined);
}

export async function loadRetries(): Promise<void> {
  const text = await journal.storage.get(storedKey);
  try {
    reads = text ? (JSON.parse(text) as StackedRequest[]) : [];
  } catch {
    reads = [];
  }
}

/** They were the person's who signed out; what was stored of them is gone already. */
export function forgetRetries(): void {
  reads = [];
}

export const hasRetries = (): boolean => reads.length > 0;

/** Repeats the kept reads, newest first, until one finds no connection again. One that is refused is given up. */
export async function repeatReads(read: (endpoint: string) => Promise<unknown>): Promise<void> {
  while (reads.length > 0) {
    const newest = reads[reads.length - 1];
    try {
      await read(newest.endpoint);
    } catch (error) {
      const failure = failureOf(error);
      if (failure === 'offline' || failure === 'late') return;
    }
    reads = reads.filter((other) => other !== newest);
    await save();
  }
}
