/*
 * Exercises the journal on top of a storage in memory, whose `rows` the tests read, damage or hand
 * to another journal. A typical test changes data through `change`, checks what the journal shows,
 * and then opens a second journal on the same rows, which knows only what was stored, as after a
 * restart. Changes from 'local' stand for the user's own, those from 'server' for answers of the
 * service. Work that the journal does in the background has to be awaited before the rows are
 * checked.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { updateStock } from '@/domain/logs/stock';
import { logKinds } from '@/domain/logKinds';
import { firstDayOfPeriod } from '@/domain/logKinds/cycle';
import { itemKey } from '@/domain/logs/logIndex';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import type { CreateLogRequest } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from './Journal';

const createLog = apiEndpoints.CREATE_LOG_ENDPOINT;
/**
 * Long enough to be moved to a row of its own; a very small photo would stay inside the log.
 */
const photo = `data:image/png;base64,${'A'.repeat(5000)}`;

/**
 * Builds the request for one log with a single fluid. The id comes back as the write's
 * `cache_log_id`, and `logs.find` finds the log by the same number.
 */
function drink(id: number, time: string, name = 'Tea'): CreateLogRequest {
  const fluid = { name, dose_quant: 200, unit: 'ml', start_time: time };
  return { ...createEmptyRequest({ stackId: 1000001, id, time }), fluids: [fluid] };
}

/**
 * Opens a journal and loads all of it, since `change` throws before that. `told` collects the
 * storage problems that the journal reports, in their order.
 */
async function openJournal(storage = createMemoryStorage()) {
  const told: string[] = [];
  const journal = new Journal(storage, (what) => told.push(what));
  await journal.load();
  return { journal, storage, told };
}

test('shows a write at once, and restores it with its queue after a restart', async () => {
  const { journal, storage } = await openJournal();
  const stored = journal.change('local', (tx) =>
    tx.write({ path: createLog, data: drink(7, '2024-05-22 09:41:00') }),
  );
  // The change isn't awaited yet: memory must have the new log as soon as `change` returns, before
  // storage has confirmed it.
  expect(journal.logs.entriesOn('2024-05-22')[0].fluids_data[0].name).toBe('Tea');
  await stored;

  const { journal: restarted } = await openJournal(createMemoryStorage(storage.rows));
  expect(restarted.logs.find(7)?.fluids_data[0].dose_quant).toBe(200);
  expect([...restarted.logs.daysWith(itemKey('fluid', 'tea'))]).toEqual(['2024-05-22']);
  expect(restarted.queue.all().map((write) => write.data.cache_log_id)).toEqual([7]);
});

test('sorts logs of the same minute by when they were made, not by id', async () => {
  const { journal } = await openJournal();
  const made = (log_id: number, second: string) =>
    logFromRequest({
      ...drink(1, `2024-05-22 09:41:${second}`),
      date_time: '2024-05-22 09:41:00',
      log_id,
    });
  // Only `date_time` is cut to the minute; the fluid's `start_time` keeps the seconds 00, 02 and
  // 04. Newest first, this gives the ids ending in 7, 5, 9, whereas sorting by falling id would
  // give 9, 7, 5.
  const madeInTurn = [made(1_000_009, '00'), made(1_000_005, '02'), made(1_000_007, '04')];
  await journal.change('server', ({ logs }) => madeInTurn.forEach((log) => logs.put(log)));
  expect(journal.logs.entriesOn('2024-05-22').map(({ log_id }) => log_id)).toEqual([
    1_000_007, 1_000_005, 1_000_009,
  ]);
});

test('sorts item names by the day of their first log, and removes them with their last one', async () => {
  const { journal } = await openJournal();
  const logged = [
    [1_000_001, '2024-05-20', 'Water'],
    [1_000_002, '2024-03-02', 'Tea'],
    [1_000_003, '2024-05-20', 'Juice'],
    [1_000_004, '2024-02-01', 'Water'],
    [1_000_005, '2024-06-01', 'Tea'],
  ] as const;
  await journal.change('server', ({ logs }) => {
    for (const [id, day, name] of logged)
      logs.put(logFromRequest({ ...drink(1, `${day} 09:00:00`, name), log_id: id }));
  });
  // The first days are 1 February for water, 2 March for tea and 20 May for juice. Water's log of
  // May, although put first, doesn't count, as an earlier one exists.
  expect(journal.logs.namesOf('fluid')).toEqual(['water', 'tea', 'juice']);
  // These are both logs of tea. Removing just one of them would have to leave the name in the
  // list.
  await journal.change('server', ({ logs }) => [1_000_002, 1_000_005].forEach((id) => logs.remove(id)));
  expect(journal.logs.namesOf('fluid')).toEqual(['water', 'juice']);
  // The order, and with it the chart colours, stays when older logs arrive.
  const older = { ...drink(1, '2023-12-24 09:00:00', 'Cocoa'), log_id: 1_000_006 };
  await journal.change('server', ({ logs }) => logs.put(logFromRequest(older)));
  expect(journal.logs.namesOf('fluid')).toEqual(['water', 'juice', 'cocoa']);
});

test('does not count days that have only deleted entries or an expected period', async () => {
  const { journal, storage } = await openJournal();
  const log = (id: number, day: string) => ({
    ...logFromRequest({ ...drink(id, `2024-05-${day} 09:00:00`), fluids: [] }),
    log_id: 1_000_000 + id,
  });
  const firstDay = { ...logKinds.cycle.empty(''), notes: firstDayOfPeriod };
  // A pain value of 0 is still an entry: 21 May has nothing else, and is expected among the filled
  // days.
  const noPain = { name: 'backend_pain', value: 0, reminder_id: 9 } as never;
  await journal.change('server', ({ logs }) => {
    logs.put(log(1, '20'));
    logs.put({ ...log(2, '21'), custom_fields: [noPain] });
    logs.put({ ...log(4, '18'), cycle_data: { ...firstDay, start_date: '2024-05-18' } });
    logs.put({ ...log(5, '19'), cycle_data: { ...firstDay, start_date: '2024-05-19', is_expected: 1 } });
    logs.put(logFromRequest({ ...drink(3, '2024-05-22 09:00:00'), log_id: 1_000_003 }));
  });
  const { journal: restarted } = await openJournal(createMemoryStorage(storage.rows));
  // All five days have a log, but 20 May has no entries left in it, and 19 May has just an
  // expected period. The restarted journal must come to the same result from its stored rows.
  for (const { logs } of [journal, restarted])
    expect([logs.days().length, logs.filledDays()]).toEqual([5, ['2024-05-22', '2024-05-21', '2024-05-18']]);
});

test('changes nothing when a transaction throws', async () => {
  const { journal } = await openJournal();
  // `change` isn't an async function, so an error in the recipe is thrown at once and not as a
  // rejected promise. That's why this is wrapped in a function and checked with `toThrow`.
  const change = () =>
    journal.change('local', (tx) => {
      // This write succeeds within the transaction. It must still leave no trace, because the
      // journal takes over a transaction's changes only after the recipe has returned.
      tx.write({ path: createLog, data: drink(7, '2024-05-22 09:41:00') });
      throw new Error('halfway');
    });
  expect(change).toThrow('halfway');
  expect(journal.logs.days()).toEqual([]);
  expect(journal.queue.length).toBe(0);
});

test('writes only changed rows, and each photo once', async () => {
  const { journal, storage } = await openJournal();
  for (let id = 1; id <= 300; id++) {
    // Gives the days 01 to 28, so that 30 May, used below, has no logs yet.
    const day = String((id % 28) + 1).padStart(2, '0');
    await journal.change('local', (tx) =>
      tx.write({ path: createLog, data: drink(id, `2024-05-${day} 08:00:00`) }),
    );
  }
  const sizes: number[] = [];
  const setMany = storage.setMany;
  // Replaced only after the 300 logs are stored, so that `sizes[0]` belongs to the log with the
  // photo and `sizes[1]` to the one after it.
  storage.setMany = (rows) => {
    sizes.push(JSON.stringify(rows).length);
    return setMany(rows);
  };
  const withPhoto = { ...drink(999, '2024-05-30 08:00:00'), picture_url: photo };
  await journal.change('local', (tx) => tx.write({ path: createLog, data: withPhoto }));
  await journal.change('local', (tx) =>
    tx.write({ path: createLog, data: drink(1000, '2024-05-30 09:00:00') }),
  );
  expect(sizes[0]).toBeLessThan(photo.length + 20_000);
  expect(sizes[1]).toBeLessThan(20_000);
  // The log holds just a short name for the photo, so storing its day again for the second log
  // doesn't repeat the picture.
  expect(journal.logs.find(999)?.picture_url).toMatch(/^photo:/);
});

test('stores a log without its photo when storage is too full, and still sends the photo', async () => {
  const { journal, storage } = await openJournal();
  const { setMany } = storage;
  storage.setMany = async (rows) => {
    // Any batch that contains the photo is longer than the photo itself and fails, while the small
    // rows of the log and its queued write still fit.
    if (JSON.stringify(rows).length > photo.length) throw new Error('QuotaExceededError');
    await setMany(rows);
  };
  const data = { ...drink(7, '2024-05-22 09:41:00'), picture_url: photo };
  // A local change rejects if not everything could be stored, so that the user can be told. The
  // log and the queued write stay in memory nevertheless.
  await expect(journal.change('local', (tx) => tx.write({ path: createLog, data }))).rejects.toThrow();
  // The photo can still be sent before a restart, because reading a row also returns a value that
  // storage was too full to take.
  expect((await journal.withPhotos(journal.queue.all()[0].data)).picture_url).toBe(photo);

  const { journal: restarted } = await openJournal(createMemoryStorage(storage.rows));
  expect(restarted.logs.find(7)?.fluids_data[0].name).toBe('Tea');
  const [write] = restarted.queue.all();
  // The photo existed only in memory, so after the restart its name leads to nothing and becomes
  // an empty text. The rest of the write is intact.
  expect(await restarted.withPhotos(write.data)).toEqual({ ...data, picture_url: '' });
});

test('keeps all days of a past month in one row when some change or are deleted', async () => {
  const { journal, storage } = await openJournal();
  const days = ['2024-01-05', '2024-01-06', '2024-02-01', '2024-03-01', '2024-04-01'];
  const put = (id: number, day: string, name?: string) =>
    journal.change('server', (tx) => tx.write({ path: createLog, data: drink(id, `${day} 08:00:00`, name) }));
  // A packed month has its days on separate lines, so the line break inside this name checks that
  // the text of a log can't break them apart.
  for (const [place, day] of days.entries()) await put(place + 1, day, 'Tea\nwith milk');
  // The dot matches the slash, so this finds the rows of single days, the indexes of their months
  // and the packed months, but no queued writes or records.
  const pages = () => [...storage.rows.keys()].filter((key) => /^(journal.log|past)/.test(key)).sort();
  const recent = ['2024-03', '2024-04'].flatMap((month) => [
    `journal/log/${month}-01`,
    `journal/logIndex/${month}`,
  ]);
  // The two latest months keep a row for each day and an index, while earlier ones are packed into
  // one row each. `sort` also changes `recent` itself, which the next comparison of the pages
  // relies on.
  expect(pages()).toEqual([...recent.sort(), 'past/2024-01', 'past/2024-02']);

  await put(6, '2024-01-06', 'Café ☕🥐');
  // Log 3 is the only one of February, so that month's row has to disappear. January loses the 5th
  // but keeps two logs on the 6th.
  await journal.change('server', ({ logs }) => [1, 3].forEach((id) => logs.remove(id)));
  expect(pages()).toEqual([...recent, 'past/2024-01']);
  // A single letter beyond ASCII would double the memory of the whole month.
  expect(storage.rows.get('past/2024-01')).toMatch(/^[ -~\n]+$/);
  const { journal: reopened } = await openJournal(createMemoryStorage(storage.rows));
  expect(reopened.logs.allDays()).toEqual(journal.logs.allDays());
  expect(reopened.logs.days()).toEqual(['2024-04-01', '2024-03-01', '2024-01-06']);
  // Escaped, a long Russian text would take three times as much.
  const russian = 'Сегодня лучше. '.repeat(100);
  await put(7, '2024-01-07', russian);
  expect(storage.rows.get('past/2024-01')).toContain(russian);

  await reopened.clear();
  // `pages` reads the first storage, although the reopened journal was cleared: both work on the
  // same map of rows.
  expect(pages()).toEqual([]);
});

test('loads recent days first, and delays changes of earlier days until they are loaded', async () => {
  const { journal, storage } = await openJournal();
  const today = dayText();
  const [yesterday, lastMonth, longAgo, muchEarlier] = [1, 30, 75, 110].map((back) => addDays(today, -back));
  const days = [muchEarlier, longAgo, lastMonth, yesterday];
  // In the order of `days`: log 1,000,001 is 110 days old, log 2 is 75, log 3 is 30, and log 4 is
  // from yesterday.
  const ids = [1_000_001, 2, 3, 4];
  for (const [place, day] of days.entries()) {
    await journal.change('server', (tx) =>
      tx.write({ path: createLog, data: drink(ids[place], `${day} 08:00:00`) }),
    );
  }
  const started = new Journal(createMemoryStorage(storage.rows));
  // Leaves out the logs of more than eight days ago, so just yesterday's is there. `openJournal`
  // can't be used here, as it loads everything.
  await started.loadRecent();
  expect(started.logs.days()).toEqual([yesterday]);
  const write = (id: number, day: string) =>
    started.change('local', (tx) => tx.write({ path: createLog, data: drink(id, `${day} 08:00:00`) }));
  const remove = (id: number) => started.change('local', ({ logs }) => logs.remove(id));
  const stored = write(1_900_000_006, today);
  // Nothing here calls `load`: each change that needs a past log starts it, waits, and then runs
  // its recipe again.
  const waiting = [write(1_900_000_007, longAgo), remove(3), remove(1_000_001)];
  expect(started.logs.days()).toEqual([today, yesterday]);
  await Promise.all([stored, ...waiting]);
  // Both removals took the last log of their day, and `longAgo` now has its old log and the new
  // one.
  expect(started.logs.days()).toEqual([today, yesterday, longAgo]);
  expect(started.logs.entriesOn(longAgo)).toHaveLength(2);
  const { journal: reopened } = await openJournal(createMemoryStorage(storage.rows));
  expect(reopened.logs.allDays()).toEqual(started.logs.allDays());
});

test('deletes the past logs of a deleted plan in the background, also after a restart', async () => {
  const { journal, storage } = await openJournal();
  const days = ['2024-01-05', '2024-02-01', '2024-03-01', '2024-04-01'];
  for (const [place, day] of days.entries()) {
    await journal.change('server', (tx) => {
      tx.write({ path: createLog, data: drink(place + 1, `${day} 08:00:00`) });
      tx.write({ path: createLog, data: { ...drink(place + 11, `${day} 09:00:00`), stack_id: 2 } });
    });
  }
  // Removes the logs of the two latest months at once, and leaves those of January and February to
  // the background.
  await journal.change('local', ({ logs }) => logs.removePlan(2));
  // Has to be a copy. The first journal goes on deleting in its own rows, and would otherwise
  // finish the work that the restarted one should continue.
  const killed = createMemoryStorage(new Map(storage.rows));
  const idsIn = ({ logs }: Journal) =>
    logs.allDays().flatMap(({ entries }) => entries.map(({ log_id }) => log_id));
  // Of the deleted plan, logs 14 and 13 are gone, while 12 and 11 are still waiting. The check
  // comes in time because the removal yields to the event loop before each month.
  expect(idsIn(journal)).toEqual([4, 3, 12, 2, 11, 1]);

  // The row for the deleted plan is removed after its last month, so its absence means that the
  // work is done.
  const isDone = ({ rows }: typeof storage) => ![...rows.keys()].some((key) => key.startsWith('removedPlan'));
  const { journal: restarted } = await openJournal(killed);
  while (!isDone(storage) || !isDone(killed)) await new Promise((resolve) => setTimeout(resolve));
  for (const one of [journal, restarted, (await openJournal(killed)).journal])
    expect(idsIn(one)).toEqual([4, 3, 2, 1]);
});

test('quarantines unreadable rows, and opens the rest of the journal', async () => {
  const { journal, storage } = await openJournal();
  await journal.change('local', (tx) => {
    tx.write({ path: createLog, data: drink(7, '2024-05-22 09:41:00') });
    tx.write({ path: createLog, data: drink(8, '2024-05-23 09:41:00') });
    tx.set('/api/goals', { goals: { weight: 68 } });
  });
  await journal.store({ lastOnlineDate: '"2024-05-24"' });
  // Valid JSON of the wrong shape, whereas the next row is cut off in the middle. Both ways of
  // being unreadable must lead to quarantine.
  storage.rows.set('journal/log/2024-05-22', '{"not":"a list"}');
  storage.rows.set('journal/record//api/goals', '{"goals":{"wei');

  const { journal: reopened, told } = await openJournal(storage);
  expect(reopened.get('/api/goals')).toBeUndefined();
  expect(reopened.logs.entriesOn('2024-05-22')).toEqual([]);
  expect(reopened.logs.entriesOn('2024-05-23')).toHaveLength(1);
  // Rows are stored in turn, so waiting for an empty write also waits for the quarantine that
  // opening the journal has started. Two damaged rows are set aside, but the problem is reported
  // once.
  await reopened.store({});
  const aside = () => [...storage.rows.keys()].filter((key) => key.startsWith('aside/'));
  expect([aside().length, told]).toEqual([2, ['damaged']]);
  expect(storage.rows.has('lastOnlineDate')).toBe(false);

  // The answer to an earlier request brings a date, but not the damaged records.
  const takeDate = () => reopened.change('server', ({ rows }) => (rows.lastOnlineDate = '"2024-05-25"'));
  await takeDate();
  expect(storage.rows.has('lastOnlineDate')).toBe(false);
  // The first answer used up the mark that a full refresh is needed, so the date of this one is
  // kept.
  await takeDate();
  expect(storage.rows.has('lastOnlineDate')).toBe(true);

  const [write] = [...storage.rows.keys()].filter((key) => key.startsWith('journal/write/'));
  storage.rows.set(write, '{"path":""}');
  // The damaged write is set aside as the third row, and the other one stays queued. Opening the
  // journal again must not set it aside a second time.
  for (const queued of [1, 1]) {
    const { journal: again } = await openJournal(storage);
    await again.store({});
    expect([again.queue.length, aside().length]).toEqual([queued, 3]);
  }
});

// The number is how many of January's two logs survive. A damaged index costs none, as the days
// can still be read; a damaged day costs only itself; and without a readable row both are lost.
test.each([
  ['the index', (text: string) => text.replace('{', '{{'), 2],
  ['a day', (text: string) => text.replace('\n2024-01-05[', '\n2024-01-05'), 1],
  ['the whole row', () => '{', 0],
])('reports once when %s of a packed month is damaged, and keeps the rest', async (_, damage, left) => {
  const { journal, storage } = await openJournal();
  const days = ['2024-01-05', '2024-01-06', '2024-02-01', '2024-03-01', '2024-04-01'];
  for (const [place, day] of days.entries()) {
    await journal.change('server', (tx) =>
      tx.write({ path: createLog, data: drink(place + 1, `${day} 08:00:00`) }),
    );
  }
  storage.rows.set('past/2024-01', damage(storage.rows.get('past/2024-01')!));
  for (const expected of [['damaged'], []]) {
    const { journal: started, told } = await openJournal(storage);
    const found = days.slice(0, 2).flatMap((day) => started.logs.entriesOn(day));
    expect(found).toHaveLength(left);
    expect(started.logs.find(5)).toBeDefined();
    // One empty write isn't enough: after setting the row aside, the journal reports the damage
    // and only then queues the repacked month. The second start must find nothing left to report.
    for (let turn = 0; turn < 5; turn++) await started.store({});
    expect(told).toEqual(expected);
  }
});

test('stores only the medications of one plan when a dose is ticked', async () => {
  const { journal, storage } = await openJournal();
  // One dose is 800, so ticking 800 below takes exactly one of the 20 doses and leaves 19.
  const pill = (id: number) => ({ id, med_id: id, med_name: `Pill ${id}`, dose_q1: 800, total_doses: 20 });
  const walk = (id: number) => ({ id, type: '1', type_name: 'Walking' });
  const planOf = (id: number) => ({
    id,
    name: `Plan ${id}`,
    trackers: [pill(id + 1)],
    activities: [walk(id)],
  });
  const plans = [1_000_100, 1_000_200].map(planOf);
  const pageOf = (id: number) => planPageKey(id);
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { note: 'kept', stacks: plans } as never);
    for (const plan of plans) tx.set(pageOf(plan.id), plan);
  });
  const setMany = jest.spyOn(storage, 'setMany');
  const dose = { med_id: 1_000_101, med_name: 'Pill 1000101', dose: 800 };
  await journal.change('local', (tx) => updateStock(tx, 1_000_100, [], [dose as never]));
  const written = JSON.stringify(setMany.mock.calls);
  // The rows are JSON texts, and turning the calls into JSON escapes their quotes once more, hence
  // the backslash.
  expect(written).toContain('total_doses\\":19');
  expect(written).not.toContain('Pill 1000201');

  const { journal: reopened } = await openJournal(createMemoryStorage(storage.rows));
  const left = (one: Journal) =>
    one
      .get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)
      ?.stacks.map(({ trackers }) => trackers?.map(({ total_doses }) => total_doses));
  // The stock was stored for one plan only, but reading the record has to put both plans together
  // again, with all their other fields.
  expect(left(reopened)).toEqual([[19], [20]]);
  expect(reopened.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)).toMatchObject({
    note: 'kept',
    stacks: [{ activities: [walk(1_000_100)] }, planOf(1_000_200)],
  });

  // A deleted plan's rows are removed, even if it wasn't read since the start.
  const { journal: third, storage: rows } = await openJournal(createMemoryStorage(storage.rows));
  await third.change('server', (tx) => {
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [planOf(1_000_200)] });
    tx.set(pageOf(1_000_100), undefined);
  });
  expect(JSON.stringify([...rows.rows])).not.toContain('Plan 1000100');
  expect(left((await openJournal(rows)).journal)).toEqual([[20]]);
  await third.clear();
  expect([...rows.rows.keys()].filter((key) => key.startsWith('journal/'))).toEqual([]);
});

test('rebuilds a damaged index from all logs of its month', async () => {
  const { journal, storage } = await openJournal();
  // Twelve days back is beyond what `loadRecent` reads, so the earlier log is unknown until
  // `load`.
  const [recent, earlier] = [0, -12].map((count) => addDays(dayText(), count));
  for (const [id, day] of Object.entries({ 1: earlier, 2: recent })) {
    await journal.change('local', (tx) =>
      tx.write({ path: createLog, data: drink(Number(id), `${day} 08:00:00`) }),
    );
  }
  for (const key of storage.rows.keys()) if (key.startsWith('journal/logIndex/')) storage.rows.set(key, '{');
  const started = new Journal(storage);
  await started.loadRecent();
  // Changes the month while its index is unreadable and some of its logs may not be loaded. An
  // index made from the loaded days alone would lose log 1.
  await started.change('local', (tx) => tx.write({ path: createLog, data: drink(3, `${recent} 09:00:00`) }));
  await started.load();
  const { journal: reopened } = await openJournal(createMemoryStorage(storage.rows));
  for (const { logs } of [started, reopened]) {
    expect([1, 2, 3].map((id) => logs.find(id)?.date_time.slice(0, 10))).toEqual([earlier, recent, recent]);
  }
});

test('edits a queued write, unless it was attempted', async () => {
  const { journal } = await openJournal();
  const isSame = (data: CreateLogRequest) => data.cache_log_id === 7;
  const edit = (name: string) =>
    journal.change('local', (tx) => {
      // Replaces the queued write that `isSame` finds, or adds a new one if there is none that may
      // still be edited.
      tx.queue.upsert(createLog, isSame, () => ({
        path: createLog,
        data: drink(7, '2024-05-22 09:41:00', name),
      }));
    });
  await edit('Tea');
  await edit('Coffee');
  expect(journal.queue.all().map((write) => write.data.fluids[0].name)).toEqual(['Coffee']);

  await journal.store(journal.queue.markAttempted(journal.queue.all().map((write) => write.entryId)));
  // The service may already know the attempted write with coffee, so the edit has to follow as a
  // second write instead of changing the first.
  await edit('Water');
  expect(journal.queue.all().map((write) => write.data.fluids[0].name)).toEqual(['Coffee', 'Water']);
});

test('counts a write that is restored at sign-in as attempted, even if the app is killed meanwhile', async () => {
  const { journal, storage } = await openJournal();
  const write = { path: createLog, data: drink(7, '2024-05-22 09:41:00'), entryId: '1', key: 'a' };
  storage.stopAfter = 1;
  // The write and the mark that it was attempted have to reach storage together. Otherwise the
  // restarted journal would take the write for unsent, and merge later edits into it.
  await journal.change('server', ({ queue }) => queue.restore(write));
  const { journal: restarted } = await openJournal(createMemoryStorage(storage.rows));
  // The recipe only reads, so nothing is stored. A failed expectation is thrown on by `change`,
  // and still fails the test.
  await restarted.change('local', ({ queue }) =>
    expect(queue.all().map((one) => queue.isOpen(one))).toEqual([false]),
  );
});
