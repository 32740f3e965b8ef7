import { approvedIn } from '@/domain/records/careTeam';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import GlobalStore from '@/store/GlobalStore';

/** Returns the people for whom the user is a caregiver. */
export const peopleCaredFor = (): CaregiverRecord[] => approvedIn(GlobalStore.dependents);

export const personOf = (dependentId: Id | undefined | null): CaregiverRecord | undefined =>
  peopleCaredFor().find(({ id }) => sameId(id, dependentId));
