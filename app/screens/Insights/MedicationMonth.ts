import { makeAutoObservable } from 'mobx';
import type { DateRange } from '@/domain/basics/dateRange';
import { addDays, daysBetween, firstOfMonth, addMonths } from '@/domain/basics/dates';
import {
  countAllDoses,
  countDosesByDay,
  countDosesByMedication,
  filterByMedication,
  type DayDoses,
  type DoseCounts,
  type DosesOfMedication,
} from '@/domain/insights/doses';
import { hasTimes } from '@/domain/planItems/itemFacts';
import { reportDoses } from '@/store/reportDoses';
import type { ReportScope } from '@/store/ReportScope';

const monthsBack = 13;

/**
 * Returns the month with a day before and after it, as a dose that is taken after midnight may belong to the
 * evening.
 */
export const rangeAround = (month: string): DateRange => ({
  from: addDays(month, -1),
  to: addMonths(month, 1),
});

/** The view model of the medication insight: the doses of a month, of all medications or one. */
export class MedicationMonth {
  /** The name key of the chosen medication; null for all. */
  chosenKey: string | null = null;

  constructor(
    private readonly report: ReportScope,
    /** The first day of the month. */
    public month: string,
  ) {
    makeAutoObservable<this, 'report'>(this, { report: false }, { autoBind: true, deep: false });
  }

  get minimum(): string {
    return addMonths(firstOfMonth(this.report.today), -monthsBack);
  }

  get maximum(): string {
    return this.report.today;
  }

  /** Shows all medications of another month. */
  show(month: string) {
    this.month = month;
    this.chosenKey = null;
    this.report.setRange(rangeAround(month));
  }

  choose(key: string | null) {
    this.chosenKey = key;
  }

  private get doses() {
    return reportDoses(this.report);
  }

  private get days(): DayDoses[] {
    const { due, onDemand } = this.doses;
    const count = daysBetween(this.month, addMonths(this.month, 1));
    return Array.from({ length: count }, (_, place) => addDays(this.month, place))
      .filter((day) => day <= this.report.today)
      .map((day) => ({ day, due: due(day), onDemand: onDemand(day) }));
  }

  private get chosenDays(): DayDoses[] {
    return this.chosenKey === null ? this.days : filterByMedication(this.days, this.chosenKey);
  }

  get totalCounts(): DoseCounts {
    return countAllDoses(this.chosenDays);
  }

  get countsByDay(): ReadonlyMap<string, DoseCounts> {
    return countDosesByDay(this.chosenDays);
  }

  /** All medications of the month, even if one is chosen. */
  get medications(): DosesOfMedication[] {
    return countDosesByMedication(this.days);
  }

  /** True if any dose was logged. Otherwise, it isn't known whether doses were missed, or just not logged. */
  get hasLogged(): boolean {
    return this.medications.some(({ taken, onDemand, takenDeleted }) => taken + onDemand + takenDeleted > 0);
  }

  get isEmpty(): boolean {
    return this.medications.length === 0;
  }

  /** True if an empty month is the current one, and its doses can still be logged. */
  get isBeforeFirstDose(): boolean {
    return this.month === firstOfMonth(this.report.today) && this.doses.medications.some(hasTimes);
  }
}
