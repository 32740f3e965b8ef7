import type { Id } from '../records/records';
import type { Route } from '../catalogues/route';
import { sameId } from '../basics/same';

/** How far a new person's first steps are, from their first plan on. Gone when they are done. */
export interface WizardProgress {
  user_id: Id;
  plan_id: Id;
  plan_name: string;
  /** Early versions didn't note the condition. */
  completed: { condition?: true; symptom: true | null; measurement: true | null };
}

/** Some records of early versions hold several for a person: the newest counts. */
export const progressOf = (all: readonly WizardProgress[], userId: unknown): WizardProgress | undefined =>
  all.findLast(({ user_id }) => sameId(user_id, userId));

/** Each person has one: this one in place of theirs, or none any more. */
export function withProgress(
  all: readonly WizardProgress[],
  userId: unknown,
  progress: WizardProgress | undefined,
): WizardProgress[] {
  const others = all.filter(({ user_id }) => !sameId(user_id, userId));
  return progress ? [...others, progress] : others;
}

export const startOf = (userId: Id, planId: Id, name: string): WizardProgress => ({
  user_id: userId,
  plan_id: planId,
  plan_name: name,
  completed: { symptom: null, measurement: null },
});

/** The step at which the person goes on, for the start of the app. */
export function stepToResume(all: readonly WizardProgress[], userId: unknown): Route | undefined {
  const progress = progressOf(all, userId);
  if (!progress || progress.completed.measurement) return undefined;
  const { plan_id, plan_name, completed } = progress;
  const params = { isNew: true, plan_id, plan_name };
  if (completed.symptom) return { name: 'MeasurementAsk', params };
  return { name: completed.condition ? 'SymptomsAsk' : 'ChronicCondition', params };
}
