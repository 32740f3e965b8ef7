import { addItems } from '@/domain/changes/itemChanges';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems } from '@/domain/planItems/listedItems';
import { readsAs } from '@/domain/catalogues/displayName';
import { progressOf, withProgress, type WizardProgress } from '@/domain/plans/wizardProgress';
import { journal } from './data';
import { offlineWrite } from './offlineWrite';

const key = 'localWizard';
type Step = 'condition' | 'symptom' | 'measurement';

export async function storedProgress(): Promise<WizardProgress[]> {
  const stored = await journal.storage.get(key);
  try {
    const all = stored ? JSON.parse(stored) : [];
    return Array.isArray(all) ? all : [];
  } catch {
    return [];
  }
}

/** For a change that is stored together with others. */
export const progressRow = (all: readonly WizardProgress[]) => ({ [key]: JSON.stringify(all) });

/** How far a new person is in their first steps. */
export const wizardProgress = {
  of: async (userId: unknown): Promise<WizardProgress | undefined> =>
    progressOf(await storedProgress(), userId),

  /**
   * Ends the step of the condition, of the symptoms or, the last one, of the measurement. The items that were chosen and the note that
   * the step is done are stored together; what the plan has already isn't added again.
   */
  async finish(step: Step, userId: unknown, items: ItemRow[] = []): Promise<void> {
    const all = await storedProgress();
    const progress = progressOf(all, userId);
    const next =
      progress && step !== 'measurement'
        ? { ...progress, completed: { ...progress.completed, [step]: true as const } }
        : undefined;
    await offlineWrite({
      patches: (changes) => {
        if (step !== 'condition') addNewItems(changes, step, items);
        if (progress) Object.assign(changes.rows, progressRow(withProgress(all, userId, next)));
      },
    });
  },

  /** The same for somebody who knows the app and only made another plan. */
  addItems: (kind: 'symptom' | 'measurement', items: ItemRow[]): Promise<void> =>
    offlineWrite({ patches: (changes) => addNewItems(changes, kind, items) }),
};

function addNewItems(tap: Parameters<typeof addItems>[0], kind: 'symptom' | 'measurement', items: ItemRow[]) {
  if (items.length === 0) return;
  const known = listedItems(tap, kind, items[0].stack_id);
  const added = items.filter(({ name }) => !known.some((one) => readsAs(one.name, name)));
  addItems(tap, kind, added, new Date());
}
