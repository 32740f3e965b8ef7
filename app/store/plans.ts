import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import {
  choiceOf,
  planEntries,
  planOrFirst,
  withoutUser,
  type PlanChoices,
  type PlanListEntry,
} from '@/domain/plans/planList';
import { isForSomebodyElse, personsOf } from '@/domain/plans/persons';
import { trackerById } from '@/domain/catalogues/trackers';
import { convertMeasurements, convertWeights } from '@/domain/changes/personUnits';
import { hasChosenItems, neededSwitches } from '@/domain/planItems/chosenItems';
import { vitals } from '@/domain/catalogues/vitals';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { offlineWrite } from '@/services/offlineWrite';
import type { GlobalStore } from './GlobalStore';
import { record } from './records';
import { readStored, writeStored } from './stored';

export interface SavedPharmacy {
  isSaved: boolean;
  name: string;
  address: string;
  logo: string;
}

/** Who goes without a plan. */
export const withoutPlanKey = 'withoutPlan';

/** Where the plan is kept that a new one took the place of. */
export const formerPlanKey = 'formerPlan';
export interface FormerPlan {
  id: Id;
  replacedBy: Id;
  /** It was the person's own then. Once it is for somebody else, nobody is led back to it. */
  isOwn?: boolean;
}

function isLoggedIn(planId: Id): boolean {
  const { logs } = journal;
  const isOfPlan = ({ stack_id }: { stack_id?: unknown }) => sameId(stack_id, planId);
  return logs.filledDays().some((day) => logs.entriesOn(day).some(isOfPlan));
}

/** Whether the person has put something into the plan, or logged it there. */
const holdsSomething = (planId: Id): boolean => hasChosenItems(journal, planId) || isLoggedIn(planId);

/** The person's care plans, and the one that counts where none is named. */
export class Plans {
  /** The plan that imported health data goes to. */
  selectedPlan: PlanListEntry | '' = '';
  isPharmacySaved: SavedPharmacy = { isSaved: false, name: '', address: '', logo: '' };

  get responses(): { planlist: PlanListEntry[] } {
    return { planlist: planEntries(record(apiEndpoints.GET_PLAN_LIST_STACK) ?? []) };
  }

  /** Those for the person themselves. */
  get ownPlans(): PlanListEntry[] {
    const plans = record(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
    return planEntries(plans.filter((plan) => !isForSomebodyElse(plan)));
  }

  /** Whether the plan is for the person themselves: phone and watch tell of nobody else. */
  isOwnPlan(planId: unknown): boolean {
    return personsOf(record(apiEndpoints.GET_PLAN_LIST_STACK))(journal.currentId(planId)) === '';
  }

  /** One's own stand first: where nobody has chosen a plan, nothing is logged for somebody else. */
  get plansToTurnTo(): PlanListEntry[] {
    return [...this.ownPlans, ...this.responses.planlist];
  }

  /** Ids of the plans that are not deleted, as text. */
  get existing_plans(): string[] {
    return this.responses.planlist.map((plan) => String(plan.key));
  }

  /** Chooses again what goes by the list of plans. Whoever changed that has stored it already. */
  async updatePlanList(this: GlobalStore): Promise<void> {
    if (this.responses.planlist.length === 0) return;
    await this.keepHealthPlan();
    await this.chooseDefaultPlan();
  }

  /**
   * The chosen plan stays while it exists and is the person's own. Then another one takes its place, and stays as well.
   */
  async keepHealthPlan(this: GlobalStore): Promise<void> {
    const choices = (await readStored<PlanChoices<'plan'>>('integrationPlan')) ?? [];
    const chosen = choiceOf(choices, 'plan', this.user_id);
    // One that was made offline has another number by now.
    const plan = planOrFirst(this.ownPlans, journal.currentId(chosen));
    runInAction(() => (this.selectedPlan = plan ?? ''));
    if (!plan) return;
    if (sameId(chosen, plan.key) || this.user_id === '') return;
    const others = withoutUser(choices, this.user_id);
    await writeStored('integrationPlan', [...others, { user_id: this.user_id, plan: plan.key }]);
  }

  /** Imported health data goes to this plan from now on. */
  async selectedPlanForHealthdata(this: GlobalStore, plan: PlanListEntry): Promise<void> {
    const choices = (await readStored<PlanChoices<'plan'>>('integrationPlan')) ?? [];
    const others = withoutUser(choices, this.user_id);
    await writeStored('integrationPlan', [...others, { user_id: this.user_id, plan: plan.key }]);
    await this.keepHealthPlan();
  }

  /** The default plan stays while it exists; else an early version's choice holds, else the first plan to turn to. */
  async chooseDefaultPlan(this: GlobalStore): Promise<void> {
    const wanted = this.user_default_plan ?? (await this.takeEarlyDefaultPlan());
    const plan = planOrFirst(this.plansToTurnTo, wanted);
    if (!plan) return;
    if (String(plan.key) !== String(this.user_default_plan)) await this.setDefaultPlan(plan.key);
    await this.loadDefaultCarePlan(plan.key);
  }

  /** Early versions kept the default plan on the phone: one for each user, or a single one. */
  async takeEarlyDefaultPlan(this: GlobalStore): Promise<number | undefined> {
    const stored = await readStored<PlanChoices<'plan_id'> | number>('defaultPlan');
    if (stored === undefined) return undefined;
    const isList = Array.isArray(stored);
    const left = isList ? withoutUser(stored, this.user_id) : [];
    if (left.length > 0) await writeStored('defaultPlan', left);
    else await storage.remove(['defaultPlan']);
    return isList ? choiceOf(stored, 'plan_id', this.user_id) : Number(stored);
  }

  async setDefaultPlan(this: GlobalStore, planId: number): Promise<void> {
    await this.updateEnableModule('user_default_plan', Number(planId));
  }

  async turnToPlan(this: GlobalStore, planId: number): Promise<void> {
    await this.setDefaultPlan(planId);
    // What was ticked and unticked again has left the check-in in the former plan. It follows the current one again.
    const { checkIn } = this;
    if (!checkIn.hasEntries && !checkIn.isEdit) checkIn.setPlan(null);
    await this.loadDefaultCarePlan(planId);
  }

  /** The way back to a plan whose place another one takes; none to one with nothing in it. */
  wayBackTo(this: GlobalStore, id: Id | null, replacedBy: Id): FormerPlan | null {
    if (!id || sameId(id, replacedBy) || !holdsSomething(id)) return null;
    return { id, replacedBy, isOwn: this.isOwnPlan(id) };
  }

  /**
   * A plan that was just started becomes the current one. The one before is kept in mind, for the way back. One for somebody
   * else has the next check-in, and leaves the current plan where it is. A copy comes as one's own: `whom` says whose it is,
   * and `name` what it is called from now on.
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
    if (!isBeside) await writeStored(formerPlanKey, this.wayBackTo(this.user_default_plan, planId));
    this.showAllOf(planId);
    // Whoever wrote it may weigh themselves in pounds. A link may also lead back to a plan in use, with units chosen there.
    const units = { weight: this.mesurementUnit, isCelsius: this.readsCelsius() };
    const isInUse = isLoggedIn(planId);
    await offlineWrite({
      patches: (tap) => {
        convertWeights(tap, units.weight, units.weight, planId);
        if (!isInUse) convertMeasurements(tap, planId, units);
      },
    });
    if (isBeside) this.beginCheckInFor(planId);
    else await this.turnToPlan(planId);
  }

  /** What a plan holds would ring, and be found nowhere, where its tracker is switched off. */
  showAllOf(this: GlobalStore, planId: Id) {
    const off = neededSwitches(journal, planId).filter(({ field }) => !this[field]);
    if (off.length > 0)
      this.changeSettings(Object.fromEntries(off.map(({ settingKey }) => [settingKey, true])));
  }

  /** The same, where another phone started it. Newer plans have higher numbers: who turns back to one knows the way. */
  async followNewPlan(this: GlobalStore, planId: Id | null = null): Promise<void> {
    const before = journal.currentId(this.user_default_plan);
    if (!before || !planId || Number(planId) <= Number(before)) return;
    const former = this.wayBackTo(Number(before), planId);
    if (former) await writeStored(formerPlanKey, former);
  }

  /**
   * A plan that is given to somebody else stops being the current one, and the oldest of one's own takes its place. Whoever
   * has none keeps a journal for others alone, and goes on with it.
   */
  async giveAway(this: GlobalStore, planId: Id): Promise<void> {
    if (!sameId(journal.currentId(this.user_default_plan), planId)) return;
    const others = this.ownPlans.filter(({ key }) => !sameId(key, planId));
    // Newer plans have higher numbers.
    const [oldest] = others.sort((one, other) => Number(one.key) - Number(other.key));
    if (!oldest) return;
    // Of one that was made for somebody else, what the person misses is what they had before it.
    const known = await readStored<FormerPlan>(formerPlanKey);
    const isNew = known && sameId(journal.currentId(known.replacedBy), planId);
    const before = isNew ? journal.currentId(known.id) : planId;
    await writeStored(formerPlanKey, this.wayBackTo(before, oldest.key));
    await this.turnToPlan(oldest.key);
  }

  /** Brings what rests on the default plan up to date; its page reads the records itself. */
  async loadDefaultCarePlan(this: GlobalStore, _planId: number): Promise<void> {
    await this.reloadReminders();
  }

  /** Switches on what a new plan tracks; the trackers come by their ids. */
  dynamicTrackersActivation(this: GlobalStore, trackers: (number | string | { id: number | string })[]) {
    const named = trackers.map((tracker) =>
      trackerById(Number(typeof tracker === 'object' ? tracker.id : tracker)),
    );
    this.changeSettings(
      Object.fromEntries(named.flatMap((tracker) => (tracker ? [[tracker.settingKey, true]] : []))),
    );
  }

  turnOffAllMeasurements(this: GlobalStore) {
    this.changeSettings(Object.fromEntries(vitals.map(({ settingKey }) => [settingKey, false])));
  }

  /** Keeps a pharmacy as the person's own, in place of any other; with null, none. */
  async savePharmacy(this: GlobalStore, pharmacy: PharmacyRecord | null): Promise<void> {
    const { name = '', c_address: address = '', provider_img: logo = '' } = pharmacy ?? {};
    await writeStored('isPharmacySaved', { issaved: pharmacy !== null, name, address, logo });
    await this.updatepharmaInfo();
  }

  async updatepharmaInfo(this: GlobalStore): Promise<void> {
    const stored = await readStored<Omit<SavedPharmacy, 'isSaved'> & { issaved: boolean }>('isPharmacySaved');
    if (!stored) return;
    const { issaved: isSaved, name, address, logo } = stored;
    runInAction(() => (this.isPharmacySaved = { isSaved, name, address, logo }));
    // Kept before modules could be switched: it is in use.
    const isUnset = record(apiEndpoints.GET_USER_SETTINGS)?.[0]?.showPharmacy === undefined;
    if (isSaved && isUnset) runInAction(() => (this.showPharmacy = true));
  }
}
