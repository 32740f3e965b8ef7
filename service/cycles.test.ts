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
import { deleteItem } from '@/domain/changes/historyChanges';
import { itemsIn } from '@/domain/logHistory/history';
import { itemsOf } from '@/domain/planItems/itemViews';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { CycleSettingsRecord } from '@/domain/records/records';
import type { Tap } from '@/domain/changes/tap';
import { phonesWithPlan, type Phone } from './testPhone';

let stack_id = 0;

async function startPhones(count: number): Promise<Phone[]> {
  const { phones, planId } = await phonesWithPlan(count);
  stack_id = planId;
  return phones;
}

/** What a person does with the cycle on one phone. */
function personWith(phone: Phone) {
  const { journal } = phone;
  const change = (recipe: (changes: Tap) => void) => journal.change('local', recipe);
  const settings = () => findCycleSettings(journal, stack_id);
  return {
    save: (start_date: string, more: Partial<CycleSettingsRecord> = {}) =>
      change((changes) =>
        saveCycleSettings(
          changes,
          { stack_id, cycle: 28, period: 5, luteal: 14, track: 1, ...more, start_date },
          new Date(),
        ),
      ),
    add: (start_date: string) =>
      change((changes) => addPeriod(changes, { stack_id, cycle: 26, start_date }, new Date())),
    /** Opens the step of the check-in. */
    open: (day: string) =>
      change((changes) => logExpectedPeriod(changes, stack_id, new Date(`${day}T12:00:00`))),
    /** Notes medium flow. */
    bleed: (day: string) =>
      change((changes) => {
        const entry = { id: 661, category_id: 4, name: 'Medium flow' };
        addLog(changes, { kind: 'factor', entry, planId: stack_id, time: `${day} 09:00:00` }, new Date());
      }),
    /** Deletes the day in the Timeline. */
    remove: (day: string, today = day) =>
      change((changes) => {
        const units = { isCelsius: true, weight: 'kg' };
        for (const log of changes.logs.on(day))
          for (const item of itemsIn(log, 'cycleTracker', units))
            deleteItem(changes, item, journal.logs, new Date(`${today}T12:00:00`));
      }),
    remind: (time: string | undefined) =>
      change((changes) => saveCycleReminderTimes(changes, stack_id, { backend_pms: time }, new Date())),
    settings,
    /** The first days in the log history, oldest first. */
    logged: () =>
      phone
        .logs()
        .flatMap(({ cycle_data }) => cycle_data?.start_date ?? [])
        .sort(),
    calendar: () => findRecordedCycles(journal.logs, settings()!).map(({ start_date }) => start_date),
    lasted: () => findRecordedCycles(journal.logs, settings()!).map(({ lasted }) => lasted),
    stands: (day: string) => predictCycleOn(day, settings())?.cycle_start_date,
  };
}

test('an expected first day is logged once, and gives way to the one that is named', async () => {
  const [phone] = await startPhones(1);
  const anna = personWith(phone);
  await anna.save('2024-03-01');
  await anna.open('2024-03-20');
  expect(anna.logged()).toEqual(['2024-03-01']);

  await anna.open('2024-03-29');
  await anna.open('2024-04-02');
  expect(anna.logged()).toEqual(['2024-03-01', '2024-03-29']);
  const [log] = phone.journal.logs.entriesOn('2024-03-29');
  expect(log).toMatchObject({
    date_time: '2024-03-29 00:00:00',
    stack_id,
    cycle_data: { cycle: 28, period: 5, luteal: 14, track: 1, notes: 'First day of period', is_expected: 1 },
  });
  const [said] = itemsIn(log, 'cycleTracker', { isCelsius: true, weight: 'kg' });
  expect([said.name, anna.calendar()]).toEqual(['Expected first day of period', ['2024-03-01']]);

  await anna.save('2024-03-31');
  expect(anna.logged()).toEqual(['2024-03-01', '2024-03-31']);
  expect([anna.stands('2024-04-02'), anna.calendar()]).toEqual(['2024-03-31', ['2024-03-01', '2024-03-31']]);
  // The same period, put right: both ways it stands once.
  for (const day of ['2024-04-02', '2024-03-30']) {
    await anna.save(day);
    expect([anna.logged(), anna.calendar()]).toEqual([
      ['2024-03-01', day],
      ['2024-03-01', day],
    ]);
  }
});

test('what was expected between two days that somebody named is gone, on whichever phone they named them', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(personWith);
  const meet = async () => {
    for (const phone of [...phones, ...phones]) await phone.sync.sendAndRefresh();
  };
  await anna.save('2024-10-01');
  await meet();
  // One phone expects two of them, the other one more, with longer cycles since.
  await anna.open('2024-10-30');
  await anna.open('2024-12-01');
  await meet();
  await anna.save('2024-10-01', { cycle: 30 });
  await other.open('2024-12-02');
  await other.save('2024-12-05');
  await meet();
  for (const person of [anna, other]) {
    expect(person.logged()).toEqual(['2024-10-01', '2024-12-05']);
    expect(person.lasted()).toEqual([65, undefined]);
  }
});

test('a period that came as expected stays when the next one is named, on both phones', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(personWith);
  const meet = async () => {
    for (const phone of [...phones, ...phones]) await phone.sync.sendAndRefresh();
  };
  await anna.save('2024-03-01');
  await anna.open('2024-03-30');
  await anna.bleed('2024-03-29');
  await meet();
  // Other lengths expect other days, but this one has come.
  await anna.save('2024-03-01', { cycle: 30 });
  await meet();
  await anna.save('2024-04-24');
  await meet();
  for (const person of [anna, other]) {
    expect(person.calendar()).toEqual(['2024-03-01', '2024-03-29', '2024-04-24']);
    expect(person.lasted()).toEqual([28, 26, undefined]);
  }

  // Within a week of the one that is named, it is the same period.
  await anna.open('2024-05-23');
  await anna.bleed('2024-05-22');
  await anna.save('2024-05-20');
  await meet();
  for (const person of [anna, other])
    expect(person.logged()).toEqual(['2024-03-01', '2024-03-29', '2024-04-24', '2024-05-20']);
});

test('no period is logged as expected while the person is pregnant', async () => {
  const [phone] = await startPhones(1);
  const anna = personWith(phone);
  await anna.save('2024-03-01');
  const pregnancy = { med_condition: 238, med_time: '2024-04-08', stack_id } as Condition;
  await phone.journal.change('server', (changes) =>
    changes.set(apiEndpoints.GET_USER_MED_CONDITIONS, [pregnancy]),
  );
  for (const day of ['2024-04-09', '2024-06-30', '2025-02-01']) await anna.open(day);
  expect(anna.logged()).toEqual(['2024-03-01']);
  await anna.save('2025-02-10');
  await anna.open('2025-03-12');
  expect(anna.logged()).toEqual(['2024-03-01', '2025-02-10', '2025-03-10']);
});

test('an expected first day that was deleted from the history does not come back', async () => {
  const [phone] = await startPhones(1);
  const anna = personWith(phone);
  await anna.save('2024-03-01');
  await anna.open('2024-03-30');
  await anna.remove('2024-03-29');
  await anna.open('2024-03-30');
  expect(anna.logged()).toEqual(['2024-03-01']);
  await anna.open('2024-04-26');
  expect(anna.logged()).toEqual(['2024-03-01', '2024-04-26']);
});

test('a plan whose first day was deleted goes by the one before; without any, nobody ever named one', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(personWith);
  await anna.save('2024-03-01', { cycle: 30 });
  await anna.save('2024-04-02', { cycle: 30 });
  await anna.remove('2024-04-02', '2024-04-05');
  await anna.open('2024-04-05');
  expect(anna.settings()).toMatchObject({ start_date: '2024-03-01', cycle: 30 });
  expect([anna.logged(), anna.calendar()]).toEqual([['2024-03-01'], ['2024-03-01']]);
  // What was expected because of it goes with it.
  await anna.open('2024-05-02');
  expect(anna.logged()).toEqual(['2024-03-01', '2024-04-30']);
  await anna.remove('2024-03-01', '2024-05-02');
  await anna.open('2024-05-03');
  for (const phone of phones) await phone.sync.sendAndRefresh();
  for (const person of [anna, other])
    expect([person.logged(), person.calendar(), person.stands('2024-05-02')]).toEqual([[], [], undefined]);
});

test('an earlier period leaves the current cycle as it is, a later one begins it', async () => {
  const [phone, second] = await startPhones(2);
  const anna = personWith(phone);
  await anna.save('2024-03-01');
  phone.isConnected = false;
  await anna.add('2024-02-03');
  await anna.add('2024-02-03');
  expect([anna.stands('2024-03-20'), anna.calendar()]).toEqual(['2024-03-01', ['2024-02-03', '2024-03-01']]);
  await anna.add('2024-03-27');
  expect(anna.settings()).toMatchObject({ start_date: '2024-03-27', cycle: 26, track: 1 });
  phone.isConnected = true;
  expect(await phone.sync.sendAndRefresh()).toBe('done');
  await second.sync.refresh();
  expect(personWith(second).logged()).toEqual(['2024-02-03', '2024-03-01', '2024-03-27']);
});

test('a first day that was named in the wrong month, and moved back, never returns', async () => {
  const [phone, second] = await startPhones(2);
  const anna = personWith(phone);
  await anna.save('2024-02-12');
  await anna.save('2024-04-10');
  await anna.save('2024-03-10');
  expect(anna.logged()).toEqual(['2024-02-12', '2024-03-10']);
  // What was expected meanwhile goes, too, once the next one came early.
  await anna.open('2024-04-08');
  await anna.save('2024-04-05');
  await phone.sync.sendAndRefresh();
  await second.sync.refresh();
  for (const { logged, calendar } of [anna, personWith(second)])
    for (const days of [logged(), calendar()])
      expect(days).toEqual(['2024-02-12', '2024-03-10', '2024-04-05']);
});

test('spotting that was named as a period, and put right ten days later, doesn’t come back with the next one', async () => {
  const [phone] = await startPhones(1);
  const anna = personWith(phone);
  for (const day of ['2024-02-10', '2024-03-02', '2024-03-12', '2024-04-03']) await anna.save(day);
  const periods = ['2024-02-10', '2024-03-12', '2024-04-03'];
  expect([anna.logged(), anna.calendar()]).toEqual([periods, periods]);
});

test('an earlier period is put right by a day within a week, whichever it is', async () => {
  const [phone] = await startPhones(1);
  const anna = personWith(phone);
  await anna.save('2024-03-01');
  await anna.add('2024-01-06');
  await anna.add('2024-02-03');
  await anna.add('2024-02-05');
  await anna.add('2024-01-04');
  expect([anna.logged(), anna.calendar()]).toEqual([
    ['2024-01-04', '2024-02-05', '2024-03-01'],
    ['2024-01-04', '2024-02-05', '2024-03-01'],
  ]);
  // The last one: the plan goes by the new day.
  await anna.add('2024-02-28');
  expect([anna.logged(), anna.stands('2024-03-10')]).toEqual([
    ['2024-01-04', '2024-02-05', '2024-02-28'],
    '2024-02-28',
  ]);
});

test('two phones agree', async () => {
  const phones = await startPhones(2);
  const [anna, other] = phones.map(personWith);
  const meet = async () => {
    for (const phone of phones) expect(await phone.sync.sendAndRefresh()).toBe('done');
    for (const phone of phones) await phone.sync.refresh();
  };
  await anna.save('2024-03-01');
  await meet();
  expect(other.settings()).toMatchObject({ start_date: '2024-03-01' });

  // The same reminder switched on twice rings once, at the later choice.
  await anna.remind('20:00');
  await other.remind('07:30');
  await meet();
  for (const phone of phones) {
    const items = itemsOf(phone.journal, 'cycle', stack_id);
    expect(items).toMatchObject([{ type_name: 'backend_pms', type_id: 7 }]);
    expect(getCycleReminderTimes(phone.journal, stack_id)).toEqual({ backend_pms: '07:30' });
  }
  await anna.remind(undefined);
  await meet();
  expect(getCycleReminderTimes(phones[1].journal, stack_id)).toEqual({});

  // One names a new first day, the other only notes the expected one: what was said holds.
  await anna.save('2024-03-27');
  await other.open('2024-03-29');
  await meet();
  for (const person of [anna, other]) expect(person.stands('2024-03-30')).toBe('2024-03-27');
});

test.each([
  ['both expected it', undefined, '2024-03-29'],
  ['one of them names a later day', '2024-03-31', '2024-03-31'],
  ['one of them names an earlier day', '2024-03-26', '2024-03-26'],
])('two phones without a connection log one first day: %s', async (_, named, expected) => {
  for (const sender of [0, 1]) {
    const phones = await startPhones(2);
    const [anna, other] = phones.map(personWith);
    await anna.save('2024-03-01');
    for (const phone of phones) await phone.sync.sendAndRefresh();
    await (named ? anna.save(named) : anna.open('2024-03-30'));
    await other.open('2024-03-30');
    const inTurn = [phones[sender], phones[1 - sender]];
    for (const phone of [...inTurn, ...inTurn, ...inTurn]) await phone.sync.sendAndRefresh();
    const days = ['2024-03-01', expected];
    const held = named ? days : ['2024-03-01'];
    for (const { logged, calendar } of [anna, other]) expect([logged(), calendar()]).toEqual([days, held]);
  }
});

test('two phones that name different first days keep the one by which the calendar goes', async () => {
  for (const [sender, ...named] of [
    [0, '2024-03-27', '2024-03-31'],
    [1, '2024-03-27', '2024-03-31'],
    [0, '2024-03-31', '2024-03-27'],
  ] as const) {
    const phones = await startPhones(2);
    const people = phones.map(personWith);
    await people[0].save('2024-03-01');
    for (const phone of phones) await phone.sync.sendAndRefresh();
    for (const [place, person] of people.entries()) await person.save(named[place]);
    const inTurn = [phones[sender], phones[1 - sender]];
    for (const phone of [...inTurn, ...inTurn, ...inTurn]) await phone.sync.sendAndRefresh();
    const days = ['2024-03-01', named[1 - sender]];
    for (const { logged, calendar, stands } of people)
      expect([logged(), calendar(), stands('2024-04-02')]).toEqual([days, days, days[1]]);
  }
});
