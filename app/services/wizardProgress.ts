import { addItems } from '@/domain/changes/itemChanges';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems } from '@/domain/planItems/listedItems';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import { findProgress, replaceProgress, type WizardProgress } from '@/domain/plans/wizardProgress';
import { journal } from './data';
import { offlineWrite } from './offlineWrite';

const key = 'localWizard';
type Step = 'condition' | 'symptom' | 'measurement';

/** Returns the stored progress, with an entry for each user. */
export async function storedProgress(): Promise<WizardProgress[]> {
  const stored = await journal.storage.get(key);
  try {
    const all = stored ? JSON.parse(stored) : [];
    return Array.isArray(all) ? all : [];
  } catch {
    return [];
  }
}

/** Returns the row for a transaction that also changes other data. */
export const progressRow = (all: readonly WizardProgress[]) => ({ [key]: JSON.stringify(all) });

/** The progress of a new user in the setup of their first plan. */
export const wizardProgress = {
  of: async (userId: unknown): Promise<WizardProgress | undefined> =>
    findProgress(await storedProgress(), userId),

  /**
   * Completes a step, and adds the chosen symptoms or measurements to the plan in the same transaction.
   * The measurement is the last step: it ends the setup, and its progress is deleted.
   */
  async finish(step: Step, userId: unknown, items: ItemRow[] = []): Promise<void> {
    const all = await storedProgress();
    const progress = findProgress(all, userId);
    const next =
      progress && step !== 'measurement'
        ? { ...progress, completed: { ...progress.completed, [step]: true as const } }
        : undefined;
    await offlineWrite({
      patches: (tx) => {
        if (step !== 'condition') addNewItems(tx, step, items);
        if (progress) Object.assign(tx.rows, progressRow(replaceProgress(all, userId, next)));
      },
    });
  },

  /** Adds the chosen items for a user who creates a further plan, without any progress. */
  addItems: (kind: 'symptom' | 'measurement', items: ItemRow[]): Promise<void> =>
    offlineWrite({ patches: (tx) => addNewItems(tx, kind, items) }),
};

/** Adds those items that the plan doesn't have yet. */
function addNewItems(tx: Parameters<typeof addItems>[0], kind: 'symptom' | 'measurement', items: ItemRow[]) {
  if (items.length === 0) return;
  const known = listedItems(tx, kind, items[0].stack_id);
  const added = items.filter(({ name }) => !known.some((item) => hasSameMeaning(item.name, name)));
  addItems(tx, kind, added, new Date());
}
