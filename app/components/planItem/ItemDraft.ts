import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { isStored } from '../sheets/isStored';
import { itemTitle, readsAs } from '@/domain/catalogues/displayName';
import { dayText } from '@/domain/basics/dates';
import { isAsNeeded } from '@/domain/planItems/itemFacts';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findItem } from '@/domain/planItems/itemViews';
import { listedItems, recordName, withName } from '@/domain/planItems/listedItems';
import { withOwnAmounts, withOwnStock } from '@/domain/planItems/ownAmounts';
import { planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id, ReminderScheduleRow } from '@/domain/records/records';
import { Mistakes } from '../fields/mistakes';
import { isSame, sameId } from '@/domain/basics/same';
import type { TypedName } from './NameField';
import type { ItemParams } from '@/domain/catalogues/route';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import translations, { fill } from '@/i18n/translations';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { removeFromPlan } from '@/store/removeItem';

let made = 0;

/** "You already have Headache in your plan." */
export const alreadyInPlan = (kind: TrackerKind, name: string): string =>
  fill(translations.already_exist_1, { name: itemTitle(kind, name) });

/** The check-in leads a new person to what they have added last. */
export const tellAdded = (kind: TrackerKind): void =>
  GlobalStore.setLastAdded(kind === 'medication' ? 'medicine' : kind);

interface DraftOptions {
  /** Fields that mean something in one plan only, as they are without a value. */
  ofPlan?: ItemRow;
  /** The others that are made with it, for the same plan. */
  among?: { remove(draft: ItemDraft): void };
}

/**
 * An item of a plan while it is made or changed. It holds only what the person has changed: all else is the item as
 * the records have it by now, whoever changed it.
 */
export class ItemDraft {
  /** Tells it from others on the same page. */
  readonly key = (made += 1);
  changes: ItemRow = {};
  /** The item as it was when the changed times were chosen: they go by its dose, and by its first and last day. */
  private timesOf?: ItemRow = undefined;
  /** The times that the page showed then. */
  private seenTimes?: readonly ReminderScheduleRow[] = undefined;
  /** A name that was typed and not chosen. */
  private typed?: TypedName = undefined;
  /** The person has tried to save: what is wrong is said from then on. */
  isTried = false;
  /** Among several, whether its fields show. */
  isOpen = true;
  /** Its fields whose text can't be taken: `useMistake` tells of them. */
  readonly mistakes = new Mistakes();

  constructor(
    readonly kind: TrackerKind,
    private readonly params: ItemParams,
    readonly options: DraftOptions = {},
  ) {
    makeAutoObservable<this, 'params' | 'timesOf' | 'seenTimes'>(
      this,
      {
        kind: false,
        params: false,
        options: false,
        key: false,
        mistakes: false,
        changes: observableRef,
        timesOf: observableRef,
        seenTimes: false,
      },
      { autoBind: true, deep: false },
    );
  }

  get isNew(): boolean {
    return this.params.tracker_id === undefined;
  }

  /** As the plan holds it; nothing when it was deleted meanwhile. */
  get saved(): ItemRow | undefined {
    const { tracker_id: id } = this.params;
    return id === undefined ? undefined : findItem(records, this.kind, journal.currentId(Number(id)));
  }

  get item(): ItemRow {
    const item = { stack_id: Number(this.params.plan_id), ...this.stocked(this.changes), ...this.changes };
    const { times, hasDoses, withinDays } = formOf(this.kind);
    const before = times in this.changes ? this.timesOf : this.saved;
    if (!hasDoses || !before) return item;
    const dosed = { ...item, [times]: withOwnAmounts(item[times] ?? [], before, item) };
    return withinDays?.(dosed, before, dayText()) ?? dosed;
  }

  /** The saved item, with what is left in the box counted by the dose that the page says. */
  private stocked(changes: ItemRow): ItemRow | undefined {
    const { saved } = this;
    if (!saved || !formOf(this.kind).hasDoses) return saved;
    const { total_doses } = withOwnStock({ ...saved, ...changes, total_doses: saved.total_doses }, saved);
    return { ...saved, total_doses };
  }

  get name(): string {
    return recordName(this.item).trim();
  }

  get plan(): PlanListEntry | undefined {
    return planOrFirst(GlobalStore.responses.planlist, journal.currentId(this.item.stack_id));
  }

  get times(): readonly ReminderScheduleRow[] {
    return this.item[formOf(this.kind).times] ?? [];
  }

  get changesTimes(): boolean {
    return formOf(this.kind).times in this.changes;
  }

  /** Somebody came to be reminded of it, and it has no time yet. */
  get lacksTime(): boolean {
    return Boolean(this.params.forReminder) && this.times.length === 0 && !isAsNeeded(this.item);
  }

  setPlan(planId: Id) {
    this.change({ ...this.options.ofPlan, stack_id: planId });
  }

  /** Folded, it would hide what has to be mended. */
  setOpen(opens: boolean) {
    this.isOpen = opens || this.mistakes.showFirst();
  }

  setName(text: string, typed?: TypedName) {
    this.typed = typed;
    this.change(withName(this.kind, text));
  }

  take(fields: ItemRow) {
    this.typed = undefined;
    this.change(fields);
  }

  setTimes(times: ReminderScheduleRow[]) {
    this.change({ [formOf(this.kind).times]: times });
  }

  /** What is set back to as it was, is no change. */
  change(fields: ItemRow) {
    const { times } = formOf(this.kind);
    if (times in fields && !(times in this.changes)) this.seenTimes = this.saved?.[times] ?? [];
    if (times in fields) this.timesOf = { ...this.item, ...fields };
    const changes = { ...this.changes, ...fields };
    const known: Record<string, unknown> = { ...this.stocked(changes) };
    const isOther = ([field, value]: [string, unknown]) => !isSame(known[field] ?? '', value ?? '');
    this.changes = Object.fromEntries(Object.entries(changes).filter(isOther));
  }

  /** There is something to save, or to lose. */
  get canSave(): boolean {
    const { stack_id: _, ...others } = this.changes;
    return Object.keys(this.isNew ? others : this.changes).length > 0;
  }

  /** What has to be mended, in words, once the person has tried to save. */
  get problem(): string | undefined {
    return this.isTried ? this.nameProblem : undefined;
  }

  private get nameProblem(): string | undefined {
    const { name, kind, saved, plan } = this;
    if (!name) return translations.item_needs_name;
    if (this.typed?.doubt) return this.typed.doubt;
    const isTaken = (other: ItemRow) => other !== saved && readsAs(recordName(other), name);
    const id = formOf(kind).id;
    const taken = listedItems(records, kind, plan?.key).find(
      (other) => isTaken(other) && !sameId(other[id], saved?.[id]),
    );
    return taken && alreadyInPlan(kind, recordName(taken));
  }

  /** Whether it can be saved as it is. What has to be mended says so from now on. */
  check(): boolean {
    this.isTried = true;
    const isShown = this.mistakes.showFirst();
    if (!this.nameProblem && !isShown) return true;
    this.isOpen = true;
    return false;
  }

  /** False when something has to be mended first; all that was typed stays. */
  async save(): Promise<boolean> {
    if (!this.check()) return false;
    const { kind, saved, item, changes, plan } = this;
    const { id, times } = formOf(kind);
    const changedTimes = times in changes && { [times]: item[times] };
    const stored = saved
      ? planItems.edit(
          kind,
          { [id]: saved[id], ...changes, ...changedTimes },
          times in changes ? this.seenTimes : undefined,
        )
      : planItems.add(kind, [{ ...item, stack_id: plan!.key }]);
    this.reset();
    if (!saved) tellAdded(kind);
    return isStored(stored, () => (this.changes = changes));
  }

  /** Ready for another new one, in the same plan. */
  reset() {
    const { stack_id } = this.changes;
    this.changes = this.isNew && stack_id ? { stack_id } : {};
    this.isTried = false;
    this.typed = undefined;
  }

  async remove(): Promise<void> {
    const removed = removeFromPlan(this.kind, this.saved!);
    runInAction(() => (this.changes = {}));
    await removed;
  }
}
