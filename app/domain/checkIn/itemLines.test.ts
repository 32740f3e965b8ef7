import { sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import type { CheckInDose } from './doseFor';
import { itemLines } from './itemLines';

const own = { id: 1, stack_id: 10, med_name: 'Paracetamol' };
const child = { id: 2, stack_id: 20, med_name: 'Paracetamol' };

test.each<[what: string, items: ItemRow[], itemId: number | undefined, row: number | undefined]>([
  ['the child’s, where the dose says so', [own], 2, 2],
  ['one’s own, where it says nothing', [own], undefined, 1],
  ['nobody’s, where the child alone has it', [], undefined, undefined],
])('a dose of paracetamol beside a child’s is %s', (_, items, item_id, row) => {
  const dose = { name: 'Paracetamol', item_id } as CheckInDose;
  const lines = itemLines({
    kind: 'medication',
    entries: [dose],
    items,
    itemsElsewhere: [child],
    dropped: [],
    isOfItem: (entry, item) => sameId(entry.item_id, item.id),
    isOfDay: () => true,
  });
  expect(lines.filter(({ place }) => place === 0).map(({ item }) => item?.id)).toEqual([row]);
  expect(new Set(lines.map(({ key }) => key)).size).toBe(items.length + 1 + Number(row === undefined));
});
