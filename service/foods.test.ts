/*
 * Checks the food catalogue as a signed-in phone sees it: the foods that sign-in puts into its
 * journal, the names that a search returns, and the list that the service sends on request.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { JournalService } from './journalService';
import { Phone } from './testPhone';

async function signInPhone() {
  const service = new JournalService({
    now: () => new Date(2024, 4, 22, 9, 41),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => hash === text,
  });
  await service.addAccount({ email: 'anna@example.com', password: 'long-enough', name: 'anna' });
  const phone = await new Phone(service).start();
  await phone.signIn('anna@example.com', 'long-enough');
  return phone;
}

const search = async (phone: Phone, food: string) =>
  (await phone.client.post('api/logs/search_nutrition', { food })).data.relatedRecipe.map(
    (food: { recipe_name: string }) => food.recipe_name,
  );

test('sends everyday foods with the first sign-in, and finds others in both languages', async () => {
  const phone = await signInPhone();
  const foods = phone.journal.get(apiEndpoints.GET_ALL_NUTRITION)!;
  expect(foods).toContainEqual(
    expect.objectContaining({ recipe_name: 'Apple', calories: 95, nutrition_pic: 'apple.svg' }),
  );
  // The name is compared too, so that a failure shows which food lacks its calories or weight.
  for (const { recipe_name, calories, weight } of foods)
    expect([recipe_name, Number(calories) > 0, Number(weight) > 0]).toEqual([recipe_name, true, true]);
  // The text is German, but the names come back in English. Apple strudel comes last because the
  // foods that only a search finds follow the everyday ones.
  expect(await search(phone, 'apfel')).toEqual(['Apple', 'Apple pie', 'Apple strudel']);
  expect(await search(phone, 'no such food')).toEqual([]);
  const { data } = await phone.client.get(apiEndpoints.GET_ALL_NUTRITION);
  expect(data).toHaveLength(foods.length);
});
