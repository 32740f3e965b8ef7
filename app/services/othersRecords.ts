import { withoutForeignPictures } from '@/domain/basics/webAddress';
import { readable } from '@/domain/records/readable';
import type { Id } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import { journal, sync } from './data';
import { requestHelpers, type Asked } from './requestHelpers';

/**
 * Asks what only a caregiver may. The service is told first who has just accepted, and whoever is turned away learns it
 * from their lists, too.
 */
export async function asCaregiver(ask: () => Promise<Asked>): Promise<Asked> {
  if (journal.queue.all().some(({ path }) => path === careTeamPaths.accept)) await sync.send();
  const asked = await ask();
  if (asked.outcome === 'refused') void sync.refresh();
  return 'data' in asked ? { ...asked, data: readable(withoutForeignPictures(asked.data)) } : asked;
}

/** Reads what somebody shares with the person. Nothing of it is kept on the phone. */
export const askForOthers = (
  what: string,
  dependent: Id | string,
  about: Record<string, unknown> = {},
): Promise<Asked> =>
  asCaregiver(() =>
    requestHelpers.ask(`api/caregivers/get_dependent_${what}`, { dependent: Number(dependent), ...about }),
  );

/** The care plans of somebody who shares them. */
export const askForOthersPlans = (dependent: Id | string): Promise<Asked> =>
  asCaregiver(() =>
    requestHelpers.look(`api/caregivers/user_log_data?user_id=${encodeURIComponent(dependent)}`),
  );
