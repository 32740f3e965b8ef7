import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '@/domain/records/localIds';
import { resourceKey } from '@/domain/records/rows';
import { areDependent, haveCommon, ResourceSet, findResources } from '@/domain/writeRules/resources';
import type { WaitingWrite } from '../journal/WriteQueue';

const logPaths: string[] = [apiEndpoints.CREATE_LOG_ENDPOINT, apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT];

/**
 * Returns the things that must exist at the service before a write can be sent. A log needs its plan
 * and, to be edited, the log itself. It doesn't need its medications, as it has their names: it can be
 * sent even if the service refused a medication.
 */
function prerequisitesOf(write: WaitingWrite): ReadonlySet<string> {
  const { path, data } = write;
  if (!logPaths.includes(path)) return findResources(write).names;
  return new Set([resourceKey('plan', data.stack_id), resourceKey('log', data.log_id ?? data.cache_log_id)]);
}

/** Remembers the writes that a run couldn't deliver, and which later writes have to wait for them. */
export class BlockedWrites {
  /** Things of writes that may still arrive: every write about one of them has to wait. */
  private readonly pendingResources = new ResourceSet();
  /** Things that a stuck write would have created. Only writes that need one of them have to wait. */
  private readonly missingResources = new Set<string>();

  /** Adds an undelivered write. A stuck one that changes existing things blocks nothing. */
  add(write: WaitingWrite, isStuck: boolean): void {
    if (!isStuck) return this.pendingResources.add(findResources(write));
    if (write.changed) return;
    for (const made of findResources(write).changes)
      if (isLocalId(Number(made))) this.missingResources.add(made);
  }

  /** True if the write has to wait for one that couldn't be delivered. */
  blocks(write: WaitingWrite): boolean {
    return (
      areDependent(this.pendingResources, findResources(write)) ||
      haveCommon(this.missingResources, prerequisitesOf(write))
    );
  }
}
