import { apiEndpoints } from '@/config/apiEndpoints';
import { cacheSearchResults } from '@/services/catalogues';
import { journal } from '@/services/data';
import { catalogue } from './catalogues';

const key = apiEndpoints.GET_ALL_NUTRITION;
const food = (id: number, recipe_name: string) => ({ id, recipe_name });
const names = () => catalogue(key).map(({ recipe_name }) => recipe_name);

test('adds search results to the catalogue without changing its record', async () => {
  await journal.load();
  await journal.change('server', (tx) => tx.set(key, [food(1, 'Apple'), food(2, 'Bread')]));
  const write = jest.spyOn(journal.storage, 'setMany');
  await cacheSearchResults(key, [food(1, 'apple'), food(3, 'Quince')]);
  await cacheSearchResults(key, [food(3, 'Quince'), food(4, 'Plum')]);
  await cacheSearchResults(key, [food(4, 'Plum')]);
  expect(names()).toEqual(['Apple', 'Bread', 'Plum', 'Quince']);
  expect(write).toHaveBeenCalledTimes(2);
  expect(JSON.stringify(write.mock.calls)).not.toContain('Bread');

  // An item that is later added to the catalogue is offered once.
  await journal.change('server', (tx) => tx.set(key, [food(1, 'Apple'), food(3, 'Quince')]));
  expect(names()).toEqual(['Apple', 'Quince', 'Plum']);
});
