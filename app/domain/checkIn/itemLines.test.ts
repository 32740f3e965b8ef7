import { sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import type { CheckInDose } from './assignDoses';
import { createItemLines } from './itemLines';

const usersItem = { id: 1, stack_id: 10, med_name: 'Paracetamol' };
const childsItem = { id: 2, stack_id: 20, med_name: 'Paracetamol' };

test.each<[what: string, items: ItemRow[], itemId: number | undefined, row: number | undefined]>([
  ['the child’s, if the dose names that', [usersItem], 2, 2],
  ['the user’s own, if the dose names no item', [usersItem], undefined, 1],
  ['no item, if only the child’s plan has it', [], undefined, undefined],
])('a dose of paracetamol, which a child’s plan has, too, belongs to %s', (_, items, item_id, row) => {
  const dose = { name: 'Paracetamol', item_id } as CheckInDose;
  const lines = createItemLines({
    kind: 'medication',
    entries: [dose],
    items,
    itemsOfOtherPlans: [childsItem],
    removedNames: [],
    isOfItem: (entry, item) => sameId(entry.item_id, item.id),
    isOfDay: () => true,
  });
  expect(lines.filter(({ place }) => place === 0).map(({ item }) => item?.id)).toEqual([row]);
  expect(new Set(lines.map(({ key }) => key)).size).toBe(items.length + 1 + Number(row === undefined));
});
