import english from '@/i18n/en/exercises';
import { languages } from '@/i18n/languages';
import germanLists from '@/i18n/gr/lists';
import { addListTexts, listText } from '@/i18n/lists/listTexts';
import translations, { loadLanguage } from '@/i18n/translations';
import { exerciseGroups } from '../exerciseGroups';
import { exerciseRows } from './catalogue';
import { exerciseIn, exerciseTitle, findByTitle, partsOf, relatedTo, variationsOf } from './library';

addListTexts('gr', germanLists);
afterEach(() => translations.setLanguage('en'));

test('every exercise is complete', () => {
  const ids = exerciseRows.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(Object.keys(english.exercises).map(Number)).toEqual(ids);
  for (const { id, name, muscle_group, variations } of exerciseRows) {
    // The service separates names by commas.
    expect(name).not.toContain(',');
    expect([id, variations.filter((other) => other === id || !ids.includes(other))]).toEqual([id, []]);
    expect(partsOf(muscle_group).filter((muscle) => !(muscle in english.muscles))).toEqual([]);
  }
});

test.each(languages.filter(({ load, isUnfinished }) => load && !isUnfinished).map(({ code }) => code))(
  'every exercise has a name of its own in %s',
  async (code) => {
    await loadLanguage(code);
    translations.setLanguage(code);
    const names = (listText(code, 'names') ?? '').toLowerCase();
    expect(exerciseRows.filter(({ name }) => !names.includes(`\n${name.toLowerCase()} = `))).toEqual([]);
    expect(new Set(exerciseRows.map(exerciseTitle)).size).toBe(exerciseRows.length);
  },
);

test('each group has something to choose from, and every exercise has a group', () => {
  const groups = exerciseGroups(exerciseRows);
  expect(groups.filter(({ data }) => data.length < 8)).toEqual([]);
  expect(groups.flatMap(({ data }) => data)).toHaveLength(exerciseRows.length);
});

test.each([
  ['push ups', 401],
  ['Push-Ups', 401],
  ['LIEGESTÜTZE', 401],
  ['sit-to-stand', 506],
  ['Push', undefined],
  ['', undefined],
])('an activity called %j is the exercise %j', (title, id) => {
  expect(findByTitle(title)?.id).toBe(id);
});

test('an exercise leads to its variations and to others for its muscles, in either language', () => {
  for (const language of ['en', 'gr']) {
    translations.setLanguage(language);
    const pushUp = exerciseIn(english, findByTitle('Push Ups')!);
    expect(variationsOf(pushUp).map(({ id }) => id)).toEqual([402, 403, 404]);
    const related = relatedTo(pushUp).map(({ id }) => id);
    expect(related).toHaveLength(10);
    expect(related).not.toContain(401);
  }
  // A comma at the end is no muscle that all others have.
  const bare = { ...exerciseIn(english, findByTitle('Neck Tilts')!), muscle_group: 'Neck,' };
  expect(relatedTo(bare)).toEqual([]);
});
