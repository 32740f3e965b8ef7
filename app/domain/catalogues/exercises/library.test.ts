import english from '@/i18n/en/exercises';
import { languages } from '@/i18n/languages';
import germanLists from '@/i18n/gr/lists';
import { addListTexts, findListText } from '@/i18n/lists/listTexts';
import translations, { loadLanguage } from '@/i18n/translations';
import { groupExercises } from '../exerciseGroups';
import { exerciseRows } from './catalogue';
import {
  createExercise,
  exerciseTitle,
  findExerciseByTitle,
  splitNames,
  findRelatedExercises,
  findVariations,
} from './library';

addListTexts('gr', germanLists);
afterEach(() => translations.setLanguage('en'));

test('gives every exercise its texts, muscles and variations', () => {
  const ids = exerciseRows.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(Object.keys(english.exercises).map(Number)).toEqual(ids);
  for (const { id, name, muscle_group, variations } of exerciseRows) {
    // The service separates names by commas.
    expect(name).not.toContain(',');
    expect([id, variations.filter((other) => other === id || !ids.includes(other))]).toEqual([id, []]);
    expect(splitNames(muscle_group).filter((muscle) => !(muscle in english.muscles))).toEqual([]);
  }
});

test.each(languages.filter(({ load, isUnfinished }) => load && !isUnfinished).map(({ code }) => code))(
  'has a different name for every exercise in %s',
  async (code) => {
    await loadLanguage(code);
    translations.setLanguage(code);
    const names = (findListText(code, 'names') ?? '').toLowerCase();
    expect(exerciseRows.filter(({ name }) => !names.includes(`\n${name.toLowerCase()} = `))).toEqual([]);
    expect(new Set(exerciseRows.map(exerciseTitle)).size).toBe(exerciseRows.length);
  },
);

test('puts every exercise into a group, and at least 8 into each group', () => {
  const groups = groupExercises(exerciseRows);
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
])('recognises an activity called %j as the exercise %j', (title, id) => {
  expect(findExerciseByTitle(title)?.id).toBe(id);
});

test('finds variations and related exercises in English and German', () => {
  for (const language of ['en', 'gr']) {
    translations.setLanguage(language);
    const pushUp = createExercise(english, findExerciseByTitle('Push Ups')!);
    expect(findVariations(pushUp).map(({ id }) => id)).toEqual([402, 403, 404]);
    const related = findRelatedExercises(pushUp).map(({ id }) => id);
    expect(related).toHaveLength(10);
    expect(related).not.toContain(401);
  }
  // An empty name after the last comma must not match all exercises.
  const bare = { ...createExercise(english, findExerciseByTitle('Neck Tilts')!), muscle_group: 'Neck,' };
  expect(findRelatedExercises(bare)).toEqual([]);
});
