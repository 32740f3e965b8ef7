import { timeText } from '@/domain/basics/dates';
import { computedStruct, makeAutoObservable, runInAction } from 'mobx';
import { Mistakes } from '@/components/fields/mistakes';
import { showToast } from '@/components/sheets/Toast';
import { goalsOf, createGoalsRequest, type Goal } from '@/domain/plans/goals';
import { canHaveGoal } from '@/domain/catalogues/measurementValues';
import { sameId } from '@/domain/basics/same';
import { listedItems } from '@/domain/planItems/listedItems';
import type { Id } from '@/domain/records/records';
import { findVital } from '@/domain/catalogues/vitals';
import translations from '@/i18n/translations';
import { offlineWrite } from '@/services/offlineWrite';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { currentId, records } from '@/store/records';

/** The goals of a plan's measurements, while the user edits them. */
export class GoalsEditor {
  readonly mistakes = new Mistakes();
  private edits: ReadonlyMap<Id, string> = new Map();
  private editedPlan: Id | null = null;

  constructor() {
    makeAutoObservable(
      this,
      { mistakes: false, savedGoals: computedStruct },
      { autoBind: true, deep: false },
    );
  }

  /**
   * The default plan. Once a goal was edited, it stays that plan, even if another phone chooses another
   * default one.
   */
  get planId(): Id | null {
    const planId = this.editedPlan ?? GlobalStore.user_default_plan;
    return planId && currentId(planId);
  }

  /** Adds the built-in measurements, such as weight and blood pressure, to a plan that was never opened. */
  async addMissingVitals(): Promise<void> {
    const { planId } = this;
    if (planId) await planItems.addVitals(Number(planId), GlobalStore.mesurementUnit);
  }

  /** The goals of the measurements that are switched on, in the order of the plan. */
  get savedGoals(): Goal[] {
    const items = listedItems(records, 'measurement', this.planId ?? undefined);
    const positionOf = (goal: Goal) => items.findIndex(({ id }) => sameId(id, goal.id));
    /** True if the measurement can have a goal and, if it is built-in, is switched on. */
    const isShown = (goal: Goal) => {
      const vital = findVital(goal.name);
      return canHaveGoal(goal) && (!vital || Boolean(GlobalStore[vital.shownBy]));
    };
    return goalsOf(records, this.planId)
      .filter(isShown)
      .sort((a, b) => positionOf(a) - positionOf(b));
  }

  /** The goals with the user's unsaved changes. */
  get goals(): Goal[] {
    return this.savedGoals.map((goal) => ({ ...goal, value: this.edits.get(goal.id) ?? goal.value }));
  }

  get canSave(): boolean {
    return this.savedGoals.some(({ id, value }) => (this.edits.get(id) ?? value) !== value);
  }

  /** Keeps a typed goal until it is saved. From the first one on, the page stays with its plan. */
  change(id: Id, value: string) {
    this.editedPlan ??= GlobalStore.user_default_plan;
    this.edits = new Map(this.edits).set(id, value);
  }

  /**
   * Saves the goals, and shows a toast. If a field has no valid number, scrolls to it instead and
   * resolves to false. Calls `retry` if the user then chooses what they meant.
   */
  async save(retry?: () => unknown): Promise<boolean> {
    if (this.mistakes.showFirst(retry)) return false;
    const data = createGoalsRequest(records, this.edits);
    await offlineWrite({ request: { path: 'api/goals/save_goals', data, local: { time: timeText() } } });
    runInAction(() => {
      this.edits = new Map();
      this.editedPlan = null;
    });
    showToast(translations.goals_added);
    return true;
  }
}
