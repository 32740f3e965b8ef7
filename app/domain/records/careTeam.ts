import { sameId } from '../basics/same';
import type { CaregiverLists, CaregiverRecord } from './records';

export type CareTeam = Partial<CaregiverLists> | undefined;

/** The member of the care team that a record names. */
export const caregiverOf = (team: CareTeam, id: unknown): CaregiverRecord | undefined =>
  id ? team?.caregivers?.find((one) => sameId(one.caregiver_user_id, id)) : undefined;

/** The person cared for whom a record is for; nobody for the person's own. */
export const dependentOf = (team: CareTeam, id: unknown): CaregiverRecord | undefined =>
  id ? team?.dependents?.find((one) => sameId(one.user_id, id)) : undefined;
