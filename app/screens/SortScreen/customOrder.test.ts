/*
 * Runs sorting and restoring in sequence against the same stored orders for plan 7. Each step
 * depends on what the earlier ones have stored, so they can't be rearranged.
 */
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listItemOrders } from '@/domain/planItems/itemOrders';
import { applySortOrder, restoreCustomOrder } from './customOrder';

test('restores a manual order after sorting, with new items first', async () => {
  const items = ['Zinc', 'Iron', 'Aspirin'].map((name, id): ItemRow => ({ id, name }));
  const names = (rows: ItemRow[]) => rows.map(({ name }) => name).join();
  const [, byAge, byName] = listItemOrders('medication');
  const applyOrder = (rows: ItemRow[], order: typeof byName) => applySortOrder(7, 'medication', rows, order);
  const restoreNames = async (rows: ItemRow[]) => names(await restoreCustomOrder(7, 'medication', rows));

  // With nothing stored, there is no sort order to match, and the items come back as they are.
  expect(await restoreNames(items)).toBe('Zinc,Iron,Aspirin');
  const chosen = await applyOrder(items, byName);
  expect(names(chosen)).toBe('Aspirin,Iron,Zinc');
  expect(await restoreNames(chosen)).toBe('Zinc,Iron,Aspirin');
  // Changing from one sort order to another keeps the manual order.
  const withNew = await applyOrder([{ id: 4, name: 'Biotin' }, ...chosen], byAge);
  // Biotin isn't in the manual order, so its position is -1, ahead of Zinc at 0.
  expect(await restoreNames(withNew)).toBe('Biotin,Zinc,Iron,Aspirin');
  // After an item is moved, the result is the new manual order.
  const [first, ...others] = withNew;
  expect(await restoreNames([...others, first])).toBe(names([...others, first]));
});
