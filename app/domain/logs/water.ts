import { amountText, doseAmount } from '../basics/doses';
import { glass, millilitresOf, waterAmount } from '../catalogues/drinkUnits';
import type { FluidLogItem } from '../records/records';
import { drinkUnit, isWater } from '../logKinds/fluid';

/** What was drunk, in millilitres. */
export function waterIn(drinks: readonly FluidLogItem[]): number {
  const sum = drinks
    .filter(isWater)
    .reduce((all, drink) => all + doseAmount(drink.dose_quant) * millilitresOf(drinkUnit(drink)), 0);
  return Math.round(sum * 100) / 100;
}

/** A sip, and more than anybody drinks at once. */
const [leastDrunk, mostDrunk] = [20, 3000];
const isDrunk = (millilitres: number): boolean => millilitres >= leastDrunk && millilitres <= mostDrunk;

/** Nobody counts a whole cup by the spoon: from so many on, the number was meant in the former unit. */
const cupOfSpoons = 5;

/** Nobody types their drink as a few hundredths of the new unit: two litres, typed where "fl oz" stands, aren't 0.06 l. */
const leastTyped = 0.1;

/** How far it is from what a cup or a small bottle holds: 125 ml and 500 ml are equally far. */
const farFromUsual = (millilitres: number): number => Math.abs(Math.log(millilitres / 250));

/**
 * How much a drink is when its unit changes: 200 ml are 0.845 cups. Whoever types 2 where the unit still says "ml" means
 * two cups: a number stays where only the new unit makes a drink of it. One that was typed just now also stays where the
 * new unit makes a more usual drink of it, as who types 33 and chooses "cl" has a can of 33 cl, and where too little would
 * be left of it.
 */
export function amountAfter(unit: string, next: string, amount: number, isTyped = false): number {
  if (unit === next) return amount;
  const [before, after] = [unit, next].map((one) => amount * millilitresOf(one));
  const isTooManySpoons = next === 'tbsp' && amount >= cupOfSpoons;
  const converted = Number((before / millilitresOf(next)).toPrecision(3));
  const isLittle = converted < leastTyped && isDrunk(after);
  const isMeant =
    (!isDrunk(before) && isDrunk(after)) ||
    (isTyped && (isLittle || farFromUsual(after) < farFromUsual(before)));
  return isMeant && !isTooManySpoons ? amount : converted;
}

/** "1.5 l", "178 ml", "6 fl oz" */
export function waterText(count: number, inOunces: boolean): string {
  const { dose_quant, dose_unit } = waterAmount(count, inOunces);
  if (dose_unit !== 'ml' || count < 1000) return amountText(Math.round(dose_quant), dose_unit);
  return amountText(Math.round(count / 10) / 100, 'l');
}

/** How full each glass is, from 0 to 1. The last one shows quarters; what is no quarter counts as a glass. */
export function glassesOf(count: number): number[] {
  const rest = (count % glass) / glass;
  const last = [0.25, 0.5, 0.75].includes(rest) ? rest : 1;
  const { length } = { length: Math.ceil(count / glass) };
  return Array.from({ length }, (_, place) => (place === length - 1 ? last : 1));
}
