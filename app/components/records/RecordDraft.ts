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

/** What has to be mended, in words, by the field beside which they stand. */
export type Problems<Row> = { [Field in keyof Row]?: string };

/** What is measured when one is added, changed and deleted. */
const traces: Record<HealthRecordKind, readonly [string, string, string]> = {
  appointment: ['appointment_add', 'appointment_update', 'appointment_delete'],
  condition: ['condition_add', 'condition_edit', 'condition_delete'],
  dose: ['immunity_add', 'immunity_edit', 'immunity_delete'],
  labReport: ['labs_add', 'labs_edit', 'labs_delete'],
  prompt: ['prompt_add', 'prompt_edit', 'prompt_delete'],
};

/**
 * A health record while it is made or changed. It holds only what the person has changed: all else is the record as the
 * phone has it by now, whoever changed it.
 *
 * A kind extends it: `problemsIn` says what has to be mended, `store` what else a save does. `RecordEditor` draws the
 * page around it. Where several are made on one page, each is a draft, and the page saves them together.
 */
export class RecordDraft<Kind extends HealthRecordKind> {
  changes: Partial<HealthRecords[Kind]> = {};
  /** The person has tried to save: what is wrong is said from then on. */
  isTried = false;
  /** Saved or removed: the page is on its way out, and shows what it showed. */
  isDone = false;

  constructor(
    readonly kind: Kind,
    /** Its number, which may come from an address. Without one, a new record is made. */
    private readonly id?: Id | string,
    /** What a new one begins with. Nobody has to be asked before that is lost. A getter gives today until the first change. */
    private start: Partial<HealthRecords[Kind]> = {},
  ) {
    makeObservable(this, {
      changes: observableRef,
      isTried: observable,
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

  /** As the phone has it; nothing when it was deleted meanwhile. */
  get saved(): HealthRecords[Kind] | undefined {
    if (this.id === undefined) return undefined;
    const id = currentId(Number(this.id));
    const field = recordForm(this.kind).id as keyof HealthRecords[Kind];
    return healthRecordsIn(records, this.kind).find((row) => sameId(row[field], id));
  }

  get isGone(): boolean {
    return !this.isNew && !this.saved && !this.isDone;
  }

  /** As it stands on the page. */
  get record(): Partial<HealthRecords[Kind]> {
    return { ...(this.saved ?? this.start), ...this.changes };
  }

  /** What is set back to as it was, is no change. */
  change(fields: Partial<HealthRecords[Kind]>) {
    // Begun in the evening, it stays of that day.
    this.start = { ...this.start };
    const before: Partial<HealthRecords[Kind]> = this.saved ?? this.start;
    const isOther = ([field, value]: [string, unknown]) =>
      !isSame(before[field as keyof HealthRecords[Kind]] ?? '', value ?? '');
    const changes = Object.entries({ ...this.changes, ...fields }).filter(isOther);
    this.changes = Object.fromEntries(changes) as Partial<HealthRecords[Kind]>;
  }

  /** There is something to lose. */
  get canSave(): boolean {
    return !this.isDone && (Object.keys(this.changes).length > 0 || this.isOtherwiseChanged);
  }

  /** For a kind whose page also changes what isn't in the record. */
  protected get isOtherwiseChanged(): boolean {
    return false;
  }

  /** What has to be mended, once the person has tried to save. */
  get problems(): Problems<HealthRecords[Kind]> {
    return this.isTried && !this.isDone ? this.problemsIn(this.record) : {};
  }

  protected problemsIn(_record: Partial<HealthRecords[Kind]>): Problems<HealthRecords[Kind]> {
    return {};
  }

  /** Whether it can be saved as it is. What has to be mended says so from now on. */
  check(): boolean {
    runInAction(() => (this.isTried = true));
    return Object.keys(this.problemsIn(this.record)).length === 0;
  }

  /** False when something has to be mended first, or when it is saved already; all that was typed stays. */
  async save(): Promise<boolean> {
    if (this.isDone || !this.check()) return false;
    const [add, edit] = traces[this.kind];
    const changes = trimmed(this.changes);
    return this.finish(this.isNew ? add : edit, () => this.store(changes));
  }

  /** Writes what the person has said. Gives the record's number. */
  protected async store(changes: Partial<HealthRecords[Kind]>): Promise<Id> {
    const { kind, saved, start } = this;
    if (!saved) return (await healthRecords.add(kind, [{ ...start, ...changes }]))[0];
    const id = saved[recordForm(kind).id as keyof HealthRecords[Kind]] as Id;
    if (Object.keys(changes).length > 0) await healthRecords.edit(kind, id, changes);
    return id;
  }

  remove(): Promise<boolean> {
    return this.finish(traces[this.kind][2], () => this.erase());
  }

  protected async erase(): Promise<unknown> {
    return healthRecords.remove(this.kind, Number(this.id));
  }

  /** Once, however often the button is pressed. */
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

/** Without the blanks around what was typed. */
const trimmed = <Fields extends object>(fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, typeof value === 'string' ? value.trim() : value]),
  ) as Fields;
