import { computed, makeObservable } from 'mobx';
import type { ItemRules } from '@/components/checkIn/itemRules';
import { ItemsStep } from '@/components/checkIn/ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemParams, TrackerParams } from '@/domain/catalogues/route';
import { entriesOf, withEntries } from '@/domain/checkIn/checkIn';
import { followingDose, repeatedDose, sizeCounted, sizeOf, typedDose } from '@/domain/checkIn/doseAmounts';
import {
  answering,
  itemOfDose,
  saidFor,
  timesFor,
  withDosesFollowing,
  type CheckInDose,
  type TimeOfDose,
} from '@/domain/checkIn/doseFor';
import { newDose, type NewDose } from '@/domain/checkIn/newDose';
import {
  isOffNow,
  isSettled,
  openTimes,
  takenBefore,
  timeOfNext,
  whyLeftOut,
  type OpenDoses,
} from '@/domain/checkIn/tickedTogether';
import { dayOf, timeBetween } from '@/domain/basics/dates';
import { correctedBy, doseAmount, doseOf, doseSign, exact, type DoseSize } from '@/domain/basics/doses';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import { logKindOf } from '@/domain/logKinds';
import { newestEntries, type LoggedRow } from '@/domain/logs/loggedLists';
import { arePlansOfOnePerson } from '@/domain/plans/persons';
import { hasTimes, isOver } from '@/domain/planItems/itemFacts';
import type { AdherenceItem, Id, MedicationReminder } from '@/domain/records/records';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { isAhead } from '@/domain/today/timing';
import { doseMeantFor, type DoseTime } from '@/domain/reminders/doseTimes';
import { amountsOf } from '@/domain/reminders/otherDoses';
import type { TakenAmount } from '@/domain/reminders/takenAt';
import { isSame, sameId, sameName } from '@/domain/basics/same';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { itemLogs } from '@/store/logsOf';
import { records } from '@/store/records';
import { medicationCatalogue } from './catalogue';

const anHour = 3_600_000;

const medicationRules: ItemRules = {
  catalogue: medicationCatalogue,
  newItem(chosen, { listed }) {
    const isOfCatalogue = (chosen as CatalogueMedication).kind !== undefined;
    return medicationFrom((isOfCatalogue ? chosen : (listed ?? chosen)) as CatalogueMedication);
  },
};

/** What the person takes: which of it, how much, and when. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', medicationRules, params);
    makeObservable<this, 'itemsElsewhere'>(this, { itemsElsewhere: computed });
  }

  /** A course that has ended goes last. */
  protected itemsOf(planId: Id | undefined): ItemRow[] {
    const items = super.itemsOf(planId);
    const isPast = (item: ItemRow) => isOver(item, dayOf(this.now));
    return [...items.filter((item) => !isPast(item)), ...items.filter(isPast)];
  }

  // ---------------------------------------------------------------- what other plans have

  /**
   * What the same person takes for another plan: whoever turned to a new one still takes it. Plans may carry the names of
   * children, so each keeps its own paracetamol. A check-in is of one account: what is ticked for another one would stand in the
   * wrong journal.
   */
  get itemsElsewhere(): readonly ItemRow[] {
    const isSamePerson = arePlansOfOnePerson(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
    const others = GlobalStore.responses.planlist.filter(
      ({ key }) => !sameId(key, this.planId) && isSamePerson(key, this.planId),
    );
    return others.flatMap(({ key }) => this.itemsOf(key)).filter((item) => !isOver(item, dayOf(this.now)));
  }

  /** Two strengths of a medication may both be in the plan. */
  protected isOfItem(entry: CheckInDose, item: ItemRow): boolean {
    return sameId(journal.currentId(entry.item_id ?? 0), item.id);
  }

  protected isTelling(dose: LoggedRow, { name, item, elsewhere }: ItemLine): boolean {
    const namesakes = this.itemsOf(elsewhere ?? this.planId).filter((one) => sameName(recordName(one), name));
    return namesakes.length < 2 || this.isOfItem(dose as CheckInDose, item!);
  }

  // ---------------------------------------------------------------- what it is for

  /** The times around a moment for which a dose may be meant. */
  private timesFor(item: ItemRow, time: string, dose?: CheckInDose): TimeOfDose[] {
    return timesFor(this.checkIn.state, item.id, time, GlobalStore.knownDoses(), dose);
  }

  /** The dose for that time, or as an extra one. */
  private answering(dose: CheckInDose, time: DoseTime | undefined): CheckInDose {
    return answering(this.checkIn.state, dose, time, GlobalStore.knownDoses());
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

  newEntry(item: ItemRow): CheckInDose {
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

  protected repeated(entry: CheckInDose): CheckInDose {
    return repeatedDose(this.checkIn.state, super.repeated(entry), GlobalStore.knownDoses());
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

  /** What is ticked follows its medication. A log of earlier says what was taken then. */
  protected followItem(item: ItemRow, before: ItemRow) {
    if (this.checkIn.isEdit) return;
    if (!isSame(doseOf(item), doseOf(before))) this.followAmount(item, this.typedThere ?? doseOf(before));
    if (!hasTimes(before) && hasTimes(item)) this.nameFirstTimes(item);
  }

  private followAmount(item: ItemRow, former: DoseSize) {
    const { state } = this.checkIn;
    const follow = (entry: CheckInDose) =>
      followingDose(state, entry, { item, former }, GlobalStore.knownDoses());
    this.set(this.entries.map((entry) => (this.isOfItem(entry, item) ? follow(entry) : entry)));
  }

  /** Before its medication had times, nobody could say for which one a dose is. One that comes an hour later or more still rings. */
  private nameFirstTimes(item: ItemRow) {
    this.entries.forEach((dose, place) => {
      if (dose.reminder_id || !this.isOfItem(dose, item)) return;
      const time = String(dose.date_time);
      const meant = doseMeantFor(time, this.timesFor(item, time, dose));
      if (meant && timeBetween(time, meant.time) < anHour) this.chooseTime({ place }, meant);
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

  /** Whether it is the medication's only dose here, and in a saved log the only one of all. */
  private isOnlyDose(line: ItemLine): boolean {
    const { name, isMore, elsewhere } = line;
    if (isMore || !this.checkIn.isEdit) return !isMore;
    const logged = newestEntries(itemLogs(elsewhere ?? this.planId), 'medication', name);
    return logged.filter((one) => this.isTelling(one.item, line)).length === 1;
  }

  protected joining(item: ItemRow): Partial<CheckInDose> {
    return { inPlaceOf: doseSign(doseOf(item)) };
  }

  /** Says how much it was; '' for an amount that nobody knows. */
  typeDose(line: ItemLine, typed: string | number, unit?: string) {
    const { item, place } = line;
    const said = { amount: doseAmount(typed), unit, isOnly: item !== undefined && this.isOnlyDose(line) };
    this.change(place, typedDose(this.checkIn.state, this.entries[place], item, said));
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

  private itemIn({ item, place }: ItemLine): ItemRow | undefined {
    return item ?? this.itemOf(this.entries[place]);
  }

  /** By how much plus and minus change the amount. */
  correctedBy(line: ItemLine): number {
    const entry = this.entries[line.place];
    return correctedBy({ dose: sizeOf(entry, this.itemIn(line)), unit: entry.unit });
  }

  /** The amount so many times more, or less. */
  corrected(line: ItemLine, count: 1 | -1): number {
    return exact(doseAmount(this.entries[line.place].dose) + count * this.correctedBy(line));
  }

  correct(line: ItemLine, count: 1 | -1) {
    const size = sizeCounted(this.entries[line.place], this.itemIn(line));
    this.change(line.place, { dose: this.corrected(line, count), size });
  }

  // ---------------------------------------------------------------- what was taken already

  /** The check-in as it stands, for whoever decides about its doses. */
  private get doses(): OpenDoses {
    return { checkIn: this.checkIn.state, now: this.now, known: GlobalStore.knownDoses() };
  }

  /** The doses of that day, and whichever are too near to take another one: nobody is to take one twice. */
  takenBefore({ item, name, place }: ItemLine): TakenAmount[] {
    const planId = item?.stack_id ?? this.planId;
    const doses = takenBefore(this.doses, { item, name, entry: this.entries[place] });
    return amountsOf(doses, { planId }, GlobalStore.reminderBook.reminders);
  }

  // ---------------------------------------------------------------- ticking all

  protected timeOfNext(item?: ItemRow): string {
    return item ? timeOfNext(this.doses, item) : this.now;
  }

  /** Of an earlier day, "all" is what was due in the morning and in the evening. */
  tickAll() {
    const before = this.entries;
    super.tickAll();
    for (const dose of this.entries.filter((one) => !before.includes(one))) {
      const item = this.itemOf(dose);
      const place = this.entries.indexOf(dose);
      const left = item ? openTimes(this.doses, item) : [];
      left.forEach((time, count) =>
        this.add(place + count, this.answering({ ...dose, date_time: time.time }, time)),
      );
    }
  }

  isOffNow(item: ItemRow): boolean {
    return isOffNow(this.doses, item);
  }

  private whyLeftOut(item: ItemRow) {
    const plan = this.lines.flatMap((line) => (line.item && line.elsewhere === undefined ? line.item : []));
    return whyLeftOut(this.doses, item, plan);
  }

  /** What another plan has, or none, is for a touch of its own. */
  protected isSettled({ item, elsewhere }: ItemLine): boolean {
    return !item || elsewhere !== undefined || isSettled(this.whyLeftOut(item));
  }

  protected isLeftOut({ item, elsewhere }: ItemLine): boolean {
    return !item || elsewhere !== undefined || this.whyLeftOut(item) !== undefined;
  }
}

const away = (one: DoseTime, time: string): number => Math.abs(timeBetween(one.time, time));
