import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { itemTitle, nameKey, hasSameMeaning } from '@/domain/catalogues/displayName';
import { isAboutSelfHarm } from '@/domain/catalogues/selfHarm';
import { storedName } from '@/domain/catalogues/storedName';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { logKindOf } from '@/domain/logKinds';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName, toNameField } from '@/domain/planItems/listedItems';
import { planName } from '@/domain/plans/planList';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import translations, { fill } from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { fetchPlanSuggestions, planSuggestions } from '@/store/planSuggestions';
import { removeFromPlan } from '@/store/removeItem';
import { showToast } from '../sheets/Toast';
import type { ItemsStep } from './ItemsStep';

const maxChips = 6;

/** Finds items by name for a check-in step, and adds missing ones to the plan. */
export class ItemSearch {
  /** An entry whose item isn't in the plan. */
  unplanned: ItemRow | null = null;
  /** True while the app asks whether to add that item to the plan. */
  isAskingForPlan = false;
  /** The keys of rows whose items were added to the plan here and removed again by "Undo". */
  private readonly removedAgain = new Set<string>();

  constructor(private readonly step: ItemsStep) {
    makeObservable(this, {
      unplanned: observableRef,
      isAskingForPlan: observable,
      itemsByName: computed,
      names: computed,
      closePlanQuestion: action,
    });
  }

  private get kind(): TrackerKind {
    return this.step.kind;
  }

  // ---------------------------------------------------------------- search

  private get suggested(): SuggestedItem[] {
    const { planId } = this.step;
    return planId === undefined ? [] : planSuggestions(planId, this.kind);
  }

  /** Returns items that are often tracked in such a plan, except those listed here from other plans. */
  get suggestions(): SuggestedItem[] {
    const isListedFromOtherPlan = ({ name }: SuggestedItem) =>
      this.step.itemsOfOtherPlans.some((item) => hasSameMeaning(recordName(item), name));
    return this.suggested.filter((item) => !isListedFromOtherPlan(item)).slice(0, maxChips);
  }

  fetchPlanSuggestions() {
    const { planId } = this.step;
    if (planId !== undefined) void fetchPlanSuggestions(planId, this.kind);
  }

  /** The items for the search field by `nameKey`, including those of the plan. */
  get itemsByName(): ReadonlyMap<string, TypeaheadItem> {
    const { items, itemsOfOtherPlans, rules, planId } = this.step;
    const titleOf = (item: ItemRow) => itemTitle(this.kind, recordName(item));
    const planNames = items.map((item) => ({ ...item, name: titleOf(item), ...rules.searchFields?.(item) }));
    // From items of other plans, take only the name. Their dose may be a child's.
    const otherNames = itemsOfOtherPlans.map((item) => ({ name: titleOf(item) }));
    const itemsByName = new Map<string, TypeaheadItem>();
    for (const item of [
      ...this.suggested,
      ...planNames,
      ...rules.catalogue(planId),
      ...otherNames,
    ] as TypeaheadItem[]) {
      const key = nameKey(item.name);
      const known = itemsByName.get(key);
      // Add the catalogue's other names, so that the plan's item is found by all of them.
      if (!known) itemsByName.set(key, item);
      else if (item.tradenames) itemsByName.set(key, { ...known, tradenames: item.tradenames });
    }
    return itemsByName;
  }

  /** The names for the search field, each once. */
  get names(): TypeaheadItem[] {
    return [...this.itemsByName.values()].map((item, place) => ({ ...item, id: item.id ?? -place }));
  }

  // ---------------------------------------------------------------- choosing

  /**
   * Ticks the item of that name and highlights its row. If only another plan has it, offers to add it to
   * this one. Missing items are added to the plan, unless a setting says to ask first: then only the
   * entry is created. `opensCard` is false if another card has to stay open. Returns the row's key.
   */
  async tickByName(chosen: SuggestedItem, opensCard: boolean): Promise<string | undefined> {
    const known = this.findLineToTick(chosen);
    if (known) return this.tickAndHighlight(known, chosen, opensCard);
    if (this.asksBeforeAdding) return this.tickUnplanned(this.createItem(chosen));
    const line = await this.addToPlan(chosen, opensCard);
    if (line) this.showAddedWithUndo(line.name, (added) => removeFromPlan(this.kind, added));
    return line?.key;
  }

  /** Returns the row that is ticked if the user chooses this item. Undefined if the item is added to the plan first. */
  findLineToTick(chosen: SuggestedItem): ItemLine | undefined {
    const line = this.step.findLineOf(chosen);
    return line && this.wasRemovedAgain(line) ? undefined : line;
  }

  /**
   * True if the item was added here and removed by "Undo", and isn't ticked now. Choosing it again adds
   * it again.
   */
  private wasRemovedAgain({ key, item, place }: ItemLine): boolean {
    return !item && place < 0 && this.removedAgain.has(key);
  }

  /**
   * Ticks a listed row and highlights it. If the item is only in another plan, offers to add it to this
   * one, and ticks nothing new.
   */
  private tickAndHighlight(line: ItemLine, chosen: SuggestedItem, opensCard: boolean): string {
    const isOfOtherPlan = line.otherPlan !== undefined;
    // An item of another plan is only ticked if it already has an entry. Otherwise the user has to tick it.
    if (!isOfOtherPlan || line.place >= 0) this.tickWithCard(opensCard, () => this.step.tick(line));
    this.step.highlight(line.key);
    if (isOfOtherPlan) this.offerToAddHere(line, chosen, opensCard);
    return line.key;
  }

  /** Adds the item to the plan and ticks it. Returns its row. */
  private async addToPlan(chosen: SuggestedItem, opensCard: boolean): Promise<ItemLine | undefined> {
    await planItems.add(this.kind, [this.createItem(chosen)]);
    const line = this.step.findLineNamed(chosen.name);
    if (line) this.tickWithCard(opensCard, () => this.step.tickAddedItem(line));
    return line;
  }

  /**
   * Runs `tick`, which opens the item's card. If `opensCard` is false, the card that was open stays open
   * instead.
   */
  private tickWithCard(opensCard: boolean, tick: () => void) {
    const { openKey } = this.step;
    runInAction(() => {
      tick();
      if (!opensCard) this.step.openKey = openKey;
    });
  }

  /** Returns a new item with the chosen name, with the fields that the catalogue has for it. */
  createItem(chosen: SuggestedItem): ItemRow {
    const { planId, rules, now } = this.step;
    const catalogueItem = this.itemsByName.get(nameKey(chosen.name));
    const code = chosen.icon_unicode || catalogueItem?.icon_unicode;
    const named = toNameField(this.kind, storedName(this.kind, chosen.name));
    const defaultItem = { ...named, icon_unicode: code ?? '', icon_type: code ? 1 : 0 };
    return {
      stack_id: planId,
      from_log: 1,
      ...(rules.newItem?.(chosen, { catalogueItem, defaultItem, now }) ?? defaultItem),
    };
  }

  /**
   * Offers in a toast to add the item of another plan's row to this plan, too. Ticks it here, unless the user has
   * meanwhile ticked that row: the item would be logged twice.
   */
  private offerToAddHere({ key }: ItemLine, chosen: SuggestedItem, opensCard: boolean) {
    const name = this.nameInPlan(chosen.name);
    const add = async () => {
      const isLogged = (this.step.findLine(key)?.place ?? -1) >= 0;
      if (isLogged) return planItems.add(this.kind, [this.createItem(chosen)]);
      this.step.forgetInput(key);
      await this.addToPlan(chosen, opensCard);
      // Its row now takes the typed amount, or asks for the unit.
      await this.step.tickByName(chosen, opensCard);
    };
    const action = { text: translations.add, onPress: () => void add() };
    showToast(fill(translations.alert_add_to_plan, { name }), { kind: 'info', action, staysOnScreen: true });
  }

  /**
   * Shows a toast whose "Undo" removes the item from the plan, and unticks its row. The entry stays if the
   * user has changed it.
   */
  showAddedWithUndo(name: string, remove: (item: ItemRow) => Promise<void>) {
    const removeAddedItem = () => {
      const { step } = this;
      const lines = step.lines.filter(
        (candidate) => candidate.otherPlan === undefined && hasSameMeaning(candidate.name, name),
      );
      const [line] = lines;
      if (!line?.item) return;
      const addedEntries = lines
        .filter((added) => step.isJustAdded(added))
        .map(({ place }) => step.entries[place]);
      void remove(line.item);
      for (const entry of addedEntries) {
        // Keep the row visible, in case the user only doesn’t want the item in the plan.
        const untickedLine = step.lines.find(({ place }) => step.entries[place] === entry)!;
        step.toggleTick(untickedLine);
        this.removedAgain.add(untickedLine.key);
      }
    };
    const action = { text: translations.today_undo, onPress: removeAddedItem };
    // The usual text "✓ Want to die is in your plan now" would be terrible here.
    if (isAboutSelfHarm(name)) return showToast(translations.item_added, { kind: 'info', action });
    showToast(fill(translations.item_joined, { name: this.nameInPlan(name) }), { action });
  }

  /** Returns the name with the plan's name, "Paracetamol (Ben)", if there are several plans. */
  nameInPlan(name: string): string {
    const { plan } = this.step;
    const title = itemTitle(this.kind, name);
    return plan && GlobalStore.responses.planlist.length > 1 ? `${title} (${planName(plan)})` : title;
  }

  // ---------------------------------------------------------------- asking before adding to the plan

  /**
   * True if a setting says to ask before adding an item to the plan. Only items that are identified by
   * name can be logged without being in the plan.
   */
  private get asksBeforeAdding(): boolean {
    return GlobalStore.isCheckinAdd && !logKindOf(this.kind).itemIds;
  }

  /** Ticks an item that isn't in the plan, and asks whether to add it. Returns the key of its row. */
  private tickUnplanned(item: ItemRow): string {
    const { step } = this;
    // `joined` has to be set before the typed amount: "coffee 2" clears it, as the plan keeps a single cup.
    step.add(-1, { ...step.createEntry(item), joined: true });
    const [{ key }] = step.lines;
    runInAction(() => {
      step.openKey = key;
      this.unplanned = item;
      this.isAskingForPlan = true;
    });
    return key;
  }

  closePlanQuestion() {
    this.isAskingForPlan = false;
  }

  /** Adds the ticked item to the plan. Called after the user has agreed. */
  addUnplannedToPlan() {
    if (this.unplanned) void planItems.add(this.kind, [this.unplanned]);
  }
}
