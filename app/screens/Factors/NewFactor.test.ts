import { factorGroup } from '@/domain/catalogues/factors/catalogue';
import { journal } from '@/services/data';
import { NewFactor } from './NewFactor';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test('a name that was typed and not added can be saved by whoever leaves, unless the category has it', async () => {
  await journal.load();
  await journal.clear();
  const names = () => factorGroup(journal, 4).data.map(({ name }) => name);
  const [known] = names();
  const factor = new NewFactor(4);
  expect(factor.canSave).toBe(false);
  factor.type(known);
  expect([factor.canSave, await factor.save(), factor.problem]).toEqual([
    true,
    false,
    `${known} already exists.`,
  ]);
  factor.type('Sore breasts');
  expect([await factor.save(), factor.canSave, names().includes('Sore breasts')]).toEqual([
    true,
    false,
    true,
  ]);
});
