import { categoryPaths } from '@/components/pictures/categoryPaths';
import { journalWrites } from '@/domain/writeRules/journalWrites';
import type { Write } from '@/domain/records/writes';
import { builtInCategories } from './builtIn';
import { factorCatalogue, factorGroup, isOffered } from './catalogue';
import {
  changeCategory,
  changeFactor,
  inFirstOrder,
  newCategory,
  newFactor,
  newFactorId,
  orderCategories,
  orderFactors,
} from './saving';

/** Records as a phone keeps them, with these writes shown in them. */
function recordsAfter(...writes: Write[]) {
  const rows = new Map<string, unknown>();
  const records = {
    get: <T>(key: string) => rows.get(key) as T | undefined,
    set: (key: string, value: unknown) => void rows.set(key, value),
  };
  for (const write of writes) journalWrites[write.path].apply!(records as never, write);
  return records;
}
const none = recordsAfter();
const all = (records = none) => factorCatalogue(records, { showMood: false });

test('a new order of the categories changes nothing else: what trackers ask for stays on', () => {
  const sorted = [...all()].reverse();
  const write = orderCategories(sorted);
  const records = recordsAfter(write);
  expect(all(records).map(({ id }) => id)).toEqual(sorted.map(({ id }) => id));
  const offered = (one: typeof none) => all(one).filter(isOffered).length;
  expect(offered(records)).toBe(offered(none));
  // The stool's own group: the step of factors doesn't offer it, the stool does.
  expect(factorGroup(records, 24)).toMatchObject({ enable: true, title: 'Stool' });
  expect(
    factorGroup(recordsAfter(write, changeCategory(factorGroup(none, 24), { enable: false })), 24),
  ).toMatchObject({ enable: false });
});

test('two phones that change the same thing unaware of each other both have their way', () => {
  const [general] = all();
  const own = { ...general, id: 20_001, title: 'Garden', icon: 'e_2', position: 40 };
  const weeds = { ...general.data[0], id: 20_002, category_id: 20_001, name: 'Weeds', position: 0 };
  const made = [newCategory(own), newFactor(weeds)];
  const records = recordsAfter(
    ...made,
    changeCategory(own, { title: 'Backyard' }),
    changeCategory(own, { icon: 'ap_1' }),
    changeFactor(weeds, { name: 'Weeding' }),
    changeFactor(weeds, { icon_single_unicode: '1F33F' }),
    orderFactors([weeds]),
  );
  expect(factorGroup(records, 20_001)).toMatchObject({
    title: 'Backyard',
    icon: 'ap_1',
    data: [{ name: 'Weeding', icon_single_unicode: '1F33F', category_title: 'Backyard', icon: 'ap_1' }],
  });
  expect(
    factorGroup(recordsAfter(...made, changeFactor(weeds, { isDeleted: 1 })), 20_001).data,
  ).toMatchObject([{ name: 'Weeds', isDeleted: 1 }]);
});

test('the first order leaves own factors behind the built-in ones, as they stand', () => {
  const [{ data }] = all();
  const own = [20_009, 20_001].map((id) => ({ ...data[0], id }));
  const mixed = [own[0], data[2], data[0], own[1], data[1]];
  expect(inFirstOrder(mixed).map(({ id }) => id)).toEqual([600, 601, 602, 20_009, 20_001]);
});

test('each listed category has a picture of its own, and an own one a number that is free', () => {
  const icons = builtInCategories.filter(({ id }) => id !== 100 && id !== 101).map(({ icon }) => icon);
  expect(new Set(icons).size).toBe(icons.length);
  expect(icons.filter((icon) => !(icon in categoryPaths))).toEqual([]);
  jest.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.5);
  expect(newFactorId(recordsAfter(newCategory({ ...all()[0], id: 10_001 })))).toBe(505_000);
});
