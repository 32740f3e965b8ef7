import type { Person } from './person';
import type { PlainList } from './plainList';

export const weekdayDeeds = [
  'adds another on some weekdays',
  'adds another for some days',
  'changes it',
  'changes it later',
  'moves it to other weekdays',
  'deletes it',
  'sleeps',
] as const;

interface WeekdayDeed {
  does: (typeof weekdayDeeds)[number];
  /** In how many days that is to begin, or what is changed comes. */
  ahead: number;
  /** 0 is Sunday. */
  weekdays: readonly number[];
  isInList: boolean;
}

/** "Tue, Thu: 7.5 mg, from January 13"; without weekdays, it is for each day. */
interface Line {
  amount: number;
  from: number;
  until: number;
  weekdays?: readonly number[];
  /** "10 mg on January 13 and 14": that holds on these days, whatever is said of Tuesdays. */
  isForDates?: true;
  /** The line that is crossed out once this one begins. */
  before?: Line;
}

/** The plain list reaches so far. */
const end = 90;
const clock = '20:00';

const comesOn = ({ from, until, weekdays }: Line, day: number) =>
  from <= day && day <= until && (!weekdays || weekdays.includes((day + 3) % 7));

/**
 * "5 mg daily, on Tuesdays and Thursdays 7.5 mg": a list of lines. On each day, the lowest one holds that names it, and first of all what is said
 * for that very date. What changes is crossed out from that day on, and stands anew right below.
 */
export class SomeWeekdays implements PlainList<WeekdayDeed> {
  private amount = 100;

  constructor(
    readonly person: Person,
    private readonly lines: Line[],
  ) {}

  private lineOn(day: number): Line | undefined {
    const lines = this.lines.filter((line) => comesOn(line, day));
    return lines.findLast(({ isForDates }) => isForDates) ?? lines.at(-1);
  }

  on(day: number): string {
    const line = this.lineOn(day);
    return line ? `${clock} ${line.amount}` : 'nothing';
  }

  private crossOut(line: Line, from: number, anew?: Line) {
    for (const one of this.lines) if (one.before === line) one.before = anew;
    if (anew) this.lines.splice(this.lines.indexOf(line) + 1, 0, anew);
    line.until = from - 1;
  }

  async act(deed: WeekdayDeed, today: number): Promise<string | undefined> {
    const { does, ahead, isInList } = deed;
    const { onPage } = this.person;
    const day = today + ahead;
    if (does === 'sleeps') {
      await this.person.wakesOn(day);
      return `wakes on Jan ${day}`;
    }
    if (isInList) await onPage.save();
    const words = does.startsWith('adds') ? this.add(deed, day) : await this.change(deed, day, today);
    // Nobody takes yet what they change again on the page.
    if (words && does !== 'deletes it') await onPage.save();
    return words;
  }

  private add({ does, weekdays }: WeekdayDeed, from: number): string | undefined {
    const { person, lines } = this;
    const amount = (this.amount += 1);
    if (does === 'adds another for some days') {
      const until = from + weekdays.length;
      person.onPage.add({ amount, clock, from, until });
      lines.push({ amount, from, until, isForDates: true });
      return `adds ${amount} from Jan ${from} to ${until}`;
    }
    const same = lines.find((one) => one.until === end && one.weekdays?.join() === weekdays.join());
    if (same && same.from >= from) return undefined;
    person.onPage.add({ amount, clock, weekdays, from, until: null });
    if (same) this.crossOut(same, from);
    lines.push({ amount, weekdays, from, until: end, before: same });
    return `adds ${amount} on ${weekdays.join()} from Jan ${from}`;
  }

  private async change({ does, weekdays, isInList }: WeekdayDeed, day: number, today: number) {
    const { person, lines } = this;
    const place = isInList ? person.inList : person.onPage;
    const line = this.lineOn(day);
    if (!line) return undefined;
    const [which, from] = [{ day, clock }, Math.max(line.from, today)];
    const anew = { ...line, from, before: line.from === from ? line.before : undefined };
    const words = `${line.amount} (${line.weekdays?.join() ?? 'daily'})`;
    if (does === 'changes it') {
      const amount = (this.amount += 1);
      await place.change(which, { amount });
      this.crossOut(line, from, { ...anew, amount });
      return `changes ${words} to ${amount}`;
    }
    if (does === 'changes it later') {
      if (line.from > today || day === today || line.isForDates) return undefined;
      const amount = (this.amount += 1);
      await place.change(which, { amount, from: day });
      this.crossOut(line, day, { ...line, from: day, amount, before: line });
      return `changes ${words} to ${amount} from Jan ${day}`;
    }
    if (!line.weekdays) return undefined;
    if (does === 'moves it to other weekdays') {
      // Which of two holds on a Tuesday, nobody could say.
      const isThere = (one: Line) => one !== line && one.weekdays?.some((other) => weekdays.includes(other));
      if (lines.some(isThere)) return undefined;
      await place.change(which, { weekdays });
      this.crossOut(line, from, { ...anew, weekdays });
      return `moves ${words} to ${weekdays.join()}`;
    }
    await place.remove(which);
    // What hasn't begun, or only yesterday, leaves its days to the line that it was to follow.
    if (line.before && line.from >= today - 1) line.before.until = line.until;
    this.crossOut(line, from);
    return `deletes ${words}`;
  }
}
