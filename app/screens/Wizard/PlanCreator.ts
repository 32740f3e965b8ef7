import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { CarePlanSummary, Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { AnalyticsService, reportError, startTrace } from '@/services/analytics';
import { CacheManager } from '@/services/CacheManager';
import {
  createPlan,
  currentPlanId,
  suggestionsOf,
  type CreatedPlan,
  type NewPlan,
} from '@/services/createPlan';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';

/** Creates a plan and makes it the current one. Holds the progress and the error for the screen. */
export class PlanCreator {
  isBusy = false;
  /** The error of the last attempt. */
  problem: { text: string; mustSignIn: boolean } | null = null;
  /**
   * The local plan of an attempt that failed because the session had expired. The next attempt replaces
   * it, so that no second plan is sent after the sign-in.
   */
  private unsentPlanId?: Id;

  constructor() {
    makeAutoObservable<this, 'unsentPlanId'>(this, { unsentPlanId: false }, { autoBind: true, deep: false });
  }

  /**
   * Creates the plan, and makes it the current one. Resolves to null on an error, which is then in `problem`,
   * and while another attempt is running.
   */
  async create(newPlan: NewPlan): Promise<CreatedPlan | null> {
    if (this.isBusy) return null;
    this.isBusy = true;
    this.problem = null;
    const trace = startTrace('create_plan_request');
    try {
      const result = await createPlan({ ...newPlan, replaces: newPlan.replaces ?? this.unsentPlanId });
      this.unsentPlanId = result.outcome === 'expired' ? result.planId : undefined;
      if (result.outcome === 'expired') return this.showProblem(translations.login_again, true);
      if (result.outcome === 'refused') return this.showProblem(result.message);
      if (newPlan.isNew) {
        await GlobalStore.setDefaultPlan(result.planId);
        switchOnSuggestedTrackers(result);
      } else await GlobalStore.turnToNewPlan(result.planId);
      return result;
    } catch (error) {
      reportError(error);
      return this.showProblem(translations.careplan_issue);
    } finally {
      trace.stop();
      runInAction(() => (this.isBusy = false));
    }
  }

  /**
   * Creates a new user's first plan. If it exists already, keeps it for the same purpose, or else
   * replaces it.
   */
  async createFirst(purpose: number): Promise<CreatedPlan | null> {
    if (this.isBusy) return null;
    const existingPlan = await findWizardPlan();
    if (existingPlan && Number(existingPlan.type) === purpose) {
      return {
        planId: existingPlan.id,
        name: existingPlan.name,
        suggestions: suggestionsOf(existingPlan.id),
      };
    }
    return this.create({ purpose, isNew: true, replaces: existingPlan?.id });
  }

  /**
   * Runs work that belongs to the new plan, with the spinner shown. Shows a general error if it fails.
   * Does nothing while other work is running.
   */
  async whileBusy(work: () => Promise<void>): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    this.problem = null;
    await work().catch((error) => {
      reportError(error);
      this.showProblem(translations.there_is_something_wrong);
    });
    runInAction(() => (this.isBusy = false));
  }

  /** Sets `problem`, which the screen shows. Returns null, the result of a failed attempt. */
  private showProblem(text: string, mustSignIn = false): null {
    runInAction(() => (this.problem = { text, mustSignIn }));
    return null;
  }
}

/** True if the user has a plan and no unfinished first steps. */
export const hasFinishedWizard = async (): Promise<boolean> =>
  GlobalStore.responses.planlist.length > 0 && !(await wizardProgress.of(GlobalStore.user_id));

/**
 * Returns the plan of a new user's unfinished first steps; undefined if they are finished or haven't
 * created it yet.
 */
export async function findWizardPlan(): Promise<CarePlanSummary | undefined> {
  const progress = await wizardProgress.of(GlobalStore.user_id);
  if (!progress) return undefined;
  const id = currentPlanId(progress.plan_id, GlobalStore.user_default_plan);
  const plans = CacheManager.getFromCache(apiEndpoints.GET_PLAN_LIST_STACK);
  return plans.find((plan) => plan.id === id && !plan.is_deleted);
}

/** Switches on the trackers that the service suggests for the first plan, and notes that this plan exists. */
function switchOnSuggestedTrackers({ suggestions }: CreatedPlan): void {
  AnalyticsService.trackSingleEvent('s_type_40');
  if (suggestions.trackers?.length) GlobalStore.dynamicTrackersActivation(suggestions.trackers);
  GlobalStore.updateLastWizard('5-careplan-create');
}
