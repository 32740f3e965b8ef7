import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { isDose } from '@/domain/reminders/doseAnswers';
import { dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { journal } from '@/services/data';
import { tickDose } from '../testPhone';
import { jan, Person } from './person';
import type { ExpectedDoses } from './expectedDoses';

/** A person who also marks doses as taken. */
export class BedtimePerson extends Person {
  /** Sets the clock to this date and time, and ticks the dose. */
  async takeDose(day: number, clock: string) {
    jest.setSystemTime(new Date(`${jan(day)}T${clock}:00`));
    await tickDose({ journal }, this.savedItem);
  }

  /**
   * The reminders of an evening, ticked if the dose was taken, and extra doses that answered no
   * reminder: "23:00 20 ✓".
   */
  dosesOn(day: number): string {
    const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    const book = { reminders, taken: createTakenIndex((day) => journal.logs.entriesOn(day)) };
    const due = occurrencesOn(jan(day), book).filter(isDose);
    const extra = dosesOnDemand(jan(day), book).map(({ time }) => `extra at ${time}`);
    const shownReminders = due.map(
      (reminder) => `${reminder.time.slice(11, 16)} ${reminder.dose}${reminder.last_taken ? ' ✓' : ''}`,
    );
    return [...shownReminders, ...extra].join(' + ') || 'nothing';
  }
}

export const bedtimeActions = [
  'takes the dose',
  'forgets the dose',
  'changes the dose',
  'changes the dose later',
  'changes the hour',
] as const;

export interface BedtimeAction {
  kind: (typeof bedtimeActions)[number];
  /** When the dose is taken. Times after midnight belong to the next date. */
  takenAt: '22:10' | '23:10' | '00:20' | '01:45';
  clock: '22:00' | '23:00' | '23:45';
  days: number;
}

/** The list of expected doses ends on this day. */
const lastListedDay = 60;

/**
 * The expected doses of a medication that is taken at bedtime: for each evening its hour, its amount,
 * and whether it was taken, also after midnight.
 */
export class BedtimeDose implements ExpectedDoses<BedtimeAction> {
  private amount = 20;
  private readonly nights = Array.from({ length: lastListedDay + 1 }, () => ({
    clock: '23:00',
    laterAmount: 20,
    isTaken: false,
  }));

  constructor(readonly person: BedtimePerson) {}

  describeExpectedDoses(day: number): string {
    const { clock, laterAmount, isTaken } = this.nights[day];
    return `${clock} ${laterAmount}${isTaken ? ' ✓' : ''}`;
  }

  /** Returns the entries of `nights` from a day on, until the one in which the amount changes next. */
  private nightsWithSameDose(from: number) {
    const nights = this.nights.slice(from);
    const next = nights.findIndex(({ laterAmount }) => laterAmount !== nights[0].laterAmount);
    return next < 0 ? nights : nights.slice(0, next);
  }

  /**
   * Performs an action, and notes what is expected on the evenings that it changes. Once the dose is
   * taken or forgotten, the next day begins. But after midnight, the user may still be up and do
   * something else before.
   */
  async performAndNote(
    { kind, takenAt, clock, days }: BedtimeAction,
    today: number,
  ): Promise<string | undefined> {
    const { person, nights } = this;
    if (kind === 'forgets the dose') {
      await person.skipTo(today + 1);
      return 'forgets the dose';
    }
    if (kind === 'takes the dose') {
      await person.takeDose(takenAt < '12:00' ? today + 1 : today, takenAt);
      nights[today].isTaken = true;
      // The date has changed, but the next action still happens in this night.
      if (days > 3 && takenAt < '12:00') return `takes the dose at ${takenAt}, and is still up`;
      await person.skipTo(today + 1);
      return `takes the dose at ${takenAt}`;
    }
    if (kind === 'changes the hour') {
      await person.inList.change({ day: today }, { clock });
      // Planned doses at the old hour move, too.
      const { clock: oldClock } = nights[today];
      for (const night of nights.slice(today)) if (night.clock === oldClock) night.clock = clock;
      return `at ${clock}`;
    }
    const from = kind === 'changes the dose' ? today : today + 1 + days;
    const amount = (this.amount += 1);
    await person.inList.change({ day: from }, { amount, ...(from > today && { from }) });
    for (const night of this.nightsWithSameDose(from)) night.laterAmount = amount;
    return `${amount} from Jan ${from}`;
  }
}
