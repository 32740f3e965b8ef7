import { action, computedStruct, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { begunAt, blankEntry, entriesOf, type CheckInEntry } from '@/domain/checkIn/checkIn';
import { itemLines, type ItemLine } from '@/domain/checkIn/itemLines';
import { logKindOf } from '@/domain/logKinds';
import { timesOf, type ItemKind } from '@/domain/logs/itemEntries';
import { dayOf, dayText, timeBetween, timeText } from '@/domain/basics/dates';
import { readsAs } from '@/domain/catalogues/displayName';
import { changedInEntry } from '@/domain/logs/entryLists';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { listedItems } from '@/domain/planItems/listedItems';
import { clockOf } from '@/domain/planItems/scheduleRows';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { Id, ReminderScheduleRow } from '@/domain/records/records';
import { fallsOn } from '@/domain/planItems/fallsOn';
import { lastEntry, type LoggedRow } from '@/domain/logs/loggedLists';
import { changesBetween, isSame, sameId } from '@/domain/basics/same';
import { logBook } from '@/services/logBook';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { itemLogs } from '@/store/logsOf';
import { followLogs, records } from '@/store/records';
import type { ItemRules } from './itemRules';
import { ItemSearch } from './ItemSearch';
import { TrackerStep } from './TrackerStep';
import type { ItemParams, TrackerParams } from '@/domain/catalogues/route';

export interface Span {
  start: string;
  end: string;
}

/** How long a line stays lit that was looked for, in milliseconds. */
const glow = 1000;

/** Entries as their tick had made them, whatever was changed since. */
const ticked = new WeakMap<object, object>();

const minute = 60_000;

/** Whether the nearest of some reminder times was due in the last two hours, or comes within half an hour. */
function isDueAbout(times: readonly ReminderScheduleRow[], time: string): boolean {
  const day = dayOf(time);
  const late = times
    .filter((row) => clockOf(row) && fallsOn(row, day))
    .map((row) => timeBetween(`${day} ${clockOf(row)}`, time) / minute)
    .sort((one, other) => Math.abs(one) - Math.abs(other));
  return late.length > 0 && late[0] >= -30 && late[0] <= 120;
}

/**
 * A step that lists the plan's items of its kind: ticking one makes an entry of it. Each kind adds its own fields, and
 * what they do.
 */
export class ItemsStep<Kind extends ItemKind = ItemKind> extends TrackerStep<Kind> {
  /** The line that is unfolded. */
  openKey: string | null = null;
  /** Lit for a moment, so that the eye finds it. */
  litKey: string | null = null;
  /** When it was, for all that is ticked from now on. */
  span: Span | null = null;
  readonly search = new ItemSearch<Kind>(this);
  /** What the person had entered for an item that was unticked by a slip comes back with the next tick. */
  private readonly unticked = new Map<string, Partial<CheckInEntry<Kind>>>();
  /** The names of those that the plan lacks: their rows stay in sight. */
  private readonly dropped = new Set<string>();
  /** The entries as the way here made them, before anybody touched them. */
  protected asOpened: readonly CheckInEntry<Kind>[] | null = null;

  constructor(
    kind: Kind,
    readonly rules: ItemRules,
    params: TrackerParams = {},
  ) {
    super(kind, params);
    makeObservable(this, {
      openKey: observable,
      litKey: observable,
      span: observableRef,
      // The same while only the entries change: the list is not drawn again at every move of a finger.
      lines: computedStruct,
      toggle: action,
      touch: action,
      tick: action,
      again: action,
      tickAll: action,
      fold: action,
      setSpan: action,
      leaveFor: action,
      comeBack: action,
      clear: action,
      lightUp: action,
    });
    const meant = this.lines.find(({ item }) => item && this.isMeant(item, params.item_id));
    if (meant) {
      this.tick(meant);
      this.asOpened = this.entries;
    } else if (this.checkIn.isEdit) {
      this.openKey = this.lines.find(({ place }) => place === this.scrollIndex)?.key ?? null;
    }
  }

  get kind(): Kind {
    return this.step.kind;
  }

  get items(): ItemRow[] {
    return this.itemsOf(this.planId);
  }

  /** What the person logs of a plan. */
  protected itemsOf(planId: Id | undefined): ItemRow[] {
    const { user_id: userId } = GlobalStore;
    const isOwn = (item: ItemRow) => item.user_id == null || sameId(item.user_id, userId);
    return listedItems(records, this.kind, planId).filter((item) => isOwn(item) && this.isUsed(item));
  }

  /** Items of other plans that can be logged here as well. */
  get itemsElsewhere(): readonly ItemRow[] {
    return [];
  }

  /** Whether the person logs it here. */
  protected isUsed(_item: ItemRow): boolean {
    return true;
  }

  /** None to fill in before one is ticked. */
  get entries(): readonly CheckInEntry<Kind>[] {
    return this.checkIn.entriesOf(this.kind);
  }

  /** Of two items of one name, an entry says which it is of. */
  protected isOfItem(_entry: CheckInEntry<Kind>, _item: ItemRow): boolean {
    return true;
  }

  get lines(): ItemLine[] {
    const { kind, items, itemsElsewhere, dropped } = this;
    const entries = this.checkIn.entriesOf(kind);
    const isOfItem = this.isOfItem.bind(this);
    return itemLines({ kind, entries, items, itemsElsewhere, dropped, isOfItem });
  }

  get isUntouched(): boolean {
    return super.isUntouched || this.entries === this.asOpened;
  }

  /** The item that the person came here for. */
  protected isMeant(item: ItemRow, itemId?: Id | string): boolean {
    const { id, times } = formOf(this.kind);
    if (itemId !== undefined) return sameId(item[id], itemId);
    return (item[times] ?? []).some((time: ItemRow) => sameId(time.id, this.reminder?.reminder_id));
  }

  // ---------------------------------------------------------------- the last time

  private readonly lastOnes = new Map<string, LoggedRow | undefined>();
  private logsVersion = -1;

  /** Whether an entry of the log is worth to be told the next time. */
  protected isTelling(_entry: LoggedRow, _line: ItemLine): boolean {
    return true;
  }

  /** The item's newest entry in the journal. */
  lastOf(line: ItemLine): LoggedRow | undefined {
    const { name } = line;
    const sign = line.key.replace(/\/\d+$/, '');
    followLogs();
    if (this.logsVersion !== logBook.version) {
      this.logsVersion = logBook.version;
      this.lastOnes.clear();
    }
    if (!this.lastOnes.has(sign)) {
      const isTelling = (entry: LoggedRow) => this.isTelling(entry, line);
      const logs = itemLogs(line.elsewhere ?? this.planId);
      this.lastOnes.set(sign, lastEntry(logs, this.kind, name, isTelling));
    }
    return this.lastOnes.get(sign);
  }

  // ---------------------------------------------------------------- ticking

  /** When the item's next entry was, unless the person says so. */
  protected timeOfNext(_item?: ItemRow): string {
    return this.now;
  }

  /** An item's new entry, as it is ticked. */
  newEntry(item: ItemRow): CheckInEntry<Kind> {
    const { span } = this;
    const entry = {
      ...blankEntry(this.kind, span?.start ?? this.timeOfNext(item)),
      ...logKindOf(this.kind).ofItem!(item),
    } as CheckInEntry<Kind>;
    const times = span && timesOf(this.kind, span.start, span.end);
    return { ...entry, ...times, ...this.answer(item) };
  }

  /** The entry names the reminder that led here, in the field in which its kind is asked for it. */
  private answer(item: ItemRow): object {
    const { reminder: field } = logKindOf(this.kind);
    if (!this.reminder || !field || !this.isMeant(item)) return {};
    const { reminder_id, reminder_id_index = null } = this.reminder;
    return { [field]: reminder_id, reminder_id_index };
  }

  toggle(line: ItemLine) {
    if (line.place < 0) return this.tick(line);
    const { item, name } = line;
    const isOnly = !this.lines.some(
      (other) => other.isMore && other.key !== line.key && other.name === name && other.item === item,
    );
    if (isOnly) this.unticked.set(line.key, { ...this.enteredIn(line), byItself: undefined });
    if (!item) this.dropped.add(name);
    this.remove(line.place);
    this.openKey = null;
  }

  /** What the person has changed of an entry since its tick; all of one that can't be made anew. */
  private enteredIn({ item, place }: ItemLine): Partial<CheckInEntry<Kind>> {
    const entry = this.entries[place];
    if (!item || this.checkIn.isEdit) return entry;
    const start = String(entry[logKindOf(this.kind).startIn as keyof typeof entry]);
    // Of one from before the app was closed, nobody knows whether its time was chosen.
    const made = ticked.get(entry) ?? begunAt(this.kind, this.madeLike(entry, item), start);
    const fields = changedInEntry(this.kind, made, entry) as (keyof typeof entry)[];
    return Object.fromEntries(fields.map((field) => [field, entry[field]])) as Partial<CheckInEntry<Kind>>;
  }

  /** The entry as its tick would have made it. */
  protected madeLike(_entry: CheckInEntry<Kind>, item: ItemRow): CheckInEntry<Kind> {
    return this.newEntry(item);
  }

  change(place: number, changes: Partial<CheckInEntry<Kind>>) {
    const made = ticked.get(this.entries[place]);
    super.change(place, changes);
    if (made) ticked.set(this.entries[place], made);
  }

  /** An entry that was begun long before it is filled in is of now, unless the person has chosen its time. */
  protected beginAnew({ item, place }: ItemLine) {
    const field = logKindOf(this.kind).startIn as keyof CheckInEntry<Kind>;
    const entry = this.entries[place];
    const made = ticked.get(entry) as CheckInEntry<Kind> | undefined;
    if (!item || !made || made[field] !== entry[field]) return;
    const time = { [field]: this.newEntry(item)[field] } as Partial<CheckInEntry<Kind>>;
    super.change(place, time);
    ticked.set(this.entries[place], { ...made, ...time });
  }

  /** The entry of the last row that was touched: the same touch ticks it and leads to what can be said of it. */
  private touched?: CheckInEntry<Kind>;

  /** A touch on the row ticks and unfolds it; the next ones fold and unfold it. */
  touch(line: ItemLine) {
    if (line.place >= 0) return this.fold(line);
    this.tick(line);
    this.touched = this.entries[this.lines.find(({ key }) => key === line.key)!.place];
  }

  /** Makes an entry of the item, or changes the one that it has. Unless it says all there is to say, it unfolds. */
  tick(line: ItemLine, changes: Partial<CheckInEntry<Kind>> = {}, unfolds = true) {
    if (line.place >= 0) this.change(line.place, changes);
    else this.addEntryOf(line, changes);
    this.openKey = unfolds ? line.key : null;
  }

  private addEntryOf({ key, item }: ItemLine, changes: Partial<CheckInEntry<Kind>>) {
    const { lines } = this;
    const before = lines.slice(
      0,
      lines.findIndex((line) => line.key === key),
    );
    const made = item && this.newEntry(item);
    const entry = { ...made, ...this.unticked.get(key), ...changes } as CheckInEntry<Kind>;
    if (made) ticked.set(entry, made);
    this.add(Math.max(-1, ...before.map(({ place }) => place)), entry);
  }

  /** One more of the same, with what was entered for this one, now. */
  again(line: ItemLine) {
    const { reminder } = logKindOf(this.kind);
    const unanswered = reminder ? { [reminder]: null, reminder_id_index: null, reminder_day: undefined } : {};
    // A saved log has its own time, but more of today is of now.
    const isOfToday = this.checkIn.isEdit && dayOf(this.now) === dayText();
    const time = isOfToday ? timeText() : this.timeOfNext(line.item);
    const copy = {
      ...begunAt(this.kind, this.entries[line.place], time),
      ...unanswered,
      byItself: undefined,
    };
    this.add(line.place, this.repeated(copy));
    this.openKey = this.lines.find(({ place }) => place === line.place + 1)?.key ?? null;
  }

  /** What a second entry of the same item takes over from the one before. */
  protected repeated(entry: CheckInEntry<Kind>): CheckInEntry<Kind> {
    return { ...entry, id: undefined, notes: '' } as CheckInEntry<Kind>;
  }

  /** Done for now without the step. */
  protected isSettled(_line: ItemLine): boolean {
    return false;
  }

  /** It is not ticked along with the others: settled, or for a touch of its own. */
  protected isLeftOut(line: ItemLine): boolean {
    return this.isSettled(line);
  }

  private isLeftToTick(line: ItemLine): boolean {
    return line.place < 0 && !this.isLeftOut(line);
  }

  get isAllTicked(): boolean {
    return !this.lines.some((line) => this.isLeftToTick(line));
  }

  /** What was entered stays. */
  tickAll() {
    const left = this.lines.filter((line) => this.isLeftToTick(line));
    for (const { key } of left)
      this.addEntryOf(
        this.lines.find((line) => line.key === key)!,
        {},
      );
    this.openKey = null;
  }

  get isSortable(): boolean {
    return this.items.length > 1;
  }

  fold(line: ItemLine) {
    this.touched = undefined;
    this.openKey = this.openKey === line.key ? null : line.key;
  }

  setSpan(span: Span | null) {
    this.span = span;
  }

  clear() {
    this.unticked.clear();
    this.dropped.clear();
    this.openKey = null;
    this.span = null;
    super.clear();
  }

  // ---------------------------------------------------------------- what the plan lacks

  get suggestions(): SuggestedItem[] {
    return this.search.suggestions;
  }

  /** What was found by its name, or offered: it is ticked, or joins the plan. Gives the line's key. */
  choose(chosen: SuggestedItem, unfolds = true): Promise<string | undefined> {
    return this.search.choose(chosen, unfolds);
  }

  /** The plan's own comes before that of another one. */
  lineNamed(name: string): ItemLine | undefined {
    return this.lines.find((line) => readsAs(line.name, name));
  }

  lightUp(key: string) {
    this.litKey = key;
    setTimeout(() => runInAction(() => this.litKey === key && (this.litKey = null)), glow);
  }

  // ---------------------------------------------------------------- the way to an item's page, and back

  private away: {
    names: ReadonlySet<string>;
    line?: ItemLine;
    /** What was entered of that line's item. */
    entries: readonly CheckInEntry<Kind>[];
  } | null = null;

  /** Whoever adds an item from here wants to log it, unless it is for other hours. */
  private isDoneWhenAdded(line: ItemLine): boolean {
    const times: ReminderScheduleRow[] = line.item?.[formOf(this.kind).times] ?? [];
    return !this.isSettled(line) && (times.length === 0 || isDueAbout(times, this.now));
  }

  /** The entries of items that have joined the plan here, as they were ticked by themselves. */
  private readonly justJoined = new WeakSet<CheckInEntry<Kind>>();

  /** What an entry notes when its item joins the plan with it. */
  protected joining(_item: ItemRow): Partial<CheckInEntry> {
    return { joined: true };
  }

  tickJoined(line: ItemLine) {
    this.tick(line, this.joining(line.item!) as Partial<CheckInEntry<Kind>>);
    const entry = this.lineOf(line)?.entry;
    if (entry) this.justJoined.add(entry);
  }

  private lineOf({ key }: ItemLine) {
    const line = this.lines.find((one) => one.key === key);
    return line && { line, entry: this.entries[line.place] };
  }

  /**
   * The person goes to the page of an item, or to that of a new one. Whoever touched its row only to get there hasn't taken
   * or done it; `isTaken` says that they came from its amount. Gives what that page is to know.
   */
  leaveFor(line?: ItemLine, isTaken = false): Partial<ItemParams> {
    const entry = line && this.entries[line.place];
    if (entry && !isTaken && entry === this.touched && this.says(entry)) {
      this.remove(line.place);
      this.openKey = null;
    }
    const { lines } = this;
    // What another plan has may be added here as well.
    const known = lines.filter((one) => one.elsewhere === undefined || one.key === line?.key);
    const entered = lines.filter(({ item, place }) => line?.item && item === line.item && place >= 0);
    this.away = {
      names: new Set(known.map(({ name }) => name)),
      line,
      entries: entered.map(({ place }) => this.entries[place]),
    };
    return {};
  }

  /** What was added there is ticked, and what was deleted there leaves the step. */
  comeBack() {
    const { away } = this;
    this.away = null;
    if (!away) return;
    const added = this.lines.filter((one) => one.elsewhere === undefined && !away.names.has(one.name));
    for (const { name } of added) {
      const line = this.lines.find((one) => one.name === name)!;
      if (this.isDoneWhenAdded(line)) this.tick(line);
    }
    if (away.line && this.isStillAdded(away.line)) return this.decideAnew(away.line);
    const { line } = away;
    if (!line?.item) return;
    const { id } = formOf(this.kind);
    // The service may have numbered it since.
    const isOfItem = ({ item }: ItemLine) => sameId(item?.[id], journal.currentId(line.item![id]));
    const isGone = (one: ItemLine) => away.entries.includes(this.entries[one.place]) && !isOfItem(one);
    const gone = this.lines.filter(isGone).map(({ place }) => place);
    if (gone.length > 0) this.set(this.entries.filter((_, place) => !gone.includes(place)));
    const item = this.lines.find((one) => one.name === line.name && isOfItem(one))?.item;
    if (!item || item === line.item) return;
    this.unticked.delete(line.key);
    this.followItem(item, line.item);
  }

  /**
   * Found by its name here, an item joins the plan ticked, before anybody has said when it comes. Whoever goes on to its page
   * is still adding it, unless they have said something of it here.
   */
  private isStillAdded(away: ItemLine): boolean {
    const found = this.lineOf(away);
    return Boolean(found?.line.item && found.entry && this.justJoined.has(found.entry));
  }

  private decideAnew(away: ItemLine) {
    this.toggle(this.lineOf(away)!.line);
    const { line } = this.lineOf(away)!;
    if (this.isDoneWhenAdded(line)) this.tickJoined(line);
  }

  /** An item was changed on its page: what is ticked of it may have to follow. */
  protected followItem(_item: ItemRow, _before: ItemRow) {}

  /**
   * What each entry of an item takes over from its page, as the plan says it: all that was changed there, but for what was
   * entered otherwise than planned (`ownOf`).
   */
  protected takenFromPage(
    item: ItemRow,
    before: ItemRow,
    ownOf: (entry: CheckInEntry<Kind>, was: CheckInEntry<Kind>, now: CheckInEntry<Kind>) => object,
  ): { place: number; changes: Partial<CheckInEntry<Kind>> }[] {
    const { opened } = this.checkIn.state;
    const saved = opened ? entriesOf(opened, this.kind) : [];
    // As it was saved, it was taken.
    const isSaved = (entry: CheckInEntry<Kind>) => saved.some((known) => isSame(known, entry));
    const [was, now] = [before, item].map((one) => logKindOf(this.kind).ofItem!(one) as CheckInEntry<Kind>);
    const said = changesBetween(was, now);
    if (Object.keys(said).length === 0) return [];
    return this.lines
      .filter((line) => line.item === item && line.place >= 0 && !isSaved(this.entries[line.place]))
      .map(({ place }) => {
        const own = ownOf(this.entries[place], was, now);
        // Then the plan knows it from the page.
        const isOverruled = Object.keys(said).some((field) => field in own);
        return { place, changes: { ...said, ...own, ...(isOverruled && { joined: undefined }) } };
      });
  }
}
