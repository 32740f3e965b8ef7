import { apiEndpoints } from '@/config/apiEndpoints';
import german from '@/i18n/gr/texts';
import translations, { addTexts } from '@/i18n/translations';
import { countFactors } from '@/domain/insights/counted';
import { factor as factorKind } from '@/domain/logKinds/factor';
import { factorCatalogue, factorEmoji, factorGroup, findFactor, isOffered } from './catalogue';
import { changeCategory, changeFactors } from './saving';
import { factorName } from './names';
import { bringForward, factorsOfCondition, factorsOfMoonPhase } from './weatherFactors';

type Row = Record<string, unknown>;

const recordsWith = (categories: Row[], factors: Row[] = []) => ({
  get: <T>(key: string) =>
    ({ [apiEndpoints.GET_CATEGORY_ENDPOINT]: categories, [apiEndpoints.GET_FACTOR_ENDPOINT]: factors })[
      key
    ] as T,
});
const none = { get: () => undefined };
const on = { enable: 1, isDeleted: 0, icon: 'g_1', position: 3 };
const catalogue = (categories: Row[], factors: Row[] = [], showMood = false) =>
  factorCatalogue(recordsWith(categories, factors), { showMood });
const category = (id: number, ...rest: Parameters<typeof catalogue>) =>
  catalogue(...rest).find((one) => one.id === id)!;

afterEach(() => translations.setLanguage('en'));

test('without records it is the built-in catalogue, in which every factor has a number of its own', () => {
  const all = factorCatalogue(none, { showMood: false });
  expect(all.filter(isOffered).map(({ id }) => id)).toEqual([1, 2, 3, 4, 13]);
  expect(all.findIndex(({ id }) => id === 25)).toBe(24);
  const factors = [...all, factorGroup(none, 100), factorGroup(none, 101)].flatMap(({ data }) => data);
  expect(new Set(factors.map(({ id }) => id)).size).toBe(factors.length);
  expect(factors.filter((factor) => !factor.name || !factorEmoji(factor))).toEqual([]);
});

test.each<[string, Row, Row]>([
  ['a title that nobody changed', { id: 3, title: 'Virus Risk Factors' }, { title: 'Virusrisiko' }],
  ['a title of the person’s own', { id: 3, title: 'Germs' }, { title: 'Germs' }],
  [
    'a category switched on',
    { id: 15, title: 'Birth', position: 2 },
    { title: 'Geburt', enable: true, position: 2 },
  ],
  ['a removed one', { id: 1, title: 'General', isDeleted: 1 }, { isDeleted: 1 }],
  ['one that is not built in', { id: 107, title: 'Mine' }, { title: 'Mine', enable: true, data: [] }],
  ['the moods, while their own step asks for them', { id: 25, title: 'Moods' }, { enable: false }],
])('a record of %s', (_, record, expected) => {
  addTexts('gr', german);
  translations.setLanguage('gr');
  expect(category(Number(record.id), [{ ...on, ...record }], [], true)).toMatchObject(expected);
});

test('the diary’s tags are a group of their own, on until somebody switches them off', () => {
  const group = factorGroup(none, 99);
  expect([group.title, group.enable, group.data.length > 0]).toEqual(['Diary tags', true, true]);
  const own = { id: 20002, category_id: 99, name: 'Garden', enable: 1, icon: 'di_1', item_pos: 99 };
  const { data: saved } = changeCategory(group, { enable: false });
  const again = factorGroup(recordsWith([saved], [own]), 99);
  expect([again.title, again.enable, again.data.at(-1)?.name]).toEqual(['Diary tags', false, 'Garden']);
});

test('of two records of one category the later one counts, and the mood’s own groups are not among them', () => {
  const all = catalogue([
    { ...on, id: 107, title: 'Old' },
    { ...on, id: 107, title: 'New' },
    { ...on, id: 100, title: 'Good' },
  ]);
  expect(all.filter(({ id }) => id === 107 || id === 100).map(({ title }) => title)).toEqual(['New']);
});

const stress = { id: 600, category_id: 1, name: 'Stress', enable: 1, icon: 'g_1' };
test.each<[string, Row, Row]>([
  ['place 0', { item_pos: 0 }, { position: 0 }],
  ['no place', { id: 603 }, { position: 3 }],
  [
    'another name, and the same emoji',
    { name: 'Pressure', icon_single_unicode: '' },
    { name: 'Pressure', icon_type: 1, icon_single_unicode: '1F630' },
  ],
  ['another emoji', { icon_single_unicode: '1F4A5' }, { icon_type: 1, icon_single_unicode: '1F4A5' }],
  ['a factor that was removed', { archive: 1 }, { isDeleted: 1 }],
  [
    'one of the person’s own without a place',
    { id: 20001, name: 'Chess' },
    { name: 'Chess', position: 1, isDeleted: 0 },
  ],
  ['a number that came as text', { id: '600', category_id: '1', enable: 0 }, { id: 600, enable: false }],
])('a factor’s record with %s', (_, changed, expected) => {
  const record = { ...stress, ...changed };
  const { data } = category(1, [], [{ ...stress, category_id: 999 }, record]);
  expect(data.filter(({ id }) => id === Number(record.id))).toEqual([expect.objectContaining(expected)]);
});

test('a category and its factors are written in the form in which they are read back', () => {
  addTexts('gr', german);
  translations.setLanguage('gr');
  const group = factorGroup(none, 13);
  const { data: saved } = changeCategory(group, { enable: false });
  expect(saved).toEqual({ title: 'Weather', id: 13, icon: 'w_1', enable: false, isDeleted: 0, position: 12 });
  const { data: factors } = changeFactors([{ ...group.data[0], position: 5 }], ['position']);
  expect(factors.data).toEqual([
    expect.objectContaining({ id: 109, name: 'Sunny', item_pos: 5, archive: 0 }),
  ]);
  const again = factorGroup(recordsWith([saved], factors.data), 13);
  expect(again).toMatchObject({ title: 'Wetter', enable: false });
  expect(again.data.find(({ id }) => id === 109)).toEqual({ ...group.data[0], position: 5 });
});

test('the mood’s groups are switched together, by the record of the moods', () => {
  const { data: record } = changeCategory(factorGroup(none, 101), { enable: false });
  expect(record).toEqual({ title: 'Moods', id: 25, icon: 'mo_1', enable: false, isDeleted: 0, position: 24 });
  expect([100, 101].map((id) => factorGroup(recordsWith([record]), id).enable)).toEqual([false, false]);
});

test('a reminder finds its factor by number, written as a number or a text, or else by name', () => {
  const all = factorCatalogue(none, { showMood: true });
  expect(findFactor(all, { type_id: '601' })).toMatchObject({ id: 601, category_id: 1 });
  expect(findFactor(all, { type_id: null, plan_name: 'Stress' })).toMatchObject({ id: 600 });
  expect(findFactor(all, { type_id: 99999, plan_name: 'Stress' })).toBeUndefined();
});

test.each<[string, number[]]>([
  ['MostlyCloudy', [111]],
  ['PartlyCloudyThunderstorms', [111]],
  ['Thunderstorms', [513, 120]],
  ['Breezy', [114]],
  ['WintryMix', [113, 122]],
  ['Showers', []],
])('%s is read as %j', (condition, ids) => {
  expect(factorsOfCondition(condition)).toEqual(ids);
  const group = factorGroup(none, 13);
  expect(ids.filter((id) => !group.data.some((factor) => factor.id === id))).toEqual([]);
});

test('the moon’s phase is one factor', () => {
  const { data } = factorGroup(none, 14);
  const named = ['waningGibbous', 'new', 'full', 'firstQuarter'].flatMap(factorsOfMoonPhase);
  expect(named.map((id) => data.find((factor) => factor.id === id)?.name)).toEqual([
    'Waning gibbous',
    'New moon',
    'Full moon',
    'First quarter',
  ]);
  expect([factorsOfMoonPhase('dark'), factorsOfMoonPhase(undefined)]).toEqual([[], []]);
});

test('factors of the day come first, and only what moved or was hidden is told to the service', () => {
  const { data } = factorGroup(
    recordsWith([], [{ id: 111, category_id: 13, name: 'Cloudy', enable: 0, icon: 'w_1' }]),
    13,
  );
  const brought = bringForward({ data }, [111]);
  expect(brought.data.slice(0, 4).map(({ id }) => id)).toEqual([111, 109, 110, 112]);
  expect(brought.chosen).toEqual([expect.objectContaining({ id: 111, enable: true, position: 0 })]);
  expect(brought.changed.map(({ id }) => id)).toEqual([111, 109, 110]);
  expect(bringForward({ data: brought.data }, [111]).changed).toEqual([]);
  expect(bringForward({ data }, [9]).changed).toEqual([]);
});

test('what was logged under a former English name reads, translates and counts as the same', () => {
  const former = { id: 610, name: 'Much screen time', category_id: 1 };
  const present = { ...former, name: 'A lot of screen time' };
  const own = { ...former, id: 20001 };
  expect([former, present, own].map(factorName)).toEqual([present.name, present.name, former.name]);
  expect([former, own].map((one) => factorKind.name(one))).toEqual([present.name, own.name]);
  const logs = [former, present].map((one) => ({ factorsArray: [one] }));
  expect(countFactors(logs as never, 1)).toEqual([{ name: present.name, count: 2 }]);
  addTexts('gr', german);
  translations.setLanguage('gr');
  expect(factorName(former)).toBe(german.factor_screen);
});
