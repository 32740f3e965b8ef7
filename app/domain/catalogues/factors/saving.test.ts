/*
 * Checks that the writes built from catalogue changes, once applied to cached records, produce the
 * expected catalogue when read back. Each scenario passes its writes to a helper that fills a
 * fresh in-memory store, then reads it through the catalogue functions. The last two tests cover
 * the order of factors, the icons and the choice of ids.
 */
import { categoryPaths } from '@/components/pictures/categoryPaths';
import { journalWrites } from '@/domain/writeRules/journalWrites';
import type { Write } from '@/domain/records/writes';
import { builtInCategories } from './builtIn';
import { factorCatalogue, factorGroup, isOffered } from './catalogue';
import {
  changedCategoryWrite,
  changedFactorWrite,
  restoreFactorOrder,
  newCategoryWrite,
  newFactorWrite,
  createCustomId,
  categoryOrderWrite,
  factorOrderWrite,
} from './saving';

/** Returns the records of a phone after these writes. */
function recordsAfter(...writes: Write[]) {
  const rows = new Map<string, unknown>();
  const records = {
    get: <T>(key: string) => rows.get(key) as T | undefined,
    set: (key: string, value: unknown) => void rows.set(key, value),
  };
  // Applies the writes in the given order to the same rows, so a change must come after the write
  // that adds its record.
  for (const write of writes) journalWrites[write.path].apply!(records as never, write);
  return records;
}
const none = recordsAfter();
const all = (records = none) => factorCatalogue(records, { showMood: false });

test('changes nothing but the order when categories are sorted', () => {
  const sorted = [...all()].reverse();
  // The write carries whole records, including the catalogue's enable flags, but names only the
  // position as changed. If the flags were applied too, group 24 below would be disabled.
  const write = categoryOrderWrite(sorted);
  const records = recordsAfter(write);
  expect(all(records).map(({ id }) => id)).toEqual(sorted.map(({ id }) => id));
  const countOffered = (records: typeof none) => all(records).filter(isOffered).length;
  expect(countOffered(records)).toBe(countOffered(none));
  // The stool tracker offers its own group, though the factor tracker doesn't.
  expect(factorGroup(records, 24)).toMatchObject({ enable: true, title: 'Stool' });
  expect(
    factorGroup(recordsAfter(write, changedCategoryWrite(factorGroup(none, 24), { enable: false })), 24),
  ).toMatchObject({ enable: false });
});

test('keeps the changes of two phones to different fields', () => {
  const [general] = all();
  const custom = { ...general, id: 20_001, title: 'Garden', icon: 'e_2', position: 40 };
  const weeds = { ...general.data[0], id: 20_002, category_id: 20_001, name: 'Weeds', position: 0 };
  const additions = [newCategoryWrite(custom), newFactorWrite(weeds)];
  // Both changes to the category start from the unchanged object, as on phones that haven't seen
  // each other's change. The icon write thus still carries the title "Garden", which must not
  // replace "Backyard".
  const records = recordsAfter(
    ...additions,
    changedCategoryWrite(custom, { title: 'Backyard' }),
    changedCategoryWrite(custom, { icon: 'ap_1' }),
    changedFactorWrite(weeds, { name: 'Weeding' }),
    changedFactorWrite(weeds, { icon_single_unicode: '1F33F' }),
    factorOrderWrite([weeds]),
  );
  expect(factorGroup(records, 20_001)).toMatchObject({
    title: 'Backyard',
    icon: 'ap_1',
    data: [{ name: 'Weeding', icon_single_unicode: '1F33F', category_title: 'Backyard', icon: 'ap_1' }],
  });
  // A deleted factor stays in the data with its flag set.
  expect(
    factorGroup(recordsAfter(...additions, changedFactorWrite(weeds, { isDeleted: 1 })), 20_001).data,
  ).toMatchObject([{ name: 'Weeds', isDeleted: 1 }]);
});

test('restores the original order of built-in factors, and puts custom ones last', () => {
  const [{ data }] = all();
  const custom = [20_009, 20_001].map((id) => ({ ...data[0], id }));
  const mixed = [custom[0], data[2], data[0], custom[1], data[1]];
  // Custom factors share one sort key, beyond all original indexes, so the stable sort keeps
  // 20_009 before 20_001.
  expect(restoreFactorOrder(mixed).map(({ id }) => id)).toEqual([600, 601, 602, 20_009, 20_001]);
});

test('has a picture for each category, and picks a free id for a custom one', () => {
  const icons = builtInCategories.filter(({ id }) => id !== 100 && id !== 101).map(({ icon }) => icon);
  expect(new Set(icons).size).toBe(icons.length);
  expect(icons.filter((icon) => !(icon in categoryPaths))).toEqual([]);
  // The first value gives 10_001, which is taken. The second gives 10_001 + floor(0.5 * 989_999) =
  // 505_000.
  jest.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.5);
  expect(createCustomId(recordsAfter(newCategoryWrite({ ...all()[0], id: 10_001 })))).toBe(505_000);
});
