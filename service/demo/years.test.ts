/*
 * Signs a phone in to the demo account with five years of logs, and checks what reaches it at once
 * and what only on request. The clock stands still at `now`, so the account and the expected days
 * are reckoned from the same moment. The account doesn't exist until its first sign-in.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf } from '@/domain/basics/dates';
import { JournalService } from '../journalService';
import { Phone } from '../testPhone';
import { addDemoAccounts } from '.';

test('sends the last days of five years at the first sign-in, and earlier ones on request', async () => {
  const now = new Date();
  const service = new JournalService({
    now: () => now,
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
    sendPasswordLink: () => undefined,
  });
  await addDemoAccounts(service, now);
  expect(service.findAccount('years@example.com')).toBeUndefined();
  const phone = await new Phone(service).start();
  await phone.signIn('years@example.com', 'years-years');
  const days = phone.journal.logs.days();
  expect(days).toHaveLength(60);
  const [plan] = phone.journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks;
  expect([plan.trackers, plan.user_symptoms, plan.custom_fields].map((list) => list?.length)).toEqual([
    30, 30, 30,
  ]);

  // The cycle's start date has to be among the logs of the first sixty days.
  const [cycle] = phone.journal.get(apiEndpoints.CYCLE_SETTINGS)!;
  const logged = days.flatMap((day) => phone.journal.logs.entriesOn(day));
  expect(logged.map(({ cycle_data }) => cycle_data?.start_date)).toContain(cycle.start_date);

  const before = addDays(days.at(-1)!, -1);
  const fetchedDays = await phone.sync.fetchLogs(addDays(before, -1700), addDays(before, -1699), true);
  expect(fetchedDays!.map(({ entries }) => dayOf(entries[0].date_time))).toEqual(
    [-1699, -1700].map((ago) => addDays(before, ago)),
  );
  // The two fetched days join the sixty that the phone already has.
  expect(phone.journal.logs.days()).toHaveLength(62);
});
