import { removeVaccine } from '@/domain/changes/removeVaccine';
import { addRecords, editRecord, removeRecord } from '@/domain/changes/recordChanges';
import { timeText } from '@/domain/basics/dates';
import type { HealthRecordKind, HealthRecords } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import type { Vaccine } from '@/domain/records/vaccines';
import { session } from './data';
import { offlineWrite } from './offlineWrite';

/**
 * Adds, edits and removes health records: appointments, lab reports, vaccine doses, conditions and writing
 * prompts.
 */
export const healthRecords = {
  /** Adds records, and resolves with their local ids. */
  async add<Kind extends HealthRecordKind>(
    kind: Kind,
    added: readonly Partial<HealthRecords[Kind]>[],
  ): Promise<Id[]> {
    let ids: Id[] = [];
    const user = await session.storedUser();
    const author = { userId: user?.user_id, time: timeText(new Date()) };
    await offlineWrite({ patches: (tx) => (ids = addRecords(tx, kind, added, author)) });
    return ids;
  },

  /** Changes only the fields in `changes`. */
  edit: <Kind extends HealthRecordKind>(
    kind: Kind,
    id: Id,
    changes: Partial<HealthRecords[Kind]>,
  ): Promise<void> => offlineWrite({ patches: (tx) => editRecord(tx, kind, id, changes) }),

  remove: (kind: HealthRecordKind, id: Id): Promise<void> =>
    offlineWrite({ patches: (tx) => removeRecord(tx, kind, id) }),

  /** Removes a vaccine with all its doses. */
  removeVaccine: (vaccine: Vaccine): Promise<void> =>
    offlineWrite({ patches: (tx) => removeVaccine(tx, vaccine) }),
};
