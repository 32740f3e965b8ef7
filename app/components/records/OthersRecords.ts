import { isGone, recordForm, type HealthRecords } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import { fetchSharedData } from '@/services/othersRecords';
import type { RequestResult } from '@/services/requestHelpers';
import { SharedRecords } from '@/store/SharedRecords';

/** What a caregiver may read, as requests call it. */
const shared = { appointment: 'appointments', condition: 'conditions' };
export type SharedRecord = keyof typeof shared;

/** In place of a list, the service may say in words why there is none. */
async function askForRows(kind: SharedRecord, owner: Id | string): Promise<RequestResult> {
  const asked = await fetchSharedData(shared[kind], owner);
  const isList = asked.outcome !== 'answered' || Array.isArray(asked.data);
  return isList ? asked : { outcome: 'refused', status: 200 };
}

/** The records of somebody whom the person looks after, to read. */
export class OthersRecords<Kind extends SharedRecord = SharedRecord> extends SharedRecords<
  HealthRecords[Kind][]
> {
  constructor(
    kind: Kind,
    /** The number of their account. */
    readonly owner: Id | string,
  ) {
    super(
      () => askForRows(kind, owner),
      (rows: HealthRecords[Kind][]) => rows.filter((row) => !isGone(recordForm(kind), row)),
    );
  }

  get rows(): HealthRecords[Kind][] {
    return this.data ?? [];
  }
}
