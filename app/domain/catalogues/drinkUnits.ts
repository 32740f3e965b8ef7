import { own } from '../basics/own';
import type { MeasuredUnits } from './measuredUnits';

// Water is counted by the glass.

/** In millilitres. */
export const glass = 355;
export const quarterGlass = glass / 4;

/** Three of them are a quarter of a glass: so it is logged for those who use them. */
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

export const millilitresOf = (unit: string): number => own(millilitres, unit.toLowerCase()) ?? 1;

const shortUnits: Record<string, string> = {
  '': 'ml',
  '0': 'ml',
  'cups (c)': 'c',
  'pint (pt)': 'pt',
  'quart (qt)': 'qt',
  'gallon (gal)': 'gal',
  'pound (lbs)': 'lbs',
};
/** "gal" for "gallon (gal)", which only the pickers write out. */
export const shortUnit = (unit: unknown): string => own(shortUnits, String(unit ?? '')) ?? String(unit);

interface Drunk {
  dose_quant: number;
  dose_unit: string;
}

/** So many millilitres as they are logged. */
export const waterAmount = (count: number, inOunces: boolean): Drunk =>
  inOunces
    ? { dose_quant: Math.floor(count * 0.033814), dose_unit: 'fl oz' }
    : { dose_quant: count, dose_unit: 'ml' };

/** In which unit the person reads how much they drink. */
export const drunkUnit = ({ weight: unit }: MeasuredUnits): string => (unit === 'kg' ? 'ml' : 'fl oz');

/** What was drunk, named by the units in which it was measured, in the one that the person reads. */
export const drunkIn = (drunk: Readonly<Record<string, number>>, units: MeasuredUnits): number =>
  Object.entries(drunk).reduce((sum, [unit, amount]) => sum + amount * millilitresOf(unit), 0) /
  millilitresOf(drunkUnit(units));

/** A quarter of a glass is no matter of tenths. */
export const drunkDecimals = (amount: number): number => (amount > 10 ? 0 : 1);

const metric = ['ml', 'cl', 'l', 'g', 'kg'];

/** Water is read as the check-in counts it: 250 ml are 8 fl oz to an American, 473 ml are 16. Cups stay cups to them. */
export function waterAsRead({ dose_quant, dose_unit }: Drunk, units: MeasuredUnits): Drunk {
  const unit = shortUnit(dose_unit);
  const own = drunkUnit(units);
  const isTheirs = metric.includes(unit.toLowerCase()) === (own === 'ml');
  const read = drunkIn({ [unit]: dose_quant }, units);
  if (isTheirs || read < 1) return { dose_quant, dose_unit };
  return { dose_quant: own === 'ml' ? read : Math.round(read), dose_unit: own };
}
