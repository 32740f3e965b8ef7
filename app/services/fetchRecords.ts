import { journal, session, sync } from './data';
import { allowSending, sendSoon } from './sendSoon';

/**
 * Fetches all records after a sign-in. Restores the user's backed-up writes to the queue before, and
 * sends them afterwards. Resolves to false if the records couldn't be fetched, or if nobody is signed
 * in.
 */
export async function fetchRecords(): Promise<boolean> {
  const user = await session.storedUser();
  if (!user) return false;
  const { writes, rows } = await session.backedUpWrites(user.user_id);
  await journal.change('server', (tx) => {
    for (const write of writes) tx.queue.restore(write);
    Object.assign(tx.rows, rows);
  });
  if (!(await sync.fetchAll())) return false;
  allowSending(true);
  if (journal.queue.length > 0) sendSoon(0);
  return true;
}
