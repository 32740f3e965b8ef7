import type { HistoryUnits } from '../logKinds/entryWords';
import { millilitresOf } from '../logs/water';
import { presentWeight } from '../catalogues/measuredUnits';
import { toFahrenheit } from '../catalogues/weatherReadings';

/** What a log says, by the names that its kind gives to its numbers. */
export type Numbers = Readonly<Record<string, number | undefined>>;

/** One of them, in the person's unit; nothing of an entry that doesn't say it. */
export type ReadNumber = (numbers: Numbers, units: HistoryUnits) => number | undefined;

const times = (factor: number, number: number | undefined): number | undefined =>
  number === undefined ? undefined : number * factor;

const mile = 1609.344;

export const weight: ReadNumber = presentWeight;

export const distance: ReadNumber = ({ metres }, units) =>
  times(1 / (units.weight === 'kg' ? 1000 : mile), metres);

export const degrees: ReadNumber = ({ temperature }, { isCelsius }) =>
  temperature === undefined || isCelsius ? temperature : toFahrenheit(temperature);

export const hours: ReadNumber = ({ minutes }) => times(1 / 60, minutes);

/** Drinks are named by the units that they were measured in. */
export const drunkAmount: ReadNumber = (drunk, units) => {
  const [said] = Object.entries(drunk);
  return said && times(millilitresOf(said[0]) / millilitresOf(drunkUnit(units)), said[1]);
};

/** In which unit the person reads how much they drink. */
export const drunkUnit = ({ weight: unit }: HistoryUnits): string => (unit === 'kg' ? 'ml' : 'fl oz');
