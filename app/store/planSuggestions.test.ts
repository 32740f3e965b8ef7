import { apiEndpoints } from '@/config/apiEndpoints';
import { addItems } from '@/domain/changes/itemChanges';
import { suggestionsKey } from '@/domain/records/storedRecords';
import { journal } from '@/services/data';
import { planSuggestions } from './planSuggestions';

const [migraine, other, daughters] = [1, 2, 3];

beforeEach(async () => {
  await journal.load();
  await journal.clear();
});

const tellOfPregnancy = () =>
  journal.change('server', (all) =>
    all.set(apiEndpoints.GET_USER_MED_CONDITIONS, [{ med_condition: 238, stack_id: other }] as any),
  );
const addWarfarin = () =>
  journal.change('local', (tap) => {
    tap.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: other }] } as any);
    addItems(tap, 'medication', [{ stack_id: other, ele_name: 'Warfarin' }], new Date());
  });

test.each([
  ['a pregnancy', tellOfPregnancy],
  ['a blood thinner', addWarfarin],
])(
  '%s in one plan keeps ibuprofen out of all that the person is offered, and of nobody else',
  async (_, tell) => {
    const offered = (planId: number) => planSuggestions(planId, 'medication').map(({ name }) => name);
    const medications = [{ name: 'Ibuprofen' }, { name: 'Paracetamol' }] as any;
    await journal.change('server', (all) => {
      all.set(apiEndpoints.GET_PLAN_LIST_STACK, [
        { id: migraine, name: 'Migraine' },
        { id: other, name: 'My heart' },
        { id: daughters, name: 'Lea', dependent_id: 7 },
      ] as any);
      for (const id of [migraine, daughters]) all.set(suggestionsKey(id), { medications });
    });
    expect(offered(migraine)).toEqual(['Ibuprofen', 'Paracetamol']);
    await tell();
    expect(offered(migraine)).toEqual(['Paracetamol']);
    expect(offered(daughters)).toEqual(['Ibuprofen', 'Paracetamol']);
  },
);
