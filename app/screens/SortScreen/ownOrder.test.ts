/*
 * Follows one list through sorting, sorting again and moving an item, with the orders stored for
 * plan 7 carried from step to step. The sequence therefore matters.
 */
import type { ItemRow } from '@/domain/planItems/itemForms';
import { itemOrders } from '@/domain/planItems/itemOrders';
import { inChosenOrder, inOwnOrder } from './ownOrder';

test('an order that was made by hand comes back after others, with what is new since in front', async () => {
  const items = ['Zinc', 'Iron', 'Aspirin'].map((name, id): ItemRow => ({ id, name }));
  const names = (rows: ItemRow[]) => rows.map(({ name }) => name).join();
  const [, byAge, byName] = itemOrders('medication');
  const choose = (rows: ItemRow[], order: typeof byName) => inChosenOrder(7, 'medication', rows, order);
  const own = async (rows: ItemRow[]) => names(await inOwnOrder(7, 'medication', rows));

  expect(await own(items)).toBe('Zinc,Iron,Aspirin');
  const chosen = await choose(items, byName);
  expect(names(chosen)).toBe('Aspirin,Iron,Zinc');
  // The rows still stand as they were sorted, which is the condition for going back to the stored
  // manual order.
  expect(await own(chosen)).toBe('Zinc,Iron,Aspirin');
  // From one of the others to the next, the own one is kept.
  const withNew = await choose([{ id: 4, name: 'Biotin' }, ...chosen], byAge);
  // Zinc, Iron and Aspirin have the places 0 to 2, and Biotin gets -1 because it is unknown there.
  expect(await own(withNew)).toBe('Biotin,Zinc,Iron,Aspirin');
  // What is moved by hand is one's own again.
  const [first, ...others] = withNew;
  expect(await own([...others, first])).toBe(names([...others, first]));
});
