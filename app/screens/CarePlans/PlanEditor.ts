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
  pickChangedSettings,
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

/**
 * The settings of a plan while the user edits them. Changes from other phones show, too, unless the user
 * has edited the same setting.
 */
export class PlanEditor {
  private edits: Partial<PlanSettings> = {};
  /** True after the user has tried to save invalid settings. */
  showsMistakes = false;
  /** True once the user has deleted the plan: the screen is closing. */
  isDeleted = false;

  /** In the browser, the id comes from the address, as text. */
  constructor(private readonly openedId: Id | string) {
    makeAutoObservable<this, 'openedId'>(
      this,
      { openedId: false, planId: false, savedSettings: computedStruct },
      { autoBind: true, deep: false },
    );
  }

  /** The current id: the service replaces the local id of a new plan. */
  get planId(): Id {
    return journal.currentId(Number(this.openedId));
  }

  get savedSettings(): PlanSettings | undefined {
    return planSettingsOf(records, this.planId);
  }

  /** The saved settings with the user's changes; undefined if there is no such plan. */
  get settings(): PlanSettings | undefined {
    return this.savedSettings && { ...this.savedSettings, ...this.edits };
  }

  /** The changed settings in the form that the service expects. Empty if nothing has changed. */
  get request(): ReturnType<typeof pickChangedSettings> {
    return this.savedSettings ? pickChangedSettings(this.savedSettings, this.settings!) : {};
  }

  get canSave(): boolean {
    return Object.keys(this.request).length > 0;
  }

  /** The errors to show. There are none before the user has tried to save. */
  get mistakes(): ReturnType<typeof findSettingsMistakes> {
    return this.showsMistakes && this.settings ? findSettingsMistakes(this.settings) : {};
  }

  /** The plan's conditions, each name once. */
  get conditions(): Condition[] {
    const planConditions = healthRecordsIn(records, 'condition').filter(({ stack_id }) =>
      sameId(stack_id, this.planId),
    );
    return planConditions.filter(
      ({ name }, place) => planConditions.findIndex((other) => other.name === name) === place,
    );
  }

  /** The web address at which others can see the plan. Undefined until the service has made it public. */
  get publicLink(): string | undefined {
    const { savedSettings, planId } = this;
    const { plans } = outsideServices.pages;
    const isBeingSaved = isWaiting(apiEndpoints.UPDATE_PLAN_INFO, (data) => sameId(data.stack_id, planId));
    if (!plans || !savedSettings?.isPublic || isLocalId(planId) || isBeingSaved) return undefined;
    return createPlanLink(plans, { id: planId, name: savedSettings.name });
  }

  /** Opens the phone's share dialog with a text and the plan's public address. */
  async shareLink(): Promise<void> {
    const message = [translations.share_care_plan_message, this.publicLink].join(' ');
    const result = await sharing.text({ title: translations.share_via, message });
    if (result === 'copied') showToast(translations.link_copied);
    if (result === 'shared') await GlobalStore.recordShare('edit_plan');
  }

  private get card(): PlanCard | undefined {
    return createPlanCards(records, GlobalStore)?.find(({ id }) => sameId(id, this.planId));
  }

  /**
   * Says what is deleted together with the plan, with the names of its medications. A default plan also
   * has the entries that were logged without choosing a plan, such as moods: their trackers are named,
   * but not counted, as the phone may lack older logs.
   */
  get deletionHint(): string {
    const { card, planId } = this;
    observeLogs();
    const usedTrackers = findUsedTrackers(logBook, planId, card?.since);
    const medications = sortByPosition(itemsOf(records, 'medication', planId)).map(itemName);
    const others = (card?.items ?? 0) - medications.length;
    const hasOthers = others > 0 || medications.length === 0;
    return fill(translations.plan_delete_hint, {
      items: joinWithCommas([...new Set(medications), hasOthers && plural('plan_items', others)]),
      reminders: joinWithCommas([
        plural('reminder_count', card?.reminders ?? 0),
        ...usedTrackers.map(({ title }) => translations[title]),
      ]),
    });
  }

  get name(): string {
    return this.card?.name || translations.default_plan_name;
  }

  /**
   * True if the plan has reminders that are on. Turning them off may be enough, instead of deleting the
   * plan.
   */
  get hasRemindersOn(): boolean {
    const plan = findPlan(records, this.planId);
    return Boolean(this.card?.reminders) && plan !== undefined && areRemindersOn(plan);
  }

  turnOffReminders(): Promise<void> {
    return switchReminders(this.planId, this.name, false);
  }

  change(edits: Partial<PlanSettings>) {
    this.edits = { ...this.edits, ...edits };
  }

  /** Saves the changes, and shows a toast. Resolves to false if the user has to correct a setting first. */
  async save(): Promise<boolean> {
    if (!this.settings) return false;
    this.showsMistakes = Object.keys(findSettingsMistakes(this.settings)).length > 0;
    if (this.showsMistakes) return false;
    const data = { stack_id: this.planId, ...this.request };
    // Entries without a chosen plan go to the default plan, which should be one for the user.
    if (data.dependent_id && !this.savedSettings?.dependentId)
      await GlobalStore.replaceGivenPlan(this.planId);
    await offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } });
    runInAction(() => (this.edits = {}));
    showToast(translations.edit_plan_success);
    return true;
  }

  /** Deletes the plan with its items, and shows a toast. The screen has to close itself afterwards. */
  async deletePlan(): Promise<void> {
    this.isDeleted = true;
    await carePlans.remove(this.planId);
    showToast(translations.plan_deleted);
  }
}
