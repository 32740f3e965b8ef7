import { addRecords, editRecord, removeRecord } from '@/domain/changes/recordChanges';
import type { HealthRecordKind } from '@/domain/records/healthRecords';
import type { Entry } from '@/domain/records/savePaths';
import type { Id } from '@/domain/records/records';
import type { Write } from '@/domain/records/writes';
import { offlineWrite } from './offlineWrite';

/**
 * Appointments, lab reports, vaccine doses, conditions and writing prompts. `entry` is what the request says of the
 * record, without ids; `local` what only the phone must know to show it (see the rule of its path).
 */
export const healthRecords = {
  /** Resolves with the numbers that the records have until the service gives them theirs. */
  async add(kind: HealthRecordKind, entries: Entry[], local?: Write['local']): Promise<Id[]> {
    let ids: Id[] = [];
    await offlineWrite({ patches: (changes) => (ids = addRecords(changes, kind, entries, local)) });
    return ids;
  },

  edit: (kind: HealthRecordKind, id: Id, entry: Entry, local?: Write['local']): Promise<void> =>
    offlineWrite({ patches: (changes) => editRecord(changes, kind, id, entry, local) }),

  remove: (kind: HealthRecordKind, id: Id): Promise<void> =>
    offlineWrite({ patches: (changes) => removeRecord(changes, kind, id) }),
};
