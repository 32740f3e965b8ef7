import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import type { FactorCategory, CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { updateFactorReminders } from '@/domain/changes/factorReminders';
import type { Write } from '@/domain/records/writes';
import { offlineWrite } from '@/services/offlineWrite';
import GlobalStore from '@/store/GlobalStore';

type Row = FactorCategory | CatalogueFactor;

interface DraftRules<Item extends Row> {
  /** Returns the category or factor as it is stored now. */
  getSaved: () => Item;
  /** Returns what the user has to correct before saving. */
  findProblem: (row: Item) => string | undefined;
  createWrite: (row: Item, changes: Partial<Item>) => Write;
}

/** Renames the factor in the check-in that the user is entering. */
const renameInCheckIn = (row: Row) => GlobalStore.checkIn.renameFactors('data' in row ? row.data : [row]);

/** The unsaved changes of a category or a factor, which may be new. */
export class FactorDraft<Item extends Row> {
  changes: Partial<Item> = {};
  /** From then on, problems are shown. */
  hasTriedToSave = false;

  constructor(private readonly rules: DraftRules<Item>) {
    makeObservable(this, {
      changes: observableRef,
      hasTriedToSave: observable,
      row: computed,
      change: action,
    });
  }

  get row(): Item {
    return { ...this.rules.getSaved(), ...this.changes };
  }

  /** Changes fields. A field that gets its stored value again doesn't count as changed. */
  change(fields: Partial<Item>) {
    const saved = this.rules.getSaved();
    const isChanged = ([field, value]: [string, unknown]) => saved[field as keyof Item] !== value;
    this.changes = Object.fromEntries(
      Object.entries({ ...this.changes, ...fields }).filter(isChanged),
    ) as Partial<Item>;
  }

  get canSave(): boolean {
    return Object.keys(this.changes).length > 0;
  }

  get problem(): string | undefined {
    return this.hasTriedToSave ? this.rules.findProblem(this.row) : undefined;
  }

  /**
   * Saves the changes. Resolves to false, and keeps them, if the user has to correct something or the
   * phone couldn't store them.
   */
  async save(): Promise<boolean> {
    runInAction(() => (this.hasTriedToSave = true));
    return !this.problem && this.store(this.changes);
  }

  /**
   * Deletes the category or factor with its reminders. Resolves to false if the phone couldn't store that.
   */
  remove(): Promise<boolean> {
    return this.store({ isDeleted: 1 } as Partial<Item>);
  }

  /** Stores the changes, also in the reminders of the factor. If that fails, the unsaved changes return. */
  private async store(changes: Partial<Item>): Promise<boolean> {
    const typedChanges = this.changes;
    const saved = this.rules.getSaved();
    const stored = offlineWrite({
      request: this.rules.createWrite(saved, changes),
      patches: (tx) => updateFactorReminders(tx, saved, changes),
    });
    runInAction(() => {
      this.changes = {};
      this.hasTriedToSave = false;
    });
    if (!(await storeOrRestore(stored, () => (this.changes = typedChanges)))) return false;
    if (!changes.isDeleted) renameInCheckIn(this.rules.getSaved());
    return true;
  }
}
