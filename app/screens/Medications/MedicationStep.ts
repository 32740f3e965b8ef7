import { computed, makeObservable } from 'mobx';
import { ItemsStep, type ItemLine } from '@/components/checkIn/ItemsStep';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemParams, TrackerParams } from '@/domain/catalogues/route';
import { entriesOf, withEntries } from '@/domain/checkIn/checkIn';
import {
  doseInUnit,
  itemOfDose,
  saidFor,
  timesFor,
  withDosesFollowing,
  type CheckInDose,
  type TimeOfDose,
} from '@/domain/checkIn/doseFor';
import { isFromNowOn, newDose, type NewDose } from '@/domain/checkIn/newDose';
import { dayIn, dayOf, dayText, timeBetween } from '@/domain/basics/dates';
import {
  correctedBy,
  doseAmount,
  doseOf,
  dosesAsked,
  dosesIn,
  doseSign,
  exact,
  lacksDose,
  lacksUnit,
  type DoseSize,
} from '@/domain/basics/doses';
import type { CatalogueMedication, SuggestedItem } from '@/domain/records/catalogueRecords';
import { readsAs } from '@/domain/catalogues/displayName';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import { logKindOf } from '@/domain/logKinds';
import { newestEntries, type LoggedRow } from '@/domain/logs/loggedLists';
import { arePlansOfOnePerson } from '@/domain/plans/persons';
import { isAsNeeded, isOver } from '@/domain/planItems/itemFacts';
import { comesFrom } from '@/domain/planItems/scheduleRows';
import type { AdherenceItem, Id, MedicationReminder, ReminderScheduleRow } from '@/domain/records/records';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { isAhead } from '@/domain/today/timing';
import { doseMeantFor, type DoseTime } from '@/domain/reminders/doseTimes';
import { isOfEvening } from '@/domain/reminders/meantFor';
import { isOfItem } from '@/domain/reminders/dosesOfItem';
import { amountsOf, dosesBefore } from '@/domain/reminders/otherDoses';
import type { TakenAmount } from '@/domain/reminders/takenAt';
import type { TakenDose } from '@/domain/reminders/takenIndex';
import { isSame, sameId, sameName } from '@/domain/basics/same';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { itemLogs } from '@/store/logsOf';
import { records } from '@/store/records';
import { medicationCatalogue } from './catalogue';

const hour = 3_600_000;

/** What the person takes: which of it, how much, and when. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', params);
    makeObservable<this, 'itemsElsewhere'>(this, { itemsElsewhere: computed });
  }

  protected catalogue(): readonly TypeaheadItem[] {
    return medicationCatalogue();
  }

  protected newItem(chosen: SuggestedItem, listed?: TypeaheadItem): ItemRow {
    const isOfCatalogue = (chosen as CatalogueMedication).kind !== undefined;
    return medicationFrom((isOfCatalogue ? chosen : (listed ?? chosen)) as CatalogueMedication);
  }

  /** A course that has ended goes last. */
  protected itemsOf(planId: Id | undefined): ItemRow[] {
    const items = super.itemsOf(planId);
    const isPast = (item: ItemRow) => isOver(item, dayOf(this.now));
    return [...items.filter((item) => !isPast(item)), ...items.filter(isPast)];
  }

  // ---------------------------------------------------------------- what other plans have

  /**
   * What the same person takes for another plan: whoever turned to a new one still takes it. Each name once. A check-in is of one
   * person: what is ticked for somebody else would stand in the wrong journal.
   */
  protected get itemsElsewhere(): readonly ItemRow[] {
    const known = this.itemsOf(this.planId).map(recordName);
    const isSamePerson = arePlansOfOnePerson(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
    const others = GlobalStore.responses.planlist.filter(
      ({ key }) => !sameId(key, this.planId) && isSamePerson(key, this.planId),
    );
    return others
      .flatMap(({ key }) => this.itemsOf(key))
      .filter((item) => {
        const name = recordName(item);
        if (isOver(item, dayOf(this.now)) || known.some((one) => readsAs(one, name))) return false;
        known.push(name);
        return true;
      });
  }

  /** Two strengths of a medication may both be in the plan. */
  protected isOfItem(entry: CheckInDose, item: ItemRow): boolean {
    return sameId(journal.currentId(entry.item_id ?? 0), item.id);
  }

  protected isTelling(dose: LoggedRow, { name, item }: ItemLine): boolean {
    const namesakes = this.itemsOf(this.planId).filter((one) => sameName(recordName(one), name));
    return namesakes.length < 2 || this.isOfItem(dose as CheckInDose, item!);
  }

  // ---------------------------------------------------------------- what it is for

  /** The times around a moment for which a dose may be meant. */
  private timesFor(item: ItemRow, time: string, dose?: CheckInDose): TimeOfDose[] {
    return timesFor(this.checkIn.state, item.id, time, GlobalStore.knownDoses(), dose);
  }

  /** The dose for that time, or as an extra one. */
  private answering(dose: CheckInDose, time: DoseTime | undefined): CheckInDose {
    return { ...dose, ...saidFor(this.checkIn.state, dose, time, GlobalStore.knownDoses(), false) };
  }

  /** The reminder that led here, else the one for which a dose is meant that is taken then. */
  private answeredBy(entry: CheckInDose, item: ItemRow): DoseTime | undefined {
    const time = String(entry.date_time);
    const times = this.timesFor(item, time);
    const asked = times
      .filter(({ reminder }) => sameId(reminder.reminder_id, entry.reminder_id))
      .sort((one, other) => away(one, this.checkIn.time) - away(other, this.checkIn.time));
    return asked[0] ?? doseMeantFor(time, times);
  }

  protected newEntry(item: ItemRow): CheckInDose {
    const entry = super.newEntry(item);
    return this.answering(entry, this.answeredBy(entry, item));
  }

  /** What a tick would answer long before it is due: nothing rings then. */
  earlyDose({ item }: ItemLine): MedicationOccurrence | undefined {
    const due = item && this.answeredBy(super.newEntry(item), item);
    return due && isAhead(due.reminder, new Date()) ? due.reminder : undefined;
  }

  protected madeLike(entry: CheckInDose, item: ItemRow): CheckInDose {
    const { date_time, reminder_id, reminder_id_index, reminder_time } = entry;
    const named = this.timesFor(item, String(date_time), entry).find(({ isNamed }) => isNamed);
    const made = this.answering({ ...super.newEntry(item), date_time }, named);
    return { ...made, reminder_id, reminder_id_index, reminder_time };
  }

  /** One more is for what is still open, with as much as that asks for; else it is an extra one, of the size that was typed. */
  protected repeated(entry: CheckInDose): CheckInDose {
    const { size, inPlaceOf, isFromNowOn, typed, ...copy } = super.repeated(entry);
    const item = this.itemOf(entry);
    const next = item && doseMeantFor(String(entry.date_time), this.timesFor(item, String(entry.date_time)));
    const dose = this.answering(copy, next);
    // Where the reminders differ, an extra one has no amount yet.
    const isAsMuch = size && !next && dose.dose !== 0;
    return isAsMuch ? { ...dose, dose: size, unit: entry.unit, size } : dose;
  }

  private itemOf(dose: CheckInDose): MedicationReminder | undefined {
    return itemOfDose(dose, this.planId, GlobalStore.knownDoses());
  }

  /** At another time, or of another amount, it may be for another reminder. */
  change(place: number, changes: Partial<CheckInDose>) {
    const { state } = this.checkIn;
    const doses = this.entries.map((dose, other) => (other === place ? { ...dose, ...changes } : dose));
    const followed = withDosesFollowing(
      state,
      withEntries(state, 'medication', doses),
      GlobalStore.knownDoses(),
    );
    super.change(place, entriesOf(followed, 'medication')[place]);
  }

  /** What the person can choose: what was open then, the next time, and the one that the dose is for. */
  choicesFor({ place }: ItemLine): TimeOfDose[] {
    const dose = this.entries[place];
    const item = this.itemOf(dose);
    if (!item) return [];
    const time = String(dose.date_time);
    // Nobody means what they have skipped, but they may take it after all.
    const known = { ...GlobalStore.knownDoses(), isSkipped: undefined };
    const times = timesFor(this.checkIn.state, item.id, time, known, dose);
    const next = times.find((one) => one.isOpen && one.time > time);
    return times.filter((one) => one.isNamed || (one.isOpen && (one.time <= time || one === next)));
  }

  chooseTime({ place }: Pick<ItemLine, 'place'>, time: DoseTime | undefined) {
    super.change(place, saidFor(this.checkIn.state, this.entries[place], time, GlobalStore.knownDoses()));
  }

  // ---------------------------------------------------------------- how much

  /** How much a tick would log. */
  nextDose = (item: ItemRow): Partial<AdherenceItem> => this.newEntry(item);

  /** Whether so much needs its unit first: nobody has said that here, nor on the medication's page. */
  private asksForUnit({ item, place }: ItemLine, amount: number): boolean {
    const { hasUnit, unit } = this.entries[place];
    return !hasUnit && item !== undefined && unit === doseOf(item).unit && lacksUnit(item, amount);
  }

  /**
   * The usual dose is as large as the medication now says, and another amount stays, as those of its times do. In another unit,
   * it is as many doses as before, unless it was no count of them, as 320 mg. An extra dose is as much as the reminders ask for by
   * now. A log of earlier says what was taken then.
   */
  protected followItem(item: ItemRow, before: ItemRow) {
    if (this.checkIn.isEdit) return;
    this.followAmount(item, before);
    if (!hasTimes(before) && hasTimes(item)) this.nameFirstTimes(item);
  }

  private followAmount(item: ItemRow, before: ItemRow) {
    const now = doseOf(item);
    if (isSame(now, doseOf(before))) return;
    const former = this.typedThere ?? doseOf(before);
    const isOtherMeasure = dosesIn(now, former) === undefined;
    const times: ReminderScheduleRow[] = item.tracker_frequency ?? [];
    const follow = (entry: CheckInDose) => {
      // What it is of was said there.
      if (entry.typed && !lacksUnit(item, entry.typed))
        return { ...entry, ...doseInUnit(entry.typed, now.unit) };
      const isExtra = times.length > 0 && !entry.reminder_id && entry.size === undefined;
      if (isExtra) return this.answering(entry, undefined);
      const time = times.find(({ id }) => entry.size === undefined && sameId(id, entry.reminder_id));
      const doses = time ? dosesAsked(time) : exact(doseAmount(entry.dose) / former.dose);
      const isCounted =
        entry.unit === former.unit && (isOtherMeasure ? Number.isInteger(doses * 4) : doses === 1);
      if (!time && !isCounted) return entry;
      return { ...entry, dose: exact(doses * now.dose), unit: now.unit, size: entry.size && now.dose };
    };
    this.set(this.entries.map((entry) => (this.isOfItem(entry, item) ? follow(entry) : entry)));
  }

  /** Before its medication had times, nobody could say for which one a dose is. One that comes an hour later or more still rings. */
  private nameFirstTimes(item: ItemRow) {
    this.entries.forEach((dose, place) => {
      if (dose.reminder_id || !this.isOfItem(dose, item)) return;
      const time = String(dose.date_time);
      const meant = doseMeantFor(time, this.timesFor(item, time, dose));
      if (meant && timeBetween(time, meant.time) < hour) this.chooseTime({ place }, meant);
    });
  }

  /** The dose with which the page of a medication was opened from here. */
  private typedThere?: DoseSize;

  /**
   * What was typed here stands on the medication's page, still to be saved: for whoever comes from the amount, and where it is the
   * dose from now on.
   */
  leaveFor(line?: ItemLine, isTaken?: boolean): Partial<ItemParams> {
    const { size, unit } = (line && this.entries[line.place]) ?? {};
    const isMeant = size && unit && (isTaken || this.newDose(line!)?.isOn);
    this.typedThere = isMeant ? { dose: size, unit } : undefined;
    return { ...super.leaveFor(line, isTaken), ...(this.typedThere && { dose: doseSign(this.typedThere) }) };
  }

  /** The dose in whose place what is typed into a line may be from now on. In a saved log, it must be the medication's only entry. */
  private replacedBy(line: ItemLine, amount: number): DoseSize | undefined {
    const { item, name, place, isMore, elsewhere } = line;
    if (!item || isMore) return undefined;
    if (!this.checkIn.isEdit) return lacksDose(item) || lacksUnit(item, amount) ? doseOf(item) : undefined;
    const logged = newestEntries(itemLogs(elsewhere ?? this.planId), 'medication', name);
    const isOnly = logged.filter((one) => this.isTelling(one.item, line)).length === 1;
    return isOnly ? this.entries[place] : undefined;
  }

  protected joining(item: ItemRow): Partial<CheckInDose> {
    return { inPlaceOf: doseSign(doseOf(item)) };
  }

  /** Says how much it was; '' for an amount that nobody knows. Without a unit, it waits for that. */
  typeDose(line: ItemLine, typed: string | number, unit?: string) {
    const { item, place } = line;
    const entry = this.entries[place];
    const dose = doseAmount(typed);
    const before = this.replacedBy(line, dose);
    const inPlaceOf = entry.inPlaceOf ?? (before && doseSign(before));
    // What the row says beside it stays, also when the medication gets its times before this is saved.
    const offered = item && inPlaceOf && { inPlaceOf, isFromNowOn: isFromNowOn(entry, item) };
    const inOwnUnit = this.asksForUnit(line, dose)
      ? { dose: 0, size: 0, typed: dose }
      : { dose, size: dose, typed: undefined };
    this.change(place, { ...(unit ? doseInUnit(dose, unit) : inOwnUnit), ...offered });
  }

  /** What a line offers as its medication's dose from now on. */
  newDose({ item, place }: ItemLine): NewDose | undefined {
    return item && place >= 0 ? newDose(this.entries[place], item) : undefined;
  }

  switchNewDose(line: ItemLine) {
    super.change(line.place, { isFromNowOn: !this.newDose(line)?.isOn });
  }

  /** Whoever takes the tick back, as it is for the evening, has still said what the dose is from now on. */
  toggle(line: ItemLine) {
    const { item, place } = line;
    const dose = this.newDose(line);
    if (!item || !dose?.isOn) return super.toggle(line);
    const told = logKindOf('medication').forItem!({ ...this.entries[place], ...dose }, item);
    // Ticked again, a slip can be put right.
    this.change(place, { inPlaceOf: doseSign(dose) });
    super.toggle(line);
    void planItems.edit('medication', { id: item.id, ...told });
  }

  /** How much one of them is that plus and minus count: as was typed, else one dose. What is no whole number of those is one itself. */
  private sizeOf({ item, place }: ItemLine): number {
    const entry = this.entries[place];
    const dose = doseAmount(entry.dose);
    const medication = item ?? this.itemOf(entry);
    const usual = medication && doseOf(medication);
    const isCounted = usual?.unit === entry.unit && Number.isInteger(exact(dose / usual.dose));
    return entry.size || (isCounted ? usual.dose : dose);
  }

  /** By how much plus and minus change the amount. */
  correctedBy(line: ItemLine): number {
    return correctedBy({ dose: this.sizeOf(line), unit: this.entries[line.place].unit });
  }

  /** The amount so many times more, or less. */
  corrected(line: ItemLine, count: 1 | -1): number {
    return exact(doseAmount(this.entries[line.place].dose) + count * this.correctedBy(line));
  }

  correct(line: ItemLine, count: 1 | -1) {
    this.change(line.place, { dose: this.corrected(line, count), size: this.sizeOf(line) });
  }

  // ---------------------------------------------------------------- what was taken already

  /** What was taken of a line's medication, and matters for a dose of now. The log that is being changed tells nothing. */
  private dosesBefore({ item, name, place }: ItemLine): TakenDose[] {
    const { now } = this;
    const { reminderBook: book } = GlobalStore;
    const { opened } = this.checkIn.state;
    const isOther = ({ logId }: TakenDose) => !sameId(logId, opened?.log_id);
    if (!item) {
      const isIt = ({ dose, planId }: TakenDose) =>
        sameName(dose.name, name) && !itemOfDose(dose, planId, GlobalStore.knownDoses());
      return book.taken.takenOn(dayOf(now)).filter((one) => isOther(one) && isIt(one));
    }
    const entry = place < 0 ? undefined : this.entries[place];
    const times = this.timesFor(item, now, entry);
    const due = entry ? times.find(({ isNamed }) => isNamed) : doseMeantFor(now, times);
    return dosesBefore(item.id, due?.reminder, now, book).filter(isOther);
  }

  /** The doses of that day, and whichever are too near to take another one: nobody is to take one twice. */
  takenBefore(line: ItemLine): TakenAmount[] {
    const planId = line.item?.stack_id ?? this.planId;
    return amountsOf(this.dosesBefore(line), { planId }, GlobalStore.reminderBook.reminders);
  }

  private isTakenThatDay(line: ItemLine): boolean {
    return this.takenBefore(line).some(({ time }) => dayOf(time) === dayOf(this.now));
  }

  /** The times of the earlier day of which somebody tells that are still open, after those that are entered here. */
  private openTimes(item: ItemRow): DoseTime[] {
    const { hasOnlyDay, time } = this.checkIn.state;
    if (!hasOnlyDay || dayOf(time) === dayText()) return [];
    return this.timesFor(item, time).filter(
      (one) => one.isOpen && !one.isFromBefore && dayOf(one.time) === dayOf(time),
    );
  }

  /** Whoever tells of an earlier day has taken each dose when it was due, not at the hour at which they tell of it. */
  protected timeOfNext(item?: ItemRow): string {
    return (item && this.openTimes(item)[0]?.time) ?? this.now;
  }

  /** Of an earlier day, "all" is what was due in the morning and in the evening. */
  tickAll() {
    const before = this.entries;
    super.tickAll();
    for (const dose of this.entries.filter((one) => !before.includes(one))) {
      const item = this.itemOf(dose);
      const place = this.entries.indexOf(dose);
      const left = item ? this.openTimes(item) : [];
      left.forEach((time, count) =>
        this.add(place + count, this.answering({ ...dose, date_time: time.time }, time)),
      );
    }
  }

  /** It ended before the check-in's day, or begins after it. Who takes it all the same can still tick it. */
  isOffNow(item: ItemRow): boolean {
    const day = dayOf(this.now);
    const start = dayIn(item.start_date);
    const isOutside = (start && day < start) || isOver(item, day);
    // A pause that was planned since leaves earlier days as they were.
    return Boolean(isOutside) && !this.timesFor(item, this.now).some((one) => dayOf(one.time) === day);
  }

  /**
   * Whoever ticks all means what was due last, or comes within the hour. Not what is for another plan, taken when it is needed, or of
   * another day, nor what they have taken already: one that was missed before that stays open.
   */
  protected isSettled(line: ItemLine): boolean {
    const { item } = line;
    if (line.elsewhere !== undefined || !item || this.isOffNow(item)) return true;
    const time = this.timeOfNext(item);
    const times = this.timesFor(item, time);
    const due = doseMeantFor(time, times);
    // On an earlier day, it may have had times.
    if (!due) return times.length > 0 || hasTimes(item) || isAsNeeded(item) || this.isTakenThatDay(line);
    const isOfOtherDay = dayOf(due.time) !== dayOf(time) && !isOfEvening(due.time, time);
    const isMissed = times.some((one) => one.time > due.time && one.time <= time);
    return isOfOtherDay || isMissed || timeBetween(time, due.time) >= hour;
  }

  /**
   * All that is ticked together has its hour, and was in the plan by then. Only where no medication has one, it is what the person
   * takes each day. What somebody else has given for a plan of their own is nobody's to give again.
   */
  protected isForItself(line: ItemLine): boolean {
    const { item } = line;
    if (!item) return false;
    const { reminders } = GlobalStore.reminderBook;
    if (this.dosesBefore(line).some((one) => !isOfItem(one, item.id, reminders))) return true;
    const time = this.timeOfNext(item);
    const due = doseMeantFor(time, this.timesFor(item, time));
    return due ? due.isFromBefore : this.hasHours;
  }

  /** Whether any medication of the plan comes at its hour, that day or later. */
  private get hasHours(): boolean {
    const day = dayOf(this.now);
    const comes = (item: ItemRow) =>
      !isOver(item, day) &&
      (item.tracker_frequency ?? []).some((one: ReminderScheduleRow) => comesFrom(one, day));
    return this.lines.some(({ item, elsewhere }) => item && elsewhere === undefined && comes(item));
  }
}

const hasTimes = (item: ItemRow): boolean => (item.tracker_frequency ?? []).length > 0;

const away = (one: DoseTime, time: string): number => Math.abs(timeBetween(one.time, time));
