import { makeAutoObservable, observableRef } from 'mobx';
import { storeOrRestore } from '../sheets/storeOrRestore';
import { nameKey, readsAs } from '@/domain/catalogues/displayName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { isShownField } from '@/domain/plans/planView';
import { planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { alreadyInPlan, ItemDraft, tellAdded } from './ItemDraft';
import type { ItemParams } from '@/domain/catalogues/route';
import type { TypedName } from './NameField';

/** Several new items of one plan, each with its own fields, saved together. The newest stands first. */
export class NewItems {
  drafts: readonly ItemDraft[] = [];
  /** In the field for names, and no item yet. */
  name = '';
  /** Why the last name was not taken, in words. */
  problem?: string = undefined;
  private planId?: Id | string;
  private readonly forReminder?: boolean;
  private typed?: TypedName = undefined;

  constructor(
    readonly kind: TrackerKind,
    { plan_id, forReminder }: ItemParams,
  ) {
    this.planId = plan_id;
    this.forReminder = forReminder;
    makeAutoObservable(this, { kind: false, drafts: observableRef }, { autoBind: true, deep: false });
  }

  /** A chosen name becomes an item, and the field is free for the next one. */
  readonly collects = true;

  get plan(): PlanListEntry | undefined {
    return planOrFirst(GlobalStore.responses.planlist, journal.currentId(Number(this.planId)));
  }

  setPlan(planId: Id) {
    this.planId = planId;
    for (const draft of this.drafts) draft.setPlan(planId);
  }

  /** The text becomes an item when it is chosen, or when all is saved. */
  setName(text: string, typed?: TypedName) {
    this.name = text;
    this.typed = typed;
    this.problem = undefined;
  }

  get names(): readonly string[] {
    return this.drafts.map(({ name }) => name);
  }

  has(name: string): boolean {
    return this.names.some((one) => readsAs(one, name));
  }

  /** Makes an item that begins with these fields, unless there is one of that name: then `problem` says so. */
  take(fields: ItemRow) {
    const name = recordName(fields).trim();
    this.name = '';
    this.problem = name ? this.clashOf(name) : translations.item_needs_name;
    if (this.problem) return;
    const { forReminder } = this;
    const draft = new ItemDraft(this.kind, { plan_id: this.plan?.key, forReminder }, { among: this });
    draft.take(fields);
    // What has to be mended stays in sight.
    for (const other of this.drafts) if (other.mistakes.isEmpty) other.setOpen(false);
    this.drafts = [draft, ...this.drafts];
  }

  /** The plan has one of that name, or will have it. */
  isTaken(name: string): boolean {
    return this.clashOf(name) !== undefined;
  }

  private clashOf(name: string): string | undefined {
    const isIt = (one: string) => readsAs(one, name);
    const known = listedItems(records, this.kind, this.plan?.key).map(recordName).find(isIt);
    if (known) return alreadyInPlan(this.kind, known);
    return this.has(name) ? alreadyInPlan(this.kind, name) : undefined;
  }

  /** Names that are not to be offered any more, by `nameKey`. A built-in measurement that is off comes back by its own. */
  get taken(): ReadonlySet<string> {
    const isOn = (item: ItemRow) =>
      this.kind !== 'measurement' || isShownField({ ...item, name: recordName(item) }, GlobalStore);
    const listed = listedItems(records, this.kind, this.plan?.key).filter(isOn).map(recordName);
    return new Set([...listed, ...this.names].map(nameKey));
  }

  remove(draft: ItemDraft) {
    this.drafts = this.drafts.filter((other) => other !== draft);
  }

  /** There is something to save, or to lose. */
  get canSave(): boolean {
    return this.drafts.length > 0 || this.name.trim() !== '';
  }

  /** False when something has to be mended first; all that was typed stays. */
  async save(goOn?: () => unknown): Promise<boolean> {
    if (this.name.trim()) {
      this.problem = this.typed?.doubt;
      if (this.problem) return false;
      this.typed?.take();
      // Its fields say what it lacks as soon as they are drawn.
      await new Promise((drawn) => setTimeout(drawn));
    }
    return this.saveAll(goOn);
  }

  private async saveAll(goOn?: () => unknown): Promise<boolean> {
    const { kind, drafts } = this;
    // A name that was refused is no item: the others are saved.
    if (drafts.length === 0) return !this.problem;
    if (!drafts.every((draft) => draft.check(goOn))) return false;
    // Lists show the one that was added last on top, as this page does.
    const stored = planItems.add(kind, drafts.map(({ item }) => item).reverse());
    this.drafts = [];
    tellAdded(kind);
    return storeOrRestore(stored, () => (this.drafts = drafts));
  }
}
