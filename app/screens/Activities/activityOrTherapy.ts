import type { TypeaheadSource } from '@/components/choices/Typeahead';
import { timeText } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { ActivityListProvider, TherapyListProvider } from '@/i18n/lists/providers';
import GlobalStore from '@/store/GlobalStore';

/** Activities and therapies share their check-in step and their form in plans. */
export type ActivityOrTherapy = 'activity' | 'therapy';

interface Catalogue {
  source: TypeaheadSource;
  /** Returns all known items, with their names in the user's language. */
  items: () => readonly TypeaheadItem[];
}

const withIds = (rows: readonly { name: string; icon_unicode?: string }[]): TypeaheadItem[] =>
  rows.map((row, id) => ({ ...row, id }));

export const catalogues: Record<ActivityOrTherapy, Catalogue> = {
  activity: {
    source: 'Activity',
    items: () => withIds(ActivityListProvider.activityData()),
  },
  therapy: {
    source: 'Therapy',
    items: () => withIds(TherapyListProvider.therapyData()),
  },
};

/** True if the user reads distances in miles. */
export const usesMiles = (): boolean => GlobalStore.mesurementUnit === 'lbs';

/** Returns the fields of a new item besides its name. By default, it is planned for the current time. */
export function createDefaultFields(): ItemRow {
  const now = timeText().slice(11);
  return { notes: '', time_start: now, time_end: now };
}
