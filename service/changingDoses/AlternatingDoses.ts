import type { Person } from './person';
import type { ExpectedDoses } from './expectedDoses';

export const alternatingActions = [
  'changes one of the doses',
  'takes one of the doses daily',
  'adds a daily dose',
  'adds a dose for some days',
  'deletes an added dose',
  'waits',
] as const;

interface AlternatingAction {
  kind: (typeof alternatingActions)[number];
  /** In how many days the new dose starts, or the changed dose is due. */
  daysAhead: number;
  days: number;
  isInList: boolean;
}

/** The doses from one day to another: one for each day, or two on alternate days. */
interface Period {
  from: number;
  until: number;
  doses: { amount: number }[];
}

/** The list of expected doses ends on this day. */
const lastListedDay = 90;
const clock = '08:00';

/**
 * The expected doses of a medication that is taken with 75 and 88 mcg on alternate days. The list
 * consists of periods that may overlap: the last one that includes a day wins.
 */
export class AlternatingDoses implements ExpectedDoses<AlternatingAction> {
  private amount = 100;
  private readonly pastDays = new Map<number, string>();
  private periods: Period[] = [{ from: 5, until: lastListedDay, doses: [{ amount: 75 }, { amount: 88 }] }];

  constructor(readonly person: Person) {}

  /** Finds the period that decides the dose of a day: the last one in the list that includes it. */
  private findPeriod(day: number): Period | undefined {
    return this.periods.findLast(({ from, until }) => from <= day && day <= until);
  }

  private doseOn(day: number): { amount: number } {
    const { from, doses } = this.findPeriod(day)!;
    return doses[(day - from) % doses.length];
  }

  describeExpectedDoses(day: number): string {
    return this.pastDays.get(day) ?? `8:00 ${this.doseOn(day).amount}`;
  }

  /**
   * Inserts a period without an end: before those that start later, and in place of one that starts on
   * the same day. Temporary periods that run on its first day end there.
   */
  private insertPeriod(period: Period) {
    this.periods = this.periods.filter(({ from, until }) => from !== period.from || until < lastListedDay);
    for (const otherPeriod of this.periods)
      if (
        otherPeriod.until < lastListedDay &&
        otherPeriod.from <= period.from &&
        otherPeriod.until >= period.from
      )
        otherPeriod.until = period.from - 1;
    const index = this.periods.findIndex(({ from }) => from > period.from);
    this.periods.splice(index < 0 ? this.periods.length : index, 0, period);
  }

  /**
   * Performs an action, and notes the expected doses. Skips deleting a dose that is taken for good, and
   * making a dose daily that is so already.
   */
  async performAndNote(
    { kind, daysAhead, days, isInList }: AlternatingAction,
    today: number,
  ): Promise<string | undefined> {
    const { onPage, inList } = this.person;
    const day = today + daysAhead;
    for (let past = 5; past < today; past++) this.pastDays.set(past, this.describeExpectedDoses(past));
    if (kind === 'waits') {
      await this.person.skipTo(day);
      return `waits until Jan ${day}`;
    }
    if (isInList) await onPage.save();
    const place = isInList ? inList : onPage;
    const selector = { day, clock };
    const period = this.findPeriod(day)!;
    const dose = this.doseOn(day);
    if (kind === 'takes one of the doses daily') {
      if (period.doses.length === 1 || this.findPeriod(today) !== period) return undefined;
      await place.change(selector, { weekdays: [0, 1, 2, 3, 4, 5, 6], from: today });
      await onPage.save();
      this.periods.splice(this.periods.indexOf(period) + 1, 0, {
        from: today,
        until: period.until,
        doses: [dose],
      });
      return `takes ${dose.amount} daily`;
    }
    if (kind === 'deletes an added dose') {
      if (period === this.periods[0] || (period.until === lastListedDay && period.from <= today))
        return undefined;
      await place.remove(selector);
      this.periods = this.periods.filter((otherPeriod) => otherPeriod !== period);
      return `deletes ${dose.amount}`;
    }
    const amount = (this.amount += 1);
    if (kind === 'changes one of the doses') {
      await place.change(selector, { amount });
      await onPage.save();
      const description = `changes ${dose.amount} to ${amount}`;
      dose.amount = amount;
      return description;
    }
    const until = kind === 'adds a daily dose' ? undefined : day + days;
    onPage.add({ amount, clock, from: day, until: until ?? null });
    await onPage.save();
    if (until) this.periods.push({ from: day, until, doses: [{ amount }] });
    else this.insertPeriod({ from: day, until: lastListedDay, doses: [{ amount }] });
    return `adds ${amount} from Jan ${day}${until ? ` to ${until}` : ''}`;
  }
}
