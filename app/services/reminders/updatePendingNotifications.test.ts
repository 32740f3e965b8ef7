/*
 * Runs the notification updater and `notify` against a simulated phone whose clock moves only when
 * a test moves it. `Phone` fills the mocked `notifications` object with a notification list over
 * in-memory rows, so what the updater schedules or cancels ends up in those rows. A test typically
 * edits the reminder clocks or taken doses, awaits `keep(wishes)`, moves the time and then
 * compares the pending and shown notifications. The mocked object and the `Date.now` spy are
 * shared by the tests, and each new `Phone` takes them over, so only the newest one may be used.
 * One test applies random edits and kills; the others each trace one situation.
 */
import fc from 'fast-check';
import { addDays, dayText, parseTime, timeText } from '@/domain/basics/dates';
import { daySections } from '@/domain/reminders/daySections';
import { reminderNotification, planNotifications } from '@/domain/reminders/notifications';
import type { MedicationOccurrence } from '@/domain/records/dayReminders';
import { deviceInfo } from '@/platform/deviceInfo';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { createNotificationList, type NotificationList } from '@/platform/notificationList';
import type { ScheduledNotification } from '@/platform/notifications.types';
import { notifications } from '@/platform/notifications';
import { snoozeId } from './notificationIds';
import { createNotificationUpdater, type NotificationPlan } from './updatePendingNotifications';
import { notify } from './notify';

// Starts empty; `Phone.start` assigns the functions to this same object, so modules that have
// already imported it see them.
jest.mock('@/platform/notifications', () => ({ notifications: {} }));
jest.mock('../data', () => ({ journal: { get: () => undefined } }));

const minute = 60_000;
const choices = { isAllowed: true, isGeneric: false, userId: 7 };

/** A simulated phone with its notifications, reminders and the running app. */
class Phone {
  /**
   * An hour before the 08:00 pill that many tests use, so `wait(60)` lands exactly on its time.
   */
  now = parseTime('2024-05-22 07:00:00').getTime();
  /**
   * The stored content. It is handed to each new storage in `start`, so pending notifications
   * outlive a restart.
   */
  rows = new Map<string, string>();
  shown: ScheduledNotification[] = [];
  isPersistent = false;
  /** Fewer than on a real phone, to keep the test fast. */
  places = 18;
  /** Times by reminder id. Ids with the same last digit belong to one medication. */
  clocks = new Map<number, string>();
  /**
   * Holds keys of reminder id, day and clock, such as `1 2024-05-22 08:00:00`. `wishes` and
   * `dueOn` build the same text, so a key in another format counts as not taken.
   */
  taken = new Set<string>();
  /**
   * Runs after a write has completed, so a test can inspect the state in which a kill at that
   * moment would leave the phone.
   */
  onWrite: () => void = () => undefined;
  /**
   * Assigned by `start`, which the constructor calls, hence the `!` here and on `keep`.
   */
  list!: NotificationList;
  keep!: ReturnType<typeof createNotificationUpdater>;

  constructor() {
    // The closure reads `this.now` on each call, so a test may simply assign `phone.now`. The spy
    // doesn't affect `new Date()` without arguments, which is why `wishes` passes the time
    // explicitly.
    jest.spyOn(Date, 'now').mockImplementation(() => this.now);
    this.start();
  }

  /** Starts the app from its storage. It is killed after `stopAfter` writes. */
  start(stopAfter = Infinity) {
    const storage = createMemoryStorage(this.rows, { stopAfter });
    const { setMany } = storage;
    // The original `setMany` was taken out first; calling `storage.setMany` in here would recurse.
    storage.setMany = (changes) => setMany(changes).then(() => this.onWrite());
    this.list = createNotificationList({
      storage,
      show: (one) => this.shown.push(one),
      now: () => this.now,
      // No timer ever fires. Notifications that have become due are shown when `wait` starts the
      // list again.
      setTimer: () => undefined,
      clearTimer: () => undefined,
    });
    // A new updater forgets that it has already run, as after a real start. It also reads the
    // platform at this moment, which matters for the Android test.
    this.keep = createNotificationUpdater();
    const removeShown = async (ids: string[]) => {
      this.shown = this.shown.filter(({ id }) => !ids.includes(id));
    };
    // Takes away a shown notification as well as a pending one with that id, so the updater can't
    // use it to clear only what is shown.
    const cancel = async (ids: string[]) => {
      await removeShown(ids);
      await this.list.cancel(ids);
    };
    // The later object overrides the `cancel` of the list. Calling `start` again also undoes
    // replacements that a test has made for these functions.
    Object.assign(notifications, this.list, { cancel, removeShown, shown: async () => this.shown });
  }

  /**
   * An arrow property, so that `phone.wishes` can be passed on without losing `this`. The updater
   * calls it when an update begins, so `now` is fixed from then on, even if the clock moves during
   * the update.
   */
  wishes = (): NotificationPlan => {
    const now = new Date(this.now);
    const sectionsOn = (day: string) => daySections(this.dueOn(day));
    const { isPersistent } = this;
    return {
      now,
      // The smaller limit wins: the updater asks for at most 55, and a phone with 18 places plans
      // 18.
      wanted: (places) =>
        planNotifications(sectionsOn, now, Math.min(places, this.places), { ...choices, isPersistent }),
      notificationFor: (reminders, time) =>
        reminders.every((one) => this.taken.has(`${'reminder_id' in one && one.reminder_id} ${one.time}`))
          ? undefined
          : reminderNotification(reminders, time, choices),
    };
  };

  dueOn(day: string): MedicationOccurrence[] {
    return [...this.clocks].map(([id, clock]) => {
      const time = `${day} ${clock}`;
      const last_taken = this.taken.has(`${id} ${time}`) ? time : null;
      // Ids 1, 11 and 21 all become medication 1, but the name keeps the full id, so a test can
      // tell which of its doses a notification is about.
      const medication = { id: id % 10, name: `Pill ${id}`, isDaily: true, dose: 1, dose_q: 1, unit: 'mg', stack_name: 'Heart' }; // prettier-ignore
      return { ...medication, reminder_type: 'supp_reminder', reminder_id: id, time, last_taken } as never;
    });
  }

  pending(): ScheduledNotification[] {
    // Parses the stored rows directly, so notifications whose time has passed are included as long
    // as they are stored.
    return [...this.rows.values()].map((text) => JSON.parse(text));
  }

  async wait(minutes: number) {
    // Moves the clock in one jump, so whatever became due in between is handled together by the
    // next line. `wait(0)` only shows what is due already.
    this.now += minutes * minute;
    await this.list.start();
  }
}

/**
 * Leaves out the id, because planned notifications don't have one yet.
 */
const said = ({ time, body }: { time: number; body: string }) => `${timeText(new Date(time))} ${body}`;
/**
 * Takes the due time of the first reminder in each notification. It fails for notifications
 * without reminder data, such as nudges.
 */
const dues = (all: ScheduledNotification[]) => all.map(({ data }) => JSON.parse(data.data)[0].time as string);

type Step = (phone: Phone) => unknown;
/**
 * Only the ids 0 to 5, so that random steps often change or delete a pill that an earlier step has
 * set.
 */
const pill = fc.nat(5);
const clock = fc
  .tuple(fc.nat(23), fc.constantFrom('00', '10', '30'))
  .map(([hour, minutes]) => `${String(hour).padStart(2, '0')}:${minutes}:00`);
const step: fc.Arbitrary<Step> = fc.oneof(
  fc.tuple(pill, clock).map(
    ([id, time]): Step =>
      ({ clocks }) =>
        clocks.set(id, time),
  ),
  pill.map(
    (id): Step =>
      ({ clocks }) =>
        clocks.delete(id),
  ),
  fc.tuple(pill, fc.nat(2)).map(([id, days]): Step => (phone) => {
    // Marks a dose of today or of the next two days. For a pill without a clock the key ends in
    // `undefined` and matches no dose.
    phone.taken.add(`${id} ${addDays(dayText(new Date(phone.now)), days)} ${phone.clocks.get(id)}`);
  }),
  fc.boolean().map(
    (isOn): Step =>
      (phone) =>
        (phone.isPersistent = isOn),
  ),
  fc.nat(900).map(
    (minutes): Step =>
      (phone) =>
        phone.wait(minutes),
  ),
  fc.nat(8).map((writes): Step => async (phone) => {
    // The storage stops after 0 to 8 writes, so the update can break off at different points.
    phone.start(writes);
    // The timer fires only after the queued promise callbacks have run, so the race also ends if a
    // write never settles.
    const killed = new Promise((resolve) => setTimeout(resolve));
    await Promise.race([phone.keep(phone.wishes), killed]);
    // Starts again from the rows that the killed app left behind, now without a limit on writes.
    phone.start();
  }),
);

test('schedules all wanted notifications after any edits, restarts and kills, and never fewer meanwhile', async () => {
  // The fixed seed gives the same 150 sequences on each run, so a failure can be repeated.
  await fc.assert(
    fc.asyncProperty(fc.array(step, { minLength: 1, maxLength: 12 }), async (steps) => {
      const phone = new Phone();
      for (const change of steps) {
        // The step itself may remove or add notifications freely; the checks below apply only to
        // the update that follows it.
        phone.onWrite = () => undefined;
        await change(phone);
        const before = phone.pending();
        const began = new Set(dues(before));
        // Repeats are not scheduled again after the first ring, as the user may have answered.
        const wanted = phone
          .wishes()
          .wanted(64)
          .filter(({ due }) => parseTime(due) > new Date(phone.now) || began.has(due));
        // What was pending before and is still wanted. These must be there after each single
        // write, not just at the end.
        const stay = dues(before).filter((due) => wanted.some((one) => one.due === due));
        phone.onWrite = () => {
          const pending = phone.pending();
          expect(dues(pending)).toEqual(expect.arrayContaining(stay));
          // With 18 pending before and 12 wanted, the number may fall to 12 but not below. This
          // fails if outdated ones are cancelled before their successors are scheduled.
          expect(pending.length).toBeGreaterThanOrEqual(Math.min(before.length, wanted.length));
        };
        // The second call comes before the first update has begun, so both share one update.
        await Promise.all([phone.keep(phone.wishes), phone.keep(phone.wishes)]);
        expect(phone.pending().map(said).sort()).toEqual(wanted.map(said).sort());
      }
    }),
    { seed: 7, numRuns: 150 },
  );
});

test('keeps the ids of scheduled notifications, and schedules none twice', async () => {
  const phone = new Phone();
  // Six places hold three days of two pills, which gives the three and three names expected below.
  phone.places = 6;
  phone.clocks.set(1, '08:00:00').set(2, '09:00:00');
  await phone.keep(phone.wishes);
  const numbers = () =>
    Object.fromEntries(phone.pending().map(({ id, body }) => [id, /Pill \d/.exec(body)![0]]));
  const first = numbers();
  let writes = 0;
  phone.onWrite = () => (writes += 1);
  await phone.keep(phone.wishes);
  // Each notification is found to be up to date, so a second update must not touch the storage.
  expect(writes).toBe(0);

  phone.clocks.delete(1);
  phone.clocks.set(3, '10:00:00');
  await phone.keep(phone.wishes);
  const kept = Object.entries(first).filter(([, name]) => name === 'Pill 2');
  // Pill 2 must keep its ids although the ones of Pill 1 have become free; otherwise its
  // notifications would be scheduled anew.
  expect(Object.entries(numbers())).toEqual(expect.arrayContaining(kept));
  expect(Object.values(numbers()).sort()).toEqual([
    'Pill 2',
    'Pill 2',
    'Pill 2',
    'Pill 3',
    'Pill 3',
    'Pill 3',
  ]);
});

test('replaces a shown notification neither by a later reminder nor by a snooze', async () => {
  const phone = new Phone();
  phone.places = 5;
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const [rung] = phone.shown;
  const at = phone.now + 10 * minute;
  await notify({ ...rung, id: snoozeId(['pill 1']), at });
  phone.clocks.set(2, '12:00:00');
  await phone.keep(phone.wishes);
  const ids = phone.pending().map(({ id }) => id);
  // The ring is no longer pending, but its number still counts as used while it is shown. A new
  // reminder with this id would replace it on the screen.
  expect(ids).not.toContain(rung.id);
  expect(phone.pending().filter(({ time }) => time === at)).toHaveLength(1);
  // The second pill of today, both pills of the next two days, and the snooze.
  expect(ids).toHaveLength(6);
});

test('schedules only as many reminders as other notifications leave room for', async () => {
  const phone = new Phone();
  phone.places = 64;
  phone.isPersistent = true;
  phone.clocks.set(1, '08:00:00').set(2, '20:00:00');
  // Spread over 20 days, one minute after the current time of day, so that all of them stay
  // pending.
  for (let nudge = 0; nudge < 20; nudge++) {
    const at = phone.now + nudge * 1440 * minute + minute;
    await notify({ id: `19${nudge}`, title: '', body: '', at, data: { type: 'nudge' } });
  }
  await phone.keep(phone.wishes);
  // The 20 nudges leave 64 - 20 = 44 places, which is fewer than the usual limit of 55.
  expect(phone.pending()).toHaveLength(64);
  // A persistent snooze counts with all its five rings, though only one is pending yet: 20 nudges
  // and 5 rings leave 39 places for reminders.
  await notify({ ...phone.pending()[20], id: snoozeId(['pill 1'], true), at: phone.now + 5 * minute });
  await phone.keep(phone.wishes);
  expect(phone.pending()).toHaveLength(64);
});

test('removes the shown and pending notifications of a dose that was taken in the app', async () => {
  const phone = new Phone();
  phone.isPersistent = true;
  phone.clocks.set(1, '08:00:00').set(2, '08:02:00');
  await phone.keep(phone.wishes);
  // It is now 08:06, so both pills have rung and neither is answered.
  await phone.wait(66);
  expect(phone.shown).toHaveLength(2);
  phone.taken.add('1 2024-05-22 08:00:00');
  await phone.keep(phone.wishes);
  expect(phone.shown.map(({ body }) => /Pill \d/.exec(body)![0])).toEqual(['Pill 2']);
  expect(dues(phone.pending()).filter((due) => due === '2024-05-22 08:00:00')).toEqual([]);
});

test('removes unanswered notifications after a day, and earlier rings of a reminder', async () => {
  const phone = new Phone();
  phone.isPersistent = true;
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  for (const day of ['2024-05-22', '2024-05-23']) {
    // Five steps of 20 minutes lead to 08:40. With the 1340 minutes below, each round takes
    // exactly one day.
    for (let ring = 0; ring < 5; ring++) await phone.wait(20);
    await phone.keep(phone.wishes);
    expect(dues(phone.shown)).toEqual([`${day} 08:00:00`]);
    await phone.wait(1340);
  }
});

test('removes the unanswered notification of a weekly pill once the next one has rung', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  // Bound before it is replaced, as the replacement still calls it for the other days.
  const dueOn = phone.dueOn.bind(phone);
  phone.dueOn = (day) => (day === '2024-05-23' ? [] : dueOn(day).map((one) => ({ ...one, isDaily: false })));
  await phone.keep(phone.wishes);
  // Each wait is a minute short of a day, so the checks come at 06:59, 06:58 and 06:57. On the
  // 24th, the pill of that day hasn't rung yet, so the one of the 22nd must still be shown.
  for (const shownDay of ['2024-05-22', '2024-05-22', '2024-05-24']) {
    await phone.wait(1439);
    await phone.keep(phone.wishes);
    expect(dues(phone.shown)).toEqual([`${shownDay} 08:00:00`]);
  }
});

test('keeps yesterday’s reminder if it was snoozed today', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const snooze = { ...phone.shown[0], id: snoozeId(['pill 1']) };
  // Stands in for a snooze that has already rung. After the 25 hours below, it is 09:00 on the
  // next day, and that day's pill has rung too.
  phone.shown = [snooze];
  await phone.wait(1500);
  await notify({ ...snooze, at: phone.now + 10 * minute });
  await phone.keep(phone.wishes);
  expect(phone.pending().map(({ id }) => id)).toContain(snooze.id);
  await phone.wait(10);
  await phone.keep(phone.wishes);
  expect(phone.shown.map(({ id }) => id)).toContain(snooze.id);
});

test('rings five times again for a persistent reminder that is snoozed twice', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const [rung] = phone.shown;
  const ringAfterSnooze = async () => {
    // Uses the id of the first ring; the update then adds the repeats at intervals of five
    // minutes.
    await notify({ ...rung, id: snoozeId(['pill 1'], true), at: phone.now + 5 * minute });
    await phone.keep(phone.wishes);
    const snoozed = phone.pending().filter(({ id }) => id.startsWith('snooze'));
    return snoozed.map(({ time }) => (time - phone.now) / minute).sort((a, b) => a - b);
  };
  expect(await ringAfterSnooze()).toEqual([5, 10, 15, 20, 25]);
  // After 16 minutes, three rings have passed and two are still pending. The new first ring must
  // move those two as well, instead of leaving them at their former times.
  for (const minutes of [6, 5, 5]) await phone.wait(minutes);
  expect(await ringAfterSnooze()).toEqual([5, 10, 15, 20, 25]);
});

test('keeps a reminder that is snoozed again during an update', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const id = snoozeId(['pill 1'], true);
  const [rung] = phone.shown;
  // Two rings of one snooze are shown, so the update finds the first obsolete and calls
  // `removeShown`.
  phone.shown = [id, id.replace('_0', '_1')].map((ring) => ({ ...rung, id: ring }));
  const { removeShown } = notifications;
  notifications.removeShown = async (ids) => {
    // Snoozes with the very id that is being removed, in the middle of the update. If the update
    // cancelled the id instead, this new notification would be lost.
    await notify({ ...rung, id, at: phone.now + 5 * minute });
    await removeShown(ids);
  };
  await phone.keep(phone.wishes);
  expect(phone.pending().map((notification) => notification.id)).toContain(id);
});

test('keeps the new time of a reminder that is snoozed again while a start schedules all anew', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const snooze = { ...phone.shown[0], id: snoozeId(['pill 1']) };
  await notify({ ...snooze, at: phone.now + 5 * minute });
  const platform = jest.replaceProperty(deviceInfo, 'platform', 'android');
  // The updater reads the platform while it is created, so its first update still distrusts the
  // pending notifications after the property is restored.
  phone.start();
  platform.restore();
  const { schedule } = notifications;
  const at = phone.now + 30 * minute;
  notifications.schedule = async (notification) => {
    await schedule(notification);
    // Acts as a user who snoozes again while the other reminders are being scheduled. The update
    // must have dealt with the snooze before them, or it would put back the former time.
    if (notification.id !== snooze.id) await schedule({ ...snooze, time: at });
  };
  await phone.keep(phone.wishes);
  expect(phone.pending().find(({ id }) => id === snooze.id)?.time).toBe(at);
});

test('shows a missed snooze once, as a late notification', async () => {
  const phone = new Phone();
  phone.places = 5;
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await phone.wait(60);
  const [rung] = phone.shown;
  await notify({ ...rung, id: snoozeId(['pill 1']), at: phone.now + 10 * minute });
  // After an hour without power, missed notifications are still pending.
  Object.assign(notifications, { pending: async () => phone.pending() });
  // Moves the clock without starting the list, so the snooze of 08:10 is missed rather than shown.
  phone.now += 60 * minute;
  await phone.keep(phone.wishes);
  const ofToday = phone.pending().filter(({ data }) => data.data.includes('2024-05-22'));
  expect(ofToday.map(({ id }) => id.split(' ')[0])).toEqual(['late']);
});

test('still rings for a dose that became due during the start, unless it was taken', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00').set(2, '08:00:10');
  await phone.keep(phone.wishes);
  const dueToday = () => dues(phone.pending()).filter((due) => due.startsWith('2024-05-22'));
  // Notifications that were not shown are still pending.
  Object.assign(notifications, { pending: async () => phone.pending() });
  phone.now = parseTime('2024-05-22 08:00:30').getTime();
  phone.taken.add('2 2024-05-22 08:00:10');
  await phone.keep(phone.wishes);
  // Half a minute after its time, the first dose doesn't count as missed yet and stays pending,
  // while the taken one is cancelled.
  expect(dueToday()).toEqual(['2024-05-22 08:00:00']);
  phone.now += 10 * minute;
  await phone.keep(phone.wishes);
  // Now more than ten minutes have passed, so a late notification takes over.
  expect(phone.pending().filter(({ id }) => id.startsWith('late'))).toHaveLength(1);
});

/** Turns the phone on at a time. The notifications that it missed are still pending. */
async function wakeAt(phone: Phone, time: string) {
  // Replaces the list's own `pending`, so that the update sees the stored notifications including
  // those in the past.
  Object.assign(notifications, { pending: async () => phone.pending() });
  phone.now = parseTime(time).getTime();
  await phone.keep(phone.wishes);
}

/**
 * `flatMap` unpacks the match, so each late notification gives the first pill name in its text.
 */
const lateOnes = (phone: Phone) =>
  phone.pending().flatMap(({ id, body }) => (id.startsWith('late') ? /Pill \d+/.exec(body)! : []));

test('does not ring twice for a dose that becomes due during an update', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  const { pending } = notifications;
  notifications.pending = async () => {
    // The plan was made at 07:00, but the pill rings at 08:00 while the update reads the pending
    // ones. The update must compare with the current time, or it would schedule that ring again
    // and `wait(0)` would show it twice.
    await phone.wait(60);
    return pending();
  };
  await phone.keep(phone.wishes);
  await phone.wait(0);
  expect(phone.shown).toHaveLength(1);
});

test('asks only for the last day’s pill after the phone was off for a week', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  await wakeAt(phone, '2024-05-29 07:00:00');
  expect(lateOnes(phone)).toEqual(['Pill 1']);
});

test('asks only for the last dose of an antibiotic after the phone was off for a day', async () => {
  const phone = new Phone();
  // Gives the ids 1, 11 and 21, which are three doses of one medication. Only the last is asked
  // for, next to the separate Pill 2.
  ['08:00:00', '14:00:00', '20:00:00'].forEach((clock, place) => phone.clocks.set(place * 10 + 1, clock));
  phone.clocks.set(2, '14:00:00');
  await phone.keep(phone.wishes);
  await wakeAt(phone, '2024-05-23 07:00:00');
  expect(lateOnes(phone).sort()).toEqual(['Pill 2', 'Pill 21']);
});

test('still rings for a missed dose if scheduling takes long', async () => {
  const phone = new Phone();
  phone.clocks.set(1, '08:00:00');
  await phone.keep(phone.wishes);
  const { schedule } = notifications;
  notifications.schedule = async (notification) => {
    // Each scheduling takes a second, so the late notification, due only seconds ahead, would be
    // refused if many others were scheduled before it.
    phone.now += 1000;
    // Phones refuse a time in the past.
    if (notification.time > phone.now) await schedule(notification);
  };
  await wakeAt(phone, '2024-06-05 09:00:00');
  expect(lateOnes(phone)).toEqual(['Pill 1']);
});

describe('after the clock has skipped an hour', () => {
  /** Moves the phone twelve hours east. Its notifications are still scheduled for the former time zone. */
  async function land(phone: Phone, time: string) {
    await phone.keep(phone.wishes);
    // Only the ring time moves: the dose of 08:00 would now ring at 20:00, while its data still
    // names 08:00.
    for (const one of phone.pending())
      phone.rows.set(`notification/${one.id}`, JSON.stringify({ ...one, time: one.time + 720 * minute }));
    await wakeAt(phone, time);
  }

  test.each([
    ['what is taken twice a day waits for its next hour', ['08:00:00', '20:00:00'], []],
    ['what is taken once a day would pause for too long', ['08:00:00'], ['Pill 1']],
  ])('%s', async (_name, clocks, asked) => {
    const phone = new Phone();
    // Just after the evening dose, so the next one, at 08:00, is the one that the jump skips.
    phone.now = parseTime('2024-05-22 20:05:00').getTime();
    clocks.forEach((clock, place) => phone.clocks.set(place * 10 + 1, clock));
    // At 09:05, the next dose is about 11 hours away if there is one at 20:00, but about 23 hours
    // away with a single daily dose.
    await land(phone, '2024-05-23 09:05:00');
    expect(lateOnes(phone)).toEqual(asked);
  });

  test('does not schedule the repeats of a skipped dose again', async () => {
    const phone = new Phone();
    phone.isPersistent = true;
    phone.now = parseTime('2024-05-22 20:05:00').getTime();
    phone.clocks.set(1, '08:00:00').set(11, '20:00:00').set(2, '08:00:00');
    await land(phone, '2024-05-23 08:07:00');
    // The second update starts from what the first has left pending, so it would reveal repeats
    // that come back only then.
    await phone.keep(phone.wishes);
    const ofMorning = phone.pending().filter(({ data }) => data.data.includes('2024-05-23 08:00'));
    // Collects all pill names in a text, so a notification that still announced Pill 1 along with
    // Pill 2 would fail.
    expect(ofMorning.map(({ body }) => body.match(/Pill \d+/g))).toEqual([['Pill 2']]);
  });
});
