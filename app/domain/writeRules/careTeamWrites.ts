import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import { changeRecord, mapChanged, type CachedRecords } from '../records/cachedRecords';
import { inviteStates } from '../records/careTeam';
import type { CaregiverRecord, Id } from '../records/records';
import { resourceKey } from '../records/rows';
import type { WriteRule } from '../records/writes';

type List = CaregiverRecord[];

/**
 * Updates both lists of the care team: the user's caregivers, and the people who share a journal with the
 * user.
 */
const changeTeam = (records: CachedRecords, next: (list: List) => List) =>
  changeRecord(records, apiEndpoints.GET_CAREGIVERS_ENDPOINT, ({ caregivers = [], dependents = [] }) => ({
    caregivers: next(caregivers),
    dependents: next(dependents),
  }));

const memberResources = (id: Id): string[] => [resourceKey('member', id)];

/**
 * Creates the rule by which the user accepts or declines an invitation to look after somebody.
 * `accepted` is one of `inviteStates`.
 */
const createInviteRule = (accepted: number): WriteRule<{ request_id: Id }> => ({
  touches: ({ request_id }) => memberResources(request_id),
  apply: (records, { data }) =>
    changeTeam(records, (list) =>
      mapChanged(list, (member) => (sameId(member.id, data.request_id) ? { ...member, accepted } : member)),
    ),
});

const removeMember: WriteRule<{ caregiver_id: Id }> = {
  // Sent early: a removed member must not see what was logged since.
  level: 1,
  touches: ({ caregiver_id }) => memberResources(caregiver_id),
  apply: (records, { data }) =>
    changeTeam(records, (list) => list.filter((member) => !sameId(member.id, data.caregiver_id))),
};

type MemberChange = Partial<Omit<CaregiverRecord, 'id' | 'type'>> & {
  caregiver_id: Id;
  caregiver_type?: string;
};

/**
 * Saves what the user knows of a member, and what the member may see. New members are created by the service
 * first.
 */
const saveMember: WriteRule<MemberChange> = {
  // Sent early: access that was taken back must end before new entries are logged.
  level: 1,
  touches: ({ caregiver_id }) => memberResources(caregiver_id),
  apply(records, { data: { caregiver_id, caregiver_type, ...changes } }) {
    const type = caregiver_type === undefined ? {} : { type: caregiver_type };
    changeTeam(records, (list) =>
      mapChanged(list, (member) =>
        sameId(member.id, caregiver_id) ? { ...member, ...changes, ...type } : member,
      ),
    );
  },
};

export const careTeamPaths = {
  save: apiEndpoints.CREATE_CAREGIVER_ENDPOINT,
  accept: 'api/caregivers/acceptas_caregiver',
  decline: 'api/caregivers/removeas_caregiver',
  remove: 'caregivers/ajax_remove_caregiver',
} as const;

export const careTeamWrites: Record<string, WriteRule> = {
  [careTeamPaths.save]: saveMember,
  [careTeamPaths.accept]: createInviteRule(inviteStates.approved),
  [careTeamPaths.decline]: createInviteRule(inviteStates.declined),
  [careTeamPaths.remove]: removeMember,
};
