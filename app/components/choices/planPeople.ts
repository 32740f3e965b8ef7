import { approvedMembers } from '@/domain/records/careTeam';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import GlobalStore from '@/store/GlobalStore';

/** Returns the people for whom the user is a caregiver. */
export const peopleCaredFor = (): CaregiverRecord[] => approvedMembers(GlobalStore.dependents);

/** Returns the person for whom the user is a caregiver, by id. */
export const findPersonCaredFor = (dependentId: Id | undefined | null): CaregiverRecord | undefined =>
  peopleCaredFor().find(({ id }) => sameId(id, dependentId));
