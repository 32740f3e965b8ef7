/*
 * Checks that the reminders of a factor follow when the factor is renamed or deleted, also on a
 * second phone with the same plan. Both phones change their own journals first and exchange the
 * changes when they sync.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { factorCatalogue, findFactor, type CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { updateFactorReminders } from '@/domain/changes/factorReminders';
import { changedFactorWrite, newFactorWrite } from '@/domain/catalogues/factors/saving';
import { addItems } from '@/domain/changes/itemChanges';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { createPhonesWithPlan, type Phone } from './testPhone';

const catalogue = ({ journal }: Phone) => factorCatalogue(journal, { showMood: true });
const remindedFactors = ({ journal }: Phone) =>
  journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)!.plan_reminders.map(({ type_name }) => type_name);

async function syncAll(phones: readonly Phone[]) {
  // Two rounds are needed: in the first, the first phone syncs before the other has sent its
  // changes, so it can get them only in the second.
  for (const phone of [...phones, ...phones]) expect(await phone.sync.sendAndRefresh()).toBe('done');
}

test('updates reminders when their factor is renamed or deleted', async () => {
  const { phones, planId } = await createPhonesWithPlan(2);
  const [first, other] = phones;
  const coffee = findFactor(catalogue(first), { type_id: 606 })!;
  const ownFactor: CatalogueFactor = { ...coffee, id: 20_001, name: 'Pollen' };
  const daily = { ...weekdayFlags(() => true), plan_time: '08:00:00', start_date: dayText() };
  await first.journal.change('local', (tx) => {
    tx.write(newFactorWrite(ownFactor));
    for (const { id, name } of [coffee, ownFactor]) {
      addItems(
        tx,
        'factor',
        [{ stack_id: planId, type_name: name, type_id: id, tracker_plan_frequency: [daily] }],
        new Date(),
      );
    }
  });
  await syncAll(phones);
  expect(remindedFactors(other).sort()).toEqual(['Coffee', 'Pollen']);

  const change = (phone: Phone, factor: CatalogueFactor, changes: Partial<CatalogueFactor>) =>
    phone.journal.change('local', (tx) => {
      // Reminders and factor change in one transaction, so no state in between has a reminder with
      // the old name.
      updateFactorReminders(tx, factor, changes);
      tx.write(changedFactorWrite(factor, changes));
    });
  // Each phone changes a different factor before either syncs, so both changes have to survive:
  // Pollen's reminder is renamed and Coffee's disappears, on both phones.
  await change(other, ownFactor, { name: 'Birch pollen' });
  await change(first, coffee, { isDeleted: 1 });
  await syncAll(phones);
  expect(phones.map(remindedFactors)).toEqual([['Birch pollen'], ['Birch pollen']]);
});
