/*
 * These tests check how period first days, cycle settings and cycle reminders change when a user
 * enters, expects, deletes or corrects them, on one phone or on two that sync. Each test starts
 * its phones, wraps them with `createUser`, and makes changes through transactions on the phone's
 * journal. It then compares two views: the first days in the logs, which include expected ones,
 * and the recorded cycles, which leave those out. Tests with two phones also sync them in a chosen
 * order and expect both to end up equal. The plan id is shared by the whole module, so
 * `startPhones` has to run before any action of a user.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { predictCycleOn, findCycleSettings, findRecordedCycles } from '@/domain/logs/cycles';
import {
  addPeriod,
  getCycleReminderTimes,
  logExpectedPeriod,
  saveCycleSettings,
  saveCycleReminderTimes,
} from '@/domain/changes/cycleChanges';
import { addLog } from '@/domain/changes/logChanges';
import { removeHistoryItem } from '@/domain/changes/historyChanges';
import { findItems } from '@/domain/logHistory/history';
import { itemsOf } from '@/domain/planItems/itemViews';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { CycleSettingsRecord } from '@/domain/records/records';
import type { Transaction } from '@/domain/changes/transaction';
import { createPhonesWithPlan, type Phone } from './testPhone';

/**
 * The functions of `createUser` read this when they are called, not when they are created. After
 * another `startPhones`, users from an earlier call would therefore work on the new plan.
 */
let stack_id = 0;

async function startPhones(count: number): Promise<Phone[]> {
  const { phones, planId } = await createPhonesWithPlan(count);
  stack_id = planId;
  return phones;
}

/** Returns what a user can do with the cycle on one phone. */
function createUser(phone: Phone) {
  const { journal } = phone;
  const change = (recipe: (tx: Transaction) => void) => journal.change('local', recipe);
  const settings = () => findCycleSettings(journal, stack_id);
  return {
    // `start_date` comes after `...more`, so the argument wins over a start date in `more`, while
    // the defaults before it can be overridden. A call without `more` sets the cycle back to 28
    // days, even if an earlier call saved 30.
    saveSettings: (start_date: string, more: Partial<CycleSettingsRecord> = {}) =>
      change((tx) =>
        saveCycleSettings(
          tx,
          { stack_id, cycle: 28, period: 5, luteal: 14, track: 1, ...more, start_date },
          new Date(),
        ),
      ),
    // The cycle of 26 days differs from the 28 in `saveSettings`, so a test can tell which of the
    // two calls the current settings came from.
    addPeriod: (start_date: string) =>
      change((tx) => addPeriod(tx, { stack_id, cycle: 26, start_date }, new Date())),
    /** Opens the cycle step of the check-in. */
    openCheckIn: (day: string) =>
      change((tx) => logExpectedPeriod(tx, stack_id, new Date(`${day}T12:00:00`))),
    /** Logs medium flow. */
    logBleeding: (day: string) =>
      change((tx) => {
        const entry = { id: 661, category_id: 4, name: 'Medium flow' };
        addLog(tx, { kind: 'factor', entry, planId: stack_id, time: `${day} 09:00:00` }, new Date());
      }),
    /** Deletes the entry of a day in the log history. */
    deleteDay: (day: string, today = day) =>
      change((tx) => {
        const units = { isCelsius: true, weight: 'kg' };
        // `today` is the day on which the user deletes, which may be later than the deleted day.
        // One log can yield several items, and each is removed in the same transaction.
        for (const log of tx.logs.on(day))
          for (const item of findItems(log, 'cycleTracker', units))
            removeHistoryItem(tx, item, journal.logs, new Date(`${today}T12:00:00`));
      }),
    // Passing undefined as the time switches the reminder off.
    setReminder: (time: string | undefined) =>
      change((tx) => saveCycleReminderTimes(tx, stack_id, { backend_pms: time }, new Date())),
    settings,
    /** First days of periods in the log history, oldest first. */
    loggedFirstDays: () =>
      phone
        .logs()
        .flatMap(({ cycle_data }) => cycle_data?.start_date ?? [])
        .sort(),
    // The `!` only satisfies the type checker. Tests also call this after every period was
    // deleted, and then expect an empty list.
    calendarFirstDays: () =>
      findRecordedCycles(journal.logs, settings()!).map(({ start_date }) => start_date),
    // The latest cycle has no next first day to end it, so its length is undefined.
    cycleLengths: () => findRecordedCycles(journal.logs, settings()!).map(({ lasted }) => lasted),
    findCycleStart: (day: string) => predictCycleOn(day, settings())?.cycle_start_date,
  };
}

test('logs an expected first day once, and replaces it by the one that the user enters', async () => {
  const [phone] = await startPhones(1);
  const anna = createUser(phone);
  await anna.saveSettings('2024-03-01');
  // With 28 days from March 1, the next period is due on March 29. March 20 is before that, so
  // nothing may be logged.
  await anna.openCheckIn('2024-03-20');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01']);

  // The first check-in comes on the due day itself and logs it. The one on April 2 finds March 29
  // already logged and must not add a second entry, nor one for April 2.
  await anna.openCheckIn('2024-03-29');
  await anna.openCheckIn('2024-04-02');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01', '2024-03-29']);
  const [log] = phone.journal.logs.entriesOn('2024-03-29');
  expect(log).toMatchObject({
    date_time: '2024-03-29 00:00:00',
    stack_id,
    cycle_data: { cycle: 28, period: 5, luteal: 14, track: 1, notes: 'First day of period', is_expected: 1 },
  });
  const [description] = findItems(log, 'cycleTracker', { isCelsius: true, weight: 'kg' });
  // The expected day is in the log history under its own name, but the calendar shows entered
  // periods only.
  expect([description.name, anna.calendarFirstDays()]).toEqual([
    'Expected first day of period',
    ['2024-03-01'],
  ]);

  // March 31 is two days after the expected March 29, so it takes the place of that entry instead
  // of starting another period.
  await anna.saveSettings('2024-03-31');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01', '2024-03-31']);
  expect([anna.findCycleStart('2024-04-02'), anna.calendarFirstDays()]).toEqual([
    '2024-03-31',
    ['2024-03-01', '2024-03-31'],
  ]);
  // Correcting the first day in either direction keeps one period.
  for (const day of ['2024-04-02', '2024-03-30']) {
    // April 2 is two days after March 31, and March 30 is three days before April 2. Each call
    // thus moves the same period, and March 1 stays untouched.
    await anna.saveSettings(day);
    expect([anna.loggedFirstDays(), anna.calendarFirstDays()]).toEqual([
      ['2024-03-01', day],
      ['2024-03-01', day],
    ]);
  }
});

test('removes expected periods between two entered ones, on both phones', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(createUser);
  const meet = async () => {
    // Each phone gets two turns. In its second turn, the first phone receives what the second one
    // sent after the first turn.
    for (const phone of [...phones, ...phones]) await phone.sync.sendAndRefresh();
  };
  await anna.saveSettings('2024-10-01');
  await meet();
  // The first phone expects two periods. The second one expects another, with longer cycles since.
  await anna.openCheckIn('2024-10-30');
  // Steps of 28 days from October 1 lead to October 29 and November 26, so these two check-ins
  // each come a few days after a due day.
  await anna.openCheckIn('2024-12-01');
  await meet();
  await anna.saveSettings('2024-10-01', { cycle: 30 });
  await other.openCheckIn('2024-12-02');
  await other.saveSettings('2024-12-05');
  await meet();
  for (const person of [anna, other]) {
    expect(person.loggedFirstDays()).toEqual(['2024-10-01', '2024-12-05']);
    // From October 1 to December 5 are 65 days: 30 to the end of October, 30 in November and 5 in
    // December. An expected period left in between would split this cycle.
    expect(person.cycleLengths()).toEqual([65, undefined]);
  }
});

test('keeps an expected period with logged bleeding when the next one is entered, on both phones', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(createUser);
  const meet = async () => {
    for (const phone of [...phones, ...phones]) await phone.sync.sendAndRefresh();
  };
  await anna.saveSettings('2024-03-01');
  await anna.openCheckIn('2024-03-30');
  // The bleeding is on the expected day, March 29. From here on it counts as a recorded period,
  // unlike the bare expectation in the first test.
  await anna.logBleeding('2024-03-29');
  await meet();
  // Another cycle length changes only expected periods, and this one has come.
  await anna.saveSettings('2024-03-01', { cycle: 30 });
  // A cycle of 30 days would put the expected day on March 31, but March 29 has to stay.
  await meet();
  await anna.saveSettings('2024-04-24');
  await meet();
  for (const person of [anna, other]) {
    expect(person.calendarFirstDays()).toEqual(['2024-03-01', '2024-03-29', '2024-04-24']);
    // March 1 to March 29 are 28 days, and March 29 to April 24 are 26.
    expect(person.cycleLengths()).toEqual([28, 26, undefined]);
  }

  // Within a week of the entered first day, it counts as the same period.
  await anna.openCheckIn('2024-05-23');
  // April 24 plus 28 days is May 22. The bleeding alone does not keep that day, because the
  // entered May 20 is two days away and replaces it.
  await anna.logBleeding('2024-05-22');
  await anna.saveSettings('2024-05-20');
  await meet();
  for (const person of [anna, other])
    expect(person.loggedFirstDays()).toEqual(['2024-03-01', '2024-03-29', '2024-04-24', '2024-05-20']);
});

test('logs no expected periods during a pregnancy', async () => {
  const [phone] = await startPhones(1);
  const anna = createUser(phone);
  await anna.saveSettings('2024-03-01');
  const pregnancy = { med_condition: 238, med_time: '2024-04-08', stack_id } as Condition;
  // The condition is written with the origin 'server' rather than 'local', unlike the user's own
  // changes.
  await phone.journal.change('server', (tx) => tx.set(apiEndpoints.GET_USER_MED_CONDITIONS, [pregnancy]));
  // Even March 29, which was due before the date of the condition, must not be logged by these
  // check-ins.
  for (const day of ['2024-04-09', '2024-06-30', '2025-02-01']) await anna.openCheckIn(day);
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01']);
  await anna.saveSettings('2025-02-10');
  // A newly entered first day makes expectations start again: February 10, 2025 plus 28 days is
  // March 10.
  await anna.openCheckIn('2025-03-12');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01', '2025-02-10', '2025-03-10']);
});

test('does not log an expected first day again after it was deleted', async () => {
  const [phone] = await startPhones(1);
  const anna = createUser(phone);
  await anna.saveSettings('2024-03-01');
  await anna.openCheckIn('2024-03-30');
  await anna.deleteDay('2024-03-29');
  await anna.openCheckIn('2024-03-30');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01']);
  // The deletion covers just that one period. The next one is due 56 days after March 1, on April
  // 26, and is logged as usual.
  await anna.openCheckIn('2024-04-26');
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01', '2024-04-26']);
});

test('uses the previous first day after the last one was deleted, and none if all are', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(createUser);
  await anna.saveSettings('2024-03-01', { cycle: 30 });
  await anna.saveSettings('2024-04-02', { cycle: 30 });
  // The deletion happens on April 5, three days after the deleted first day. The settings then
  // have to fall back to March 1, and the check-in must not fill the gap with an expected day.
  await anna.deleteDay('2024-04-02', '2024-04-05');
  await anna.openCheckIn('2024-04-05');
  expect(anna.settings()).toMatchObject({ start_date: '2024-03-01', cycle: 30 });
  expect([anna.loggedFirstDays(), anna.calendarFirstDays()]).toEqual([['2024-03-01'], ['2024-03-01']]);
  // Periods that were expected because of it are deleted, too.
  await anna.openCheckIn('2024-05-02');
  // April 30 is two cycles of 30 days after March 1.
  expect(anna.loggedFirstDays()).toEqual(['2024-03-01', '2024-04-30']);
  await anna.deleteDay('2024-03-01', '2024-05-02');
  await anna.openCheckIn('2024-05-03');
  // All changes were made on the first phone, which also syncs first, so one turn each is enough.
  for (const phone of phones) await phone.sync.sendAndRefresh();
  for (const person of [anna, other])
    expect([
      person.loggedFirstDays(),
      person.calendarFirstDays(),
      person.findCycleStart('2024-05-02'),
    ]).toEqual([[], [], undefined]);
});

test('keeps the current cycle when an earlier period is added, and starts a new one with a later period', async () => {
  const [phone, second] = await startPhones(2);
  const anna = createUser(phone);
  await anna.saveSettings('2024-03-01');
  phone.isConnected = false;
  await anna.addPeriod('2024-02-03');
  // Adding the same day twice must leave one entry.
  await anna.addPeriod('2024-02-03');
  expect([anna.findCycleStart('2024-03-20'), anna.calendarFirstDays()]).toEqual([
    '2024-03-01',
    ['2024-02-03', '2024-03-01'],
  ]);
  await anna.addPeriod('2024-03-27');
  // March 27 is later than the current start, so it becomes the new one and brings its cycle of 26
  // days. `track` was not passed to `addPeriod` and keeps its value from the earlier settings.
  expect(anna.settings()).toMatchObject({ start_date: '2024-03-27', cycle: 26, track: 1 });
  phone.isConnected = true;
  expect(await phone.sync.sendAndRefresh()).toBe('done');
  await second.sync.refresh();
  expect(createUser(second).loggedFirstDays()).toEqual(['2024-02-03', '2024-03-01', '2024-03-27']);
});

test('does not restore a first day that was entered in the wrong month and corrected', async () => {
  const [phone, second] = await startPhones(2);
  const anna = createUser(phone);
  await anna.saveSettings('2024-02-12');
  await anna.saveSettings('2024-04-10');
  // Saving settings with an earlier day corrects the current period, even 31 days back, so April
  // 10 disappears. `addPeriod` with an earlier day would instead add a period and keep the current
  // one.
  await anna.saveSettings('2024-03-10');
  expect(anna.loggedFirstDays()).toEqual(['2024-02-12', '2024-03-10']);
  // The period expected in between is removed, too, as the next one came early.
  await anna.openCheckIn('2024-04-08');
  // The check-in logged April 7, which is March 10 plus 28 days. The entered April 5 replaces it.
  await anna.saveSettings('2024-04-05');
  await phone.sync.sendAndRefresh();
  await second.sync.refresh();
  // The functions can be taken out of the user object because they use closures and not `this`.
  for (const { loggedFirstDays, calendarFirstDays } of [anna, createUser(second)])
    for (const days of [loggedFirstDays(), calendarFirstDays()])
      expect(days).toEqual(['2024-02-12', '2024-03-10', '2024-04-05']);
});

test('does not restore spotting that was corrected ten days after it was entered as a period', async () => {
  const [phone] = await startPhones(1);
  const anna = createUser(phone);
  // March 2 comes 21 days after February 10 and starts a new period. March 12 comes only 10 days
  // later and replaces it, while April 3 is 22 days after that and is new again.
  for (const day of ['2024-02-10', '2024-03-02', '2024-03-12', '2024-04-03']) await anna.saveSettings(day);
  const periods = ['2024-02-10', '2024-03-12', '2024-04-03'];
  expect([anna.loggedFirstDays(), anna.calendarFirstDays()]).toEqual([periods, periods]);
});

test('corrects an earlier period when a day within a week of it is entered', async () => {
  const [phone] = await startPhones(1);
  const anna = createUser(phone);
  await anna.saveSettings('2024-03-01');
  await anna.addPeriod('2024-01-06');
  await anna.addPeriod('2024-02-03');
  // February 5 replaces February 3, and the next call moves January 6 to January 4. The order of
  // entry does not matter, and neither correction touches the current cycle.
  await anna.addPeriod('2024-02-05');
  await anna.addPeriod('2024-01-04');
  expect([anna.loggedFirstDays(), anna.calendarFirstDays()]).toEqual([
    ['2024-01-04', '2024-02-05', '2024-03-01'],
    ['2024-01-04', '2024-02-05', '2024-03-01'],
  ]);
  // This is the latest period, so the cycle settings use the new day.
  await anna.addPeriod('2024-02-28');
  expect([anna.loggedFirstDays(), anna.findCycleStart('2024-03-10')]).toEqual([
    ['2024-01-04', '2024-02-05', '2024-02-28'],
    '2024-02-28',
  ]);
});

test('keeps cycle settings and reminders equal on two phones', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(createUser);
  const meet = async () => {
    for (const phone of phones) expect(await phone.sync.sendAndRefresh()).toBe('done');
    for (const phone of phones) await phone.sync.refresh();
  };
  await anna.saveSettings('2024-03-01');
  await meet();
  expect(other.settings()).toMatchObject({ start_date: '2024-03-01' });

  // If both phones switch on the same reminder, the later time counts.
  await anna.setReminder('20:00');
  // What counts is which phone sets the reminder last, not the later time of day, so 07:30 wins
  // over 20:00.
  await other.setReminder('07:30');
  await meet();
  for (const phone of phones) {
    const items = itemsOf(phone.journal, 'cycle', stack_id);
    // `toMatchObject` also compares the length of arrays, so this fails if each phone leaves its
    // own reminder item.
    expect(items).toMatchObject([{ type_name: 'backend_pms', type_id: 7 }]);
    expect(getCycleReminderTimes(phone.journal, stack_id)).toEqual({ backend_pms: '07:30' });
  }
  await anna.setReminder(undefined);
  await meet();
  // This looks at the phone that did not switch the reminder off itself.
  expect(getCycleReminderTimes(phones[1].journal, stack_id)).toEqual({});

  // One phone enters a first day, the other only expects one: the entered day counts.
  await anna.saveSettings('2024-03-27');
  await other.openCheckIn('2024-03-29');
  await meet();
  for (const person of [anna, other]) expect(person.findCycleStart('2024-03-30')).toBe('2024-03-27');
});

test.each([
  ['both expected it', undefined, '2024-03-29'],
  ['one of them names a later day', '2024-03-31', '2024-03-31'],
  ['one of them names an earlier day', '2024-03-26', '2024-03-26'],
])('logs one first day when two phones were offline: %s', async (_, enteredDay, expected) => {
  // Both sending orders are tried, since the result must not depend on which phone syncs first.
  for (const sender of [0, 1]) {
    const phones = await startPhones(2);
    const [anna, other] = phones.map(createUser);
    await anna.saveSettings('2024-03-01');
    for (const phone of phones) await phone.sync.sendAndRefresh();
    await (enteredDay ? anna.saveSettings(enteredDay) : anna.openCheckIn('2024-03-30'));
    await other.openCheckIn('2024-03-30');
    const inTurn = [phones[sender], phones[1 - sender]];
    for (const phone of [...inTurn, ...inTurn, ...inTurn]) await phone.sync.sendAndRefresh();
    const days = ['2024-03-01', expected];
    // If both phones only expected the day, it is in the logs but not in the calendar.
    const calendarDays = enteredDay ? days : ['2024-03-01'];
    for (const { loggedFirstDays, calendarFirstDays } of [anna, other])
      expect([loggedFirstDays(), calendarFirstDays()]).toEqual([days, calendarDays]);
  }
});

test('keeps the first day that the cycle settings have when two phones enter different ones', async () => {
  // Each row has the index of the phone that syncs first, then the days entered on the first and
  // the second phone.
  for (const [sender, ...enteredDays] of [
    [0, '2024-03-27', '2024-03-31'],
    [1, '2024-03-27', '2024-03-31'],
    [0, '2024-03-31', '2024-03-27'],
  ] as const) {
    const phones = await startPhones(2);
    const people = phones.map(createUser);
    await people[0].saveSettings('2024-03-01');
    for (const phone of phones) await phone.sync.sendAndRefresh();
    for (const [place, person] of people.entries()) await person.saveSettings(enteredDays[place]);
    const inTurn = [phones[sender], phones[1 - sender]];
    for (const phone of [...inTurn, ...inTurn, ...inTurn]) await phone.sync.sendAndRefresh();
    // The phone that sends last decides. With sender 0 and the days March 27 and March 31, the
    // second phone's March 31 stays; with sender 1 it is March 27. The third row swaps the days,
    // so a rule that prefers the later date would fail.
    const days = ['2024-03-01', enteredDays[1 - sender]];
    for (const { loggedFirstDays, calendarFirstDays, findCycleStart } of people)
      expect([loggedFirstDays(), calendarFirstDays(), findCycleStart('2024-04-02')]).toEqual([
        days,
        days,
        days[1],
      ]);
  }
});
