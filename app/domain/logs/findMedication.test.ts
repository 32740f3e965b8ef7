import { findMedication, type Medication } from './findMedication';

const [own, ownToo, his] = [1, 2, 3];
const others_plans = [{ id: his, dependent_id: 7 }];
const vitaminD = (id: number, stack_id: number): Medication => ({
  id,
  stack_id,
  el_id: 50,
  ele_name: 'Vitamin D',
});
const dose = (item_id?: number) => ({
  item_id,
  med_id: null,
  element_id: 50,
  name: 'Vitamin D',
});

test.each<[string, Medication[], ReturnType<typeof dose>, plan: number, expected: number | undefined]>([
  ['it is in its plan', [vitaminD(11, own), vitaminD(12, his)], dose(12), his, 12],
  ['it was moved, and its plan has another one', [vitaminD(11, own), vitaminD(12, his)], dose(12), own, 12],
  ['it is gone, and somebody else takes the same', [vitaminD(11, own)], dose(12), his, undefined],
  [
    'it is gone, and another plan of the person has it',
    [vitaminD(13, his), vitaminD(11, own)],
    dose(12),
    ownToo,
    11,
  ],
  [
    'it is gone, and another plan of the person has one that they named the same',
    [
      { ...vitaminD(13, his), el_id: 13 },
      { ...vitaminD(11, own), el_id: 11 },
    ],
    dose(12),
    ownToo,
    11,
  ],
  ['it was deleted and added anew', [vitaminD(11, own), vitaminD(14, his)], dose(12), his, 14],
  ['it names none, and he alone takes it', [vitaminD(12, his)], dose(), own, undefined],
  ['it names none, and another plan of the person has it', [vitaminD(11, own)], dose(), ownToo, undefined],
])('finds the medication of a dose: %s', (_, medications, taken, planId, expected) => {
  expect(findMedication(taken, planId, { medications, others_plans })?.id).toBe(expected);
});
