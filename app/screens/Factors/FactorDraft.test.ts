import { FactorDraft } from './FactorDraft';

jest.mock('@/services/offlineWrite', () => ({ offlineWrite: async () => undefined }));

test('shows that the name is missing after an attempt to save, until it is saved', async () => {
  const blank = { id: 1, title: '', icon: '', enable: true, isDeleted: 0, position: 1, data: [] } as never;
  const draft = new FactorDraft<{ title: string } & any>({
    getSaved: () => blank,
    findProblem: ({ title }) => (title ? undefined : 'Enter a name first.'),
    createWrite: () => ({}) as never,
  });
  expect([await draft.save(), draft.problem]).toEqual([false, 'Enter a name first.']);
  draft.change({ title: 'Garden' });
  expect([await draft.save(), draft.problem]).toEqual([true, undefined]);
});
