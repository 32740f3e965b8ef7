import { withoutForeignPictures } from '@/domain/basics/webAddress';
import { sanitizeRecords } from '@/domain/records/sanitizeRecords';
import type { Id } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import { journal, sync } from './data';
import { requestHelpers, type RequestResult } from './requestHelpers';

/**
 * Sends a request that only a caregiver may send. Delivers a queued acceptance of the invitation first.
 * If the service refuses, refreshes the care team, which the user may have been removed from. Removes
 * pictures on other servers from the answer, and corrects its types.
 */
export async function asCaregiver(ask: () => Promise<RequestResult>): Promise<RequestResult> {
  if (journal.queue.all().some(({ path }) => path === careTeamPaths.accept)) await sync.send();
  const asked = await ask();
  if (asked.outcome === 'refused') void sync.refresh();
  return 'data' in asked ? { ...asked, data: sanitizeRecords(withoutForeignPictures(asked.data)) } : asked;
}

/**
 * Fetches data of `ownerId`, who shares it with the user, without caching it. `dataName` completes the
 * path: "log_data", "careplans".
 */
export const fetchSharedData = (
  dataName: string,
  ownerId: Id | string,
  params: Record<string, unknown> = {},
): Promise<RequestResult> =>
  asCaregiver(() =>
    requestHelpers.ask(`api/caregivers/get_dependent_${dataName}`, { dependent: Number(ownerId), ...params }),
  );

/** Fetches the care plans that another user shares. */
export const fetchSharedPlans = (ownerId: Id | string): Promise<RequestResult> =>
  asCaregiver(() =>
    requestHelpers.look(`api/caregivers/user_log_data?user_id=${encodeURIComponent(ownerId)}`),
  );
