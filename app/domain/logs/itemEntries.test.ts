/*
 * Checks that a dose with a local item id gets the id of a matching medication from another plan
 * for the same person, and otherwise keeps its own.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { withCurrentItemId } from './itemEntries';

const [hers, his, hisToo] = [1, 2, 3];
/** As the phone had numbered it when it was ticked. */
const itemId = 1_900_000_042;

// In the second row her item has the right name, but her plan is for somebody else, so it is no
// candidate and the dose comes back unchanged.
test.each<[string, plans: number[], expected: number]>([
  ['both take it: it is his', [hers, hisToo], 3],
  ['she alone takes it: nobody’s by now', [hers], itemId],
])('finds the item of a dose in his check-in: %s', (_, plans, expected) => {
  const stored = new Map<string, unknown>([
    [
      apiEndpoints.GET_PLAN_LIST_STACK,
      [{ id: hers }, { id: his, dependent_id: 7 }, { id: hisToo, dependent_id: 7 }],
    ],
    [
      apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
      { supp_reminders: plans.map((id) => ({ id, stack_id: id, el_id: 50, ele_name: 'Vitamin D' })) },
    ],
  ]);
  const records = {
    get: (key: string) => stored.get(key),
    keys: () => [...stored.keys()],
  } as ReadonlyRecords;
  // No item has this id, so the name has to decide.
  const dose = { name: 'Vitamin D', item_id: itemId };
  expect(withCurrentItemId(records, 'medication', his, dose).item_id).toBe(expected);
});
