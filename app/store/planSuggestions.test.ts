import { apiEndpoints } from '@/config/apiEndpoints';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { planSuggestions } from './planSuggestions';

const [migraine, baby, daughters] = [1, 2, 3];

beforeEach(async () => {
  await journal.load();
  await journal.clear();
});

test('a pregnancy that one plan tells of keeps ibuprofen out of all that the person is offered, and of nobody else', async () => {
  const offered = (planId: number) => planSuggestions(planId, 'medication').map(({ name }) => name);
  const medications = [{ name: 'Ibuprofen' }, { name: 'Paracetamol' }] as any;
  await journal.change('server', (all) => {
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: migraine, name: 'Migraine' },
      { id: baby, name: 'My baby' },
      { id: daughters, name: 'Lea', dependent_id: 7 },
    ] as any);
    for (const id of [migraine, daughters]) all.set(suggestionsKey(id), { medications });
  });
  expect(offered(migraine)).toEqual(['Ibuprofen', 'Paracetamol']);
  await journal.change('server', (all) =>
    all.set(apiEndpoints.GET_USER_MED_CONDITIONS, [{ med_condition: 238, stack_id: baby }] as any),
  );
  expect(offered(migraine)).toEqual(['Paracetamol']);
  expect(offered(daughters)).toEqual(['Ibuprofen', 'Paracetamol']);
});
