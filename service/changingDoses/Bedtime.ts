import { apiEndpoints } from '@/config/apiEndpoints';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { isDose } from '@/domain/reminders/doseAnswers';
import { dosesOnDemand } from '@/domain/reminders/dosesOfDay';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { takenIndex } from '@/domain/reminders/takenIndex';
import { journal } from '@/services/data';
import { tickDose } from '../testPhone';
import { jan, Person } from './person';
import type { PlainList } from './plainList';

/** Somebody who takes a tablet at bedtime, and ticks it. */
export class Sleeper extends Person {
  async takes(day: number, clock: string) {
    jest.setSystemTime(new Date(`${jan(day)}T${clock}:00`));
    await tickDose({ journal }, this.saved);
  }

  /** "23:00 20 ✓": what was asked for on an evening, and whether it was taken; else what was taken as well. */
  on(day: number): string {
    const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    const book = { reminders, taken: takenIndex((one) => journal.logs.entriesOn(one)) };
    const due = occurrencesOn(jan(day), book).filter(isDose);
    const extra = dosesOnDemand(jan(day), book).map(({ time }) => `extra at ${time}`);
    const told = due.map((one) => `${one.time.slice(11, 16)} ${one.dose}${one.last_taken ? ' ✓' : ''}`);
    return [...told, ...extra].join(' + ') || 'nothing';
  }
}

export const bedtimeDeeds = [
  'takes it',
  'forgets it',
  'changes the dose',
  'changes the dose later',
  'changes the hour',
] as const;

export interface BedtimeDeed {
  does: (typeof bedtimeDeeds)[number];
  /** When they take it; after midnight, that is another day. */
  at: '22:10' | '23:10' | '00:20' | '01:45';
  clock: '22:00' | '23:00' | '23:45';
  days: number;
}

/** The plain list reaches so far. */
const end = 60;

/** A tablet at bedtime: a line for each evening, with its hour and its dose, and a tick once it was taken, however late that night. */
export class Bedtime implements PlainList<BedtimeDeed> {
  private amount = 20;
  private readonly nights = Array.from({ length: end + 1 }, () => ({
    clock: '23:00',
    amount: 20,
    isTaken: false,
  }));

  constructor(readonly person: Sleeper) {}

  on(day: number): string {
    const { clock, amount, isTaken } = this.nights[day];
    return `${clock} ${amount}${isTaken ? ' ✓' : ''}`;
  }

  /** The evenings from that one on until another dose is planned. */
  private likeThat(from: number) {
    const nights = this.nights.slice(from);
    const next = nights.findIndex(({ amount }) => amount !== nights[0].amount);
    return next < 0 ? nights : nights.slice(0, next);
  }

  async act({ does, at, clock, days }: BedtimeDeed, today: number): Promise<string | undefined> {
    const { person, nights } = this;
    if (does === 'forgets it') {
      await person.wakesOn(today + 1);
      return 'forgets it';
    }
    if (does === 'takes it') {
      await person.takes(at < '12:00' ? today + 1 : today, at);
      nights[today].isTaken = true;
      // Whoever is still up says what comes from the next evening on.
      if (days > 3 && at < '12:00') return `takes it at ${at}, and is still up`;
      await person.wakesOn(today + 1);
      return `takes it at ${at}`;
    }
    if (does === 'changes the hour') {
      await person.inList.change({ day: today }, { clock });
      // The doses that are planned for later come at that hour, too.
      const { clock: original } = nights[today];
      for (const night of nights.slice(today)) if (night.clock === original) night.clock = clock;
      return `at ${clock}`;
    }
    const from = does === 'changes the dose' ? today : today + 1 + days;
    const amount = (this.amount += 1);
    await person.inList.change({ day: from }, { amount, ...(from > today && { from }) });
    for (const night of this.likeThat(from)) night.amount = amount;
    return `${amount} from Jan ${from}`;
  }
}
