import type { ItemRules } from '@/components/checkIn/itemRules';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import { hasMeasurements, copyMeasurements, defaultUnitOf, addSet } from '@/domain/logs/activities';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { timeText } from '@/domain/basics/dates';
import { toShownDistance } from '@/domain/logKinds/activity';
import { convertDistance, type Distance } from '@/domain/logKinds/distances';
import { isReadingId } from '@/domain/records/localIds';
import { AnalyticsService } from '@/services/analytics';
import { logBook } from '@/services/logBook';
import { readsMiles } from './kinds';
import { moveRules, MoveStep } from './MoveStep';

const activityRules: ItemRules<'activity'> = {
  ...moveRules('activity'),
  /** With numbers that can be taken over. */
  isWorthShowing: hasMeasurements,
  createRepeat: (usual, entry) => ({ ...usual, notes: entry.notes, ...copyMeasurements(entry) }),
};

/** What the person did to move, and how much of it. */
export class ActivityStep extends MoveStep<'activity'> {
  constructor(params?: TrackerParams) {
    super('activity', params, activityRules);
  }

  /** The last time's numbers, until this one has its own. */
  offeredBy(line: ItemLine): LoggedRow | undefined {
    return this.checkIn.isEdit || hasMeasurements(this.entries[line.place])
      ? undefined
      : this.findLastLogged(line);
  }

  doLikeLast(line: ItemLine) {
    AnalyticsService.trackSingleEvent('a_last_activity');
    this.change(line.place, { ...copyMeasurements(this.findLastLogged(line)!), hasUnit: undefined });
  }

  addSet({ place }: ItemLine) {
    this.change(place, { sets: addSet(this.entries[place].sets, timeText(new Date())) });
  }

  changeSet({ place }: ItemLine, which: number, numbers: { val_1?: string; val_2?: string }) {
    const sets = this.entries[place].sets.map((set, at) => (at === which ? { ...set, ...numbers } : set));
    this.change(place, { sets });
  }

  removeSet({ place }: ItemLine, which: number) {
    this.change(place, { sets: this.entries[place].sets.filter((_, at) => at !== which) });
  }

  /** How far it was, as it reads everywhere: until somebody has typed it here, or chosen its unit. */
  wayOf({ place }: ItemLine): Distance {
    const entry = this.entries[place];
    if (entry.hasUnit) return entry;
    if (entry.quantity == null) return {};
    const { distance, unit } = toShownDistance(entry, readsMiles());
    return { quantity: distance, distance_unit: unit };
  }

  /** Whoever walked so many kilometres last time doesn't type them as steps today. */
  unitOf(line: ItemLine): string {
    return this.wayOf(line).distance_unit || this.unitOfLast(line) || defaultUnitOf(line.name, readsMiles());
  }

  /** A watch counts in metres, however short the way: nobody has chosen them. */
  private unitOfLast(line: ItemLine): string | null | undefined {
    const last = this.offeredBy(line);
    const unit = last && toShownDistance(last, readsMiles()).unit;
    const isTold = unit === 'm' && isReadingId(logBook.find(last!.user_entry_id)?.cache_log_id);
    return isTold ? undefined : unit;
  }

  setDistance(line: ItemLine, amount: string) {
    const quantity = amount === '' ? null : Number(amount);
    this.change(line.place, { quantity, distance_unit: this.unitOf(line), hasUnit: true });
  }

  /** What somebody has typed keeps its number. */
  setUnit(line: ItemLine, distance_unit: string) {
    const { quantity, distance_unit: unit } = this.entries[line.place];
    const isTold = quantity != null && this.wayOf(line).distance_unit !== unit;
    const way = isTold ? convertDistance({ quantity, distance_unit: unit }, distance_unit) : quantity;
    this.change(line.place, { quantity: way, distance_unit, hasUnit: true });
  }
}
