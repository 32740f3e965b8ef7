/*
 * Checks which symptoms, measurements, activities and trackers are suggested for a purpose code
 * and, optionally, a list of condition ids. Condition ids are mostly looked up in the app's own
 * English list by group title or part of a name, so the tests depend on its wording. Several
 * expectations also fix the order of the suggestions, so reordering them can fail a test.
 */
import { newEnglishChronicCondition } from '@/i18n/lists/conditions';
import { findCommonItems } from './suggestions';

const count = (list: unknown) => (list as unknown[]).length;

test('suggests symptoms from the list for every purpose and every condition', () => {
  const purposes = Array.from({ length: 15 }, (_, code) => findCommonItems(code));
  // Takes the first condition of each group, so a new group is covered without a change here.
  const conditions = newEnglishChronicCondition().map(({ data }) => findCommonItems(9, [data[0].id]));
  for (const { symptoms, trackers } of [...purposes, ...conditions]) {
    // This also keeps the next check meaningful, since `every` is true for an empty list.
    expect(count(symptoms)).toBeGreaterThan(3);
    expect(symptoms!.every(({ id, icon_unicode }) => id && icon_unicode)).toBe(true);
    expect(new Set(trackers).size).toBe(count(trackers));
  }
});

test('prefers the condition to the purpose', () => {
  const digestion = newEnglishChronicCondition().find(({ title }) => title === 'Digestion')!;
  // Purpose 9 is passed along, but the condition decides the first symptom. Without condition ids,
  // as in the next line, the purpose alone does.
  expect(findCommonItems(9, [digestion.data[0].id]).symptoms?.[0].name).toBe('Abdominal pain');
  expect(findCommonItems(5).symptoms?.[0].name).toBe('Trouble falling asleep');
});

test('suggests nausea during pregnancy, and no period pain', () => {
  for (const id of [238, 239, 240]) {
    // The whole results are compared, so measurements, activities and trackers must match those of
    // purpose 13 as well.
    expect(findCommonItems(9, [id])).toEqual(findCommonItems(13));
    expect(findCommonItems(9, [id]).symptoms!.map(({ name }) => name)).not.toContain('Period pain');
  }
});

test('suggests other symptoms for thyroid conditions than for diabetes', () => {
  const suggestedFor = (condition: string) => {
    const rows = newEnglishChronicCondition().flatMap(({ data }) => data);
    // The search is case-sensitive and takes the first row that contains the text. If no row does,
    // reading `id` throws and the test fails.
    const { symptoms, measurements } = findCommonItems(9, [
      rows.find((row) => row.condition.includes(condition))!.id,
    ]);
    // Joining the names makes the comparison exact: an extra, missing or moved name fails.
    return [symptoms, measurements].map((list) => list!.map(({ name }) => name).join());
  };
  // Fatigue is in both lists, but comes first in one and last in the other, so the order matters
  // here.
  const slow = 'Fatigue,Cold hands,Hair loss,Constipation,Dry skin,Brain fog';
  const fast = 'Palpitations,Tremor,Irritability,Anxiety,Trouble falling asleep,Fatigue';
  for (const condition of ['hypothyroidism', 'Hashimoto'])
    expect(suggestedFor(condition)).toEqual([slow, 'TSH (Thyroid),Weight,Resting Heart Rate']);
  for (const condition of ['hyperthyroidism', 'Graves'])
    expect(suggestedFor(condition)).toEqual([fast, 'TSH (Thyroid),Weight,Resting Heart Rate']);
});

const rows = newEnglishChronicCondition().flatMap(({ data }) => data);
const idOfCondition = (condition: string) => rows.find((row) => row.condition.includes(condition))!.id;

test.each([
  ['Gout', 'Joint pain', 'Increased thirst'],
  ['Lupus', 'Joint pain', 'Sneezing'],
  ['Vitamin D deficiency', 'Muscle weakness', 'Increased thirst'],
  ['Sciatica', 'Back pain', 'Sensitivity to light'],
  ['Torn ligament', 'Joint pain', 'Headache'],
  ['Raynaud', 'Cold hands', 'Palpitations'],
  ['Menopause', 'Hot flashes', 'Period pain'],
  ['Gestational diabetes', 'Increased thirst', 'Period pain'],
  ['Tonsillitis', 'Sore throat', 'Trouble concentrating'],
])('for %s, suggests “%s”, and not “%s”', (condition, expected, unexpected) => {
  // The purpose stays 9 in all rows of the table, so differences between their suggestions come
  // from the condition.
  const { symptoms } = findCommonItems(9, [idOfCondition(condition)]);
  const names = symptoms!.map(({ name }) => name);
  expect(names).toContain(expected);
  expect(names).not.toContain(unexpected);
});

test('mixes the suggestions of several conditions, the most common ones first', () => {
  const idOf = (group: string) =>
    newEnglishChronicCondition().find(({ title }) => title === group)!.data[0].id;
  // Digestion is given twice on purpose: the repeated id must not lead to repeated suggestions.
  const ids = ['Digestion', 'Heart and circulation', 'Digestion'].map(idOf);
  const { symptoms, measurements, activity, trackers } = findCommonItems(9, ids);
  expect(symptoms!.slice(0, 4).map(({ name }) => name)).toEqual([
    ...['Abdominal pain', 'Palpitations', 'Bloating', 'Shortness of breath'],
  ]);
  // Symptoms and measurements are checked together, so a name that appears once in each list
  // counts as a duplicate, too.
  const names = [...symptoms!, ...measurements!].map(({ name }) => name);
  expect(new Set(names).size).toBe(names.length);
  expect(names).toEqual(expect.arrayContaining(['Diarrhea', 'Blood pressure', 'Well Being']));
  expect(activity).toHaveLength(1);
  expect(new Set(trackers).size).toBe(count(trackers));
});
