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

/** The goals of a plan's measurements until they are saved. */
export class GoalsEditor {
  readonly mistakes = new Mistakes();
  private edits: ReadonlyMap<Id, string> = new Map();
  private editedPlan: Id | null = null;

  constructor() {
    makeAutoObservable(this, { mistakes: false, stored: computedStruct }, { autoBind: true, deep: false });
  }

  /** The current one. From the first change on it stays, whichever becomes the current one on another phone. */
  get planId(): Id | null {
    const planId = this.editedPlan ?? GlobalStore.user_default_plan;
    return planId && currentId(planId);
  }

  /** A new plan may never have been looked at: it gets its weight and blood pressure here. */
  async open(): Promise<void> {
    const { planId } = this;
    if (planId) await planItems.addVitals(Number(planId), GlobalStore.mesurementUnit);
  }

  /** Those that the person uses, in the order of their plan. */
  get stored(): Goal[] {
    const items = listedItems(records, 'measurement', this.planId ?? undefined);
    const placeOf = (goal: Goal) => items.findIndex(({ id }) => sameId(id, goal.id));
    const isUsed = (goal: Goal) => {
      const vital = findVital(goal.name);
      return canHaveGoal(goal) && (!vital || Boolean(GlobalStore[vital.shownBy]));
    };
    return goalsOf(records, this.planId)
      .filter(isUsed)
      .sort((one, other) => placeOf(one) - placeOf(other));
  }

  get goals(): Goal[] {
    return this.stored.map((goal) => ({ ...goal, value: this.edits.get(goal.id) ?? goal.value }));
  }

  get canSave(): boolean {
    return this.stored.some(({ id, value }) => (this.edits.get(id) ?? value) !== value);
  }

  change(id: Id, value: string) {
    this.editedPlan ??= GlobalStore.user_default_plan;
    this.edits = new Map(this.edits).set(id, value);
  }

  /** False when a field holds what is no number: it says so, and is shown. */
  async save(): Promise<boolean> {
    if (this.mistakes.showFirst()) return false;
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
