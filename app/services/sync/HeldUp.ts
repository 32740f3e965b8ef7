import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '@/domain/records/localIds';
import { resourceKey } from '@/domain/records/rows';
import { areDependent, haveCommon, ResourceSet, findResources } from '@/domain/writeRules/resources';
import type { WaitingWrite } from '../journal/WriteQueue';

const logging: string[] = [apiEndpoints.CREATE_LOG_ENDPOINT, apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT];

/**
 * What has to be at the service before a write can go there. What was taken needs its plan alone: a log says by itself of what, also of
 * a medication that the service has refused.
 */
function neededBy(write: WaitingWrite): ReadonlySet<string> {
  const { path, data } = write;
  if (!logging.includes(path)) return findResources(write).names;
  return new Set([resourceKey('plan', data.stack_id), resourceKey('log', data.log_id ?? data.cache_log_id)]);
}

/** What a run has to leave for later. */
export class HeldUp {
  /** These may still arrive: whatever speaks of the same things waits with them. */
  private readonly waiting = new ResourceSet();
  /** These may never be there. */
  private readonly missing = new Set<string>();

  /** Of one that was set aside, only what it would have made is missing: a change of what the service has holds up nothing. */
  add(write: WaitingWrite, isSetAside: boolean): void {
    if (!isSetAside) return this.waiting.add(findResources(write));
    if (write.changed) return;
    for (const made of findResources(write).changes) if (isLocalId(Number(made))) this.missing.add(made);
  }

  holds(write: WaitingWrite): boolean {
    return areDependent(this.waiting, findResources(write)) || haveCommon(this.missing, neededBy(write));
  }
}
