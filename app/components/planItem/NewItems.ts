import { makeAutoObservable, observableRef } from 'mobx';
import { storeOrRestore } from '../sheets/storeOrRestore';
import { nameKey, hasSameMeaning } from '@/domain/catalogues/displayName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { isShownMeasurement } from '@/domain/plans/planView';
import { findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { alreadyInPlanText, ItemDraft, rememberLastAdded } from './ItemDraft';
import type { ItemParams } from '@/domain/catalogues/route';
import type { TypedName } from './NameField';

/** Several new items of one plan that are saved together, newest first. */
export class NewItems {
  drafts: readonly ItemDraft[] = [];
  /** The text in the field for names. */
  name = '';
  /** The error message for the last name. */
  problem?: string = undefined;
  private planId?: Id | string;
  private readonly forReminder?: boolean;
  private typedName?: TypedName = undefined;

  constructor(
    readonly kind: TrackerKind,
    { plan_id, forReminder, unsaved }: ItemParams,
  ) {
    this.planId = plan_id;
    this.forReminder = forReminder;
    makeAutoObservable(this, { kind: false, drafts: observableRef }, { autoBind: true, deep: false });
    if (!unsaved) return;
    const { planId, drafts } = JSON.parse(unsaved);
    this.planId = planId;
    this.drafts = drafts.map(this.createDraft);
  }

  /** The new items, for `ItemParams`. */
  get unsaved(): string {
    return JSON.stringify({ planId: this.planId, drafts: this.drafts.map((draft) => draft.unsaved) });
  }

  private createDraft(unsaved?: string): ItemDraft {
    const params = { plan_id: this.plan?.key, forReminder: this.forReminder, unsaved };
    return new ItemDraft(this.kind, params, { siblings: this });
  }

  /** Tells `NameField` to clear itself after each chosen name. */
  readonly addsSeveral = true;

  get plan(): PlanListEntry | undefined {
    return findPlanOrFirst(GlobalStore.responses.planlist, journal.currentId(Number(this.planId)));
  }

  /** Moves all new items to another plan. */
  setPlan(planId: Id) {
    this.planId = planId;
    for (const draft of this.drafts) draft.setPlan(planId);
  }

  /** Called with the text of the name field. The text becomes an item when the user chooses it or saves. */
  setName(text: string, typedName?: TypedName) {
    this.name = text;
    this.typedName = typedName;
    this.problem = undefined;
  }

  get names(): readonly string[] {
    return this.drafts.map(({ name }) => name);
  }

  /** True if one of the new items has this name. */
  hasDraft(name: string): boolean {
    return this.names.some((draftName) => hasSameMeaning(draftName, name));
  }

  /** Adds an item with these fields. If the name is missing or already used, sets `problem` instead. */
  chooseName(fields: ItemRow) {
    const name = recordName(fields).trim();
    this.name = '';
    this.problem = name ? this.findUsedNameError(name) : translations.item_needs_name;
    if (this.problem) return;
    const draft = this.createDraft();
    draft.chooseName(fields);
    // Fold the other items, but for those with mistakes.
    for (const other of this.drafts) if (other.mistakes.isEmpty) other.setOpen(false);
    this.drafts = [draft, ...this.drafts];
  }

  /** True if the plan or one of the new items has the name. */
  hasName(name: string): boolean {
    return this.findUsedNameError(name) !== undefined;
  }

  /** Returns the error message if the plan or one of the new items already has this name. */
  private findUsedNameError(name: string): string | undefined {
    const hasSameName = (otherName: string) => hasSameMeaning(otherName, name);
    const known = listedItems(records, this.kind, this.plan?.key).map(recordName).find(hasSameName);
    if (known) return alreadyInPlanText(this.kind, known);
    return this.hasDraft(name) ? alreadyInPlanText(this.kind, name) : undefined;
  }

  /** The names not to offer, by `nameKey`. Hidden built-in measurements are offered: adding one shows it again. */
  get usedNames(): ReadonlySet<string> {
    // False only for built-in measurements that the user has hidden.
    const isShown = (item: ItemRow) =>
      this.kind !== 'measurement' || isShownMeasurement({ ...item, name: recordName(item) }, GlobalStore);
    const listed = listedItems(records, this.kind, this.plan?.key).filter(isShown).map(recordName);
    return new Set([...listed, ...this.names].map(nameKey));
  }

  /** Removes an item that isn't saved yet. */
  remove(draft: ItemDraft) {
    this.drafts = this.drafts.filter((other) => other !== draft);
  }

  /** True if there are items or a typed name to save. */
  get canSave(): boolean {
    return this.drafts.length > 0 || this.name.trim() !== '';
  }

  /**
   * Saves all new items. Returns false if a mistake has to be corrected first, or if storing failed: the
   * typed values then stay. `retry` saves again: called once the user has answered an open question
   * about a dose.
   */
  async save(retry?: () => unknown): Promise<boolean> {
    if (this.name.trim()) {
      this.problem = this.typedName?.ambiguity;
      if (this.problem) return false;
      this.typedName?.choose();
      // Let the new item's fields render: they register their mistakes.
      await new Promise((drawn) => setTimeout(drawn));
    }
    return this.saveAll(retry);
  }

  /** Saves the new items, but not the text in the name field. `save` describes the result and `retry`. */
  private async saveAll(retry?: () => unknown): Promise<boolean> {
    const { kind, drafts } = this;
    // A refused name didn't become an item and doesn't keep the others from being saved.
    if (drafts.length === 0) return !this.problem;
    if (!drafts.every((draft) => draft.validate(retry))) return false;
    // Lists show the last added item first, as this page does.
    const stored = planItems.add(kind, drafts.map(({ item }) => item).reverse());
    this.drafts = [];
    rememberLastAdded(kind);
    return storeOrRestore(stored, () => (this.drafts = drafts));
  }
}
