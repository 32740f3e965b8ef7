import type { Id } from '@/domain/records/records';
import { sync } from './data';
import { requestHelpers, type Asked } from './requestHelpers';

/** Whoever is turned away learns it from their lists, too. */
async function followed(asking: Promise<Asked>): Promise<Asked> {
  const asked = await asking;
  if (asked.outcome === 'refused') void sync.refresh();
  return asked;
}

/** Reads what somebody shares with the person. Nothing of it is kept on the phone. */
export const askForOthers = (
  what: string,
  dependent: Id | string,
  about: Record<string, unknown> = {},
): Promise<Asked> =>
  followed(
    requestHelpers.ask(`api/caregivers/get_dependent_${what}`, { dependent: Number(dependent), ...about }),
  );

/** The care plans of somebody who shares them. */
export const askForOthersPlans = (dependent: Id | string): Promise<Asked> =>
  followed(requestHelpers.look(`api/caregivers/user_log_data?user_id=${encodeURIComponent(dependent)}`));
