import { makeAutoObservable } from 'mobx';
import type { DateRange } from '@/domain/basics/dateRange';
import { addDays, daysBetween, firstOfMonth, monthAfter } from '@/domain/basics/dates';
import {
  allDoses,
  dosesByDay,
  dosesByMedication,
  dosesOnly,
  type DayDoses,
  type DoseCounts,
  type DosesOfMedication,
} from '@/domain/insights/doses';
import { hasTimes } from '@/domain/planItems/itemFacts';
import { reportDoses } from '@/store/reportDoses';
import type { ReportScope } from '@/store/ReportScope';

const monthsBack = 13;

/** With the day before and the one after: what is taken after midnight may be of the evening. */
export const daysAround = (month: string): DateRange => ({
  from: addDays(month, -1),
  to: monthAfter(month, 1),
});

/** How a month went with all medications, or with one of them. */
export class MedicationMonth {
  /** The name key of the one that is looked at. */
  only: string | null = null;

  constructor(
    private readonly report: ReportScope,
    /** Its first day. */
    public month: string,
  ) {
    makeAutoObservable<this, 'report'>(this, { report: false }, { autoBind: true, deep: false });
  }

  get minimum(): string {
    return monthAfter(firstOfMonth(this.report.today), -monthsBack);
  }

  get maximum(): string {
    return this.report.today;
  }

  show(month: string) {
    this.month = month;
    this.only = null;
    this.report.setRange(daysAround(month));
  }

  choose(key: string | null) {
    this.only = key;
  }

  private get doses() {
    return reportDoses(this.report);
  }

  private get days(): DayDoses[] {
    const { due, onDemand } = this.doses;
    const count = daysBetween(this.month, monthAfter(this.month, 1));
    return Array.from({ length: count }, (_, place) => addDays(this.month, place))
      .filter((day) => day <= this.report.today)
      .map((day) => ({ day, due: due(day), onDemand: onDemand(day) }));
  }

  private get chosenDays(): DayDoses[] {
    return this.only === null ? this.days : dosesOnly(this.days, this.only);
  }

  get all(): DoseCounts {
    return allDoses(this.chosenDays);
  }

  get byDay(): ReadonlyMap<string, DoseCounts> {
    return dosesByDay(this.chosenDays);
  }

  /** All of them, also while one is looked at. */
  get medications(): DosesOfMedication[] {
    return dosesByMedication(this.days);
  }

  /** Without a single dose, nobody knows whether they were taken or just not logged. */
  get hasLogged(): boolean {
    return this.medications.some(({ taken, onDemand, takenOnce }) => taken + onDemand + takenOnce > 0);
  }

  get isEmpty(): boolean {
    return this.medications.length === 0;
  }

  /** Something reminds, but its first time this month is still to come. */
  get isEarly(): boolean {
    return this.month === firstOfMonth(this.report.today) && this.doses.medications.some(hasTimes);
  }
}
