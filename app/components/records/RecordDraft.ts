import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { storeOrRestore } from '../sheets/storeOrRestore';
import { isSame, sameId } from '@/domain/basics/same';
import {
  healthRecordsIn,
  recordForm,
  type HealthRecordKind,
  type HealthRecords,
} from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import { startTrace } from '@/services/analytics';
import { healthRecords } from '@/services/healthRecords';
import { currentId, records } from '@/store/records';

/** Error messages by field. */
export type Problems<Row> = { [Field in keyof Row]?: string };

/** The names of the performance traces for adding, changing and deleting. */
const traces: Record<HealthRecordKind, readonly [string, string, string]> = {
  appointment: ['appointment_add', 'appointment_update', 'appointment_delete'],
  condition: ['condition_add', 'condition_edit', 'condition_delete'],
  dose: ['immunity_add', 'immunity_edit', 'immunity_delete'],
  labReport: ['labs_add', 'labs_edit', 'labs_delete'],
  prompt: ['prompt_add', 'prompt_update', 'prompt_delete'],
};

/**
 * A health record that is being created or edited. It holds only the user's changes. All other fields come
 * from the stored record, even if another phone changes it meanwhile.
 *
 * Each kind has a subclass: `problemsIn` validates the record, and `store` can save more than the record
 * itself. `RecordEditor` draws the page. If a page creates several records, each has its own draft, and the
 * page saves them together.
 */
export class RecordDraft<Kind extends HealthRecordKind> {
  changes: Partial<HealthRecords[Kind]> = {};
  /** True after the first attempt to save. Error messages show from then on. */
  wasSaveTried = false;
  /** True after saving or deleting. The page then keeps its content while it closes. */
  isDone = false;

  constructor(
    readonly kind: Kind,
    /** The id of the record, which may come from a link. Undefined for a new one. */
    private readonly id?: Id | string,
    /**
     * The initial values of a new record, which can be discarded without asking. A getter returns the current
     * day until the first change.
     */
    private start: Partial<HealthRecords[Kind]> = {},
  ) {
    makeObservable(this, {
      changes: observableRef,
      wasSaveTried: observable,
      isDone: observable,
      saved: computed,
      record: computed,
      canSave: computed,
      problems: computed,
      change: action,
    });
    this.change = this.change.bind(this);
    this.save = this.save.bind(this);
  }

  get isNew(): boolean {
    return this.id === undefined;
  }

  /** The stored record. Undefined if it was deleted meanwhile. */
  get saved(): HealthRecords[Kind] | undefined {
    if (this.id === undefined) return undefined;
    const id = currentId(Number(this.id));
    const field = recordForm(this.kind).id as keyof HealthRecords[Kind];
    return healthRecordsIn(records, this.kind).find((row) => sameId(row[field], id));
  }

  /** True if the record was deleted on another phone. */
  get isGone(): boolean {
    return !this.isNew && !this.saved && !this.isDone;
  }

  /** The record with the user's changes. */
  get record(): Partial<HealthRecords[Kind]> {
    return { ...(this.saved ?? this.start), ...this.changes };
  }

  /** Changes fields. A field that is set back to its stored value no longer counts as changed. */
  change(fields: Partial<HealthRecords[Kind]>) {
    // Evaluate getters now, so that a record started in the evening keeps its day.
    this.start = { ...this.start };
    const before: Partial<HealthRecords[Kind]> = this.saved ?? this.start;
    const isOther = ([field, value]: [string, unknown]) =>
      !isSame(before[field as keyof HealthRecords[Kind]] ?? '', value ?? '');
    const changes = Object.entries({ ...this.changes, ...fields }).filter(isOther);
    this.changes = Object.fromEntries(changes) as Partial<HealthRecords[Kind]>;
  }

  /** True if there are unsaved changes. */
  get canSave(): boolean {
    return !this.isDone && (Object.keys(this.changes).length > 0 || this.isOtherwiseChanged);
  }

  /** Override it if the page also changes things outside the record. */
  protected get isOtherwiseChanged(): boolean {
    return false;
  }

  /** The error messages, once the user has tried to save. */
  get problems(): Problems<HealthRecords[Kind]> {
    return this.wasSaveTried && !this.isDone ? this.problemsIn(this.record) : {};
  }

  protected problemsIn(_record: Partial<HealthRecords[Kind]>): Problems<HealthRecords[Kind]> {
    return {};
  }

  /** Returns whether the record is valid. Shows error messages from then on. */
  validate(): boolean {
    runInAction(() => (this.wasSaveTried = true));
    return Object.keys(this.problemsIn(this.record)).length === 0;
  }

  /** Saves the record. Returns false if it is invalid or already saved. The user's input stays. */
  async save(): Promise<boolean> {
    if (this.isDone || !this.validate()) return false;
    const [add, edit] = traces[this.kind];
    const changes = trimTexts(this.changes);
    return this.finish(this.isNew ? add : edit, () => this.store(changes));
  }

  /** Stores the changes. Returns the record's id. */
  protected async store(changes: Partial<HealthRecords[Kind]>): Promise<Id> {
    const { kind, saved, start } = this;
    if (!saved) return (await healthRecords.add(kind, [{ ...start, ...changes }]))[0];
    const id = saved[recordForm(kind).id as keyof HealthRecords[Kind]] as Id;
    if (Object.keys(changes).length > 0) await healthRecords.edit(kind, id, changes);
    return id;
  }

  /** Deletes the record. The page has asked before. Returns false if storing failed. */
  remove(): Promise<boolean> {
    return this.finish(traces[this.kind][2], () => this.erase());
  }

  protected async erase(): Promise<unknown> {
    return healthRecords.remove(this.kind, Number(this.id));
  }

  /**
   * Runs `write`, but only once, even if the user presses the button repeatedly. If the phone can't
   * store the result, returns false, and the user's changes come back.
   */
  private async finish(traceName: string, write: () => Promise<unknown>): Promise<boolean> {
    if (this.isDone) return false;
    const trace = startTrace(traceName);
    const { changes } = this;
    runInAction(() => {
      this.isDone = true;
      this.changes = this.record;
    });
    const wasStored = await storeOrRestore(write(), () => Object.assign(this, { isDone: false, changes }));
    trace.stop();
    return wasStored;
  }
}

/** Trims all texts. */
const trimTexts = <Fields extends object>(fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, typeof value === 'string' ? value.trim() : value]),
  ) as Fields;
