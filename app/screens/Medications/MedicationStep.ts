import { ItemsStep } from '@/components/checkIn/ItemsStep';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import { getSizeAfterCounting, getSingleDose, getFieldsOfTypedAmount } from '@/domain/checkIn/doseAmounts';
import {
  getFieldsForChoice,
  findItemOfDose,
  findDoseTimes,
  type CheckInDose,
  type DoseTimeChoice,
} from '@/domain/checkIn/assignDoses';
import { findFirstDoses, isUnclearIfTaken, type FirstDose } from '@/domain/checkIn/newItems';
import { previewNewUsualDose, type NewUsualDose } from '@/domain/checkIn/newUsualDose';
import { isOutsidePeriod, findRecentDoses, type DoseContext } from '@/domain/checkIn/tickAll';
import { parseTime } from '@/domain/basics/dates';
import { doseIncrement, parseAmount, roundFloat } from '@/domain/basics/doses';
import { sameName } from '@/domain/basics/same';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import { splitTypedName } from '@/domain/catalogues/findStrength';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { findNewestEntries } from '@/domain/logs/loggedLists';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { AdherenceItem, MedicationReminder } from '@/domain/records/records';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { getEarlyQuestion, isTooEarly, nameAndTime } from '@/domain/today/timing';
import type { DoseTime } from '@/domain/reminders/doseTimes';
import { toTakenAmounts } from '@/domain/reminders/otherDoses';
import type { TakenAmount } from '@/domain/reminders/takenTexts';
import GlobalStore from '@/store/GlobalStore';
import { findUsualDose } from '@/store/catalogues';
import { itemLogs } from '@/store/logsOf';
import { findAnsweredReminder, medicationRules } from './medicationRules';
import { showChangedAmountToast } from './showChangedAmountToast';

/** The view model of the check-in's medication step. Its decisions about items are in `medicationRules`. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', medicationRules, params);
  }

  /** The open check-in with the known doses, as the functions of `domain/checkIn` need it. */
  get doseContext(): DoseContext {
    return { checkIn: this.checkIn.state, now: this.now, known: GlobalStore.knownDoses() };
  }

  // ---------------------------------------------------------------- the reminder that a dose answers

  /**
   * Returns the reminder that a tick would answer more than four hours early; undefined if the tick
   * isn't that early. The reminder wouldn't ring any more, so the user is asked first.
   */
  findEarlyReminder({ item }: ItemLine): MedicationOccurrence | undefined {
    const due = item && findAnsweredReminder(this.doseContext, this.createBaseEntry(item), item);
    return due && isTooEarly(due.reminder, new Date()) ? due.reminder : undefined;
  }

  /** The question to ask before a tick that is hours ahead of its reminder; undefined for any other tick. */
  getEarlyQuestion(line: ItemLine): { title: string; text: string } | undefined {
    const early = this.findEarlyReminder(line);
    if (!early) return undefined;
    return {
      title: nameAndTime(early, parseTime(this.now)),
      text: getEarlyQuestion(early, GlobalStore.reminderBook),
    };
  }

  /** Returns the medication of a dose, in this plan or another one. Undefined if no plan has it. */
  private findItemOfDose(dose: CheckInDose): MedicationReminder | undefined {
    return findItemOfDose(dose, this.planId, GlobalStore.knownDoses());
  }

  /** The reminders that a dose may answer: those that were open at its time, the next one, and the current choice. */
  findReminderChoices({ place }: ItemLine): DoseTimeChoice[] {
    const dose = this.entries[place];
    const item = this.findItemOfDose(dose);
    if (!item) return [];
    const time = String(dose.date_time);
    // Include skipped reminders: the user may have taken the dose after all.
    const known = { ...GlobalStore.knownDoses(), isSkipped: undefined };
    const times = findDoseTimes(this.checkIn.state, item.id, time, known, dose);
    const next = times.find((choice) => choice.isOpen && choice.time > time);
    return times.filter(
      (choice) => choice.isNamed || (choice.isOpen && (choice.time <= time || choice === next)),
    );
  }

  /**
   * Stores which reminder time the user has chosen for the dose. Without a time, it becomes an extra
   * dose. The amount changes with it, unless the user has entered one.
   */
  chooseReminder({ place }: Pick<ItemLine, 'place'>, time: DoseTime | undefined) {
    const { checkIn, known } = this.doseContext;
    const fields = getFieldsForChoice(checkIn, this.entries[place], time, known);
    this.changeOnly(place, { ...fields, hasChosenReminder: true });
  }

  // ---------------------------------------------------------------- "Have you already taken it?"

  /**
   * A medication that was added to the plan in this check-in, if it is unclear whether a dose was taken, too. It is clear if
   * the user has chosen the time of the dose, or has ticked a further one.
   */
  get unconfirmedLine(): ItemLine | undefined {
    return this.lines.find(
      (line) =>
        line.item &&
        line.place >= 0 &&
        isUnclearIfTaken(this.entries[line.place], line.item) &&
        !this.isTimeChosen(line) &&
        !this.lines.some(({ item, isRepeat }) => isRepeat && item === line.item),
    );
  }

  /**
   * The possible answers to the question: the doses of the added medication that the user may have
   * taken.
   */
  findFirstDoses({ item, place }: ItemLine): FirstDose[] {
    const { checkIn, known } = this.doseContext;
    const dose = this.entries[place];
    const time = String(dose.date_time);
    return findFirstDoses(time, findDoseTimes(checkIn, item!.id, time, known, dose));
  }

  /**
   * Stores which dose was taken. Removing `joined` ends the question. Removing `inPlaceOf` keeps the dose of
   * the medication's page: without `joined`, two puffs entered with plus would offer "From now on 1 inhalation".
   * Without `isFromNowOn`, an amount that is typed next is only for this time.
   */
  confirmTaken({ place }: ItemLine, { time }: FirstDose) {
    this.chooseReminder({ place }, time);
    this.changeOnly(place, { joined: undefined, inPlaceOf: undefined, isFromNowOn: undefined });
    this.tellChangedAmount();
  }

  /** Unticks the medication. A later tick counts as a dose and isn't questioned. */
  confirmNotTaken(line: ItemLine) {
    this.changeOnly(line.place, { joined: undefined });
    this.toggleTick(line);
  }

  // ---------------------------------------------------------------- the amount

  /** Also finds medications whose name has a dose, from earlier versions: "Follitropin 225 units" by "Follitropin". */
  findLineNamed(name: string): ItemLine | undefined {
    const isNamedWithDose = (line: ItemLine) => hasSameMeaning(splitTypedName(line.name).name, name);
    return super.findLineNamed(name) ?? this.lines.find(isNamedWithDose);
  }

  /** Of several rows of a medication, returns the one with the typed dose, or the one whose amount lacks a unit. */
  findLineOf(chosen: SuggestedItem): ItemLine | undefined {
    const named = super.findLineOf(chosen);
    if (!named?.item) return named;
    const hasTypedDose = (line: ItemLine) => {
      const entry = this.entries[line.place] ?? this.createEntry(line.item!);
      const typed = this.findTypedFields(chosen, line, entry);
      return typed !== undefined && typed.dose === undefined;
    };
    const others = this.lines.filter(
      ({ key, item, name, otherPlan }) =>
        item && key !== named.key && otherPlan === named.otherPlan && sameName(name, named.name),
    );
    if (others.length === 0 || hasTypedDose(named)) return named;
    const typedRows = others.filter(hasTypedDose);
    const lacksUnit = ({ place }: ItemLine) => this.entries[place]?.typed !== undefined;
    return typedRows.find(({ place }) => place < 0) ?? typedRows[0] ?? others.find(lacksUnit) ?? named;
  }

  /** The dose that a tick would log. */
  getNextDose = (item: ItemRow): Partial<AdherenceItem> => this.createEntry(item);

  /** True for the first dose of a medication in this check-in. In a saved entry, only if no other log has a dose of it. */
  private isOnlyDose(line: ItemLine): boolean {
    const { name, isRepeat, otherPlan } = line;
    if (isRepeat || !this.checkIn.isEdit) return !isRepeat;
    const isOfItem = this.createEntryFilter(line);
    const logged = findNewestEntries(itemLogs(otherPlan ?? this.planId), 'medication', name);
    return logged.filter((entry) => isOfItem(entry.item)).length === 1;
  }

  /**
   * Sets the taken amount; '' if it is unknown. `unit` is set if the amount comes with one, as from
   * "Last time 15 mg". Without a clear unit, the amount waits in `typed` until the user chooses one.
   */
  setAmount(line: ItemLine, typed: string | number, unit?: string) {
    const entry = this.entries[line.place];
    const change = () => this.change(line.place, this.getAmountFields(line, entry, parseAmount(typed), unit));
    // A chosen unit only completes the amount that was typed before.
    if (entry.typed !== undefined && unit) this.changeWhileAdding(line, change);
    else change();
  }

  /**
   * Returns the fields of an amount that the user has entered. It may also become the medication's usual dose when the
   * check-in is saved (see `findNewUsualDose`).
   */
  getAmountFields(line: ItemLine, entry: CheckInDose, amount: number, unit?: string): Partial<CheckInDose> {
    const { item, name } = line;
    const isOnly = item !== undefined && this.isOnlyDose(line);
    const input = { amount, unit, usual: findUsualDose(name), isOnly };
    return getFieldsOfTypedAmount(this.checkIn.state, entry, item, input);
  }

  /** The entered amount, if it can become the medication's usual dose: "From now on 75 mg". */
  findNewUsualDose({ item, place }: ItemLine): NewUsualDose | undefined {
    return item && place >= 0 ? previewNewUsualDose(this.entries[place], item) : undefined;
  }

  /**
   * Switches "From now on 75 mg" on or off. If it is on, the plan gets the amount when the check-in is
   * saved.
   */
  toggleNewUsualDose(line: ItemLine) {
    this.changeOnly(line.place, { isFromNowOn: !this.findNewUsualDose(line)?.isOn });
  }

  /**
   * Returns the row's medication. Also finds one that the step doesn't list, such as an ended one of another
   * plan.
   */
  private findItemOfLine({ item, place }: ItemLine): ItemRow | undefined {
    return item ?? this.findItemOfDose(this.entries[place]);
  }

  /** The amount that plus and minus add or subtract; 0 if no dose is known. */
  getAmountStep(line: ItemLine): number {
    const entry = this.entries[line.place];
    return doseIncrement({ dose: getSingleDose(entry, this.findItemOfLine(line)), unit: entry.unit });
  }

  /** Computes the amount after plus (1) or minus (-1), without changing it. May be 0 or less. */
  getAdjustedAmount(line: ItemLine, direction: 1 | -1): number {
    return roundFloat(parseAmount(this.entries[line.place].dose) + direction * this.getAmountStep(line));
  }

  /** Applies plus (1) or minus (-1) to the amount. */
  adjustAmount(line: ItemLine, direction: 1 | -1) {
    const size = getSizeAfterCounting(this.entries[line.place], this.findItemOfLine(line));
    this.change(line.place, { dose: this.getAdjustedAmount(line, direction), size });
  }

  /** The first dose of a new medication, as it was before the user entered on its page when it is taken. */
  private doseBeforePage?: CheckInDose;

  /**
   * Called when the user returns from the page on which they have entered when a new medication is taken.
   * `dose` is its ticked dose as it was before.
   */
  checkAmountAfterPage(dose: CheckInDose | undefined) {
    this.doseBeforePage = dose;
    this.tellChangedAmount();
  }

  /**
   * Shows "250 mg taken at 12:36 PM" if the first dose now has the amount of the medication's page. Only the
   * user knows whether they have corrected it there, or took 500 mg today and take 250 mg from now on: the
   * button "500 mg" restores the former amount. Waits until "Have you already taken it?" is answered.
   */
  private tellChangedAmount() {
    const before = this.doseBeforePage;
    if (!before || this.unconfirmedLine) return;
    this.doseBeforePage = undefined;
    const findLineOfDose = () =>
      this.lines.find(
        ({ item, place, isRepeat }) =>
          item && place >= 0 && !isRepeat && medicationRules.isOfItem!(before, item),
      );
    const line = findLineOfDose();
    if (!line) return;
    showChangedAmountToast(before, this.entries[line.place], () => {
      const lineNow = findLineOfDose();
      if (lineNow) this.setAmount(lineNow, parseAmount(before.dose), before.unit);
    });
  }

  // ---------------------------------------------------------------- earlier doses

  /**
   * Changes fields of a dose. If the user has unfolded its row, a new time or notes may be meant for the logged dose, so
   * that `doseQuestions` still asks about it.
   */
  change(place: number, changes: Partial<CheckInDose>) {
    const { unfolded } = this.checkIn.doseQuestions;
    const firstTime = unfolded.get(this.entries[place]);
    super.change(place, changes);
    const isCorrection = Object.keys(changes).every((field) => field === 'date_time' || field === 'notes');
    if (firstTime && isCorrection) unfolded.set(this.entries[place], firstTime);
  }

  /**
   * Returns the logged doses that may make this a double one: those of the same day, and others that are
   * too recent to take the next one.
   */
  findRecentDoses({ item, name, place }: ItemLine): TakenAmount[] {
    const planId = item?.stack_id ?? this.planId;
    const entry = this.entries[place];
    // An entry for another day is compared with the doses of that day.
    const now = entry && !this.isOfCheckInDay(entry) ? String(entry.date_time) : this.now;
    const doses = findRecentDoses({ ...this.doseContext, now }, { item, name, entry });
    return toTakenAmounts(doses, { planId }, GlobalStore.reminderBook.reminders);
  }

  /** True if the medication was taken and nothing is due now, whichever plan it belongs to. */
  isDone(line: ItemLine): boolean {
    return (
      this.findRecentDoses(line).length > 0 && medicationRules.tickAllExclusion!(line, this) === 'settled'
    );
  }

  /**
   * True if the medication ended before the check-in's day, or begins after it. The user can still tick it.
   */
  isOutsidePeriod(item: ItemRow): boolean {
    return isOutsidePeriod(this.doseContext, item);
  }
}
