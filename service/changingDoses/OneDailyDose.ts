import type { Person, ScheduleInput } from './person';
import type { ExpectedDoses } from './expectedDoses';

export const dailyDoseActions = [
  'changes the dose',
  'changes the dose for some days',
  'adds a dose',
  'adds a dose for some days',
  'postpones the dose',
  'extends the dose',
  'deletes the dose',
  'sets the medication dose',
  'changes the dose in a check-in',
  'waits',
] as const;

export interface DailyDoseAction {
  kind: (typeof dailyDoseActions)[number];
  /** In how many days the new dose starts, or the changed dose is due. */
  daysAhead: number;
  /** How many days longer a temporary dose lasts than one, or by how many a dose is postponed or extended. */
  days: number;
  /**
   * True for the list of reminders, which saves at once. On the medication's page, several changes may
   * be made before saving.
   */
  isInList: boolean;
}

/** The list of expected doses ends on this day. */
const lastListedDay = 90;

/** The amount on days of a pause. */
const noDose = 0;

/** A dose that replaces the usual one for some days. */
interface TemporaryDose {
  from: number;
  until: number;
  amount: number;
  /** The temporary dose that this one was split from. It gets the days back if this one is deleted. */
  previous?: TemporaryDose;
}

/** The dose that an action changes, with its first and last day. */
interface DueDose {
  first: number;
  last: number;
  amount: number;
  /** The usual amount before its first day. */
  previousAmount: number;
  /** Set if the dose is a temporary one. */
  temporaryDose?: TemporaryDose;
  /** Changes the dose in the app. */
  change(input: ScheduleInput): unknown;
  /** Deletes the dose in the app. */
  remove(): unknown;
}

/**
 * The expected doses of a medication that is taken once a day. The list has a usual amount for each day
 * from January 5, and temporary doses that replace it on some days; the one added last wins. The days of
 * a postponed or deleted dose go to the dose before it.
 */
export class OneDailyDose implements ExpectedDoses<DailyDoseAction> {
  private readonly usualAmounts = new Map<number, number>();
  private temporaryDoses: TemporaryDose[] = [];
  /** The pause that was begun today, with the day on which it ends. */
  private todaysPause?: { today: number; from: number };

  constructor(
    readonly person: Person,
    private readonly clock = '08:00',
    private amount = 20,
  ) {
    this.setUsualAmount(5, lastListedDay, this.amount);
  }

  /** Sets the usual amount of the days from `from` to `until`, including both. */
  private setUsualAmount(from: number, until: number, amount: number) {
    for (let day = from; day <= until; day++) this.usualAmounts.set(day, amount);
  }

  /** Finds the temporary dose that was added last, of those that are taken on this day. */
  private findTemporaryDose(day: number): TemporaryDose | undefined {
    return this.temporaryDoses.findLast(({ from, until }) => from <= day && day <= until);
  }

  private amountOn(day: number): number {
    return this.findTemporaryDose(day)?.amount ?? this.usualAmounts.get(day)!;
  }

  describeExpectedDoses(day: number): string {
    const amount = this.amountOn(day);
    return amount === noDose ? 'nothing' : `${this.clock.replace(/^0/, '')} ${amount}`;
  }

  /** Moves all amounts from one day on to a later day: each step of a taper keeps its length. */
  private shiftUsualAmounts(from: number, to: number) {
    const former = new Map(this.usualAmounts);
    for (let day = to; day <= lastListedDay; day++) this.usualAmounts.set(day, former.get(day - to + from)!);
  }

  /**
   * Changes the amount of a temporary dose from a day on, and splits the dose there if it has begun
   * earlier.
   */
  private changeTemporaryDose(temporaryDose: TemporaryDose, from: number, amount: number) {
    const isPart = from > temporaryDose.from;
    const place = this.temporaryDoses.indexOf(temporaryDose);
    const changed = { ...temporaryDose, from, amount, ...(isPart && { previous: temporaryDose }) };
    this.temporaryDoses.splice(place, 1, ...(isPart ? [temporaryDose, changed] : [changed]));
    if (isPart) temporaryDose.until = from - 1;
  }

  /**
   * Removes a temporary dose, or ends it yesterday if it has begun before today. If it begins later than
   * today, the dose from which it was split gets its days back.
   */
  private removeTemporaryDose(temporaryDose: TemporaryDose, today: number) {
    if (temporaryDose.from > today && temporaryDose.previous)
      temporaryDose.previous.until = temporaryDose.until;
    if (temporaryDose.from < today) temporaryDose.until = today - 1;
    else this.temporaryDoses = this.temporaryDoses.filter((dose) => dose !== temporaryDose);
  }

  /**
   * Performs an action, and notes the expected doses. Skips changes of a day on which the medication
   * pauses.
   */
  async performAndNote(action: DailyDoseAction, today: number): Promise<string | undefined> {
    const { kind, daysAhead, days, isInList } = action;
    const { person, clock } = this;
    const { onPage, inList } = person;
    const day = today + daysAhead;
    if (kind === 'waits') {
      await person.skipTo(day);
      return `waits until Jan ${day}`;
    }
    if (kind === 'sets the medication dose' || kind === 'changes the dose in a check-in')
      return this.changeTodaysDose(kind, today);

    if (isInList) await onPage.save();
    if (this.amountOn(day) === noDose) return undefined;
    const selector = { day, clock };
    const { first, last = lastListedDay } = person.findPeriod(selector);
    const dose: DueDose = {
      first,
      last,
      amount: this.amountOn(day),
      previousAmount: this.usualAmounts.get(first - 1)!,
      temporaryDose: this.findTemporaryDose(day),
      change: (input) => (isInList ? inList : onPage).change(selector, input),
      remove: () => (isInList ? inList : onPage).remove(selector),
    };
    if (kind === 'postpones the dose') return this.postpone(dose, days, today);
    if (kind === 'extends the dose') return this.extend(dose, days);
    if (kind === 'deletes the dose') return this.deleteDose(dose, today);
    return this.addOrChange(dose, action, today);
  }

  /**
   * Postpones a dose. Until its new first day, the previous amount is taken. If that is the same, or if
   * there was none, the medication pauses. Skips a new first day after the dose's last one, and cases in
   * which the result isn't clear.
   */
  private async postpone(dose: DueDose, days: number, today: number): Promise<string | undefined> {
    const { first, last, amount, previousAmount, temporaryDose } = dose;
    const { usualAmounts } = this;
    const from = Math.max(first, today) + 1 + days;
    if (from > last) return undefined;
    // A dose that replaced another one only yesterday is postponed, too, and is no pause.
    const isPause =
      first <= today && (first < today - 1 || previousAmount === amount || previousAmount === noDose);
    // Skip this: it is ambiguous whether postponing a dose that was changed today means a pause.
    if (isPause && (temporaryDose || usualAmounts.get(today - 1) !== amount)) return undefined;
    await dose.change({ from });
    if (temporaryDose) temporaryDose.from = from;
    else if (isPause) {
      // The amount was changed yesterday: the earlier amount is taken until the new first day.
      const earlierAmount = first < today - 1 ? usualAmounts.get(today - 2)! : amount;
      const amountDuringPause = earlierAmount === amount ? noDose : earlierAmount;
      this.setUsualAmount(today, from - 1, amountDuringPause);
      if (amountDuringPause === noDose) this.todaysPause = { today, from };
    } else {
      this.shiftUsualAmounts(first, from);
      this.setUsualAmount(Math.max(first, today), from - 1, previousAmount);
      if (this.todaysPause?.from === first) this.todaysPause.from = from;
    }
    return `postpones ${amount} to Jan ${from}`;
  }

  /**
   * Extends a dose that has a last day, and skips others. The steps after it are moved and keep their
   * length.
   */
  private async extend(
    { last, amount, temporaryDose, change }: DueDose,
    days: number,
  ): Promise<string | undefined> {
    const until = last + 1 + days;
    if (last === lastListedDay) return undefined;
    await change({ until });
    if (temporaryDose) temporaryDose.until = until;
    else {
      this.shiftUsualAmounts(last, until);
      this.setUsualAmount(last, until, amount);
    }
    return `takes ${amount} until Jan ${until}`;
  }

  /** Deletes a temporary dose, or a planned one that hasn't begun. Skips all others. */
  private async deleteDose(dose: DueDose, today: number): Promise<string | undefined> {
    const { first, last, amount, previousAmount, temporaryDose } = dose;
    if (first <= today && !temporaryDose) return undefined;
    await dose.remove();
    if (temporaryDose) this.removeTemporaryDose(temporaryDose, today);
    else this.setUsualAmount(first, last, previousAmount);
    return `deletes ${amount} from Jan ${first}`;
  }

  /**
   * Adds a dose that replaces the due one, or changes the amount of the due one: for good, or for some
   * days. Skips a change for some days if the due dose is temporary, or ends before them.
   */
  private async addOrChange(
    dose: DueDose,
    { kind, daysAhead, days }: DailyDoseAction,
    today: number,
  ): Promise<string | undefined> {
    const { first, last, temporaryDose } = dose;
    const { usualAmounts, clock } = this;
    const { onPage } = this.person;
    const day = today + daysAhead;
    const isNew = kind.startsWith('adds');
    if (isNew && this.todaysPause?.from === day) this.todaysPause = undefined;
    const until = kind.endsWith('for some days') ? day + days : undefined;
    if (until && !isNew && (until >= last || temporaryDose)) return undefined;
    const from = first > today && !isNew ? first : day;
    const amount = (this.amount += 1);
    const input = { amount, ...(from > today && from !== first && { from }), ...(until && { until }) };
    if (isNew) onPage.add({ until: null, ...input, clock, from });
    else await dose.change(input);
    // Save a change that starts today. Otherwise, a further change on the page would correct it instead of
    // following it.
    if (from === today) await onPage.save();
    // If the first day is entered before the new amount, the old amount is taken until that day.
    if (!isNew && this.todaysPause?.today === today && this.todaysPause.from === first) {
      this.setUsualAmount(today, first - 1, dose.amount);
      this.todaysPause = undefined;
    }
    if (until) this.temporaryDoses.push({ from, until, amount });
    else if (temporaryDose && !isNew) this.changeTemporaryDose(temporaryDose, from, amount);
    else {
      const next =
        [...usualAmounts.keys()].find(
          (laterDay) => laterDay > from && usualAmounts.get(laterDay) !== usualAmounts.get(from),
        ) ?? lastListedDay + 1;
      this.setUsualAmount(from, next - 1, amount);
      // A new dose also ends the temporary doses that run on its first day.
      for (const runningDose of isNew ? this.temporaryDoses : [])
        if (runningDose.from <= from && runningDose.until >= from) runningDose.until = from - 1;
    }
    return `${isNew ? 'adds' : 'changes the dose to'} ${amount} from Jan ${from}${until ? ` to ${until}` : ''}`;
  }

  /**
   * Changes the amount that is taken today, on the medication's page or in a check-in. Later days with
   * the same usual amount get the new one, too; a temporary dose changes until its end. Skips days of a
   * pause.
   */
  private async changeTodaysDose(kind: DailyDoseAction['kind'], today: number): Promise<string | undefined> {
    const { person, usualAmounts } = this;
    const [currentAmount, temporaryDose] = [this.amountOn(today), this.findTemporaryDose(today)];
    if (currentAmount === noDose) return undefined;
    const amount = (this.amount += 1);
    if (kind === 'sets the medication dose') person.onPage.setDose(amount);
    else await person.changeDoseInCheckIn(amount);
    await person.onPage.save();
    if (temporaryDose) this.changeTemporaryDose(temporaryDose, today, amount);
    else
      for (const [day, knownAmount] of usualAmounts)
        if (day >= today && knownAmount === currentAmount) usualAmounts.set(day, amount);
    return `${kind}: ${amount}`;
  }
}
