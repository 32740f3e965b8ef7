import { makeAutoObservable, runInAction } from 'mobx';
import { isGone, recordForm, type HealthRecords } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import { askForOthers } from '@/services/othersRecords';
import type { Asked } from '@/services/requestHelpers';

/** What a caregiver may read, as requests call it. */
const shared = { appointment: 'appointments', condition: 'conditions' };
export type SharedRecord = keyof typeof shared;

/** The records of somebody whom the person looks after, to read. They go with the page: the phone keeps nothing of them. */
export class OthersRecords<Kind extends SharedRecord = SharedRecord> {
  rows: HealthRecords[Kind][] = [];
  /** How the last request for them went; null while it is under way. */
  outcome: Asked['outcome'] | null = null;

  constructor(
    private readonly kind: Kind,
    /** The number of their account. */
    readonly owner: Id | string,
  ) {
    makeAutoObservable<this, 'kind'>(this, { kind: false, owner: false }, { autoBind: true, deep: false });
  }

  async load(): Promise<void> {
    this.outcome = null;
    const asked = await askForOthers(shared[this.kind], this.owner);
    const rows = asked.outcome === 'answered' && Array.isArray(asked.data) ? asked.data : null;
    const form = recordForm(this.kind);
    runInAction(() => {
      // Whoever may no longer see them keeps nothing on the page either.
      if (rows || asked.outcome !== 'offline') this.rows = (rows ?? []).filter((row) => !isGone(form, row));
      this.outcome = asked.outcome === 'answered' && !rows ? 'refused' : asked.outcome;
    });
  }
}
