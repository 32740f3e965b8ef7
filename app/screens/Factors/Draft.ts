import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import type { FactorCategory, CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { updateFactorReminders } from '@/domain/changes/factorReminders';
import type { Write } from '@/domain/records/writes';
import { offlineWrite } from '@/services/offlineWrite';
import GlobalStore from '@/store/GlobalStore';

type Row = FactorCategory | CatalogueFactor;

interface DraftRules<Of extends Row> {
  /** As the records have it by now. */
  saved: () => Of;
  /** What has to be mended before it can be saved, in words. */
  problemOf: (row: Of) => string | undefined;
  write: (row: Of, changes: Partial<Of>) => Write;
}

/** What is chosen in a check-in under way is called by its new name. */
const followInCheckIn = (row: Row) => GlobalStore.checkIn.renameFactors('data' in row ? row.data : [row]);

/** A category or a factor while it is made or changed. It holds only what the person has changed. */
export class Draft<Of extends Row> {
  changes: Partial<Of> = {};
  /** The person has tried to save: what is wrong is said from then on. */
  isTried = false;

  constructor(private readonly rules: DraftRules<Of>) {
    makeObservable(this, {
      changes: observableRef,
      isTried: observable,
      row: computed,
      change: action,
    });
  }

  get row(): Of {
    return { ...this.rules.saved(), ...this.changes };
  }

  /** What is set back to as it was, is no change. */
  change(fields: Partial<Of>) {
    const saved = this.rules.saved();
    const isOther = ([field, value]: [string, unknown]) => saved[field as keyof Of] !== value;
    this.changes = Object.fromEntries(
      Object.entries({ ...this.changes, ...fields }).filter(isOther),
    ) as Partial<Of>;
  }

  get canSave(): boolean {
    return Object.keys(this.changes).length > 0;
  }

  get problem(): string | undefined {
    return this.isTried ? this.rules.problemOf(this.row) : undefined;
  }

  /** False when something has to be mended first, or the phone could not store it: all that was typed stays. */
  async save(): Promise<boolean> {
    runInAction(() => (this.isTried = true));
    return !this.problem && this.keep(this.changes);
  }

  remove(): Promise<boolean> {
    return this.keep({ isDeleted: 1 } as Partial<Of>);
  }

  private async keep(changes: Partial<Of>): Promise<boolean> {
    const typed = this.changes;
    const saved = this.rules.saved();
    const stored = offlineWrite({
      request: this.rules.write(saved, changes),
      patches: (tap) => updateFactorReminders(tap, saved, changes),
    });
    runInAction(() => {
      this.changes = {};
      this.isTried = false;
    });
    if (!(await storeOrRestore(stored, () => (this.changes = typed)))) return false;
    if (!changes.isDeleted) followInCheckIn(this.rules.saved());
    return true;
  }
}
