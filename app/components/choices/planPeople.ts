import { approvedIn } from '@/domain/records/careTeam';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import GlobalStore from '@/store/GlobalStore';

/** Those who have made the person their caregiver. */
export const lookedAfter = (): CaregiverRecord[] => approvedIn(GlobalStore.dependents);

export const personOf = (dependentId: Id | undefined | null): CaregiverRecord | undefined =>
  lookedAfter().find(({ id }) => sameId(id, dependentId));
