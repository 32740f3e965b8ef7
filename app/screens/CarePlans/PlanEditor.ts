import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import { switchReminders } from '@/components/schedule/reminderChanges';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { outsideServices } from '@/config/outsideServices';
import { isLocalId } from '@/domain/records/localIds';
import { createPlanCards, type PlanCard } from '@/domain/plans/planCards';
import { itemsOf, findPlan } from '@/domain/planItems/itemViews';
import { itemName } from '@/domain/planItems/itemWords';
import { sortByPosition } from '@/domain/planItems/listedItems';
import { createPlanLink } from '@/domain/plans/planLinks';
import {
  findSettingsMistakes,
  planSettingsOf,
  createSettingsRequest,
  type PlanSettings,
} from '@/domain/plans/planSettings';
import { areRemindersOn } from '@/domain/plans/silentDays';
import { findUsedTrackers } from '@/domain/logs/findUsedTrackers';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { sharing } from '@/platform/sharing';
import { carePlans } from '@/services/carePlans';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { offlineWrite } from '@/services/offlineWrite';
import GlobalStore from '@/store/GlobalStore';
import { observeLogs, isWaiting, records } from '@/store/records';

/** The settings of one plan until they are saved. What somebody else changes meanwhile shows, unless it is edited here. */
export class PlanEditor {
  private edits: Partial<PlanSettings> = {};
  /** A save was refused: from now on mistakes show. */
  isRefused = false;
  /** Deleted here: the screen is on its way out. */
  isRemoved = false;

  /** The id may come from the address, as text. */
  constructor(private readonly openedId: Id | string) {
    makeAutoObservable<this, 'openedId'>(
      this,
      { openedId: false, planId: false, stored: computedStruct },
      { autoBind: true, deep: false },
    );
  }

  /** A plan that was made on this phone gets another number when the service has it. */
  get planId(): Id {
    return journal.currentId(Number(this.openedId));
  }

  get stored(): PlanSettings | undefined {
    return planSettingsOf(records, this.planId);
  }

  get settings(): PlanSettings | undefined {
    return this.stored && { ...this.stored, ...this.edits };
  }

  get request(): ReturnType<typeof createSettingsRequest> {
    return this.stored ? createSettingsRequest(this.stored, this.settings!) : {};
  }

  get canSave(): boolean {
    return Object.keys(this.request).length > 0;
  }

  get mistakes(): ReturnType<typeof findSettingsMistakes> {
    return this.isRefused && this.settings ? findSettingsMistakes(this.settings) : {};
  }

  /** The plan's conditions, each name once. */
  get conditions(): Condition[] {
    const own = healthRecordsIn(records, 'condition').filter(({ stack_id }) => sameId(stack_id, this.planId));
    return own.filter(({ name }, place) => own.findIndex((other) => other.name === name) === place);
  }

  /** Opens the plan for others, once the service lets them see it. */
  get link(): string | undefined {
    const { stored, planId } = this;
    const { plans } = outsideServices.pages;
    const isOnItsWay = isWaiting(apiEndpoints.UPDATE_PLAN_INFO, (data) => sameId(data.stack_id, planId));
    if (!plans || !stored?.isPublic || isLocalId(planId) || isOnItsWay) return undefined;
    return createPlanLink(plans, { id: planId, name: stored.name });
  }

  async share(): Promise<void> {
    const message = [translations.share_care_plan_message, this.link].join(' ');
    const shared = await sharing.text({ title: translations.share_via, message });
    if (shared === 'copied') showToast(translations.link_copied);
    if (shared === 'shared') await GlobalStore.recordShare('edit_plan');
  }

  private get card(): PlanCard | undefined {
    return createPlanCards(records, GlobalStore)?.find(({ id }) => sameId(id, this.planId));
  }

  /**
   * What goes with the plan, in words: its medications by name, as nobody should lose one unawares. A new plan becomes the
   * current one, and holds all that was written since, from moods to nights. Those have no numbers: a phone may have only the
   * last months.
   */
  get contents(): string {
    const { card, planId } = this;
    observeLogs();
    const written = findUsedTrackers(logBook, planId, card?.since);
    const medications = sortByPosition(itemsOf(records, 'medication', planId)).map(itemName);
    const others = (card?.items ?? 0) - medications.length;
    const isMore = others > 0 || medications.length === 0;
    return fill(translations.plan_delete_hint, {
      items: joinWithCommas([...new Set(medications), isMore && plural('plan_items', others)]),
      reminders: joinWithCommas([
        plural('reminder_count', card?.reminders ?? 0),
        ...written.map(({ title }) => translations[title]),
      ]),
    });
  }

  get name(): string {
    return this.card?.name || translations.default_plan_name;
  }

  /** Whether the plan can be quiet instead of being deleted. */
  get canBeQuiet(): boolean {
    const plan = findPlan(records, this.planId);
    return Boolean(this.card?.reminders) && plan !== undefined && areRemindersOn(plan);
  }

  turnOffReminders(): Promise<void> {
    return switchReminders(this.planId, this.name, false);
  }

  change(edits: Partial<PlanSettings>) {
    this.edits = { ...this.edits, ...edits };
  }

  /** False when something has to be put right first. */
  async save(): Promise<boolean> {
    if (!this.settings) return false;
    this.isRefused = Object.keys(findSettingsMistakes(this.settings)).length > 0;
    if (this.isRefused) return false;
    const data = { stack_id: this.planId, ...this.request };
    // What is entered without naming a plan stays the person's own.
    if (data.dependent_id && !this.stored?.dependentId) await GlobalStore.giveAway(this.planId);
    await offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } });
    runInAction(() => (this.edits = {}));
    showToast(translations.edit_plan_success);
    return true;
  }

  async remove(): Promise<void> {
    this.isRemoved = true;
    await carePlans.remove(this.planId);
    showToast(translations.plan_deleted);
  }
}
