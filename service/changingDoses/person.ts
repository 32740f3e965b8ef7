// A simulated user who takes a medication. Each method calls the same functions as the screen on which a
// user does this, so the tests cover the app without drawing it.
import { ItemDraft } from '@/components/planItem/ItemDraft';
import {
  editReminderTime,
  deleteReminderTime,
  findResumableDosesFor,
  findReplacementChoicesFor,
} from '@/components/schedule/reminderChanges';
import { showLinkedTimesToast } from '@/components/schedule/showLinkedTimesToast';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { doseOfTime } from '@/domain/basics/doseOfTime';
import { addDays, dayIn, dayText } from '@/domain/basics/dates';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findTimesOn } from '@/domain/planItems/overrides';
import { findItem } from '@/domain/planItems/itemViews';
import { listedItems } from '@/domain/planItems/listedItems';
import { fieldsForNewDose } from '@/domain/planItems/ownAmounts';
import {
  firstDayOf,
  clockOf,
  hasDaysFrom,
  describeRow,
  lastDayOf,
  weekdayFlags,
} from '@/domain/planItems/scheduleRows';
import type { Id, ReminderTime } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { applyScheduleChange, findResumableDoses } from '@/domain/reminders/applyScheduleChange';
import { isDose } from '@/domain/reminders/doseAnswers';
import { dueOn } from '@/domain/reminders/dueOn';
import {
  findReplacementChoices,
  findChoicesForMovedDose,
  withHourOfReplaced,
  type ReplacementChoice,
} from '@/domain/reminders/replacementChoices';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import { toDraft, findProblem, toReminderTime, type ScheduleDraft } from '@/domain/reminders/scheduleDraft';
import { withFirstDay, withRule } from '@/domain/reminders/draftChanges';
import { newDraftBeside } from '@/domain/reminders/newDraftBeside';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import { records } from '@/store/records';

const planId = 1_000_001;
const medicationKind = 'medication' as const;

/** Only the date is faked: promises and timeouts have to go on. */
const timersToKeepReal: FakeableAPI[] = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance']; // prettier-ignore

/** Lets the tests of a file set the date, while timers run as usual. */
export function fakeDateInTests(): void {
  beforeEach(() => jest.useFakeTimers({ doNotFake: timersToKeepReal }));
  afterEach(() => jest.useRealTimers());
}

/** The date of a day, counted from January 1, 2026: 33 is February 2. */
export const jan = (day: number): string => addDays('2026-01-01', day - 1);
/**
 * Counts a day from January 1, 2026: 33 for February 2. The opposite of `jan`; without an argument, for
 * the phone's current day.
 */
export const dayNumberOf = (day = dayText()): number =>
  Array.from({ length: 99 }, (_, count) => count).find((count) => jan(count) === day)!;

const janOrNull = (day: number | null): string | null => (day === null ? null : jan(day));

/** Sets the clock to 6:00 on that day. */
const setMorningOf = (day: number) => jest.setSystemTime(new Date(`${jan(day)}T06:00:00`));

/** A reminder time that begins on Monday, January 5. */
export interface InitialDose {
  clock: string;
  amount: number;
  weekdays?: readonly number[];
  /** The first day of a dose that is taken every other day. */
  everyOtherFrom?: number;
}

/** What the user enters in a reminder's sheet. Missing fields stay as the sheet shows them. */
export interface ScheduleInput {
  amount?: number;
  clock?: string;
  from?: number;
  /** null removes the last day. */
  until?: number | null;
  weekdays?: readonly number[];
  everyOther?: boolean;
  daily?: boolean;
}

/**
 * Names a choice as the tests do: the new dose is taken "instead" of others, "as well", or only "on the
 * other days".
 */
const nameChoice = ({ replaces, yieldsTo }: ReplacementChoice) =>
  yieldsTo ? 'on the other days' : replaces.length > 0 ? 'instead' : 'as well';

type ChoiceName = ReturnType<typeof nameChoice>;

/** The new dose that a question is about, and its medication. */
export interface RequestedDose {
  requested: ReminderTime;
  medication: ItemRow;
}

/** Answers the questions that the app asks when a dose is added. */
export interface QuestionAnswers {
  /** “Take it instead, or as well?” `times` are the reminder times before the change. */
  chooseReplacement: (
    answers: readonly ReplacementChoice[],
    asked: RequestedDose,
    times: readonly ReminderTime[],
  ) => ReplacementChoice;
  /** “And then?” True if the doses in `others` are to be taken again afterwards. */
  shouldResume: (others: readonly ReminderTime[], asked: RequestedDose) => boolean;
}

const findChoice = (answers: readonly ReplacementChoice[], name: ChoiceName) =>
  answers.find((choice) => nameChoice(choice) === name);

/**
 * Selects a reminder by its text in lists ("8:00 20"; the first of several), or by a day and an hour on
 * which it is due.
 */
type ReminderSelector = `${number}:${string} ${number}` | { day: number; clock?: string };

/** A schedule change, and the answer to “And then?”. */
type ChangeWithAnswer = Omit<ScheduleChange, 'resumesPrevious'> & {
  resumesPrevious?: (others: readonly ReminderTime[]) => boolean;
};

/** Resets the journal to one plan without items. */
async function loadEmptyPlan() {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Heart' }]);
    tx.set(planPageKey(planId), { stack_meta: [{ stack_id: planId }], trackers: [] });
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [],
    });
  });
}

/** Describes a reminder time by its hour and its dose: "8:00 20". */
const describeTime = (time: ReminderTime, item: ItemRow): string =>
  `${clockOf(time)!.slice(0, 5).replace(/^0/, '')} ${doseOfTime(time, item).dose}`;

export class Person {
  private openPage?: ItemDraft;
  /** True if the user taps “Only 8:00 PM” when a change has moved other reminder times along. */
  changesOneHourOnly = false;

  constructor(
    /** The ids of the medication and its plan. */
    public id: Id,
    private readonly plan: Id = planId,
  ) {}

  /**
   * Creates a person who has taken these doses since January 5. It is Thursday, January 8. `until` is
   * the medication's last day.
   */
  static async takingDoses<Self extends Person>(
    this: new (id: Id) => Self,
    times: readonly InitialDose[],
    until?: number,
  ): Promise<Self> {
    setMorningOf(5);
    await loadEmptyPlan();
    const end_date = until ? jan(until) : null;
    const tracker_frequency = times.map(({ clock, amount, weekdays, everyOtherFrom }): ReminderTime => ({
      dose_time: `${clock}:00`,
      amount,
      amount_unit: 1,
      ...weekdayFlags((day) => (weekdays ? weekdays.includes(day) : !everyOtherFrom)),
      days_count: everyOtherFrom ? 2 : 0,
      start_date: jan(everyOtherFrom ?? 5),
    }));
    const pill = { ele_name: 'Pill', dose_q1: times[0].amount, dose_u1: 1, start_date: jan(5), end_date };
    const [{ id }] = await planItems.add(medicationKind, [{ ...pill, stack_id: planId, tracker_frequency }]);
    setMorningOf(8);
    return new this(id);
  }

  /**
   * Opens the page of a new medication on Thursday, January 8, with its name and dose filled in, but no
   * reminder times.
   */
  static async enteringMedication(dose_q1: number): Promise<Person> {
    setMorningOf(8);
    await loadEmptyPlan();
    const person = new this(0);
    person.openPage = new ItemDraft(medicationKind, { plan_id: planId });
    person.openPage.change({ ele_name: 'Pill', dose_q1, dose_u1: 1 });
    return person;
  }

  protected get savedItem(): ItemRow {
    return findItem(records, medicationKind, this.id)!;
  }

  private get openedPage(): ItemDraft {
    return (this.openPage ??= new ItemDraft(medicationKind, {
      plan_id: Number(this.plan),
      tracker_id: Number(this.id),
    }));
  }

  get isOnPage(): boolean {
    return this.openPage !== undefined;
  }

  /** Finds a reminder time in a list. Throws if none matches. */
  private findTime(selector: ReminderSelector, times: readonly ReminderTime[], item: ItemRow): ReminderTime {
    const isMatch = (time: ReminderTime) =>
      typeof selector === 'object'
        ? findTimesOn(jan(selector.day), times).includes(time) &&
          clockOf(time) === `${selector.clock ?? clockOf(time)!.slice(0, 5)}:00`
        : hasDaysFrom(time, dayText()) && describeTime(time, item) === selector;
    const found = times.find(isMatch);
    if (!found) throw new Error(`${JSON.stringify(selector)} isn't among ${this.describeStoredTimes()}`);
    return found;
  }

  /** The first and last day of a reminder, as its sheet shows them. `last` is missing if it has none. */
  findPeriod(selector: ReminderSelector): { first: number; last?: number } {
    const item = this.openPage?.item ?? this.savedItem;
    const time = this.findTime(selector, item.tracker_frequency ?? [], item);
    const last = lastDayOf(time);
    return { first: dayNumberOf(firstDayOf(time)), last: last ? dayNumberOf(last) : undefined };
  }

  /** Changes on the medication's page. They are stored by `save`. */
  onPage = {
    change: (selector: ReminderSelector, input: ScheduleInput, resumesPrevious = true) =>
      this.applyChange((times, medication) => {
        const original = this.findTime(selector, times, medication);
        const requested = this.toTime(toDraft(original, new Date(), medication), input, original);
        const answers = findChoicesForMovedDose(original, { requested, medication }, times, new Date());
        return {
          original,
          requested,
          resumesPrevious: () => resumesPrevious,
          ...findChoice(answers, 'instead'),
        };
      }),
    add: (input: ScheduleInput, answer: ChoiceName = 'instead', resumesPrevious = true) => {
      const chooseReplacement = (answers: readonly ReplacementChoice[]) => {
        const choice = findChoice(answers, answer);
        if (!choice) throw new Error(`Nobody can answer “${answer}” in ${this.describeStoredTimes()}`);
        return choice;
      };
      this.onPage.addAsOffered(() => input, { chooseReplacement, shouldResume: () => resumesPrevious });
    },
    /**
     * Adds a reminder time: the sheet proposes values, `chooseInput` returns those that the user
     * changes.
     */
    addAsOffered: (
      chooseInput: (offered: ScheduleDraft) => ScheduleInput,
      { chooseReplacement, shouldResume }: QuestionAnswers,
    ) =>
      this.applyChange((times, medication) => {
        const offeredToday = newDraftBeside({ rows: times, medication }, new Date());
        const input = chooseInput(offeredToday);
        const start = input.from && jan(input.from);
        const offered = start ? newDraftBeside({ rows: times, medication, start }, new Date()) : offeredToday;
        const row = this.toTime(offered, input, null);
        const isHourOffered = clockOf(row) === `${offered.clock}:00`;
        const answers = findReplacementChoices({ requested: row, medication }, times, new Date());
        const answer =
          answers.length > 0 ? chooseReplacement(answers, { requested: row, medication }, times) : undefined;
        const requested = isHourOffered
          ? withHourOfReplaced({ requested: row, medication }, times, answer)
          : row;
        return {
          requested,
          resumesPrevious: (others) => shouldResume(others, { requested, medication }),
          ...answer,
        };
      }),
    remove: (selector: ReminderSelector) =>
      this.applyChange((times, medication) => ({ original: this.findTime(selector, times, medication) })),
    setDose: (dose_q1: number) => this.openedPage.change({ dose_q1 }),
    setFirstDay: (day: number) =>
      this.openedPage.change({
        start_date: jan(day),
        end_date: dayIn(this.openedPage.item.end_date) ?? null,
      }),
    setLastDay: (day: number | null) =>
      this.openedPage.change({
        start_date: dayIn(this.openedPage.item.start_date),
        end_date: janOrNull(day),
      }),
    save: async () => {
      const { openPage } = this;
      this.openPage = undefined;
      if (!openPage?.canSave) return;
      const shown = dayIn(openPage.item.end_date);
      expect(await openPage.save()).toBe(true);
      if (openPage.isNew)
        this.id = listedItems(records, medicationKind, this.plan)[0][formOf(medicationKind).id]!;
      // The page has to show the last day that saving results in.
      expect(dayIn(this.savedItem.end_date)).toBe(shown);
    },
  };

  /**
   * Applies a schedule change to the open page, without saving. The answer to “And then?” counts only if
   * the app would ask that question.
   */
  private applyChange(
    createChange: (times: readonly ReminderTime[], medication: ItemRow) => ChangeWithAnswer,
  ) {
    const { times, medication, saved } = this.openedPage;
    const { resumesPrevious, ...change } = { ...createChange(times, medication!), medication, saved };
    const others = findResumableDoses(times, change, new Date());
    const changeWithAnswer =
      others.length > 0 ? { ...change, resumesPrevious: resumesPrevious?.(others) } : change;
    const changed = applyScheduleChange(times, changeWithAnswer, new Date());
    this.openedPage.setTimes(changed);
    showLinkedTimesToast(changeWithAnswer, times, changed, (onlyThisHour) =>
      this.openedPage.setTimes(onlyThisHour),
    );
    this.answerLinkedTimesToast();
  }

  /**
   * Answers the toast which says that other hours have changed, too: taps “Only 8:00 PM” if
   * `changesOneHourOnly`, else nothing. Forgets all toasts so far.
   */
  private answerLinkedTimesToast() {
    const toasts = jest.mocked(showToast).mock.calls.splice(0);
    const onlyButton = toasts.find(([, options]) => options?.action?.text.startsWith('Only '))?.[1]?.action;
    if (this.changesOneHourOnly) onlyButton?.onPress();
  }

  /**
   * Returns the reminder time that the sheet creates from its proposed values and the user's input.
   * Fails the test if the sheet wouldn't accept them.
   */
  private toTime(offered: ScheduleDraft, input: ScheduleInput, original: ReminderTime | null): ReminderTime {
    const { amount = offered.amount, clock = offered.clock, from, until, weekdays } = input;
    const now = new Date();
    const flags = [0, 1, 2, 3, 4, 5, 6].map((day) => Number(weekdays?.includes(day)));
    const withWeekdays = weekdays
      ? { ...withRule(offered, { kind: 'Weekly' }, offered, now), weekdays: flags }
      : offered;
    const rule = input.everyOther
      ? { kind: 'Days' as const, days: 2 }
      : input.daily && { kind: 'Daily' as const };
    const withInterval = rule ? withRule(withWeekdays, rule, offered, now) : withWeekdays;
    const withStart = from ? withFirstDay(withInterval, jan(from), now) : withInterval;
    const end = until === undefined ? withStart.end : janOrNull(until);
    const draft = { ...withStart, amount, clock, end };
    expect(findProblem(draft, now)).toBeNull();
    return toReminderTime(draft, 'dose_time', original, now);
  }

  /** Changes in the list "Manage reminders". They are stored at once. */
  inList = {
    /**
     * `name` answers “Take it instead, or as well?”, which is asked when a dose moves to the days of
     * another one.
     */
    change: async (
      selector: ReminderSelector,
      input: ScheduleInput,
      resumesPrevious = true,
      name: ChoiceName = 'instead',
    ) => {
      const row = await this.findListRow(selector);
      const requested = this.toTime(toDraft(row.time, new Date(), row.item), input, row.time);
      const answer = findChoice(findReplacementChoicesFor(row, requested), name);
      await editReminderTime(
        row,
        requested,
        findResumableDosesFor(row, requested, answer).length > 0 ? resumesPrevious : undefined,
        answer,
      );
      this.answerLinkedTimesToast();
    },
    remove: async (selector: ReminderSelector) => deleteReminderTime(await this.findListRow(selector)),
  };

  /** Saves the open page, and finds a reminder in the list "Manage reminders". */
  private async findListRow(selector: ReminderSelector) {
    await this.onPage.save();
    const item = this.savedItem;
    const time = this.findTime(selector, item.tracker_frequency ?? [], item);
    return { key: '', kind: medicationKind, planId: this.plan, itemId: this.id, name: 'Pill', item, time };
  }

  /** Enters another dose in a check-in and chooses to keep it: "From now on 22 mg". */
  async changeDoseInCheckIn(dose: number) {
    await this.onPage.save();
    await planItems.edit(medicationKind, {
      id: this.id,
      ...fieldsForNewDose(this.savedItem, { dose, unit: 'mg' }),
    });
  }

  /** Saves the open page, and sets the date. */
  async skipTo(day: number) {
    await this.onPage.save();
    setMorningOf(day);
  }

  /** The doses for which Today asks on a day: "8:00 20 + 20:00 15", or "nothing". */
  dosesOn(day: number): string {
    const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    const due = dueOn(jan(day), reminders).filter(isDose);
    const doses = due.map((reminder) => `${reminder.time.slice(11, 16).replace(/^0/, '')} ${reminder.dose}`);
    return doses.sort((a, b) => parseInt(a) - parseInt(b) || a.localeCompare(b)).join(' + ') || 'nothing';
  }

  /**
   * The due doses from today on, with the days of January on which they change: "8: 8:00 20, 15:
   * nothing".
   */
  describeDoses(until = 40): string {
    const days = Array.from({ length: until - dayNumberOf() + 1 }, (_, count) => dayNumberOf() + count);
    const isChanged = (day: number, place: number) =>
      place === 0 || this.dosesOn(day) !== this.dosesOn(day - 1);
    return days
      .filter(isChanged)
      .map((day) => `${day}: ${this.dosesOn(day)}`)
      .join(', ');
  }

  /** The reminder times as they are stored, for error messages. */
  describeStoredTimes(): string {
    const item = this.openPage?.item ?? this.savedItem;
    const times: ReminderTime[] = item.tracker_frequency ?? [];
    return times.map((time) => `[${describeTime(time, item)} ${describeRow(time)}]`).join(' ');
  }
}
