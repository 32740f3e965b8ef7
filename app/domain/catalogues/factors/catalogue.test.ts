import { apiEndpoints } from '@/config/apiEndpoints';
import german from '@/i18n/gr/texts';
import translations, { addTexts } from '@/i18n/translations';
import { countFactors } from '@/domain/insights/countNames';
import { factor as factorKind } from '@/domain/logKinds/factor';
import { factorCatalogue, factorEmoji, factorGroup, findFactor, isOffered } from './catalogue';
import { changedCategoryWrite, changedFactorsWrite } from './saving';
import { factorName } from './names';
import { moveFactorsToTop, factorsOfCondition, factorsOfMoonPhase } from './weatherFactors';

type Row = Record<string, unknown>;

/**
 * Answers only for the two endpoints of categories and factors; another key gives undefined. The
 * cast to T is not checked, which lets the tests pass rows with odd types, such as ids that are
 * texts.
 */
const recordsWith = (categories: Row[], factors: Row[] = []) => ({
  get: <T>(key: string) =>
    ({ [apiEndpoints.GET_CATEGORY_ENDPOINT]: categories, [apiEndpoints.GET_FACTOR_ENDPOINT]: factors })[
      key
    ] as T,
});
const none = { get: () => undefined };
/**
 * Spread before the row of a test, so that the row's own fields win: a row with position 2
 * replaces the 3 given here.
 */
const on = { enable: 1, isDeleted: 0, icon: 'g_1', position: 3 };
const catalogue = (categories: Row[], factors: Row[] = [], showMood = false) =>
  factorCatalogue(recordsWith(categories, factors), { showMood });
/**
 * The assertion only quiets the compiler: if the group is missing, the result is undefined and the
 * expectation that follows fails.
 */
const category = (id: number, ...rest: Parameters<typeof catalogue>) =>
  catalogue(...rest).find((group) => group.id === id)!;

afterEach(() => translations.setLanguage('en'));

test('returns the built-in catalogue without records, with a different id for every factor', () => {
  const all = factorCatalogue(none, { showMood: false });
  // These are the categories that are on in the table, without 100 and 101, which the catalogue
  // leaves out. That is why both are added by hand below, before the ids are compared.
  expect(all.filter(isOffered).map(({ id }) => id)).toEqual([1, 2, 3, 4, 13]);
  expect(all.findIndex(({ id }) => id === 25)).toBe(24);
  const factors = [...all, factorGroup(none, 100), factorGroup(none, 101)].flatMap(({ data }) => data);
  // A set drops duplicates, so the sizes are equal only if no id occurs twice in any of the
  // groups.
  expect(new Set(factors.map(({ id }) => id)).size).toBe(factors.length);
  // Comparing the list of incomplete factors with an empty one makes a failure show which factors
  // lack a name or an emoji.
  expect(factors.filter((factor) => !factor.name || !factorEmoji(factor))).toEqual([]);
});

test.each<[string, Row, Row]>([
  ['an unchanged title', { id: 3, title: 'Virus Risk Factors' }, { title: 'Virusrisiko' }],
  ['a changed title', { id: 3, title: 'Germs' }, { title: 'Germs' }],
  [
    'an enabled category',
    { id: 15, title: 'Birth', position: 2 },
    { title: 'Geburt', enable: true, position: 2 },
  ],
  ['a deleted category', { id: 1, title: 'General', isDeleted: 1 }, { isDeleted: 1 }],
  ['a custom category', { id: 107, title: 'Mine' }, { title: 'Mine', enable: true, data: [] }],
  ['the moods, for which the mood tracker asks', { id: 25, title: 'Moods' }, { enable: false }],
])('applies the record of %s', (_, record, expected) => {
  addTexts('gr', german);
  translations.setLanguage('gr');
  expect(category(Number(record.id), [{ ...on, ...record }], [], true)).toMatchObject(expected);
});

test("enables the diary's tags until the user disables them", () => {
  const group = factorGroup(none, 99);
  // The table has this category switched off, so the enabled state comes from the way a single
  // group is built.
  expect([group.title, group.enable, group.data.length > 0]).toEqual(['Diary tags', true, true]);
  const custom = { id: 20002, category_id: 99, name: 'Garden', enable: 1, icon: 'di_1', item_pos: 99 };
  const { data: saved } = changedCategoryWrite(group, { enable: false });
  const again = factorGroup(recordsWith([saved], [custom]), 99);
  expect([again.title, again.enable, again.data.at(-1)?.name]).toEqual(['Diary tags', false, 'Garden']);
});

test('uses the later one of two records of a category, and leaves out the groups of the mood tracker', () => {
  const all = catalogue([
    { ...on, id: 107, title: 'Old' },
    { ...on, id: 107, title: 'New' },
    { ...on, id: 100, title: 'Good' },
  ]);
  // Both records have id 107 and the later one wins. The record for 100 does not bring that group
  // into the catalogue.
  expect(all.filter(({ id }) => id === 107 || id === 100).map(({ title }) => title)).toEqual(['New']);
});

const stress = { id: 600, category_id: 1, name: 'Stress', enable: 1, icon: 'g_1' };
test.each<[string, Row, Row]>([
  ['position 0', { item_pos: 0 }, { position: 0 }],
  ['no position', { id: 603 }, { position: 3 }],
  [
    'another name, and the same emoji',
    { name: 'Pressure', icon_single_unicode: '' },
    { name: 'Pressure', icon_type: 1, icon_single_unicode: '1F630' },
  ],
  ['another emoji', { icon_single_unicode: '1F4A5' }, { icon_type: 1, icon_single_unicode: '1F4A5' }],
  ['a deleted factor', { archive: 1 }, { isDeleted: 1 }],
  [
    'a custom factor without a position',
    { id: 20001, name: 'Chess' },
    { name: 'Chess', position: 1, isDeleted: 0 },
  ],
  ['an id that is a text', { id: '600', category_id: '1', enable: 0 }, { id: 600, enable: false }],
])("applies a factor's record with %s", (_, changed, expected) => {
  const record = { ...stress, ...changed };
  // The additional record has the id of the built-in factor but belongs to category 999. It must
  // neither add a second entry nor override the record for category 1.
  const { data } = category(1, [], [{ ...stress, category_id: 999 }, record]);
  expect(data.filter(({ id }) => id === Number(record.id))).toEqual([expect.objectContaining(expected)]);
});

test('writes a category and its factors as they are read', () => {
  addTexts('gr', german);
  translations.setLanguage('gr');
  const group = factorGroup(none, 13);
  const { data: saved } = changedCategoryWrite(group, { enable: false });
  // The title is saved in English although German is set, which lets a later reading recognise it
  // as unchanged. Position 12 is the index of category 13 in the table.
  expect(saved).toEqual({ title: 'Weather', id: 13, icon: 'w_1', enable: false, isDeleted: 0, position: 12 });
  const { data: factors } = changedFactorsWrite([{ ...group.data[0], position: 5 }], ['position']);
  expect(factors.data).toEqual([
    expect.objectContaining({ id: 109, name: 'Sunny', item_pos: 5, archive: 0 }),
  ]);
  const again = factorGroup(recordsWith([saved], factors.data), 13);
  expect(again).toMatchObject({ title: 'Wetter', enable: false });
  // Compares the whole factor, so a field lost or altered between writing and reading would show
  // up here.
  expect(again.data.find(({ id }) => id === 109)).toEqual({ ...group.data[0], position: 5 });
});

test('disables both groups of the mood tracker by the record of the moods', () => {
  const { data: record } = changedCategoryWrite(factorGroup(none, 101), { enable: false });
  // The group passed in is 101, but the record is written for category 25, whose index is 24. One
  // record thus governs both groups.
  expect(record).toEqual({ title: 'Moods', id: 25, icon: 'mo_1', enable: false, isDeleted: 0, position: 24 });
  expect([100, 101].map((id) => factorGroup(recordsWith([record]), id).enable)).toEqual([false, false]);
});

test('finds the factor of a reminder by its id, as number or text, or by its name', () => {
  const all = factorCatalogue(none, { showMood: true });
  expect(findFactor(all, { type_id: '601' })).toMatchObject({ id: 601, category_id: 1 });
  expect(findFactor(all, { type_id: null, plan_name: 'Stress' })).toMatchObject({ id: 600 });
  // An id that is present but unknown ends the search, even though the name would match. The name
  // counts only if there is no id, as in the line above.
  expect(findFactor(all, { type_id: 99999, plan_name: 'Stress' })).toBeUndefined();
});

test.each<[string, number[]]>([
  ['MostlyCloudy', [111]],
  ['PartlyCloudyThunderstorms', [111]],
  ['Thunderstorms', [513, 120]],
  ['Breezy', [114]],
  ['WintryMix', [113, 122]],
  ['Showers', []],
])('turns the weather condition %s into the factors %j', (condition, ids) => {
  expect(factorsOfCondition(condition)).toEqual(ids);
  const group = factorGroup(none, 13);
  // Lists the ids that the weather category lacks, so a condition can't point to a factor that was
  // removed from it.
  expect(ids.filter((id) => !group.data.some((factor) => factor.id === id))).toEqual([]);
});

test('turns the phase of the moon into one factor', () => {
  const { data } = factorGroup(none, 14);
  const factorIds = ['waningGibbous', 'new', 'full', 'firstQuarter'].flatMap(factorsOfMoonPhase);
  expect(factorIds.map((id) => data.find((factor) => factor.id === id)?.name)).toEqual([
    'Waning gibbous',
    'New moon',
    'Full moon',
    'First quarter',
  ]);
  // An unknown or missing phase gives an empty list and does not throw.
  expect([factorsOfMoonPhase('dark'), factorsOfMoonPhase(undefined)]).toEqual([[], []]);
});

test('moves the factors of the day to the top, and only saves those that have changed', () => {
  const { data } = factorGroup(
    recordsWith([], [{ id: 111, category_id: 13, name: 'Cloudy', enable: 0, icon: 'w_1' }]),
    13,
  );
  // Factor 111 starts at position 2 and disabled. It moves to 0 and is enabled, 109 and 110 each
  // slide down by one, and 112 keeps position 3, so only three factors need saving.
  const moved = moveFactorsToTop({ data }, [111]);
  expect(moved.data.slice(0, 4).map(({ id }) => id)).toEqual([111, 109, 110, 112]);
  expect(moved.chosen).toEqual([expect.objectContaining({ id: 111, enable: true, position: 0 })]);
  expect(moved.changed.map(({ id }) => id)).toEqual([111, 109, 110]);
  // Moving the same factor again changes nothing, and neither does an id that the group does not
  // contain, so both cases leave nothing to save.
  expect(moveFactorsToTop({ data: moved.data }, [111]).changed).toEqual([]);
  expect(moveFactorsToTop({ data }, [9]).changed).toEqual([]);
});

test('recognises the former English names of factors in logs', () => {
  const former = { id: 610, name: 'Much screen time', category_id: 1 };
  const present = { ...former, name: 'A lot of screen time' };
  // Has the former name under an id that is not built in. The name must stay as it is, because the
  // renaming goes by the id and not by the text alone.
  const custom = { ...former, id: 20001 };
  expect([former, present, custom].map(factorName)).toEqual([present.name, present.name, former.name]);
  expect([former, custom].map((factor) => factorKind.name(factor))).toEqual([present.name, custom.name]);
  const logs = [former, present].map((factor) => ({ factorsArray: [factor] }));
  // The former and the present name count as one factor with 2 entries; without the renaming there
  // would be two entries with 1 each.
  expect(countFactors(logs as never, 1)).toEqual([{ name: present.name, count: 2 }]);
  addTexts('gr', german);
  translations.setLanguage('gr');
  expect(factorName(former)).toBe(german.factor_screen);
});
