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

const me = 5;
const dose = (id: number, immun_name: string, date_admin: string, more: Partial<Dose> = {}): Dose => ({
  id,
  immun_name,
  date_admin,
  date_time: null,
  patient_id: me,
  patient_name: 'Myself',
  is_archived: 0,
  ...more,
});
const known = (...doses: Dose[]) =>
  journal.change('server', (changes) => changes.set(apiEndpoints.GET_ALL_IMMUNIZATION, doses));
const stored = () => healthRecordsIn(records, 'dose');

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  GlobalStore.user_id = me;
});

test('doses stand by person and vaccine; two people of one name are two', () => {
  const karl = { patient_name: 'karl' };
  const patients = vaccinesByPatient(
    [
      dose(1, 'Polio', '2024-01-01', { ...karl, patient_id: 7 }),
      dose(2, 'Tetanus', '2024-05-01', { drug_brand: 'New' }),
      dose(3, 'Tetanus', '2014-05-01', { drug_brand: 'Old', patient_name: '' }),
      dose(4, 'Polio', '2024-02-01', { ...karl, patient_id: 8 }),
      dose(5, 'Polio', '2024-01-01', { patient_name: 'My Self' }),
    ],
    me,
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
  ['the dose that was due ends the reminder, until it is deleted', '2026-02-01', ['Polio']],
  ['one of long ago leaves it', '2021-02-01', ['Tetanus', 'Polio']],
])('%s', async (_, date_admin, left) => {
  const due = { date_time: '2026-02-01 09:00:00' };
  await known(
    dose(1, 'Tetanus', '2022-01-01', due),
    dose(2, 'Tetanus', '2023-01-01', due),
    dose(3, 'Polio', '2023-01-01', due),
  );
  const reminded = () =>
    collectReminders(undefined, journal).plan_reminders.map(({ type_name }) => type_name);
  const doses = new NewDoses([], 2);
  doses.drafts[0].change({ date_admin });
  expect(await doses.save()).toBe(true);
  expect(reminded()).toEqual(left);
  await healthRecords.remove('dose', stored().at(-1)!.id);
  expect(reminded()).toEqual(['Tetanus', 'Polio']);
});

test('several are saved with one request; a vaccine or a day that is there is told, and nothing is lost', async () => {
  await known(dose(1, 'Tetanus', '2024-01-01'));
  const doses = new NewDoses([{ id: 1, name: 'Polio' }]);
  doses.take('Tetanus');
  doses.take('polio');
  doses.take('tetanus');
  expect([doses.drafts.length, doses.problem]).toEqual([2, 'tetanus already exists.']);
  const [polio, tetanus] = doses.drafts;
  polio.change({ patient_id: 7, patient_name: 'karl', caregiver_name: 'Dr. Haas' });
  tetanus.change({ date_admin: '2024-01-01' });
  expect([await doses.save(), doses.open]).toEqual([false, tetanus]);
  expect(tetanus.problems.date_admin).toBeTruthy();
  tetanus.change({ date_admin: '2024-01-02' });
  expect(await Promise.all([doses.save(), doses.save()])).toEqual([true, false]);
  expect(stored().slice(1)).toMatchObject([
    { immun_name: 'Tetanus', patient_id: me, date_admin: '2024-01-02' },
    { immun_name: 'Polio', patient_id: 7, patient_name: 'karl', caregiver_name: 'Dr. Haas' },
  ]);
  expect(journal.queue.all()).toHaveLength(1);

  await healthRecords.removeVaccine(vaccinesByPatient(stored(), me)[0].vaccines[0]);
  expect(stored()).toMatchObject([{ immun_name: 'Polio' }]);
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
])(
  'whoever notes a second child’s dose reads before that it ends %s',
  async (_, date_time, vaccine, said) => {
    await known(dose(1, 'MMRV (MMR and chickenpox)', '2024-01-06', { date_time }));
    const doses = new NewDoses([]);
    doses.take(vaccine);
    const [draft] = doses.drafts;
    draft.change({ date_admin: '2024-01-20' });
    if (said) expect(draft.endsReminder).toMatch(said);
    else expect(draft.endsReminder).toBeUndefined();
    // An earlier dose ends nothing.
    draft.change({ date_admin: '2023-01-20' });
    expect(draft.endsReminder).toBeUndefined();
  },
);

test('two children have the same vaccine on one day: the second one’s name keeps both reminders', async () => {
  await known(dose(1, 'Polio', '2024-01-06', { date_time: '2030-02-06 09:00:00' }));
  const doses = new NewDoses([]);
  doses.take('Polio');
  doses.drafts[0].change({ date_admin: '2024-01-06' });
  expect(await doses.save()).toBe(false);
  expect(doses.drafts[0].problems.date_admin).toBe(
    'There’s already a dose on this day. For a child, add the name: “Polio, Mia”.',
  );
  doses.remove(doses.drafts[0]);
  doses.take('Polio, Mia');
  doses.drafts[0].change({ date_admin: '2024-01-06', date_time: '2030-03-06 09:00:00' });
  expect(await doses.save()).toBe(true);
  const reminded = collectReminders(undefined, journal).plan_reminders.map(({ type_name }) => type_name);
  expect(reminded).toEqual(['Polio', 'Polio, Mia']);
  // Her next one that day is told by the name that it has.
  const next = new NewDoses([], stored().at(-1)!.id);
  next.drafts[0].change({ date_admin: '2024-01-06' });
  await next.save();
  expect(next.drafts[0].problems.date_admin).toMatch(/“Polio, Mia”\.$/);
});
