import { apiEndpoints } from '@/config/apiEndpoints';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Dose } from '@/domain/records/healthRecords/dose';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { vaccinesByPatient } from '@/domain/records/vaccines';
import { journal } from '@/services/data';
import { healthRecords } from '@/services/healthRecords';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { NewDoses } from './NewDoses';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const userId = 5;
const createDose = (id: number, immun_name: string, date_admin: string, more: Partial<Dose> = {}): Dose => ({
  id,
  immun_name,
  date_admin,
  date_time: null,
  patient_id: userId,
  patient_name: 'Myself',
  is_archived: 0,
  ...more,
});
const setDoses = (...doses: Dose[]) =>
  journal.change('server', (tx) => tx.set(apiEndpoints.GET_ALL_IMMUNIZATION, doses));
const findStoredDoses = () => healthRecordsIn(records, 'dose');

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  GlobalStore.user_id = userId;
});

test('groups doses by person and vaccine, and keeps two people of one name apart', () => {
  const karl = { patient_name: 'karl' };
  const patients = vaccinesByPatient(
    [
      createDose(1, 'Polio', '2024-01-01', { ...karl, patient_id: 7 }),
      createDose(2, 'Tetanus', '2024-05-01', { drug_brand: 'New' }),
      createDose(3, 'Tetanus', '2014-05-01', { drug_brand: 'Old', patient_name: '' }),
      createDose(4, 'Polio', '2024-02-01', { ...karl, patient_id: 8 }),
      createDose(5, 'Polio', '2024-01-01', { patient_name: 'My Self' }),
    ],
    userId,
  );
  const shown = patients.map(({ vaccines }) =>
    vaccines.map(({ doses, brand }) => [...doses.map(({ id }) => id), brand]),
  );
  expect(shown).toEqual([
    [
      [3, 2, 'New'],
      [5, undefined],
    ],
    [[4, undefined]],
    [[1, undefined]],
  ]);
});

test.each([
  ['ends the reminder with the dose that was due, until that dose is deleted', '2026-02-01', ['Polio']],
  ['keeps the reminder when a dose of long ago is added', '2021-02-01', ['Tetanus', 'Polio']],
])('%s', async (_, date_admin, expectedVaccines) => {
  const due = { date_time: '2026-02-01 09:00:00' };
  await setDoses(
    createDose(1, 'Tetanus', '2022-01-01', due),
    createDose(2, 'Tetanus', '2023-01-01', due),
    createDose(3, 'Polio', '2023-01-01', due),
  );
  const findRemindedVaccines = () =>
    collectReminders(undefined, journal).plan_reminders.map(({ type_name }) => type_name);
  const doses = new NewDoses([], 2);
  doses.drafts[0].change({ date_admin });
  expect(await doses.save()).toBe(true);
  expect(findRemindedVaccines()).toEqual(expectedVaccines);
  await healthRecords.remove('dose', findStoredDoses().at(-1)!.id);
  expect(findRemindedVaccines()).toEqual(['Tetanus', 'Polio']);
});

test('saves several doses with one request, and refuses a vaccine or a day that exists already', async () => {
  await setDoses(createDose(1, 'Tetanus', '2024-01-01'));
  const doses = new NewDoses([{ id: 1, name: 'Polio' }]);
  doses.addVaccine('Tetanus');
  doses.addVaccine('polio');
  doses.addVaccine('tetanus');
  expect([doses.drafts.length, doses.problem]).toEqual([2, 'tetanus already exists.']);
  const [polio, tetanus] = doses.drafts;
  polio.change({ patient_id: 7, patient_name: 'karl', caregiver_name: 'Dr. Haas' });
  tetanus.change({ date_admin: '2024-01-01' });
  expect([await doses.save(), doses.openDraft]).toEqual([false, tetanus]);
  expect(tetanus.problems.date_admin).toBeTruthy();
  tetanus.change({ date_admin: '2024-01-02' });
  expect(await Promise.all([doses.save(), doses.save()])).toEqual([true, false]);
  expect(findStoredDoses().slice(1)).toMatchObject([
    { immun_name: 'Tetanus', patient_id: userId, date_admin: '2024-01-02' },
    { immun_name: 'Polio', patient_id: 7, patient_name: 'karl', caregiver_name: 'Dr. Haas' },
  ]);
  expect(journal.queue.all()).toHaveLength(1);

  await healthRecords.removeVaccine(vaccinesByPatient(findStoredDoses(), userId)[0].vaccines[0]);
  expect(findStoredDoses()).toMatchObject([{ immun_name: 'Polio' }]);
});

test.each([
  [
    'a reminder that is still to come',
    '2030-02-06 09:00:00',
    'MMRV (MMR and chickenpox)',
    /^The reminder for .*Feb.* “MMRV, Mia”\.$/,
  ],
  ['one that was due', '2024-02-06 09:00:00', 'MMRV (MMR and chickenpox)', undefined],
  ['that of another child', '2030-02-06 09:00:00', 'MMRV, Ben', undefined],
])('tells in advance whether a new dose ends %s', async (_, date_time, vaccine, expectedText) => {
  await setDoses(createDose(1, 'MMRV (MMR and chickenpox)', '2024-01-06', { date_time }));
  const doses = new NewDoses([]);
  doses.addVaccine(vaccine);
  const [draft] = doses.drafts;
  draft.change({ date_admin: '2024-01-20' });
  if (expectedText) expect(draft.endedReminderText).toMatch(expectedText);
  else expect(draft.endedReminderText).toBeUndefined();
  // An earlier dose ends no reminder.
  draft.change({ date_admin: '2023-01-20' });
  expect(draft.endedReminderText).toBeUndefined();
});

test("keeps the reminders of two children apart if the vaccine has the child's name", async () => {
  await setDoses(createDose(1, 'Polio', '2024-01-06', { date_time: '2030-02-06 09:00:00' }));
  const doses = new NewDoses([]);
  doses.addVaccine('Polio');
  doses.drafts[0].change({ date_admin: '2024-01-06' });
  expect(await doses.save()).toBe(false);
  expect(doses.drafts[0].problems.date_admin).toBe(
    'There’s already a dose on this day. For a child, add the name: “Polio, Mia”.',
  );
  doses.remove(doses.drafts[0]);
  doses.addVaccine('Polio, Mia');
  doses.drafts[0].change({ date_admin: '2024-01-06', date_time: '2030-03-06 09:00:00' });
  expect(await doses.save()).toBe(true);
  const remindedVaccines = collectReminders(undefined, journal).plan_reminders.map(
    ({ type_name }) => type_name,
  );
  expect(remindedVaccines).toEqual(['Polio', 'Polio, Mia']);
  // For her second dose on that day, the hint uses the name that she has already.
  const next = new NewDoses([], findStoredDoses().at(-1)!.id);
  next.drafts[0].change({ date_admin: '2024-01-06' });
  await next.save();
  expect(next.drafts[0].problems.date_admin).toMatch(/“Polio, Mia”\.$/);
});
