/*
 * Checks the daily limits on nudges and data requests, and the immediate sending of a removal,
 * with real storage code around a mocked `httpClient.post` and a fake clock. Each post adds its
 * path to `sent` and then gets its result from `answer`, which a test replaces to simulate
 * failures.
 */
import { storage } from '@/platform/storage';
import type { CaregiverRecord } from '@/domain/records/records';
import { httpClient } from '@/services/httpClient';
import { allowSending } from '@/services/sendSoon';
import { journal, sync } from '@/services/data';
import { askForNewData, nudgeMember, removeCaregiver } from './careTeam';
import GlobalStore from './GlobalStore';

const person = (user_id: number, user: string): CaregiverRecord => ({
  id: user_id,
  user_id,
  user,
  accepted: 2,
});
const [karl, lena] = [person(7, 'karl'), person(8, 'lena')];

let sent: string[];
let answer: () => unknown;

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 22, 9, 41), advanceTimers: true });
  // Both limits are read from storage, so entries of an earlier test would block requests in the
  // next one.
  await storage.setMany({ lastNudge: null, caregiverSync: null });
  GlobalStore.updateUserId(42);
  sent = [];
  answer = () => ({ status: true });
  jest.spyOn(httpClient, 'post').mockImplementation(async (path) => {
    // Noted before `answer` runs, so that a post that throws counts too.
    sent.push(path);
    return { data: answer(), status: 200 };
  });
});
afterEach(() => jest.useRealTimers());

const offline = () => {
  throw new Error('Network Error');
};
const later = (hours: number) => jest.setSystemTime(Date.now() + hours * 3_600_000);

test('nudges each member once a day, and says when the next nudge is possible', async () => {
  expect((await nudgeMember(karl)).isSent).toBe(true);
  expect((await nudgeMember(lena)).isSent).toBe(true);
  // It is now 8:41 on the next day. The first nudge plus 24 hours gives 9:41, hence "today" in the
  // text.
  later(23);
  const second = await nudgeMember(karl);
  expect([second.isSent, sent.length]).toEqual([false, 2]);
  expect(second.text).toMatch(/today, 9:41|today, 09:41/);
  later(2);
  expect((await nudgeMember(karl)).isSent).toBe(true);
});

test('can repeat a nudge that did not arrive', async () => {
  // `nudgeMember` returns before it stores the time in both cases, so no waiting period starts.
  for (const fails of [offline, () => ({ status: false })]) {
    answer = fails;
    expect((await nudgeMember(karl)).isSent).toBe(false);
  }
  answer = () => ({ status: true });
  expect((await nudgeMember(karl)).isSent).toBe(true);
});

test('says that a request was sent even if the phone is too full to note it', async () => {
  const setMany = jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('full'));
  expect([await nudgeMember(karl), await askForNewData(karl)]).toMatchObject([
    { isSent: true },
    { isSent: true },
  ]);
  // `beforeEach` awaits `setMany` itself, so the rejecting mock mustn't outlast this test.
  setMany.mockRestore();
});

test('requests new data at most six times a day, not counting failed requests', async () => {
  answer = offline;
  await askForNewData(karl);
  answer = () => ({ status: true });
  const wishes = [];
  // The count belongs to the signed-in user, not to the member: the seventh request fails although
  // Karl has had only three.
  for (const one of [karl, lena, karl, lena, karl, lena, karl])
    wishes.push((await askForNewData(one)).isSent);
  expect(wishes).toEqual([true, true, true, true, true, true, false]);
  // One offline attempt plus six successes. The refused request returns before it posts.
  expect(sent).toHaveLength(7);
  later(24);
  expect((await askForNewData(karl)).isSent).toBe(true);
});

test('sends the removal of a member at once', async () => {
  const send = jest.spyOn(sync, 'sendAndRefresh').mockResolvedValue('offline');
  await journal.load();
  allowSending(true);
  await removeCaregiver(karl);
  // `removeCaregiver` resolves once the write is stored, so the timer of `sendSoon(0)` has to be
  // run separately.
  await jest.advanceTimersByTimeAsync(10);
  expect(send).toHaveBeenCalledTimes(1);
  allowSending(false);
});
