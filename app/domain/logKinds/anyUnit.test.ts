/*
 * Checks that free text spelled like a member that plain JavaScript objects inherit is handled as
 * an unknown unit or instruction. A bare table[unit] would find the inherited member instead of
 * nothing.
 */
import { amountText, doseOf } from '../basics/doses';
import { millilitresIn, shortUnit } from '../catalogues/drinkUnits';
import { limitsOf, plainValueText, valueText } from '../catalogues/measurementValues';
import { instructionOf } from '../planItems/itemFacts';
import { activity } from './activity';

// Units of shared plans are free text.
test.each(['constructor', '__proto__'])('accepts "%s" as a unit', (unit) => {
  expect(amountText(2, unit)).toBe(`2 ${unit}`);
  expect(doseOf({ dose_q1: 0, dose_u1: unit })).toEqual({ dose: 1, unit: 'pill(s)' });
  expect(valueText(2, unit)).toBe(`2 ${unit}`);
  expect(plainValueText(unit)).toBe(unit);
  expect(limitsOf({ name: 'Blood Glucose', unit })).toBeUndefined();
  expect(shortUnit(unit)).toBe(unit);
  expect(millilitresIn(unit)).toBe(1);
  expect(instructionOf({ instr: unit })).toBe(instructionOf({ instr: 'unknown' }));
  const run = { ...activity.empty('2024-05-22 09:41:00'), quantity: 2, distance_unit: unit };
  // Object.entries lists own properties only, so the unit must have become a real key.
  expect(Object.entries(activity.numbers!(run, { weight: 'kg' } as any))).toEqual([[unit, 2]]);
});
