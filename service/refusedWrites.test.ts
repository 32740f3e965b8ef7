// Tests changes that the service refuses: they stay on the phone, and all others are sent.
import { dayText } from '@/domain/basics/dates';
import { addItems, editItem } from '@/domain/changes/itemChanges';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { itemsOf } from '@/domain/planItems/itemViews';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { Id } from '@/domain/records/records';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { isDose } from '@/domain/reminders/doseAnswers';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { apiEndpoints } from '@/config/apiEndpoints';
import { JournalTransaction } from '@/services/journal/JournalTransaction';
import type { HttpClient } from '@/services/httpClient';
import { createPhonesWithPlan, tickDose, type Phone } from './testPhone';

const today = dayText();
/**
 * Without a time zone in the text, the clock time is read as local time.
 */
const timeToday = (clock: string) => new Date(`${today}T${clock}:00`);
/**
 * Repeats on all weekdays from today on, so the dose is due today on whatever day the tests run.
 */
const daily = (clock: string) => ({
  ...weekdayFlags(() => true),
  dose_time: `${clock}:00`,
  start_date: today,
  dose_q: 1,
});

const newPlan = {
  path: apiEndpoints.CREATE_PLAN_ENDPOINT,
  data: { name: 'Knee', desc: '', img: 'image.png', type: '9', conditions: [], randomId: 1_900_004_243 },
  local: { time: `${today} 08:00:00`, userId: 100001 },
};

/**
 * Creates two phones. The service refuses the requests of the first one for which `serviceRules.refuses`
 * returns a status.
 */
async function createRefusedPhone() {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [phone, other] = phones;
  // Kept in an object so that a test can replace `refuses` at any time; the changed `post` below
  // looks it up at each request.
  const serviceRules = { refuses: (_body: string): number | undefined => undefined };
  const post = phone.client.post;
  (phone.client as HttpClient).post = async (path, body, headers) => {
    // Joins the path, the changed fields and the body into one text, so that a rule can pick a
    // request by any of them.
    const requestText = [path, headers?.['Changed-Fields'], JSON.stringify(body)].join(' ');
    // Signing in is exempt, so a rule that matches too much can't end the phone's session by
    // accident.
    const status = path.startsWith('api/auth') ? undefined : serviceRules.refuses(requestText);
    // Thrown before the real `post`, so the service never receives a refused request. Only the
    // first phone is changed; the other one can send everything.
    if (status) throw new Error(`Request failed with status code ${status}`);
    return post(path, body, headers);
  };
  const tap = (onPhone: Phone, recipe: (tx: JournalTransaction) => unknown) =>
    onPhone.journal.change('local', (tx) => void recipe(tx));
  // Reads through a new transaction each time, so the row includes changes that haven't been sent
  // yet.
  const pill = (name: string, on = phone): ItemRow =>
    itemsOf(new JournalTransaction(on.journal), 'medication', planId).find(
      ({ ele_name }) => ele_name === name,
    )!;
  const add = (name: string, on = phone) =>
    tap(on, (tx) => {
      const item = { ele_name: name, dose_q1: 10, dose_u1: 1, total_doses: 100, refill_status: 1 as const };
      addItems(
        tx,
        'medication',
        [{ ...item, stack_id: planId, tracker_frequency: [daily('08:00')] }],
        new Date(),
      );
    });
  // Puts the changes over the current row, so fields that aren't named keep their values.
  const edit = (name: string, changes: ItemRow, on = phone) =>
    tap(on, (tx) => editItem(tx, 'medication', { ...pill(name, on), ...changes }));
  await add('Iron');
  await add('Zinc');
  // Both phones and the service know Iron and Zinc before a test sets its rule. Later differences
  // come from the refused change alone.
  await phone.sync.sendAndRefresh();
  await other.sync.sendAndRefresh();
  /** The names of the doses that the other phone has received. */
  const fetchDoses = async () => {
    await other.sync.sendAndRefresh();
    // Sorted and joined into one text, such as 'Iron,Zinc', so the order in which doses arrive
    // doesn't matter.
    return other
      .logs()
      .flatMap(({ adherence }) => adherence.map(({ name }) => name))
      .sort()
      .join();
  };
  /** The medications for which the phone still asks today. */
  const findOpenReminders = ({ journal }: Phone = other) => {
    const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    const due = occurrencesOn(today, {
      reminders,
      taken: createTakenIndex((day) => journal.logs.entriesOn(day)),
    });
    // Leaves out reminders that aren't doses, and doses that are already taken.
    return due.flatMap((reminder) => (isDose(reminder) && !reminder.last_taken ? reminder.name : []));
  };
  return { phone, other, planId, serviceRules, tap, pill, add, edit, fetchDoses, findOpenReminders };
}

test.each([400, 403, 404, 409, 413, 422])(
  'sends doses although a new reminder time is refused with %s',
  async (status) => {
    const { phone, other, serviceRules, pill, edit, fetchDoses } = await createRefusedPhone();
    // Matches only the request for the new reminder time. Doses and other changes to the
    // medication go through.
    serviceRules.refuses = (sent) => (/weekly_time\/19\d+/.test(sent) ? status : undefined);
    await edit('Iron', {
      tracker_frequency: [daily('20:00'), ...pill('Iron').tracker_frequency!],
      total_doses: 60,
    });
    await phone.sync.sendAndRefresh('due');
    // Ticked at the time that the service has refused, so the dose must be accepted without its
    // reminder time being known there.
    await tickDose(phone, pill('Iron'), timeToday('20:00'));
    await tickDose(phone, pill('Zinc'), timeToday('08:00'));
    // This change is sent separately. Together with the refused one, it would be refused, too.
    await edit('Iron', { dose_q1: 5 });
    await phone.sync.sendAndRefresh('due');
    expect([await fetchDoses(), pill('Iron', other).dose_q1]).toEqual(['Iron,Zinc', 5]);
    // The dose keeps its own reminder time, not that of the morning.
    expect(other.logs().map(({ adherence: [dose] }) => dose.reminder_time)).toContain(`${today} 20:00:00`);
    // Exactly one change is left, the refused one. It stays in the queue and is sent below, once
    // the rule is lifted.
    expect(phone.journal.queue.all()).toMatchObject([{ isRefused: true }]);

    serviceRules.refuses = () => undefined;
    await phone.sync.sendAndRefresh();
    await other.sync.sendAndRefresh();
    expect([phone, other].map((phone) => pill('Iron', phone).tracker_frequency!.length)).toEqual([2, 2]);
  },
);

test('sends all doses although a new medication is refused, and sends it once it is corrected', async () => {
  const { phone, other, serviceRules, pill, add, edit, fetchDoses, findOpenReminders } =
    await createRefusedPhone();
  // Both texts must occur, so the new medication is refused, but not a dose that carries the same
  // name.
  serviceRules.refuses = (sent) =>
    sent.includes('plans_array') && sent.includes('Vitamin D🌞') ? 422 : undefined;
  await add('Vitamin D🌞');
  await phone.sync.sendAndRefresh('due');
  await tickDose(phone, pill('Vitamin D🌞'), timeToday('08:00'));
  await tickDose(phone, pill('Zinc'), timeToday('08:00'));
  await phone.sync.sendAndRefresh('due');
  // The other phone gets the dose although it has never received the medication itself.
  expect(await fetchDoses()).toBe('Vitamin D🌞,Zinc');

  // The corrected name no longer matches the rule, which is still in force. The waiting request
  // must therefore be sent with the new name, not the old one followed by a change.
  await edit('Vitamin D🌞', { ele_name: 'Vitamin D' });
  await phone.sync.sendAndRefresh('due');
  await other.sync.sendAndRefresh();
  expect([pill('Vitamin D', other).dose_q1, phone.journal.queue.length]).toEqual([10, 0]);
  // The dose was ticked under the old name. It must still count for the renamed medication, or
  // Vitamin D would be listed here as well.
  expect(findOpenReminders()).toEqual(['Iron']);
});

// Each row creates something that brings no reminder of its own: Biotin has no times, and the plan
// is empty. The expected list is thus the same for both.
test.each([
  [
    'medication',
    (tx: JournalTransaction, planId: Id) =>
      addItems(
        tx,
        'medication',
        [{ ele_name: 'Biotin', stack_id: planId, tracker_frequency: [] }],
        new Date(),
      ),
  ],
  ['plan', (tx: JournalTransaction) => tx.write(newPlan)],
])(
  'asks for a dose that another phone has added while the answer to a new %s is missing',
  async (_, create) => {
    const { phone, other, tap, planId, add, findOpenReminders } = await createRefusedPhone();
    // Sent to the service before the first phone syncs again, so that phone can learn of Magnesium
    // only from the sync that fails.
    await add('Magnesium', other);
    await other.sync.sendAndRefresh();
    await tap(phone, (tx) => create(tx, planId));
    phone.networkFaults = ['answer lost'];
    // Sending stops, as the phone can't tell whether the service has stored the new row. It must
    // fetch the other phone's changes all the same, or nobody would be reminded of Magnesium.
    expect(await phone.sync.sendAndRefresh()).toBe('stopped');
    expect(findOpenReminders(phone).sort()).toEqual(['Iron', 'Magnesium', 'Zinc']);
  },
);

test('replaces a refused dose with a later one from another phone', async () => {
  const { phone, other, serviceRules, pill, edit } = await createRefusedPhone();
  // Refuses the first phone's changes to medications, so its dose of 100 stays on that phone.
  serviceRules.refuses = (sent) => (sent.includes('plans_array') ? 422 : undefined);
  await edit('Iron', { dose_q1: 100 });
  await phone.sync.sendAndRefresh('due');
  expect(pill('Iron').dose_q1).toBe(100);
  // A dose that is logged on the other phone does not change the medication.
  await tickDose(other, pill('Iron', other), timeToday('08:00'));
  await other.sync.sendAndRefresh();
  await phone.sync.sendAndRefresh('due');
  expect(pill('Iron').dose_q1).toBe(100);

  // A real change to the same field, made later. It wins over the refused 100, unlike the logged
  // dose above.
  await edit('Iron', { dose_q1: 50 }, other);
  await other.sync.sendAndRefresh();
  await phone.sync.sendAndRefresh('due');
  // With the rule lifted, a 100 that was still waiting would now be sent and replace the 50 on
  // both phones.
  serviceRules.refuses = () => undefined;
  await phone.sync.sendAndRefresh();
  await other.sync.sendAndRefresh();
  expect([phone, other].map((phone) => pill('Iron', phone).dose_q1)).toEqual([50, 50]);
});
