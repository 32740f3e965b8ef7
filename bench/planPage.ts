// Times the page of a plan with thirty items of every kind, right after a change.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { describeItem, itemName, itemNotes } from '@/domain/planItems/itemWords';
import { addMissingVitals } from '@/domain/changes/missingVitals';
import { listedKinds, createPlanViewOf, itemsOnPage } from '@/domain/plans/planView';
import type { Journal } from '@/services/journal/Journal';
import { createLog, planId } from './heavyUser';
import { median } from './median';

/**
 * Creates all texts of the page, and returns the number of its items. Adds missing vital signs to the plan
 * first, as the page does when it opens.
 */
function readPage(journal: Journal): number {
  void journal.change('local', (tx) => addMissingVitals(tx, planId, 'kg'));
  const page = createPlanViewOf(journal, planId);
  const rows = listedKinds.flatMap((kind) =>
    itemsOnPage(page, kind).map((item) => [itemName(item), describeItem(kind, item), itemNotes(item)]),
  );
  return rows.length;
}

/**
 * Adds 41 logs to the journal. Returns the median of the milliseconds that reading the page takes after a new
 * log.
 */
export function timePlanPage(journal: Journal): number {
  const durations: number[] = [];
  for (let turn = 0; turn < 41; turn++) {
    const data = createLog(9_000 + turn, dayText());
    void journal.change('local', (tx) => tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data }));
    const start = performance.now();
    const count = readPage(journal);
    durations.push(performance.now() - start);
    if (count < 7 * 30) throw new Error(`${count} items in place of thirty of each kind`);
  }
  return median(durations);
}
