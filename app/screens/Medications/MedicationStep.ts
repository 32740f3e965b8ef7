import { ItemsStep } from '@/components/checkIn/ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import { sizeCounted, sizeOf, typedDose } from '@/domain/checkIn/doseAmounts';
import { chosenFor, itemOfDose, timesFor, type CheckInDose, type TimeOfDose } from '@/domain/checkIn/doseFor';
import { firstDoses, mayBeOnlyAdded, type FirstDose } from '@/domain/checkIn/firstTimes';
import { offeredDose, type NewDose } from '@/domain/checkIn/newDose';
import { isOffNow, takenBefore, type OpenDoses } from '@/domain/checkIn/tickedTogether';
import { timeOf } from '@/domain/basics/dates';
import { correctedBy, doseAmount, exact } from '@/domain/basics/doses';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { findNewestEntries } from '@/domain/logs/loggedLists';
import type { AdherenceItem, MedicationReminder } from '@/domain/records/records';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { earlyText, isAhead, nameAndTime } from '@/domain/today/timing';
import type { DoseTime } from '@/domain/reminders/doseTimes';
import { toTakenAmounts } from '@/domain/reminders/otherDoses';
import type { TakenAmount } from '@/domain/reminders/takenTexts';
import GlobalStore from '@/store/GlobalStore';
import { itemLogs } from '@/store/logsOf';
import { answeredBy, medicationRules } from './medicationRules';

/** What the person takes: which of it, how much, and when. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', medicationRules, params);
  }

  /** The check-in as it stands, for whoever decides about its doses. */
  get doses(): OpenDoses {
    return { checkIn: this.checkIn.state, now: this.now, known: GlobalStore.knownDoses() };
  }

  // ---------------------------------------------------------------- what it is for

  /** What a tick would answer long before it is due: nothing rings then. */
  earlyDose({ item }: ItemLine): MedicationOccurrence | undefined {
    const due = item && answeredBy(this.doses, this.usualEntry(item), item);
    return due && isAhead(due.reminder, new Date()) ? due.reminder : undefined;
  }

  /** What is asked about that first. */
  earlyQuestion(line: ItemLine): { title: string; text: string } | undefined {
    const early = this.earlyDose(line);
    if (!early) return undefined;
    return {
      title: nameAndTime(early, timeOf(this.now)),
      text: earlyText(early, GlobalStore.reminderBook),
    };
  }

  private itemOf(dose: CheckInDose): MedicationReminder | undefined {
    return itemOfDose(dose, this.planId, GlobalStore.knownDoses());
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
    const { checkIn, known } = this.doses;
    this.put(place, chosenFor(checkIn, this.entries[place], time, known));
  }

  // ---------------------------------------------------------------- whether it was taken at all

  /** What joined the plan here, and may only have been added. Whoever has said when they took it has taken it. */
  get onlyAdded(): ItemLine | undefined {
    return this.lines.find(
      (line) =>
        line.item &&
        line.place >= 0 &&
        mayBeOnlyAdded(this.entries[line.place], line.item) &&
        !this.isTimeChosen(line),
    );
  }

  /** What they may have taken of it. */
  firstDoses({ item, place }: ItemLine): FirstDose[] {
    const { checkIn, known } = this.doses;
    const dose = this.entries[place];
    const time = String(dose.date_time);
    return firstDoses(time, timesFor(checkIn, item!.id, time, known, dose));
  }

  /** Now somebody has said it, and isn't asked again. */
  sayTaken({ place }: ItemLine, { time }: FirstDose) {
    this.chooseTime({ place }, time);
    this.put(place, { joined: undefined });
  }

  /** Whoever ticks it after that has taken it. */
  sayNotTaken(line: ItemLine) {
    this.put(line.place, { joined: undefined });
    this.toggle(line);
  }

  // ---------------------------------------------------------------- how much

  /** How much a tick would log. */
  nextDose = (item: ItemRow): Partial<AdherenceItem> => this.newEntry(item);

  /** Whether it is the medication's only dose here, and in a saved log the only one of all. */
  private isOnlyDose(line: ItemLine): boolean {
    const { name, isMore, elsewhere } = line;
    if (isMore || !this.checkIn.isEdit) return !isMore;
    const isIts = this.loggedOf(line);
    const logged = findNewestEntries(itemLogs(elsewhere ?? this.planId), 'medication', name);
    return logged.filter((one) => isIts(one.item)).length === 1;
  }

  /** Says how much it was; '' for an amount that nobody knows. */
  typeDose(line: ItemLine, typed: string | number, unit?: string) {
    const { item, place } = line;
    const said = { amount: doseAmount(typed), unit, isOnly: item !== undefined && this.isOnlyDose(line) };
    this.change(place, typedDose(this.checkIn.state, this.entries[place], item, said));
  }

  /** What a line offers as its medication's dose from now on. */
  newDose({ item, place }: ItemLine): NewDose | undefined {
    return item && place >= 0 ? offeredDose(this.entries[place], item) : undefined;
  }

  switchNewDose(line: ItemLine) {
    this.put(line.place, { isFromNowOn: !this.newDose(line)?.isOn });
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

  /** The doses of that day, and whichever are too near to take another one: nobody is to take one twice. */
  takenBefore({ item, name, place }: ItemLine): TakenAmount[] {
    const planId = item?.stack_id ?? this.planId;
    const entry = this.entries[place];
    // What was entered for another day stands beside the doses of that one.
    const now = entry && !this.isOfDay(entry) ? String(entry.date_time) : this.now;
    const doses = takenBefore({ ...this.doses, now }, { item, name, entry });
    return toTakenAmounts(doses, { planId }, GlobalStore.reminderBook.reminders);
  }

  isOffNow(item: ItemRow): boolean {
    return isOffNow(this.doses, item);
  }
}
