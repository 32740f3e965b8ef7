import type { ItemRules } from '@/components/checkIn/itemRules';
import { RecentStep } from '@/components/checkIn/RecentStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { dayOf } from '@/domain/basics/dates';
import { getTimeFields } from '@/domain/logs/itemEntries';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { journal } from '@/services/data';
import { HealthValues } from './HealthValues';
import { moves, newMove, type MoveKind } from './kinds';

export const moveRules = <Kind extends MoveKind>(kind: Kind): ItemRules<Kind> => ({
  createRepeat: (usual, { notes }) => ({ ...usual, notes }),

  catalogue: moves[kind].catalogue,
  newItem: (_, { defaultItem }) => ({ ...defaultItem, ...newMove() }),
  /** A new picture, and new notes unless the person has written others for this time. */
  updateFromPage({ item, itemBefore }, step) {
    const { notes = '', icon_type, icon_unicode } = item;
    const follow = (entry: CheckInEntry<Kind>) => {
      const isOwn = Boolean(entry.notes) && entry.notes !== itemBefore.notes;
      const takesNotes = notes !== (itemBefore.notes ?? '') && !isOwn;
      return { ...entry, icon_type, icon_unicode, ...(takesNotes && { notes }) };
    };
    const places = step.lines.filter((line) => line.item === item).map(({ place }) => place);
    if (places[0] >= 0)
      step.setEntries(step.entries.map((entry, at) => (places.includes(at) ? follow(entry) : entry)));
  },
});

/** What the person did: the plan's activities or therapies, to tick. */
export class MoveStep<Kind extends MoveKind = MoveKind> extends RecentStep<Kind> {
  readonly health: HealthValues;

  constructor(kind: Kind, params?: TrackerParams, rules: ItemRules<Kind, any> = moveRules(kind)) {
    super(kind, rules, params);
    this.health = new HealthValues(this);
    if (kind === 'therapy' && params?.item_id !== undefined && !this.reminder) this.takePlannedTimes();
  }

  /** Whoever comes from a therapy's page had it when it was planned, once that time is over. */
  private takePlannedTimes() {
    const { time_start, time_end } = this.lines.find(({ place }) => place === 0)?.item ?? {};
    const [start, end] = [time_start, time_end].map((time) => `${dayOf(this.now)} ${time}`);
    // An item that was never given a time has the one at which it was made.
    if (!this.initialEntries || !time_start || start >= end || end > this.now) return;
    this.change(0, getTimeFields('therapy', start, end) as Partial<CheckInEntry<Kind>>);
    this.initialEntries = this.entries;
  }

  /** Ticks an item of the plan that was chosen elsewhere. */
  chooseItem(id: Id | string) {
    const chosen = this.lines.find(({ item }) => sameId(item?.id, journal.currentId(Number(id))));
    if (chosen) void this.tickByName({ name: chosen.name });
  }
}
