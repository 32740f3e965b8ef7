import { lookUp } from '../basics/lookUp';
import type { PreferredUnits } from './measurementUnits';

// Water is counted by the glass.

/** Millilitres in a glass of water. */
export const glass = 355;
export const quarterGlass = glass / 4;

/** Chosen so that a quarter of a glass is exactly 3 fl oz. */
const ounce = quarterGlass / 3;
const millilitres: Record<string, number> = {
  ml: 1,
  cl: 10,
  l: 1000,
  tbsp: ounce / 2,
  'fl oz': ounce,
  c: 8 * ounce,
  pt: 16 * ounce,
  qt: 32 * ounce,
  gal: 128 * ounce,
  g: 1,
  kg: 1000,
  lbs: 453.6,
};

/** Returns the millilitres in a short unit, such as "pt". Unknown units count as millilitres. */
export const millilitresIn = (unit: string): number => lookUp(millilitres, unit.toLowerCase()) ?? 1;

const shortUnits: Record<string, string> = {
  '': 'ml',
  '0': 'ml',
  'cups (c)': 'c',
  'pint (pt)': 'pt',
  'quart (qt)': 'qt',
  'gallon (gal)': 'gal',
  'pound (lbs)': 'lbs',
};
/** Returns "gal" for "gallon (gal)", as pickers write it. Without a unit, it is "ml". */
export const shortUnit = (unit: unknown): string => lookUp(shortUnits, String(unit ?? '')) ?? String(unit);

interface DrinkAmount {
  dose_quant: number;
  dose_unit: string;
}

/** Returns an amount of water as it is logged: in fl oz, rounded down, or in ml. */
export const waterAmount = (millilitres: number, inOunces: boolean): DrinkAmount =>
  inOunces
    ? { dose_quant: Math.floor(millilitres * 0.033814), dose_unit: 'fl oz' }
    : { dose_quant: millilitres, dose_unit: 'ml' };

/** Returns the unit in which the user reads amounts of drinks. */
export const preferredDrinkUnit = ({ weight: unit }: PreferredUnits): string =>
  unit === 'kg' ? 'ml' : 'fl oz';

/** Adds up amounts of drinks in several units, such as 500 ml and 2 cups, in the user's unit. */
export const sumDrinks = (amounts: Readonly<Record<string, number>>, units: PreferredUnits): number =>
  Object.entries(amounts).reduce((sum, [unit, amount]) => sum + amount * millilitresIn(unit), 0) /
  millilitresIn(preferredDrinkUnit(units));

/** Returns the number of decimals to show. */
export const drinkDecimals = (amount: number): number => (amount > 10 ? 0 : 1);

const metricUnits = ['ml', 'cl', 'l', 'g', 'kg'];

/**
 * Converts an amount of water if it is metric and the user's unit isn't, or the reverse: an American reads
 * 250 ml as 8 fl oz. Amounts under 1 ml or 1 fl oz stay, and so do an American's cups.
 */
export function convertWater({ dose_quant, dose_unit }: DrinkAmount, units: PreferredUnits): DrinkAmount {
  const unit = shortUnit(dose_unit);
  const preferredUnit = preferredDrinkUnit(units);
  const isSameSystem = metricUnits.includes(unit.toLowerCase()) === (preferredUnit === 'ml');
  const converted = sumDrinks({ [unit]: dose_quant }, units);
  if (isSameSystem || converted < 1) return { dose_quant, dose_unit };
  return { dose_quant: preferredUnit === 'ml' ? converted : Math.round(converted), dose_unit: preferredUnit };
}
