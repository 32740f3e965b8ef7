import { amountText, parseAmount } from '../basics/doses';
import { glass, millilitresIn, shortUnit, waterAmount } from '../catalogues/drinkUnits';
import type { FluidLogItem } from '../records/records';
import { drinkUnit, isWater } from '../logKinds/fluid';

/** Returns how much water these drinks are, in millilitres. Other drinks don't count. */
export function sumWater(drinks: readonly FluidLogItem[]): number {
  const sum = drinks
    .filter(isWater)
    .reduce((all, drink) => all + parseAmount(drink.dose_quant) * millilitresIn(drinkUnit(drink)), 0);
  return Math.round(sum * 100) / 100;
}

/** The range of a likely drink, in millilitres: from a sip to a gallon, which some drink in a day. */
const [minDrink, maxDrink] = [20, 4000];
const isLikelyDrink = (millilitres: number): boolean => millilitres >= minDrink && millilitres <= maxDrink;

/** True if typed fluid ounces are as likely to be cups: 2 fl oz are an espresso, or 2 cups of coffee. */
const canMeanCups = (amount: number, unit: string): boolean =>
  unit === 'fl oz' && Number.isInteger(amount) && amount <= 3;

/** The units in which people think of a drink, besides that of the field. */
const commonUnits = ['cups (c)', 'l', 'ml'];

/**
 * Returns the units among which the user has to choose, because hardly anybody drinks as little or as much as they
 * have typed: 2 ml or 2 fl oz may be 2 cups. The current unit comes last. Empty if the amount is clear.
 */
export function findPossibleUnits(amount: number, unit: string): readonly string[] {
  const isTypical = (millilitres: number) => millilitres >= 100 && millilitres <= 2000;
  const isClear = isLikelyDrink(amount * millilitresIn(unit)) && !canMeanCups(amount, unit);
  // Users have chosen all other units themselves, such as a spoon.
  if (!['ml', 'fl oz'].includes(unit) || !(amount > 0) || isClear) return [];
  const likely = commonUnits.filter((option) => isTypical(amount * millilitresIn(shortUnit(option))));
  return likely.length > 0 ? [...likely, unit] : [];
}

/** From this number of spoons on, the number was meant in the former unit. */
const maxSpoons = 5;

/** Smaller amounts aren't typed: 2 litres, typed where the unit is "fl oz", aren't 0.06 l. */
const minTypedAmount = 0.1;

/** Compares a drink with a cup of 250 ml by ratio: 125 ml and 500 ml are equally far. */
const distanceFromUsualDrink = (millilitres: number): number => Math.abs(Math.log(millilitres / 250));

/**
 * Returns the amount of a drink after its unit has changed: 200 ml become 0.845 cups. Keeps the number
 * if it only makes sense in the new unit: 2 with "ml" was meant as two cups. If the user has typed it
 * (`isTyped`), also keeps it if the new unit makes it a more usual drink, or if too little would be
 * left.
 */
export function convertDrink(fromUnit: string, toUnit: string, amount: number, isTyped = false): number {
  if (fromUnit === toUnit) return amount;
  const [before, after] = [fromUnit, toUnit].map((unit) => amount * millilitresIn(unit));
  const isTooManySpoons = toUnit === 'tbsp' && amount >= maxSpoons;
  const converted = Number((before / millilitresIn(toUnit)).toPrecision(3));
  const isLittle = converted < minTypedAmount && isLikelyDrink(after);
  const isMeant =
    (!isLikelyDrink(before) && isLikelyDrink(after)) ||
    (isTyped && (isLittle || distanceFromUsualDrink(after) < distanceFromUsualDrink(before)));
  return isMeant && !isTooManySpoons ? amount : converted;
}

/** Returns an amount of water as text: "1.5 l" from 1000 ml on, "178 ml", or "6 fl oz". */
export function formatWater(millilitres: number, inOunces: boolean): string {
  const { dose_quant, dose_unit } = waterAmount(millilitres, inOunces);
  if (dose_unit !== 'ml' || millilitres < 1000) return amountText(Math.round(dose_quant), dose_unit);
  return amountText(Math.round(millilitres / 10) / 100, 'l');
}

/**
 * Returns how full each glass of 355 ml is, from 0 to 1. Only the last one can be partly full, in
 * quarters; any other rest counts as a full glass.
 */
export function getGlassLevels(millilitres: number): number[] {
  const rest = (millilitres % glass) / glass;
  const last = [0.25, 0.5, 0.75].includes(rest) ? rest : 1;
  const { length } = { length: Math.ceil(millilitres / glass) };
  return Array.from({ length }, (_, place) => (place === length - 1 ? last : 1));
}
