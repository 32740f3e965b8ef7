import { computed, makeObservable } from 'mobx';
import { ItemsStep } from '@/components/checkIn/ItemsStep';
import type { TrackerParams } from '@/components/checkIn/TrackerStep';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { addDays, dayOf } from '@/domain/dates';
import { readsAs } from '@/domain/displayName';
import { logKindOf } from '@/domain/logKinds';
import { loggedNames } from '@/domain/logKinds/loggedLists';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/plans/suggestions';
import type { Id } from '@/domain/records';
import { sameId } from '@/domain/same';
import type { TypeaheadItem } from '@/domain/typeahead';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { followLogs } from '@/store/records';
import { HealthValues } from './HealthValues';
import { moves, newMove, type MoveKind } from './kinds';

/** With more in the plan, the names that it lacks come from the journal. */
const fewItems = 3;
const recentDays = 31;
const mostChips = 6;

/** What the person did: the plan's activities or therapies, to tick. */
export class MoveStep<Kind extends MoveKind = MoveKind> extends ItemsStep<Kind> {
  readonly health: HealthValues;
  private readonly offersRecent: boolean;

  constructor(kind: Kind, params?: TrackerParams) {
    super(kind, params);
    makeObservable<this, 'recent'>(this, { recent: computed });
    this.offersRecent = this.lines.filter(({ item }) => item).length > fewItems;
    this.health = new HealthValues(this);
  }

  protected catalogue(): readonly TypeaheadItem[] {
    return moves[this.step.kind as MoveKind].catalogue();
  }

  protected newItem(chosen: SuggestedItem, listed?: TypeaheadItem): ItemRow {
    return { ...super.newItem(chosen, listed), ...newMove() };
  }

  get suggestions(): SuggestedItem[] {
    if (!this.offersRecent) return super.suggestions;
    const isListed = (name: string) => this.lines.some((line) => readsAs(line.name, name));
    return this.recent.filter(({ name }) => !isListed(name)).slice(0, mostChips);
  }

  /** Done in the last month. */
  private get recent(): SuggestedItem[] {
    followLogs();
    const { kind } = this.step;
    const today = dayOf(this.now);
    const days = Array.from({ length: recentDays }, (_, back) => addDays(today, -back));
    return loggedNames(logBook, kind, this.planId, days).map((entry) => ({
      name: logKindOf(kind).name(entry),
      icon_unicode: entry.icon_unicode,
    }));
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

  clear() {
    this.health.forget();
    super.clear();
  }

  /** What the phone has filled in was not entered by the person. */
  get isByHand(): boolean {
    return this.entries.some((entry) => !this.health.hasMade(entry));
  }

  get isUntouched(): boolean {
    return super.isUntouched || (this.isAlone && !this.isByHand);
  }
}
