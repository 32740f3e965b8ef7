import type { CheckIn } from '@/domain/checkIn/checkIn';
import { findUnfinished, withoutPartialValues } from '@/domain/checkIn/mergeCheckIns';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import type { JournalTransaction } from '@/services/journal/JournalTransaction';
import { extractPhotos } from '@/services/journal/photos';
import { warnOfFullStorage } from '@/services/offlineWrite';
import { readStored } from './stored';

/**
 * Returns the draft as JSON, with saved ids in place of local ones. Returns null if there is nothing to
 * restore, as when only the app has entered something.
 */
function createStoredText(checkIn: CheckIn): string | null {
  const left = findUnfinished(checkIn);
  const asOfNow = (_: string, value: unknown) =>
    typeof value === 'number' ? journal.currentId(value) : value;
  return left ? JSON.stringify(left, asOfNow) : null;
}

/**
 * Stores the draft. If storage is full, warns the user, who would lose the entries with the app, and doesn't
 * reject. Not `async`, so that the write is queued before the call returns.
 */
export function storeCheckIn(checkIn: CheckIn): Promise<void> {
  const { value, rows } = extractPhotos(checkIn);
  const text = createStoredText(value);
  return journal.store({ ...rows, pendingCheckIn: text }).catch(text ? warnOfFullStorage : reportError);
}

/**
 * Stores the next draft in the transaction that saves the current one as a log, so that a kill can't lose or
 * double entries.
 */
export function storeNextCheckIn(tx: JournalTransaction, next: CheckIn) {
  tx.rows.pendingCheckIn = createStoredText(tx.keepPhotos(next));
}

/**
 * Returns the draft of an earlier run of the app, without half-typed values. Undefined if there is nothing to
 * restore.
 */
export async function readStoredCheckIn(): Promise<CheckIn | undefined> {
  const stored = await readStored<CheckIn>('pendingCheckIn');
  if (!stored || typeof stored !== 'object' || !stored.entries) return undefined;
  return findUnfinished(withoutPartialValues(stored));
}
