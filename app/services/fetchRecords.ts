import { journal, session, sync } from './data';
import { allowSending, sendSoon } from './sendSoon';

/**
 * Fetches all records of the person who has signed in. What they had left unsent on this phone enters the queue before.
 * False when nothing came.
 */
export async function fetchRecords(): Promise<boolean> {
  const user = await session.storedUser();
  if (!user) return false;
  const { writes, rows } = await session.keptWrites(user.user_id);
  await journal.change('server', (changes) => {
    for (const write of writes) changes.queue.restore(write);
    Object.assign(changes.rows, rows);
  });
  if (!(await sync.fetchAll())) return false;
  allowSending(true);
  if (journal.queue.length > 0) sendSoon(0);
  return true;
}
