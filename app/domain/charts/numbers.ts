import type { HistoryUnits } from '../logKinds/entryWords';
import { millilitresOf } from '../logs/water';
import { pound } from '../catalogues/measuredValues';
import { toFahrenheit } from '../catalogues/weatherReadings';

/** What a log says, by the names that its kind gives to its numbers. */
export type Numbers = Readonly<Record<string, number | undefined>>;

/** One of them, in the person's unit; nothing of an entry that doesn't say it. */
export type ReadNumber = (numbers: Numbers, units: HistoryUnits) => number | undefined;

const times = (factor: number, number: number | undefined): number | undefined =>
  number === undefined ? undefined : number * factor;

const mile = 1609.344;

/** Without a unit of its own, a weight is in the person's. */
export const weight: ReadNumber = ({ weight, kg, lbs }, units) =>
  weight ?? (units.weight === 'kg' ? (kg ?? times(pound, lbs)) : (lbs ?? times(1 / pound, kg)));

export const distance: ReadNumber = ({ metres }, units) =>
  times(1 / (units.weight === 'kg' ? 1000 : mile), metres);

export const degrees: ReadNumber = ({ temperature }, { isCelsius }) =>
  temperature === undefined || isCelsius ? temperature : toFahrenheit(temperature);

export const hours: ReadNumber = ({ minutes }) => times(1 / 60, minutes);

/** Drinks are named by the units that they were measured in. */
export const millilitres: ReadNumber = (drunk) => {
  const [said] = Object.entries(drunk);
  return said && times(millilitresOf(said[0]), said[1]);
};
