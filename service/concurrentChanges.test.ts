import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText, timeText } from '@/domain/basics/dates';
import { findChartGoals, goalsOf, createGoalsRequest, goalTextOf } from '@/domain/plans/goals';
import { checkInFromLog } from '@/domain/checkIn/logs';
import { entriesOf, withEntries, withTime, type CheckIn } from '@/domain/checkIn/checkIn';
import { logKindOf } from '@/domain/logKinds';
import { createExerciseTimes } from '@/domain/logKinds/descriptionParts';
import { isEmptyLog } from '@/domain/logs/logIndex';
import { moveLog } from '@/domain/logs/moveLog';
import { saveCheckIn } from '@/domain/changes/checkInChanges';
import { addLog, answerReminder, updateLog, undoAnswer, type LogRef } from '@/domain/changes/logChanges';
import { addItems, editItem, removeItem, reorderItems } from '@/domain/changes/itemChanges';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { reminderAmountsText } from '@/domain/planItems/itemState';
import { itemsOf } from '@/domain/planItems/itemViews';
import { removePlan } from '@/domain/changes/removePlan';
import type { LogEntry, ReminderTime } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { noReminder } from '@/domain/reminders/doseTimes';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import type { DayReminder, MedicationOccurrence } from '@/domain/records/dayReminders';
import { longDateText } from '@/i18n/dates';
import { removedPlanPrefix } from '@/services/journal/Journal';
import { JournalTransaction } from '@/services/journal/JournalTransaction';
import { lostText } from '@/services/refusalText';
import { JournalService } from './journalService';
import { Phone, type NetworkFault } from './testPhone';

const account = { email: 'anna@example.com', password: 'long-enough' };
const today = dayText();
const time = `${today} 08:00:00`;
const now = new Date();
const daily = {
  ...weekdayFlags(() => true),
  plan_time: '08:00:00',
  dose_time: '08:00:00',
  start_date: today,
};
const dailyAt = (clock: string) => ({ ...daily, plan_time: clock, dose_time: clock });

const newPlan = (randomId: number, name: string) => ({
  path: apiEndpoints.CREATE_PLAN_ENDPOINT,
  data: {
    name,
    desc: '',
    img: 'image.png',
    type: '9',
    conditions: [],
    randomId,
  },
  local: { time, userId: 100001 },
});
const renamePlan = (stack_id: number, new_name: string) => ({
  path: apiEndpoints.UPDATE_PLAN_INFO,
  data: { stack_id, new_name },
});

/** What a user can do on one phone. There is a plan with a few items. */
class PhoneUser {
  constructor(
    readonly phone: Phone,
    private readonly trouble: NetworkFault | undefined,
  ) {}

  tap(recipe: (tx: JournalTransaction) => unknown): Promise<void> {
    return this.phone.journal.change('local', (tx) => void recipe(tx));
  }

  /** Sends and fetches on a connection that fails the given number of times. */
  async sync(times = 1): Promise<void> {
    this.phone.networkFaults = this.trouble ? Array(times).fill(this.trouble) : [];
    await this.phone.sync.sendAndRefresh();
    this.phone.networkFaults = [];
  }

  plans = (): { id: number; name: string }[] =>
    this.phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  planId = (name = 'Plan'): number => this.plans().find((plan) => plan.name === name)!.id;
  pills = (plan = 'Plan'): ItemRow[] =>
    itemsOf(new JournalTransaction(this.phone.journal), 'medication', this.planId(plan));
  pill = (): ItemRow => this.pills().find(({ ele_name }) => ele_name === 'Iron')!;
  walks = (plan = 'Plan'): ItemRow[] =>
    itemsOf(new JournalTransaction(this.phone.journal), 'activity', this.planId(plan));
  notes = (): string[] =>
    this.phone
      .logs()
      .map(({ msg }) => msg)
      .filter(Boolean)
      .sort();
  doses = (): string[] => this.phone.logs().flatMap(({ adherence }) => adherence.map(({ name }) => name));

  reminder(name = 'Iron'): DayReminder {
    const { journal } = this.phone;
    const all = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    return occurrencesOn(today, { reminders: all, taken: createTakenIndex(() => []) }).find((reminder) =>
      JSON.stringify(reminder).includes(`"${name}"`),
    )!;
  }

  addPill = (name: string, more: ItemRow = {}) =>
    this.tap((tx) =>
      addItems(
        tx,
        'medication',
        [
          {
            stack_id: this.planId(),
            ele_name: name,
            dose_q1: 1,
            dose_u1: 1,
            total_doses: 1000,
            refill_status: 1,
            tracker_frequency: [daily],
            ...more,
          },
        ],
        now,
      ),
    );
  addWalk = (name: string) =>
    this.tap((tx) =>
      addItems(
        tx,
        'activity',
        [
          {
            stack_id: this.planId(),
            type_name: name,
            tracker_plan_frequency: [],
          },
        ],
        now,
      ),
    );
  /** Answers a medication reminder, and returns the new logs. */
  async takeDose(name?: string, minutesBefore = 0): Promise<LogRef[]> {
    const at = new Date(now.getTime() - minutesBefore * 60_000);
    let newLogs: LogRef[] = [];
    await this.tap((tx) => (newLogs = answerReminder(tx, this.reminder(name), undefined, at)));
    return newLogs;
  }
  undoDose = (name?: string, newLogs?: LogRef[]) =>
    this.tap((tx) => undoAnswer(tx, this.reminder(name), newLogs));
  editPill = (fields: object) =>
    this.tap((tx) => editItem(tx, 'medication', { id: this.pill().id, ...fields }));
  logNote = (msg: string) =>
    this.tap((tx) => {
      const id = addLog(tx, { kind: 'fluid', entry: { name: 'Tea' }, planId: this.planId(), time }, now);
      updateLog(tx, id, (log) => ({ ...log, msg }));
    });
  editLog = (change: (log: any) => any) =>
    this.tap((tx) => updateLog(tx, this.phone.logs()[0].log_id, change));
  /** Opens the newest log in the check-in, and saves it after `change`. */
  editInCheckIn = async (change: (checkIn: CheckIn) => CheckIn | Promise<CheckIn>) => {
    const changed = await change(checkInFromLog(this.phone.logs()[0]));
    await this.tap((tx) => saveCheckIn(tx, changed, this.planId(), now));
  };
  setGoals = (values: Record<string, string>) =>
    this.tap((tx) => {
      const changedGoals = goalsOf(tx, this.planId()).filter(({ name }) => name in values);
      const data = createGoalsRequest(tx, new Map(changedGoals.map(({ id, name }) => [id, values[name]])));
      tx.write({ path: 'api/goals/save_goals', data });
    });
  changeSetting = (fields: object) => this.tap((tx) => tx.write({ path: 'api/user/settings', data: fields }));
  settings = () => this.phone.journal.get(apiEndpoints.GET_USER_SETTINGS)![0];
}

async function startPhones(
  trouble: NetworkFault | undefined,
): Promise<[PhoneUser, PhoneUser, () => Promise<PhoneUser>]> {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  await service.addAccount({ ...account, name: 'Anna' });
  const signedIn = async () => {
    const phone = await new Phone(service).start();
    await phone.signIn(account.email, account.password);
    return new PhoneUser(phone, trouble);
  };
  const first = await signedIn();
  await first.tap((tx) => tx.write(newPlan(1_900_000_001, 'Plan')));
  await first.addPill('Iron');
  await first.addWalk('Walk');
  await first.addWalk('Run');
  expect(await first.phone.sync.sendAndRefresh()).toBe('done');
  return [first, await signedIn(), signedIn];
}

interface Case {
  name: string;
  play(first: PhoneUser, other: PhoneUser): Promise<unknown>;
  /** Reads what has to be equal on both phones and on a newly signed-in one. */
  read(person: PhoneUser): unknown;
  expected: unknown;
}

/** Gives the first new record the same local id each time. */
async function withSameRandomId(make: () => Promise<unknown>): Promise<void> {
  const random = jest.spyOn(Math, 'random').mockReturnValueOnce(0.5);
  await make();
  random.mockRestore();
}

const mood = (moodNotes: string) => ({ value: 7, moodNotes, moodDate: time });
const tea = (notes: string) => ({ ...logKindOf('fluid').empty(time), name: 'Tea', notes });
const massage = (notes: string) => ({ ...logKindOf('therapy').empty(time), therapy: 'Massage', notes });
/**
 * Returns blood pressure and weight as the check-in logs them: in the log's own fields, and as measurements
 * of the plan.
 */
const measurementFields = (bp_top: number, weight: number) => ({
  bp_top,
  bp_bottom: 80,
  weight,
  custom_fields: [
    { id: 1, name: 'backend_bp', value: { top: bp_top, bottom: 80 } },
    { id: 2, name: 'backend_weight', value: weight },
  ].map((value) => ({ ...logKindOf('measurement').empty(time), ...value })) as LogEntry['custom_fields'],
});

const yesterday = addDays(today, -1);
/** Describes the phone's logs in a few words. */
const contentOf = (person: PhoneUser) =>
  person.phone
    .logs()
    .filter((log) => !isEmptyLog(log))
    .map((log) => [
      log.date_time.slice(0, 10),
      log.msg,
      ...log.adherence.map(({ name, dose, date_time }) => `${name} ${dose} ${date_time}`),
      ...log.fluids_data.map(({ notes, dose_quant, start_time }) => `${notes} ${dose_quant} ${start_time}`),
      ...log.custom_fields.map(({ name, value, notes }) => `${name} ${value} ${notes}`),
      ...log.therapy_data.map(({ therapy, notes, start_time }) => `${therapy} ${notes} ${start_time}`),
      ...(log.factorsArray ?? []).map(({ name }) => name),
    ]);

/**
 * Creates two cases: each phone changes something while the other doesn't know of it, and either one is the
 * first to send it.
 */
const inBothOrders = (
  name: string,
  before: (first: PhoneUser) => Promise<unknown>,
  parts: [(first: PhoneUser) => Promise<unknown>, (other: PhoneUser) => Promise<unknown>],
  expected: unknown,
  read: Case['read'] = contentOf,
): Case[] =>
  [0, 1].map((first) => ({
    name: `${name}, and phone ${first} is first`,
    play: async (phoneUser, other) => {
      await before(phoneUser);
      await phoneUser.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      const phones = [phoneUser, other];
      for (const place of [0, 1]) await parts[place](phones[place]);
      await phones[first].sync();
      await phones[1 - first].sync();
    },
    read,
    expected,
  }));

/** Returns the time of this many minutes ago, as doses are saved. */
const minutesAgo = (minutes: number): string =>
  `${timeText(new Date(now.getTime() - minutes * 60_000)).slice(0, 16)}:00`;

const stockOf = (person: PhoneUser) => Number(person.pill().total_doses);

/**
 * Returns the medications that are still due today, and everything that was logged, with its current plan.
 */
const dueAndTaken = ({ phone, plans }: PhoneUser) => {
  const { journal } = phone;
  const all = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  const due = occurrencesOn(today, {
    reminders: all,
    taken: createTakenIndex((day) => journal.logs.entriesOn(day)),
  });
  const planName = (id: number) => plans().find((plan) => plan.id === id)?.name;
  return {
    due: due.flatMap((reminder) =>
      reminder.reminder_type === 'supp_reminder' && !reminder.last_taken ? reminder.name : [],
    ),
    taken: phone
      .logs()
      .filter((log) => !isEmptyLog(log))
      .flatMap((log) => [
        ...log.adherence.map(({ name, notes }) => `${name} ${notes ?? ''} in ${planName(log.stack_id)}`),
        ...log.exercise_data.map(({ exercise }) => `${exercise} in ${planName(log.stack_id)}`),
        ...(log.msg ? [log.msg] : []),
      ])
      .sort(),
  };
};

/** Adds a second plan that both phones know. */
async function addOtherPlan(first: PhoneUser, other: PhoneUser): Promise<number> {
  await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Other')));
  await first.phone.sync.sendAndRefresh();
  await other.phone.sync.refresh();
  return first.planId('Other');
}

/** Returns doses of all medications of the plan as the check-in logs them, each for its reminder of today. */
const dosesOf = (person: PhoneUser) =>
  person.pills().map((pill) => {
    const {
      reminder_id,
      reminder_id_index,
      time: due,
    } = person.reminder(String(pill.ele_name)) as MedicationOccurrence;
    return {
      ...logKindOf('medication').empty(time),
      ...logKindOf('medication').fromItem!(pill),
      reminder_id,
      reminder_id_index,
      reminder_time: due,
    };
  });

/** Cases with doses of a medication that is moved to another plan before the first plan is deleted. */
const movedDoses: Case[] = [
  {
    name: 'a check-in with several entries is logged, one of its pills moves, and its plan is deleted',
    play: async (first, other) => {
      const stack_id = await addOtherPlan(first, other);
      await first.logNote('a note');
      await first.editLog((log) => ({
        ...log,
        adherence: dosesOf(first),
        exercise_data: [
          { ...logKindOf('activity').empty(time), exercise: 'Walk' },
          { ...logKindOf('activity').empty(time), exercise: 'Run' },
        ],
      }));
      await first.editPill({ stack_id });
      await first.tap((tx) => editItem(tx, 'activity', { id: first.walks()[0].id, stack_id }));
      await first.sync();
      await first.tap((tx) => removePlan(tx, first.planId()));
      // This holds before anything was sent, too.
      expect(dueAndTaken(first)).toEqual({ due: [], taken: ['Iron  in Other', 'Run in Other'] });
      await first.sync();
    },
    read: dueAndTaken,
    expected: { due: [], taken: ['Iron  in Other', 'Run in Other'] },
  },
  {
    name: 'a pill moves after four months of doses, and its first plan is deleted',
    play: async (first, other) => {
      const stack_id = await addOtherPlan(first, other);
      for (const day of [0, 31, 62, 93].map((days) => addDays(today, -days))) {
        const at = `${day} 08:00:00`;
        const entry = {
          ...logKindOf('medication').empty(at),
          ...logKindOf('medication').fromItem!(first.pill()),
        };
        await first.tap((tx) =>
          addLog(tx, { kind: 'medication', entry, planId: first.planId(), time: at }, now),
        );
      }
      await first.phone.sync.sendAndRefresh();
      await first.editPill({ stack_id });
      await first.tap((tx) => removePlan(tx, first.planId()));
      // The phone kills the app before it has gone through all months.
      await first.phone.start();
      await first.phone.journal.load();
      const { storage } = first.phone;
      while (Object.keys(await storage.getAll(removedPlanPrefix)).length > 0)
        await new Promise((resolve) => setTimeout(resolve));
      // This holds before anything was sent, too.
      expect(dueAndTaken(first).taken).toEqual(Array(4).fill('Iron  in Other'));
      await first.sync();
    },
    read: (person) => dueAndTaken(person).taken,
    expected: Array(4).fill('Iron  in Other'),
  },
  {
    name: 'a dose is ticked and its medication gets a note, while the other phone moves the medication and deletes its plan',
    play: async (first, other) => {
      const stack_id = await addOtherPlan(first, other);
      await first.takeDose();
      await first.editPill({ notes: 'with water' });
      await other.editPill({ stack_id });
      await other.tap((tx) => removePlan(tx, other.planId()));
      await other.phone.sync.sendAndRefresh();
      await first.sync();
    },
    read: (person) => [dueAndTaken(person), person.pills('Other').map(({ notes }) => notes)],
    expected: [{ due: [], taken: ['Iron  in Other'] }, ['with water']],
  },
  {
    name: 'a dose gets a note, while the other phone moves the pill and deletes its plan',
    play: async (first, other) => {
      const stack_id = await addOtherPlan(first, other);
      await first.takeDose();
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.editLog((log) => ({ ...log, adherence: [{ ...log.adherence[0], notes: 'late' }] }));
      await other.editPill({ stack_id });
      await other.tap((tx) => removePlan(tx, other.planId()));
      await other.phone.sync.sendAndRefresh();
      await first.sync();
    },
    read: dueAndTaken,
    expected: { due: [], taken: ['Iron late in Other'] },
  },
  {
    name: 'two pills of one check-in move one after the other, and the other phone had deleted their plan',
    play: async (first, other) => {
      const stack_id = await addOtherPlan(first, other);
      await first.addPill('Zinc');
      await first.logNote('a note');
      await first.editLog((log) => ({ ...log, adherence: dosesOf(first) }));
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      const ids = first.pills().map(({ id }) => id);
      await other.tap((tx) => removePlan(tx, other.planId()));
      await other.phone.sync.sendAndRefresh();
      for (const id of ids) await first.tap((tx) => editItem(tx, 'medication', { id, stack_id }));
      await first.sync();
    },
    read: dueAndTaken,
    expected: { due: [], taken: ['Iron  in Other', 'Zinc  in Other'] },
  },
  {
    name: "a pill moves out of a plan that wasn't sent yet, and the plan is deleted",
    play: async (first) => {
      await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Other')));
      const [from, to] = [first.planId('Other'), first.planId()];
      await first.editPill({ stack_id: from });
      await first.takeDose();
      const { id } = first.pills('Other')[0];
      await first.tap((tx) => editItem(tx, 'medication', { id, stack_id: to }));
      await first.tap((tx) => removePlan(tx, from));
      expect(dueAndTaken(first)).toEqual({ due: [], taken: ['Iron  in Plan'] });
      await first.sync();
    },
    read: dueAndTaken,
    expected: { due: [], taken: ['Iron  in Plan'] },
  },
];

/** Changes the dose twice before it is sent. The first value equals the planned next step. */
const changeDoseTwice =
  (next: Partial<ReminderTime>): Case['play'] =>
  async (first) => {
    const [time] = first.pill().tracker_frequency!;
    const step = { ...time, step_of: time.id };
    const later = {
      ...step,
      id: undefined,
      start_date: addDays(today, 2),
      amount: 3,
      amount_unit: 1,
      ...next,
    };
    const now = { ...step, end_date: addDays(today, 1), last_day: 'none' };
    await first.editPill({ tracker_frequency: [now, later] });
    await first.phone.sync.sendAndRefresh();
    for (const dose_q1 of [3, 2]) await first.editPill({ dose_q1 });
    await first.sync();
  };

const cases: Case[] = [
  {
    name: 'a dose is changed twice before it is sent, first to the amount of a later step at another hour',
    play: changeDoseTwice({ plan_time: '22:30:00', dose_time: '22:30:00' }),
    read: (person) => reminderAmountsText(person.pill()),
    expected: '2 mg',
  },
  {
    name: '… first to the amount of the next step, which stays planned',
    play: changeDoseTwice({}),
    read: (person) => reminderAmountsText(person.pill()),
    expected: '2 mg and 3 mg',
  },
  {
    name: 'a dose is taken, then the note of the pill is edited',
    play: async (first) => {
      await first.takeDose();
      await first.editPill({ notes: 'with water' });
      await first.sync();
    },
    read: (person) => [stockOf(person), person.pill().notes],
    expected: [999, 'with water'],
  },
  {
    name: 'a dose is taken, then the stock is set',
    play: async (first) => {
      await first.takeDose();
      await first.editPill({ total_doses: 60 });
      await first.sync();
    },
    read: stockOf,
    expected: 60,
  },
  {
    name: 'a dose is taken, and the other phone halves the dose without knowing of it',
    play: async (first, other) => {
      await first.takeDose();
      await first.sync();
      await other.editPill({ dose_q1: 0.5 });
      await other.editPill({ notes: 'with water' });
      await other.takeDose();
      await other.sync();
      await first.phone.sync.refresh();
    },
    read: stockOf,
    // 999 old doses are 1998 new ones, and one of those was taken.
    expected: 1997,
  },
  ...inBothOrders(
    'one phone doubles the dose, the other sets the stock in old doses',
    async () => {},
    [(first) => first.editPill({ dose_q1: 2 }), (other) => other.editPill({ total_doses: 56 })],
    28,
    stockOf,
  ),
  {
    name: 'a dose is taken, the stock is set, the dose is undone',
    play: async (first) => {
      await first.takeDose();
      await first.editPill({ total_doses: 60 });
      await first.undoDose();
      await first.sync();
    },
    read: stockOf,
    expected: 61,
  },
  {
    name: 'the note of a pill is edited, a dose is taken, then the stock is set',
    play: async (first) => {
      await first.editPill({ notes: 'with water' });
      await first.takeDose();
      await first.editPill({ total_doses: 60 });
      await first.sync();
    },
    read: (person) => [stockOf(person), person.pill().notes],
    expected: [60, 'with water'],
  },
  {
    name: 'something is logged, the stock is set, then a dose is added to the log',
    play: async (first) => {
      await first.logNote('a note');
      await first.editPill({ total_doses: 60 });
      const dose = { ...logKindOf('medication').empty(time), name: 'Iron', element_id: first.pill().el_id };
      await first.editLog((log) => ({ ...log, adherence: [dose] }));
      expect(stockOf(first)).toBe(59);
      await first.sync();
    },
    read: stockOf,
    expected: 59,
  },
  {
    name: 'the note of a dose is corrected while it is being sent, then the dose is deleted',
    play: async (first) => {
      const noted = (notes: string) =>
        first.editLog((log) => ({ ...log, adherence: [{ ...log.adherence[0], notes }] }));
      await first.takeDose();
      await noted('with tee');
      await first.sync();
      await noted('with tea');
      await first.undoDose();
      expect([stockOf(first), first.doses()]).toEqual([1000, []]);
      await first.sync();
    },
    read: (person) => [stockOf(person), person.doses()],
    expected: [1000, []],
  },
  {
    name: 'a dose is taken on one phone, then the note is edited on the other',
    play: async (first, other) => {
      await first.takeDose();
      await first.phone.sync.sendAndRefresh();
      await other.editPill({ notes: 'with water' });
      await other.sync();
    },
    read: (person) => [stockOf(person), person.pill().notes],
    expected: [999, 'with water'],
  },
  {
    name: 'a pill is added and taken at once',
    play: async (first) => {
      await first.addPill('Zinc');
      await first.takeDose('Zinc');
      await first.sync();
    },
    read: (person) => {
      const [dose] = person.phone.logs().flatMap(({ adherence }) => adherence);
      return dose?.reminder_id === (person.reminder('Zinc') as any).reminder_id;
    },
    expected: true,
  },
  {
    name: 'a dose is undone while its new pill is being sent',
    play: async (first) => {
      await first.addPill('Zinc');
      await first.takeDose('Zinc');
      first.phone.whileWaiting = async (path) => {
        first.phone.whileWaiting = undefined;
        if (path === apiEndpoints.CREATE_EDIT_DRUG_ENDPOINTS) await first.undoDose('Zinc');
        first.phone.isConnected = false;
      };
      await first.phone.sync.sendAndRefresh();
      expect(first.doses()).toEqual([]);
      first.phone.isConnected = true;
    },
    read: (person) => person.doses(),
    expected: [],
  },
  {
    name: 'a setting, the name of a plan and a pill change twice',
    play: async (first) => {
      const planId = first.planId();
      for (const name of ['first', 'second']) {
        await first.changeSetting({ user_lang: name });
        await first.tap((tx) => tx.write(renamePlan(planId, name === 'second' ? 'Plan' : name)));
        await first.tap((tx) => {
          const [pill] = itemsOf(tx, 'medication', planId);
          editItem(tx, 'medication', { id: pill.id, notes: name });
        });
        await first.sync(3);
      }
    },
    read: (person) => [
      person.settings().user_lang,
      person.plans().map(({ name }) => name),
      person.pill().notes,
    ],
    expected: ['second', ['Plan'], 'second'],
  },
  {
    name: 'a setting changes and an item is deleted',
    play: async (first) => {
      await first.changeSetting({ user_lang: 'gr' });
      await first.tap((tx) => removeItem(tx, 'activity', first.walks()[0]));
      await first.sync(2);
    },
    read: (person) => [person.settings().user_lang, person.walks().map(({ type_name }) => type_name)],
    expected: ['gr', ['Walk']],
  },
  {
    name: 'a log is edited on one phone, then on the other, then the first edit is repeated',
    play: async (first, other) => {
      await first.logNote('first');
      await first.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, msg: 'second' }));
      await first.sync();
      // The other phone has to know the edit before it changes the log.
      await other.phone.sync.refresh();
      if (other.notes()[0] !== 'second') await first.phone.sync.send();
      await other.phone.sync.refresh();
      await other.editLog((log) => ({ ...log, diaryTitle: 'By the other' }));
      await other.phone.sync.sendAndRefresh();
    },
    read: (person) => person.phone.logs().map(({ msg, diaryTitle }) => [msg, diaryTitle]),
    expected: [['second', 'By the other']],
  },
  {
    name: 'a log is edited twice, and the first edit arrives last',
    play: async (first) => {
      await first.logNote('first');
      await first.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, msg: 'second' }));
      await first.sync();
      await first.editLog((log) => ({ ...log, msg: 'third' }));
      await first.phone.sync.sendAndRefresh();
      await first.phone.deliverDelayed();
    },
    read: (person) => person.notes(),
    expected: ['third'],
  },
  {
    name: 'both phones change different fields of a log',
    play: async (first, other) => {
      await first.logNote('first');
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.editLog((log) => ({ ...log, msg: 'second', mood: mood('fine') }));
      await other.editLog((log) => ({ ...log, diaryTitle: 'By the other', fluids_data: [] }));
      await other.editLog((log) => ({ ...log, energy: 4 }));
      await first.sync();
      await other.sync();
    },
    read: (person) =>
      person.phone
        .logs()
        .map((log) => [
          log.msg,
          log.diaryTitle,
          log.fluids_data.length,
          log.energy,
          (log.mood as any).moodNotes,
        ]),
    expected: [['second', 'By the other', 0, 4, 'fine']],
  },
  ...[0, 1].map((first): Case => ({
    name: `one phone corrects the blood pressure of a log, the other its weight, and phone ${first} is first`,
    play: async (phoneUser, other) => {
      await phoneUser.logNote('first');
      await phoneUser.editLog((log) => ({ ...log, ...measurementFields(133, 72) }));
      await phoneUser.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await phoneUser.editLog((log) => ({ ...log, ...measurementFields(135, 72) }));
      await other.editLog((log) => ({ ...log, ...measurementFields(133, 71) }));
      const phones = [phoneUser, other];
      await phones[first].sync();
      await phones[1 - first].sync();
    },
    read: (person) =>
      person.phone.logs().map((log) => [log.bp_top, log.weight, log.custom_fields.map(({ value }) => value)]),
    expected: [[135, 71, [{ top: 135, bottom: 80 }, 71]]],
  })),
  ...[0, 1].map((first): Case => ({
    name: `one phone deletes entries of a log while the other writes into one of them, and phone ${first} is first`,
    play: async (phoneUser, other) => {
      await phoneUser.logNote('a note');
      await phoneUser.editLog((log) => ({
        ...log,
        msg: '',
        mood: mood(''),
        fluids_data: [tea('hot'), tea('cold')],
      }));
      await phoneUser.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await phoneUser.editLog((log) => ({ ...log, mood: 0, fluids_data: log.fluids_data.slice(1) }));
      await other.editLog((log) => {
        const [hot, cold] = log.fluids_data;
        return { ...log, mood: mood('a long letter'), fluids_data: [hot, { ...cold, notes: 'iced' }] };
      });
      const phones = [phoneUser, other];
      await phones[first].sync();
      await phones[1 - first].sync();
    },
    read: (person) =>
      person.phone
        .logs()
        .map((log) => [log.fluids_data.map(({ notes }) => notes), (log.mood as any).moodNotes]),
    expected: [[['iced'], 'a long letter']],
  })),
  ...inBothOrders(
    'one phone writes a note to each entry of a log, the other corrects the numbers',
    async (first) => {
      await first.logNote('');
      await first.editLog((log) => ({
        ...log,
        fluids_data: [tea('hot')],
        custom_fields: [{ ...logKindOf('measurement').empty(time), id: 1, name: 'Pulse', value: 60 }],
        therapy_data: [{ ...logKindOf('therapy').empty(time), therapy: 'Massage' }],
      }));
    },
    [
      (first) =>
        first.editLog((log) => ({
          ...log,
          fluids_data: [{ ...log.fluids_data[0], notes: 'cold' }],
          custom_fields: [{ ...log.custom_fields[0], notes: 'at rest' }],
          therapy_data: [{ ...log.therapy_data[0], notes: 'strong' }],
        })),
      (other) =>
        other.editLog((log) => ({
          ...log,
          fluids_data: [{ ...log.fluids_data[0], dose_quant: 300, dose_unit: 'ml' }],
          custom_fields: [{ ...log.custom_fields[0], value: 72 }],
          therapy_data: [{ ...log.therapy_data[0], ...createExerciseTimes(`${today} 09:00:00`) }],
        })),
    ],
    [[today, '', `cold 300 ${time}`, 'Pulse 72 at rest', `Massage strong ${today} 09:00:00`]],
  ),
  ...inBothOrders(
    'both phones add the same antibiotic with another hour for the evening, one gives it, and each adds another dose of a syrup',
    async () => undefined,
    [
      async (first) => {
        await first.addPill('Amoxicillin', { tracker_frequency: [daily, dailyAt('22:00:00')] });
        await first.addPill('Syrup', { dose_q1: 5 });
        await first.takeDose('Amoxicillin');
      },
      async (other) => {
        await other.addPill('Amoxicillin', { tracker_frequency: [daily, dailyAt('23:00:00')] });
        await other.addPill('Syrup', { dose_q1: 2.5 });
      },
    ],
    [
      ['Amoxicillin 1', 'Iron 1', 'Syrup 2.5', 'Syrup 5'],
      ['Amoxicillin', 'Amoxicillin', 'Iron', 'Syrup', 'Syrup'],
      999,
    ],
    (person) => [
      person
        .pills()
        .map(({ ele_name, dose_q1 }) => `${ele_name} ${dose_q1}`)
        .sort(),
      dueAndTaken(person).due.sort(),
      person.pills().find(({ ele_name }) => ele_name === 'Amoxicillin')?.total_doses,
    ],
  ),
  ...inBothOrders(
    'each phone adds something to a log',
    (first) => first.logNote('a note'),
    [
      (first) => first.editLog((log) => ({ ...log, fluids_data: [...log.fluids_data, tea('hot')] })),
      (other) =>
        other.editLog((log) => ({
          ...log,
          factorsArray: [{ ...logKindOf('factor').empty(time), id: 5, name: 'Sun' }],
          therapy_data: [{ ...logKindOf('therapy').empty(time), therapy: 'Massage' }],
        })),
    ],
    [[today, 'a note', ` 0 ${time}`, `hot 0 ${time}`, `Massage  ${time}`, 'Sun']],
  ),
  ...inBothOrders(
    'one phone writes the first words of a log, the other adds its first photo',
    (first) => first.logNote(''),
    [
      (first) => first.editLog((log) => ({ ...log, msg: 'a walk', mood: mood('fine') })),
      (other) =>
        other.editLog((log) => ({ ...log, picture_url: 'https://example.com/a.jpg', mood: mood('') })),
    ],
    [[today, 'a walk', 'https://example.com/a.jpg', 'fine', ` 0 ${time}`]],
    (person) =>
      contentOf(person).map(([day, msg, ...rest], place) => {
        const { picture_url, mood: felt } = person.phone.logs()[place];
        return [day, msg, picture_url, (felt as any).moodNotes, ...rest];
      }),
  ),
  ...inBothOrders(
    'one phone deletes a drink and moves the log, the other adds one of the same name and time',
    async (first) => {
      await first.logNote('a note');
      await first.editLog((log) => ({ ...log, fluids_data: [tea('hot')] }));
    },
    [
      async (first) => {
        await first.editLog((log) => ({ ...log, fluids_data: [] }));
        await first.editInCheckIn((checkIn) => withTime(checkIn, `${yesterday} 08:00:00`));
      },
      (other) => other.editLog((log) => ({ ...log, fluids_data: [...log.fluids_data, tea('cold')] })),
    ],
    [[yesterday, 'a note', `cold 0 ${yesterday} 08:00:00`]],
  ),
  ...inBothOrders(
    'of two equal therapies, one phone writes a note to one and the other deletes one',
    async (first) => {
      await first.logNote('');
      await first.editLog((log) => ({ ...log, fluids_data: [], therapy_data: [massage(''), massage('')] }));
    },
    [
      (first) => first.editLog((log) => ({ ...log, therapy_data: [massage(''), massage('strong')] })),
      (other) => other.editLog((log) => ({ ...log, therapy_data: [massage('')] })),
    ],
    [[today, '', `Massage strong ${time}`]],
  ),
  ...inBothOrders(
    'both phones enter the same drink, and each another one',
    (first) => first.logNote('a note'),
    [
      (first) => first.editLog((log) => ({ ...log, fluids_data: [tea('hot'), tea('cold')] })),
      (other) => other.editLog((log) => ({ ...log, fluids_data: [tea('hot'), tea('iced')] })),
    ],
    ['cold', 'hot', 'iced'],
    (person) =>
      person.phone
        .logs()
        .flatMap((log) => log.fluids_data.map(({ notes }) => notes))
        .sort(),
  ),
  ...inBothOrders(
    'one phone moves a log to yesterday, the other corrects it and takes a part of it out',
    async (first) => {
      await first.takeDose();
      await first.editLog((log) => ({ ...log, msg: 'frist', fluids_data: [tea('hot'), tea('cold')] }));
    },
    [
      (first) => first.editInCheckIn((checkIn) => withTime(checkIn, yesterday + checkIn.time.slice(10))),
      (other) =>
        other.editLog((log) => ({
          ...log,
          msg: 'first',
          adherence: [{ ...log.adherence[0], dose: 2 }],
          fluids_data: log.fluids_data.slice(1),
        })),
    ],
    [[yesterday, 'first', expect.stringMatching(`^Iron 2 ${yesterday}`), `cold 0 ${yesterday} 08:00:00`]],
  ),
  {
    name: 'a drink is added to a log and corrected twice while nothing can be sent',
    play: async (first) => {
      await first.logNote('a note');
      await first.phone.sync.sendAndRefresh();
      const tastes = (notes: string) =>
        first.editLog((log) => ({
          ...log,
          fluids_data: log.fluids_data.map((drink: { name: string }) =>
            drink.name === 'Mint' ? { ...drink, notes } : drink,
          ),
        }));
      await first.editLog((log) => ({
        ...log,
        fluids_data: [...log.fluids_data, { ...tea('hot'), name: 'Mint' }],
      }));
      await tastes('warm');
      await first.sync();
      await tastes('cold');
      await first.sync();
    },
    read: contentOf,
    expected: [[today, 'a note', ` 0 ${time}`, `cold 0 ${time}`]],
  },
  ...inBothOrders(
    'one phone gives a log another hour, the other deletes a part of it',
    async (first) => {
      await first.logNote('a note');
      await first.editLog((log) => ({
        ...log,
        fluids_data: [tea('hot'), tea('cold')],
        therapy_data: [massage(''), massage('strong')],
        custom_fields: measurementFields(120, 70).custom_fields.slice(1),
        weight: 70,
        adherence: [{ ...logKindOf('medication').empty(time), name: 'Iron', element_id: first.pill().el_id }],
      }));
    },
    [
      (first) => first.editInCheckIn((checkIn) => withTime(checkIn, `${today} 10:00:00`)),
      (other) =>
        other.editLog((log) => ({
          ...log,
          fluids_data: log.fluids_data.slice(1),
          therapy_data: log.therapy_data.slice(1),
          adherence: [],
          custom_fields: [],
          weight: 0,
        })),
    ],
    [[today, 'a note', `cold 0 ${today} 10:00:00`, `Massage strong ${today} 10:00:00`]],
  ),
  {
    name: 'a log whose answer got lost gets another hour, while the other phone corrects and deletes parts of it',
    play: async (first, other) => {
      await first.logNote('a note');
      await first.editLog((log) => ({
        ...log,
        fluids_data: [tea('hot'), tea('cold')],
        therapy_data: [massage('')],
        adherence: [{ ...logKindOf('medication').empty(time), name: 'Iron', element_id: first.pill().el_id }],
      }));
      first.phone.networkFaults = ['answer lost'];
      await first.phone.sync.send();
      await other.phone.sync.refresh();
      await other.editLog((log) => ({
        ...log,
        fluids_data: [{ ...log.fluids_data[0], notes: 'iced' }, log.fluids_data[1]],
        therapy_data: [],
        adherence: [{ ...log.adherence[0], dose: 2 }],
      }));
      await other.phone.sync.sendAndRefresh();
      await first.editInCheckIn((checkIn) => withTime(checkIn, `${today} 10:00:00`));
      await first.sync();
    },
    read: contentOf,
    expected: [
      [today, 'a note', `Iron 2 ${today} 10:00:00`, `iced 0 ${today} 10:00:00`, `cold 0 ${today} 10:00:00`],
    ],
  },
  {
    name: 'a log whose answer got lost is corrected, while the other phone gives it another hour',
    play: async (first, other) => {
      await first.logNote('a note');
      await first.editLog((log) => ({ ...log, fluids_data: [tea('hot')] }));
      first.phone.networkFaults = ['answer lost'];
      await first.phone.sync.send();
      await other.phone.sync.refresh();
      await other.editInCheckIn((checkIn) => withTime(checkIn, `${today} 10:00:00`));
      await other.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, fluids_data: [{ ...log.fluids_data[0], notes: 'iced' }] }));
      await first.sync();
    },
    read: contentOf,
    expected: [[today, 'a note', `iced 0 ${today} 10:00:00`]],
  },
  {
    name: 'a log whose answer got lost loses a part and gets another hour, and yet another one on the other phone',
    play: async (first, other) => {
      await first.logNote('a note');
      await first.editLog((log) => ({
        ...log,
        fluids_data: [tea('hot')],
        therapy_data: [massage('strong')],
      }));
      first.phone.networkFaults = ['answer lost'];
      await first.phone.sync.send();
      await other.phone.sync.refresh();
      await other.editInCheckIn((checkIn) => withTime(checkIn, `${today} 11:00:00`));
      await other.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, fluids_data: [] }));
      await first.editInCheckIn((checkIn) => withTime(checkIn, `${today} 10:00:00`));
      await first.sync();
    },
    read: contentOf,
    expected: [[today, 'a note', `Massage strong ${today} 10:00:00`]],
  },
  {
    name: 'a log whose answer got lost is open while the other phone corrects it, and gets another hour',
    play: async (first, other) => {
      await first.logNote('a note');
      await first.editLog((log) => ({ ...log, fluids_data: [tea('hot')] }));
      first.phone.networkFaults = ['answer lost'];
      await first.phone.sync.send();
      await first.editInCheckIn(async (checkIn) => {
        await other.phone.sync.refresh();
        await other.editLog((log) => ({ ...log, fluids_data: [{ ...log.fluids_data[0], notes: 'iced' }] }));
        await other.phone.sync.sendAndRefresh();
        await first.phone.sync.refresh();
        return withTime(checkIn, `${today} 10:00:00`);
      });
      await first.sync();
    },
    read: contentOf,
    expected: [[today, 'a note', `iced 0 ${today} 10:00:00`]],
  },
  ...inBothOrders(
    'one phone gives a log another hour and adds the same drink once more, the other corrects the first one',
    async (first) => {
      await first.logNote('a note');
      await first.editLog((log) => ({ ...log, fluids_data: [tea('hot')] }));
    },
    [
      (first) =>
        first.editInCheckIn((checkIn) => {
          const moved = withTime(checkIn, `${today} 10:00:00`);
          const more = { ...tea('more'), start_time: moved.time };
          return withEntries(moved, 'fluid', [...entriesOf(moved, 'fluid'), more]);
        }),
      (other) =>
        other.editLog((log) => ({ ...log, fluids_data: [{ ...log.fluids_data[0], notes: 'iced' }] })),
    ],
    [[today, 'a note', `iced 0 ${today} 10:00:00`, `more 0 ${today} 10:00:00`]],
  ),
  ...inBothOrders(
    'one phone gives a log another hour, the other deletes the nap in it',
    async (first) => {
      await first.logNote('a note');
      const nap = { value: 9, start_time: `${today} 07:51:00`, end_time: time };
      await first.editLog((log) => ({ ...log, sleep_data: { ...log.sleep_data, ...nap } }));
    },
    [
      (first) => first.editInCheckIn((checkIn) => withTime(checkIn, `${today} 10:00:00`)),
      (other) => other.editLog((log) => logKindOf('sleep').remove(log, () => true)),
    ],
    [['a note', 0]],
    (person) => person.phone.logs().map(({ msg, sleep_data }) => [msg, sleep_data?.value]),
  ),
  {
    name: 'a log is open in the check-in while another phone moves and corrects it',
    play: async (first, other) => {
      await first.logNote('first');
      await first.editLog((log) => ({ ...log, fluids_data: [tea('hot'), tea('cold')] }));
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.editInCheckIn(async (checkIn) => {
        await other.editLog((log) => {
          const moved = moveLog(log, `${yesterday} 08:00:00`);
          const [hot, cold] = moved.fluids_data;
          return { ...moved, fluids_data: [hot, { ...cold, notes: 'iced' }] };
        });
        await other.phone.sync.sendAndRefresh();
        await first.phone.sync.refresh();
        const [hot, ...cold] = entriesOf(checkIn, 'fluid');
        return withEntries(checkIn, 'fluid', [{ ...hot, dose_quant: 200 }, ...cold]);
      });
      await first.sync();
    },
    read: contentOf,
    expected: [[yesterday, 'first', `hot 200 ${yesterday} 08:00:00`, `iced 0 ${yesterday} 08:00:00`]],
  },
  {
    name: 'a log is moved to yesterday before the service has answered',
    play: async (first) => {
      await first.logNote('first');
      await first.sync();
      await first.editInCheckIn((checkIn) => withTime(checkIn, `${yesterday} 08:00:00`));
      const readDays = () => contentOf(first).map(([day, msg]) => [day, msg]);
      expect(readDays()).toEqual([[yesterday, 'first']]);
      await first.phone.sync.refresh();
      expect(readDays()).toEqual([[yesterday, 'first']]);
      await first.sync();
      expect(readDays()).toEqual([[yesterday, 'first']]);
      await first.phone.session.signOut();
      await first.phone.signIn(account.email, account.password);
      expect(readDays()).toEqual([[yesterday, 'first']]);
    },
    read: contentOf,
    expected: [[yesterday, 'first', ` 0 ${yesterday} 08:00:00`]],
  },
  {
    name: 'an entry gets a note and is deleted at once',
    play: async (first) => {
      await first.logNote('a note');
      await first.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, fluids_data: [{ ...log.fluids_data[0], notes: 'hot' }] }));
      await first.editLog((log) => ({ ...log, fluids_data: [] }));
      expect(first.phone.logs()[0].fluids_data).toEqual([]);
      await first.sync();
    },
    read: (person) => person.phone.logs().map((log) => log.fluids_data.length),
    expected: [0],
  },
  {
    name: 'an entry is added to a log and deleted again, while the answer is still missing',
    play: async (first) => {
      await first.logNote('a note');
      await first.phone.sync.sendAndRefresh();
      await first.editLog((log) => ({ ...log, fluids_data: [...log.fluids_data, tea('hot')] }));
      await first.sync();
      await first.editLog((log) => ({ ...log, fluids_data: log.fluids_data.slice(0, 1) }));
      await first.sync();
    },
    read: (person) => person.phone.logs().map((log) => log.fluids_data.map(({ notes }) => notes || '')),
    expected: [['']],
  },
  {
    name: 'two phones log in the same minute with the same local id',
    play: async (first, other) => {
      await withSameRandomId(() => first.logNote('by the one'));
      await withSameRandomId(() => other.logNote('by the other'));
      await first.sync();
      await other.sync();
    },
    read: (person) => person.notes(),
    expected: ['by the one', 'by the other'],
  },
  {
    name: 'a new plan gets the local id of a deleted one',
    play: async (first) => {
      for (const name of ['Old', 'New']) {
        await first.tap((tx) => tx.write(newPlan(1_900_000_002, name)));
        await first.sync();
        await first.phone.sync.sendAndRefresh();
        if (name === 'Old') await first.tap((tx) => removePlan(tx, first.planId('Old')));
        await first.phone.sync.sendAndRefresh();
      }
    },
    read: (person) =>
      person
        .plans()
        .map(({ name }) => name)
        .sort(),
    expected: ['New', 'Plan'],
  },
  {
    name: 'an activity is removed and added again with the same local id',
    play: async (first) => {
      await withSameRandomId(() => first.addWalk('Swim'));
      await first.phone.sync.sendAndRefresh();
      await first.tap((tx) => removeItem(tx, 'activity', first.walks()[0]));
      await first.phone.sync.sendAndRefresh();
      // After a restart, the phone has forgotten the local ids that it avoids.
      await first.phone.start();
      await withSameRandomId(() => first.addWalk('Swim'));
      await first.sync();
    },
    read: (person) => person.walks().map(({ type_name }) => type_name),
    expected: ['Swim', 'Run', 'Walk'],
  },
  {
    name: 'a pill is deleted and added again at the same hour',
    play: async (first) => {
      await first.tap((tx) => removeItem(tx, 'medication', first.pill()));
      await first.addPill('Iron');
      await first.sync();
    },
    read: (person) => [person.pills().map(({ ele_name }) => ele_name), dueAndTaken(person).due],
    expected: [['Iron'], ['Iron']],
  },
  {
    name: 'a log is sent while the storage is full, the app starts again, the log is edited',
    play: async (first) => {
      await first.logNote('first');
      first.phone.storage.setMany = () => Promise.reject(new Error('QuotaExceededError'));
      await first.sync();
      await first.phone.start();
      await first.editLog((log) => ({ ...log, msg: 'second' }));
      await first.sync();
    },
    read: (person) => person.notes(),
    expected: ['second'],
  },
  {
    name: 'a log is sent while the storage only takes deletions, the app starts again, the log is edited',
    play: async (first) => {
      await first.logNote('first');
      const { storage } = first.phone;
      const { setMany } = storage;
      storage.setMany = async (rows) => {
        if (Object.values(rows).some((text) => text !== null)) throw new Error('QuotaExceededError');
        await setMany(rows);
      };
      await first.sync();
      await first.phone.start();
      await first.editLog((log) => ({ ...log, msg: 'second' }));
      await first.sync();
    },
    read: (person) => person.notes(),
    expected: ['second'],
  },
  {
    name: 'the user signs out before the service has answered',
    play: async (first) => {
      await first.logNote('first');
      await first.addWalk('Swim');
      await first.takeDose();
      await first.sync();
      await first.phone.session.signOut();
      await first.phone.signIn(account.email, account.password);
    },
    read: (person) => [person.notes(), person.walks().map(({ type_name }) => type_name), stockOf(person)],
    expected: [['first'], ['Swim', 'Run', 'Walk'], 999],
  },
  {
    name: 'a plan is deleted on one phone',
    play: async (first, other) => {
      await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Old')));
      await first.phone.sync.sendAndRefresh();
      await first.phone.writeNote(first.planId('Old'), time, 'in the old plan');
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      expect(other.notes()).toEqual(['in the old plan']);
      await first.tap((tx) => removePlan(tx, first.planId('Old')));
      await first.sync();
    },
    read: (person) => [person.notes(), person.plans().map(({ name }) => name)],
    expected: [[], ['Plan']],
  },
  {
    name: 'both phones tick the same dose',
    play: async (first, other) => {
      await first.takeDose();
      await other.takeDose();
      await first.sync();
      await other.sync();
    },
    read: (person) => [stockOf(person), person.doses()],
    expected: [999, ['Iron']],
  },
  {
    name: 'one phone ticks an activity, the other logs its distance',
    play: async (first, other) => {
      const swim = { stack_id: first.planId(), type_name: 'Swim', tracker_plan_frequency: [daily] };
      await first.tap((tx) => addItems(tx, 'activity', [swim], now));
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      const { reminder_id } = other.reminder('Swim') as { reminder_id: number };
      const entry = { exercise: 'Swim', quantity: 2, distance_unit: 'km' };
      const log = { planId: other.planId(), time: `${today} 23:59:00`, reminder: { reminder_id } };
      await first.takeDose('Swim');
      await other.tap((tx) => addLog(tx, { kind: 'activity', entry, ...log }, now));
      await first.sync();
      await other.sync();
    },
    read: (person) =>
      person.phone.logs().flatMap(({ exercise_data }) => exercise_data.map(({ quantity }) => quantity)),
    expected: [2],
  },
  ...(
    [
      ['on two phones, in the same minute', 0, {}, 1, 1],
      ['with a note', 0, { notes: 'late' }, 1, 1],
      ['with another amount', 0, { dose: 2 }, 1, 2],
      ['minutes later', 5, {}, 1, 2],
      ['as an extra dose', 0, noReminder, 1, 2],
    ] as const
  ).map(([how, minutes, fields, ticking, doses]): Case => ({
    name: `a dose is logged in the check-in, then ticked: ${how}`,
    play: async (first, other) => {
      const date_time = timeText(new Date(now.getTime() - minutes * 60_000));
      await first.addPill('Zinc');
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.logNote('a note');
      const adherence = dosesOf(first).map((dose) => ({ ...dose, date_time, ...fields }));
      await first.editLog((log) => ({ ...log, adherence }));
      for (const name of ['Iron', 'Zinc']) await [first, other][ticking].takeDose(name);
      await first.sync();
      await other.sync();
    },
    read: (person) => [
      person.doses().length,
      person.phone.logs().some(({ adherence }) => adherence[0]?.notes),
    ],
    expected: [2 * doses, 'notes' in fields],
  })),
  {
    name: 'two parents log the same dose, minutes apart, and the second one undoes theirs at once',
    play: async (first, other) => {
      await first.takeDose('Iron', 8);
      await first.phone.sync.sendAndRefresh();
      const newLogs = await other.takeDose('Iron');
      await other.phone.sync.sendAndRefresh();
      expect([other.doses(), stockOf(other)]).toEqual([['Iron', 'Iron'], 998]);
      await other.undoDose('Iron', newLogs);
      await other.sync();
      await first.sync();
    },
    read: (person) => [
      stockOf(person),
      person.phone.logs().flatMap(({ adherence }) => adherence.map(({ date_time }) => date_time)),
    ],
    expected: [999, [minutesAgo(8)]],
  },
  {
    name: 'two parents log the same dose, minutes apart, and one of them is undone later',
    play: async (first, other) => {
      await first.takeDose('Iron', 8);
      await other.takeDose('Iron');
      for (const { phone } of [first, other, first, other]) await phone.sync.sendAndRefresh();
      await other.undoDose();
      await other.sync();
      await first.sync();
    },
    read: (person) => [
      stockOf(person),
      person.phone.logs().flatMap(({ adherence }) => adherence.map(({ date_time }) => date_time)),
    ],
    expected: [999, [minutesAgo(0)]],
  },
  ...inBothOrders(
    'one phone adds a note to a dose, the other undoes the dose',
    (first) => first.takeDose(),
    [
      (first) => first.editLog((log) => ({ ...log, adherence: [{ ...log.adherence[0], notes: 'late' }] })),
      (other) => other.undoDose(),
    ],
    [999, ['Iron']],
    (person) => [stockOf(person), person.doses()],
  ),
  {
    name: 'a pill is deleted and added again with another stock, then an old dose is deleted',
    play: async (first) => {
      await first.takeDose();
      await first.phone.sync.sendAndRefresh();
      await first.tap((tx) => removeItem(tx, 'medication', first.pill()));
      await first.addPill('Iron', { total_doses: 30 });
      await first.editLog((log) => ({ ...log, adherence: [] }));
      expect(stockOf(first)).toBe(30);
      await first.sync();
    },
    read: (person) => [stockOf(person), person.doses()],
    expected: [30, []],
  },
  {
    name: 'a dose that both phones ticked is undone',
    play: async (first, other) => {
      await first.takeDose();
      await other.takeDose();
      for (const { phone } of [first, other, first, other]) await phone.sync.sendAndRefresh();
      await first.undoDose();
      await first.sync();
    },
    read: (person) => [stockOf(person), person.doses()],
    expected: [1000, []],
  },
  {
    name: 'a dose of the check-in is undone after its pill has moved to another plan',
    play: async (first) => {
      await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Other')));
      const [entry] = dosesOf(first);
      await first.tap((tx) => addLog(tx, { kind: 'medication', entry, planId: first.planId(), time }, now));
      await first.phone.sync.sendAndRefresh();
      await first.editPill({ stack_id: first.planId('Other') });
      const stock = () => first.pills('Other').map(({ total_doses }) => Number(total_doses));
      expect(stock()).toEqual([999]);
      await first.editLog((log) => ({ ...log, adherence: [] }));
      expect(stock()).toEqual([1000]);
      await first.sync();
    },
    read: (person) => [
      person.pills().length,
      person.pills('Other').map(({ total_doses }) => Number(total_doses)),
    ],
    expected: [0, [1000]],
  },
  {
    name: 'a pill moves to another plan, a walk too, and the other phone deletes the first plan and had deleted the walk',
    play: async (first, other) => {
      await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Other')));
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      const stack_id = first.planId('Other');
      await first.editPill({ stack_id });
      await first.tap((tx) => editItem(tx, 'activity', { id: first.walks()[0].id, stack_id }));
      await other.tap((tx) => removeItem(tx, 'activity', other.walks()[0]));
      await other.phone.sync.sendAndRefresh();
      await other.tap((tx) => removePlan(tx, other.planId()));
      await other.phone.sync.sendAndRefresh();
      await first.sync();
    },
    read: (person) => [person.pills('Other').map(({ ele_name }) => ele_name), person.walks('Other')],
    expected: [['Iron'], []],
  },
  {
    name: 'new items move to a new plan and are logged there, while the other phone deletes the first plan',
    play: async (first, other) => {
      await other.tap((tx) => removePlan(tx, other.planId()));
      await other.phone.sync.sendAndRefresh();
      await first.addPill('Zinc');
      await first.addWalk('Swim');
      await first.tap((tx) => tx.write(newPlan(1_900_000_002, 'Other')));
      const stack_id = first.planId('Other');
      const [pill, walk] = [first.pills().find(({ ele_name }) => ele_name === 'Zinc')!, first.walks()[0]];
      await first.tap((tx) => editItem(tx, 'medication', { id: pill.id, stack_id }));
      await first.tap((tx) => editItem(tx, 'activity', { id: walk.id, stack_id }));
      await first.takeDose('Zinc');
      await first.sync();
    },
    read: (person) => [
      person.pills('Other').map(({ ele_name, total_doses }) => [ele_name, Number(total_doses)]),
      person.walks('Other').map(({ type_name }) => type_name),
      person.doses(),
      'last_taken' in person.reminder('Zinc'),
    ],
    expected: [[['Zinc', 999]], ['Swim'], ['Zinc'], true],
  },
  {
    name: 'each phone sets a goal, and one removes its own',
    play: async (first, other) => {
      const measured = ['backend_weight', 'Pulse', 'Size'].map((name) => ({
        name,
        stack_id: first.planId(),
      }));
      await first.tap((tx) => addItems(tx, 'measurement', measured, now));
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.setGoals({ backend_weight: '70', Pulse: '60' });
      await first.phone.sync.sendAndRefresh();
      await other.setGoals({ Size: '8' });
      await other.sync();
      await first.setGoals({ backend_weight: '' });
      await first.sync();
    },
    read: ({ phone: { journal }, planId }) => [
      ['backend_weight', 'Pulse', 'Size'].map((name) => goalTextOf(journal, planId(), name)),
      findChartGoals(journal, { weight: 'kg' }, [planId()]).weight,
    ],
    expected: [['', '60', '8'], 0],
  },
  {
    name: 'the last measurement is deleted on one phone',
    play: async (first, other) => {
      await first.tap((tx) =>
        addItems(tx, 'measurement', [{ name: 'Pulse', stack_id: first.planId() }], now),
      );
      await first.phone.sync.sendAndRefresh();
      await other.phone.sync.refresh();
      await first.tap((tx) => removeItem(tx, 'measurement', itemsOf(tx, 'measurement', first.planId())[0]));
      await first.sync();
    },
    read: ({ phone: { journal }, planId }) => goalsOf(journal, planId()).map(({ name }) => name),
    expected: [],
  },
  {
    name: 'items are sorted on one phone while the other changes one of them',
    play: async (first, other) => {
      await other.tap((tx) =>
        editItem(tx, 'activity', {
          id: other.walks()[0].id,
          notes: 'fast',
        }),
      );
      await other.phone.sync.sendAndRefresh();
      await first.tap((tx) => reorderItems(tx, 'activity', [...first.walks()].reverse()));
      expect(first.phone.journal.queue.length).toBe(1);
      await first.sync();
    },
    read: (person) =>
      person.walks().map(({ type_name, notes, item_pos }) => [type_name, notes ?? '', item_pos]),
    expected: [
      ['Run', 'fast', 0],
      ['Walk', '', 1],
    ],
  },
];

const networkFaults: (NetworkFault | undefined)[] = [
  undefined,
  'answer lost',
  'request late',
  'fault',
  'page',
  'busy',
];

describe.each(networkFaults)('with this network fault: %s', (trouble) => {
  test.each([...cases, ...movedDoses])(
    'ends with equal data on all phones: $name',
    async ({ play, read, expected }) => {
      const [first, other, signIn] = await startPhones(trouble);
      await play(first, other);
      for (const { phone } of [first, other, first, other, first, other]) {
        expect(await phone.sync.sendAndRefresh()).toBe('done');
        await phone.deliverDelayed();
      }
      const all = [first, other, await signIn()];
      expect(all.map(({ phone }) => phone.journal.queue.length)).toEqual([0, 0, 0]);
      expect(all.map(read)).toEqual([expected, expected, expected]);
    },
  );
});

test('shows an item once if the answer was lost and the next one is a web page', async () => {
  const [first] = await startPhones(undefined);
  await first.addWalk('Swim');
  first.phone.networkFaults = ['answer lost', 'page'];
  await first.phone.sync.sendAndRefresh();
  await first.phone.sync.refresh();
  expect(first.walks().map(({ type_name }) => type_name)).toEqual(['Swim', 'Run', 'Walk']);
});

test.each([
  ['finds out when it sends', 'send'],
  ['finds out when it fetches changes', 'refresh'],
] as const)(
  'tells the user what is lost when another phone has deleted the plan, and this one %s',
  async (_, way) => {
    const [first, other] = await startPhones(undefined);
    const symptom = { ...logKindOf('symptom').empty(`${today} 08:00:00`), name: 'Back pain', scale: 5 };
    const planId = first.planId();
    await first.tap((tx) => addLog(tx, { kind: 'symptom', entry: symptom, planId }, now));
    await first.addWalk('Swim');
    await first.editPill({ notes: 'with water' });
    await other.tap((tx) => removePlan(tx, planId));
    await other.phone.sync.sendAndRefresh();
    await first.phone.sync[way]();
    expect([first.phone.journal.queue.length, first.phone.logs(), first.plans()]).toEqual([0, [], []]);
    const units = { isCelsius: true, weight: 'kg' };
    const day = longDateText(today);
    expect(lostText(first.phone.lostWrites, units)).toBe(
      `Their care plan was deleted on another phone:\n\nBack pain 5, ${day}\nSwim`,
    );
    expect(lostText(first.phone.lostWrites.slice(0, 1), units)).toBe(
      `Back pain 5, ${day}: its care plan was deleted on another phone.`,
    );
    expect(other.phone.lostWrites).toEqual([]);
  },
);
