import type { ItemRules } from '@/components/checkIn/itemRules';
import { RecentStep } from '@/components/checkIn/RecentStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayOf } from '@/domain/basics/dates';
import { getTimeFields } from '@/domain/logs/itemEntries';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { journal } from '@/services/data';
import { ActivityImport } from './ActivityImport';
import { catalogues, createDefaultFields, type ActivityOrTherapy } from './activityOrTherapy';

export const createItemRules = <Kind extends ActivityOrTherapy>(kind: Kind): ItemRules<Kind> => ({
  createRepeat: (base, { notes }) => ({ ...base, notes }),

  catalogue: catalogues[kind].items,
  newItem: (_, { defaultItem }) => ({ ...defaultItem, ...createDefaultFields() }),
  /**
   * Copies the picture and changed notes to the entries, but keeps notes that the user has written for
   * an entry.
   */
  updateFromPage({ item, itemBefore }, step) {
    const { notes = '', icon_type, icon_unicode } = item;
    const updateEntry = (entry: CheckInEntry<Kind>) => {
      const hasOwnNotes = Boolean(entry.notes) && entry.notes !== itemBefore.notes;
      const shouldUpdateNotes = notes !== (itemBefore.notes ?? '') && !hasOwnNotes;
      return { ...entry, icon_type, icon_unicode, ...(shouldUpdateNotes && { notes }) };
    };
    const places = step.lines.filter((line) => line.item === item).map(({ place }) => place);
    if (places[0] >= 0)
      step.setEntries(
        step.entries.map((entry, index) => (places.includes(index) ? updateEntry(entry) : entry)),
      );
  },
});

/** The check-in step of activities or therapies. */
export class ActivityOrTherapyStep<
  Kind extends ActivityOrTherapy = ActivityOrTherapy,
> extends RecentStep<Kind> {
  readonly healthImport: ActivityImport;

  constructor(kind: Kind, params?: TrackerParams, rules: ItemRules<Kind, any> = createItemRules(kind)) {
    super(kind, rules, params);
    this.healthImport = new ActivityImport(this);
    if (kind === 'therapy' && params?.item_id !== undefined && !this.reminder) this.applyPlannedTimes();
  }

  /**
   * Gives the entry its therapy's planned time, if that has passed. Used when the step was opened from
   * the therapy's page.
   */
  private applyPlannedTimes() {
    const { time_start, time_end } = this.lines.find(({ place }) => place === 0)?.item ?? {};
    const [start, end] = [time_start, time_end].map((time) => `${dayOf(this.now)} ${time}`);
    // Without a planned time, start and end are both the time at which the item was created.
    if (!this.initialEntries || !time_start || start >= end || end > this.now) return;
    this.change(0, getTimeFields('therapy', start, end) as Partial<CheckInEntry<Kind>>);
    this.initialEntries = this.entries;
  }

  /** Ticks an item of the plan that was chosen on another screen. */
  tickItem(id: Id | string) {
    const chosen = this.lines.find(({ item }) => sameId(item?.id, journal.currentId(Number(id))));
    if (chosen) void this.tickByName({ name: chosen.name });
  }
}
