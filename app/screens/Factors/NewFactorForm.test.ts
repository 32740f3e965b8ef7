import { factorGroup } from '@/domain/catalogues/factors/catalogue';
import { journal } from '@/services/data';
import { NewFactorForm } from './NewFactorForm';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test('saves a new factor, unless the category has one with this name', async () => {
  await journal.load();
  await journal.clear();
  const names = () => factorGroup(journal, 4).data.map(({ name }) => name);
  const [known] = names();
  const factor = new NewFactorForm(4);
  expect(factor.canSave).toBe(false);
  factor.setName(known);
  expect([factor.canSave, await factor.save(), factor.problem]).toEqual([
    true,
    false,
    `${known} already exists.`,
  ]);
  factor.setName('Sore breasts');
  expect([await factor.save(), factor.canSave, names().includes('Sore breasts')]).toEqual([
    true,
    false,
    true,
  ]);
});
