import { RecentStep } from '@/components/checkIn/RecentStep';
import type { TrackerParams } from '@/components/checkIn/TrackerStep';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/plans/suggestions';
import type { Id } from '@/domain/records';
import { sameId } from '@/domain/same';
import type { TypeaheadItem } from '@/domain/typeahead';
import { journal } from '@/services/data';
import { HealthValues } from './HealthValues';
import { moves, newMove, type MoveKind } from './kinds';

/** What the person did: the plan's activities or therapies, to tick. */
export class MoveStep<Kind extends MoveKind = MoveKind> extends RecentStep<Kind> {
  readonly health: HealthValues;

  constructor(kind: Kind, params?: TrackerParams) {
    super(kind, params);
    this.health = new HealthValues(this);
  }

  protected catalogue(): readonly TypeaheadItem[] {
    return moves[this.step.kind as MoveKind].catalogue();
  }

  protected newItem(chosen: SuggestedItem, listed?: TypeaheadItem): ItemRow {
    return { ...super.newItem(chosen, listed), ...newMove() };
  }

  /** Ticks an item of the plan that was chosen elsewhere. */
  chooseItem(id: Id | string) {
    const chosen = this.lines.find(({ item }) => sameId(item?.id, journal.currentId(Number(id))));
    if (chosen) void this.choose({ name: chosen.name });
  }

  protected repeated(entry: CheckInEntry<Kind>): CheckInEntry<Kind> {
    return { ...super.repeated(entry), notes: entry.notes } as CheckInEntry<Kind>;
  }

  /** A new picture, and new notes unless the person has written others for this time. */
  protected followItem(item: ItemRow, before: ItemRow) {
    const { notes = '', icon_type, icon_unicode } = item;
    const follow = (entry: CheckInEntry<Kind>) => {
      const isOwn = Boolean(entry.notes) && entry.notes !== before.notes;
      const takesNotes = notes !== (before.notes ?? '') && !isOwn;
      return { ...entry, icon_type, icon_unicode, ...(takesNotes && { notes }) };
    };
    const places = this.lines.filter((line) => line.item === item).map(({ place }) => place);
    if (places[0] >= 0)
      this.set(this.entries.map((entry, at) => (places.includes(at) ? follow(entry) : entry)));
  }
}
