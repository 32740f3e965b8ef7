import { timeText } from '@/domain/basics/dates';
import { parseAmount } from '@/domain/basics/doses';
import { findStrength } from '@/domain/catalogues/findStrength';
import { storedName } from '@/domain/catalogues/storedName';
import { createTypedItem, typedVolume } from '@/domain/catalogues/typedItem';
import { storedDrinkName } from '@/domain/logKinds/fluid';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { FluidListProvider } from '@/i18n/lists/providers';
import GlobalStore from '@/store/GlobalStore';

/** Returns all listed drinks, with their names in the user's language. */
export const listDrinks = (): TypeaheadItem[] =>
  FluidListProvider.fluidData().map((row, id) => ({ ...row, id }));

/** The amount of a new drink if none is known: a cup. */
const cup = { metric: { dose_q1: '250', dose_u1: 'ml' }, imperial: { dose_q1: '8', dose_u1: 'fl oz' } };

const getCup = () => cup[GlobalStore.mesurementUnit === 'kg' ? 'metric' : 'imperial'];

/** Splits what the user has typed: "milk 200 ml", "tea 2 cups". Without an amount, returns only the name. */
export function splitNameAndAmount(text: string) {
  const [, count, unit] = /^(\S+) (.+)$/.exec(findStrength(text, typedVolume.get()) ?? '') ?? [];
  if (!unit) return { name: text };
  const { dose_q1: size, dose_u1 } = unit === 'cups' ? getCup() : { dose_q1: 1, dose_u1: unit };
  return {
    name: createTypedItem('fluid', text).name,
    amount: { dose_q1: Number(count) * Number(size), dose_u1 },
  };
}

/** Returns the fields of a new drink in a plan. It always has an amount, which is logged with every tick. */
export function createDrink({ name, dose_q1, dose_u1, typedText = name }: SuggestedItem): ItemRow {
  const now = timeText().slice(11);
  return {
    type_name: storedDrinkName(storedName('fluid', name)),
    notes: '',
    ...(parseAmount(dose_q1) > 0 ? { dose_q1, dose_u1: dose_u1 || 'ml' } : getCup()),
    ...splitNameAndAmount(typedText).amount,
    calories: '',
    time_start: now,
    time_end: now,
  };
}
