import type { Person } from './person';
import type { PlainList } from './plainList';

export const turnDeeds = [
  'changes one',
  'takes one daily',
  'adds another daily',
  'adds another for some days',
  'deletes what was added',
  'sleeps',
] as const;

interface TurnDeed {
  does: (typeof turnDeeds)[number];
  /** In how many days. */
  ahead: number;
  days: number;
  isInList: boolean;
}

/** What is taken from that day on: one dose each day, or two in turn. */
interface Page {
  from: number;
  until: number;
  doses: { amount: number }[];
}

/** The plain list reaches so far. */
const end = 90;
const clock = '08:00';

/** 75 and 88 mcg in turn: a pile of pages, and on each day the uppermost one holds that names it. */
export class InTurn implements PlainList<TurnDeed> {
  private amount = 100;
  private readonly past = new Map<number, string>();
  private pages: Page[] = [{ from: 5, until: end, doses: [{ amount: 75 }, { amount: 88 }] }];

  constructor(readonly person: Person) {}

  private pageOn(day: number): Page | undefined {
    return this.pages.findLast(({ from, until }) => from <= day && day <= until);
  }

  private doseOn(day: number): { amount: number } {
    const { from, doses } = this.pageOn(day)!;
    return doses[(day - from) % doses.length];
  }

  on(day: number): string {
    return this.past.get(day) ?? `8:00 ${this.doseOn(day).amount}`;
  }

  /** Below those that are planned for later, and in place of one for the same day. What is taken for some days until then ends. */
  private lay(page: Page) {
    this.pages = this.pages.filter(({ from, until }) => from !== page.from || until < end);
    for (const one of this.pages)
      if (one.until < end && one.from <= page.from && one.until >= page.from) one.until = page.from - 1;
    const place = this.pages.findIndex(({ from }) => from > page.from);
    this.pages.splice(place < 0 ? this.pages.length : place, 0, page);
  }

  async act({ does, ahead, days, isInList }: TurnDeed, today: number): Promise<string | undefined> {
    const { onPage, inList } = this.person;
    const day = today + ahead;
    for (let past = 5; past < today; past++) this.past.set(past, this.on(past));
    if (does === 'sleeps') {
      await this.person.wakesOn(day);
      return `wakes on Jan ${day}`;
    }
    if (isInList) await onPage.save();
    const place = isInList ? inList : onPage;
    const which = { day, clock };
    const page = this.pageOn(day)!;
    const dose = this.doseOn(day);
    if (does === 'takes one daily') {
      if (page.doses.length === 1 || this.pageOn(today) !== page) return undefined;
      await place.change(which, { weekdays: [0, 1, 2, 3, 4, 5, 6], from: today });
      await onPage.save();
      this.pages.splice(this.pages.indexOf(page) + 1, 0, { from: today, until: page.until, doses: [dose] });
      return `takes ${dose.amount} daily`;
    }
    if (does === 'deletes what was added') {
      if (page === this.pages[0] || (page.until === end && page.from <= today)) return undefined;
      await place.remove(which);
      this.pages = this.pages.filter((one) => one !== page);
      return `deletes ${dose.amount}`;
    }
    const amount = (this.amount += 1);
    if (does === 'changes one') {
      await place.change(which, { amount });
      await onPage.save();
      const words = `changes ${dose.amount} to ${amount}`;
      dose.amount = amount;
      return words;
    }
    const until = does === 'adds another daily' ? undefined : day + days;
    onPage.add({ amount, clock, from: day, until: until ?? null });
    await onPage.save();
    if (until) this.pages.push({ from: day, until, doses: [{ amount }] });
    else this.lay({ from: day, until: end, doses: [{ amount }] });
    return `adds ${amount} from Jan ${day}${until ? ` to ${until}` : ''}`;
  }
}
