import { apiEndpoints } from '@/config/apiEndpoints';
import type { UserSymptom } from '@/domain/records/records';
import { journal } from '@/services/data';
import { ItemDraft } from './ItemDraft';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const key = apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT;
const symptom: UserSymptom = {
  id: 70,
  users_med_symptoms_id: 7,
  symp_id: 70,
  stack_id: 3,
  name: 'Bloating',
  info: '',
  archive: 0,
};
const fromElsewhere = (changes: object) =>
  journal.change('server', (records) => records.set(key, [{ ...symptom, ...changes }]));

test('an open page shows what changes elsewhere, and saves only what was changed on it', async () => {
  await journal.load();
  await fromElsewhere({});
  const draft = new ItemDraft('symptom', { plan_id: 3, tracker_id: 7 });
  draft.setName('Bloated');
  await fromElsewhere({ info: 'after dinner' });
  expect(draft.item).toMatchObject({ name: 'Bloated', info: 'after dinner' });
  await draft.save();
  expect(journal.get(key)).toMatchObject([{ name: 'Bloated', info: 'after dinner' }]);
});
