import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import {
  findChoice,
  createPlanEntries,
  findPlanOrFirst,
  withoutChoicesOf,
  type PlanChoices,
  type PlanListEntry,
} from '@/domain/plans/planList';
import { isForSomebodyElse, createPersonLookup } from '@/domain/plans/persons';
import { trackerById } from '@/domain/catalogues/trackers';
import { convertMeasurements, convertWeights } from '@/domain/changes/personUnits';
import { hasChosenItems, findNeededSwitches } from '@/domain/planItems/chosenItems';
import { vitals } from '@/domain/catalogues/vitals';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import type { GlobalStore } from './GlobalStore';
import { record } from './records';
import { readStored, storeChoice, writeStored } from './stored';

export interface SavedPharmacy {
  isSaved: boolean;
  name: string;
  address: string;
  logo: string;
}

/** The former default plan, to which the user can return. */
export interface FormerPlan {
  id: Id;
  replacedBy: Id;
  /**
   * True if it was the user's own plan then. If it was given to another person since, the app no longer
   * offers it.
   */
  isOwn?: boolean;
}

/** True if anything was logged in the plan. */
function hasPlanLogs(planId: Id): boolean {
  const { logs } = journal;
  const isOfPlan = ({ stack_id }: { stack_id?: unknown }) => sameId(stack_id, planId);
  return logs.filledDays().some((day) => logs.entriesOn(day).some(isOfPlan));
}

/** True if the plan has items that the user has chosen, or logs. */
const isPlanUsed = (planId: Id): boolean => hasChosenItems(journal, planId) || hasPlanLogs(planId);

/** The user's care plans, and the default one for new logs. */
export class Plans {
  /** The plan for imported health data. */
  selectedPlan: PlanListEntry | '' = '';
  isPharmacySaved: SavedPharmacy = { isSaved: false, name: '', address: '', logo: '' };

  get responses(): { planlist: PlanListEntry[] } {
    return { planlist: createPlanEntries(record(apiEndpoints.GET_PLAN_LIST_STACK) ?? []) };
  }

  /** The plans for the user themselves. */
  get ownPlans(): PlanListEntry[] {
    const plans = record(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
    return createPlanEntries(plans.filter((plan) => !isForSomebodyElse(plan)));
  }

  /** True if the plan is for the user themselves. Only these get health data of phone and watch. */
  isOwnPlan(planId: unknown): boolean {
    return createPersonLookup(record(apiEndpoints.GET_PLAN_LIST_STACK))(journal.currentId(planId)) === '';
  }

  /**
   * The candidates for the default plan, the user's own first, so that nothing is logged for another person
   * by default.
   */
  get defaultPlanChoices(): PlanListEntry[] {
    return [...this.ownPlans, ...this.responses.planlist];
  }

  /** The ids of the plans that aren't deleted, as texts. */
  get existing_plans(): string[] {
    return this.responses.planlist.map((plan) => String(plan.key));
  }

  /** Updates the default plan and the plan for health data after the list of plans has changed. */
  async updatePlanList(this: GlobalStore): Promise<void> {
    if (this.responses.planlist.length === 0) return;
    await this.keepHealthPlan();
    await this.chooseDefaultPlan();
  }

  /**
   * Keeps the plan for health data while it exists and is the user's own. Otherwise, chooses and stores
   * another one.
   */
  async keepHealthPlan(this: GlobalStore): Promise<void> {
    const choices = (await readStored<PlanChoices<'plan'>>('integrationPlan')) ?? [];
    const chosen = findChoice(choices, 'plan', this.user_id);
    // Replace the local id of a plan that was created offline.
    const plan = findPlanOrFirst(this.ownPlans, journal.currentId(chosen));
    runInAction(() => (this.selectedPlan = plan ?? ''));
    if (!plan) return;
    if (sameId(chosen, plan.key) || this.user_id === '') return;
    const others = withoutChoicesOf(choices, this.user_id);
    await writeStored('integrationPlan', [...others, { user_id: this.user_id, plan: plan.key }]);
  }

  /** Changes the plan for imported health data. */
  async selectedPlanForHealthdata(this: GlobalStore, plan: PlanListEntry): Promise<void> {
    const choices = (await readStored<PlanChoices<'plan'>>('integrationPlan')) ?? [];
    const others = withoutChoicesOf(choices, this.user_id);
    await writeStored('integrationPlan', [...others, { user_id: this.user_id, plan: plan.key }]);
    await this.keepHealthPlan();
  }

  /**
   * Keeps the default plan while it exists. Otherwise, chooses and stores the one that an early version has
   * stored, or else the first candidate. Then reloads the reminders.
   */
  async chooseDefaultPlan(this: GlobalStore): Promise<void> {
    const wanted = this.user_default_plan ?? (await this.takeEarlyDefaultPlan());
    const plan = findPlanOrFirst(this.defaultPlanChoices, wanted);
    if (!plan) return;
    if (String(plan.key) !== String(this.user_default_plan)) await this.setDefaultPlan(plan.key);
    await this.loadDefaultCarePlan(plan.key);
  }

  /**
   * Returns and removes the default plan that early versions stored on the phone: one for each user, or a
   * single one.
   */
  async takeEarlyDefaultPlan(this: GlobalStore): Promise<number | undefined> {
    const stored = await readStored<PlanChoices<'plan_id'> | number>('defaultPlan');
    if (stored === undefined) return undefined;
    const isList = Array.isArray(stored);
    const left = isList ? withoutChoicesOf(stored, this.user_id) : [];
    if (left.length > 0) await writeStored('defaultPlan', left);
    else await storage.remove(['defaultPlan']);
    return isList ? findChoice(stored, 'plan_id', this.user_id) : Number(stored);
  }

  /** Only stores which plan is the default one. `turnToPlan` also updates check-in and reminders. */
  async setDefaultPlan(this: GlobalStore, planId: number): Promise<void> {
    await this.updateEnableModule('user_default_plan', Number(planId));
  }

  /**
   * Makes a plan the default one, also for an empty check-in, and updates the reminders. For a plan that was
   * just created, call `turnToNewPlan`.
   */
  async turnToPlan(this: GlobalStore, planId: number): Promise<void> {
    await this.setDefaultPlan(planId);
    // An emptied check-in may still belong to the former plan: let it follow the current one again.
    const { checkIn } = this;
    if (!checkIn.hasEntries && !checkIn.isEdit) checkIn.setPlan(null);
    await this.loadDefaultCarePlan(planId);
  }

  /**
   * Returns the record by which the user can return to a replaced plan (`id`), or null if that plan was
   * empty. The caller stores it.
   */
  createFormerPlan(this: GlobalStore, id: Id | null, replacedBy: Id): FormerPlan | null {
    if (!id || sameId(id, replacedBy) || !isPlanUsed(id)) return null;
    return { id, replacedBy, isOwn: this.isOwnPlan(id) };
  }

  /**
   * Makes a new plan the default one, and remembers the former one. Switches on its trackers, and
   * converts it to the user's units. A plan for another person only gets the next check-in, unless there
   * is no default plan. `whom` and `name` change the person and the name of a copied plan.
   */
  async turnToNewPlan(
    this: GlobalStore,
    startedId: Id,
    whom: Id | null = null,
    name?: string,
  ): Promise<void> {
    const planId = journal.currentId(startedId);
    if (whom || name) {
      const data = {
        stack_id: planId,
        ...(whom && { dependent_id: whom }),
        ...(name && { new_name: name }),
      };
      await offlineWrite({ request: { path: apiEndpoints.UPDATE_PLAN_INFO, data } });
    }
    const hasCurrent = this.existing_plans.includes(String(journal.currentId(this.user_default_plan)));
    const isBeside = hasCurrent && !this.isOwnPlan(planId);
    if (!isBeside) await writeStored('formerPlan', this.createFormerPlan(this.user_default_plan, planId));
    this.showTrackersOf(planId);
    // The plan's author may use other units. Leave the measurements of a plan that is already in use: the
    // user chose their units.
    const units = {
      weight: this.mesurementUnit,
      isCelsius: this.readsCelsius(),
      country: this.country?.country,
    };
    const isInUse = hasPlanLogs(planId);
    await offlineWrite({
      patches: (tx) => {
        convertWeights(tx, units.weight, units.weight, planId);
        if (!isInUse) convertMeasurements(tx, planId, units);
      },
    });
    if (isBeside) this.beginCheckInFor(planId);
    else await this.turnToPlan(planId);
  }

  /**
   * Switches on the trackers and built-in measurements of a plan's items. Otherwise, their reminders
   * would ring without a screen to answer them.
   */
  showTrackersOf(this: GlobalStore, planId: Id) {
    const off = findNeededSwitches(journal, planId).filter(({ field }) => !this[field]);
    if (off.length > 0)
      this.changeSettings(Object.fromEntries(off.map(({ settingKey }) => [settingKey, true])));
  }

  /**
   * Remembers the former plan if another phone has started a new one, `planId`. A newer plan has a
   * higher id: returning to an older plan isn't a start.
   */
  async followNewPlan(this: GlobalStore, planId: Id | null = null): Promise<void> {
    const before = journal.currentId(this.user_default_plan);
    if (!before || !planId || Number(planId) <= Number(before)) return;
    const former = this.createFormerPlan(Number(before), planId);
    if (former) await writeStored('formerPlan', former);
  }

  /**
   * Call it when a plan was given to another person. If it is the default plan, the user's oldest own
   * plan takes its place, if there is one.
   */
  async replaceGivenPlan(this: GlobalStore, planId: Id): Promise<void> {
    if (!sameId(journal.currentId(this.user_default_plan), planId)) return;
    const others = this.ownPlans.filter(({ key }) => !sameId(key, planId));
    // Newer plans have higher ids.
    const [oldest] = others.sort((a, b) => Number(a.key) - Number(b.key));
    if (!oldest) return;
    // If the plan was new, offer the way back to the plan before it.
    const known = await readStored<FormerPlan>('formerPlan');
    const isNew = known && sameId(journal.currentId(known.replacedBy), planId);
    const before = isNew ? journal.currentId(known.id) : planId;
    await writeStored('formerPlan', this.createFormerPlan(before, oldest.key));
    await this.turnToPlan(oldest.key);
  }

  /** Updates the reminders after a change of the default plan. Its page reads the records itself. */
  async loadDefaultCarePlan(this: GlobalStore, _planId: number): Promise<void> {
    await this.reloadReminders();
  }

  /**
   * Switches on trackers by their ids, as those that are suggested for a new plan. Doesn't switch others off.
   */
  dynamicTrackersActivation(this: GlobalStore, trackers: (number | string | { id: number | string })[]) {
    const named = trackers.map((tracker) =>
      trackerById(Number(typeof tracker === 'object' ? tracker.id : tracker)),
    );
    this.changeSettings(
      Object.fromEntries(named.flatMap((tracker) => (tracker ? [[tracker.settingKey, true]] : []))),
    );
  }

  /** Switches off all built-in measurements. */
  turnOffAllMeasurements(this: GlobalStore) {
    this.changeSettings(Object.fromEntries(vitals.map(({ settingKey }) => [settingKey, false])));
  }

  /** Stores the user's pharmacy, or removes it if null. */
  async savePharmacy(this: GlobalStore, pharmacy: PharmacyRecord | null): Promise<void> {
    const { name = '', c_address: address = '', provider_img: logo = '' } = pharmacy ?? {};
    await storeChoice('isPharmacySaved', { issaved: pharmacy !== null, name, address, logo });
    await this.updatepharmaInfo();
  }

  /** Loads the stored pharmacy. Shows its module if the user has never switched that on or off. */
  async updatepharmaInfo(this: GlobalStore): Promise<void> {
    const stored = await readStored<Omit<SavedPharmacy, 'isSaved'> & { issaved: boolean }>('isPharmacySaved');
    if (!stored) return;
    const { issaved: isSaved, name, address, logo } = stored;
    runInAction(() => (this.isPharmacySaved = { isSaved, name, address, logo }));
    // The pharmacy was stored before its module had a switch: show the module.
    const isUnset = record(apiEndpoints.GET_USER_SETTINGS)?.[0]?.showPharmacy === undefined;
    if (isSaved && isUnset) runInAction(() => (this.showPharmacy = true));
  }
}
