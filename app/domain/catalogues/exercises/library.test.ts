import { exerciseGroups } from '../exerciseGroups';
import { exerciseRows, muscleNames } from './catalogue';
import { exerciseIn, exercisesIn, findByTitle, partsOf, relatedTo, variationsOf } from './library';

test('every exercise is complete, in both languages', () => {
  const ids = exerciseRows.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  for (const { id, muscles, variations, en, gr } of exerciseRows) {
    for (const { title, intro, steps, benefits } of [en, gr]) {
      const texts = [title, intro, benefits, ...steps];
      expect([id, steps.length > 1, texts.every((text) => text.trim().length > 2)]).toEqual([id, true, true]);
      // The service separates titles by commas and steps by lines.
      expect(title).not.toContain(',');
      expect(steps.join()).not.toContain('\n');
    }
    expect([id, variations.filter((other) => other === id || !ids.includes(other))]).toEqual([id, []]);
    expect(partsOf(muscles).filter((name) => !muscleNames[name])).toEqual([]);
  }
  for (const language of ['en', 'gr'] as const) {
    expect(new Set(exerciseRows.map((row) => row[language].title.toLowerCase())).size).toBe(ids.length);
  }
});

test('each group has something to choose from, and every exercise has a group', () => {
  const groups = exerciseGroups(exercisesIn('en'));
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
    const pushUp = exerciseIn(language, findByTitle('Push Ups')!);
    expect(variationsOf(pushUp).map(({ id }) => id)).toEqual([402, 403, 404]);
    const related = relatedTo(pushUp).map(({ id }) => id);
    expect(related).toHaveLength(10);
    expect(related).not.toContain(401);
  }
  // A comma at the end is no muscle that all others have.
  const bare = { ...exerciseIn('en', findByTitle('Neck Tilts')!), muscle_group: 'Neck,' };
  expect(relatedTo(bare)).toEqual([]);
});
