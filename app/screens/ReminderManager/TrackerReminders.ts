import { makeAutoObservable, runInAction } from 'mobx';
import { savedReminderText } from '@/components/schedule/reminderChanges';
import { showToast } from '@/components/sheets/Toast';
import { assessmentById } from '@/domain/catalogues/assessments';
import { displayName } from '@/domain/catalogues/displayName';
import { factorCatalogue } from '@/domain/catalogues/factors/catalogue';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { findItem, itemsOf } from '@/domain/planItems/itemViews';
import { sameId } from '@/domain/basics/same';
import type { Id, ReminderTime } from '@/domain/records/records';
import type { TrackerReminderParams } from '@/domain/catalogues/route';
import { planName } from '@/domain/plans/planList';
import {
  trackerOfItemType,
  trackerOfKind,
  type Tracker,
  type TrackerKind,
} from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { JournalTransaction } from '@/services/journal/JournalTransaction';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';

/** Returns the name of a factor or a questionnaire. In the browser, the address only has its id. */
const findSubjectName = (kind: TrackerKind, id: unknown): string | undefined =>
  kind === 'assessment' ? assessmentById(id)?.title : kind === 'factor' ? findFactorName(id) : undefined;

const findFactorName = (id: unknown): string | undefined =>
  factorCatalogue(journal, { showMood: true })
    .flatMap(({ data }) => data)
    .find((factor) => sameId(factor.id, id))?.name;

/** The reminder times of a built-in tracker in a plan, while the user edits them. */
export class TrackerReminders {
  readonly tracker: Tracker;
  /** The name as it is stored: "backend_mood", or that of the factor. */
  readonly title: string;
  /** The plan's item with the saved reminder times. A plan has one for each name. */
  readonly saved: ItemRow | undefined;
  readonly planId: Id;
  private readonly typeId: Id;
  rows: readonly ReminderTime[];
  isChanged = false;

  constructor({ type, plan_id, tracker_id, title, type_id }: TrackerReminderParams) {
    const tracker = trackerOfItemType(type);
    // An address in the browser may have any type.
    this.tracker = tracker?.builtIn ? tracker : trackerOfKind('diary');
    this.planId = Number(plan_id);
    const { kind } = this.tracker;
    const name = title || findSubjectName(kind, type_id) || `backend_${kind}`;
    const items = itemsOf(new JournalTransaction(journal), kind, this.planId);
    this.saved =
      items.find(({ id }) => sameId(id, tracker_id)) ??
      // The factor may be stored with its name in another language.
      items.find((item) => Number(type_id) > 0 && sameId(item.type_id, type_id)) ??
      items.find(({ type_name }) => type_name === name);
    this.title = this.saved?.type_name ?? name;
    this.typeId = Number(type_id) || Number(this.saved?.type_id) || 0;
    this.rows = this.saved?.tracker_plan_frequency ?? [];
    makeAutoObservable(this, { tracker: false, saved: false }, { autoBind: true, deep: false });
  }

  get name(): string {
    return displayName(this.title);
  }

  /** Undefined if the plan was deleted, as for an old address in the browser. */
  get planName(): string | undefined {
    const planId = journal.currentId(this.planId);
    const plan = GlobalStore.responses.planlist.find(({ key }) => sameId(key, planId));
    return plan && planName(plan);
  }

  /**
   * True if there are changes to save. A new item needs a reminder time; a saved one may lose all of
   * them.
   */
  get canSave(): boolean {
    return this.isChanged && (this.saved !== undefined || this.rows.length > 0);
  }

  change(rows: ReminderTime[]) {
    this.rows = rows;
    this.isChanged = true;
  }

  /** Saves the reminder times, and shows a toast. If the plan has no item for the tracker, creates it. */
  async save(): Promise<void> {
    const { kind, itemType: type } = this.tracker;
    const times = { tracker_plan_frequency: [...this.rows], type_id: this.typeId };
    const itemBefore = this.saved;
    const saving = itemBefore
      ? planItems.edit(kind, { id: itemBefore.id, ...times }, itemBefore.tracker_plan_frequency ?? [])
      : planItems.add(kind, [{ stack_id: this.planId, type_name: this.title, type, ...times }]);
    this.isChanged = false;
    const item = this.saved && findItem(new JournalTransaction(journal), kind, this.saved.id);
    showToast(savedReminderText(kind, itemBefore, item, translations.toast_reminder_added));
    await saving;
  }

  /** Deletes all of the tracker's reminder times in this plan, with the item that holds them. */
  async deleteAll(): Promise<void> {
    const removed = planItems.remove(this.tracker.kind, this.saved!);
    showToast(translations.toast_reminder_deleted);
    await removed;
    runInAction(() => (this.isChanged = false));
  }
}
