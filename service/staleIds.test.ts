/*
 * Checks that a change made with an id from the phone itself still finds its record after the
 * service has given that record another id. Each test creates a phone with an unsent item, takes
 * hold of a reminder or item, sends everything, and only then makes changes with what it holds.
 * That order matters: with objects read after the sending, the tests would no longer cover old
 * ids.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText, timeText } from '@/domain/basics/dates';
import { saveCheckIn } from '@/domain/changes/checkInChanges';
import { answerReminder, undoAnswer } from '@/domain/changes/logChanges';
import { blankEntry, freshCheckIn } from '@/domain/checkIn/checkIn';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { isLocalId } from '@/domain/records/localIds';
import { addItems, editItem, removeReminderTime } from '@/domain/changes/itemChanges';
import { formOf } from '@/domain/planItems/itemForms';
import { itemsOf } from '@/domain/planItems/itemViews';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { JournalTransaction } from '@/services/journal/JournalTransaction';
import { JournalService } from './journalService';
import { Phone } from './testPhone';

const account = { email: 'anna@example.com', password: 'long-enough' };
const everyDay = weekdayFlags(() => true);

/** Creates a phone with an item that wasn't sent yet and is due twice today. */
async function createPhoneWithItem(kind: TrackerKind, item: object) {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  await service.addAccount({ ...account, name: 'Anna' });
  const phone = await new Phone(service).start();
  await phone.signIn(account.email, account.password);
  const { journal } = phone;
  const now = new Date();
  const change = (recipe: (tx: JournalTransaction) => void) => journal.change('local', recipe);
  // Until the plan is sent, this number is both its randomId and the stack_id of its items. Later,
  // journal.currentId(planId) gives the id to use.
  const planId = 1_900_004_242;
  const plan = { name: 'Plan', desc: '', img: 'image.png', type: '9', conditions: [], randomId: planId };
  const local = { time: `${dayText()} 08:00:00`, userId: 100001 };
  await change((tx) => tx.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data: plan, local }));
  // Works out the list from the journal on each call, so a call after a change or a sending
  // reflects it.
  const reminders = () => {
    const all = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
    const taken = createTakenIndex((day) => journal.logs.entriesOn(day));
    return occurrencesOn(dayText(), { reminders: all, taken });
  };
  const time = { ...everyDay, plan_time: '08:00:00', dose_time: '08:00:00', start_date: dayText() };
  // The same time stands in the list twice, so two reminders are due at 08:00 and the time alone
  // can't tell them apart.
  await change((tx) =>
    addItems(tx, kind, [{ stack_id: planId, ...item, [formOf(kind).times]: [time, time] }], now),
  );
  return { service, phone, journal, now, change, planId, reminders };
}

test.each<[kind: TrackerKind, item: object]>([
  ['symptom', { name: 'Headache' }],
  ['fluid', { type_name: 'Tea' }],
  ['measurement', { name: 'Pulse', unit: 'bpm' }],
])('accepts changes of a %s with its local id after the service has replaced the id', async (kind, item) => {
  const { times } = formOf(kind);
  const { service, phone, journal, now, change, planId, reminders } = await createPhoneWithItem(kind, item);
  const [firstReminder] = reminders();
  // Fluids are named by type_name, the other kinds here by name, so the filter compares whichever
  // the row has.
  const [heldItem] = itemsOf(new JournalTransaction(journal), kind, planId).filter(({ name, type_name }) =>
    Object.values(item).includes(name ?? type_name),
  );
  expect('reminder_id' in firstReminder && isLocalId(firstReminder.reminder_id)).toBe(true);
  expect(await phone.sync.sendAndRefresh()).toBe('done');

  // firstReminder was read before the sending and has the local id. The saved log must
  // nevertheless contain the id that a fresh call of reminders() gives.
  await change((tx) => answerReminder(tx, firstReminder, 5, now));
  expect(phone.logs()).toHaveLength(1);
  expect(JSON.stringify(phone.logs())).toContain(`"reminder_id":${(reminders()[0] as any).reminder_id}`);
  await change((tx) => undoAnswer(tx, firstReminder));
  expect(phone.logs()).toEqual([]);

  await change((tx) => editItem(tx, kind, { ...heldItem, notes: 'with milk' }));
  // heldItem is from before the sending too, and so is the id of its first time. Removing one of
  // the two times must leave one reminder.
  await change((tx) => removeReminderTime(tx, kind, heldItem, heldItem[times]![0].id!));
  expect(await phone.sync.sendAndRefresh()).toBe('done');
  expect(reminders()).toHaveLength(1);
  // This phone starts with empty storage and knows only what the service sends, so finding the
  // item exactly once shows that the edit didn't add a copy there.
  const second = await new Phone(service).start();
  await second.signIn(account.email, account.password);
  const known = itemsOf(new JournalTransaction(second.journal), kind, journal.currentId(planId));
  expect(known.filter(({ name, type_name }) => Object.values(item).includes(name ?? type_name))).toHaveLength(
    1,
  );
});

test("answers the reminder of a food in an open check-in after the service has replaced the reminder's id", async () => {
  const { phone, journal, now, change, planId, reminders } = await createPhoneWithItem('nutrition', {
    type_name: 'Apple',
  });
  const [{ reminder_id }] = reminders() as PlanOccurrence[];
  // The entry carries the reminder's id in total_nutrients. It is copied before the sending, as in
  // a check-in that stays open meanwhile.
  const apple = { ...blankEntry('nutrition', timeText(now)), food: 'Apple', total_nutrients: reminder_id };
  const checkIn = { ...freshCheckIn(now), entries: { nutrition: [apple] } };
  expect(await phone.sync.sendAndRefresh()).toBe('done');
  await change((tx) => {
    saveCheckIn(tx, checkIn, journal.currentId(planId), now);
  });
  // Only the reminder whose old id the entry held may count as answered, although the other is due
  // at the same time.
  expect(reminders().map(({ last_taken }) => Boolean(last_taken))).toEqual([true, false]);
});
