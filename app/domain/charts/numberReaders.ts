import type { HistoryUnits } from '../logKinds/entryDescription';
import { sumDrinks } from '../catalogues/drinkUnits';
import { convertWeight } from '../catalogues/measurementUnits';
import { toFahrenheit } from '../catalogues/weatherReadings';

/** What a log says, by the names that its kind gives to its numbers. */
export type EntryNumbers = Readonly<Record<string, number | undefined>>;

/** One of them, in the person's unit; nothing of an entry that doesn't say it. */
export type NumberReader = (numbers: EntryNumbers, units: HistoryUnits) => number | undefined;

const multiply = (factor: number, number: number | undefined): number | undefined =>
  number === undefined ? undefined : number * factor;

const metresPerMile = 1609.344;

export const readWeight: NumberReader = convertWeight;

export const readDistance: NumberReader = ({ metres }, units) =>
  multiply(1 / (units.weight === 'kg' ? 1000 : metresPerMile), metres);

export const readTemperature: NumberReader = ({ temperature }, { isCelsius }) =>
  temperature === undefined || isCelsius ? temperature : toFahrenheit(temperature);

export const readHours: NumberReader = ({ minutes }) => multiply(1 / 60, minutes);

/** Nothing of a drink of which nobody said how much it was. */
export const readDrinkVolume: NumberReader = (drunk, units) =>
  Object.keys(drunk).length > 0 ? sumDrinks(drunk as Record<string, number>, units) : undefined;
