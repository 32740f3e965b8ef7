import { computed, makeObservable } from 'mobx';
import { ItemsStep, type ItemLine } from '@/components/checkIn/ItemsStep';
import type { TrackerParams } from '@/domain/catalogues/route';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { addDays, dayIn, dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { amountTaken, doseAmount, doseText, doseUnit, oneDose } from '@/domain/basics/doses';
import type { CatalogueMedication, SuggestedItem } from '@/domain/records/catalogueRecords';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { medicationOf } from '@/domain/logs/medicationOf';
import type { AdherenceItem, Id, MedicationReminder } from '@/domain/records/records';
import { isOfEvening } from '@/domain/reminders/looseEntries';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { sameId, sameName } from '@/domain/basics/same';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import GlobalStore from '@/store/GlobalStore';
import { medicationCatalogue } from './catalogue';

/** What the person takes: which of it, how much, and when. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', params);
    makeObservable<this, 'takenThatDay' | 'dueThatDay'>(this, {
      takenThatDay: computed,
      dueThatDay: computed,
    });
  }

  protected catalogue(): readonly TypeaheadItem[] {
    return medicationCatalogue();
  }

  protected newItem(chosen: SuggestedItem, listed?: TypeaheadItem): ItemRow {
    const isOfCatalogue = (chosen as CatalogueMedication).kind !== undefined;
    return medicationFrom((isOfCatalogue ? chosen : (listed ?? chosen)) as CatalogueMedication);
  }

  // ---------------------------------------------------------------- how much

  /** One dose, or as many as the reminder that it answers asks for. */
  protected newEntry(item: ItemRow): CheckInEntry<'medication'> {
    const entry = super.newEntry(item);
    const due = this.nearestDue(recordName(item), entry.reminder_id);
    return due && !due.last_taken ? { ...entry, dose: Number(doseText(amountTaken(due))) } : entry;
  }

  /** One more is the next that is due, with as much as that asks for; else the same again. */
  protected repeated(entry: CheckInEntry<'medication'>): CheckInEntry<'medication'> {
    const copy = super.repeated(entry);
    const next = this.nearest(this.stillOpen(entry.name), this.timeOfNext(entry.name));
    return next && !this.checkIn.isEdit ? { ...copy, dose: Number(doseText(amountTaken(next))) } : copy;
  }

  /** One dose, as the medication's plan has it. */
  usualDose({ item, place }: ItemLine): number | undefined {
    const medication = item ?? (place < 0 ? undefined : this.medicationOf(this.entries[place], this.planId));
    return medication && oneDose(medication.dose_q1, doseUnit(medication.dose_u1)).dose;
  }

  /**
   * So many doses stay so many doses, each as large as the medication now says. Another amount stays as it was typed,
   * and a log of earlier says what was taken then.
   */
  protected followItem(item: ItemRow, before: ItemRow) {
    const [now, former] = [item, before].map(({ dose_q1, dose_u1 }) => oneDose(dose_q1, doseUnit(dose_u1)));
    if (this.checkIn.isEdit || (now.dose === former.dose && now.unit === former.unit)) return;
    const follow = (entry: CheckInEntry<'medication'>) => {
      const doses = Number(doseText(doseAmount(entry.dose) / former.dose));
      if (doses > 0 && Number.isInteger(doses))
        return { ...entry, dose: Number(doseText(doses * now.dose)), unit: now.unit };
      return entry.unit === now.unit ? entry : { ...entry, ...now };
    };
    const isOfItem = ({ name }: CheckInEntry<'medication'>) => sameName(name, recordName(item));
    this.set(this.entries.map((entry) => (isOfItem(entry) ? follow(entry) : entry)));
  }

  /** '' for an amount that nobody knows. */
  setDose(line: ItemLine, dose: string | number) {
    this.change(line.place, { dose: doseAmount(dose) });
  }

  /** The amount with a dose more, or less. */
  withDoses(line: ItemLine, count: number): number {
    const dose = doseAmount(this.entries[line.place].dose);
    return Number(doseText(dose + count * (this.usualDose(line) ?? dose)));
  }

  // ---------------------------------------------------------------- what was taken already

  private medicationOf(dose: AdherenceItem, planId: unknown): MedicationReminder | undefined {
    return medicationOf(dose, planId, GlobalStore.responseArray.supp_reminders);
  }

  /**
   * What is in the journal of the check-in's day, but not in the log that is being changed. A medication may have come
   * from another plan since.
   */
  private get takenThatDay(): AdherenceItem[] {
    const { opened } = this.checkIn.state;
    return GlobalStore.taken
      .dosesOn(dayOf(this.now))
      .filter(({ logId, dose, planId }) => {
        const plan = this.medicationOf(dose, planId)?.stack_id ?? planId;
        return sameId(plan, this.planId) && !sameId(logId, opened?.log_id);
      })
      .map(({ dose }) => dose);
  }

  /** After midnight, what was due last in the evening may be meant as well. */
  private get dueThatDay(): MedicationOccurrence[] {
    const { now: time } = this;
    const dueOn = (day: string) =>
      occurrencesOn(day, GlobalStore.responseArray, GlobalStore.taken).filter(
        (one) => one.reminder_type === 'supp_reminder',
      );
    const evening = dueOn(addDays(dayOf(time), -1)).filter((one) => isOfEvening(one, { time }));
    return [...evening, ...dueOn(dayOf(time))];
  }

  /** The doses of that day, the first one first: nobody is to take or log one twice. */
  takenBefore({ name }: ItemLine): AdherenceItem[] {
    return this.takenThatDay
      .filter((dose) => sameName(dose.name, name))
      .sort((a, b) => String(a.date_time).localeCompare(String(b.date_time)));
  }

  /** What was taken today may stand in the plan in which the medication was before. */
  lastOf(line: ItemLine): LoggedRow | undefined {
    return super.lastOf(line) ?? this.takenBefore(line).at(-1);
  }

  /**
   * Whoever tells of an earlier day has taken each dose when it was due, not at the hour at which they tell of it: the
   * first one that is still open, after those that are entered here.
   */
  protected timeOfNext(name: string): string {
    const { hasOnlyDay, time } = this.checkIn.state;
    if (!hasOnlyDay || dayOf(time) === dayText()) return this.now;
    const [first] = this.stillOpen(name)
      .filter((one) => dayOf(one.time) === dayOf(time))
      .sort((a, b) => a.time.localeCompare(b.time));
    return first?.time ?? this.now;
  }

  /** What is due then and not taken, neither in the journal nor here: each entry answers the one nearest to it. */
  private stillOpen(name: string): MedicationOccurrence[] {
    let open = this.dueThatDay.filter(
      (one) => this.isDoseOf(one, name) && !one.last_taken && !one.isFromBefore,
    );
    for (const { date_time, reminder_id } of this.entries.filter((entry) => sameName(entry.name, name))) {
      const answered = this.nearest(open, String(date_time), reminder_id);
      open = open.filter((one) => one !== answered);
    }
    return open;
  }

  /** It ended before the check-in's day, or begins after it. Who takes it all the same can still tick it. */
  isOffNow({ start_date, end_date }: ItemRow): boolean {
    const day = dayOf(this.now);
    const [start, end] = [dayIn(start_date), dayIn(end_date)];
    return Boolean((start && day < start) || (end && day > end));
  }

  /** It is not taken now, or it was, and the reminder that is nearest to now is not open. */
  protected isSettled(line: ItemLine): boolean {
    if (line.item && this.isOffNow(line.item)) return true;
    const nearest = this.nearestDue(line.name);
    const isOfNight = nearest && dayOf(nearest.time) < dayOf(this.now);
    if (!isOfNight && this.takenBefore(line).length === 0) return false;
    return !nearest || Boolean(nearest.last_taken);
  }

  private isDoseOf(one: MedicationOccurrence, name: string): boolean {
    return sameId(one.stack_id, this.planId) && sameName(one.name, name);
  }

  /** That day's reminder of a medication which led here, else the nearest to now. */
  private nearestDue(name: string, reminderId?: Id | null): MedicationOccurrence | undefined {
    const due = this.dueThatDay.filter((one) => this.isDoseOf(one, name));
    return this.nearest(due, this.timeOfNext(name), reminderId);
  }

  private nearest(
    due: readonly MedicationOccurrence[],
    time: string,
    reminderId?: Id | null,
  ): MedicationOccurrence | undefined {
    const distance = (one: MedicationOccurrence) =>
      Math.abs(timeOf(one.time).getTime() - timeOf(time).getTime());
    const sorted = [...due].sort((a, b) => distance(a) - distance(b));
    return sorted.find(({ reminder_id }) => reminderId && sameId(reminder_id, reminderId)) ?? sorted[0];
  }
}
