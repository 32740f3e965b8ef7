import { macroCalories } from './macros';

test.each([
  [[{ carbohydrate: '0', fat: '', protein: undefined }], 0, []],
  [[{ fat: 10.9, protein: '0.5' }], 90, [1]],
  [[{ protein: '10', servings: 2 }], 80, [1]],
  [
    [
      { protein: '10', servings: 0.5 },
      { protein: 10, servings: 1.5 },
    ],
    80,
    [1],
  ],
  [[{ carbohydrate: 30, fat: 10, protein: 20 }], 290, [0.41, 0.31, 0.28]],
])('computes the calories of %j as %s', (foods, calories, shares) => {
  const split = macroCalories(foods);
  expect([split.calories, split.shares.map(({ share }) => Math.round(share * 100) / 100)]).toEqual([
    calories,
    shares,
  ]);
});
