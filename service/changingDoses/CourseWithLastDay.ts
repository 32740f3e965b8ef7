import type { Person } from './person';
import type { ExpectedDoses } from './expectedDoses';

export const courseActions = [
  'sets the last day',
  'clears the last day',
  'sets the first day',
  'sets the last day of one dose',
  'sets the first day of one dose',
  'changes the amount of one dose',
  'waits',
] as const;

interface CourseAction {
  kind: (typeof courseActions)[number];
  /** In how many days the new first or last day is. */
  daysAhead: number;
  isOfEvening: boolean;
  isInList: boolean;
}

interface CourseDose {
  clock: string;
  amount: number;
  /** Its own first day; 0 if it begins with the course. */
  from: number;
  /**
   * The day on which its amount changed or it was resumed. Postponing it on the next day is ambiguous
   * and is skipped.
   */
  changedOn?: number;
  /** Its own last day, if it has one. */
  until?: number;
}

/**
 * The expected doses of an antibiotic that is taken in the morning and in the evening until January 17.
 * The course has a first and a last day, and each of the two doses may have its own. Past days never
 * change.
 */
export class CourseWithLastDay implements ExpectedDoses<CourseAction> {
  private amount = 500;
  private readonly pastDays = new Map<number, string>();
  private readonly doses: CourseDose[] = [
    { clock: '08:00', amount: 500, from: 0 },
    { clock: '20:00', amount: 500, from: 0 },
  ];

  constructor(
    readonly person: Person,
    private lastDay: number | undefined,
  ) {}

  private firstDay = 5;
  private postponedOn?: number;

  private firstDayOf({ from }: CourseDose): number {
    return Math.max(from, this.firstDay);
  }

  private lastDayOf({ until = 99 }: CourseDose): number {
    return Math.min(until, this.lastDay ?? 99);
  }

  describeExpectedDoses(day: number): string {
    const pastDoses = this.pastDays.get(day);
    if (pastDoses) return pastDoses;
    const dueDoses = this.doses.filter((dose) => this.firstDayOf(dose) <= day && day <= this.lastDayOf(dose));
    return (
      dueDoses.map(({ clock, amount }) => `${clock.replace(/^0/, '')} ${amount}`).join(' + ') || 'nothing'
    );
  }

  /**
   * Prepares the change that the app makes to the other dose: if that starts on `day`, too, its first
   * day moves along by `days`; if it ends on the day before, its last day does. Returns the
   * function that does this, as the other dose's days have to be read before `dose` changes.
   */
  private prepareLinkedMove(dose: CourseDose, day: number, days: number): () => void {
    const other = this.doses.find((otherDose) => otherDose !== dose)!;
    const [begin, end] = [this.firstDayOf(other), this.lastDayOf(other)];
    // A dose whose last day is before its first one was cancelled.
    if (end < begin) return () => undefined;
    return () => {
      if (begin === day) other.from = begin + days === this.firstDay ? 0 : begin + days;
      else if (end + 1 === day && days !== 0) other.until = end + days;
    };
  }

  /** Lets a dose that has begun later also end later, and the course with it. */
  private extendCourse(dose: CourseDose, days: number) {
    if (dose.until) dose.until += days;
    else if (this.lastDay) this.lastDay += days;
  }

  /** Performs an action, and notes the expected doses. Returns undefined if it was skipped. */
  async performAndNote(action: CourseAction, today: number): Promise<string | undefined> {
    const { kind, daysAhead } = action;
    const day = today + daysAhead;
    for (let past = 5; past < today; past++) this.pastDays.set(past, this.describeExpectedDoses(past));
    if (kind === 'waits') {
      await this.person.skipTo(day);
      return `waits until Jan ${day}`;
    }
    if (kind === 'sets the last day') return this.changeLastDay(day, today);
    if (kind === 'clears the last day') return this.changeLastDay(undefined, today);
    if (kind === 'sets the first day') return this.changeFirstDay(day, today);
    return this.changeOneDose(action, today);
  }

  /** Sets the medication's last day, or removes it for undefined. Skips days before a dose begins. */
  private changeLastDay(day: number | undefined, today: number): string | undefined {
    const { onPage } = this.person;
    for (const dose of this.doses) if (this.lastDayOf(dose) < today) dose.changedOn = today;
    if (!day) {
      onPage.setLastDay(null);
      this.lastDay = undefined;
      return 'for good';
    }
    if (this.doses.some((dose) => this.firstDayOf(dose) > day)) return undefined;
    onPage.setLastDay(day);
    const latest = Math.max(...this.doses.map((dose) => this.lastDayOf(dose)));
    // A later last day extends the doses that would have ended last.
    if (latest < 99 && day > (this.lastDay ?? latest))
      for (const dose of this.doses)
        if (dose.until && dose.until < day && this.lastDayOf(dose) === latest) dose.until = day;
    this.lastDay = day;
    return `until Jan ${day}`;
  }

  /**
   * Sets the medication's first day. Doses that begin with the course get it, too. Skips today, days
   * after the last one, and doses that were changed today or yesterday.
   */
  private async changeFirstDay(day: number, today: number): Promise<string | undefined> {
    const { onPage } = this.person;
    if (day === today || day > (this.lastDay ?? 99)) return undefined;
    if (this.doses.some(({ changedOn = 0 }) => changedOn >= today - 1)) return undefined;
    onPage.setFirstDay(day);
    await onPage.save();
    for (const dose of this.doses) if (this.firstDayOf(dose) === this.firstDay) dose.from = 0;
    this.firstDay = day;
    this.postponedOn = today;
    return `from Jan ${day}`;
  }

  /**
   * Changes the amount, the first or the last day of the morning or the evening dose. Skips a dose that
   * has ended, and changes without a clear result.
   */
  private async changeOneDose(
    { kind, daysAhead, isOfEvening, isInList }: CourseAction,
    today: number,
  ): Promise<string | undefined> {
    const { onPage, inList } = this.person;
    const day = today + daysAhead;
    const dose = this.doses[isOfEvening ? 1 : 0];
    const next = Math.max(this.firstDayOf(dose), today);
    if (this.lastDayOf(dose) < next) return undefined;
    const other = this.doses[isOfEvening ? 0 : 1];
    const isFollowedByOther = this.firstDayOf(other) === this.lastDayOf(dose) + 1;
    if (isInList) await onPage.save();
    const place = isInList ? inList : onPage;
    const selector = { day: next, clock: dose.clock };
    if (kind === 'sets the last day of one dose') {
      if (day < this.firstDayOf(dose) || day === this.lastDayOf(dose)) return undefined;
      await place.change(selector, { until: day }, false);
      const last = this.lastDayOf(dose);
      const moveOtherDose = this.prepareLinkedMove(dose, last + 1, Math.max(0, day - last));
      if (this.lastDay && day > this.lastDay) {
        for (const dose of this.doses) dose.until = this.lastDayOf(dose);
        this.lastDay = undefined;
      }
      dose.until = day;
      moveOtherDose();
      if (isFollowedByOther && day > last) this.extendCourse(other, day - last);
      return `${dose.clock} until Jan ${day}`;
    }
    if (kind === 'sets the first day of one dose') {
      if (day > this.lastDayOf(dose) || day === next || (dose.changedOn ?? 0) >= today - 1) return undefined;
      // Two doses that follow each other are a taper, and keep their lengths: `service/labels` covers this.
      if (isFollowedByOther) return undefined;
      await place.change(selector, { from: day });
      const first = this.firstDayOf(dose);
      const moveOtherDose = this.prepareLinkedMove(dose, first, first > today ? day - first : 0);
      if (day < this.firstDay) {
        for (const otherDose of this.doses) otherDose.from = this.firstDayOf(otherDose);
        this.firstDay = day;
      }
      dose.from = day === this.firstDay ? 0 : day;
      this.postponedOn = today;
      moveOtherDose();
      return `${dose.clock} from Jan ${day}`;
    }
    // Skip a new amount right after a new first day: `OneDailyDose` covers this.
    if (this.postponedOn === today) return undefined;
    const amount = (this.amount += 1);
    // Unsaved, the new amount would start on the new first day.
    await onPage.save();
    await place.change(selector, { amount });
    await onPage.save();
    Object.assign(dose, { amount, changedOn: today });
    return `${dose.clock} ${amount}`;
  }
}
