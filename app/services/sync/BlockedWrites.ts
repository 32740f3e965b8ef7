import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '@/domain/records/localIds';
import { thing } from '@/domain/records/rows';
import { areTied, share, ThingSet, thingsOf } from '@/domain/writeRules/things';
import type { WaitingWrite } from '../journal/WriteQueue';

const logPaths: string[] = [apiEndpoints.CREATE_LOG_ENDPOINT, apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT];

/**
 * Returns the things that must exist at the service before a write can be sent. A log needs only its plan: it
 * names the medication that was taken itself, so it can be sent even if the service refused that medication.
 */
function prerequisitesOf(write: WaitingWrite): ReadonlySet<string> {
  const { path, data } = write;
  if (!logPaths.includes(path)) return thingsOf(write).names;
  return new Set([thing('plan', data.stack_id), thing('log', data.log_id ?? data.cache_log_id)]);
}

/** Remembers the writes that a run couldn't deliver, and which later writes have to wait for them. */
export class BlockedWrites {
  /** Things of writes that may still arrive: every write about one of them has to wait. */
  private readonly pendingThings = new ThingSet();
  /** Things that a stuck write would have created. Only writes that need one of them have to wait. */
  private readonly missingThings = new Set<string>();

  /** Adds an undelivered write. A stuck one that changes existing things blocks nothing. */
  add(write: WaitingWrite, isStuck: boolean): void {
    if (!isStuck) return this.pendingThings.add(thingsOf(write));
    if (write.changed) return;
    for (const made of thingsOf(write).changes) if (isLocalId(Number(made))) this.missingThings.add(made);
  }

  blocks(write: WaitingWrite): boolean {
    return areTied(this.pendingThings, thingsOf(write)) || share(this.missingThings, prerequisitesOf(write));
  }
}
