import type { CheckIn } from '@/domain/checkIn/checkIn';
import { leftOf, withSavedValues } from '@/domain/checkIn/joined';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import type { JournalTransaction } from '@/services/journal/JournalTransaction';
import { extractPhotos } from '@/services/journal/photos';
import { readStored } from './stored';

const storedKey = 'pendingCheckIn';

/**
 * As it is stored; nothing when there is nothing to go on with. The next start knows plans, items and reminders only by the
 * numbers that they have by now.
 */
function textOf(checkIn: CheckIn): string | null {
  const left = leftOf(checkIn);
  const asOfNow = (_: string, value: unknown) =>
    typeof value === 'number' ? journal.currentId(value) : value;
  return left ? JSON.stringify(left, asOfNow) : null;
}

/** Not `async`: it is on its way to the phone's storage before anybody else reads there. */
export function storeCheckIn(checkIn: CheckIn): Promise<void> {
  const { value, rows } = extractPhotos(checkIn);
  return journal.store({ ...rows, [storedKey]: textOf(value) }).catch(reportError);
}

/** Stores what goes on once another one is saved, together with its log: whenever the app is killed, there is one of the two. */
export function storeWithLog(tap: JournalTransaction, next: CheckIn) {
  tap.rows[storedKey] = textOf(tap.keepPhotos(next));
}

/** What an earlier run of the app left to go on with. */
export async function storedCheckIn(): Promise<CheckIn | undefined> {
  const stored = await readStored<CheckIn>(storedKey);
  if (!stored || typeof stored !== 'object' || !stored.entries) return undefined;
  return leftOf(withSavedValues(stored));
}
