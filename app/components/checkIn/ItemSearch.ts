import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { itemTitle, nameKey, readsAs } from '@/domain/catalogues/displayName';
import { speaksOfSelfHarm } from '@/domain/catalogues/selfHarm';
import { storedName } from '@/domain/catalogues/storedName';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { logKindOf } from '@/domain/logKinds';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName, withName } from '@/domain/planItems/listedItems';
import { planName } from '@/domain/plans/planList';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import translations, { fill } from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { fetchSuggestions, planSuggestions } from '@/store/planSuggestions';
import { removeFromPlan } from '@/store/removeItem';
import { showToast } from '../sheets/Toast';
import type { ItemsStep } from './ItemsStep';

const maxChips = 6;

/** Finds items by name and adds missing ones to the plan. */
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
    const isElsewhere = ({ name }: SuggestedItem) =>
      this.step.itemsElsewhere.some((item) => readsAs(recordName(item), name));
    return this.suggested.filter((item) => !isElsewhere(item)).slice(0, maxChips);
  }

  fetchSuggestions() {
    const { planId } = this.step;
    if (planId !== undefined) void fetchSuggestions(planId, this.kind);
  }

  /** Returns the names for the search field, each once, including the plan's items. */
  get names(): TypeaheadItem[] {
    const { items, itemsElsewhere, rules, planId } = this.step;
    const titleOf = (item: ItemRow) => itemTitle(this.kind, recordName(item));
    const own = items.map((item) => ({ ...item, name: titleOf(item), ...rules.shownInSearch?.(item) }));
    // From items of other plans, take only the name. Their dose may be a child's.
    const others = itemsElsewhere.map((item) => ({ name: titleOf(item) }));
    const named = new Map<string, TypeaheadItem>();
    for (const item of [
      ...this.suggested,
      ...own,
      ...rules.catalogue(planId),
      ...others,
    ] as TypeaheadItem[]) {
      const key = nameKey(item.name);
      const known = named.get(key);
      // Add the catalogue's other names, so that the plan's item is found by all of them.
      if (!known) named.set(key, item);
      else if (item.tradenames) named.set(key, { ...known, tradenames: item.tradenames });
    }
    return [...named.values()].map((item, place) => ({ ...item, id: item.id ?? -place }));
  }

  // ---------------------------------------------------------------- choosing

  /**
   * Ticks the item of that name and highlights its row. Missing items are added to the plan, unless a setting
   * says to ask first: then only the entry is created. `unfolds` is false if another card has to stay open.
   * Returns the row's key.
   */
  async choose(chosen: SuggestedItem, unfolds: boolean): Promise<string | undefined> {
    const known = this.step.lineNamed(chosen.name);
    if (known && !this.wasRemovedAgain(known)) return this.show(known, chosen, unfolds);
    if (this.asksBeforePlanning) return this.enterUnplanned(this.itemFor(chosen));
    const line = await this.addToPlan(chosen, unfolds);
    if (line) this.showAddedWithUndo(line.name, (added) => removeFromPlan(this.kind, added));
    return line?.key;
  }

  /** True if the item was added here and removed by "Undo". Choosing it again adds it again. */
  private wasRemovedAgain({ key, item, place }: ItemLine): boolean {
    return !item && place < 0 && this.removedAgain.has(key);
  }

  private show(line: ItemLine, chosen: SuggestedItem, unfolds: boolean): string {
    const isElsewhere = line.elsewhere !== undefined;
    // An item of another plan is only ticked if it already has an entry. Otherwise the user has to tick it.
    if (!isElsewhere || line.place >= 0) this.tickWithCard(unfolds, () => this.step.tick(line));
    this.step.lightUp(line.key);
    if (isElsewhere) this.offerToAddHere(chosen, unfolds);
    return line.key;
  }

  /** Adds the item to the plan and ticks it. */
  private async addToPlan(chosen: SuggestedItem, unfolds: boolean): Promise<ItemLine | undefined> {
    await planItems.add(this.kind, [this.itemFor(chosen)]);
    const line = this.step.lineNamed(chosen.name);
    if (line) this.tickWithCard(unfolds, () => this.step.tickJoined(line));
    return line;
  }

  /** Ticks an item. The tick opens its card, unless `unfolds` is false. */
  private tickWithCard(unfolds: boolean, tick: () => void) {
    const { openKey } = this.step;
    runInAction(() => {
      tick();
      if (!unfolds) this.step.openKey = openKey;
    });
  }

  private itemFor(chosen: SuggestedItem): ItemRow {
    const { planId, rules, now } = this.step;
    const listed = this.names.find((one) => readsAs(one.name, chosen.name));
    const code = chosen.icon_unicode || listed?.icon_unicode;
    const named = withName(this.kind, storedName(this.kind, chosen.name));
    const usual = { ...named, icon_unicode: code ?? '', icon_type: code ? 1 : 0 };
    return { stack_id: planId, from_log: 1, ...(rules.newItem?.(chosen, { listed, usual, now }) ?? usual) };
  }

  /** Offers to add the item to this plan, too. The one in the other plan may be a child's. */
  private offerToAddHere(chosen: SuggestedItem, unfolds: boolean) {
    const name = this.nameInPlan(chosen.name);
    const action = { text: translations.add, onPress: () => void this.addToPlan(chosen, unfolds) };
    showToast(fill(translations.alert_add_to_plan, { name }), { kind: 'info', action, staysOnScreen: true });
  }

  /**
   * Shows a toast whose "Undo" removes the item from the plan. Its entry stays, unless the tick only came
   * from adding the item.
   */
  showAddedWithUndo(name: string, remove: (item: ItemRow) => Promise<void>) {
    const takeBack = () => {
      const { step } = this;
      const line = step.lines.find((one) => one.elsewhere === undefined && readsAs(one.name, name));
      if (!line?.item) return;
      const isOnlyAdded = step.rules.isTickedByJoining && step.isJustJoined(line);
      void remove(line.item);
      if (!isOnlyAdded) return;
      // Keep the row visible, in case the user did take it.
      const left = step.lineNamed(name)!;
      step.toggle(left);
      this.removedAgain.add(left.key);
    };
    const action = { text: translations.today_undo, onPress: takeBack };
    // The usual text "✓ Want to die is in your plan now" would be terrible here.
    if (speaksOfSelfHarm(name)) return showToast(translations.item_added, { kind: 'info', action });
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
   * True if the user wants to be asked. Only items that are identified by name can be logged without being in
   * the plan.
   */
  private get asksBeforePlanning(): boolean {
    return GlobalStore.isCheckinAdd && !logKindOf(this.kind).itemIds;
  }

  private enterUnplanned(item: ItemRow): string {
    const { step } = this;
    step.add(-1, step.newEntry(item));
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

  planUnplanned() {
    const { unplanned, step } = this;
    if (!unplanned) return;
    void planItems.add(this.kind, [unplanned]);
    const { name } = logKindOf(step.kind);
    const place = step.entries.findIndex((entry) => readsAs(name(entry), recordName(unplanned)));
    if (place >= 0) step.change(place, { joined: true });
  }
}
