import { groupExercises } from './exerciseGroups';

test.each([
  ['Lats', 'Back'],
  ['Lats,Chest', 'Chest'],
  ['Abs, Shoulders', 'Shoulders'],
  ['Core, Legs', 'Abs'],
  ['Full Body', 'Others'],
  ['Upper Arms', 'Arms'],
  ['Side Deltoids', 'Shoulders'],
  ['Rear deltoids', 'Shoulders'],
  ['legs', undefined],
  [undefined, undefined],
])('lists an exercise for %s under %s', (muscle_group, group) => {
  const groups = groupExercises([{ muscle_group }]);
  expect(groups.map(({ type }) => type)).toEqual([
    'Abs',
    'Arms',
    'Back',
    'Chest',
    'Legs',
    'Shoulders',
    'Cardio',
    'Yoga',
    'Others',
  ]);
  expect(groups.find(({ data }) => data.length > 0)?.type).toBe(group);
});
