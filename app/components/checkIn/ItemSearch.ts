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

const mostChips = 6;

/** What a step finds by its name, and how the plan gets what it lacks. */
export class ItemSearch {
  /** What was entered without being in the plan. */
  unplanned: ItemRow | null = null;
  /** Whether it joins the plan. */
  isAskingForPlan = false;
  /** The rows of what joined the plan here, and left it again with its tick. */
  private readonly leftAgain = new Set<string>();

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

  // ---------------------------------------------------------------- what is found

  private get suggested(): SuggestedItem[] {
    const { planId } = this.step;
    return planId === undefined ? [] : planSuggestions(planId, this.kind);
  }

  /** What is often tracked in such a plan, but for what stands here from another one. */
  get suggestions(): SuggestedItem[] {
    const isElsewhere = ({ name }: SuggestedItem) =>
      this.step.itemsElsewhere.some((item) => readsAs(recordName(item), name));
    return this.suggested.filter((item) => !isElsewhere(item)).slice(0, mostChips);
  }

  fetchSuggestions() {
    const { planId } = this.step;
    if (planId !== undefined) void fetchSuggestions(planId, this.kind);
  }

  /** What can be chosen by typing: each name once, the plan's own among them. */
  get names(): TypeaheadItem[] {
    const { items, itemsElsewhere, rules, planId } = this.step;
    const titleOf = (item: ItemRow) => itemTitle(this.kind, recordName(item));
    const own = items.map((item) => ({ ...item, name: titleOf(item), ...rules.shownInSearch?.(item) }));
    // Of another plan's, the name alone: a child's dose is nobody else's.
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
      // It is found by all of its names, also when the plan knows it by one.
      if (!known) named.set(key, item);
      else if (item.tradenames) named.set(key, { ...known, tradenames: item.tradenames });
    }
    return [...named.values()].map((item, place) => ({ ...item, id: item.id ?? -place }));
  }

  // ---------------------------------------------------------------- what is chosen

  /**
   * Ticks the item of that name and lights it up. The plan gets it when it has none, unless the person wants to be
   * asked: then it is only entered. It unfolds, unless another line has to stay open. Gives the line's key.
   */
  async choose(chosen: SuggestedItem, unfolds: boolean): Promise<string | undefined> {
    const known = this.step.lineNamed(chosen.name);
    if (known && !this.hasLeftAgain(known)) return this.show(known, chosen, unfolds);
    if (this.asksBeforePlanning) return this.enterUnplanned(this.itemFor(chosen));
    const line = await this.join(chosen, unfolds);
    if (line) this.offerWayBack(line.name, (added) => removeFromPlan(this.kind, added));
    return line?.key;
  }

  /** Whoever chooses it once more wants it in the plan after all. */
  private hasLeftAgain({ key, item, place }: ItemLine): boolean {
    return !item && place < 0 && this.leftAgain.has(key);
  }

  private show(line: ItemLine, chosen: SuggestedItem, unfolds: boolean): string {
    const isElsewhere = line.elsewhere !== undefined;
    // Another plan has it: whether it was taken now, the person says there.
    if (!isElsewhere || line.place >= 0) this.unfolding(unfolds, () => this.step.tick(line));
    this.step.lightUp(line.key);
    if (isElsewhere) this.offerToJoin(chosen, unfolds);
    return line.key;
  }

  /** The plan gets it, and it is ticked. */
  private async join(chosen: SuggestedItem, unfolds: boolean): Promise<ItemLine | undefined> {
    await planItems.add(this.kind, [this.itemFor(chosen)]);
    const line = this.step.lineNamed(chosen.name);
    if (line) this.unfolding(unfolds, () => this.step.tickJoined(line));
    return line;
  }

  /** Ticks something, which unfolds it, unless another line has to stay open. */
  private unfolding(unfolds: boolean, tick: () => void) {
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

  /** What another plan has may be a child's: whoever means their own adds it here. */
  private offerToJoin(chosen: SuggestedItem, unfolds: boolean) {
    const name = this.nameInPlan(chosen.name);
    const action = { text: translations.add, onPress: () => void this.join(chosen, unfolds) };
    showToast(fill(translations.alert_add_to_plan, { name }), { kind: 'info', action, staysOnScreen: true });
  }

  /** What joined the plan with one touch leaves it with one. What was entered of it stays. */
  offerWayBack(name: string, remove: (item: ItemRow) => Promise<void>) {
    const takeBack = () => {
      const { step } = this;
      const line = step.lines.find((one) => one.elsewhere === undefined && readsAs(one.name, name));
      if (!line?.item) return;
      const isOnlyAdded = step.rules.isTickedByJoining && step.isJustJoined(line);
      void remove(line.item);
      if (!isOnlyAdded) return;
      // Its row stays in sight, for whoever did take it.
      const left = step.lineNamed(name)!;
      step.toggle(left);
      this.leftAgain.add(left.key);
    };
    const action = { text: translations.today_undo, onPress: takeBack };
    // “✓ Want to die is in your plan now” is the last thing that somebody should read then.
    if (speaksOfSelfHarm(name)) return showToast(translations.item_added, { kind: 'info', action });
    showToast(fill(translations.item_joined, { name: this.nameInPlan(name) }), { action });
  }

  /** "Paracetamol (Ben)": where there are several plans, the current one may be a child's. */
  nameInPlan(name: string): string {
    const { plan } = this.step;
    const title = itemTitle(this.kind, name);
    return plan && GlobalStore.responses.planlist.length > 1 ? `${title} (${planName(plan)})` : title;
  }

  // ---------------------------------------------------------------- whoever is asked first

  /** Only what is known by its name can be logged without the plan. */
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
