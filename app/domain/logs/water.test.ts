import { waterAmount } from '../catalogues/drinkUnits';
import { drinkAmountText, fluid } from '../logKinds/fluid';
import { itemStateText } from '../planItems/itemState';
import { withWaterInUserUnit } from '../planItems/itemFacts';
import { convertDrink, findPossibleUnits, getGlassLevels, sumWater, formatWater } from './water';

const drink = (dose_quant: unknown, dose_unit: unknown, name = 'backend_water') =>
  ({ name, dose_quant, dose_unit, calories: null, start_time: '' }) as never;

test.each([
  // As they are logged, with the glasses that they fill
  [88.75, 'ml', 88.75, [0.25]],
  [3, 'fl oz', 88.75, [0.25]],
  [9, 'fl oz', 266.25, [0.75]],
  [12, 'fl oz', 355, [1]],
  [15, 'fl oz', 443.75, [1, 0.25]],
  // From plans and other phones
  [1.5, 'l', 1500, [1, 1, 1, 1, 1]],
  ['1,5', 'L', 1500, [1, 1, 1, 1, 1]],
  [355, 'L', 355, [1]],
  [50, 'cl', 500, [1, 1]],
  [2, 'c', 473.33, [1, 1]],
  [2, 'cups (c)', 473.33, [1, 1]],
  [250, '', 250, [1]],
  [0, 'ml', 0, []],
])('converts %s %s of water to %s ml', (amount, unit, millilitres, glasses) => {
  const count = sumWater([drink(amount, unit), drink(300, 'ml', 'Tea')]);
  expect([count, getGlassLevels(count)]).toEqual([millilitres, glasses]);
});

test.each([
  [200, 'ml', 'c', 0.845],
  [0.845, 'c', 'ml', 200],
  [250, 'ml', 'cl', 25],
  // Typed before the unit was put right
  [2, 'ml', 'c', 2],
  [250, 'fl oz', 'ml', 250],
  [4.5, 'ml', 'tbsp', 4.5],
  [5, 'ml', 'tbsp', 0.338],
  [33, 'ml', 'cl', 3.3],
  // Little or much, and meant so
  [15, 'ml', 'tbsp', 1.01],
  [4000, 'ml', 'l', 4],
])('converts %s %s to %s: %s', (amount, unit, next, told) =>
  expect(convertDrink(unit, next, amount)).toBe(told),
);

test.each([
  [33, 'ml', 'cl', 33],
  [50, 'ml', 'cl', 50],
  [75, 'ml', 'cl', 75],
  [100, 'ml', 'cl', 10],
  [180, 'ml', 'cl', 18],
  [250, 'ml', 'cl', 25],
  [33, 'cl', 'ml', 330],
  [2, 'ml', 'c', 2],
  [5, 'ml', 'tbsp', 0.338],
  [1234, 'ml', 'ml', 1234],
  [2, 'fl oz', 'l', 2],
  [1.5, 'fl oz', 'l', 1.5],
  [12, 'fl oz', 'l', 0.355],
  [50, 'ml', 'l', 0.05],
])('converts %s, just typed as %s, to %s: %s', (amount, unit, next, told) =>
  expect(convertDrink(unit, next, amount, true)).toBe(told),
);

test('logs whole ounces and reads them back unchanged', () => {
  for (let ounces = 1; ounces <= 200; ounces++)
    expect(waterAmount(sumWater([drink(ounces, 'fl oz')]), true).dose_quant).toBe(ounces);
  expect(waterAmount(500, true)).toEqual({ dose_quant: 16, dose_unit: 'fl oz' });
});

test('formats amounts in the user’s unit, and corrects those that were stored as litres by mistake', () => {
  expect([88.75, 1500, 1065].map((count) => formatWater(count, false))).toEqual(['89 ml', '1.5 l', '1.07 l']);
  expect(formatWater(355, true)).toBe('12 fl oz');
  expect([drink(355, 'L'), drink(88.75, 'ml')].map(drinkAmountText)).toEqual(['355 ml', '89 ml']);
});

test.each([
  ['backend_water', 250, 'ml', 'lbs', '8 fl oz'],
  ['backend_water', 473, 'ml', 'lbs', '16 fl oz'],
  ['Water', 1.5, 'l', 'lbs', '51 fl oz'],
  ['backend_water', 2, 'cups (c)', 'lbs', '2 cups'],
  ['backend_water', 12, 'fl oz', 'kg', '355 ml'],
  ['backend_water', 1.5, 'l', 'kg', '1.5 l'],
  ['Tea', 250, 'ml', 'lbs', '250 ml'],
  ['Tea', 2, 'cups (c)', 'kg', '2 cups'],
])(
  'converts %s, %s %s, in plans and logs for users who weigh themselves in %s',
  (type_name, dose_q1, dose_u1, weight, said) => {
    const units = { weight, isCelsius: true };
    const item = withWaterInUserUnit({ type: 4, type_name, dose_q1, dose_u1 }, units);
    expect(itemStateText('fluid', item)).toBe(said);
    if (type_name === 'Water') return;
    const logged = fluid.describe!(drink(dose_q1, dose_u1, type_name), { date_time: '' } as never, units);
    expect(logged).toMatchObject({ value: said });
  },
);

test.each([
  [2, 'ml', ['cups (c)', 'l', 'ml']],
  [0.33, 'ml', ['l', 'ml']],
  [2, 'fl oz', ['cups (c)', 'l', 'fl oz']],
  [250, 'fl oz', ['ml', 'fl oz']],
  // A dash of lemon juice, a shot, a gallon in a day, and a spoon
  [15, 'ml', []],
  [1.5, 'fl oz', []],
  [128, 'fl oz', []],
  [1, 'tbsp', []],
])('asks in which unit %s %s are meant: %j', (amount, unit, units) =>
  expect(findPossibleUnits(amount, unit)).toEqual(units),
);
