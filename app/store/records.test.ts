import { autorun } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { itemsOf } from '@/domain/planItems/itemViews';
import { journal } from '@/services/data';
import { record, records } from './records';

test('notifies readers of a record when it is added, changed or removed, and of no other record', async () => {
  await journal.load();
  const plans = apiEndpoints.GET_PLAN_LIST_STACK;
  const page = `${apiEndpoints.GET_STACK_ALL_INFO}7`;
  const [counts, items]: unknown[][] = [[], []];
  const stops = [
    autorun(() => counts.push(record(plans)?.length)),
    autorun(() => items.push(itemsOf(records, 'mood', 7).map(({ id }) => id))),
  ];
  const put = (key: string, value: unknown) => journal.change('server', (tx) => tx.set(key, value));
  await put(plans, [{ id: 7 }]);
  await put('/api/goals', {});
  await put(page, { trackers_reminders: { mood: [{ id: 3 }] } });
  await journal.clear();
  stops.forEach((stop) => stop());
  await put(plans, []);
  expect(counts).toEqual([undefined, 1, undefined]);
  // The reader uses `keys`, and is updated when a record is added.
  expect(items).toEqual([[], [], [], [3], []]);
});
