/*
 * Checks that a draft reports a missing name only after an attempt to save, and that a successful
 * save clears the message.
 */
import { Draft } from './Draft';

jest.mock('@/services/offlineWrite', () => ({ offlineWrite: async () => undefined }));

test('a name is missed when somebody saves without one, and no more once it is saved', async () => {
  const blank = { id: 1, title: '', icon: '', enable: true, isDeleted: 0, position: 1, data: [] } as never;
  const draft = new Draft<{ title: string } & any>({
    saved: () => blank,
    problemOf: ({ title }) => (title ? undefined : 'Enter a name first.'),
    write: () => ({}) as never,
  });
  expect([await draft.save(), draft.problem]).toEqual([false, 'Enter a name first.']);
  draft.change({ title: 'Garden' });
  // The saved row still has an empty title here, so the problem disappears because saving resets
  // isTried.
  expect([await draft.save(), draft.problem]).toEqual([true, undefined]);
});
