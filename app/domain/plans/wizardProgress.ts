import type { Id } from '../records/records';
import type { Route } from '../catalogues/route';
import { sameId } from '../basics/same';

/**
 * How far a new user has come in the first steps, once they have their first plan. It is deleted when the
 * steps are done.
 */
export interface WizardProgress {
  user_id: Id;
  plan_id: Id;
  plan_name: string;
  /** Early versions of the app didn't store `condition`. */
  completed: { condition?: true; symptom: true | null; measurement: true | null };
}

/** Finds the progress of a user. Early versions of the app may have stored several: the newest counts. */
export const findProgress = (
  progressList: readonly WizardProgress[],
  userId: unknown,
): WizardProgress | undefined => progressList.findLast(({ user_id }) => sameId(user_id, userId));

/** Returns the list with the user's progress replaced, or removed if `progress` is undefined. */
export function replaceProgress(
  progressList: readonly WizardProgress[],
  userId: unknown,
  progress: WizardProgress | undefined,
): WizardProgress[] {
  const others = progressList.filter(({ user_id }) => !sameId(user_id, userId));
  return progress ? [...others, progress] : others;
}

/** Returns the progress of a user who has just made their first plan. */
export const createProgress = (userId: Id, planId: Id, name: string): WizardProgress => ({
  user_id: userId,
  plan_id: planId,
  plan_name: name,
  completed: { symptom: null, measurement: null },
});

/** Returns the screen at which the user continues the first steps; undefined if there are none left. */
export function findStepToResume(
  progressList: readonly WizardProgress[],
  userId: unknown,
): Route | undefined {
  const progress = findProgress(progressList, userId);
  if (!progress || progress.completed.measurement) return undefined;
  const { plan_id, plan_name, completed } = progress;
  const params = { isNew: true, plan_id, plan_name };
  if (completed.symptom) return { name: 'MeasurementAsk', params };
  return { name: completed.condition ? 'SymptomsAsk' : 'ChronicCondition', params };
}
