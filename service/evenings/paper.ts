// The judge: a plain list on paper of what the person entered. It knows nothing of how the app keeps or sends it.

import { isDoseKey, isOfJournal } from './screen';

/** Something that was written, and on which phone. */
interface Entry {
  value: string;
  by: string;
  /** What stood there before, and was written over. */
  earlier?: string[];
}

/** How full a box was when somebody said so, and how many doses of it had been taken by then. */
interface Box extends Entry {
  taken: number;
  /** Doses that another phone took or gave back around that time: nobody can say on which side they fall. */
  unsure: number;
}

type Shown = ReadonlyMap<string, string>;

const isInLog = (thing: string): boolean =>
  /^(note|tea|steps|weight|night|nap|pulse|run|water|ride|way) /.test(thing);

/** "pill 3 at 08:00 on 2024-05-20" is about "pill 3". */
export const thingOf = (about: string): string => about.split(' ').slice(0, 2).join(' ');

/** Two ticks of a drink are one. Each dose of a medication stands for itself. */
const isDrink = (thing: string): boolean => thing.startsWith('drink ');

const takenOf = (thing: string, shown: Shown): string =>
  String([...shown].filter(([about, value]) => about.startsWith(`${thing} at `) && value === 'taken').length);

const dosesOf = (thing: string, shown: Shown): number => Number(shown.get(`${thing} doses in the log`) ?? 0);

const leftIn = (box: Box, thing: string, shown: Shown): number =>
  Number(box.value) - (dosesOf(thing, shown) - box.taken);

/**
 * What two phones write about the same thing, neither knowing of the other, may end either way. What somebody wrote
 * over, having read it, is gone for good. So is what was deleted.
 */
export class Paper {
  private readonly entries = new Map<string, Entry[]>();
  private readonly boxes = new Map<string, Box[]>();
  private readonly orders = new Map<string, Entry[]>();
  private readonly planOf = new Map<string, string>();
  /** What the service has refused a change of. */
  private readonly doubts = new Set<string>();
  /** What was deleted. Of what stands in a log, somebody may have changed it meanwhile: then it may have stayed. */
  private readonly gone = new Map<string, 'surely' | 'perhaps'>();
  private readonly delayed = new Set<string>();
  /** Items that somebody brought into another plan. */
  private readonly moved = new Set<string>();
  /** The same, of the whole evening: a plan in which they were before may still have their doses. */
  private readonly everMoved = new Set<string>();
  /** Their times were changed: what was ticked ahead of one that is gone stands in the journal alone. */
  private readonly rescheduled = new Set<string>();
  private doses: { thing: string; by: string }[] = [];

  /** `shown` is what the phone said before. */
  write(by: string, about: string, value: string, shown: Shown): void {
    const thing = thingOf(about);
    // One whose plan another phone has deleted may still move out of it, with all that was written.
    if (this.gone.get(thing) === 'surely' && !isInLog(thing) && !isOfJournal(about)) return;
    if (this.gone.has(thing) && !isOfJournal(about)) this.gone.set(thing, 'perhaps');
    if (about.endsWith(' left')) return this.fill(by, thing, value, shown);
    if (about.endsWith(' in the log')) return this.countDose(by, thing, shown);
    if (about.endsWith(' plan')) this.planOf.set(thing, value);
    const all = this.entries.get(about) ?? [];
    const now = shown.get(about);
    // What the phone shows may have been entered there, or have stood there earlier, and be the same by chance.
    const isOwn = all.some((entry) => entry.by === by && entry.value === now);
    const isRead = (entry: Entry) => entry.value === now && !isOwn && !entry.earlier?.includes(entry.value);
    const unread = all.filter((entry) => entry.by !== by && !isRead(entry));
    const over = all.filter((entry) => !unread.includes(entry));
    const earlier = [now ?? '', ...over.flatMap((entry) => [...(entry.earlier ?? []), entry.value])];
    this.entries.set(about, [...unread, { by, value, earlier }]);
  }

  /** The things of a list as this phone shows them after somebody changed it. */
  order(by: string, about: string, value: string): void {
    const others = (this.orders.get(about) ?? []).filter((entry) => entry.by !== by && entry.by !== '');
    this.orders.set(about, [...others, { by, value }]);
  }

  delete(by: string, thing: string, shown: Shown): void {
    const isUnread = ([about, entries]: [string, Entry[]]) =>
      thingOf(about) === thing &&
      entries.some((entry) => entry.by !== by && entry.value !== shown.get(about));
    // What the other phone has added as well, unknown to this one, stays: only this phone's own was deleted.
    const mayStay = this.doubts.has(thing) || (isInLog(thing) && [...this.entries].some(isUnread));
    this.gone.set(thing, mayStay ? 'perhaps' : 'surely');
    // Should it stay for what somebody else has written, what the person had written before may hold or not.
    for (const [about, entries] of this.entries)
      if (thingOf(about) === thing && entries.some((entry) => entry.by === by)) this.doubts.add(about);
  }

  doubt(abouts: (string | undefined)[]): void {
    for (const about of abouts) {
      if (about) this.doubts.add(about);
      if (about) this.gone.delete(about);
    }
  }

  /**
   * Which plan it ends in, and whether it goes with one, another phone may decide. But while it is there, what was taken of
   * it is.
   */
  move(thing: string): void {
    this.moved.add(thing);
    this.everMoved.add(thing);
    this.planOf.delete(thing);
  }

  reschedule(thing: string): void {
    this.rescheduled.add(thing);
  }

  /** What is done later than it was meant to be: it has to be there, but may say something else. */
  delay(abouts: string[]): void {
    for (const about of abouts) this.delayed.add(about);
  }

  /** What the plan of a thing is in doubt about, the thing is, too. */
  private isInDoubt(about: string, shown?: Shown): boolean {
    const thing = thingOf(about);
    const isTime = about.includes(' at ') && shown?.has(about);
    const isPlanInDoubt = [...this.doubts].some((one) => one.startsWith('plan '));
    if (this.moved.has(thing) && (!isTime || isPlanInDoubt)) return true;
    return [about, thing, this.planOf.get(thing) ?? ''].some((one) => this.doubts.has(one));
  }

  private isGone(thing: string, shown?: Shown): boolean {
    const isPerhaps = this.gone.get(thing) === 'perhaps';
    const isLost = isPerhaps && shown && ![...shown.keys()].some((about) => thingOf(about) === thing);
    return isLost || this.gone.get(thing) === 'surely' || this.isWithPlan(thing);
  }

  /** Whether it went with its plan. */
  private isWithPlan(thing: string): boolean {
    return this.gone.has(this.planOf.get(thing) ?? '');
  }

  private fill(by: string, thing: string, value: string, shown: Shown): void {
    const unread = (this.boxes.get(thing) ?? []).filter((box) => !this.isRead(box, thing, by, shown));
    const unsure = this.doses.filter((dose) => dose.thing === thing && dose.by !== by).length;
    this.boxes.set(thing, [...unread, { by, value, taken: dosesOf(thing, shown), unsure }]);
  }

  private countDose(by: string, thing: string, shown: Shown): void {
    this.doses.push({ thing, by });
    for (const box of this.boxes.get(thing) ?? []) if (!this.isRead(box, thing, by, shown)) box.unsure++;
  }

  private isRead(box: Box, thing: string, by: string, shown: Shown): boolean {
    return box.by === by || box.by === '' || leftIn(box, thing, shown) === Number(shown.get(`${thing} left`));
  }

  /** What is wrong with a phone that knows everything, in words. */
  compare(shown: Shown): string[] {
    const wrong: string[] = [];
    const say = (about: string, wanted: string) => {
      if (!this.isInDoubt(about, shown) && !(this.delayed.has(about) && shown.has(about)))
        wrong.push(`${about}: shows ${shown.get(about) ?? 'nothing'}, should be ${wanted}`);
    };
    for (const [about, entries] of this.entries) {
      if (isDoseKey(about) ? this.isWithPlan(thingOf(about)) : this.isGone(thingOf(about), shown)) continue;
      const values = entries.map(({ value }) => value);
      if (!values.includes(shown.get(about) ?? '')) say(about, values.join(' or '));
    }
    for (const [thing, boxes] of this.boxes) {
      if (this.isGone(thing)) continue;
      const about = `${thing} left`;
      const isRight = (box: Box) =>
        Math.abs(leftIn(box, thing, shown) - Number(shown.get(about))) <= box.unsure;
      if (!boxes.some(isRight)) say(about, boxes.map((box) => leftIn(box, thing, shown)).join(' or '));
    }
    for (const [about, orders] of this.orders) {
      if (this.isGone(thingOf(about))) continue;
      const left = (names: string) =>
        names
          .split(', ')
          .filter((name) => !this.isGone(name))
          .join(', ');
      // Two phones that changed a list at the same time need not agree on whose order it is.
      if (
        orders.length === 1 &&
        this.doubts.size + this.moved.size === 0 &&
        shown.get(about) !== left(orders[0].value)
      )
        say(about, left(orders[0].value));
    }
    for (const about of shown.keys()) {
      const thing = thingOf(about);
      const isWithPlan = this.isWithPlan(thing);
      if (isOfJournal(about)) {
        // What was taken stays in the journal, though the pill itself is no longer in the plan.
        if (isWithPlan && this.everMoved.has(thing)) continue;
        if (isWithPlan) say(about, 'gone with its plan');
        else if (isDoseKey(about) && !this.entries.has(about)) say(about, 'nothing');
        else if (this.rescheduled.has(thing)) continue;
        else if (isDrink(thing) && !this.gone.has(thing) && shown.get(about) !== takenOf(thing, shown))
          say(about, takenOf(thing, shown));
      } else if (this.isGone(thing)) say(about, 'gone');
      else if (about.includes(' at ') && !this.entries.has(about) && shown.get(about) !== 'open')
        say(about, 'open');
    }
    return wrong;
  }

  /** All phones agree: what they show is what holds from here on. */
  settle(shown: Shown): void {
    for (const [thing, how] of this.gone) {
      if (how === 'surely') continue;
      if (this.isGone(thing, shown)) this.gone.set(thing, 'surely');
      else this.gone.delete(thing);
    }
    for (const known of [this.entries, this.boxes, this.orders, this.doubts, this.delayed, this.moved])
      known.clear();
    for (const [about, value] of shown) {
      const thing = thingOf(about);
      // Its doses are all that is left of it.
      if (about.endsWith(' doses in the log') && !shown.has(`${thing} plan`)) this.gone.set(thing, 'surely');
      if (about.endsWith(' doses in the log')) continue;
      if (about.endsWith(' plan')) this.planOf.set(thing, value);
      if (about.endsWith(' left'))
        this.boxes.set(thing, [{ by: '', value, taken: dosesOf(thing, shown), unsure: 0 }]);
      else (about.includes(' order of ') ? this.orders : this.entries).set(about, [{ by: '', value }]);
    }
    this.doses = [];
  }
}
