/*
 * Checks how the store's plans are grouped, ranked, searched and looked up, using small made-up
 * offers that are compared by their ids alone.
 */
import type { StorePlan } from '../records/catalogueRecords';
import { findOffer, searchOffers, findSimilarOffers, createStoreSections } from './storeSections';

const offer = (id: number, type: number | string | undefined, count = 0): StorePlan => ({
  id,
  stack_id: id + 100,
  name: `Plan ${id}`,
  type,
  count,
  purchase_id: 0,
});
const ids = (offers: readonly StorePlan[]) => offers.map(({ id }) => id);

test('sorts the store’s plans into sections: popular ones first, then by purpose, unknown purposes last', () => {
  // Type 15 and a missing type both land in "Other", while '3' and 3 count as the same purpose.
  // The popular section sorts by count, 9 before 5; the purpose section keeps the order of the
  // offers.
  const offers = [offer(1, 15), offer(2, '3', 5), offer(3, 10), offer(4, 3, 9), offer(5, undefined)];
  const sections = createStoreSections(offers, 3).map(({ code, title, plans }) => [code, title, ids(plans)]);
  expect(sections).toEqual([
    ['popular', 'popular', [4, 2]],
    ['10', 'well_being', [3]],
    ['3', 'improved_mood', [2, 4]],
    ['0', 'Other', [1, 5]],
  ]);
  expect(ids(findSimilarOffers(offers, offers[1]))).toEqual([4]);
});

test('shows ten popular plans of the purpose, those with the most users first', () => {
  // Counts alternate between 0 and 1. The first ten offers are taken before sorting, so 11 is left
  // out despite its count of 1, and ties keep their order.
  const offers = Array.from({ length: 25 }, (_, place) => offer(place, 10, place % 2));
  expect(ids(createStoreSections(offers, 10)[0].plans)).toEqual([1, 3, 5, 7, 9, 0, 2, 4, 6, 8]);
});

test('finds a plan by its name, its template or its own id', () => {
  const offers = [offer(1, 1), offer(2, 1), offer(101, 1)];
  expect([ids(searchOffers(offers, ' plan 2')), ids(searchOffers(offers, '  '))]).toEqual([[2], [1, 2, 101]]);
  // The template id wins: 101 is the `stack_id` of offer 1 and also the own id of another offer,
  // and offer 1 is found.
  expect([findOffer(offers, '102')?.id, findOffer(offers, '2')?.id, findOffer(offers, 101)?.id]).toEqual([
    2, 2, 1,
  ]);
});
