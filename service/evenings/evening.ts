// One evening: what people do with one or two phones, what goes wrong meanwhile, and whether all of it is there in the end.
import { addDays, dayText } from '@/domain/basics/dates';
import { allowSending } from '@/services/sendSoon';
import { writeRule } from '@/domain/writeRules';
import { startStorePlan } from '@/services/storePlans';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { fetchRecords } from '@/services/fetchRecords';
import { removedPlanPrefix } from '@/services/journal/Journal';
import { setTimeZone } from '../testTimeZone';
import { JournalService } from '../journalService';
import { Phone } from '../testPhone';
import { givesPlanToLeo, sharesWithLeo, ways, type Deed, type WayName } from './deeds';
import { hand } from './hand';
import { Line, troubles, type Request, type Trouble } from './line';
import { Paper, thingOf } from './paper';
import { recordsOf } from './recordsOf';
import { changedDoses, isOfJournal, look, type Screen } from './screen';
import { napsOf, newlyAgreed, Watch, type Agreed } from './watch';

const shopkeeper = 'tom@example.com';
const account = { email: 'anna@example.com', password: 'long-enough' };

/** What happens to a phone, besides what the person does on it. */
export const events = ['sends', 'starts', 'restarts', 'dies', 'isFull', 'hasRoom', 'offline', 'online', 'signsOutAndIn', 'rests', 'wears', 'imports', 'handsOver', 'cares', 'flies'] as const; // prettier-ignore
type EventName = (typeof events)[number];

type Name = 'A' | 'B';

/** One thing of an evening; written "A ticks 3" or "B sends lost,late". */
export interface Step {
  who: Name;
  what: WayName | EventName;
  pick: number;
  troubles: Trouble[];
}

export const stepText = ({ who, what, pick, troubles: list }: Step): string =>
  [
    who,
    what,
    list.length > 0
      ? list.join(',')
      : what in ways || ['dies', 'wears', 'handsOver', 'cares', 'flies'].includes(what)
        ? pick
        : '',
  ]
    .join(' ')
    .trim();

export function stepFrom(text: string): Step {
  const [who, what, more = ''] = text.trim().split(/\s+/);
  const isNumber = /^\d+$/.test(more);
  return {
    who: who as Step['who'],
    what: what as Step['what'],
    pick: isNumber ? Number(more) : 0,
    troubles: isNumber || !more ? [] : (more.split(',') as Trouble[]),
  };
}

const troublesText = (list: readonly Trouble[]): string =>
  list.length > 0
    ? `; of its requests, in this order, one ${list.map((one) => troubles[one]).join(', one ')}`
    : '';

export class Wrong extends Error {}

interface Person {
  name: Name | 'C';
  phone: Phone;
  line: Line;
  isFull: boolean;
  /** Since the last start. */
  wasFull: boolean;
  /** The app dies at the storage write of this number in the next thing that is done. */
  diesAt: number;
  /** A send run whose answer is held back. */
  sending: Promise<unknown> | null;
  /** What was done by each write that this phone has queued, by its key. */
  readonly done: Map<string, Deed[]>;
  /** The newest start after the app was killed. */
  starting: Promise<void> | null;
  /** What this phone may read of the watch, and how far it has. */
  readonly agreed: Agreed;
}

const turn = () => new Promise((resolve) => setTimeout(resolve));

export class Evening {
  /** What happened, in words. */
  readonly story: string[] = [];
  private readonly paper = new Paper();
  private readonly watch = new Watch();
  private people!: Person[];
  private service!: JournalService;
  private number = 0;
  /** What Leo has got. */
  private readonly given = new Set<string>();

  constructor(private readonly passTime: (minutes: number) => void) {}

  async play(steps: readonly Step[], phones: number): Promise<void> {
    this.service = new JournalService({
      now: () => new Date(),
      hashPassword: (text) => text,
      checkPassword: (text, hash) => text === hash,
    });
    await this.service.addAccount({ ...account, name: 'Anna' });
    await this.service.addAccount({ email: shopkeeper, name: 'Tom' });
    this.people = [];
    for (const name of (['A', 'B'] as const).slice(0, phones)) this.people.push(await this.give(name));
    await this.perform(this.people[0], ways.plans(this.screenOf(this.people[0]), 0, ++this.number));
    await this.rest();
    for (const step of steps) {
      // Two things may fall into one minute: then a dose that both phones have ticked is one.
      this.passTime(0.7);
      await this.take(step);
    }
    await this.rest();
    await this.compareNewPhone();
  }

  /** Who signs in on one more phone finds there what the others show. */
  private async compareNewPhone(): Promise<void> {
    this.expectSame(await this.give('C'));
  }

  private expectSame(person: Person): void {
    const [others, own] = [this.people[0], person].map(
      (one) => new Map([...this.screenOf(one).text, ...recordsOf(one.phone.journal)]),
    );
    const apart = [...new Set([...others.keys(), ...own.keys()])]
      .filter((about) => others.get(about) !== own.get(about))
      .map((about) => `${about}: has ${own.get(about)}, the other phone ${others.get(about)}`);
    if (apart.length > 0) throw this.wrong(person, apart);
  }

  private async give(name: Person['name']): Promise<Person> {
    const line = new Line(this.service);
    const phone = await new Phone(line.service).start();
    await phone.journal.load();
    await phone.signIn(account.email, account.password);
    const done = new Map<string, Deed[]>();
    line.onRefused = (request) => this.refuse(request, done);
    return {
      name,
      phone,
      line,
      isFull: false,
      wasFull: false,
      diesAt: 0,
      sending: null,
      starting: null,
      done,
      agreed: newlyAgreed(),
    };
  }

  /** Nobody can say what stands there then, as long as all phones say the same. What is kept goes again, later. */
  private refuse({ path, key }: Request, done: ReadonlyMap<string, Deed[]>): void {
    for (const { words, writes = [], deletes, order } of done.get(key!) ?? []) {
      this.story.push(`  the service refuses it: ${words}`);
      const abouts = writes.map(([about]) => about);
      const counts = abouts.map((about) => `${thingOf(about)} left`);
      if (writeRule(path).kept) this.paper.delay([...abouts, ...counts]);
      else this.paper.doubt([...abouts, deletes, order?.about]);
    }
  }

  private screenOf = ({ phone }: Pick<Person, 'phone'>): Screen => look(phone.journal);

  private async take({ who, what, pick, troubles: list }: Step): Promise<void> {
    const person = this.people.find(({ name }) => name === who) ?? this.people[0];
    const held = this.people.filter(({ sending }) => sending);
    if (what in ways) {
      // Nobody writes on a phone that says it can store nothing.
      if (!person.isFull) {
        const deed = (ways[what as WayName] as any)(this.screenOf(person), pick, ++this.number, who);
        await this.perform(person, deed);
      }
    } else await this[what as EventName](person, pick, list);
    for (const one of held) if (one.sending) await this.release(one);
    for (const { starting } of this.people) await starting;
  }

  private tell({ name }: Person, words: string): void {
    this.story.push(`${name} ${words}`);
  }

  // ---------------------------------------------------------------- what the person does

  private async perform(person: Person, deed: Deed | undefined): Promise<void> {
    if (!deed) return;
    const { name, phone, line } = person;
    const before = this.screenOf(person).text;
    const waiting = new Set(phone.journal.queue.all());
    this.tell(person, deed.words);
    hand.phone = phone;
    // What somebody waits for is not refused without a reason.
    line.troubles = line.troubles.filter((trouble) => trouble !== 'refused');
    const isDone = await this.survives(person, () => this.waitFor(person, deed.run()));
    for (const write of phone.journal.queue.all().filter((one) => !waiting.has(one)))
      person.done.set(write.key, [...(person.done.get(write.key) ?? []), deed]);
    const after = this.screenOf(person).text;
    const { writes = [], deletes, unclear = [], moves, order, overrules, keepsPast, keepsToday } = deed;
    const end = keepsToday ? addDays(dayText(), 1) : dayText();
    if (keepsPast && !person.sending) this.expectPast(person, keepsPast, end, before, after);
    if (overrules) this.watch.overrule(overrules);
    const changes = writes.filter(([about]) => before.get(about) !== after.get(about) || isDone);
    this.paper.doubt(unclear);
    if (moves) this.paper.move(moves);
    if (keepsPast) this.paper.reschedule(keepsPast);
    if (!isDone) {
      const isThere = deletes
        ? ![...after.keys()].some((about) => about.startsWith(`${deletes} `) && !isOfJournal(about))
        : writes.length > 0 && after.get(writes[0][0]) === writes[0][1];
      this.story.push(
        `  the app is killed; after its start ${isThere ? 'all of it is' : 'nothing of it is'} there`,
      );
      if (!isThere) {
        if (order) this.paper.order(name, order.about, after.get(order.about) ?? '');
        return;
      }
    }
    for (const [about, value] of changes) {
      // What both phones have made shows twice until this one has sent it.
      const isTwice = after.get(about)?.includes(' and ');
      if ((after.get(about) ?? '') !== value && !isTwice)
        throw this.wrong(person, [`${about}: shows ${after.get(about)}, not ${value}`]);
      this.paper.write(name, about, value, before);
      // Which ones came or went, the app has said.
      if (about.endsWith(' doses in the log'))
        for (const dose of changedDoses(thingOf(about), before, after))
          this.paper.write(name, dose, after.get(dose) ?? '', before);
    }
    if (deletes) this.paper.delete(name, deletes, before);
    if (order) {
      const now = after.get(order.about) ?? '';
      if (isDone && order.value && now !== order.value)
        throw this.wrong(person, [`${order.about}: shows ${now}, not ${order.value}`]);
      this.paper.order(name, order.about, now);
    }
  }

  private expectPast(
    person: Person,
    name: string,
    end: string,
    before: Screen['text'],
    after: Screen['text'],
  ): void {
    const isPast = (about: string) =>
      thingOf(about) === name && / on \d{4}-/.test(about) && about.slice(-10) < end;
    const changed = [...new Set([...before.keys(), ...after.keys()])]
      .filter((about) => isPast(about) && before.get(about) !== after.get(about))
      .map((about) => `${about}: showed ${before.get(about)}, now ${after.get(about)}`);
    if (changed.length > 0) throw this.wrong(person, changed);
  }

  /** For some things the person waits until an answer comes, however slow. */
  private async waitFor({ line }: Person, doing: Promise<unknown>): Promise<void> {
    let isDone = false;
    const done = doing.then(() => (isDone = true));
    for (let turns = 0; !isDone; turns++) {
      await Promise.race([done, turn()]);
      if (turns > 10) line.letGo();
    }
  }

  /** False when the app was killed before it had said that all is stored. It is started again then. */
  private async survives(person: Person, work: () => Promise<unknown>): Promise<boolean> {
    const { storage } = person.phone;
    if (person.diesAt) storage.stopAfter = storage.writes + person.diesAt;
    person.diesAt = 0;
    if (storage.stopAfter === Infinity) {
      await work();
      return true;
    }
    let isDone = false;
    const doing = work().then(() => (isDone = true));
    while (!isDone && storage.writes < storage.stopAfter) await Promise.race([doing, turn()]);
    for (let count = 0; count < 3 && !isDone; count++) await turn();
    // What is sent meanwhile may have seen it first, or the person has opened the app again.
    if (person.phone.storage === storage) person.starting = this.start(person);
    await person.starting;
    return isDone;
  }

  private async start(person: Person): Promise<void> {
    person.line.troubles = [];
    person.line.letGo();
    person.sending = null;
    await person.phone.start();
    this.setRoom(person);
    await person.phone.journal.load();
  }

  // ---------------------------------------------------------------- what happens to the phone

  private async sends(person: Person, _pick: number, list: Trouble[]): Promise<void> {
    if (person.sending) return;
    const { phone, line } = person;
    this.tell(person, `sends${troublesText(list)}`);
    line.troubles = [...list];
    person.sending = this.survives(person, () => phone.sync.sendAndRefresh());
    await this.goOn(person);
  }

  /** The held answer arrives. The run ends, or comes to the next one that is held back. */
  private async release(person: Person): Promise<void> {
    person.line.letGo();
    await this.goOn(person);
  }

  private async goOn(person: Person): Promise<void> {
    if ((await Promise.race([person.line.held(), person.sending])) === 'held') return;
    person.sending = null;
    person.line.troubles = [];
  }

  /** Starts a plan of the store, and presses again until it is there. */
  private async starts(person: Person, _pick: number, list: Trouble[]): Promise<void> {
    const { phone, line } = person;
    if (person.isFull || person.sending || !phone.isConnected) return;
    const name = `plan ${++this.number}`;
    const offer = this.offer(name);
    line.troubles = [...list];
    await this.perform(person, {
      words: `starts ${name} of the store${troublesText(list)}`,
      writes: [[`${name} name`, name]],
      run: async () => {
        hand.isAsking = true;
        const { storage } = phone;
        // Whoever finds the app closed does something else.
        const isOpen = () => turn().then(() => phone.storage === storage);
        while ((await isOpen()) && (await startStorePlan(offer)) === undefined);
        // Its records may take longer than the answer.
        while ((await isOpen()) && !this.screenOf(person).text.has(`${name} name`))
          await phone.sync.refresh();
      },
    });
    hand.isAsking = false;
    line.troubles = [];
  }

  private offer(name: string): StorePlan {
    const shop = this.service.findAccount(shopkeeper)!;
    const [stack_id, id] = [shop.newId(), shop.newId()];
    shop.put('plans', stack_id, { id: stack_id, name, desc: name, type: 9, is_public: 1 });
    shop.put('storePlans', id, { id, stack_id, count: 0 });
    return { id, stack_id, count: 0 } as StorePlan;
  }

  private async restarts(person: Person): Promise<void> {
    this.tell(person, 'closes the app and opens it again');
    const before = this.screenOf(person).text;
    await this.start(person);
    const after = this.screenOf(person).text;
    const lost = [...new Set([...before.keys(), ...after.keys()])].filter(
      (about) => before.get(about) !== after.get(about),
    );
    // What came while there was no room comes again.
    const mayLose = person.wasFull;
    person.wasFull = person.isFull;
    if (!mayLose && lost.length > 0)
      throw this.wrong(
        person,
        lost.map((about) => `${about}: showed ${before.get(about)}, now ${after.get(about)}`),
      );
  }

  private async dies(person: Person, pick: number): Promise<void> {
    if (person.sending || person.isFull) return;
    person.diesAt = 1 + (pick % 6);
    this.story.push(`(${person.name}'s app will be killed at storage write ${person.diesAt} from here)`);
  }

  private setRoom({ phone, isFull }: Person): void {
    const { storage } = phone as any;
    const own = (storage.ownSetMany ??= storage.setMany);
    storage.setMany = isFull ? () => Promise.reject(new Error('No room')) : own;
  }

  private async isFull(person: Person): Promise<void> {
    if (person.diesAt) return;
    this.tell(person, 'has no room left on the phone');
    person.isFull = true;
    person.wasFull = true;
    this.setRoom(person);
  }

  private async hasRoom(person: Person): Promise<void> {
    if (!person.isFull) return;
    this.tell(person, 'makes room on the phone');
    person.isFull = false;
    this.setRoom(person);
  }

  private async offline(person: Person): Promise<void> {
    this.tell(person, 'is offline');
    person.phone.isConnected = false;
  }

  private async online(person: Person): Promise<void> {
    person.phone.isConnected = true;
  }

  private async signsOutAndIn(person: Person): Promise<void> {
    const { phone } = person;
    if (person.isFull || person.sending || person.diesAt || !phone.isConnected) return;
    this.tell(person, 'signs out and in again');
    hand.phone = phone;
    await phone.session.signOut();
    // After a flight, it is the same phone: it knows which days it has read by other clocks.
    if (!this.watch.hasFlown) Object.assign(person.agreed, newlyAgreed());
    this.watch.forgetTotals();
    const { outcome } = await phone.session.signIn(account);
    const isFetched = outcome === 'signedIn' && (await fetchRecords());
    allowSending(false);
    if (!isFetched) throw this.wrong(person, ['cannot sign in again']);
  }

  /**
   * Both phones know of a run by the time another device tells of it, too (see `handsOver`), and of what the person has put
   * right here when it is put right there as well: that stays.
   */
  private async wears(_: Person, pick: number): Promise<void> {
    if (this.watch.isOfFlight(pick)) return;
    const today = dayText();
    const isPutRightTwice = this.watch.isPutRightTwice(pick, ++this.number);
    if (isPutRightTwice || this.watch.isSecondRun(pick)) await this.rest();
    const { words, about } = this.watch.measure(pick, this.number, today);
    this.story.push(`The watch tells of ${words}`);
    if (!isPutRightTwice) this.paper.delay([about]);
    // Once more is known of the night, a nap may turn out to be a part of it.
    const [word, day] = about.split(' ');
    if (word === 'night') this.paper.doubt(napsOf(day));
  }

  /**
   * Both phones know everything by then. A reading that one deletes while the other, unaware of it, takes the same one
   * from another source comes back, and has to be deleted again.
   */
  private async handsOver(person: Person, pick: number): Promise<void> {
    await this.rest();
    this.tell(person, this.watch.handOver(pick));
  }

  /** She looks after Leo, who takes or measures the same. Both phones know of that before anybody ticks it. */
  private async cares(person: Person, pick: number): Promise<void> {
    await this.rest();
    const screen = () => this.screenOf(person);
    if (!screen().plans.some(({ dependent_id }) => dependent_id)) {
      await this.perform(person, ways.plans(screen(), pick, ++this.number));
      await this.perform(person, givesPlanToLeo(screen()));
    }
    await this.perform(person, sharesWithLeo(screen(), pick, this.given));
    await this.rest();
  }

  /** With all phones, which begin anew there: they would go on with the clocks of home. */
  private async flies(_: Person, pick: number): Promise<void> {
    if (!this.watch.isWorn) return;
    await this.rest();
    const flown = dayText();
    const place = this.watch.nextPlace(pick);
    this.story.push(`All fly to ${place}`);
    this.passTime(14 * 60);
    setTimeZone(place);
    this.watch.land(place, flown);
    for (const one of this.people) await this.start(one);
  }

  private async imports(person: Person): Promise<void> {
    if (person.isFull || !this.watch.isWorn) return;
    this.tell(person, 'reads the watch');
    const { phone, agreed } = person;
    const isDone = await this.survives(person, () =>
      this.watch.importOn(phone, this.screenOf(person).plans, agreed),
    );
    if (isDone) return;
    this.story.push('  the app is killed meanwhile');
    this.watch.forgetTotals();
  }

  private rests(): Promise<void> {
    return this.rest();
  }

  /** The connection is good for a while. All phones have to show what stands on paper. */
  private async rest(): Promise<void> {
    this.story.push('All is quiet for some hours, with a good connection');
    for (const person of this.people) {
      while (person.sending) await this.release(person);
      if (person.diesAt) person.diesAt = 0;
      await this.hasRoom(person);
      person.phone.isConnected = true;
      person.line.troubles = [];
    }
    for (let round = 0; round < 4; round++) {
      this.passTime(90);
      // The second time, each phone has heard of the other.
      if (round < 3) for (const person of this.people) await this.imports(person);
      for (const { phone, line } of this.people) {
        await phone.sync.sendAndRefresh();
        await line.deliverLate();
      }
    }
    for (const person of this.people) await this.forgetPlans(person);
    const screens = this.people.map((person) => ({ person, shown: this.screenOf(person).text }));
    for (const { person, shown } of screens) {
      const waiting = person.phone.journal.queue.all().map(({ path }) => `${path} still waits to be sent`);
      const wrong = [...waiting, ...this.paper.compare(shown), ...this.watch.compare(shown)];
      if (wrong.length > 0) throw this.wrong(person, wrong);
    }
    for (const person of this.people.slice(1)) this.expectSame(person);
    this.paper.settle(screens[0].shown);
    this.watch.settle();
  }

  /** Early logs of deleted plans go between the person's taps. Where there was no room for it, the next start does so. */
  private async forgetPlans(person: Person): Promise<void> {
    const isLeft = async () => Object.keys(await person.phone.storage.getAll(removedPlanPrefix)).length > 0;
    for (let turns = 1; await isLeft(); turns++) {
      if (turns % 100 === 0) await this.start(person);
      await turn();
    }
  }

  private wrong({ name }: Person, what: string[]): Wrong {
    return new Wrong(what.map((one) => `Phone ${name}: ${one}`).join('\n'));
  }
}
