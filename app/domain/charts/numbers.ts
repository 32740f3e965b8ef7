import type { HistoryUnits } from '../logKinds/entryWords';
import { drunkIn } from '../catalogues/drinkUnits';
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

/** Nothing of a drink of which nobody said how much it was. */
export const drunkAmount: ReadNumber = (drunk, units) =>
  Object.keys(drunk).length > 0 ? drunkIn(drunk as Record<string, number>, units) : undefined;
