import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Appointment } from '@/domain/records/healthRecords/appointment';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { RecordDraft } from './RecordDraft';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const key = apiEndpoints.GET_ALL_APPOINTMENTS;
const visit: Appointment = {
  id: 7,
  title: 'Dentist',
  appt_time: '2024-06-01 10:00:00',
  notes: '',
  is_archived: 0,
};
const fromElsewhere = (changes: object) =>
  journal.change('server', (tx) => tx.set(key, [{ ...visit, ...changes }]));

/** A minimal subclass. */
class Visit extends RecordDraft<'appointment'> {
  protected problemsIn({ title }: Partial<Appointment>) {
    return title?.trim() ? {} : { title: 'Give it a name' };
  }
}

beforeEach(async () => {
  await journal.load();
  await journal.clear();
});

test('shows outside changes and saves only the user’s own, once', async () => {
  await fromElsewhere({});
  const draft = new Visit('appointment', '7');
  draft.change({ title: ' Surgeon ', notes: 'Bring the letter' });
  draft.change({ notes: '' });
  await fromElsewhere({ location: 'Talstraße 5' });
  expect(draft.record).toMatchObject({ title: ' Surgeon ', location: 'Talstraße 5' });
  expect(await Promise.all([draft.save(), draft.save()])).toEqual([true, false]);
  expect(draft.canSave).toBe(false);
  expect(journal.get(key)).toMatchObject([{ title: 'Surgeon', location: 'Talstraße 5', notes: '' }]);
  expect(journal.queue.all()).toHaveLength(1);
});

test('shows errors after the first attempt to save and keeps the input', async () => {
  const draft = new Visit('appointment', undefined, { appt_time: visit.appt_time });
  expect([draft.canSave, draft.problems]).toEqual([false, {}]);
  draft.change({ notes: 'Bring the letter' });
  expect(await draft.save()).toBe(false);
  expect([draft.canSave, draft.problems]).toEqual([true, { title: 'Give it a name' }]);
  draft.change({ title: 'Dentist' });
  expect(draft.problems).toEqual({});
  await draft.save();
  expect(journal.get(key)).toMatchObject([
    { title: 'Dentist', notes: 'Bring the letter', appt_time: visit.appt_time },
  ]);
});

test('is gone if another phone has deleted the record, but not while its own deletion closes the page', async () => {
  await fromElsewhere({});
  const draft = new Visit('appointment', 7);
  await draft.remove();
  expect([draft.isGone, draft.record.title]).toEqual([false, 'Dentist']);
  expect(new Visit('appointment', 7).isGone).toBe(true);
});

test('moves an empty record to the new day, but not one that was started', () => {
  const start = {
    get appt_time() {
      return GlobalStore.today;
    },
  };
  const [empty, begun] = [1, 2].map(() => new Visit('appointment', undefined, start));
  const { today } = GlobalStore;
  begun.change({ notes: 'Bring the letter' });
  runInAction(() => (GlobalStore.today = '2100-01-01'));
  expect([empty, begun].map(({ record }) => record.appt_time)).toEqual(['2100-01-01', today]);
  runInAction(() => (GlobalStore.today = today));
});
