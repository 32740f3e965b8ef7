import { timeText } from '@/domain/basics/dates';
import { parseAmount } from '@/domain/basics/doses';
import { findStrength } from '@/domain/catalogues/findStrength';
import { storedName } from '@/domain/catalogues/storedName';
import { createTypedItem, findTypedNumber, volumeUnits } from '@/domain/catalogues/typedItem';
import { storedDrinkName } from '@/domain/logKinds/fluid';
import { findPossibleUnits } from '@/domain/logs/water';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { FluidListProvider } from '@/i18n/lists/providers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Returns water and all listed drinks, with their names in the user's language. */
export const listDrinks = (): TypeaheadItem[] =>
  [{ name: translations.water }, ...FluidListProvider.fluidData()].map((row, id) => ({ ...row, id }));

/** The amount of a new drink if none is known: a cup. */
const cup = { metric: { dose_q1: '250', dose_u1: 'ml' }, imperial: { dose_q1: '8', dose_u1: 'fl oz' } };

const getCup = () => cup[GlobalStore.mesurementUnit === 'kg' ? 'metric' : 'imperial'];

/** What the user has typed to find a drink. */
interface TypedDrink {
  name: string;
  amount?: { dose_q1: number; dose_u1: string };
  /** How many cups were drunk, or how often the usual amount: 2 in "coffee 2" and "2 cups of tea". */
  count?: number;
}

const cups = 'cups (c)';

/**
 * Reads a number without a unit: 250 are ml, or fl oz. If hardly anybody drinks as much or as little, 2 are cups, and
 * 0.5 are litres.
 */
function readAmount({ value, isPart }: { value: number; isPart: boolean }): Omit<TypedDrink, 'name'> {
  const { dose_u1 } = getCup();
  const possibleUnits = findPossibleUnits(value, dose_u1);
  if (possibleUnits.includes(cups) && (isPart || Number.isInteger(value))) return { count: value };
  const unit =
    possibleUnits.length > 0 ? possibleUnits.find((option) => ![cups, dose_u1].includes(option)) : dose_u1;
  return unit ? { amount: { dose_q1: value, dose_u1: unit } } : {};
}

/**
 * Splits what the user has typed to find a drink: "milk 200 ml", "tea 2 cups", "coffee 2". Without an amount, returns
 * only the name.
 */
export function splitNameAndAmount({ name: chosen, typedText = chosen }: SuggestedItem): TypedDrink {
  const [, count, unit] = /^(\S+) (.+)$/.exec(findStrength(typedText, volumeUnits) ?? '') ?? [];
  const number = unit ? undefined : findTypedNumber(typedText, chosen);
  if (!unit && !number) return { name: typedText };
  const { name } = createTypedItem('fluid', typedText);
  if (number) return { name, ...readAmount(number) };
  if (unit !== 'cups') return { name, amount: { dose_q1: Number(count), dose_u1: unit } };
  const { dose_q1, dose_u1 } = getCup();
  const amount = { dose_q1: Number(count) * Number(dose_q1), dose_u1 };
  // Half a cup is the usual amount, not a count.
  return Number(count) < 1 ? { name, amount } : { name, amount, count: Number(count) };
}

/** Returns the amount of a drink in a plan, or a cup. */
export const usualAmount = ({ dose_q1, dose_u1 }: Pick<SuggestedItem, 'dose_q1' | 'dose_u1'>) =>
  parseAmount(dose_q1) > 0 ? { dose_q1, dose_u1: dose_u1 || 'ml' } : getCup();

/** Returns the fields of a new drink in a plan. It always has an amount, which is logged with every tick. */
export function createDrink(drink: SuggestedItem): ItemRow {
  const now = timeText().slice(11);
  return {
    type_name: storedDrinkName(storedName('fluid', drink.name)),
    notes: '',
    ...usualAmount(drink),
    ...splitNameAndAmount(drink).amount,
    calories: '',
    time_start: now,
    time_end: now,
  };
}
