import type { HistoryUnits } from '../logKinds/entryDescription';
import { sumDrinks } from '../catalogues/drinkUnits';
import { convertWeight } from '../catalogues/measurementUnits';
import { toFahrenheit } from '../catalogues/weatherReadings';

/** The numbers of a log entry, under the names that its kind gives them. */
export type EntryNumbers = Readonly<Record<string, number | undefined>>;

/** Returns one of the numbers in the user's unit, or undefined if the entry doesn't have it. */
export type NumberReader = (numbers: EntryNumbers, units: HistoryUnits) => number | undefined;

const multiply = (factor: number, number: number | undefined): number | undefined =>
  number === undefined ? undefined : number * factor;

const metresPerMile = 1609.344;

export const readWeight: NumberReader = convertWeight;

/** Returns kilometres or, for users who weigh themselves in pounds, miles. */
export const readDistance: NumberReader = ({ metres }, units) =>
  multiply(1 / (units.weight === 'kg' ? 1000 : metresPerMile), metres);

export const readTemperature: NumberReader = ({ temperature }, { isCelsius }) =>
  temperature === undefined || isCelsius ? temperature : toFahrenheit(temperature);

export const readHours: NumberReader = ({ minutes }) => multiply(1 / 60, minutes);

/** Returns undefined if the amount of the drink is unknown. */
export const readDrinkVolume: NumberReader = (volumes, units) =>
  Object.keys(volumes).length > 0 ? sumDrinks(volumes as Record<string, number>, units) : undefined;
