import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { CarePlanSummary, Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import { createPlan, planNow, suggestionsOf, type MadePlan, type NewPlan } from '@/services/createPlan';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';

/** Makes the plan that a screen asks for and turns the app to it. */
export class PlanMaker {
  isBusy = false;
  /** Why there is no plan yet. */
  problem: { text: string; mustSignIn: boolean } | null = null;
  /** It waits for the next sign-in. Who tries again instead wants no second one. */
  private waiting?: Id;

  constructor() {
    makeAutoObservable<this, 'waiting'>(this, { waiting: false }, { autoBind: true, deep: false });
  }

  /** Nothing when that did not work; `problem` says why. */
  async make(wish: NewPlan): Promise<MadePlan | null> {
    if (this.isBusy) return null;
    this.isBusy = true;
    this.problem = null;
    const trace = startTrace('create_plan_request');
    try {
      const made = await createPlan({ ...wish, replaces: wish.replaces ?? this.waiting });
      this.waiting = made.outcome === 'expired' ? made.planId : undefined;
      if (made.outcome === 'expired') return this.fail(translations.login_again, true);
      if (made.outcome === 'refused') return this.fail(made.message);
      if (wish.isNew) {
        await GlobalStore.setDefaultPlan(made.planId);
        greetPlan(made);
      } else await GlobalStore.turnToNewPlan(made.planId);
      return made;
    } catch (error) {
      reportError(error);
      return this.fail(translations.careplan_issue);
    } finally {
      trace.stop();
      runInAction(() => (this.isBusy = false));
    }
  }

  /** Who comes back and chooses again gets no second plan: the first one stays, or another takes its place. */
  async makeFirst(purpose: number): Promise<MadePlan | null> {
    if (this.isBusy) return null;
    const earlier = await firstPlan();
    if (earlier && Number(earlier.type) === purpose) {
      return { planId: earlier.id, name: earlier.name, suggestions: suggestionsOf(earlier.id) };
    }
    return this.make({ purpose, isNew: true, replaces: earlier?.id });
  }

  /** For what belongs to making a plan. It never fails for want of a connection. */
  async whileBusy(work: () => Promise<void>): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    this.problem = null;
    await work().catch((error) => {
      reportError(error);
      this.fail(translations.there_is_something_wrong);
    });
    runInAction(() => (this.isBusy = false));
  }

  private fail(text: string, mustSignIn = false): null {
    runInAction(() => (this.problem = { text, mustSignIn }));
    return null;
  }
}

/** Whether somebody has a plan, and none that the first steps are still at. */
export const hasTakenFirstSteps = async (): Promise<boolean> =>
  GlobalStore.responses.planlist.length > 0 && !(await wizardProgress.of(GlobalStore.user_id));

/** The plan that a new person's first steps are at. */
export async function firstPlan(): Promise<CarePlanSummary | undefined> {
  const progress = await wizardProgress.of(GlobalStore.user_id);
  if (!progress) return undefined;
  const id = planNow(progress.plan_id, GlobalStore.user_default_plan);
  const plans = CacheManager.getFromCache(apiEndpoints.GET_PLAN_LIST_STACK);
  return plans.find((plan) => plan.id === id && !plan.is_deleted);
}

/** A new person has their first plan. */
function greetPlan({ suggestions }: MadePlan): void {
  AnalyticsService.trackSingleEvent('s_type_40');
  if (suggestions.trackers?.length) GlobalStore.dynamicTrackersActivation(suggestions.trackers);
  GlobalStore.updateLastWizard('5-careplan-create');
}
