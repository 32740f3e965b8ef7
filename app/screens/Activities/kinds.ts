import type { TypeaheadSource } from '@/components/choices/Typeahead';
import { timeText } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { ActivityListProvider, TherapyListProvider } from '@/i18n/lists/providers';
import GlobalStore from '@/store/GlobalStore';

/** What people do for themselves. Both are ticked in a step and planned in an editor of one form. */
export type MoveKind = 'activity' | 'therapy';

interface Move {
  source: TypeaheadSource;
  /** All names of the kind, in the person's language. */
  catalogue: () => readonly TypeaheadItem[];
}

const numbered = (rows: readonly { name: string; icon_unicode?: string }[]): TypeaheadItem[] =>
  rows.map((row, id) => ({ ...row, id }));

export const moves: Record<MoveKind, Move> = {
  activity: {
    source: 'Activity',
    catalogue: () => numbered(ActivityListProvider.activityData()),
  },
  therapy: {
    source: 'Therapy',
    catalogue: () => numbered(TherapyListProvider.therapyData()),
  },
};

/** Whether the person reads in miles how far it was. */
export const readsMiles = (): boolean => GlobalStore.mesurementUnit === 'lbs';

/** What a new item has besides its name: the time at which the person plans it. */
export function newMove(): ItemRow {
  const now = timeText().slice(11);
  return { notes: '', time_start: now, time_end: now };
}
