/*
 * Runs the notification list on simulated time, so that hours pass at once. A test moves `time`
 * forward through `waitUntil`, which fires the timer that the page has set, and `shown` collects
 * the ids as they appear. Pages opened in one test share the clock, the storage and `shown`, so a
 * second page acts as the reopened first one.
 */
import { createMemoryStorage, type MemoryStorage } from './memoryStorage';
import { createNotificationList } from './notificationList';

const minute = 60_000;
let time: number;
let storage: MemoryStorage;
let shown: string[];

/** A page with its own timers. Closing it takes them along. */
function openPage() {
  let timer: { work: () => void; at: number } | null = null;
  const list = createNotificationList({
    storage,
    show: ({ id }) => shown.push(id),
    now: () => time,
    setTimer: (work, delay) => (timer = { work, at: time + delay }),
    clearTimer: () => (timer = null),
  });
  return {
    list,
    // Jumps from timer to timer, not straight to the end. With one notification due at minute 5,
    // it stops at minutes 1, 2, 3, 4 and 5, because the list waits at most a minute at a time.
    async waitUntil(end: number) {
      while (timer && timer.at <= end) {
        const { work, at } = timer;
        time = at;
        timer = null;
        work();
        // `pending` queues behind the work just started, so once it resolves, the next timer is
        // set and the loop sees it.
        await list.pending();
      }
      time = end;
    },
  };
}

const notification = (id: string, at: number, body = id) => ({
  id,
  title: 'Reminder',
  body,
  data: {},
  time: at,
});

beforeEach(() => {
  time = 0;
  storage = createMemoryStorage();
  shown = [];
});

test('shows each notification once at its time, unless it was cancelled or moved', async () => {
  const { list, waitUntil } = openPage();
  await list.start();
  await list.schedule(notification('late', 100 * minute));
  await list.schedule(notification('early', 5 * minute));
  await list.schedule(notification('cancelled', 6 * minute));
  await list.schedule(notification('moved', 7 * minute));
  await list.schedule(notification('moved', 9 * minute));
  await list.cancel(['cancelled']);

  await waitUntil(5 * minute - 1);
  expect(shown).toEqual([]);
  await waitUntil(8 * minute);
  expect(shown).toEqual(['early']);
  expect((await list.pending()).map(({ id }) => id)).toEqual(['moved', 'late']);
  await waitUntil(200 * minute);
  expect(shown).toEqual(['early', 'moved', 'late']);

  await list.schedule(notification('last', 300 * minute));
  // The timer for minute 201 stays set, but it finds no rows and sets no other.
  await list.cancelAll();
  await waitUntil(400 * minute);
  expect(shown).toHaveLength(3);
});

test('shows the other notifications if a row is damaged', async () => {
  const { list, waitUntil } = openPage();
  await list.schedule(notification('whole', 5 * minute));
  storage.rows.set('notification/torn', '{"id":"to');
  await waitUntil(10 * minute);
  expect(shown).toEqual(['whole']);
});

test('shows overdue notifications once on start, without repeats and expired ones', async () => {
  const closed = openPage().list;
  await closed.schedule(notification('7_0', 10 * minute, 'Aspirin'));
  await closed.schedule(notification('7_1', 15 * minute, 'Aspirin'));
  await closed.schedule(notification('8', 12 * minute, 'Walk'));
  await closed.schedule(notification('9', 90 * minute, 'Tea'));
  await closed.schedule({ ...notification('10', 20 * minute, 'Last week’s pill'), until: 50 * minute });

  time = 60 * minute;
  const reopened = openPage();
  // At minute 60, `10` has expired, and `7_0` gives way to `7_1`, which has the same title, body
  // and data. The rows of all four overdue ones go, so the next page finds only `9`.
  await reopened.list.start();
  expect(shown.sort()).toEqual(['7_1', '8']);
  await openPage().list.start();
  expect(shown).toHaveLength(2);
  await reopened.waitUntil(100 * minute);
  expect(shown).toEqual(['7_1', '8', '9']);
});
