import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import { isMeasured, numbersOf, usualUnit, withSet } from '@/domain/logs/activities';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { timeText } from '@/domain/basics/dates';
import type { ActivityLogItem } from '@/domain/records/records';
import { AnalyticsService } from '@/services/analytics';
import { readsMiles } from './kinds';
import { MoveStep } from './MoveStep';

/** What the person did to move, and how much of it. */
export class ActivityStep extends MoveStep<'activity'> {
  constructor(params?: TrackerParams) {
    super('activity', params);
  }

  /** With numbers that can be taken over. */
  protected isTelling(entry: LoggedRow, line: ItemLine): boolean {
    return isMeasured(entry) && super.isTelling(entry, line);
  }

  protected repeated(entry: CheckInEntry<'activity'>): CheckInEntry<'activity'> {
    return { ...super.repeated(entry), ...numbersOf(entry) };
  }

  /** The last time's numbers, until this one has its own. */
  offeredBy(line: ItemLine): LoggedRow | undefined {
    return this.checkIn.isEdit || isMeasured(this.entries[line.place]) ? undefined : this.lastOf(line);
  }

  doLikeLast(line: ItemLine) {
    AnalyticsService.trackSingleEvent('a_last_activity');
    this.change(line.place, numbersOf(this.lastOf(line)!));
  }

  addSet({ place }: ItemLine) {
    this.change(place, { sets: withSet(this.entries[place].sets, timeText(new Date())) });
  }

  changeSet({ place }: ItemLine, which: number, numbers: { val_1?: string; val_2?: string }) {
    const sets = this.entries[place].sets.map((set, at) => (at === which ? { ...set, ...numbers } : set));
    this.change(place, { sets });
  }

  removeSet({ place }: ItemLine, which: number) {
    this.change(place, { sets: this.entries[place].sets.filter((_, at) => at !== which) });
  }

  /** Whoever walked so many kilometres last time doesn't type them as steps today. */
  unitOf(line: ItemLine): string {
    return (
      this.entries[line.place].distance_unit ||
      (this.offeredBy(line) as ActivityLogItem | undefined)?.distance_unit ||
      usualUnit(line.name, readsMiles())
    );
  }

  setDistance(line: ItemLine, amount: string) {
    const quantity = amount === '' ? null : Number(amount);
    this.change(line.place, { quantity, distance_unit: this.unitOf(line) });
  }
}
