import { isDeletedRecord, recordForm, type HealthRecords } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import { fetchSharedData } from '@/services/othersRecords';
import type { RequestResult } from '@/services/requestHelpers';
import { SharedRecords } from '@/store/SharedRecords';

/** The kinds of records that caregivers may read, by their names in requests. */
const shared = { appointment: 'appointments', condition: 'conditions' };
export type SharedRecord = keyof typeof shared;

/** Loads the records. If access is denied, the service answers with a text instead of a list. */
async function askForRows(kind: SharedRecord, owner: Id | string): Promise<RequestResult> {
  const result = await fetchSharedData(shared[kind], owner);
  const isList = result.outcome !== 'answered' || Array.isArray(result.data);
  return isList ? result : { outcome: 'refused', status: 200 };
}

/** The records of a person that the user cares for. Read-only. */
export class OthersRecords<Kind extends SharedRecord = SharedRecord> extends SharedRecords<
  HealthRecords[Kind][]
> {
  constructor(
    kind: Kind,
    /** The user id of that person. */
    readonly owner: Id | string,
  ) {
    super(
      () => askForRows(kind, owner),
      (rows: HealthRecords[Kind][]) => rows.filter((row) => !isDeletedRecord(recordForm(kind), row)),
    );
  }

  get rows(): HealthRecords[Kind][] {
    return this.data ?? [];
  }
}
