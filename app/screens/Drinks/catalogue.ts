import { timeText } from '@/domain/basics/dates';
import { recordedName } from '@/domain/logKinds/fluid';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { FluidListProvider } from '@/i18n/lists/providers';

/** All drinks that have a name in the person's language. */
export const drinks = (): TypeaheadItem[] => FluidListProvider.fluidData().map((row, id) => ({ ...row, id }));

/** A new drink of a plan. Some suggestions say how much of it is usual. */
export function newDrink({ name, dose_q1, dose_u1 }: SuggestedItem): ItemRow {
  const now = timeText().slice(11);
  return {
    type_name: recordedName(name).trim(),
    notes: '',
    dose_q1: dose_q1 ?? '',
    dose_u1: dose_u1 || 'ml',
    calories: '',
    time_start: now,
    time_end: now,
  };
}
