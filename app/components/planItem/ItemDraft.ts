import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findItem } from '@/domain/planItems/itemViews';
import { recordName, listedItems } from '@/domain/planItems/listedItems';
import { planName, planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Id, ReminderScheduleRow } from '@/domain/records';
import { isSame } from '@/domain/checkIn/entryDays';
import { sameId, sameName } from '@/domain/same';
import type { TrackerKind } from '@/domain/trackers';
import translations from '@/i18n/translations';
import { showToast } from '@/components/Toast';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** They may come from the address, as texts. */
export interface ItemParams {
  plan_id?: Id | string;
  /** The item to change; without it, a new one is made. */
  tracker_id?: Id | string;
  /** Opened from the check-in's step, which is the way back. */
  fromTracker?: boolean;
}

/**
 * An item of a plan while it is made or changed. It holds only what the person has changed: all else is the item as
 * the records have it by now, whoever changed it.
 */
export class ItemDraft {
  changes: ItemRow = {};
  /** The person has tried to save: what is wrong is said from then on. */
  isTried = false;

  constructor(
    readonly kind: TrackerKind,
    private readonly params: ItemParams,
    /** Fields that mean something in one plan only, as they are without a value. */
    private readonly ofPlan: ItemRow = {},
  ) {
    makeAutoObservable<this, 'params' | 'ofPlan'>(
      this,
      { kind: false, params: false, ofPlan: false, changes: observableRef },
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
    return { stack_id: Number(this.params.plan_id), ...this.saved, ...this.changes };
  }

  get name(): string {
    return recordName(this.item).trim();
  }

  get plan(): PlanListEntry | undefined {
    return planOrFirst(this.plans, journal.currentId(this.item.stack_id));
  }

  get plans(): readonly PlanListEntry[] {
    return GlobalStore.responses.planlist;
  }

  get planName(): string {
    return this.plan ? planName(this.plan) : '';
  }

  get times(): readonly ReminderScheduleRow[] {
    return this.item[formOf(this.kind).times] ?? [];
  }

  setPlan(planId: Id) {
    this.change({ ...this.ofPlan, stack_id: planId });
  }

  setTimes(times: ReminderScheduleRow[]) {
    this.change({ [formOf(this.kind).times]: times });
  }

  /** What is set back to as it was, is no change. */
  change(fields: ItemRow) {
    const { saved = {} } = this;
    const isOther = ([field, value]: [string, unknown]) => !isSame(saved[field] ?? '', value ?? '');
    this.changes = Object.fromEntries(Object.entries({ ...this.changes, ...fields }).filter(isOther));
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
    const isTaken = (other: ItemRow) => other !== saved && sameName(recordName(other), name);
    const id = formOf(kind).id;
    const taken = listedItems(records, kind, plan?.key).find(
      (other) => isTaken(other) && !sameId(other[id], saved?.[id]),
    );
    if (!taken) return undefined;
    return `${translations.already_exist_1} ${recordName(taken)} ${translations.already_exist_1_1}`;
  }

  /** False when something has to be mended first; all that was typed stays. */
  async save(): Promise<boolean> {
    this.isTried = true;
    if (this.nameProblem) return false;
    const { kind, saved, item, changes, plan } = this;
    const { id } = formOf(kind);
    const stored = saved
      ? planItems.edit(kind, { [id]: saved[id], ...changes })
      : planItems.add(kind, [{ ...item, stack_id: plan!.key }]);
    this.reset();
    try {
      await stored;
      return true;
    } catch (error) {
      reportError(error);
      showToast(translations.Oops_Something_Went, { kind: 'error' });
      runInAction(() => (this.changes = changes));
      return false;
    }
  }

  /** Ready for another new one, in the same plan. */
  reset() {
    const { stack_id } = this.changes;
    this.changes = this.isNew && stack_id ? { stack_id } : {};
    this.isTried = false;
  }

  async remove(): Promise<void> {
    const removed = planItems.remove(this.kind, this.saved!);
    runInAction(() => (this.changes = {}));
    await removed;
  }
}
