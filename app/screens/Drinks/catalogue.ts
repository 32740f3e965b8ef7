import { timeText } from '@/domain/basics/dates';
import { parseAmount } from '@/domain/basics/doses';
import { storedName } from '@/domain/catalogues/storedName';
import { storedDrinkName } from '@/domain/logKinds/fluid';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { FluidListProvider } from '@/i18n/lists/providers';
import GlobalStore from '@/store/GlobalStore';

/** All drinks that have a name in the person's language. */
export const drinks = (): TypeaheadItem[] => FluidListProvider.fluidData().map((row, id) => ({ ...row, id }));

/** A cup, for all that doesn't say how much of it is usual. */
const cup = { metric: { dose_q1: '250', dose_u1: 'ml' }, imperial: { dose_q1: '8', dose_u1: 'fl oz' } };

/** A new drink of a plan. Its amount is known from the start: each time it is logged, that counts. */
export function newDrink({ name, dose_q1, dose_u1 }: SuggestedItem): ItemRow {
  const now = timeText().slice(11);
  const usual = cup[GlobalStore.mesurementUnit === 'kg' ? 'metric' : 'imperial'];
  return {
    type_name: storedDrinkName(storedName('fluid', name)),
    notes: '',
    ...(parseAmount(dose_q1) > 0 ? { dose_q1, dose_u1: dose_u1 || 'ml' } : usual),
    calories: '',
    time_start: now,
    time_end: now,
  };
}
