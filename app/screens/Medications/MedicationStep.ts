import { computed, makeObservable } from 'mobx';
import { ItemsStep, type ItemLine } from '@/components/checkIn/ItemsStep';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerParams } from '@/domain/catalogues/route';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import { addDays, dayIn, dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { amountTaken, correctedBy, doseAmount, doseText, doseUnit, oneDose } from '@/domain/basics/doses';
import type { CatalogueMedication, SuggestedItem } from '@/domain/records/catalogueRecords';
import { readsAs } from '@/domain/catalogues/displayName';
import { medicationFrom } from '@/domain/catalogues/medicationFrom';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import { lastEntry, type LoggedRow } from '@/domain/logs/loggedLists';
import { medicationOf, medicinesIn } from '@/domain/logs/medicationOf';
import { arePlansOfOnePerson } from '@/domain/plans/persons';
import { isAsNeeded, isOver } from '@/domain/planItems/itemFacts';
import type { AdherenceItem, Id, MedicationReminder, ReminderScheduleRow } from '@/domain/records/records';
import { fallsOn } from '@/domain/planItems/fallsOn';
import { isOfEvening } from '@/domain/reminders/looseEntries';
import { dosesOfOtherDays, occurrencesOn } from '@/domain/reminders/occurrences';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { sameId, sameName } from '@/domain/basics/same';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import { isAhead } from '@/domain/today/timing';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { medicationCatalogue } from './catalogue';

/** What the person takes: which of it, how much, and when. */
export class MedicationStep extends ItemsStep<'medication'> {
  constructor(params?: TrackerParams) {
    super('medication', params);
    makeObservable<this, 'itemsElsewhere' | 'takenThatDay' | 'dueThatDay'>(this, {
      itemsElsewhere: computed,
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

  /** The plan that has the medication. */
  private planOf(name: string): Id | undefined {
    const item = this.itemsElsewhere.find((one) => sameName(recordName(one), name));
    return item ? item.stack_id : this.planId;
  }

  // ---------------------------------------------------------------- how much

  /** One dose, or as many as the reminder that it answers asks for. */
  protected newEntry(item: ItemRow): CheckInEntry<'medication'> {
    const entry = super.newEntry(item);
    const due = this.meantBy(recordName(item), String(entry.date_time), entry.reminder_id);
    return due && !due.last_taken ? { ...entry, ...this.doseFor(due) } : entry;
  }

  /** As much as a reminder asks for, in its unit: that of an earlier day may be another one. */
  private doseFor(due: MedicationOccurrence): Partial<CheckInEntry<'medication'>> {
    const { reminder_id, time, unit } = due;
    return { dose: Number(doseText(amountTaken(due))), unit, meant: { reminder_id, time } };
  }

  /** How much a tick would log. */
  nextDose = (item: ItemRow): Partial<AdherenceItem> => this.newEntry(item);

  /** One more is the next that is due, with as much as that asks for; else the same again. */
  protected repeated(entry: CheckInEntry<'medication'>): CheckInEntry<'medication'> {
    const copy = { ...super.repeated(entry), meant: undefined };
    const next = this.nearest(this.stillOpen(entry.name), this.timeOfNext(entry.name));
    return next && !this.checkIn.isEdit ? { ...copy, ...this.doseFor(next) } : copy;
  }

  /** At another time, it may be meant for another reminder. */
  change(place: number, changes: Partial<CheckInEntry<'medication'>>) {
    if (!changes.date_time) return super.change(place, changes);
    const { name, reminder_id, meant: before } = this.entries[place];
    const due = this.meantBy(name, changes.date_time, reminder_id);
    const isSame = due && before?.time === due.time && sameId(before.reminder_id, due.reminder_id);
    const { meant } = due && (isSame || !due.last_taken) ? this.doseFor(due) : {};
    return super.change(place, { ...changes, meant });
  }

  /** One dose, as the medication's plan has it; nothing where the entry is in another unit. */
  private usualDose({ item, place }: ItemLine): number | undefined {
    const entry = this.entries[place];
    const medication = item ?? this.medicationOf(entry, this.planId);
    const { dose, unit } = oneDoseOf(medication);
    return medication && unit === entry.unit ? dose : undefined;
  }

  /** Nobody has said yet how much one dose is, nor here in what it is counted. */
  lacksUnit({ item, place }: ItemLine): boolean {
    const isUnsaid = item && !this.checkIn.isEdit && doseAmount(item.dose_q1) === 0;
    return Boolean(isUnsaid) && this.entries[place].unit === oneDoseOf(item).unit;
  }

  /**
   * The usual dose is as large as the medication now says, and another amount stays, as those of its times do. In another
   * unit, it is as many doses as before; what was typed in that unit already stays. A log of earlier says what was taken then.
   */
  protected followItem(item: ItemRow, before: ItemRow) {
    const [now, former] = [item, before].map(oneDoseOf);
    if (this.checkIn.isEdit || (now.dose === former.dose && now.unit === former.unit)) return;
    const follow = (entry: CheckInEntry<'medication'>) => {
      if (entry.unit !== former.unit && entry.unit === now.unit) return entry;
      const doses = Number(doseText(doseAmount(entry.dose) / former.dose));
      if (now.unit === former.unit) return doses === 1 ? { ...entry, ...now } : entry;
      const isCounted = doses > 0 && Number.isInteger(doses * 4);
      return { ...entry, ...now, ...(isCounted && { dose: Number(doseText(doses * now.dose)) }) };
    };
    const isOfItem = ({ name }: CheckInEntry<'medication'>) => sameName(name, recordName(item));
    this.set(this.entries.map((entry) => (isOfItem(entry) ? follow(entry) : entry)));
  }

  /** '' for an amount that nobody knows. */
  setDose(line: ItemLine, dose: string | number) {
    this.change(line.place, { dose: doseAmount(dose) });
  }

  /** By how much plus and minus change the amount. */
  correctedBy(line: ItemLine): number {
    const { dose, unit } = this.entries[line.place];
    return correctedBy(this.usualDose(line) ?? doseAmount(dose), unit);
  }

  /** The amount so many times more, or less. */
  corrected(line: ItemLine, count: 1 | -1): number {
    return Number(doseText(doseAmount(this.entries[line.place].dose) + count * this.correctedBy(line)));
  }

  // ---------------------------------------------------------------- what was taken already

  private medicationOf(dose: AdherenceItem, planId: unknown): MedicationReminder | undefined {
    return medicationOf(dose, planId, medicinesIn(GlobalStore.responseArray));
  }

  /**
   * What is in the journal of the check-in's day, but not in the log that is being changed, with the plan of its
   * medication: that may have come from another one since.
   */
  private get takenThatDay(): { dose: AdherenceItem; planId: Id }[] {
    const { opened } = this.checkIn.state;
    return GlobalStore.taken
      .takenOn(dayOf(this.now))
      .filter(({ logId }) => !sameId(logId, opened?.log_id))
      .map(({ dose, planId }) => ({ dose, planId: this.medicationOf(dose, planId)?.stack_id ?? planId }));
  }

  private get dueThatDay(): MedicationOccurrence[] {
    return this.dueAt(this.now);
  }

  /**
   * What a dose taken then may be meant for. After midnight, that may be what was due last in the evening; of what is
   * taken every few days, one that was missed, or the next one.
   */
  private dueAt(time: string): MedicationOccurrence[] {
    const { responseArray: reminders, taken } = GlobalStore;
    const dueOn = (day: string) =>
      occurrencesOn(day, reminders, taken).filter((one) => one.reminder_type === 'supp_reminder');
    const evening = dueOn(addDays(dayOf(time), -1)).filter((one) => isOfEvening(one, { time }));
    const others = dosesOfOtherDays(time, reminders, taken).filter((one) => !isOfEvening(one, { time }));
    return [...others, ...evening, ...dueOn(dayOf(time))];
  }

  /** The doses of that day, the first one first: nobody is to take or log one twice. */
  takenBefore({ name }: ItemLine): AdherenceItem[] {
    const plan = this.planOf(name);
    return this.takenThatDay
      .filter(({ dose, planId }) => sameName(dose.name, name) && sameId(planId, plan))
      .map(({ dose }) => dose)
      .sort((a, b) => String(a.date_time).localeCompare(String(b.date_time)));
  }

  /** What was taken today may stand in the plan in which the medication was before. */
  lastOf(line: ItemLine): LoggedRow | undefined {
    const here = super.lastOf(line);
    if (line.elsewhere === undefined) return here ?? this.takenBefore(line).at(-1);
    const there = lastEntry(logBook, 'medication', line.name, line.elsewhere);
    return String(there?.date_time ?? '') > String(here?.date_time ?? '') ? there : here;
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
  isOffNow(item: ItemRow): boolean {
    const day = dayOf(this.now);
    const start = dayIn(item.start_date);
    const isOutside = (start && day < start) || isOver(item, day);
    // A pause that was planned since leaves earlier days as they were.
    const wasDue = (one: MedicationOccurrence) => sameId(one.id, item.id) && dayOf(one.time) === day;
    return Boolean(isOutside) && !this.dueThatDay.some(wasDue);
  }

  /**
   * Whoever ticks all means what they take each day by now. Not what is for another plan, taken when it is needed, not due
   * today or only hours later, nor what they have taken already.
   */
  protected isSettled(line: ItemLine): boolean {
    const { item } = line;
    if (line.elsewhere !== undefined || (item && this.isOffNow(item))) return true;
    const time = this.timeOfNext(line.name);
    const due = this.meantBy(line.name, time);
    // On an earlier day, it may have had times.
    if (!due)
      return (
        this.isOfOtherDays(item) || Boolean(item && isAsNeeded(item)) || this.takenBefore(line).length > 0
      );
    const isInOpenedLog = sameId(due.log_id, this.checkIn.state.opened?.log_id);
    const isOfOtherDay = dayOf(due.time) !== dayOf(time) && !isOfEvening(due, { time });
    return isOfOtherDay || isAhead(due, timeOf(time)) || Boolean(due.last_taken && !isInOpenedLog);
  }

  /** It has times, and none of them falls on the check-in's day. */
  private isOfOtherDays(item: ItemRow | undefined): boolean {
    const times: ReminderScheduleRow[] = item?.tracker_frequency ?? [];
    return times.length > 0 && !times.some((time) => fallsOn(time, dayOf(this.now)));
  }

  private isDoseOf(one: MedicationOccurrence, name: string): boolean {
    return sameId(one.stack_id, this.planOf(name)) && sameName(one.name, name);
  }

  /**
   * Which reminder of a medication a dose taken then is meant for: the one that led here, else the nearest. Hours before
   * that, it is rather the last one that is open.
   */
  private meantBy(name: string, time: string, reminderId?: Id | null): MedicationOccurrence | undefined {
    const all = dayOf(time) === dayOf(this.now) ? this.dueThatDay : this.dueAt(time);
    const due = all.filter((one) => this.isDoseOf(one, name));
    const nearest = this.nearest(due, time, reminderId);
    if (!nearest || !isAhead(nearest, timeOf(time)) || sameId(nearest.reminder_id, reminderId))
      return nearest;
    const open = due.filter((one) => one.time <= time && !one.last_taken && !one.isFromBefore);
    return this.nearest(open, time) ?? nearest;
  }

  private nearest(
    due: readonly MedicationOccurrence[],
    time: string,
    reminderId?: Id | null,
  ): MedicationOccurrence | undefined {
    const distance = (one: MedicationOccurrence) => Math.abs(hoursFrom(time, one.time));
    const sorted = [...due].sort((a, b) => distance(a) - distance(b));
    return sorted.find(({ reminder_id }) => reminderId && sameId(reminder_id, reminderId)) ?? sorted[0];
  }
}

const oneDoseOf = ({ dose_q1, dose_u1, dose_form }: ItemRow = {}) =>
  oneDose(dose_q1, doseUnit(dose_u1), dose_form);

const hoursFrom = (from: string, to: string): number =>
  (timeOf(to).getTime() - timeOf(from).getTime()) / 3_600_000;
