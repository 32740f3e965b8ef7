import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import { change, mapChanged, type CachedRecords } from '../records/cachedRecords';
import { inviteStates } from '../records/careTeam';
import type { CaregiverRecord, Id } from '../records/records';
import { thing } from '../records/rows';
import type { WriteRule } from '../records/writes';

type List = CaregiverRecord[];

const changeTeam = (records: CachedRecords, next: (list: List) => List) =>
  change(records, apiEndpoints.GET_CAREGIVERS_ENDPOINT, ({ caregivers = [], dependents = [] }) => ({
    caregivers: next(caregivers),
    dependents: next(dependents),
  }));

const member = (id: Id): string[] => [thing('member', id)];

/** What one answers to somebody who wants to be looked after. */
const answer = (accepted: number): WriteRule<{ request_id: Id }> => ({
  touches: ({ request_id }) => member(request_id),
  apply: (records, { data }) =>
    changeTeam(records, (list) =>
      mapChanged(list, (one) => (sameId(one.id, data.request_id) ? { ...one, accepted } : one)),
    ),
});

const remove: WriteRule<{ caregiver_id: Id }> = {
  // Whoever was removed sees nothing of what was logged since.
  level: 1,
  touches: ({ caregiver_id }) => member(caregiver_id),
  apply: (records, { data }) =>
    changeTeam(records, (list) => list.filter((one) => !sameId(one.id, data.caregiver_id))),
};

type Change = Partial<Omit<CaregiverRecord, 'id' | 'type'>> & { caregiver_id: Id; caregiver_type?: string };

/** What one knows of somebody, and what they may see. Whoever is new is known to the service first. */
const save: WriteRule<Change> = {
  // Access that was taken back ends before anything new is logged.
  level: 1,
  touches: ({ caregiver_id }) => member(caregiver_id),
  apply(records, { data: { caregiver_id, caregiver_type, ...said } }) {
    const type = caregiver_type === undefined ? {} : { type: caregiver_type };
    changeTeam(records, (list) =>
      mapChanged(list, (one) => (sameId(one.id, caregiver_id) ? { ...one, ...said, ...type } : one)),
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
  [careTeamPaths.save]: save,
  [careTeamPaths.accept]: answer(inviteStates.approved),
  [careTeamPaths.decline]: answer(inviteStates.declined),
  [careTeamPaths.remove]: remove,
};
